using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Accounts.B2C_SeparatedAppsManager;

namespace Tolvik.Screens.Accounts;

/// <summary>The login of the single-grade edition: a parent signs in once, and a child picks a card. This file is the parent's part.</summary>
public sealed partial class SappLogin : Behaviour
{
    private static readonly (string Title, string Text) WrongLogin =
        (FailureMessages.WrongLogin.Title, "We can't find that email or password in our records. Make sure you've put it in correctly!");

    public SceneObject PanelMainMenu, SignUpComplete, panelHTTPLoading;
    public PanelGeneralMessageScript panelGeneralMessage;
    public ParentalGatePanel ParentGate;
    public LoginSheet PanelParentLogin;
    public ParentSignUpPages PanelParentSignUp;

    private static KeptText ParentEmail => new("ParentEmail");
    private static KeptText ParentPassword => KeptText.Secret("ParentPassword");
    private static bool KnowsAccount => ParentEmail.Value != "" || ParentPassword.Value != "";

    public static void ForgetAccount()
    {
        ParentEmail.Delete();
        ParentPassword.Delete();
        SaveLoginAccessToken("");
    }

    public void ClickMainMenuPlayButton()
    {
        if (!KnowsAccount)
        {
            PanelParentLogin.Open();
            return;
        }
        ShowOnly(PanelProfileList);
        if (profiles[0].profiledetails is null && KeptText.Secret(LOGIN_ACCESS_TOKEN_KEY_NAME).Value != "")
            http_GetAllProfiles();
    }

    public void ParentGateOpen()
    {
        if (KnowsAccount)
            ParentGate.OpenPanel(PanelParentLogin.Open);
        else
            PanelParentLogin.Open();
    }

    public void ParentLogin() => SignInAndList(() => ShowOnly(PanelProfileList));

    public void http_ParentSignUp()
    {
        var parent = PanelParentSignUp.Parent;
        PanelParentSignUp.Request.Send(this, answer =>
        {
            if (!answer.Succeeded)
            {
                PanelParentSignUp.ShowFailure(answer);
                return;
            }
            PanelParentSignUp.Close();
            SignUpComplete.Show();

            // Should the sign-in fail, the players of an earlier account must not pass for those of this one.
            SaveLoginAccessToken("");
            clearprofiles();
            ParentEmail.Set(parent.Email);
            ParentPassword.Set(parent.Password);
            (PanelParentLogin.nameField.Value, PanelParentLogin.passwordField.Value) = (parent.Email, parent.Password);
            SignInAndList(then: null);
        }, panelHTTPLoading);
    }

    public void OpenTerms() => OpenWebPage(Installation.TermsPage);

    public void OpenPrivacy() => OpenWebPage(Installation.PrivacyPage);

    /// <summary>
    /// Lets the guest play who takes a deleted player's place. The cards show only the
    /// account's players, so the scene of the game codes brings this one back.
    /// </summary>
    public void PlayAsGuest(string code)
    {
        GameCodeRequests.PlayAs(code);
        Leave("ConfirmationCode");
    }

    public void Reload() => Leave(GameSetting.SCENE_OF_PLAYER_LOGIN);

    private void SignInAndList(Action? then) => http_ParentLogin(PanelParentLogin, () =>
    {
        PanelParentLogin.Close();
        clearprofiles();
        then?.Invoke();
        http_GetAllProfiles();
    });

    /// <summary>Signs a parent in and then does what this sign-in was for.</summary>
    private void http_ParentLogin(LoginSheet sheet, Action signedIn)
    {
        var email = sheet.nameField.Value;
        ParentRequests.SignIn(email, sheet.passwordField.Value).Send(this, answer =>
        {
            if (answer is not { Succeeded: true, Reply.data.access_token: { Length: > 0 } token })
            {
                panelGeneralMessage.ShowFailure(answer.NamingNobody(), WrongLogin);
                return;
            }
            SaveLoginAccessToken(token);
            ParentEmail.Set(email);
            signedIn();
        }, panelHTTPLoading);
    }

    private void OpenWebPage(string address) => ParentGate.OpenPanel(() => TolvikGameUtility.OpenPage(address));

    private void Leave(string scene) => LoginScreens.LeaveBehind(panelHTTPLoading, scene);
}
