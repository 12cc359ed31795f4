using Tolvik.Games.Grade3.GemOrder;

namespace Tolvik.Games.Tests.GemOrder;

public class FlashRulesTests
{
    [Theory]
    [InlineData("1,2,3,4", 1)]
    [InlineData("0,1,2,3", 0)]
    [InlineData("20,18,19,17", 17)]
    public void Four_numbers_in_a_row_are_a_question(string question, int first) =>
        Assert.Equal(first, NumberRun.Read(new() { question = question }).First);

    [Theory]
    [InlineData("1,2,3,5")]
    [InlineData("1,2,3")]
    [InlineData("2,2,3,4")]
    [InlineData("a,1,2,3")]
    [InlineData("")]
    [InlineData(null)]
    public void What_cannot_be_tapped_in_counting_order_is_refused(string? question) =>
        Assert.Throws<FormatException>(() => NumberRun.Read(new() { question = question }));

    [Theory]
    [InlineData(1, 7, "Objects Objects Objects Objects")]
    [InlineData(2, 11, "Digits Digits Digits Digits")]
    [InlineData(3, 98, "Digits Digits Digits Digits")]
    [InlineData(4, 17, "Word Word Word Word")]
    [InlineData(5, 11, "Word Word Word Word")]
    public void The_level_says_what_the_cards_look_like(int level, int first, string forms) =>
        Assert.Equal(forms, string.Join(' ', new NumberRun(first).DrawForms(level, new(1))));

    [Fact]
    public void Level_5_mixes_gems_and_words_but_no_card_has_more_gems_than_it_holds()
    {
        var drawn = Enumerable.Range(0, 100).Select(seed => new NumberRun(8).DrawForms(5, new(seed))).ToList();
        Assert.Contains(drawn, forms => forms[0] == CardForm.Objects && forms[1] == CardForm.Word);
        Assert.Contains(drawn, forms => forms[0] == CardForm.Word && forms[2] == CardForm.Objects);
        Assert.All(drawn, forms => Assert.Equal(CardForm.Word, forms[3]));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 8)]
    [InlineData(4, 18)]
    [InlineData(6, 1)]
    public void A_number_without_a_card_of_its_level_is_refused(int level, int first) =>
        Assert.Throws<FormatException>(() => new NumberRun(first).DrawForms(level, new(1)));

    [Fact]
    public void All_packed_questions_can_be_shown() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P343>("343", (record, level) => NumberRun.Read(record).DrawForms(level, new(1)));
}
