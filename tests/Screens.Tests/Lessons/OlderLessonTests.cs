using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Screens.Lessons;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Lessons;

public sealed class FirstLessonTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("AnimatedLesson_First").Seconds(0.3f);

    private Reel Reel => stage.Find<Reel>();

    private bool BarsAreIn => stage.Find("top bar").Y < 900;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Each_page_lists_its_three_grades_and_plays_their_lessons()
    {
        foreach (var page in new[] { "K12", "234", "456" })
        {
            foreach (var (place, grade) in page.Index())
            {
                var lesson = LessonList.All.First(each => each.Grade == $"{grade}");
                stage.Tap($"grade {grade}").Seconds(0.8f);
                Assert.True(stage.Shows(lesson.Title));
                Assert.Equal(1, stage.Find(new[] { "left", "middle", "right" }[place]).LocalScale.X);
                stage.Tap("topic").Seconds(0.5f).Tap("watch").Seconds(1.5f).Tap("start").Seconds(1);
                Assert.Equal(lesson.Name, Reel.Object.Parent!.Name);
                Assert.Equal(1, Reel.Time, 0.1);
                stage.Tap("back").Seconds(0.6f).Tap("confirm/leaving/Sheet/Button_2").Seconds(0.3f).Tap("close").Seconds(0.3f);
            }
            if (page != "456")
                stage.Tap("next").Seconds(0.8f);
        }
        Assert.Equal((1, 0), (stage.Find("previous").Alpha, stage.Find("next").Alpha));
    }

    [Theory]
    [InlineData("pause", "play", 0)]
    [InlineData("fast-forward", "play", 2)]
    [InlineData("fast-forward", "replay", 2)]
    [InlineData("pause", "replay", 0)]
    [InlineData("sound", "sound", 1)]
    public void The_voice_goes_on_in_step(string first, string then, int speed)
    {
        Watch().Seconds(9).Tap(Vector2.Zero).Seconds(0.4f).Tap(first);
        var from = Reel.Time;
        stage.Seconds(1.5f);
        Assert.Equal(from + 1.5f * speed, Reel.Time, 0.1);
        Assert.True(Reel.Narration.Mute || !Reel.Narration.IsPlaying);
        stage.Tap(then).Seconds(1);
        Assert.True(Reel.Narration is { IsPlaying: true, Mute: false });
        Assert.Equal(then == "replay" ? 1 : from + 1.5f * speed + 1, Reel.Time, 0.2);
        Assert.Equal(Reel.Time, Reel.Narration.Time, 0.1);
    }

    [Fact]
    public void Only_the_first_end_asks_how_it_was()
    {
        Watch().Tap("fast-forward").Seconds(Reel.Length / 2 + 1).Tap("rating/Sheet/Button_1").Seconds(0.6f);
        Assert.Equal(1, StoredSettings.GetInt("IsWatchedGradeK"));
        stage.Tap("confirm/leaving/Sheet/Button_2").Seconds(0.3f).Tap("watch").Seconds(1.5f);
        Assert.Equal((0, ""), (Reel.Time, Reel.Captions[0].label.Text));
        stage.Tap("start").Seconds(4);
        Assert.False(BarsAreIn);
        stage.Seconds(Reel.Length + 5);
        Assert.True(BarsAreIn && !stage.Shows("Did you like this lesson?"));
    }

    [Fact]
    public void Leaving_a_paused_lesson_starts_the_clock_again()
    {
        Watch().Tap("pause").Seconds(5).Tap("home");
        Assert.Equal(1, GameClock.Scale);
    }

    [Fact]
    public void The_hold_button_doubles_the_speed_only_while_it_is_down()
    {
        Watch().Seconds(1).Press(stage.Find("hold"));
        var from = Reel.Time;
        stage.Seconds(5).Release().Seconds(1);
        Assert.Equal(from + 11, Reel.Time, 0.2);
        Assert.Equal(Reel.Time, Reel.Narration.Time, 0.1);
    }

    [Fact]
    public void Who_stays_finds_the_lesson_paused_and_can_go_on()
    {
        var from = Watch().Seconds(1).Tap("back").Find<Reel>().Time;
        stage.Seconds(0.6f).Tap("confirm/leaving/Sheet/Button_1").Seconds(4).Tap("play").Seconds(1);
        Assert.Equal(from + 1, Reel.Time, 0.2);
    }

    [Fact]
    public void The_bin_forgets_every_watched_grade()
    {
        var keys = "K123456".Select(grade => $"IsWatchedGrade{grade}").ToList();
        keys.ForEach(key => StoredSettings.SetInt(key, 1));
        stage.Tap("forget watched");
        Assert.All(keys, key => Assert.Equal(0, StoredSettings.GetInt(key)));
    }

    [Fact]
    public void Each_step_of_a_visit_is_reported()
    {
        GameLog.DebugEnabled = true;
        Watch().Seconds(1).Tap("replay").Tap("fast-forward").Seconds(Reel.Length / 2 + 1).Tap("rating/Sheet/Button_2");
        const string lead = "[ Analytics Event ] category: Animated Lesson, action: ";
        Assert.Equal(
            ["Click grade K", "Click grade K, topic: Add And Subtract", "ClickPlayAnimatedLesson", "Replay", "Fast-Forward", "RateYes"],
            GameLog.Entries.Where(entry => entry.Text.StartsWith(lead)).Select(entry => entry.Text[lead.Length..].Split(", label: ")[0]));
    }

    private PlayStage Watch() => stage.Tap("grade K").Seconds(0.6f).Tap("topic").Seconds(0.5f).Tap("watch").Seconds(1.5f).Tap("start");
}

public sealed class RevisionTests
{
    private const string Module = "VodarevodAro_AnimationLesson_rev", Failure = "Failed to load revision module. Check your internet connection";

    private static float Music => SoundManager_Tolvik.Instance!.backgroundMusic.Volume;

    [Fact]
    public async Task The_module_comes_from_the_service_and_then_from_the_cache()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        await using (var service = await LocalService.Start(new() { DataFolder = folder }))
        {
            using var stage = new PlayStage(dataFolder: folder, settings: service.GameSettings).Open("RevisionHost");
            for (var round = 0; round < 2; round++)
            {
                stage.Tap("play").Until(() => SceneLoader.IsOpen(Module)).Seconds(1);
                Assert.Equal((false, 0), (SceneLoader.IsOpen("Loading"), Music));
                Assert.Equal(1, stage.Find<Reel>().Narration.Time, 0.1);
                stage.Tap("close").Seconds(0.3f);
                Assert.Equal((false, 0.5f), (SceneLoader.IsOpen(Module), Music));
                WebRequest.AnswerWith(_ => new(404, ""));
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(404)]
    [InlineData(200)]
    public void A_failed_download_or_a_bundle_without_a_scene_can_be_closed(int status)
    {
        using var stage = new PlayStage().Open("RevisionHost");
        WebRequest.AnswerWith(_ => new(status, BundleFile.Write(new Dictionary<string, byte[]>())));
        stage.Tap("play").Until(() => stage.Shows(Failure)).Tap("give up").Seconds(0.3f);
        Assert.Equal((false, "RevisionHost", 0.5f), (SceneLoader.IsOpen("Loading"), stage.SceneName, Music));
        stage.Tap("play").Until(() => stage.Shows(Failure));
    }
}
