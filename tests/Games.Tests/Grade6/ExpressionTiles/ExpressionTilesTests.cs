using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade6.ExpressionTiles;

namespace Tolvik.Games.Tests.Grade6;

public class ExpressionTilesTests
{
    private static readonly string Tripled = OpenGame.Records(7, new
    {
        question = "SUBTRACT_MULTI", answer = "3(n-7)", answer2 = "(n-7)3", questionVar0 = "n", questionVar1 = "7", questionVar2 = "3",
    });

    [Theory]
    [InlineData("3(n+7)", "(n+7)3", "(7+n)3", true)]
    [InlineData("3(n+7)", "(n+7)3", "3(7+n)", true)]
    [InlineData("3(n+7)", "(n+7)3", "7(n+3)", false)]
    [InlineData("3(n+7)", "(n+7)3", "(3n+7)", false)]
    [InlineData("n-7", "", "7-n", false)]
    [InlineData("n-7", "", "-7n", false)]
    [InlineData("n-7", "", "7n-", false)]
    [InlineData("n-7", "", "", false)]
    [InlineData("3n+12", "", "21+3n", false)]
    [InlineData("3n+12", "", "12+n3", true)]
    [InlineData("bc-5", "", "cb-5", true)]
    [InlineData("3x4-n", "", "4x3-n", true)]
    public void Whatever_always_has_the_same_value_is_right(string answer, string answer2, string row, bool isRight) =>
        Assert.Equal(isRight, Phrase.Read(new() { answer = answer, answer2 = answer2, questionVars = ["n"] }).IsWrittenBy(row));

    [Theory]
    [InlineData("SUBTRACT", "12 n", "12-n")]
    [InlineData("MULTI_SUBTRACT", "n 4 5", "4n-5")]
    [InlineData("MULTI_ADD", "12 c b", "12c+b")]
    [InlineData("MULTI_SUM", "n 3 7", "7+3n")]
    [InlineData("SUBTRACT_MULTI", "n 7 3", "3(n-7)")]
    [InlineData("ADD_MULTI", "5 n k", "k(5+n)")]
    public void A_phrase_is_written_as_in_a_textbook(string key, string vars, string expression) =>
        Assert.Equal(expression, Phrase.Of(key, vars.Split(' ')).Expression);

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("12(n+3)")]
    public void What_the_tiles_cannot_write_is_refused(string? answer) =>
        Assert.Throws<FormatException>(() => Phrase.Read(new() { answer = answer }));

    [Fact]
    public void Made_phrases_grow_harder_can_be_read_and_are_never_dealt_solved()
    {
        MakerCheck.GrowsHarder(new ExpressionQuestions(), (phrase, _) =>
            phrase.Expression.Length + phrase.Expression.Sum(sign => sign == '(' ? 2 : char.IsAsciiLetter(sign) ? 1 : 0));
        var dice = new Random(324);
        MakerCheck.AllCanBeRead<ResponseQuestion_P324>("324", (record, _) =>
        {
            var phrase = Phrase.Read(record);
            Assert.True(phrase.IsReadable(phrase.Expression));
            Assert.False(phrase.IsWrittenBy(phrase.Shuffle(dice)));
            return phrase;
        });
    }

    [Fact]
    public async Task The_tiles_make_room_for_the_carried_one_and_a_tap_changes_nothing()
    {
        await using var open = await OpenGame.Open("P324_AL", Tripled);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P324_AL>());
        IHand hand = stage;
        var (ui, row) = (game.gameUI, game.gameUI.grid);
        var dealt = row.Text;
        hand.Tap(row.Tiles[2].Object).Seconds(0.5f);
        Assert.Equal((dealt, false), (row.Text, ui.HasAnswer));

        // Far beyond the last place.
        hand.Press(row.Tiles[0].Object).MoveTo(row.Tiles[5].Object.MiddleOnStage + new Vector2(60, 200)).Release();
        // The empty slot was still on its way there.
        hand.Press(row.Tiles[2].Object).Seconds(0.5f);
        Assert.Equal(row.PlaceOf(2), row.placeholder.LocalPosition);
        hand.Release().Seconds(0.5f);
        Assert.Equal(dealt[1..] + dealt[0], row.Text);
        Assert.All(row.Tiles.Index(), each => Assert.Equal(row.PlaceOf(each.Index), each.Item.Object.LocalPosition));

        // A pause takes the tile out of the hand.
        hand.Press(row.Tiles[3].Object).MoveTo(row.Tiles[0].Object);
        GameClock.Scale = 0;
        hand.Seconds(0.1f);
        GameClock.Scale = 1;
        hand.Seconds(0.5f).Release().Tap(ui.submitButton.Object);
        Assert.False(row.placeholder.Active);
        Assert.Equal((row.Text, "0"), open.OnlyAnswer());
    }
}
