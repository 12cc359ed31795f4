using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>Slides the case down the line and counts where it snaps. A wrong answer is one case too few or too many.</summary>
sealed class SpyDropPlayer : GamePlayer<SpyDropGame>
{
    protected override void Answer(SpyDropGame game, IHand hand, bool rightly)
    {
        hand.Until(() => !game.spriteScreenCover.cover.Object.Active, "the cover to open").Seconds(0.5f);
        var cases = Measure(game, hand);
        Submit(game, hand, rightly ? cases : cases % 2 == 0 ? cases - 1 : cases + 1);
        // A tutorial may take nothing but the right length.
        if (game is { IsOpen: true, IsTutorial: true })
            Submit(game, hand, cases);
    }

    private static int Measure(SpyDropGame game, IHand hand)
    {
        var slots = new HashSet<float>();
        hand.Press(game.objectCase.Object);
        var (top, end) = (game.objectCharacter.MiddleOnStage, game.spriteMeasuringLineEnd.Object.MiddleOnStage);
        for (var y = top.Y; y > end.Y; y -= 40)
        {
            hand.MoveTo(end with { Y = y }, 0.05f);
            if (game.objectCaseSlot.Active && slots.Add(game.objectCaseSlot.Y) && slots.Count == 1)
                hand.Moment("measure");
        }
        hand.Release();
        return slots.Count;
    }

    private static void Submit(SpyDropGame game, IHand hand, int length)
    {
        var arrow = Finder.Named(length > game.Length ? "longer" : "shorter")!;
        for (var taps = Math.Abs(length - game.Length); taps > 0; taps--)
            hand.Tap(arrow);
        hand.Seconds(0.4f).Moment("rope set").Tap(game.objectAnswerSubmitButton);
    }
}
