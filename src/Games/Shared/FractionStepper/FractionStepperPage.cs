/*
 * Tries out FractionStepper in the gallery: a change in either of the two steppers rewrites the
 * task line as an equation.
 */
using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.FractionStepper")]
sealed class FractionStepperPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Factory());
        var shown = Task("Set the fractions", 190);
        Sprite("upper board", Look.Board(1010, 660), 0, 190);
        var mixed = FractionStepper("mixed", 0, 190, 16, 16, highestWhole: 9);
        // Written keeps the child's terms, Reduced doesn't: 1 2/4 gives "1 2/4=3/2".
        mixed.Calls(() => shown.ShowSum($"{mixed.Written}={mixed.Value.Reduced}"));
        Sprite("lower board", Look.Board(760, 500), 0, -480);
        var tenths = FractionStepper("hundredths", 0, -480, 99, 100);
        // The given denominator loses its buttons.
        tenths.Ask(givenDenominator: 100);
        tenths.Calls(() => shown.ShowSum($"{tenths.Written}={tenths.Value.ToDecimal()}"));
    }
}
