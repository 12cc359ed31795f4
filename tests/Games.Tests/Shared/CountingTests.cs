using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class CountingTests() : PieceTests("Counting")
{
    [Theory]
    [InlineData(true, new[] { 1, 0, 0, 2 })]
    [InlineData(false, new[] { 2, 0, 1, 3 })]
    public void A_second_tap_takes_a_thing_out_and_the_later_ones_move_up(bool takesBack, int[] numbers)
    {
        var tally = The<Tally>("tally");
        var apples = Enumerable.Range(0, 4).Select(i => The<Countable>($"apple {i}")).ToArray();
        tally.takesBack = takesBack;
        Hand.Tap(apples[2].Object).Tap(apples[0].Object).Tap(apples[3].Object).Tap(apples[2].Object);
        tally.IsLocked = true;
        Hand.Tap(apples[1].Object);
        Assert.Equal(numbers, apples.Select(apple => apple.badge.Number));
        Assert.Equal(numbers.Max(), tally.Count);

        tally.Clear();
        Assert.DoesNotContain(apples, apple => apple.badge.disc.Active);
    }
}
