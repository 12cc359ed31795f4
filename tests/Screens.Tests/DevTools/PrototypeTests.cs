using System.Numerics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public sealed class PrototypeTests : IDisposable
{
    private readonly PlayStage stage = new(settings: new Dictionary<string, string> { ["development"] = "true" });

    public void Dispose() => stage.Dispose();

    /// <param name="touched">How far right of the bar's left edge.</param>
    [Theory]
    [InlineData("3/4", "1/4", "2", 200, "2/4")]
    [InlineData("3/4", "1/4", "2", -50, "0/4")]
    [InlineData("3/4", "1/4", "2", 509.9f, "3/4")]
    [InlineData("3/4", "1/4", "2", 600, "0/4")] // The cover.
    [InlineData("1/1", "1/9", "12", 679.9f, "9/9")]
    [InlineData("2/3", "2/6", "1", 230, "4/6")]
    [InlineData("3/4", "a quarter", "2", 200, "0/4")]
    [InlineData("3/4", "1/4", "0", 200, "0/4")]
    public void Dragging_counts_the_pieces_of_the_food_bar(string question, string answer, string cuts, float touched, string counted)
    {
        stage.Open("Tool.FoodBar").Seconds(0.2f);
        Set("Question", question).Set("One piece", answer).Set("Cuts", cuts);
        stage.Tap("Prepare").Tap("Cut");
        var bar = stage.Find("bar");
        stage.Press(stage.PlaceOf(stage.Find("food")) + new Vector2(touched - 340, 0) * bar.LocalScale.X).Release();
        Assert.Equal(counted, $"{Text("numerator")}/{Text("denominator")}");
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_bar_that_was_forgotten_is_not_cut()
    {
        stage.Open("Tool.FoodBar").Seconds(0.2f).Tap("Forget").Tap("Cut");
        Assert.Equal("Belum scale lagi bro", stage.Game.LogEntries[^1].Text);
        Assert.Equal(0, stage.Find("cuts").Children.Count(static cut => cut.Active));
    }

    /// <summary>Letters keep their row and column in every grid; one without a slot means the first.</summary>
    [Theory]
    [InlineData("1", "M", 2, 2, 3)]
    [InlineData("2", "S", 3, 3, 4)]
    [InlineData("2", "E", 0, 0, 4)]
    [InlineData("5", "E", 4, 0, 5)]
    [InlineData("5", "?", 0, 0, 5)]
    public void Food_lies_on_the_slot_of_its_letter(string difficulty, string letter, int column, int row, int size)
    {
        stage.Open("Tool.FoodSlots").Seconds(0.2f);
        Set("Difficulty", difficulty).Set("Slot", letter);
        stage.Tap("Divide").Tap("Put food there");
        var corner = stage.Find("tray").LocalPosition + new Vector3(-390, 390, 0);
        Assert.Equal(corner + new Vector3(column, -row, 0) * (780f / size), stage.Find("food").LocalPosition);
        Assert.Equal(size * size, stage.Find("slots").ChildCount);
    }

    private PrototypeTests Set(string field, string value)
    {
        stage.Find("controls/" + field).Get<InputField>().Value = value;
        return this;
    }

    private string Text(string label) => stage.Find(label).Get<Label>().Text;
}
