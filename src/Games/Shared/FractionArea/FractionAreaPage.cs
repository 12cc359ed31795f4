/*
 * Tries out FractionArea in the gallery: one product with apples on its cells, a smaller one in
 * tenths, and the sum written from the same two fractions.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.FractionArea")]
sealed class FractionAreaPage : PiecePage
{
    private const int Side = 700;

    protected override void Place()
    {
        Backdrop(Backdrops.Meadow(6));
        var (across, down) = (new Fraction(2, 3), new Fraction(3, 5));
        Task("How large is the area?", 150);
        // Places count from the field's middle, so the apples go inside its sprite. 2/3 and 3/5
        // give 2 × 3 = 6.
        using (Inside(Sprite("field", FractionArea.Picture(across, down, Side, Side), 0, 210)))
            foreach (var place in FractionArea.Places(across, down, Side, Side))
                Image("apple", "apple", place.X, place.Y, 90);
        Sprite("tenths", FractionArea.Picture(new(5, 10), new(3, 10), 460, 460, Tint.Yellow, Tint.Teal), -260, -460);
        using (Inside(Card("sum card", 260, -460, 480, 300)))
            Sum("sum", $"{across}x{down}={across * down}", 0, 4, Letters.Heading with { Size = 90 }, 440, 250);
    }
}
