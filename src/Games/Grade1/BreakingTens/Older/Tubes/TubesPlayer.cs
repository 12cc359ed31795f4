/*
 * Plays a round by tapping: it brings the tubes, and then the answer, to their number of ten-cells
 * and confirms each.
 */
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A wrong answer is wrong in the number that is missing.</summary>
sealed class TubesPlayer : BreakingTensPlayer<BreakingTensManager>
{
    protected override void Answer(BreakingTensManager game, IHand hand, bool rightly)
    {
        if (!game.StopLinput)
            Fill(game.Ball1, Pieces(game.Asked.Whole, rightly || game.Layout.Tube1 != "?"), game.Ball1AddTen, game.Submit1, hand);
        Fill(game.Ball2, Pieces(game.Asked.Taken, rightly || game.Layout.Tube2 != "?"), game.Ball2AddTen, game.Submit2, hand);
        if (!game.IsOpen)
            return;
        // Outlasts the answer panel's flight in RunAnswerIn, a delay of 1.5 seconds and a move of
        // 0.5.
        hand.Seconds(2.1f).Moment("tubes filled");
        Fill(game.answerball, Pieces(game.Asked.Left, rightly), game.FinalTensAdd, game.finalsubmit, hand);
    }

    private static void Fill(CellGroup tens, int count, Button add, Button confirm, IHand hand)
    {
        // Starts from the cells already shown: 2 of 5 take three taps, and 5 of 5 none.
        for (var i = tens.Count; i < count; i++)
            hand.Tap(add.Object).Seconds(0.1f);
        for (var i = tens.Count; i > count; i--)
            hand.Tap(tens.Last!.Object);
        hand.Seconds(0.5f).Tap(confirm.Object);
    }
}
