using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Screens.Menus.Quest_Prototype_QV;

namespace Tolvik.Screens.Menus;

/// <summary>
/// Follows a quest game: the child reaches the next level, and a saucer brings a chest with a part of the rocket. The level
/// counts once that chest was opened.
/// </summary>
public sealed partial class ResultPage_Prototype_QV : QuestEnd
{
    public const string Delivery = "TreasureGiftDelivery", LootBox = "SpaceShip LootBoxOpenUp";

    public SceneObject loadingPanel, resultPagePanel, treasurePanel, tryAgainPanel, yesButton, noButton, okButton;

    /// <summary>Fills while the child rises.</summary>
    public Sprite expCircle;
    public Label levelText;
    public AudioSource sfxAudioSource;

    /// <summary>The child at each level.</summary>
    public SceneObject[] characterIconObjectArray;
    public SceneObject starParticle;

    /// <summary>The chest to come, on the page itself, and its lid.</summary>
    public SceneObject rewardChest;
    public Sprite rewardChestCapSpriteClass;

    public float TotalExpAnimTime = 1.5f;
    public string gameMenuSceneName = QuestScenes.Map, restartQuestGameSceneName = QuestScenes.Game, finishGameSceneName = QuestScenes.Map;

    [NotCopied] public int characterLevel { get; private set; }

    private int LastLevel => characterIconObjectArray.Length;

    public override void OnResultPage(bool in_isQuestResult, bool in_isGotChest)
    {
        characterLevel = currentUserLevel;
        GameLog.Debug($"start prototype result page, current level: {characterLevel}");
        OnOffTreasurePanel(false);
        OnOffTryAgainPanel(false);
        (resultPagePanel.Active, okButton.Active) = (true, true);
        resultPagePanel.ScaleTo(0, 0);
        okButton.ScaleTo(0, 0);
        expCircle.FillAmount = 0;
        starParticle.Hide();
        levelText.Text = $"{characterLevel}";
        foreach (var (i, icon) in characterIconObjectArray.Index())
        {
            icon.Show();
            icon.ScaleTo(i == Math.Min(characterLevel, LastLevel) - 1 ? 1 : 0, 0);
        }
        rewardChestCapSpriteClass.Picture = Cap;
        var hasChest = !in_isQuestResult || in_isGotChest;
        rewardChest.Active = hasChest && characterLevel < LastLevel;
        StartRoutine(RunRising(hasChest));
    }

    public void OnOffTryAgainPanel(bool in_isOn)
    {
        tryAgainPanel.Show();
        tryAgainPanel.ScaleTo(in_isOn ? 1 : 0, in_isOn ? 0.3f : 0, Ease.BounceIn);
        foreach (var button in (SceneObject[])[yesButton, noButton])
            button.ScaleTo(in_isOn ? 1 : 0, in_isOn ? 0.3f : 0);
    }

    public void OnClickBackGameMenu() => LeaveFor(gameMenuSceneName);

    public void OnClickYesButton()
    {
        OnOffTryAgainPanel(false);
        LeaveFor(restartQuestGameSceneName);
    }

    public void OnClickNoButton()
    {
        OnOffTryAgainPanel(false);
        LeaveFor(finishGameSceneName);
    }

    protected override void Start()
    {
        characterLevel = currentUserLevel;
        loadingPanel.Hide();
        resultPagePanel.ScaleTo(0, 0);
        OnOffTreasurePanel(false);
        OnOffTryAgainPanel(false);
    }

    private void LeaveFor(string scene)
    {
        loadingPanel.Show();
        SceneLoader.Load(scene);
    }

    private IEnumerator<Wait> RunRising(bool hasChest)
    {
        yield return resultPagePanel.ScaleTo(1, 0.1f);
        yield return 0.1f;
        sfxAudioSource.Play();
        yield return expCircle.Object.FillTo(1, TotalExpAnimTime, Ease.Linear);
        yield return 0.1f;
        starParticle.Show();
        // Above the last level there is none to rise to.
        if (characterLevel >= LastLevel)
        {
            yield return 1;
            okButton.ScaleTo(1, 0.1f);
            yield break;
        }
        levelText.Text = $"{characterLevel + 1}";
        characterIconObjectArray[characterLevel - 1].ScaleTo(0, 0.1f);
        yield return 0.1f;
        characterIconObjectArray[characterLevel].ScaleTo(1, 0.3f, Ease.BounceIn);
        yield return 2;
        if (hasChest)
            OnOffTreasurePanel(true);
        else
            OnOffTryAgainPanel(true);
    }
}
