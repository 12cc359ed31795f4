using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>What a card needs of a parents' portal, whichever of the two it lies in.</summary>
public interface IClaimsProfiles
{
    void ClaimSelectedProfile(string gamecode, string avatarID);
}

/// <summary>One child's login, large enough to copy, or an old game code that waits to be claimed.</summary>
public class SingleStudentCardScript : Behaviour
{
    public string firstName = "", username = "", password = "", gameCode = "", claimedBy = "";
    public string? avatarId;

    /// <summary>The list that a drag on the card scrolls.</summary>
    public ScrollView? scrollViewTarget;
    public SceneObject objUserName, objPassword, objGameCode, objBtnClaim, objBtnClaimedBy;
    public Label lblFirstName, lblUserName, lblPassword, lblGameCode, lblClaimedBy;
    public Sprite sprAvatar;

    public IClaimsProfiles? parentManager => Finder.First<IClaimsProfiles>();

    public void updateUI()
    {
        avatarId = Avatars.IdOf(avatarId);
        (lblFirstName.Text, lblUserName.Text, lblPassword.Text) = (PlayerNames.Shown(firstName), username, password);
        (lblGameCode.Text, lblClaimedBy.Text) = (gameCode, claimedBy);
        Avatars.Show(sprAvatar, avatarId);
        Object.Need<DragScroll>().View = scrollViewTarget;
    }

    /// <param name="child">The first name, so that slips copied from several cards can be told apart.</param>
    public void ShowLogin(string name, string secret, string? avatar, string? child)
    {
        (firstName, username, password, avatarId) = (child ?? "", name, secret, avatar);
        setTypeIsUpdatedUserNamePassword();
        updateUI();
    }

    public void setTypeIsUpdatedUserNamePassword() => ShowRows(objUserName, objPassword);

    public void setIsOldGameCode() => ShowRows(objGameCode, objBtnClaim);

    public void setTypeIsClaimedBy() => ShowRows(objGameCode, objBtnClaimedBy);

    public void clickedClaim() => parentManager?.ClaimSelectedProfile(gameCode, Avatars.IdOf(avatarId));

    private void ShowRows(SceneObject upper, SceneObject lower)
    {
        foreach (var row in (SceneObject[])[objUserName, objPassword, objGameCode, objBtnClaim, objBtnClaimedBy])
            row.Active = row == upper || row == lower;
    }
}
