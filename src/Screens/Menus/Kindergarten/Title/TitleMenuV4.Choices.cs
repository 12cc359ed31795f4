using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

// Boy or girl, the language and its voice, the rating, and the way out.
public sealed partial class TitleMenuV4
{
    public SceneObject windowGender, panelRate, windowExitGame;

    /// <summary>Shown with the choice.</summary>
    public SceneObject[] listMaleMarks = [], listFemaleMarks = [];
    public Animator animatorMale, animatorFemale;
    public SceneObject uiRootReference;

    /// <summary>1 for a boy, 2 for a girl, 0 for no choice yet.</summary>
    [NotCopied] public int intGenderSelect;
    [NotCopied] public bool isCheckingForLatestVoiceOverInterrupted;

    [NotCopied] private ZEza_LanguagePopUp? languagePopUp;
    [NotCopied] private KindergartenPlayer player = new();

    public void SelectedMale() => SelectGender(1);

    public void SelectedFemale() => SelectGender(2);

    public void Begin3()
    {
        if (intGenderSelect == 0)
        {
            Refuse("Please select your gender.");
            narrator.Say("Are you a boy or a girl?");
            return;
        }
        Track("GenderSelect", intGenderSelect == 1 ? "Male" : "Female");
        (SystemMenuV4.playerGender, Data.playerGender) = ((SystemMenuV4.Gender)intGenderSelect, intGenderSelect);
        GoOn();
        StartRoutine(RunEntering(isRegistered: false));
    }

    public void WindowRateGameAccept()
    {
        Bridges.OpenPage(Installation.StorePage);
        StoredSettings.SetInt(RatedKey, 1);
        CloseRating("Yes");
    }

    public void WindowRateGameDecline()
    {
        StoredSettings.SetInt(RatedKey, 1);
        CloseRating("No");
    }

    /// <summary>It asks again at the second launch from now.</summary>
    public void WindowRateGameLater()
    {
        StoredSettings.SetInt(LaunchesKey, 0);
        CloseRating("Later");
    }

    public void CloseWindowExitGame() => windowExitGame.Hide();

    public void ExitGame()
    {
        Track("ManualApplicationQuit");
        RunningGame.Current.Quit();
    }

    /// <summary>The first press only ends the search for a newer voice.</summary>
    private void GoBack()
    {
        if (!isCheckingForLatestVoiceOverInterrupted)
            InterruptVoiceOverCheck();
        else if (panelRate.Active)
            WindowRateGameLater();
        else
            windowExitGame.Active = !windowExitGame.Active;
    }

    private void OpenWindowGender()
    {
        windowGender.Show();
        windowEmail.Hide();
        ShowMarks();
    }

    private void SelectGender(int gender)
    {
        if (intGenderSelect == gender)
            return;
        intGenderSelect = gender;
        PlaySound(clipHighlight);
        animatorMale.Set("Selected", gender == 1 ? 2 : 0);
        animatorFemale.Set("Selected", gender == 2 ? 2 : 0);
        ShowMarks();
    }

    private void ShowMarks()
    {
        foreach (var mark in listMaleMarks)
            mark.Active = intGenderSelect == 1;
        foreach (var mark in listFemaleMarks)
            mark.Active = intGenderSelect == 2;
    }

    private void CloseRating(string answer)
    {
        StoredSettings.Commit();
        panelRate.Hide();
        PlaySound(clipAdvance);
        Track("RateGameButton", answer);
    }

    private void FindPlayer() => player.Find(this, ShowPlayer);

    private void CheckLanguage()
    {
        var language = GameUtilTolv.GetSelectedLanguageCode();
        if (!ZEza_LanguagePopUp.HasSelectedALanguageBefore())
            OpenLanguages(mayClose: false);
        else if (language == GameSetup.LANGUAGE_CODE_OF_ENGLISH_UK)
            GameUtilTolv.SetSelectedLanguageCode(GameSetting.DEFAULT_LANGUAGE_CODE);
        else
            VoicePackOffer.Find(isHere =>
            {
                if (!this.Exists())
                    return;
                var offer = new VoicePackOffer(uiRootReference);
                if (isHere)
                    offer.CheckForNewer();
                else
                    offer.Make(static () => { }, () => OpenLanguages(mayClose: true));
            });
    }

    private void OpenLanguages(bool mayClose)
    {
        var writtenIn = GameUtilTolv.GetSelectedLanguageCode();
        GameUtilTolv.SetSelectedLanguageCode(GameSetting.DEFAULT_LANGUAGE_CODE);
        languagePopUp = ZEza_LanguagePopUp.InstantiateLanguagePopUp(uiRootReference, mayClose);
        // The scene was just rewritten in English, and some texts may still be in the old language. So
        // any choice writes it anew.
        languagePopUp.writtenIn = writtenIn == GameSetting.DEFAULT_LANGUAGE_CODE ? writtenIn : "";
    }

    private void InterruptVoiceOverCheck()
    {
        isCheckingForLatestVoiceOverInterrupted = true;
        AssetBundleDownloader.Instance?.InterruptCheckingForLatestPremiumContent();
    }
}
