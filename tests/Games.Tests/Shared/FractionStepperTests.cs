using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class FractionStepperTests() : PieceTests("FractionStepper")
{
    [Fact]
    public void Its_terms_are_set_one_by_one_and_kept_as_they_are()
    {
        var (mixed, changes) = (The<FractionStepper>("mixed"), 0);
        mixed.Calls(() => changes++);
        Hand.Step(mixed, new(2, 4), whole: 1);
        Assert.Equal(("1 2/4", "6/4", 6), (mixed.Written, $"{mixed.Value}", changes));
        mixed.IsLocked = true;
        Hand.Tap(mixed.numerator.more.Object);
        Assert.Equal("1 2/4", mixed.Written);
    }

    [Fact]
    public void A_given_term_stands_fast_until_the_next_question()
    {
        var hundredths = The<FractionStepper>("hundredths");
        Hand.Step(hundredths, new(3, 100));
        Assert.Equal(("3/100", false), (hundredths.Written, hundredths.denominator.more.Object.Active));
        hundredths.Ask(givenNumerator: 1);
        Assert.Equal(("1/1", true), (hundredths.Written, hundredths.denominator.more.Object.Active));
    }
}
