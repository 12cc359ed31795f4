using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>A good on the shelf or in the trolley, where its price tag is out of sight.</summary>
public sealed class SmartShopItemScript : Behaviour
{
    private const float Scaling = 0.2f, WithoutTag = 1.36f;

    public SnapPiece piece;
    public Sprite image;
    public SceneObject priceTag;
    public Label lblPrice;

    /// <summary>The shelf is filled anew from time to time. A good of an older filling has no place there any more.</summary>
    [NotCopied] public int filling;

    /// <summary>Where the picture stands above its tag.</summary>
    public float aboveTag;

    [NotCopied] public string Good { get; private set; } = "";

    [NotCopied] public int Price { get; private set; }

    public void SetUp(string good, int price)
    {
        (Good, Price, Object.Name) = (good, price, good);
        image.Picture = Resources.Picture(good);
        lblPrice.Text = $"${price}";
    }

    /// <summary>Shows the price tag on the shelf. In the trolley it is hidden and the picture is larger.</summary>
    public void ShowTag()
    {
        var isTagged = piece.Slot is null;
        priceTag.ScaleTo(isTagged ? 1 : 0, Scaling);
        image.Object.ScaleTo(isTagged ? 1 : WithoutTag, Scaling);
        image.Object.MoveTo(0, isTagged ? aboveTag : 0, Scaling);
    }
}
