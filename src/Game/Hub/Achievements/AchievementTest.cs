using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Startup;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Hub;

/// <summary>For developers: works the achievements by hand and answers in the log.</summary>
public static class AchievementTest
{
    public static void AchievementAccomplish(string code) => AchievementSystem.instance.AchievementAccomplish(code);

    public static void AchievementCheck(string code) => GameLog.Debug($"{code}: {AchievementSystem.instance.AchievementCheck(code)}");

    public static void ResetAchievements() => AchievementSystem.instance.ResetAchievements();

    public static void AchievementDetails(string code)
    {
        if (AchievementSystem.instance.GetAchievementItem(code) is { } item)
            GameLog.Debug($"{item.achievementCode} | {item.achievementName} ({item.achievementValue}) | {item.achievementDescription}");
        else
            GameLog.Warning(code + " does not exist.");
    }
}

[Scene("AchievementTest")]
sealed class AchievementTestScene : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Evening());
        IconButton("back", -440, 860, Icon.Back, 140).Calls(() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
        foreach (var (i, item) in AchievementItem.All.Index())
        {
            var code = item.achievementCode;
            using var _ = Inside(Card(code, 0, 440 - 390 * i, 980, 360));
            Image("icon", item.achievementIcon ?? "trophy", -370, 80, 140);
            Text("name", item.achievementName, 70, 110, Letters.Heading, 700);
            Text("description", item.achievementDescription, 70, 36, Letters.Body, 700);
            Button("earn", -305, -80, Look.Go, "Earn", 280, 120).Calls(() => AchievementTest.AchievementAccomplish(code));
            Button("check", 0, -80, Look.Blue, "Check##achievement", 280, 120).Calls(() => AchievementTest.AchievementCheck(code));
            Button("details", 305, -80, Look.Purple, "Details##achievement", 280, 120).Calls(() => AchievementTest.AchievementDetails(code));
        }
        Button("reset", 0, -720, Look.Red, "Forget all").Calls(AchievementTest.ResetAchievements);
    }
}
