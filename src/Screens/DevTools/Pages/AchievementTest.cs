using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.DevTools.Pages;

[Tool("AchievementTest", "Achievements", "Earn one and look at its banner; the log has the rest")]
sealed class AchievementTestScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<AchievementTest>("test");
        foreach (var (i, item) in AchievementItem.All.Index())
        {
            var code = item.achievementCode;
            using var _ = Inside(Card(code, 0, 500 - 340 * i, 1000, 320));
            Image("icon", item.achievementIcon ?? "trophy", -390, 60, 130);
            Text("name", item.achievementName, 70, 100, Letters.Heading with { Size = 60 }, 720);
            Text("description", item.achievementDescription, 70, 26, Letters.Body with { Size = 42 }, 720);
            Button("earn", -310, -80, Look.Go, "Earn", 290, 110).Calls(() => test.AchievementAccomplish(code));
            Button("check", 0, -80, Look.Blue, "Check", 290, 110).Calls(() => test.AchievementCheck(code));
            Button("details", 310, -80, Look.Purple, "Details", 290, 110).Calls(() => test.AchievementDetails(code));
        }
        test.code = Field("Another code", "MOON_WALK");
        Control("Its details", () => test.AchievementDetails(test.code.Value));
        Control("Forget all", test.ResetAchievements, Look.Red);
    }
}

/// <summary>Buttons that earn, look up and reset achievements. The answers stand in the log.</summary>
sealed class AchievementTest : Behaviour
{
    public InputField code;

    public void AchievementAccomplish(string code) => AchievementSystem.instance.AchievementAccomplish(code);

    public void AchievementCheck(string code) => GameLog.Debug($"{code}: {AchievementSystem.instance.AchievementCheck(code)}");

    public void ResetAchievements() => AchievementSystem.instance.ResetAchievements();

    public void AchievementDetails(string code)
    {
        if (AchievementSystem.instance.GetAchievementItem(code) is { } item)
            GameLog.Debug($"{item.achievementCode} | {item.achievementName} ({item.achievementValue}) | {item.achievementDescription}");
        else
            GameLog.Warning(code + " does not exist.");
    }
}
