using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Accounts;

/// <summary>One line of the list of this device's game codes. A tap tells the panel above.</summary>
public sealed class singleProfileScript : Behaviour, IClicked
{
    public Label lblName, lblNickName, lblGrade, lblStar;
    public Sprite imgAvatar;
    public List<string> msgArr = [];
    public string gameCode = "", avatarID = "";

    public void Show(JsonPlayerData player)
    {
        (gameCode, avatarID) = (player.student_id ?? "", Avatars.IdOf(player.avatar_id));
        (lblName.Text, lblStar.Text) = (PlayerNames.Shown(player.first_name ?? ""), player.total_star ?? "");
        FontAssetBundleManager.BringLettersFor(lblName.Text);
        lblNickName.Text = PlayerNames.Shown($"{player.nick_name1} {player.nick_name2}");
        lblGrade.Text = GameSetting.GetLocalizedString("GRADE " + player.grade);
        Avatars.Show(imgAvatar, avatarID);
    }

    public void OnClick()
    {
        msgArr = [lblName.Text, lblNickName.Text, lblGrade.Text, lblStar.Text, Avatars.SpriteName(avatarID), gameCode, avatarID];
        Object.SendUp("SelectedProfile", msgArr);
    }
}
