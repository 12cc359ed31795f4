using Tolvik.Engine;
using Tolvik.Screens.Hub;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Hub;

public class AchievementTests
{
    private static readonly Dictionary<string, string> Development = new() { ["development"] = "true" };

    [Fact]
    public void Banners_play_once_each_in_the_order_earned_also_after_a_reset_and_in_another_scene()
    {
        using var stage = new PlayStage(settings: Development).Open("AchievementTest");
        stage.Tap("NEW_LOOK/earn").Tap("FIRST_STAR/earn").Tap("NEW_LOOK/earn").Tap("EXPLORER/earn");
        AchievementSystem.instance.AchievementAccomplish("first_star");
        stage.Tap("Forget all").Open("Gallery");
        var name = AchievementSystem.instance.labelAchievementGetName!;
        var seen = Enumerable.Range(0, 4).Select(i => stage.Seconds(i == 0 ? 1 : 3).Shows("Achievement unlocked!") ? name.Text : "").ToArray();
        Assert.Equal(["New Look", "First Star", "Space Explorer", ""], seen);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task What_was_earned_or_forgotten_is_on_the_disk_at_once()
    {
        foreach (var forgets in (bool[])[false, true])
        {
            await using var device = await OpenMenu.Start(isDevelopment: true);
            device.Stage.Open("AchievementTest").Tap("EXPLORER/earn").Tap(forgets ? "Forget all" : "EXPLORER/details");
            device.Kill(static game => game with { Settings = Development });
            var log = device.Stage.Open("AchievementTest").Tap("EXPLORER/check").Tap("NEW_LOOK/check").Game.LogEntries.Select(entry => entry.Text);
            Assert.Contains($"EXPLORER: {!forgets}", log);
            Assert.Contains("NEW_LOOK: False", log);
        }
    }

    [Fact]
    public void A_stored_text_that_cannot_be_read_does_not_stop_the_earning()
    {
        using var stage = new PlayStage(settings: Development).Open("AchievementTest");
        StoredSettings.SetText(AchievementSystem.StoredKey, "{\"listItemGet\":[");
        stage.Tap("EXPLORER/earn");
        Assert.Equal("""{"listItemGet":["EXPLORER"]}""", StoredSettings.GetText(AchievementSystem.StoredKey));
    }
}
