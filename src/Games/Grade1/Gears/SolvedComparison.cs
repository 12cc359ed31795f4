using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>The comparison with its right gear, and why: fractions as two bars, other numbers on a number line.</summary>
public sealed class SolvedComparison : Behaviour
{
    public const int BarWidth = 640, BarHeight = 110;

    private const int MostParts = 40;

    /// <summary>The colours of the left and the right side. Neither is the colour of a sign.</summary>
    public static readonly Tint[] Tints = [Tint.Purple, Tint.Teal];

    /// <summary>Each of these holds the left and the right one.</summary>
    public Label[] sides = [], barValues = [];
    public Sprite[] bars = [];

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public SceneObject[] gears = [];
    public SceneObject barChart;
    public FlaggedLine line;

    /// <param name="words">Gets the sign in words.</param>
    public void Show(Comparison comparison, P7_GameMode mode, Label words)
    {
        var relation = Relations.Find(comparison.Answer);
        sides[0].ShowSum(comparison.Left.Text);
        sides[1].ShowSum(comparison.Right.Text);
        foreach (var (i, gear) in gears.Index())
            gear.Active = (Relation)i == relation;
        words.Text = relation is { } known ? $"{known.Sign()}  {GameSetting.GetLocalizedString(known.Words())}" : "";
        barChart.Active = line.Object.Active = false;
        if (comparison is not { Left.Value: { } left, Right.Value: { } right })
            return;
        if (mode == P7_GameMode.FRACTION && FitsBar(left) && FitsBar(right))
            ShowBars([left, right]);
        else
            ShowOnLine(left, right);
    }

    private static bool FitsBar(Fraction value) => value >= 0 && value <= 1 && value.Denominator <= MostParts;

    private void ShowBars(Fraction[] values)
    {
        barChart.Show();
        foreach (var (i, value) in values.Index())
        {
            bars[i].Picture = Look.FractionBar(value.Numerator, value.Denominator, BarWidth, BarHeight, Tints[i]);
            barValues[i].ShowSum(value);
        }
    }

    private void ShowOnLine(Fraction left, Fraction right)
    {
        line.Object.Show();
        line.Show(Comparison.ScaleAround(left, right), (left, left.ToDecimal()), (right, right.ToDecimal()));
    }
}
