using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Accounts.LoginScreens;

namespace Tolvik.Screens.Accounts;

// A child signs up alone, is shown the new login and may change it once.
public sealed partial class ProfileLogin
{
    public StudentSignUpPages panelStudentSignUp;
    public PanelGeneralMessageScript panelCreatedProfile;
    public SingleStudentCardScript createdSingleStudentCard;
    public SceneObject editOffer;
    public LoginSheet panelChangeUsernameAndPassword;

    /// <summary>The profile that was made last, and what its form said.</summary>
    private (DeviceProfiles.userprofile Card, ChildDetails Child)? created;

    public void StudentSignUpOnOff()
    {
        panelStudentLogin.Close();
        panelStudentSignUp.Open();
    }

    public void http_quickSignUp() => panelStudentSignUp.Request.Send(this, answer =>
    {
        if (answer.Profile() is not { } profile)
        {
            panelStudentSignUp.ShowFailure(answer.NamingNobody());
            return;
        }
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.PARENT_PORTAL, "Create Student Profile", "Success");
        KeepCreated(DeviceProfiles.userprofile.Of(profile, profile.password ?? ""), panelStudentSignUp.Child);
        panelStudentSignUp.Close();
        editOffer.Show();
        panelCreatedProfile.Tell("Player Profile Created!", "You need this login information to play! Write them down so you won't forget!",
            PanelGeneralMessageScript.Category.GOOD);
    }, panelHTTPLoading, FallOver.OnTrouble);

    public void OpenPanelEditUsernameAndPassword()
    {
        var form = panelChangeUsernameAndPassword;
        (form.nameField.Value, form.passwordField.Value) = (createdSingleStudentCard.username, createdSingleStudentCard.password);
        form.Open();
    }

    public void http_ChangeUsernameAndPassword()
    {
        if (created is not var (card, child))
            return;
        var form = panelChangeUsernameAndPassword;
        var password = form.passwordField.Value;
        if (form.nameField.Value == "" || password == "")
            return;
        StudentRequests.Edit(card.UserID, card.ParentID, form.nameField.Value, password, child).Send(this, answer =>
        {
            if (answer.Profile() is not { } profile)
            {
                panelGeneralMessage.ShowFailure(answer.NamingNobody(), FailureMessages.UsernameTaken);
                return;
            }
            Track("Change Username & Password", "Success");
            StudentSession.KeepLastLogin(profile.username!, password);
            KeepCreated(AsOf(card with { Password = password }, profile), child);
            form.Close();
            noEditAccount();
        }, panelHTTPLoading, FallOver.OnEveryFailure);
    }

    public void noEditAccount() => editOffer.Hide();

    public void clickedPlayWithThisProfile() => HandOverCreated(_ => Reload());

    public void playNewProfile() => HandOverCreated(card => OpenCard(card.UserID, card.Password));

    private void HandOverCreated(Action<DeviceProfiles.userprofile> then)
    {
        if (created is not var (card, _))
            return;
        StudentSession.HandOver(card.UserName, card.Password, card.Grade);
        Track("Play from new signup", "clicked");
        panelCreatedProfile.Object.Hide();
        then(card);
    }

    private void KeepCreated(DeviceProfiles.userprofile card, ChildDetails child)
    {
        created = (card, child);
        if (!DeviceProfiles.Add(card))
            DeviceProfiles.Change(card.UserID, _ => card);
        createdSingleStudentCard.ShowLogin(card.UserName, card.Password, card.AvatarId, child.FirstName);
        RebuildCards();
    }
}
