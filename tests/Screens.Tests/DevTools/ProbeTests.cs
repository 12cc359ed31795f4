using Tolvik.Game.Core;
using Tolvik.Screens.DevTools.Probes;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public class ProbeTests
{
    private static readonly Dictionary<string, string> Development = new() { ["development"] = "true" };

    [Fact]
    public void The_profile_file_is_written_once_keeps_its_password_sealed_and_is_read_again()
    {
        using var folder = new TemporaryFolder();
        var profile = folder.File(ProfileFile.Name);
        var first = Visit(folder.Path, static test => test.samplePassword.Value);
        var written = File.ReadAllBytes(profile);
        Assert.DoesNotContain(first, System.Text.Encoding.Latin1.GetString(written));

        Assert.Equal(["abcdefg"], Visit(folder.Path, static test => test.profile.Select(static each => each.userName).ToArray()));
        Visit(folder.Path, static test =>
        {
            test.SaveFile();
            return 0;
        });
        Assert.Equal(written, File.ReadAllBytes(profile));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(30)]
    [InlineData(-1)]
    public void A_broken_profile_file_is_kept_aside_and_stops_nobody(int kept)
    {
        using var folder = new TemporaryFolder();
        var profile = folder.File(ProfileFile.Name);
        Visit(folder.Path, static _ => 0);
        var content = File.ReadAllBytes(profile);
        // Nothing, a part of it, or bytes by chance.
        if (kept < 0)
            new Random(3).NextBytes(content);
        File.WriteAllBytes(profile, kept < 0 ? content : content[..kept]);
        File.Delete(profile + ".copy");
        Assert.Equal(0, Visit(folder.Path, static test => test.profile.Count));
        Assert.True(File.Exists(profile + ".broken"));
    }

    [Fact]
    public void Waits_for_the_clock_end_when_it_says_so_and_not_while_time_stands_still()
    {
        using var stage = new PlayStage(settings: Development).Open("Tool.Waits").Seconds(1);
        stage.Tap("Until the clock").Seconds(1.9f);
        Assert.DoesNotContain(Log(stage), static line => line == "end coroutine");
        stage.Seconds(0.2f);
        Assert.Equal("end coroutine", Log(stage)[^1]);

        stage.Tap("Stop the time").Tap("Game time").Tap("Real time").Seconds(5);
        Assert.Equal(["start coroutine", "start coroutine", "end couroutine"], Log(stage)[^3..]);
    }

    [Theory]
    [InlineData("Tool.Pool")]
    [InlineData("Tool.Pool2")]
    public void A_minute_of_spraying_makes_no_new_object_after_the_first_seconds(string scene)
    {
        using var stage = new PlayStage(settings: Development).Open(scene).Seconds(1);
        stage.Press(new System.Numerics.Vector2(0, 300)).Seconds(10);
        var made = PoolingSystem.Instance.GetGroupTotalAmount("SampleObject_1");
        stage.Seconds(50);
        Assert.Equal(made, PoolingSystem.Instance.GetGroupTotalAmount("SampleObject_1"));
        Assert.Empty(stage.Errors);
    }

    private static string[] Log(PlayStage stage) => [.. stage.Game.LogEntries.Select(static entry => entry.Text).Where(static line => line.Contains("routine"))];

    private static T Visit<T>(string folder, Func<filetest, T> see)
    {
        using var stage = new PlayStage(dataFolder: folder, settings: Development).Open("Tool.Files").Seconds(0.5f);
        return see(stage.Find<filetest>());
    }
}
