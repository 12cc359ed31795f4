using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Menus;

/// <summary>
/// The kindergarten edition's choice of language. Once another one was chosen, the scene below is written anew. Without a close
/// button only a choice leads on.
/// </summary>
public sealed class ZEza_LanguagePopUp : Behaviour
{
    private const string Template = "Prefabs/PanelLanguageChangePopUp";

    private static readonly (string Code, string Name)[] Known =
    [
        ("en-us", "English"), ("fr", "Français"), ("de", "Deutsch"), ("zh-CN", "中文"), ("es", "Español"), ("pt", "Português"), ("it", "Italiano"),
        ("ko", "한국어"), ("ja", "日本語"),
    ];

    public ScaleTween languageSelect;
    public AlphaTween blocker;
    public SceneObject closeButtonObject;

    [NotCopied] public bool isAnimating;
    [NotCopied] public string lastLanguageCode = "";
    [NotCopied] public SceneObject uiRootRef;
    [NotCopied] private VoicePackOffer offer;
    [NotCopied] private bool isChoosing;

    /// <summary>The language of the scene below.</summary>
    [NotCopied] public string writtenIn = "";

    /// <summary>Those that the game is written in.</summary>
    internal static (string Code, string Name)[] Offered => [.. Known.Where(language => Localiser.Has(language.Code))];

    private static KeptText HasChosen => new("HasSelectedALanguage");

    public static bool HasSelectedALanguageBefore() => HasChosen.Value == "Yes";

    public static ZEza_LanguagePopUp InstantiateLanguagePopUp(SceneObject uiRootReference, bool hasCloseButton)
    {
        var popUp = Templates.Make<ZEza_LanguagePopUp>(Template, uiRootReference)!;
        popUp.closeButtonObject.Active = hasCloseButton;
        popUp.Initialize(uiRootReference);
        return popUp;
    }

    public void Initialize(SceneObject uiRootReference)
    {
        (uiRootRef, offer, writtenIn) = (uiRootReference, new(uiRootReference), GameUtilTolv.GetSelectedLanguageCode());
        var anchor = closeButtonObject.Need<Anchor>();
        anchor.Left.Set(uiRootRef, 0, 2);
        anchor.Right.Set(uiRootRef, 0, 258);
        anchor.Top.Set(uiRootRef, 1, -1);
        anchor.Bottom.Set(uiRootRef, 1, -257);
        anchor.ApplyNow();
        blocker.Reset();
        languageSelect.Reset();
        OpenPopUp();
    }

    public void OpenPopUp() => StartRoutine(RunOpening());

    public void ClosePopUp() => StartRoutine(RunClosing());

    public void ClickToClose()
    {
        closeButtonObject.Hide();
        ClosePopUp();
    }

    public void SelectLanguage(string langCode)
    {
        if (!Known.Any(language => language.Code == langCode))
        {
            GameLog.Debug("Unknown Language Code: " + langCode);
            return;
        }
        if (isChoosing)
            return;
        isChoosing = true;
        lastLanguageCode = GameUtilTolv.GetSelectedLanguageCode();
        GameUtilTolv.SetSelectedLanguageCode(langCode);
        VoicePackOffer.Find(isHere =>
        {
            if (!this.Exists())
                return;
            if (isHere)
                Choose();
            else
                offer.Make(Choose, GoBack);
        });
    }

    /// <summary>The pop-up stays, for another choice.</summary>
    private void GoBack()
    {
        GameUtilTolv.SetSelectedLanguageCode(lastLanguageCode);
        isChoosing = false;
    }

    private void Choose()
    {
        HasChosen.Set("Yes");
        ClosePopUp();
    }

    private IEnumerator<Wait> RunOpening()
    {
        if (isAnimating)
            yield break;
        isAnimating = true;
        yield return blocker.Forward();
        yield return languageSelect.Forward();
        isAnimating = false;
    }

    private IEnumerator<Wait> RunClosing()
    {
        GameLog.Debug("isAnimating = " + isAnimating);
        if (!isAnimating)
        {
            isAnimating = true;
            yield return languageSelect.Reverse();
            yield return blocker.Reverse();
            isAnimating = false;
        }
        if (GameUtilTolv.GetSelectedLanguageCode() != writtenIn)
            BringLetters(static () => SceneLoader.Reload());
        Object.Destroy();
    }

    /// <summary>
    /// Fetches the letters of Chinese, which don't come with the program. Without them the scene is written in English.
    /// </summary>
    private static void BringLetters(Action then)
    {
        var fonts = FontAssetBundleManager.Instance!;
        fonts.Initialize(areHere =>
        {
            if (areHere)
                then();
            else
                fonts.DownloadChineseFont(hasCome =>
                {
                    fonts.WriteWithWhatHasCome(hasCome);
                    then();
                });
        });
    }
}

[Template("Prefabs/PanelLanguageChangePopUp")]
sealed class LanguagePopUpTemplate : AccountDesign
{
    private const int Depth = 600, Pitch = 230;

    protected override void Build()
    {
        var popUp = Here.Add<ZEza_LanguagePopUp>();
        Here.Add<Panel>().Depth = Depth;
        Keyboard(popUp, null, null);
        var veil = Veil();
        popUp.blocker = veil.Object.Add<AlphaTween>();
        (popUp.blocker.From, popUp.blocker.To, popUp.blocker.Duration) = (0, 0.6f, 0.2f);
        var offered = ZEza_LanguagePopUp.Offered;
        var top = 190 + offered.Length * Pitch / 2f;
        using (Inside(Card("languages", 0, 0, 900, (int)top * 2)))
        {
            popUp.languageSelect = Here.Add<ScaleTween>();
            (popUp.languageSelect.From, popUp.languageSelect.To, popUp.languageSelect.Duration, popUp.languageSelect.Method) = (new(0), new(1), 0.3f, Ease.BackOut);
            Sprite("globe", Look.Sign(Icon.Globe, 200, Tint.Indigo.Lower), 0, top - 170);
            foreach (var (i, (code, name)) in offered.Index())
            {
                using var _ = Inside(Button(code, 0, top - 420 - i * Pitch, Look.Blue, "", 700, 190).Calls(() => popUp.SelectLanguage(code)));
                if (code == GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE)
                    Sprite("name", ChineseName(), 0, 8);
                else
                    Text("name", "", 0, 8, Look.Blue.Letters(92), 600).Text = name;
            }
        }
        popUp.closeButtonObject = IconButton("Close", -410, 830, Icon.Close, 256, Tint.Red).Calls(popUp.ClickToClose).Object;
    }
}
