using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>Its mistake is a way that reads like an equation but isn't true, if there is one.</summary>
sealed class HexagonPlayer : GamePlayer<HexagonGame>
{
    protected override void Answer(HexagonGame game, IHand hand, bool rightly)
    {
        var question = game.board.Question!;
        var way = rightly ? question.Places
            : question.Ways(onlySensible: false).Where(way => HexagonEquation.Weigh(question.Write(way)) is not true)
                .MaxBy(way => HexagonEquation.Weigh(question.Write(way)) is not null)!;
        var places = way.Select(place => game.lines.Object.OnStage(game.lines.PlaceOf(place - 1))).ToArray();
        hand.Press(places[0]);
        foreach (var place in places[1..])
            hand.MoveTo(place);
        hand.Moment("drawn").Release();
    }
}
