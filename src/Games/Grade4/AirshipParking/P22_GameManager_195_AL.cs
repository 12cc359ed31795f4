using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>The adaptive build. A number with an empty berth counts all the same: the berth is a 0.</summary>
public sealed class P22_GameManager_195_AL : ParkingGame
{
    /// <summary>On the panel after a mistake, each group in its own colour.</summary>
    public DigitSheet solved;

    /// <summary>Before the result.</summary>
    public Sprite tick;

    private readonly Dictionary<Cell, Tint> colours = [];

    /// <summary>The child's two numbers, and what they really make.</summary>
    protected override string AnswerText => $"{harbour.Parked.Terms} = {harbour.Parked.Value}";

    protected override ResponseQuestion_P195? TutorialQuestion => null;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P195 question)
    {
        yield return Wait.For(base.BringIn(question));
        colours.Clear();
        foreach (var piece in apron.InPlay)
            foreach (var cell in piece.Group!.Berth is { } corner ? piece.Group.At(corner) : [])
                colours[cell] = piece.puzzleColor;
    }

    protected override bool Judge(ResponseQuestion_P195 question) => harbour.Parked.IsTrue;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P195 question, bool isRight)
    {
        yield return Wait.For(RunDeparture(isRight));
        yield return isRight ? 2 : 1;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P195 question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        solved.Show(Asked.Written);
        foreach (var (cell, tint) in colours)
            solved[cell.Row, Equation.Columns - 1 - cell.Column].Tint = tint;
        var (first, second) = (solved[Equation.Rows - 1, 3].Object.LocalPosition, solved[Equation.Rows - 1, 2].Object.LocalPosition);
        tick.At(2 * first.X - second.X, first.Y);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P195 question, bool isRight)
    {
        clouds!.ScaleTo(1, 0.1f);
        yield return 0.3f;
    }
}
