using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Accounts;

/// <summary>One child's card: mostly the avatar, in its own colour.</summary>
public sealed class Profile : Behaviour, IClicked
{
    internal const int Width = 860, Height = 360;

    public Label Childlbl, Usernamelbl, Gradelbl;
    public Sprite ProfileAvatar, face;
    public string UserId = "";

    public void Show(DeviceProfiles.userprofile entry)
    {
        var tint = Avatars.TintOf(entry.AvatarId);
        (UserId, Usernamelbl.Text, Gradelbl.Text) = (entry.UserID, entry.UserName, GradeText(entry.Grade));
        (face.Picture, Childlbl.Text) = (FaceIn(tint), entry.Name());
        FontAssetBundleManager.BringLettersFor(Childlbl.Text);
        // Her own name heads the card. A new guest has none, and is called by the login name.
        var hasName = Childlbl.Text != "";
        (Childlbl.Style, Usernamelbl.Style, Gradelbl.Style) = (LettersOn(tint, 72), LettersOn(tint, hasName ? 54 : 76), LettersOn(tint, 54));
        Usernamelbl.At(Usernamelbl.Object.X, hasName ? 8 : 50);
        Gradelbl.At(Gradelbl.Object.X, hasName ? -68 : -55);
        Avatars.Show(ProfileAvatar, entry.AvatarId);
    }

    public void OnClick() => OpenProfile();

    public void OpenProfile() => Finder.First<ProfileLogin>()?.OpenCard(UserId);

    internal static Picture FaceIn(Tint tint) => Look.Tile(tint).Up(Width, Height);

    internal static TextStyle LettersOn(Tint tint, int size) => Look.Tile(tint).Letters(size) with { Markup = false };

    /// <summary>Empty for a child who has not chosen one yet.</summary>
    internal static string GradeText(string grade) => grade switch
    {
        "" or "-" => "",
        "K" => GameSetting.GetLocalizedString("Kindergarten"),
        _ => GameSetting.GetLocalizedString("Grade " + grade),
    };
}
