using Tolvik.Games.Kindergarten.NumberBondEngine;

namespace Tolvik.Games.Tests.NumberBondEngine;

public class BondRulesTests
{
    [Theory]
    [InlineData(1, "3 2 0 4 1 5", Slot.Left, Slot.Left, 2, 1)]
    [InlineData(2, "3 0 1 4 2 5", Slot.Right, Slot.Right, 2, 1)]
    [InlineData(2, "5 4 2 1 3 6", Slot.Right, Slot.Right, 3, 2)]
    [InlineData(3, "5 0 0 1 4 2", null, null, 1, 4)]
    [InlineData(3, "5 0 0 1 3 2", null, null, 3, 2)]
    [InlineData(3, "5 1 3 2 4 5", null, null, 1, 4)]
    [InlineData(4, "6 0 0 3 1 3", null, null, 3, 3)]
    // Nothing is locked here, or there would be no answer: the slot is empty, or its number is no part of the total.
    [InlineData(2, "3 2 0 4 1 5", null, Slot.Left, 2, 1)]
    [InlineData(1, "4 5 0 1 2 3", null, null, 1, 3)]
    public void The_level_locks_a_slot_and_the_first_pair_in_reach_is_the_solution(
        int level, string numbers, Slot? locked, Slot? kept, int left, int right)
    {
        var bond = Parse(numbers).LockedFor(level);
        Assert.Equal((locked, (left, right)), (bond.Locked, bond.Solution));
        Assert.All(Enum.GetValues<Slot>(), slot => Assert.Equal(slot == kept, bond.Keeps(slot)));
    }

    [Fact]
    public void A_swap_loses_no_number_and_an_emptied_place_gives_none()
    {
        var bond = Parse("5 0 0 1 4 2").Swap(2, Slot.Left).Swap(1, Slot.Right).Swap(1, Slot.Left);
        Assert.Equal(("2 + 4 = 5", false), (bond.AnswerText, bond.IsRight));
        bond = bond.Swap(0, Slot.Left);
        Assert.Equal(("1 + 4 = 5", true), (bond.AnswerText, bond.IsRight));
        Assert.Equal([2, 0, 0], bond.Tray);
    }

    [Fact]
    public void Every_question_has_one_pair_at_its_level_and_they_grow_harder()
    {
        var maker = new BondQuestions();
        MakerCheck.GrowsHarder(maker, (bond, _) => bond.Total * bond.Pairs.Count());
        MakerCheck.AllCanBeRead<ResponseQuestion_P282>("282", (record, level) =>
            Bond.Read(record).LockedFor(level) is { IsRight: false } bond && bond.Locked is null == level > 2
                ? bond.Solutions.Single()
                : null);
    }

    [Fact]
    public void Questions_for_trying_out_can_be_solved() =>
        Assert.All(Enumerable.Range(0, 300), seed => Assert.NotEmpty(BondQuestions.Dummy(new(seed)).Solutions));

    private static Bond Parse(string numbers)
    {
        var all = Array.ConvertAll(numbers.Split(' '), int.Parse);
        return new(all[0], all[1], all[2], all[3..]);
    }
}
