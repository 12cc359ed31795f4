using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>What was achieved on this device, whoever played. Each new achievement gets a banner, one after the other.</summary>
public sealed class AchievementSystem : Behaviour
{
    public const string Template = "AchievementSystem", StoredKey = "_achievements", BannerState = "clip";

    private static readonly KeptOne<AchievementSystem> _instance = new(() => Templates.Make<AchievementSystem>(Template)!);

    public Animator? animatorAchievementGet;
    public Label? labelAchievementGetName;
    public Sprite spriteAchievementGetIcon;

    private readonly IReadOnlyList<AchievementItem> listItem = AchievementItem.All;
    private readonly Queue<AchievementItem> listAchievementDisplay = [];
    private List<string> listItemGet = [];
    private bool boolAnimatorAchievementGetFinish;

    public static AchievementSystem instance => _instance.Value;

    protected override void OnCreated()
    {
        if (!_instance.Keep(this))
            return;
        listItemGet = Load();
        StartRoutine(AnimateAchievementDisplay());
    }

    /// <summary>A code that is unknown or already earned changes nothing.</summary>
    public void AchievementAccomplish(string achievementCode)
    {
        if (AchievementCheck(achievementCode) || GetAchievementItem(achievementCode) is not { } item)
            return;
        listItemGet.Add(achievementCode);
        StoredSettings.SetText(StoredKey, GameJson.Write(new Stored(listItemGet)));
        StoredSettings.Commit();
        listAchievementDisplay.Enqueue(item);
    }

    public bool AchievementCheck(string achievementCode) => listItemGet.Contains(achievementCode);

    public AchievementItem? GetAchievementItem(string achievementCode) => listItem.FirstOrDefault(item => item.achievementCode == achievementCode);

    public IReadOnlyList<AchievementItem> GetAchievementItemAll() => listItem;

    /// <summary>Banners that wait still play.</summary>
    public void ResetAchievements()
    {
        StoredSettings.Delete(StoredKey);
        StoredSettings.Commit();
        listItemGet.Clear();
    }

    public void AnimationFinished() => boolAnimatorAchievementGetFinish = true;

    private static List<string> Load()
    {
        try
        {
            return GameJson.Read<Stored>(StoredSettings.GetText(StoredKey, "null"))?.listItemGet ?? [];
        }
        catch (JsonException)
        {
            GameLog.Warning("The stored achievements can't be read.");
            return [];
        }
    }

    private IEnumerator<Wait> AnimateAchievementDisplay()
    {
        while (true)
        {
            yield return Wait.Frame;
            if (!animatorAchievementGet.Exists() || !labelAchievementGetName.Exists() || !listAchievementDisplay.TryDequeue(out var item))
                continue;
            boolAnimatorAchievementGetFinish = false;
            animatorAchievementGet.Object.Show();
            animatorAchievementGet.Play(BannerState, 0);
            labelAchievementGetName.ShowTerm(item.achievementName);
            spriteAchievementGetIcon.Picture = Resources.Picture(item.achievementIcon ?? "trophy");
            yield return Wait.Until(() => boolAnimatorAchievementGetFinish);
            animatorAchievementGet.Object.Hide();
        }
    }

    private sealed record Stored(List<string>? listItemGet);
}
