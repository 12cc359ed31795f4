using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus;

// The user panel and the small sheets around it.
public sealed partial class UserInformationWindow
{
    public ScalingPanel panelUserFeatures, panelGrownUps, panelRateGame, panelRewardIntro;
    public LanguagePanel panelLanguage;
    public ParentalGatePanel holdGate;
    public Label labelUserPanelName;
    public Sprite spriteUserPanelAvatar;

    /// <summary>The way to <see cref="panelGrownUps"/>; hidden while that has nothing to offer.</summary>
    public SceneObject grownUpsButton;

    /// <summary>The buttons of <see cref="panelGrownUps"/>. The first two join an account.</summary>
    public SceneObject[] grownUpsRows;
    public AudioClip? clipShowSignUpPanel, clipIntroductionPanel;

    /// <summary>Acts in the development build only.</summary>
    public bool forceShowRewardIntro;

    /// <summary>Such a sheet hears Escape itself.</summary>
    private static bool HasSheetOpen => Finder.First<SheetKeys>() is not null || Finder.First<FeedbackForm>() is { IsShowing: true };

    public void ShowUserFeatures()
    {
        if (displayTableOfContents || displaySignUpPanel || Map is null)
            return;
        PlaySound(clipShowSignUpPanel);
        labelUserPanelName.Text = PlayerNames.Shown(AccountRules.NameOf(Map.profile!.first_name, Map.profile.Nickname()));
        labelUserPanelName.Shorten();
        Avatars.Show(spriteUserPanelAvatar, Map.profile.avatar?.id);
        grownUpsRows[0].Active = grownUpsRows[1].Active = !HasSignedUp && !IsPractising;
        grownUpsButton.Active = grownUpsRows.Any(row => row.Active);
        panelUserFeatures.Open();
    }

    public void HideUserFeatures()
    {
        PlaySound(clipError);
        CloseUserPanels();
    }

    public void AskForGrownUp() => holdGate.OpenPanel(panelGrownUps.Open);

    public static void ViewPrivacyPolicy() => TolvikGameUtility.OpenPage(Installation.PrivacyPage);

    public static void ViewTermsOfUse() => TolvikGameUtility.OpenPage(Installation.TermsPage);

    public void ShowRateGame()
    {
        gamesPlayedConsecutively = 0;
        if (!panelRewardIntro.IsOpen)
            panelRateGame.Open();
    }

    public void HideRateGame() => panelRateGame.Close();

    public static void RateGameNotification0() => StoredSettings.SetInt("rateGameNotification", 0);

    public static void RateGameNotification1() => StoredSettings.SetInt("rateGameNotification", 1);

    public static void RateGameGoToPage() => TolvikGameUtility.OpenPage(Installation.StorePage);

    public void ShowRewardIntro() => panelRewardIntro.Open();

    public void HideRewardIntro() => panelRewardIntro.Close();

    /// <summary>The pages take themselves away at their end, so each showing has new ones.</summary>
    public void ViewIntroductionSlides()
    {
        PlaySound(clipIntroductionPanel);
        CloseUserPanels();
        planetManager.isDisabled = true;
        Templates.Make<IntroManager>(IntroductionTemplate.Name, Object)!.Closed.Add(CloseIntroductionSlides);
    }

    public void CloseIntroductionSlides()
    {
        planetManager.isDisabled = false;
        StoredSettings.SetInt(SeenIntroductionKey, 1);
        StoredSettings.Commit();
    }

    public void OpenLanguageWindow()
    {
        mSystemMenuButtonTray.ForceClose();
        panelLanguage.Open(mayGoBack: true);
    }

    private void CloseUserPanels()
    {
        panelGrownUps.Close();
        panelUserFeatures.Close();
    }

    private void SetUpPanels()
    {
        SetUpPrePostTests();
        ShowSpaceshipHint();
        if (forceShowRewardIntro && Installation.IsDevelopment)
            ShowRewardIntro();
    }
}
