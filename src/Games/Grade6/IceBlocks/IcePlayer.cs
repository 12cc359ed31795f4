using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>Draws over one operation after the other. Its mistake is to begin at the left and to take too little, twice.</summary>
sealed class IcePlayer : GamePlayer<GameManager_P337_AL>
{
    protected override void Answer(GameManager_P337_AL game, IHand hand, bool rightly)
    {
        var ui = game.gameUI;
        if (!rightly)
        {
            Draw(0, 2);
            hand.Moment("cracked");
            Draw(0, 2);
            return;
        }
        while (game.IsOpen)
        {
            var move = IceMoves.GetCorrectMove(ui.Row.currentData, ui.ExpectedMove);
            Draw(move.startIndex, move.tileCount);
            if (ui.IsChoosing)
            {
                hand.Seconds(0.3f).Moment("value");
                var value = move.correctAnswer.Split("= ")[1];
                hand.Tap(ui.solutionChoice.solutionButtons.First(button => button.character == value).Object);
            }
            hand.Until(() => !game.IsBetweenMoves, "the next row");
        }

        void Draw(int first, int count) =>
            hand.Press(ui.Row.BlockOf(first).Object).MoveTo(ui.Row.BlockOf(first + count - 1).Object).Moment("drawn").Release();
    }
}
