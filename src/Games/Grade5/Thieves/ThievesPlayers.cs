using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>Taps each thief and swipes his aim. His mistake is to take the last window for its neighbour.</summary>
sealed class HideoutPlayer : GamePlayer<HideoutGame>
{
    protected override void Answer(HideoutGame game, IHand hand, bool rightly)
    {
        // If all are tapped first, no extra step is needed on the way.
        foreach (var button in game.ButtonsInPlay.ToArray())
            hand.Tap(button.Object).Seconds(0.1f);
        foreach (var (i, place) in ThievesMoves.Aimed(game.Places, rightly))
        {
            hand.Tap(game.buttons[i].Object);
            hand.Aim(game, place);
            if (i == 0)
                hand.Moment("one aimed");
        }
        hand.Moment("aimed").Tap(Finder.First<GoButton>()!.Object);
    }
}

/// <summary>Goes from thief to thief with the arrow.</summary>
sealed class TrailPlayer : GamePlayer<TrailGame>
{
    protected override void Answer(TrailGame game, IHand hand, bool rightly)
    {
        foreach (var (i, place) in ThievesMoves.Aimed(game.Places, rightly))
        {
            hand.Aim(game, place);
            hand.Moment($"thief {i + 1}");
            if (i < game.Places.Count - 1)
                hand.Tap(game.next.Object).Until(() => game.IsOpen, "the next thief");
        }
        hand.Moment("aimed").Tap(Finder.First<GoButton>()!.Object);
    }
}

public static class ThievesMoves
{
    /// <summary>Swipes the chosen aim to a place, step by step.</summary>
    public static IHand Aim<TRecord>(this IHand hand, ThievesGame<TRecord> game, Cell place)
        where TRecord : GameManager_Tolvik.ResponseQuestion, new()
    {
        var aim = game.board.Current!;
        while (aim.Cell != place)
        {
            var way = new Vector2(Math.Sign(place.Column - aim.Cell.Column), 0);
            if (way.X == 0)
                way = new(0, Math.Sign(place.Row - aim.Cell.Row));
            hand.Swipe(game.board.Object, way * 150).Until(() => game.IsOpen, "the aim to rest");
        }
        return hand;
    }

    internal static IEnumerable<(int Thief, Cell Place)> Aimed(IReadOnlyList<Cell> places, bool rightly) => places.Select((place, i) =>
        (i, rightly || i < places.Count - 1 ? place : place with { Row = place.Row > 1 ? place.Row - 1 : 2 })).ToArray();
}
