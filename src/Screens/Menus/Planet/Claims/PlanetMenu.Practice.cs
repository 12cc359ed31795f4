using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Menus;

// Practice mode: what it switches off, what it says, and the way back to the service.
public abstract partial class PlanetMenu
{
    public List<Button> disabledButtonsForPracticeMode = [];
    public PopUpMessageBox PanelPracticeModeDescription, panelPracticeModeNotificationPopUp, panelConnectionFailedPopUp, panelEnterNormalModePopUp;
    public Label panelPracticeModeNotificationPopUpLabel;

    /// <summary>Draws the eye to the badge.</summary>
    public Tween? tweenerPracticeModePopup;

    private bool hasOfferedClaim;

    public void ClickOnDisabledFeatureButtonInPracticeMode() =>
        ShowPracticeNotice(GameSetting.GetLocalizedString("Please connect to the internet to use this feature."));

    public void ClickToShowInternetReconnectionInPracticeMode() => panelEnterNormalModePopUp.Object.Show();

    public void ClickToShowPracticeModeInformation() => PanelPracticeModeDescription.Object.Show();

    public void ClickToReconnectToInternetInPracticeMode()
    {
        panelPracticeModeNotificationPopUp.Object.Hide();
        panelEnterNormalModePopUp.Object.Hide();
        loadingPage.Show();
        Probe([.. new[] { GameSetting._domain, GameSetting._processingDomain, GameSetting._backupDomain }.Where(root => root != "")]);
    }

    /// <summary>For when the map is shown. It acts once a visit: practice mode is set up, or its coins are offered.</summary>
    protected void OfferClaimOrReconnection()
    {
        if (hasOfferedClaim)
            return;
        hasOfferedClaim = true;
        GameSetup.OpenEncryptedStore();
        StartRoutine(RunBringingInClaimOrReconnectButton());
        if (!IsPractising)
            return;
        tweenerPracticeModePopup?.Restart();
        foreach (var button in disabledButtonsForPracticeMode)
        {
            button.Clicked.Set(ClickOnDisabledFeatureButtonInPracticeMode);
            button.Object.Alpha = 0.35f;
        }
        if (SceneTransition.lastScene == GameSetting.SCENE_OF_PLAYER_LOGIN)
            ClickToShowPracticeModeInformation();
    }

    private void ShowPracticeNotice(string text)
    {
        panelPracticeModeNotificationPopUp.Object.Show();
        panelPracticeModeNotificationPopUpLabel.Text = text;
    }

    /// <summary>
    /// Tries the service's addresses one after the other. Any answer shows that there is a connection, even a refusal.
    /// </summary>
    private void Probe(string[] roots)
    {
        if (roots.Length == 0)
            FailToReconnect();
        else
            WWWProcessor.CallAPI(roots[0], (status, _) => OnReconnectingToInternetInPracticeModeComplete(status, roots[1..]),
                timeOutDuration: WWWProcessorManager.DEFAULT_TIME_OUT_DURATION);
    }

    private void OnReconnectingToInternetInPracticeModeComplete(ResponseStatusType status, string[] otherRoots)
    {
        if (!this.Exists())
            return;
        if (status is ResponseStatusType.FAILED_WITH_OFFLINE or ResponseStatusType.FAILED_WITH_TIME_OUT)
            Probe(otherRoots);
        else
            SignInAgain(UserProfileManager.GetCurrentLoggedInGameCode());
    }

    /// <summary>Practice mode asked for no password, so only a sign-in ends it.</summary>
    private void SignInAgain(string username)
    {
        var password = DeviceProfiles.returnProfilePassword(username);
        if (password == "")
        {
            AskForPassword();
            return;
        }
        StudentRequests.SignIn(username, password).Send(this, answer =>
        {
            if (answer.Succeeded && StudentSession.Begin(answer.Reply, password) is { } profile)
            {
                DeviceProfiles.Change(profile.id ?? "", card => card with { ParentID = profile.user_id ?? "", Grade = profile.grade ?? card.Grade });
                ResetScene();
            }
            else if (answer.Status == ResponseStatusType.FAILED_WITH_ERROR)
                AskForPassword();
            else
                FailToReconnect();
        }, fallOver: FallOver.OnTroubleAndTimeOut);

        void AskForPassword()
        {
            StudentSession.CardToOpen = username;
            SceneTransferButtonBack();
        }
    }

    private void FailToReconnect()
    {
        loadingPage.Hide();
        panelConnectionFailedPopUp.Object.Show();
    }
}
