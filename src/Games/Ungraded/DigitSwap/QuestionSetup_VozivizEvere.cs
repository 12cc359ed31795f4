using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>A calculation on paper, with what belongs to a long division: the hook before the dividend, and the lines below it.</summary>
public sealed class QuestionSetup_VozivizEvere : Behaviour
{
    private const float PointTime = 0.3f;

    public DigitSheet sheet;

    /// <summary>The hook before the dividend.</summary>
    public SceneObject hook;

    /// <summary>The first runs over the dividend, the others above what a product leaves.</summary>
    public Sprite[] lines = [];

    private Calculation shown = Calculation.Of("1+1");

    /// <summary>Shows the calculation with its digits mixed up.</summary>
    public void SetUp(Calculation calculation)
    {
        Lay(calculation, calculation.Rows);
        var open = sheet.Cells.Where(cell => shown.IsOpen(cell.Row)).ToArray();
        foreach (var (cell, digit) in open.Zip(Scramble(shown.Tiles, GameRandom.Dice)))
            (cell.IsOpen, cell.Digit) = (true, $"{digit}");
        foreach (var cell in sheet.Cells.Where(static cell => !cell.IsOpen && cell.Digit != " "))
        {
            cell.Object.Get<BoxCollider>().Enabled = true;
            cell.Object.Add(new Cell_VozivizEvere { sheet = sheet, label = cell.label });
        }
    }

    /// <summary>Shows the solved calculation.</summary>
    public void Solve(Calculation calculation)
    {
        Lay(calculation, calculation.SolvedRows);
        foreach (var cell in sheet.Cells.Where(cell => shown.IsOpen(cell.Row)))
            cell.Tint = Tint.Yellow;
    }

    public bool CheckUserAnswer() => sheet.Cells.All(static cell => !cell.IsOpen || cell.IsRight);

    /// <summary>The child's result, or, if that is right, the first row of the working that isn't: "81x9!=792".</summary>
    public string Mistake
    {
        get
        {
            var wrong = sheet.Cells.Where(static cell => cell.IsOpen && !cell.IsRight).Select(static cell => cell.Row).ToArray();
            var row = wrong.Contains(shown.AnswerRow) ? shown.AnswerRow : wrong.Min();
            return $"{shown.SumOf(row)}!={sheet.Read(row).TrimEnd('.')}";
        }
    }

    public string GetUserInputAnswer() => sheet.Read(shown.AnswerRow);

    /// <summary>The divisor becomes a whole number, and so its leading 0 goes.</summary>
    public IEnumerator<Wait> SwapDivisorDecimal()
    {
        MovePoint(Fixed(isDivisor: true));
        yield return PointTime;
        if (Fixed(isDivisor: true) is [{ Digit: "0" } nought, ..])
            nought.Object.Hide();
    }

    /// <summary>The dividend's point follows it.</summary>
    public void SwapDecimal() => MovePoint(Fixed(isDivisor: false));

    /// <summary>Never in the right order, unless there is no other.</summary>
    private static string Scramble(string tiles, Random dice) => dice.Until(draw => string.Concat(draw.Shuffled(tiles)), order => order != tiles);

    private DigitCell[] Fixed(bool isDivisor)
    {
        var row = sheet.Cells.Where(static cell => cell.Row == 1).ToArray();
        var gap = Array.FindIndex(row, static cell => cell.Digit == " ");
        return isDivisor ? row[..gap] : row[(gap + 1)..];
    }

    private void MovePoint(DigitCell[] number)
    {
        var at = Array.FindIndex(number, static cell => cell.Digit == ".");
        sheet.Swap(number[at]);
        sheet.Swap(number[at + 1]);
    }

    private void Lay(Calculation calculation, IReadOnlyList<WrittenRow> rows)
    {
        shown = calculation;
        sheet.Show(rows);
        hook.Active = calculation.IsDivision;
        foreach (var line in lines)
            line.Object.Hide();
        if (!calculation.IsDivision)
            return;
        var gap = sheet.Cells.First(static cell => cell.Digit == " ").Object;
        (hook.LocalPosition, hook.LocalScale) = (gap.LocalPosition, gap.LocalScale);
        Draw(lines[0], sheet.Cells.Where(cell => cell.Row == 1 && cell.Object.X > gap.X), 1);
        for (var (i, row) = (1, 3); row < rows.Count; i++, row += 2)
            Draw(lines[i], sheet.Cells.Where(cell => cell.Row == row || cell.Row == row - 1), row);
    }

    /// <summary>Draws a line above this row, as wide as these cells.</summary>
    private void Draw(Sprite line, IEnumerable<DigitCell> below, int row)
    {
        var places = below.Select(static cell => cell.Object.X).ToArray();
        var first = sheet.Cells.First(cell => cell.Row == row).Object;
        var pitch = DigitCell.Size * first.LocalScale.X;
        line.Width = (int)(places.Max() - places.Min() + pitch);
        line.Object.LocalPosition = new Vector3((places.Max() + places.Min()) / 2, first.Y + pitch / 2, 0);
        line.Object.Show();
    }
}
