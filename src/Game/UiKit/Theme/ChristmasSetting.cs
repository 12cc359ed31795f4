using Mirell.GameObjectExtensions;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// A menu's gift for a family that shares the game: snow, Santa and music. The way there leads from the closed box through
/// a grown-up's check to the share card, then to a gift to be opened. Only who has opened it keeps it.
/// </summary>
public sealed class ChristmasSetting : Behaviour
{
    private const string SharedKey = "dataIsSharedForChristmas";
    private const float PopSeconds = 0.1f;
    private const float Small = 0.1f;

    [NotCopied] public string currentSceneName = "";
    [NotCopied] public int dataIsSharedForChristmas;

    /// <summary>The share card was opened. Santa then stays away until the scene is opened again.</summary>
    [NotCopied] public bool isSharePanelOn;
    public bool isSystemMenu, isPlanetMenu, isSharingListOn;

    /// <summary>Parts of the menu that make room while the family shares.</summary>
    public SceneObject? outlineScrollViewObject, systemScrollObject;

    /// <summary>Holds the three cards.</summary>
    public SceneObject? christmasSharePanel;
    public SceneObject? shareCardPanel, afterSharePanel, continueCardPanel, continueButtonObject;
    public SceneObject? christmasBoxClosedObject, christmasBoxOpenedObject;

    public SceneObject? shareButtonObject, beforeShareLabelParent, afterShareLabelObject;
    public Label? shareButtonLabelObject;

    /// <summary>Wobbles until it is opened.</summary>
    public SceneObject? afterShareGiftButtonObject;

    /// <summary>The gift's lid.</summary>
    public SceneObject? afterShareGiftButtonTopSprite;

    public SceneObject? christmasThemePanel, snowTopSpriteObject;
    public SnowGenerator? snowGeneratorObject;
    public SantanClauseMovement? santanClauseScriptObject;

    public SceneObject? menuMusicObject;
    public AudioSource? christmasMusicObject, giftOpenedAudioObject;
    public AudioClip? christmasAudio, giftOpenedAudio;

    private static int Shared => StoredSettings.GetInt(SharedKey);

    /// <summary>1 once the family has shared the game and opened its gift.</summary>
    internal static int ReadFlag()
    {
        GameLog.Debug($"{SharedKey}: {Shared}");
        return Shared;
    }

    protected override void Start()
    {
        dataIsSharedForChristmas = ReadFlag();
        currentSceneName = SceneLoader.ActiveName;
        GameLog.Debug("currentSceneName: " + currentSceneName);
        if (!shareCardPanel.Exists())
            return;
        foreach (var panel in (SceneObject?[])[shareCardPanel, afterSharePanel, continueCardPanel, christmasSharePanel])
            panel.SetActive_MRL(false);
        isSharePanelOn = false;
        SetUpChristmasBoxButton();
    }

    public void SetUpChristmasBoxButton()
    {
        dataIsSharedForChristmas = Shared;
        var isShared = dataIsSharedForChristmas == 1;
        christmasBoxClosedObject.SetActive_MRL(!isShared);
        christmasBoxOpenedObject.SetActive_MRL(isShared);
        if (isShared)
            SetUpChristmasTheme();
        else
            OffChristmasTheme();
    }

    public void SetUpChristmasTheme()
    {
        christmasThemePanel.SetActive_MRL(true);
        snowGeneratorObject?.SetupSnowGenerator(true);
        snowTopSpriteObject.SetActive_MRL(true);
        if (!isSharePanelOn)
            santanClauseScriptObject?.SetSantanClauseOnOff(true);
        menuMusicObject.SetActive_MRL(false);
        if (!christmasMusicObject.Exists() || christmasMusicObject is { ActiveAndEnabled: true, IsPlaying: true })
            return;
        christmasMusicObject.Object.Show();
        christmasMusicObject.Play(christmasAudio);
    }

    public void OffChristmasTheme()
    {
        santanClauseScriptObject?.SetSantanClauseOnOff(false);
        snowGeneratorObject?.SetupSnowGenerator(false);
        christmasThemePanel.SetActive_MRL(false);
        snowTopSpriteObject.SetActive_MRL(false);
        menuMusicObject.SetActive_MRL(true);
        christmasMusicObject?.Object.Hide();
    }

    public void OnClickShareIconButton()
    {
        GameLog.Debug("click share icon and on parental gate");
        ShowMenu(false);
        santanClauseScriptObject?.SetSantanClauseOnOff(false);
        HideBoxes();
    }

    public void TurnOnShareCardPanelFromParentalGate()
    {
        isSharePanelOn = true;
        StartRoutine(RunOpeningShareCard());
    }

    public void OnClickCancelShareCardButton()
    {
        ShowMenu(true);
        StartRoutine(RunClosing(shareCardPanel, 0.2f));
    }

    public void OnClickCommonShareButton()
    {
        GameLog.Debug("click common share button");
        Share();
        if (Shared == 1)
            GameLog.Debug("not first time share");
        else
            StartRoutine(RunOpeningGiftPanel());
    }

    public void OnClickTestShareButton()
    {
        Share();
        GameLog.Debug("on click test share button");
    }

    public void OnClickChristmasGift() => StartRoutine(RunOpeningGift());

    public void OnClickContinueButton()
    {
        SetIsShared();
        ShowMenu(true);
        StartRoutine(RunClosing(continueCardPanel, PopSeconds));
    }

    public void SetIsShared()
    {
        if (Shared == 1)
        {
            GameLog.Debug("already shared");
            return;
        }
        GameLog.Debug("set data to shared");
        StoredSettings.SetInt(SharedKey, 1);
        StoredSettings.Commit();
        SetUpChristmasTheme();
    }

    public void ResetIsShared()
    {
        StoredSettings.SetInt(SharedKey, 0);
        OffChristmasTheme();
    }

    private static void Share()
    {
        const string title = "Download Tolvik for your Christmas gift";
        Bridges.Share(title, title, Installation.StorePage);
    }

    private void ShowMenu(bool shown)
    {
        outlineScrollViewObject.SetActive_MRL(shown);
        systemScrollObject.SetActive_MRL(shown);
    }

    private void HideBoxes()
    {
        christmasBoxClosedObject.SetActive_MRL(false);
        christmasBoxOpenedObject.SetActive_MRL(false);
    }

    private IEnumerator<Wait> RunOpeningShareCard()
    {
        HideBoxes();
        christmasSharePanel.SetActive_MRL(true);
        afterSharePanel.SetActive_MRL(false);
        continueCardPanel.SetActive_MRL(false);
        var isShared = Shared == 1;
        shareButtonObject.SetActive_MRL(true);
        if (shareButtonLabelObject.Exists())
            shareButtonLabelObject.Text = GameSetting.GetLocalizedString(isShared ? "Share" : "I want it!");
        afterShareLabelObject.SetActive_MRL(isShared);
        beforeShareLabelParent.SetActive_MRL(!isShared);
        PopIn(shareCardPanel);
        yield return 0.2f;
    }

    private IEnumerator<Wait> RunOpeningGiftPanel()
    {
        PopOut(shareCardPanel);
        yield return PopSeconds;
        shareCardPanel.SetActive_MRL(false);
        if (afterShareGiftButtonTopSprite.Exists())
            (afterShareGiftButtonTopSprite.LocalPosition, afterShareGiftButtonTopSprite.LocalAngles) = (new(0, 160, 0), Vector3.Zero);
        PopIn(afterSharePanel);
        yield return PopSeconds;
        afterShareGiftButtonObject?.Find<RotationTween>()?.Forward();
    }

    private IEnumerator<Wait> RunOpeningGift()
    {
        giftOpenedAudioObject?.PlayOneShot(giftOpenedAudio);
        afterShareGiftButtonObject?.Find<RotationTween>()?.Stop();
        afterShareGiftButtonTopSprite?.TurnTo(28, 0.3f);
        afterShareGiftButtonTopSprite?.MoveTo(-235, 500, 0.3f);
        yield return 1;
        PopOut(afterSharePanel);
        yield return PopSeconds;
        afterSharePanel.SetActive_MRL(false);
        PopIn(continueCardPanel);
    }

    private IEnumerator<Wait> RunClosing(SceneObject? card, float seconds)
    {
        PopOut(card);
        yield return seconds;
        card.SetActive_MRL(false);
        christmasSharePanel.SetActive_MRL(false);
        SetUpChristmasBoxButton();
    }

    private static void PopIn(SceneObject? card)
    {
        if (!card.Exists())
            return;
        card.Show();
        card.LocalScale = new(Small);
        card.ScaleTo(1, PopSeconds);
    }

    private static void PopOut(SceneObject? card) => card?.ScaleTo(Small, PopSeconds);
}
