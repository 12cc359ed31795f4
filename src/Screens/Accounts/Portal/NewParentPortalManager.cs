using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Accounts.PanelGeneralMessageScript;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>The portal as a panel of the login scene. It signs the chosen player in itself, and lets a parent change a login.</summary>
public sealed partial class NewParentPortalManager : ParentPortal
{
    private const float LogOutSeconds = 0.3f, Unseen = 0.001f;

    public ParentManager ParentManager;
    public ParentalGatePanel parentalGatePanelRef;
    public SceneObject panelEnterPracticeMode;
    public Label ProfileLoginUsernamelbl;

    /// <summary>The account has just been made; its first list says so.</summary>
    public bool newuser;

    /// <summary>How many cards have begun and ended their own sign-in.</summary>
    private int caller, finisher;

    protected override FallOver CreateFallsOver => FallOver.OnEveryFailure;

    protected override string TeacherAdvice => "Oops! Teacher account detected! Please create profile through the web dashboard.";

    public void selectingProfile(string id, string userid, string username, string password, string grade, string avatarname, string origin)
    {
        var listed = Array.Find(Players, player => player.id == id);
        TakeInHand(id, userid, new(listed?.first_name ?? "", listed?.initial ?? "", grade, ""), selectedProfile);
        (tempAvatarName, tempOrigin) = (avatarname, origin);
        ShowChosen(username, password, avatarname);
    }

    public override void clickedPlayWithThisProfile()
    {
        StudentSession.KeepLastLogin(selectedProfile.username, selectedProfile.password);
        UserProfileManager.SetCurrentLoggedInGameCode(selectedProfile.username);
        Track("Play from Parent Portal", "clicked");
        http_ProfileLogin();
    }

    public void EnterPracticeMode()
    {
        panelEnterPracticeMode.Hide();
        if (StudentSession.BeginPractice(selectedProfile.username, panelGeneralMessage))
            Leave(SCENE_OF_PLANET_SELECTION_MENU);
    }

    public void ParentLogOut()
    {
        ParentSession.End();
        StartRoutine(ParentLogOutRoutine());
    }

    public void ClickToOpenTolvikHomeWebsite() => parentalGatePanelRef.OpenPanel(OpenTolvikHomeWebsite);

    public static void OpenTolvikHomeWebsite() => TolvikGameUtility.OpenPage(Installation.HomePage);

    /// <summary>The account is gone, and with it all that the device keeps of its players.</summary>
    public void ForgetFamily()
    {
        foreach (var player in Players)
            PlayerTraces.Drop(player.id ?? "", player.username ?? "");
        ClosePortal();
    }

    /// <summary>The cards appear together, once the last has answered.</summary>
    public void OnCardAnswered()
    {
        if (++finisher < caller)
            return;
        panelHTTPLoading.Hide();
        foreach (var card in Cards)
            card.Object.Alpha = 1;
        scrollViewListOfStudent.ShowStart();
    }

    protected override SingleStudentCardScript MakeCard(JsonResponse_StudentGameProfile player)
    {
        var card = Templates.Make<StudentCard>(PortalCardTemplate.Path, gridListOfStudent.Object)!;
        card.Object.Alpha = Unseen;
        card.Describe(player);
        return card;
    }

    protected override void OnListed()
    {
        ParentManager.ClearParentUsernameAndPassword();
        (caller, finisher) = (Players.Length, 0);
        panelHTTPLoading.Active = caller > 0;
        foreach (var card in Cards.Cast<StudentCard>())
            card.http_ProfileLogin();
        if (newuser)
            panelGeneralMessage.Tell("Your account is ready!", "Log in to create your first player profile!", Category.GOOD);
        newuser = false;
    }

    private void http_ProfileLogin()
    {
        if (isOnline)
            StudentRequests.SignIn(selectedProfile.username, selectedProfile.password)
                .Send(this, OnCompleteCallback_ProfileLogin, panelHTTPLoading, FallOver.OnTroubleAndTimeOut);
        else
            OfferPracticeMode();
    }

    private void OnCompleteCallback_ProfileLogin(Answer<JsonResponse_StudentLogin> answer)
    {
        var password = selectedProfile.password;
        if (answer.Succeeded && StudentSession.Begin(answer.Reply, password) is { } player)
        {
            if (DeviceProfiles.ById(tempID) is { } card && card.UserName != player.username)
                PlayerTraces.Move(tempID, card.UserName, player.username!, password);
            TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, "Profile Login", "Success");
            DeviceProfiles.AddProfileFromParentPortal(
                tempID, player.user_id ?? tempUserID, player.username!, password, player.grade ?? inHand.Grade, tempAvatarName, tempOrigin);
            DeviceProfiles.Change(tempID, card => card with
            {
                FirstName = player.first_name ?? card.FirstName, Nickname = player.nickname ?? card.Nickname,
            });
            Leave(player.avatar?.name == "default" ? SCENE_OF_AVATAR_SELECTION : SCENE_OF_PLANET_SELECTION_MENU);
        }
        else if (answer.Status == ResponseStatusType.FAILED_WITH_OFFLINE)
            OfferPracticeMode();
        else if (answer.Succeeded)
            FailureMessages.ShowStandardError(ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE);
        else
        {
            if (answer.WasRefused)
                TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, "Student Login", "Failed");
            panelGeneralMessage.ShowFailure(answer, FailureMessages.WrongLogin);
        }
    }

    private void OfferPracticeMode()
    {
        ProfileLoginUsernamelbl.Text = selectedProfile.username;
        panelEnterPracticeMode.Show();
    }

    private IEnumerator<Wait> ParentLogOutRoutine()
    {
        ParentManager.Open();
        yield return LogOutSeconds;
        ClosePortal();
    }

    private void ClosePortal()
    {
        DropCards();
        PanelParentPortal.Hide();
    }
}
