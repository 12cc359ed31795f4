using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>The adaptive build shows the whole sum after a mistake, and in pink what the child had otherwise.</summary>
public sealed class GameManager_P193_AL : ColumnGame
{
    private const int AboveDigit = 118;

    public DigitSheet solved;

    /// <summary>Before the result, where no row has its sign.</summary>
    public Sprite tick;

    /// <summary>What is carried, written above the first number. The ones come first.</summary>
    public Label[] carries = [];

    private (int Row, int Place)[] blanks = [];

    public GameManager_P193_AL() => feedbackTime = 1.5f;

    protected override void OnStart() =>
        conveyor.IsMissing = digit => grid.sheet.Cells.Any(cell => cell.Digit == "" && cell.RightDigit == digit);

    protected override (int Row, int Place)[] ChooseBlanks() => blanks = base.ChooseBlanks();

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P193 question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        solved.Show(Asked.Rows);
        foreach (var (row, place) in blanks)
            solved[row, place].Tint = grid.sheet[row, place] is var cell && cell.Digit == cell.RightDigit ? Tint.Yellow : Tint.Pink;
        foreach (var label in carries)
            label.Text = "";
        foreach (var (place, carried) in Asked.Carries.Index().Where(static carry => carry.Item > 0))
        {
            carries[place].Text = $"{carried}";
            carries[place].Object.Parent!.LocalPosition = solved[0, place].Object.LocalPosition + Vector3.UnitY * AboveDigit;
        }
        tick.Object.LocalPosition = SumGrid.BeforeResult(solved);
    }
}
