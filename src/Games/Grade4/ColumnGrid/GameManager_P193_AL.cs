using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>The adaptive build shows the whole sum after a mistake, and in pink what the child had otherwise.</summary>
public sealed class GameManager_P193_AL : ColumnGame
{
    public DigitSheet solved;

    /// <summary>Before the result, where no row has its sign.</summary>
    public Sprite tick;

    public CarryMarks solvedCarries;

    private (int Row, int Place)[] blanks = [];

    public GameManager_P193_AL() => feedbackTime = 1.5f;

    protected override (int Row, int Place)[] ChooseBlanks() => blanks = base.ChooseBlanks();

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P193 question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        solved.Show(Asked.Rows);
        foreach (var (row, place) in blanks)
            solved[row, place].Tint = grid.sheet[row, place] is var cell && cell.Digit == cell.RightDigit ? Tint.Yellow : Tint.Pink;
        solvedCarries.Show(Asked.CarryMarks);
        tick.Object.LocalPosition = SumGrid.BeforeResult(solved);
    }
}
