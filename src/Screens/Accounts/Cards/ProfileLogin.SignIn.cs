using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Screens.Accounts.LoginScreens;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.UserProfileManager;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

// What an opened card can do: play, practise, remember its password, be forgotten.
public sealed partial class ProfileLogin
{
    private const string NoAvatarYet = "999";

    public CardSheet panelProfileLogin;
    public RememberSheet panelRememberPassword;
    public SceneObject panelEnterPracticeMode;

    private string _avatarID = "";

    /// <param name="id">A profile of <see cref="DeviceProfiles"/>.</param>
    /// <param name="password">Where it has just been given.</param>
    public void OpenCard(string id, string? password = null)
    {
        if (DeviceProfiles.ById(id) is not { } entry)
            return;
        ShowCards();
        panelProfileLogin.Fill(entry, password);
        panelProfileLogin.Open();
    }

    public void LoginProfile()
    {
        var (name, password) = (panelProfileLogin.Username, panelProfileLogin.Password);
        if (!isOnline)
            OfferPracticeMode();
        else if (password == "")
            panelGeneralMessage.Warn(FailureMessages.WrongLogin.Title, "Please enter your password");
        else
            StudentRequests.SignIn(name, password).Send(this, OnCompleteCallback_ProfileLogin, panelHTTPLoading, FallOver.OnTroubleAndTimeOut);
    }

    public void loadGame()
    {
        StudentSession.ForgetHandOver();
        Leave(_avatarID == NoAvatarYet ? SCENE_OF_AVATAR_SELECTION : SCENE_OF_PLANET_SELECTION_MENU);
    }

    public void EnterPracticeMode()
    {
        panelEnterPracticeMode.Hide();
        if (StudentSession.BeginPractice(panelProfileLogin.Username, panelGeneralMessage))
            Leave(SCENE_OF_PLANET_SELECTION_MENU);
    }

    public void OnClickRememberPassword()
    {
        panelRememberPassword.RememberPasswordlbl.ShowTerm(
            panelProfileLogin.Remembers ? "Insert Password to switch off Remember Password" : "Insert Password to switch on Remember Password");
        panelRememberPassword.Open();
    }

    public void http_RememberPasswordCheck()
    {
        var (name, password) = (panelProfileLogin.Username, panelRememberPassword.RememberPasswordInput.Value);
        StudentRequests.SignIn(name, password, lookOnly: true).Send(this, answer =>
        {
            if (!answer.Succeeded)
            {
                panelGeneralMessage.ShowFailure(answer, ("Oops", "The password you enter is incorrect."));
                return;
            }
            var remembers = !panelProfileLogin.Remembers;
            Track(remembers ? "Remember Password" : "Forget Password", "Success");
            DeviceProfiles.Remember(name, remembers ? password : null);
            panelProfileLogin.SetPassword(remembers ? password : "", remembers);
            panelRememberPassword.Close();
        }, panelHTTPLoading);
    }

    /// <summary>
    /// Asks a grown-up before the card is removed. Nobody has ever seen a guest's login, so it
    /// is then shown to be written down, and the card goes when that was read.
    /// </summary>
    public void ClickOnForgetProfileButton()
    {
        if (DeviceProfiles.All.FirstOrDefault(card => card.UserName == panelProfileLogin.Username) is not { } entry)
            return;
        var name = entry.Name() is { Length: > 0 } child ? child : entry.UserName;
        var isUnseen = entry is { FirstName: AccountRules.GuestName, Password: not "" };
        parentalGatePanelRef.OpenToRemove(
            name, isUnseen ? () => panelGeneralMessage.ShowLogin(entry.UserName, entry.Password, ForgetProfile) : ForgetProfile);
    }

    public void ForgetProfile()
    {
        DeviceProfiles.Remove(panelProfileLogin.Username);
        panelProfileLogin.Close();
        RebuildCards();
        scrollview.ShowStart();
    }

    private void OnCompleteCallback_ProfileLogin(Answer<JsonResponse_StudentLogin> answer)
    {
        if (answer.Profile() is { } profile)
            Enter(answer.Reply, profile);
        else if (answer.Status == ResponseStatusType.FAILED_WITH_OFFLINE)
            OfferPracticeMode();
        else if (answer.WasRefused)
            TryPresentName(() =>
            {
                Track("Student Login", "Failed");
                // The first screen's PLAY has signed in without opening the card.
                ShowCards();
                panelProfileLogin.Clear();
                panelProfileLogin.Open();
                panelGeneralMessage.ShowFailure(answer, FailureMessages.WrongLogin);
            });
        else
            panelGeneralMessage.ShowFailure(answer.NamingNobody(), FailureMessages.WrongLogin);
    }

    /// <summary>
    /// If a parent has changed the login on another device, the card takes the new name and tries again. A new password has to be
    /// typed, since it may be there to keep this device out.
    /// </summary>
    private void TryPresentName(Action refuse) =>
        StudentRequests.Fetch(panelProfileLogin.Entry.UserID, panelProfileLogin.Entry.ParentID).Send(this, answer =>
        {
            if (answer.Profile() is not { } profile || profile.username == panelProfileLogin.Username)
            {
                refuse();
                return;
            }
            profile.password = null;
            BringUpToDate(profile);
            BuildCards();
            panelProfileLogin.ProfileLoginUsernamelbl.Text = profile.username!;
            LoginProfile();
        }, panelHTTPLoading);

    private void Enter(JsonResponse_StudentLogin reply, JsonResponse_StudentGameProfile profile)
    {
        Track("Profile Login", "Success");
        StudentSession.Begin(reply, panelProfileLogin.Password);
        DeviceProfiles.Add(DeviceProfiles.userprofile.Of(profile, panelProfileLogin.Password));
        BringUpToDate(profile);
        DeviceProfiles.Change(profile.id!, entry => entry.rememberpassword(panelProfileLogin.Remembers));
        if (OffersMigration(reply, profile))
            return;
        _avatarID = profile.avatar?.id ?? NoAvatarYet;
        loadGame();
    }

    private void OfferPracticeMode()
    {
        SetCurrentLoggedInGameCode(panelProfileLogin.Username);
        panelEnterPracticeMode.Show();
    }
}
