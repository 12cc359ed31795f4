using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The junk is measured before the answer is set.</summary>
public abstract class JunkGame<TRecord> : RecyclingGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    public List<MeasuringTool> objectMeasuringTool = [];

    /// <summary>Of the tutorial. While one is in sight, the lever leads on and hands in only what is right, and the time bonus waits.</summary>
    public List<SceneObject> pages = [];

    public bool IsReading => IsOpen && pages.Exists(page => page.Active);

    public override bool MaySubmit => base.MaySubmit && (!IsReading || IsTutorialSolved);

    protected override bool TimeBonusRuns => IsOpen && !IsReading;

    /// <summary>What the hand takes next, while a length is missing.</summary>
    protected virtual MeasuringTool NextTool => objectMeasuringTool.Find(tool => tool.IsOut) ?? objectMeasuringTool[0];

    /// <summary>What is to be measured before the next knob is turned; null where nothing is.</summary>
    protected virtual JunkPiece? NextPiece => NextTool.Measured ?? spriteMeasureJunk[0];

    /// <summary>How far each knob has to be turned to the answer, from the first one that is set. For the hand in the tutorial.</summary>
    protected virtual IEnumerable<(AnswerKnob_JunkRecycler Knob, int Steps)> TurnsToAnswer => [];

    protected Gesture PullingLever => Gesture.Slide(machine.lever.ball, 0, -2 * Lever.Arm);

    /// <summary>Measuring comes first: a tool is taken out, and laid at the junk. Who begins with a knob is led back to that.</summary>
    public override Gesture NextGesture()
    {
        if (IsTutorialSolved)
            return PullingLever;
        if (NextPiece is not { } piece || NextTool.Measured == piece
            || HasAnswer && objectMeasuringTool.Exists(tool => tool.Laid.Contains(piece)))
            return NextTurn() ?? base.NextGesture();
        var tool = NextTool;
        if (!tool.IsOut)
        {
            // Another one may lie on its button.
            if (Pointer.At(tool.icon.MiddleOnStage)?.Object.Find<MeasuringTool>() is not { } lying)
                return Gesture.Tap(tool.icon);
            tool = lying;
        }
        var way = tool.WayTo(piece);
        return Gesture.Slide(tool.Object, way.X, way.Y);
    }

    /// <summary>Null outside the tutorial.</summary>
    private Gesture? NextTurn()
    {
        const int inAStroke = 3;
        return IsTutorial && TurnsToAnswer.FirstOrDefault(turn => turn.Steps != 0) is ({ } knob, var steps)
            ? Gesture.Slide(knob.Object, knob.WayFor(Math.Clamp(steps, -inAStroke, inAStroke)), 0)
            : null;
    }

    /// <summary>What there is to measure this question with.</summary>
    protected virtual IEnumerable<MeasuringTool> OfferedTools => objectMeasuringTool;

    /// <summary>The buttons come last, so each tap on them is heard.</summary>
    protected override IEnumerator<Wait> RunArrival()
    {
        yield return Wait.For(base.RunArrival());
        yield return Wait.For(WaitForCaption());
        foreach (var tool in OfferedTools)
            tool.Offer();
    }

    protected override IEnumerator<Wait> ShowOutcome(TRecord question, bool isRight)
    {
        foreach (var tool in objectMeasuringTool)
            tool.PutAway();
        return base.ShowOutcome(question, isRight);
    }
}
