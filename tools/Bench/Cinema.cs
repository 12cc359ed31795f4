using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Lessons;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>Every lesson without a window; then the cinema, and the lesson that costs most, in the real one.</summary>
internal static class Cinema
{
    private const int Rounds = 5, SecondsWatched = 10;

    public static async Task Measure()
    {
        // The first film is played twice, so that none pays for compiling.
        Cost(LessonList.All[0]);
        var costs = LessonList.Filmed.Select(static lesson => (Lesson: lesson, Seconds: Cost(lesson))).ToArray();
        var dearest = costs.MaxBy(static cost => cost.Seconds);
        Report.Line($"A frame of a lesson, median of {costs.Length}", costs.Select(static cost => cost.Seconds).Median() * 1000, "ms", 1);
        Report.Line($"  the slowest, {dearest.Lesson.Name}", dearest.Seconds * 1000, "ms", 1);

        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, IsDevelopment = true });
        using var window = InWindow.Open(folder, service);
        AnimatedLessonTutorial.SetTutorialStatus(true);
        Enter(window);
        var visits = Enumerable.Range(0, Rounds).Select(_ =>
        {
            Watch(window, dearest.Lesson);
            return Enter(window);
        });
        Report.Line("The cinema, from the cache to its picture", visits.Median(), "s", 0.5);

        // From the middle on, where most is shown.
        Watch(window, dearest.Lesson);
        var player = Finder.First<AnimatedLessonPlayer>()!;
        Finder.First<Reel>()!.Object.Get<Animator>().Play(player.animatedState, 0.5f);
        window.Seconds(1);
        var (pictures, watching) = (window.Pictures, Stopwatch.StartNew());
        window.Meanwhile(static () => Thread.Sleep(TimeSpan.FromSeconds(SecondsWatched)));
        Report.Line("That lesson in the window: pictures drawn", (window.Pictures - pictures) / watching.Elapsed.TotalSeconds, "a second");
    }

    /// <summary>Seconds for a frame, over the whole film.</summary>
    private static double Cost(Lesson lesson)
    {
        using var stage = new PlayStage().Open(lesson.SceneName);
        stage.Find<AnimatedLessonPlayer>().waitsAtQuestion = false;
        var frames = GameClock.Frames(stage.Find<Reel>().Length - 1);
        return Frames.Cost(stage.Game, new(), new(), frames).Seconds / frames;
    }

    /// <summary>Seconds until the grades are drawn.</summary>
    private static double Enter(RealWindow window)
    {
        var loading = Stopwatch.StartNew();
        SceneLoader.Load(GameSetting.SCENE_OF_ANIMATED_LESSON);
        window.Until(static () => Finder.First<AnimatedLessonMenuManager>() is { gradePanelGroup.Count: > 0 }, "the grades");
        InWindow.UntilDrawn(window);
        return loading.Elapsed.TotalSeconds;
    }

    private static void Watch(RealWindow window, Lesson lesson)
    {
        SceneLoader.Load(lesson.SceneName);
        window.Until(() => SceneLoader.ActiveName == lesson.SceneName, "the lesson").Seconds(0.5f);
    }
}
