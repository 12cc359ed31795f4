using Tolvik.Engine;

namespace Tolvik.Game.Hub;

/// <summary>One part and its price in the shop's list of what is about to be bought.</summary>
public sealed class Hub_ItemWindow
{
    public SceneObject obj;
    public Label price;
    public Sprite item_Hat, item_Helmet, item_Eye, item_Iris, item_Eyebrow, item_Body, item_ArmL, item_ArmR, item_LegL, item_LegR;
    public Sprite item_Shirt, item_Pants, item_SleeveL, item_SleeveR, item_ShoeL, item_ShoeR, item_Front, item_Back;
}
