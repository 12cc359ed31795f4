using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Shows who plays. What the service says of the child is kept for visits without it.</summary>
public sealed class UserProfileUI : RingPiece
{
    public Sprite avatarObj;
    public Label firstName, nickName1, nickName2, grade, totalStars;

    /// <summary>By avatar number; the first is for everybody without one.</summary>
    public Picture[] sprites;

    [NotCopied] public int spriteID;

    private static string Grade => UserMapAPI_SM2.Grade is "" or " " or "k" or "-" ? "K" : UserMapAPI_SM2.Grade;

    protected override void Start()
    {
        firstName.Text = PlayerNames.Shown(UserMapAPI_SM2.FirstName);
        nickName1.Text = PlayerNames.Shown($"{UserMapAPI_SM2.NickName1} {UserMapAPI_SM2.NickName2}".Trim());
        firstName.Shorten();
        nickName1.Shorten();
        FontAssetBundleManager.BringLettersFor(firstName.Text);
        grade.ShowTerm(Grade);
        totalStars.Text = UserMapAPI_SM2.TotalStars is { Length: > 0 } stars ? stars : "0";
        spriteID = int.TryParse(UserMapAPI_SM2.AvatarID, out var number) && number > 0 && number < sprites.Length ? number : 0;
        avatarObj.Picture = objr.playerAvatar.userAvatar.Picture = sprites[spriteID];
        nickName2.Object.Hide();
        if (UserMapAPI_SM2.IsFromService)
            Keep(GameSetting.GetGameCode());
    }

    private void Keep(string code)
    {
        var userType = $"{UserMapAPI_SM2.UserType}";
        GameUtilTolv.updatePlayerProfile(code, UserMapAPI_SM2.FirstName, "", UserMapAPI_SM2.Grade, UserMapAPI_SM2.TotalStars,
            UserMapAPI_SM2.NickName1, UserMapAPI_SM2.NickName2, UserMapAPI_SM2.AvatarID);
        StoredSettings.SetText(AvatarPictures.StoredKey, UserMapAPI_SM2.AvatarID);
        StoredSettings.SetText("Grade", Grade);
        GameSetting.SetUserType(code, userType);
        StoredSettings.SetText(ShowSignUp.UserTypeKey, userType);
        StoredSettings.Commit();
    }
}
