using Tolvik.Game.Framework;
using Tolvik.Games.Grade5.ShapeMagician;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade5;

public class MagicianGameTests
{
    private static readonly string SquareInBoth = OpenGame.Records(7, new
    {
        question_1 = "Rectangle", question_2 = "Rhombus", question_3 = "TRUE",
        answer_1 = "Rectangle", answer_2 = "Rhombus", answer_3 = "Square",
    });

    public static TheoryData<string> Scenes => ["P271_AL", "P271_Proto", "P271"];

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task Shapes_may_change_their_place_and_are_recorded_in_the_order_in_which_they_were_put(string scene)
    {
        await using var open = await OpenGame.Open(scene, SquareInBoth);
        var (stage, game) = (open.Stage, open.Ask<MagicianGame>());
        SnapPiece square = Piece(game, "Square"), rhombus = Piece(game, "Rhombus"), rectangle = Piece(game, "Rectangle");
        stage.Put(square, game.leftSidePointArray[0]).Put(rhombus, game.rightSidePointArray[2]);
        stage.Put(square, game.centerPointArray[1]);
        stage.TakeOut(rhombus).Put(rectangle, game.leftSidePointArray[1]).Put(rhombus, game.rightSidePointArray[0]);
        stage.Tap(stage.Find<GoButton>().Object).Until(() => !game.IsOpen);
        open.Ask<MagicianGame>();
        Assert.Equal(
            ("Left: Rectangle, Right: Rhombus, Center: Square, ", "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task After_a_wrong_spell_each_shape_comes_back_in_its_place()
    {
        await using var open = await OpenGame.Open("P271_Proto", SquareInBoth);
        var (stage, game) = (open.Stage, open.Ask<MagicianGame>());
        stage.Put(Piece(game, "Square"), game.leftSidePointArray[0]).Tap(stage.Find<GoButton>().Object);
        stage.Until(() => game.optionObjectArray.All(piece => game.SlotsOf(game.RegionOf(piece)).Contains(piece.Slot!)));
        open.Ask<MagicianGame>();
        Assert.Equal(("Left: Square, Right: Center: ", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.All(game.optionObjectArray, piece => Assert.Null(piece.Slot));
    }

    [Theory]
    [InlineData("P271_Proto")]
    [InlineData("P271")]
    public async Task The_tutorial_sends_its_shapes_home_until_they_are_sorted(string scene)
    {
        await using var open = await OpenGame.Open(scene, SquareInBoth);
        var (stage, game) = (open.Stage, open.Ask<MagicianGame>(withTutorial: true));
        var shapes = game.optionObjectArray.Select(piece => piece.Value).ToArray();
        stage.Put(Piece(game, "Pentagon"), game.centerPointArray[0]).Tap(stage.Find<GoButton>().Object);
        stage.Until(() => !game.IsOpen).Until(() => game.IsOpen);
        Assert.True(game.IsTutorial && !game.HasAnswer && stage.Shows("That's not right. Try again."));
        Assert.Equal(shapes, game.optionObjectArray.Select(piece => piece.Value));
        stage.Put(Piece(game, "Trapezoid"), game.leftSidePointArray[0]).Put(Piece(game, "AcuteTriangle"), game.rightSidePointArray[0]);
        stage.Tap(stage.Find<GoButton>().Object).Until(() => stage.Shows("PLAY"));
        open.Ask<MagicianGame>();
        Assert.Equal((false, 0, "Rectangle"), (game.IsTutorial, game.userAnswerList.Count, game.Sets.Left));
    }

    private static SnapPiece Piece(MagicianGame game, string shape) => game.optionObjectArray.First(piece => piece.Value == shape);
}
