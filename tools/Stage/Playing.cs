/*
 * Plays a scene in one of two ways and turns the outcome into an exit code. With --film, Film
 * plays one round and collects small pictures through the stage's frame hook; otherwise Play goes
 * through the whole game and saves a picture at each moment if --shots is given. Either way the
 * stage must also end without errors or faults.
 */
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.StageTool;

/// <summary>The command "play": a whole game, or one round of it as a film.</summary>
internal static class Playing
{
    private const int FilmColumns = 8, FilmWidth = 243;

    /// <summary>A film with more pictures is of a game that is stuck.</summary>
    private const int LongestFilm = 160;

    public static int Run(Words words)
    {
        var (start, wrong, shots, step) = (Start.From(words), words.Flag("--wrong"), words.Option("--shots"), words.Seconds("--film"));
        var scene = words.Next();
        words.End();
        using var own = new OwnStage(scene, start);
        var isWell = step is { } seconds
            ? Film(own.Stage, wrong, seconds, Path.Combine(shots ?? Path.GetTempPath(), $"{scene}-film.png"))
            : Play(own.Stage, own.Layout, wrong, shots);
        return isWell && own.IsWell ? 0 : 1;
    }

    private static bool Play(PlayStage stage, LayoutWatch layout, bool wrong, string? shots)
    {
        using var snapshots = shots is null ? null : new Snapshots();
        var taken = 0;
        string FileFor(string moment) => Path.Combine(Directory.CreateDirectory(shots!).FullName, $"{++taken:00}-{moment.Replace(' ', '-')}.png");
        // Without --shots the ?. skips FileFor too, so no folder is made.
        void Shoot(string moment) => snapshots?.Save(stage.Game, FileFor(moment), 540, 960);
        stage.OnMoment = Shoot;
        try
        {
            // The picture is taken first, then the layout watch hears of the same moment.
            var played = new Playthrough(stage) { Rightly = _ => !wrong, WithTutorial = !wrong, OnMoment = stage.OnMoment + layout.Hear }.Play();
            Console.WriteLine(played);
            // Offline, a result that isn't stored is the right end, so two times false is well
            // too.
            return played.IsStored == GameSetting.isOnline;
        }
        catch (Exception stuck) when (OwnStage.IsStuck(stuck))
        {
            Shoot("stuck");
            throw;
        }
    }

    /// <summary>From the first question, as it waits for its answer, to the next one.</summary>
    private static bool Film(PlayStage stage, bool wrong, float seconds, string file)
    {
        using var snapshots = new Snapshots();
        var (pictures, frames) = (new List<Shot>(), 0);
        void Shoot() => pictures.Add(Shot.Of(snapshots, stage, $"{frames * GameClock.FrameSeconds:0.0#} s", FilmWidth));
        void Roll()
        {
            // The count goes on after the last allowed picture, so the closing one still bears the
            // true time.
            if (frames % GameClock.Frames(seconds) == 0 && pictures.Count < LongestFilm)
                Shoot();
            frames++;
        }
        void Hear(string moment)
        {
            // Nothing is filmed before this, so 0 s is the first frame after the question opens.
            if (moment == "question 1")
                stage.BeforeFrame += Roll;
        }
        try
        {
            new Playthrough(stage) { Rightly = _ => !wrong, OnMoment = Hear }.PlayRounds(1);
            return true;
        }
        finally
        {
            // Runs for a stuck game too, whose film shows where it stopped. This picture also
            // makes sure that Montage has one to lay out.
            Shoot();
            Montage.Save([.. pictures.Chunk(FilmColumns).Select(row => new Row("", row))], file);
        }
    }
}
