using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>A card of the portal's list. It learns its player's details by signing in, and a tap chooses it.</summary>
public sealed class StudentCard : SingleStudentCardScript, IPressed
{
    public string id = "", userid = "", grade = "", avatarName = "", origin = "";

    public new NewParentPortalManager? parentManager => Finder.First<NewParentPortalManager>();

    public void Describe(JsonResponse_StudentGameProfile player) => (id, userid, grade, avatarName, origin) =
        (player.id ?? "", player.user_id ?? "", player.grade ?? "", player.avatar?.name ?? "", player.user_role ?? "");

    public void http_ProfileLogin() =>
        StudentRequests.SignIn(username == "" ? gameCode : username, password, lookOnly: true).Send(this, OnCompleteCallback_ProfileLogin);

    public void OnPress(bool isPressed)
    {
        if (!isPressed && scrollViewTarget is not { IsDragging: true } && objUserName.Active)
            parentManager?.selectingProfile(id, userid, username, password, grade, avatarName, origin);
    }

    /// <summary>A failure goes unsaid: the card keeps what the list gave it.</summary>
    private void OnCompleteCallback_ProfileLogin(Answer<JsonResponse_StudentLogin> answer)
    {
        if (answer is { Succeeded: true, Reply.data.game_profile: [var player, ..] })
        {
            Describe(player);
            if (Avatars.IdOf(avatarName) != Avatars.Blank)
                Avatars.Show(sprAvatar, avatarName);
        }
        parentManager?.OnCardAnswered();
    }
}

[Template(Path)]
sealed class PortalCardTemplate : AccountDesign
{
    public const string Path = "Prefabs/StudentCard";

    protected override void Build() => MakeStudentCard<StudentCard>(Here);
}
