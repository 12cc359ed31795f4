using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BreakingTens;

// The answer's panel, the tubes that open, and the cells that break.
public sealed partial class BreakingTensManager
{
    /// <summary>From the opening of the tubes to the verdict.</summary>
    private const float Breaking = 4;

    /// <summary>The answer's panel comes, and the tubes open over a given answer, this long after they are due.</summary>
    private const float FlyInDelay = 1.5f, CheckDelay = 1;

    /// <summary>The floors of the tubes.</summary>
    public SceneObject bar1, bar2;

    /// <summary>Segments that show, once the tubes are open, how many ten-cells each has left.</summary>
    public List<SceneObject> finalbar1 = [], finalbar2 = [];
    public SceneObject dish, sparks;
    public CellRows dishRows;
    public Animator scientist;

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
            ShowVerdict(false);
            yield break;
        }
        if (Layout.AnswerGiven)
            yield return CheckDelay;
        StartRoutine(RunBreaking(isRight));
        yield return Breaking;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P201 question, bool isRight)
    {
        PlaySound("whoosh");
        foreach (var panel in new[] { PanelBall1, PanelBall2 })
        {
            panel.MoveTo(43, 1200, 1, Ease.In);
            panel.FadeTo(0, 1, Ease.InQuart);
        }
        panelsubmit.MoveTo(-303, -2016, 1, Ease.In);
        // The progress is marked while the tubes leave. A tutorial has none, and no wait after it.
        timeAfterScore = stage1reset ? 1 : 2;
        if (IsTutorial)
            yield return timeAfterScore;
    }

    private void ResetShow()
    {
        tubenumber1.Color = tubenumber2.Color = Color.White;
        panelsubmit.MoveTo(-303, -2015, 0);
        Swing(bar1, new(-296, 34), 0, 1, 0);
        Swing(bar2, new(182, 34), 0, 1, 0);
        dish.Hide();
        ShowFinalBars(0, 0);
        scientist.Play("Watch");
    }

    private IEnumerator<Wait> RunAnswerIn()
    {
        yield return FlyInDelay;
        panelsubmit.MoveTo(-303, -1175, 0.5f, Ease.Out);
        PlaySound("open");
    }

    private IEnumerator<Wait> RunBreaking(bool isRight)
    {
        PlaySound("door");
        dish.Show();
        Swing(bar1, new(-478, -210), -80, 0.3f, 1);
        Swing(bar2, new(384, -230), 80, 0.4f, 1);
        yield return 0.4f;
        Ball1.poured = dishRows;
        PlaySound("splash");
        yield return 0.5f;
        ShowFinalBars(ball1int, ball2int);
        foreach (var cell in Ball2.Shown.Reverse().ToArray())
        {
            cell.prey = Ball1;
            yield return 0.28f;
        }
        yield return 0.4f;
        ShowVerdict(isRight);
    }

    private void ShowVerdict(bool isRight)
    {
        foreach (var group in new[] { Ball1, Ball2, Ball1Ones, Ball2Ones, answerball, answerballOnes })
            group.Play(isRight ? "Joy" : "Sad");
        scientist.Play(isRight ? "Cheer" : "Sigh");
    }

    private static void Swing(SceneObject bar, Vector2 place, float angle, float length, float seconds)
    {
        bar.MoveTo(place.X, place.Y, seconds, Ease.Out);
        bar.TurnTo(angle, seconds, Ease.Out);
        bar.ScaleTo(new Vector3(length, 1, 1), seconds, Ease.Out);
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
