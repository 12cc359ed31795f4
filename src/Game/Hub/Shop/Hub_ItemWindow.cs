/*
 * Fills one entry of the shop's purchase list with the layers of a single part. Show reveals the
 * entry, switches on the group for the part's kind and gives that group's sprites their pictures.
 * It leaves the price label alone, so that text has to come from the caller.
 */
using Tolvik.Engine;

namespace Tolvik.Game.Hub;

/// <summary>One part and its price in the shop's list of what is about to be bought.</summary>
public sealed class Hub_ItemWindow
{
    public SceneObject obj;
    public Label price;
    public Sprite item_Hat, item_Helmet, item_Eye, item_Iris, item_Eyebrow, item_Body, item_ArmL, item_ArmR, item_LegL, item_LegR;
    public Sprite item_Shirt, item_Pants, item_SleeveL, item_SleeveR, item_ShoeL, item_ShoeR, item_Front, item_Back;

    /// <summary>Helmet, eye, body and shirt each hold the other layers of their kind.</summary>
    public void Show(ZivoreroPart? part)
    {
        // A null part still shows the entry, but with all four groups off.
        obj.Show();
        (item_Helmet.Object.Active, item_Eye.Object.Active) = (part is Hat, part is Eye);
        (item_Body.Object.Active, item_Shirt.Object.Active) = (part is Skin, part is Clothes);
        // Writes only the layers of the part's own kind. The others keep their last pictures, out
        // of view because their group is off.
        switch (part)
        {
            case Hat hat:
                (item_Hat.Picture, item_Helmet.Picture) = (hat.hat, hat.helmet);
                break;
            case Eye eyes:
                (item_Iris.Picture, item_Eyebrow.Picture) = (eyes.eye, eyes.eyeBrow);
                break;
            case Skin skin:
                item_Body.Picture = skin.body;
                item_ArmL.Picture = item_ArmR.Picture = skin.arm;
                item_LegL.Picture = item_LegR.Picture = skin.leg;
                break;
            case Clothes clothes:
                (item_Shirt.Picture, item_Pants.Picture) = (clothes.shirt, clothes.pants);
                (item_Front.Picture, item_Back.Picture) = (clothes.front, clothes.back);
                item_SleeveL.Picture = item_SleeveR.Picture = clothes.sleeve;
                item_ShoeL.Picture = item_ShoeR.Picture = clothes.shoe;
                break;
        }
    }
}
