using Tolvik.Engine;

namespace Tolvik.Game.Hub;

/// <summary>One place in a row of parts. What the child doesn't own lies in shadow under a padlock and its price, and can be tapped.</summary>
public sealed class PartCard : Behaviour
{
    public Sprite frame, preview;
    public SceneObject padlock;
    public Label price;

    [NotCopied] public string Id { get; private set; } = "";

    public bool IsLocked => padlock.Active;

    /// <param name="priceText">Null for a part that is owned.</param>
    public void Show(string id, string gender, string? priceText)
    {
        Id = id;
        padlock.Active = Object.Get<BoxCollider>().Enabled = priceText is not null;
        var picture = PartPictures.Of(id, gender, preview.Width);
        preview.Picture = IsLocked && picture is not null ? PartPictures.InShadow(picture) : picture;
        price.ShowTerm(priceText ?? "");
    }
}

/// <summary>Five cards of an endless row. The outer two wait out of sight for the next slide.</summary>
public sealed class PartCarousel : Behaviour
{
    public const int Places = 5, MiddlePlace = 2;
    public const float Gap = 212.5f;

    public PartCard[] cards;
    public PositionTween slide;

    public PartCard Middle => cards[MiddlePlace];

    /// <summary>An index taken around a list.</summary>
    public static int Around(int index, int count) => (index % count + count) % count;

    /// <summary>Puts the row at rest, with the part at the index in its middle.</summary>
    /// <param name="priceOf">Null for a part that is owned.</param>
    public void Show(IReadOnlyList<string> ids, int index, string gender, Func<string, string?> priceOf)
    {
        slide.Reset();
        foreach (var (place, card) in cards.Index())
        {
            var id = ids[Around(index + place - MiddlePlace, ids.Count)];
            card.Show(id, gender, priceOf(id));
        }
    }

    /// <summary>Brings a neighbour to the middle: 1 the next, −1 the previous. <see cref="Show"/> follows.</summary>
    public Tween Slide(int side)
    {
        slide.To = new(-side * Gap, 0, 0);
        return slide.Restart();
    }
}
