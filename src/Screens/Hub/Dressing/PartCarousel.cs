using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>Five cards of an endless row. The outer two wait out of sight for the next slide.</summary>
public sealed class PartCarousel : Behaviour
{
    public const int Places = 5, MiddlePlace = 2;
    public const float Gap = 212.5f;

    private const float Swipe = 100;

    public ItemParent[] cards;
    public PositionTween slide;

    public ItemParent Middle => cards[MiddlePlace];

    /// <summary>An index taken around a list.</summary>
    public static int Around(int index, int count) => (index % count + count) % count;

    /// <summary>In a click on a row: 1 if a swipe asks for the next part, −1 for the previous, 0 if the finger only tapped.</summary>
    public static int Swiped => Math.Abs(Pointer.Stroke.X) > Swipe ? -Math.Sign(Pointer.Stroke.X) : 0;

    /// <summary>The same, but a tap beside the middle asks for what lies under the finger.</summary>
    public static int WayAsked(float gap) => Swiped is var way and not 0 ? way
        : Math.Abs(Pointer.Position.X) > gap / 2 ? Math.Sign(Pointer.Position.X) : 0;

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
