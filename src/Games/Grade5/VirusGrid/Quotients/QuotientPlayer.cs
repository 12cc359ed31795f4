using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>Rolls the wheels to the answer. Its mistake is one too many.</summary>
sealed class QuotientPlayer : GamePlayer<GameManager_Decimalware2>
{
    protected override void Answer(GameManager_Decimalware2 game, IHand hand, bool rightly)
    {
        foreach (var (wheel, digit) in game.panelAnswerUnit.DigitsOf(game.Asked.Times + (rightly ? 0 : 1)))
            hand.Turn(wheel, digit);
        hand.Moment("answered").Tap(Finder.First<GoButton>()!.Object).Seconds(2.5f).Moment("viruses");
    }
}
