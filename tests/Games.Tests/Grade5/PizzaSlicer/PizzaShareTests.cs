using Tolvik.Games.Grade5.PizzaSlicer;
using Tolvik.Stage;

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
    [InlineData(3, 4, true)]
    [InlineData(5, 3, true)]
    [InlineData(2, 4, false)] // halves for all
    [InlineData(4, 6, false)] // thirds for all
    [InlineData(4, 3, false)] // three whole ones, and the cut one: nothing is left to do
    [InlineData(1, 4, false)]
    public void One_pizza_comes_cut_only_where_no_larger_slices_do_and_others_are_left_to_cut(int pizzas, int guests, bool may) =>
        Assert.Equal(may, new PizzaShare(pizzas, guests).MayComeCut);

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
    [InlineData(3, 4)]
    [InlineData(1, 3)]
    public void What_is_said_stands_in_the_bubble(int pizzas, int guests)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        var share = new PizzaShare(pizzas, guests);
        Assert.Equal(SlicerGame.Sentence(share), string.Join(' ', share.Words) + "!");
    }

    [Fact]
    public void Each_level_has_more_slices_to_cut() =>
        MakerCheck.GrowsHarder(new SlicerQuestions(), (share, _) => share.Pizzas * share.Guests);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P310>("310", (record, _) => PizzaShare.Read(record));
}
