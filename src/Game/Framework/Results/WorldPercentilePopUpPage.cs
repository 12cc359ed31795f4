using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>Tells a child how they stand among all players, which game they are best at and how long they have played.</summary>
public sealed class WorldPercentilePopUpPage : Behaviour
{
    /// <summary>The back button keeps to its corner; to that of the stage unless this is set.</summary>
    public SceneObject? uiRootRef;

    /// <summary>Badge i is for this percentage and better, as far as badge i − 1 doesn't take it.</summary>
    public int[] badgePercentageLevels = [5, 15, 30, 50, 100];
    public ScaleTween containerTweenScale;

    /// <summary>The best first.</summary>
    public SceneObject[] badgeObjects = [];
    public SceneObject badgeContainerObject;

    /// <summary>Only for the best badge.</summary>
    public SceneObject badgeParticleObject;
    public SceneObject worldTopPercentageBoard;
    public Label worldTopPercentageLabel, worldPercentileDescription, bestGameLabel, totalPlayTimeLabel;
    public Widget backButtonUiWidget;

    [NotCopied] public bool isShowing, isHidingInProgress;

    public bool GetIsShowing() => isShowing;

    public int GetBadgeIndex(int topPercentage) => Array.FindIndex(badgePercentageLevels, level => level >= topPercentage);

    public void SetUp(UserMap.MainSystemDataAPI userMapData)
    {
        ShowPercentage(PercentileCalculator.GetTopPercentage(userMapData.profile?.total_best_score ?? 0, userMapData.percentile_for_all_games ?? []));
        var best = (userMapData.system_planet ?? []).SelectMany(system => system.subsystem ?? []).SelectMany(subsystem => subsystem.planet ?? [])
            .Where(planet => planet.result_progress?.best_score > 0).MaxBy(planet => planet.result_progress!.best_score)?.Term ?? "";
        bestGameLabel.ShowTerm(best);
        backButtonUiWidget.PinToUpperLeft(left: 12, right: 268, top: 4, bottom: 260, uiRootRef);
    }

    private void ShowPercentage(int percentage)
    {
        foreach (var badge in badgeObjects)
            badge.Hide();
        badgeParticleObject.Hide();
        if (percentage < 1)
        {
            worldTopPercentageBoard.Show();
            worldTopPercentageLabel.Text = worldPercentileDescription.Text = Term("Insufficient data");
            return;
        }
        var index = GetBadgeIndex(percentage);
        if (index < 0 || index >= badgeObjects.Length)
            index = badgeObjects.Length - 1;
        var isLowest = index == badgeObjects.Length - 1;
        badgeContainerObject.Show();
        badgeObjects[index].Show();
        badgeParticleObject.Active = index == 0;
        worldTopPercentageBoard.Active = !isLowest;
        if (isLowest)
        {
            worldPercentileDescription.Text = Term("There is room for improvement.");
            return;
        }
        worldTopPercentageLabel.Text = Localiser.Translate("Top {0}% of all players", percentage);
        worldPercentileDescription.Text = Term("You are the TOP 000% among the zivoreros in the world.").Replace("000%", percentage + "%", StringComparison.Ordinal);
    }

    public void Show()
    {
        isShowing = true;
        Object.Show();
        var played = TimeSpan.FromMilliseconds(TotalPlayTimeCounter.Instance?.GetPlayTimeInMilliseconds() ?? 0);
        totalPlayTimeLabel.Text = InWords(played);
        isHidingInProgress = false;
        containerTweenScale.Finished.Set(onShowingCompleteEventDelegate);
        containerTweenScale.Forward();
    }

    public void Hide()
    {
        if (isHidingInProgress)
            return;
        isHidingInProgress = true;
        backButtonUiWidget.Object.Hide();
        containerTweenScale.Finished.Set(onHidingCompleteEventDelegate);
        containerTweenScale.Reverse();
    }

    private void onShowingCompleteEventDelegate() => backButtonUiWidget.Object.Show();

    private void onHidingCompleteEventDelegate()
    {
        Object.Hide();
        isShowing = isHidingInProgress = false;
    }

    public void ClickToClose() => Hide();

    /// <summary>"1 hour 5 minutes": what there is none of isn't named.</summary>
    private static string InWords(TimeSpan time)
    {
        (int Number, string Unit)[] parts = [(time.Days, "day"), (time.Hours, "hour"), (time.Minutes, "minute")];
        return string.Join(' ', parts.Where(part => part.Number > 0).DefaultIfEmpty(parts[^1])
            .Select(part => $"{part.Number} {Term(part.Number == 1 ? part.Unit : part.Unit + "s")}"));
    }

    private static string Term(string term) => GameSetting.GetLocalizedString(term);
}
