using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Profile = Tolvik.Screens.Multiplayer.TolvikMulti_Profile;

namespace Tolvik.Screens.Hub;

// Buying a part, and the note that one must be bought first.
public sealed partial class CustomizeZivoreroScript
{
    /// <summary>Each is shown by the scale tween of its sheet.</summary>
    public SceneObject shop, popUp_StillLocked;

    /// <summary>The first is shown to a child who can buy the part, the second to one who can't.</summary>
    public SceneObject shop_Yay, shop_Nay;

    /// <summary>Says why the child can't buy the part.</summary>
    public Label whyNot;
    public PartPreview shopPreview;
    public Label price;
    public ParticleSystem confetti;

    private string toBuyItemID = "";

    public void Shop_Open(ItemParent card) => Locked(Offer(card.Id));

    private IEnumerator<Wait> Offer(string id)
    {
        toBuyItemID = id;
        shopPreview.Show(Hub_ChangeClothes.GetPartsList.Find(id, genderStr));
        price.ShowTerm(Thousands.Write(Profile.GetItemPrice(id)));
        var isForSale = int.TryParse(Profile.GetItemPrice(id), out var cost);
        var missing = cost - (int.TryParse(Profile.coins, out var coins) ? coins : 0);
        shop_Yay.Active = isForSale && missing <= 0;
        shop_Nay.Active = !shop_Yay.Active;
        whyNot.Text = isForSale
            ? Hub_Shop.TellMissing(missing)
            : GameSetting.GetLocalizedString("This part is not for sale.");
        yield return Wait.For(Open(shop));
    }

    public void Shop_Close() => PopUp_Close(shop);

    public void BuySprite() => Locked(Buy());

    private IEnumerator<Wait> Buy()
    {
        GameLog.Debug("Buying item: " + toBuyItemID);
        if (Owns(toBuyItemID))
        {
            GameLog.Debug(toBuyItemID + " is already purchased!?");
            yield break;
        }
        Profile.BuySprite(toBuyItemID);
        yield return ProfileReady;
        ShowBelongings();
        Play("till");
        yield return Wait.For(Close(shop));
        Play("unlock");
        confetti.Play();
        zivorero.figure.Play(TolvikMulti_ZivoreroParts.Joy, 0);
    }

    public void PopUp_Open(SceneObject popUp) => Locked(Open(popUp));

    public void PopUp_Close(SceneObject popUp) => Locked(Close(popUp));

    private IEnumerator<Wait> Open(SceneObject popUp)
    {
        Play("open");
        popUp.Show();
        yield return popUp.FindInChildren<ScaleTween>()!.Restart();
    }

    private static IEnumerator<Wait> Close(SceneObject popUp)
    {
        yield return popUp.FindInChildren<ScaleTween>()!.Reverse();
        popUp.Hide();
    }
}
