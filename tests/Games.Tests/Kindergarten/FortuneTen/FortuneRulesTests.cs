/*
 * Checks the dealing and scoring of the card game without a scene. A Deal is built from a level
 * and a seeded random source; its cards are checked for slots, numbers and partners, and Try is
 * then called as a player's moves would call it.
 */
using Tolvik.Games.Kindergarten.FortuneTen;

namespace Tolvik.Games.Tests.FortuneTen;

public class FortuneRulesTests
{
    [Theory]
    [InlineData(1, "2 3 6 7")]
    [InlineData(2, "2 3 6 7 10 11")]
    [InlineData(3, "2 3 5 6 7 8 10 11")]
    [InlineData(4, "2 3 5 6 7 8 9 10 11 12")]
    [InlineData(5, "1 2 3 4 5 6 7 8 9 10 11 12")]
    public void A_level_fills_its_slots_and_every_card_has_a_partner(int level, string slots) =>
        Assert.All(Enumerable.Range(0, 200).Select(seed => new Deal(level, new(seed))), deal =>
        {
            Assert.Equal(slots, string.Join(' ', deal.Cards.Select(card => card.Slot)));
            var numbers = deal.Cards.Select(card => card.Number).Order().ToArray();
            Assert.All(numbers, number => Assert.InRange(number, 1, 9));
            // Taking each number from ten must give the same numbers again: 2, 5, 5, 8 becomes 8,
            // 5, 5, 2. As the count of cards is even, a single 5 without a partner cannot slip
            // through.
            Assert.Equal(numbers, numbers.Select(number => 10 - number).Order());
        });

    [Fact]
    public void A_card_s_partner_lies_anywhere()
    {
        var deals = Enumerable.Range(0, 2000).Select(seed => new FortuneQuestions().Make(1, seed).Cards).ToArray();
        // One of three places, and 2 in 9 that another card fits too: 11 in 27.
        Assert.All([1, 2, 3], other =>
            Assert.InRange(deals.Average(cards => cards[0].Number + cards[other].Number == 10 ? 1 : 0), 0.36, 0.45));
    }

    /// <summary>
    /// Slots start at 1 and run four to a row, so 7 is the third in the second row and 12 the last
    /// in the third.
    /// </summary>
    [Theory]
    [InlineData(1, -340, -140)]
    [InlineData(7, 114, -420)]
    [InlineData(12, 340, -700)]
    public void Slots_count_in_reading_order(int slot, float x, float y) => Assert.Equal(new(x, y, 0), Deal.PlaceOf(slot));

    [Fact]
    public void Only_pairs_count_and_they_are_written_as_they_were_turned()
    {
        var deal = new Deal(2, new(1));
        // A failed try leaves no trace in the text, and 9 + 1 keeps the order in which it was
        // turned.
        Assert.Equal([true, false, true, false], new[] { deal.Try(3, 7), deal.Try(9, 2), deal.Try(9, 1), deal.Try(4, 5) });
        Assert.False(deal.IsSolved);
        deal.Try(5, 5);
        Assert.Equal((true, "3 + 7 , 9 + 1 , 5 + 5"), (deal.IsSolved, deal.FoundText));
    }

    [Fact]
    public void Each_level_has_more_cards() => MakerCheck.GrowsHarder(new FortuneQuestions(), (deal, _) => deal.Cards.Count);

    [Fact]
    public void All_packed_questions_have_an_id() => MakerCheck.AllCanBeRead<ResponseQuestion_P284>("284", (record, _) => record.id);
}
