using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Startup;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Hub;

/// <summary>Sound, language, credits and the way to the login. One tab is shown at a time; when it closes, the main one is back.</summary>
public sealed class Hub_Settings : Behaviour
{
    private static readonly Shared<Hub_Settings?> Newest = new(() => null);

    public AlphaTween blocker_TweenAlpha;
    public ScaleTween settings_TweenScale;
    public SceneObject popUp, settings_Main, settings_Language, settings_Audio, settings_LogOut;
    public CreditsScript settings_Credits;

    private List<SceneObject> list_SettingsTabs = [];
    private AudioSettingsUI? switches;

    public static Hub_Settings? _this => Newest.Value;

    private static FontAssetBundleManager Fonts => FontAssetBundleManager.Instance!;

    public void PopUp_Open() => Hub_SceneManager.RunLocked(Open());

    public void PopUp_Close() => Hub_SceneManager.RunLocked(Close());

    public void PopUp_ChangeTab(SceneObject tabToOn)
    {
        if (Hub_SceneManager.isAnimating)
            return;
        ShowOnly(tabToOn);
        if (tabToOn == settings_Credits.creditsPanel.Object)
            settings_Credits.OnClickCreditsButton();
        if (tabToOn != settings_Audio)
            return;
        switches ??= Templates.Make<AudioSettingsUI>("Prefabs/AudioSettings", settings_Audio)!;
        switches.onSaveButtonClickedCallback = settings_Audio.Hide;
    }

    public void ChangeLanguage_US() => Choose(LANGUAGE_CODE_OF_ENGLISH_US);

    public void ChangeLanguage_MS() => Choose(LANGUAGE_CODE_OF_MALAY);

    public void ChangeLanguage_CN() => Choose(LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE);

    public void ChangeLanguage_SP() => Choose(LANGUAGE_CODE_OF_SPANISH);

    public void ChangeLanguage_RU() => Choose(LANGUAGE_CODE_OF_RUSSIAN);

    public void SaveAudio() => switches?.ClickToSave();

    /// <summary>The hub is written anew where it stands, once the language's letters are here.</summary>
    public void OnLanguageChanged()
    {
        settings_Language.Hide();
        BringLetters();
    }

    protected override void Start()
    {
        Newest.Value = this;
        settings_TweenScale.Duration = blocker_TweenAlpha.Duration;
        list_SettingsTabs = [settings_Main, settings_Language, settings_Audio, settings_Credits.creditsPanel.Object, settings_LogOut];
        // Usually the login has fetched the letters, but a child may have gone on before it did.
        if (FontAssetBundleManager.IsChineseSelected && Fonts is { chineseFont: null, currentDownloadingFontPath: "" })
            BringLetters();
    }

    protected override void LateUpdate()
    {
        if (popUp.Active && !list_SettingsTabs.Exists(static tab => tab.Active))
            settings_Main.Show();
    }

    private static void BringLetters() => Fonts.Initialize(hasLetters =>
    {
        if (hasLetters)
            Fonts.WriteWithWhatHasCome(true);
        else
            Fonts.DownloadChineseFont(Fonts.WriteWithWhatHasCome);
    });

    private void Choose(string language) => settings_Language.Get<LanguagePanel>().SelectLanguage(language);

    private void ShowOnly(SceneObject shown)
    {
        foreach (var tab in list_SettingsTabs)
            tab.Active = tab == shown;
    }

    private IEnumerator<Wait> Open()
    {
        Hub_SceneManager.StopZivoreroMove();
        ShowOnly(settings_Main);
        popUp.Show();
        settings_TweenScale.Restart();
        yield return blocker_TweenAlpha.Restart();
    }

    private IEnumerator<Wait> Close()
    {
        settings_TweenScale.Reverse();
        yield return blocker_TweenAlpha.Reverse();
        popUp.Hide();
    }
}
