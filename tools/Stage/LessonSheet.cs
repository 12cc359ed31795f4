/*
 * Plays a filmed lesson on a stage of its own and takes pictures while it runs, four for each
 * beat. Every picture lets the stage run on until the reel reaches its time, so the beats are gone
 * through in their order. Montage writes the file after the last one.
 */
using Tolvik.Desktop;
using Tolvik.Screens.Lessons;

namespace Tolvik.StageTool;

/// <summary>The command "lesson": a row of pictures for each beat, the last of them just before its end.</summary>
internal static class LessonSheet
{
    private const int Width = 492, PerBeat = 4;
    private const float BeforeEnd = 0.1f;

    public static int Run(Words words)
    {
        var (name, file) = (words.Next(), words.Next());
        words.End();
        var lesson = LessonList.Filmed.FirstOrDefault(each => each.Name == name) ?? throw new InvalidOperationException($"No film is named {name}");
        using var own = new OwnStage(lesson.SceneName, new());
        if (!own.IsWell)
            return 1;
        using var snapshots = new Snapshots();
        var reel = own.Stage.Find<Reel>();
        own.Stage.Find<AnimatedLessonPlayer>().waitsAtQuestion = false;
        Shot At(float time) => Shot.Of(snapshots, own.Stage.Until(() => reel.Time >= time), $"{time:0.0} s", Width);
        // Counting from 1 leaves out the beat's start: from 2 s to 6.1 s, the pictures are at 3,
        // 4, 5 and 6 s.
        Row Of(Beat beat) =>
            new(beat.Name, [.. Enumerable.Range(1, PerBeat).Select(i => At(float.Lerp(beat.Start, beat.End - BeforeEnd, i / (float)PerBeat)))]);
        Montage.Save([.. reel.Beats.Select(Of)], file);
        Console.WriteLine($"{reel.Beats.Count} beats, {reel.Length:0} s");
        return own.IsWell ? 0 : 1;
    }
}
