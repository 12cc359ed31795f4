using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

/// <summary>A player's card, or the big plus of an empty place.</summary>
public sealed class SappProfile : Behaviour
{
    public SceneObject PanelContent, PanelNewPlayer, EmptyAvatar;
    public Label LblName, LblStars, lblCoins;
    public TolvikMulti_ZivoreroParts zivoreroparts;

    /// <summary>Null on an empty place, so that it can't select who stood there before.</summary>
    public ParentProfileResponse_Data_Profile? profiledetails { get; private set; }

    public void SetProfile(ParentProfileResponse_Data_Profile? profile)
    {
        profiledetails = profile;
        (PanelContent.Active, PanelNewPlayer.Active) = (profile is not null, profile is null);
        LblName.Text = PlayerNames.Shown(profile?.display_name ?? "");
        (LblStars.Text, lblCoins.Text) = (Thousands.Write($"{profile?.stars}"), Thousands.Write($"{profile?.coins}"));
        EmptyAvatar.Active = !Dress(zivoreroparts);
    }

    /// <summary>Shows a figure as this player's Zivorero. For a player who has none it is hidden, and the answer is false.</summary>
    public bool Dress(TolvikMulti_ZivoreroParts figure)
    {
        if (profiledetails?.avatar is not { selection: { } worn } avatar)
            return figure.Object.Active = false;
        string[] clothesarr = [worn.skin?.id ?? "", worn.hat?.id ?? "", worn.eye?.id ?? "", worn.clothes?.id ?? ""];
        Hub_ChangeClothes.SetCharSprites(figure, clothesarr, avatar.gender ?? "");
        return figure.Object.Active = true;
    }
}
