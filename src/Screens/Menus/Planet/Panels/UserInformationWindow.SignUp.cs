using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Reply = Tolvik.Screens.Accounts.SubmissionForm.JsonResponse_SubmissionForm;

namespace Tolvik.Screens.Menus;

// A grown-up makes an account for the present player, or links them to one.
public sealed partial class UserInformationWindow
{
    private const float UntilCodeIsShown = 0.23f;

    /// <summary>Who was last in this menu without an account. Once that player has one, the menu says thank you.</summary>
    private static readonly Shared<string?> LastGuest = new(() => null);

    public SignUpForm signUpFormRef;
    public LogInForm logInFormRef;
    public ScalingPanel panelSignUpTolvID, panelSignedUpThankYou, panelSignUpCloseConfirm;
    public Label panelSignUpTolvIDLabel;
    public bool displaySignUpPanel;

    /// <summary>Whether the player signed up in this visit. Its map doesn't know that yet.</summary>
    private bool hasJustSignedUp;

    private bool HasSignedUp => hasJustSignedUp || Map?.profile?.signed_up == 1;

    /// <summary>Makes the code that a sign-up has brought the player's own.</summary>
    public static void KeepSignUp(string? gameCode)
    {
        SocialSdkManager.Instance?.LogSignUp("Successful Signup", "");
        MobileServicesManager.Instance?.LogSignUp("Successful Signup", "");
        StoredSettings.SetText("SignUpNote", "1");
        if (!string.IsNullOrEmpty(gameCode))
            UserProfileManager.SetCurrentLoggedInGameCode(gameCode);
        StoredSettings.Commit();
    }

    public void ShowSignUpPanel()
    {
        CloseUserPanels();
        PlaySound(clipShowSignUpPanel);
        displaySignUpPanel = planetManager.isDisabled = true;
        OpenSignUpForm(OnSignUpFormClosed, OnSignUpFormSubmissionComplete);
    }

    public void HideSignUpPanel() => displaySignUpPanel = planetManager.isDisabled = false;

    public void ShowSignUpCloseConfirmPanel()
    {
        if (HasSignedUp)
            return;
        PlaySound(clipError);
        panelSignUpCloseConfirm.Open();
    }

    public void HideSignUpCloseConfirmPanel() => panelSignUpCloseConfirm.Close();

    public void ClickToLogInToLinkProfile()
    {
        CloseUserPanels();
        PlaySound(clipShowSignUpPanel);
        ShowLogInFormToLinkProfile();
    }

    public void ShowLogInFormToLinkProfile()
    {
        logInFormRef.onSignUpButtonClickedCallback = OnLoginFormSignUpButtonClicked;
        logInFormRef.onSubmissionCompleteCallback = OnLinkingProfileComplete;
        logInFormRef.Show(LogInForm.ActionTypes.LINK_PROFILE);
    }

    public void ShowSignUpForm() => OpenSignUpForm(CloseSignUpFormAndShowLogInForm, (success, reply) =>
    {
        if (success)
            KeepSignUp(reply?.data);
        OnLinkingProfileComplete(success, reply);
    });

    public void ShowUpgradeInfo()
    {
        PlaySound(clipShowSignUpPanel);
        if (HasSignedUp)
            panelSignedUpThankYou.Open();
    }

    private static bool HasSignedUpSince(UserMap.UserProfile profile)
    {
        var hasSignedUp = profile.signed_up == 1;
        var isSince = hasSignedUp && profile.username is { } name && name == LastGuest.Value;
        LastGuest.Value = hasSignedUp ? null : profile.username;
        return isSince;
    }

    private void OpenSignUpForm(Action closed, Action<bool, Reply?> completed)
    {
        (signUpFormRef.onCloseCallback, signUpFormRef.onSubmissionCompleteCallback) = (closed, completed);
        if (!HasSignedUp)
            signUpFormRef.SetCancelButtonLabel("SKIP");
        signUpFormRef.Show(SignUpForm.ActionTypes.NORMAL);
    }

    private void OnSignUpFormSubmissionComplete(bool success, Reply? reply)
    {
        if (!success)
            return;
        hasJustSignedUp = true;
        KeepSignUp(reply?.data);
        signUpFormRef.Hide();
        After(UntilCodeIsShown, ShowSignUpTolvID);
    }

    private void ShowSignUpTolvID()
    {
        HideSignUpPanel();
        panelSignUpTolvIDLabel.Text = UserProfileManager.GetCurrentLoggedInGameCode();
        panelSignUpTolvID.Open();
    }

    private void OnSignUpFormClosed()
    {
        HideSignUpPanel();
        ShowSignUpCloseConfirmPanel();
    }

    private void OnLoginFormSignUpButtonClicked()
    {
        logInFormRef.Hide();
        ShowSignUpForm();
    }

    private void CloseSignUpFormAndShowLogInForm()
    {
        if (!HasSignedUp)
            ShowLogInFormToLinkProfile();
    }

    private void OnLinkingProfileComplete(bool success, Reply? reply)
    {
        if (!success)
            return;
        hasJustSignedUp = true;
        logInFormRef.Hide();
        signUpFormRef.Hide();
        ResetScene();
    }
}
