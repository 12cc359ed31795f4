using Tolvik.Engine;
using static Tolvik.Screens.Accounts.B2C_SeparatedAppsManager;

namespace Tolvik.Screens.Accounts;

// Renaming and deleting a player: a notice, the parent's login, and a word that it is done once the service has said so.
public sealed partial class SappLogin
{
    public PlayerNotice DeleteProfileNotification, DeleteProfileDone, EditProfileNotification, EditProfileDone;
    public LoginSheet DeleteProfileConfirmation, EditProfileConfirmation;
    public PlayerNameSheet PanelEditProfile;

    private string SelectedName => selectedprofile.LblName.Text;

    public void Ask(PlayerNotice notice, SappProfile card)
    {
        TellManagerWhichProfileClicked(card);
        ClearDeleteProfileButton();
        notice.Show(SelectedName);
    }

    public void DeleteProfile() => Confirm(DeleteProfileConfirmation, http_DeleteProfile);

    public void EditProfile() => Confirm(EditProfileConfirmation, () =>
    {
        EditProfileConfirmation.Close();
        PanelEditProfile.Open();
    });

    public void http_EditProfile()
    {
        var name = PanelEditProfile.InputCreateProfileName.Value;
        Send(PlayerRequests.Rename(name), reply =>
        {
            PanelEditProfile.Close();
            Redraw(reply);
            EditProfileDone.Show(name);
        });
    }

    private void http_DeleteProfile() => Send(PlayerRequests.Delete(), reply =>
    {
        if (currentSelectedProfile?.id is { Length: > 0 } id)
            PlayerTraces.Drop(id, id);
        SetCurrentSelectedProfile(null);
        DeleteProfileConfirmation.Close();
        Redraw(reply);
        DeleteProfileDone.Show(SelectedName);
    });

    private void Confirm(LoginSheet sheet, Action confirmed)
    {
        if (sheet.nameField.Value != ParentEmail.Value)
            panelGeneralMessage.Warn(FailureMessages.Oops, "Invalid Email");
        else if (sheet.passwordField.Value != "")
            http_ParentLogin(sheet, confirmed);
    }
}

/// <summary>A question or a piece of news about one player, whose name it shows as it was typed.</summary>
public sealed class PlayerNotice : Behaviour
{
    public Label lblName;

    public void Show(string name)
    {
        lblName.Text = name;
        Object.Show();
    }
}
