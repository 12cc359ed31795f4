using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Art = Tolvik.Games.Grade1.SpyDrop.SpyDropArt;

namespace Tolvik.Games.Grade1.SpyDrop;

// What is measured, and what it is measured with.
sealed partial class SpyDropScene
{
    /// <summary>From the top of a slot to the middle of its case.</summary>
    private const float HalfCase = Art.CaseLength / 2f;

    private void Objective(SpyDropGame game)
    {
        game.spriteObjectiveBeam = Sprite("beam", Art.Beam).Deep(Depth.Glow);
        game.spriteObjectiveBeam.Pivot = new(0.5f, 0);
        game.spriteObjectiveBeam.Animated().State("Shimmer", clip => clip.Stretch((0, 1, 1), (0.9f, 0.88f, 1), (1.8f, 1, 1))).Loop();
        using (Inside(game.spriteObjective = Sprite("plans", Art.Plans(PlansHeight)).Deep(Depth.Plans)))
        {
            Sprite("glow", Look.Glow(330)).Deep(Depth.Glow);
            Part<ParticleSystem>("sparkle", 0, -10).Sparkle(420, 220).Scaled(0.5f).Deep(Depth.Agent);
        }
    }

    private void Line(SpyDropGame game)
    {
        // Lengths are reckoned to the middle of the plans, and drawn to their upper edge.
        const float lift = PlansHeight / 2f;
        (game.objectCaseSnapInitial, game.objectCaseSnapPerOther) = (new(0, LineTop - lift, 0), new(0, -Art.CaseLength, 0));
        game.objectCaseSlotHighlightOffsetPositionY = game.spriteMeasuringLineEndOffsetY = lift;
        game.spriteMeasuringLineOffsetY = -lift;
        // Half a case: it snaps as soon as the finger is on the line, wherever that holds it.
        game.objectCaseSnapThresholdPositionX = 130;
        using (Inside(game.spriteMeasuringLine = Sprite("line", Art.Lane, 0, LineTop).Deep(Depth.Lane).Hidden()))
            Sprite("top", Art.LineEnd).Deep(Depth.Marks);
        game.spriteMeasuringLine.Pivot = new(0.5f, 1);
        game.spriteMeasuringLineEnd = Sprite("end", Art.LineEnd).Deep(Depth.Marks).Hidden();
        // Pale, so that the agent stands out before them.
        game.ropeCount = CountedCases("rope count", LineTop, alpha: 0.4f);
    }

    private void Slots(SpyDropGame game)
    {
        using (Inside(game.objectCaseSlotHighlight = Group("next slot").Hidden()))
            Sprite("outline", Art.CaseOutline, 0, -HalfCase).Deep(Depth.Marks).Animated()
                .State("Call", clip => clip.Alpha((0, 1), (0.5f, 0.5f), (1, 1))).Loop();
        using (Inside(game.objectCaseSlot = Group("slot").Hidden()))
        {
            // The ticks reach out from under the finger that hides the case.
            var ticks = Sprite("ticks", Art.Ticks, 0, -HalfCase).Deep(Depth.Marks);
            var snapped = Sprite("snapped case", Art.Case, 0, -HalfCase).Deep(Depth.Case);
            Here.Animated().State("Snap", clip => clip
                .On(snapped).Stretch((0, 1.25f, 1), (0.18f, 1, 1))
                .On(ticks).Stretch((0, 0.6f, 1), (0.18f, 1, 1)));
        }
    }

    private void Case(SpyDropGame game)
    {
        var shelf = Sprite("shelf", Art.Shelf, CaseX, CaseY - HalfCase).Deep(Depth.Floor);
        shelf.Pivot = new(0.5f, 1);
        game.view.shelf = shelf.Object;
        var glow = Sprite("case highlight", Art.Halo, CaseX, CaseY).Deep(Depth.Glow).Hidden();
        glow.Animated().State("Call", clip => clip.Pulse(0, 1.2f, 1.18f)).Loop();
        game.objectCaseHighlight = glow.Object;
        using (Inside(Group("case", CaseX, CaseY).Hidden()))
        {
            game.objectCase = Here.Add<CaseObject_RivudadiMission>();
            game.objectCase.spriteRenderer = Sprite("picture", Art.Case).Deep(Depth.Case);
            // Large enough to be met through its snapped picture, wherever in the slot it was let go.
            game.objectCase.collision = Here.Add(new BoxCollider { Size = new(260, 200) });
            var drag = Here.Add<DragPiece>();
            drag.Pressed.Add(game.DragCaseOn);
            drag.DragStarted.Add(game.BeginMeasuring);
            drag.Released.Add(game.DragCaseOff);
            Here.Add<Widget>().Depth = Depth.Case;
        }
    }

    /// <summary>Ten numbered cases from here downwards. Each pops in when it is shown.</summary>
    /// <param name="beat">Seconds from one to the next, where all are shown at once.</param>
    private CountedCases CountedCases(string name, float y, float beat = 0, float alpha = 1)
    {
        const float numberX = -108;
        var counted = Part<CountedCases>(name, 0, y);
        using (Inside(counted))
            counted.cases = [.. Enumerable.Range(1, SpyDropRules.LongestRope).Select(NumberedCase)];
        return counted;

        SceneObject NumberedCase(int number)
        {
            using var _ = Inside(Group($"case {number}", 0, HalfCase - number * Art.CaseLength).Hidden());
            Sprite("case", Art.Case).Deep(Depth.Marks).Faded(alpha);
            Text("number", $"{number}", numberX, 0, Letters.Heading with { Size = 76 }, width: 100, Art.CaseLength).Deep(Depth.Plans);
            Here.Animated().State("Count", clip => clip.PopIn(number * beat, 0.25f));
            return Here;
        }
    }
}
