using Tolvik.Games.Grade5.PizzaSlicer;

namespace Tolvik.Games.Tests.PizzaSlicer;

public class PizzaShareTests
{
    [Theory]
    [InlineData("3/4", "4 4 4", true, "0,0,0,3,0,0", "3/4")]
    [InlineData("3/4", "4 4 2", false, "0,1,0,2,0,0", "2/4")]
    [InlineData("3/4", "1 1 1", false, "3,0,0,0,0,0", "0")]
    [InlineData("2/4", "2 2", true, "0,2,0,0,0,0", "1/2")]
    [InlineData("4/2", "1 1 1 1", true, "4,0,0,0,0,0", "2")]
    [InlineData("4/2", "1 1 2 6", true, "2,1,0,0,0,1", "12/6")]
    [InlineData("1/1", "1", true, "1,0,0,0,0,0", "1")]
    public void Slices_of_each_size_must_go_round(string question, string cuts, bool isFair, string counts, string portion)
    {
        var share = PizzaShare.Read(new() { question = question });
        int[] slices = [.. cuts.Split(' ').Select(int.Parse)];
        Assert.Equal(
            (isFair, counts, portion), (share.IsFair(slices), string.Join(',', PizzaShare.Counts(slices)), $"{share.Portion(slices)}"));
    }

    [Theory]
    [InlineData("6/4")]
    [InlineData("3/7")]
    [InlineData("0/4")]
    [InlineData("3/0")]
    [InlineData("3")]
    [InlineData("3/4/5")]
    [InlineData(null)]
    public void What_the_table_has_no_room_for_is_refused(string? question) =>
        Assert.Throws<FormatException>(() => PizzaShare.Read(new() { question = question }));

    [Theory]
    [InlineData("en", 3, 4, "Help us divide this 3 pizzas with 4 of us?")]
    [InlineData("en", 1, 3, "Help us divide this 1 pizza with 3 of us?")]
    [InlineData("zh-CN", 3, 4, "Help us divide this 4 pizzas with 3 of us?")]
    public void Another_language_may_name_the_guests_first(string language, int pizzas, int guests, string words) =>
        Assert.Equal(words, string.Join(' ', new PizzaShare(pizzas, guests).Words(language)));

    [Fact]
    public void Each_level_has_more_slices_to_cut() =>
        MakerCheck.GrowsHarder(new SlicerQuestions(), (share, _) => share.Pizzas * share.Guests);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P310>("310", (record, _) => PizzaShare.Read(record));
}
