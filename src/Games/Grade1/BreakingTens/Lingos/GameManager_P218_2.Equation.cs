using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BreakingTens;

// The equation: its first number alone, then whole, and at last solved, on the stage or on the answer panel.
public sealed partial class GameManager_P218_2
{
    public const float Line = -80;
    private const float Slide = 0.5f, TakenAway = 0.4f;

    /// <summary>Where the two labels of a whole equation stand. A missing whole puts the second one in front.</summary>
    private static readonly (int First, int Second) InOrder = (-126, 74), Swapped = (134, -72);

    public Label questionlabel, questionlabel2, solvedlabel;

    /// <summary>The bubble in which the monster says how much it wants.</summary>
    public SceneObject wish;
    public Label wishlabel;

    public Label showcorrectquestion, showcorrectcount;
    public List<SceneObject> showcorrectlingo = [], showeatenlingo = [];

    private string Solution => $"{Layout.Expected}";

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P201 question)
    {
        showcorrectquestion.ShowSum(Layout.Equation, Solution);
        showcorrectcount.Text = Solution;
        for (var i = 0; i < showcorrectlingo.Count; i++)
        {
            showcorrectlingo[i].Active = i < Layout.Expected / 10;
            showcorrectlingo[i].FadeTo(IsTakenAway(i, Layout.Expected) ? TakenAway : 1, 0);
            showeatenlingo[i].Active = !showcorrectlingo[i].Active && i < Asked.Whole / 10;
        }
    }

    /// <summary>Where the whole is asked for, its last lingos are those that the sentence takes away. They are pale.</summary>
    private bool IsTakenAway(int lingo, int whole) => Layout.IsWholeMissing && lingo >= (whole - Asked.Taken) / 10;

    private void BeginEquation()
    {
        questionlabel.ShowSum(Layout.First);
        questionlabel2.ShowSum(Layout.Second);
        questionlabel.Object.MoveTo(0, Line, 0);
        questionlabel2.Object.MoveTo(0, Line, 0);
        questionlabel2.Object.FadeTo(0, 0);
        ShowSolved(false);
        wish.Hide();
    }

    private void CompleteEquation()
    {
        isComplete = true;
        submitcollider.Object.Get<GoButton>().BeginAnew();
        // Who taps on until she sees the number has one more tap on the way.
        if (Layout.IsWholeMissing)
            After(Noticing, () => most = lingos.Count);
        var (first, second) = Layout.IsWholeMissing ? Swapped : InOrder;
        questionlabel.Object.MoveTo(first, Line, Slide, Ease.Out);
        questionlabel2.Object.MoveTo(second, Line, Slide, Ease.Out);
        questionlabel2.Object.FadeTo(1, Slide);
        (wishlabel.Text, wish.Active) = ($"{Asked.Whole - Layout.Expected}", !Layout.IsWholeMissing);
        task.ShowTerm(Layout.IsWholeMissing ? "Find the missing number" : "Feed the monster to take away");
        PlaySound("slide");
    }

    /// <summary>After a mistake it says that this isn't so, "50 − 20 ≠ 40", and the monster still wants what it asked for.</summary>
    private void EndEquation(bool isRight)
    {
        solvedlabel.ShowSum(isRight ? Layout.Equation : Layout.Equation.Replace("=", "!="), AnswerText);
        wish.Active &= !isRight;
        ShowSolved(true);
        solvedlabel.Object.Pop();
    }

    private void ShowSolved(bool isSolved)
    {
        solvedlabel.Object.Active = isSolved;
        questionlabel.Object.Active = questionlabel2.Object.Active = !isSolved;
    }
}
