using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.HarborGate;

namespace Tolvik.Games.Tests.HarborGate;

/// <summary>The rules are tested with the other game at a gate.</summary>
public class HarborGateTests
{
    [Fact]
    public async Task After_a_mistake_all_of_the_polygon_is_told_and_the_points_lie_on_it()
    {
        var record = new { question = "(5,0);(-5,3);(1,3);(-5,-3);(1,-3)", question_modifier = "PentagonRight" };
        await using var open = await OpenGame.Open("P344_AL", OpenGame.Records(7, record), level: 2);
        var game = open.Ask<GameManager_ZoravuvIvoduzedud>();
        Assert.Equal((true, false), (game.card.currentWidthText.Object.Active, game.card.currentHeightText.Object.Active));
        IHand hand = open.Stage;
        hand.Tap(Finder.First<GoButton>()!.Object).Until(() => game.solved.currentHeightText.Object.ActiveInHierarchy, "the panel");
        Assert.Equal(("10", "6"), (game.solved.currentWidthText.Text, game.solved.currentHeightText.Text));
        Assert.Equal(game.Polygon.Corners, game.board.Places);
    }

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<PolygonRecord>("344", (record, _) => CoordinatePolygon.Read(record.question, record.question_modifier));
}
