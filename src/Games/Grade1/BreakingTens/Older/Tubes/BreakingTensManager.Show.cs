using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;
using static Tolvik.Games.Grade1.BreakingTens.TubesPlaces;

namespace Tolvik.Games.Grade1.BreakingTens;

// The answer's panel, the tubes that open, and the cells that break.
public sealed partial class BreakingTensManager
{
    /// <summary>From the opening of the tubes to the verdict.</summary>
    private const float Breaking = 4;

    /// <summary>The answer's panel comes, and the tubes open over a given answer, this long after they are due.</summary>
    private const float FlyInDelay = 1.5f, CheckDelay = 1;

    /// <summary>Seconds in which the tubes come, the answer's panel comes, and anything else moves or fades.</summary>
    private const float Entrance = 1.2f, FlyIn = 0.5f, Move = 1;

    /// <summary>The steps of the breaking: the floors give way, the first tube is poured out, and the second sends cell after cell.</summary>
    private const float Opening = 0.4f, Pouring = 0.5f, EachCell = 0.28f, LastCell = 0.4f;

    /// <summary>The floors of the tubes.</summary>
    public SceneObject bar1, bar2;

    /// <summary>Segments that show, once the tubes are open, how many ten-cells each has left.</summary>
    public List<SceneObject> finalbar1 = [], finalbar2 = [];
    public SceneObject dish, sparks;
    public CellRows dishRows;
    public Hero scientist;

    private int Missing => Layout.Tube1 == "?" ? Asked.Whole : Layout.Tube2 == "?" ? Asked.Taken : Asked.Left;

    public void OnCellsBroken(Vector3 place)
    {
        Burst(place);
        PlaySound("pop");
        ShowFinalBars(ball1int, ball2int);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P201 question, bool isRight)
    {
        if (stage1reset)
        {
            tubenumber1.Color = tubenumber2.Color = new(1, 0, 0, 1);
            ShowReactions(false);
            yield break;
        }
        if (Layout.AnswerGiven)
            yield return CheckDelay;
        ScoreAtOnce();
        StartRoutine(RunBreaking(isRight));
        yield return Breaking;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P201 question, bool isRight)
    {
        PlaySound("whoosh");
        foreach (var panel in new[] { PanelBall1, PanelBall2 })
        {
            panel.MoveTo(PanelX, ExitY, Move, Ease.In);
            panel.FadeTo(0, Move, Ease.InQuart);
        }
        panelsubmit.MoveTo(AnswerX, AnswerAwayY, Move, Ease.In);
        // A tutorial has no progress, and no wait after it.
        timeAfterScore = stage1reset ? 1 : 2;
        if (IsTutorial)
            yield return timeAfterScore;
    }

    private void ResetShow()
    {
        tubenumber1.Color = tubenumber2.Color = Color.White;
        panelsubmit.MoveTo(AnswerX, AnswerAwayY, 0);
        Swing(bar1, LeftShut, seconds: 0);
        Swing(bar2, RightShut, seconds: 0);
        dish.Hide();
        ShowFinalBars(0, 0);
        if (!Layout.AnswerGiven)
            MoveScientist(OnFloor, scale: 1);
    }

    private void MoveScientist(Vector2 place, float scale)
    {
        scientist.Object.MoveTo(place.X, place.Y, FlyIn, Ease.Out);
        scientist.Object.ScaleTo(new Vector3(scale), FlyIn, Ease.Out);
    }

    private IEnumerator<Wait> RunAnswerIn()
    {
        yield return FlyInDelay;
        panelsubmit.MoveTo(AnswerX, AnswerY, FlyIn, Ease.Out);
        MoveScientist(InCorner, CornerScale);
        PlaySound("open");
    }

    private IEnumerator<Wait> RunBreaking(bool isRight)
    {
        PlaySound("door");
        dish.Show();
        Swing(bar1, LeftOpen, Move);
        Swing(bar2, RightOpen, Move);
        yield return Opening;
        Ball1.poured = dishRows;
        PlaySound("splash");
        yield return Pouring;
        ShowFinalBars(ball1int, ball2int);
        foreach (var cell in Ball2.Shown.Reverse().ToArray())
        {
            cell.prey = Ball1;
            yield return EachCell;
        }
        yield return LastCell;
        ShowReactions(isRight);
    }

    private void ShowReactions(bool isRight)
    {
        foreach (var group in new[] { Ball1, Ball2, Ball1Ones, Ball2Ones, answerball, answerballOnes })
            group.Play(isRight ? "Joy" : "Sad");
        scientist.Answer(isRight);
        if (isRight)
            Questionlabel.ShowSum(Layout.Equation, $"{Missing}");
    }

    private static void Swing(SceneObject bar, Floor floor, float seconds)
    {
        bar.MoveTo(floor.X, floor.Y, seconds, Ease.Out);
        bar.TurnTo(floor.Angle, seconds, Ease.Out);
        bar.ScaleTo(new Vector3(floor.Length, 1, 1), seconds, Ease.Out);
    }

    private void ShowFinalBars(int first, int second)
    {
        for (var i = 0; i < finalbar1.Count; i++)
            (finalbar1[i].Active, finalbar2[i].Active) = (i < first, i < second);
    }

    private void Burst(Vector3 place)
    {
        sparks.Position = place;
        sparks.Replay();
    }
}
