using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>The two sides, and between them the sign.</summary>
public sealed class DuelBoard : Behaviour
{
    public const int Width = 448, Height = 236, SignWidth = 126;

    public DuelSide left, right;
    public Label questionmark;

    /// <summary>Carries the sign.</summary>
    public Sprite box;

    /// <summary>Below the sides: how each is worked out. A board may lack them.</summary>
    public Label? leftSteps, rightSteps;

    /// <summary>Below these, once nobody stands there.</summary>
    public DuelBars? bars;

    public void Show(Duel duel)
    {
        left.Show(duel.Left);
        right.Show(duel.Right);
        ShowSign(null);
        WriteSteps(("", ""));
        bars?.Object.Hide();
    }

    public void WorkOut(Duel duel)
    {
        if (duel.SolveInSteps() is { } steps)
            WriteSteps(steps);
    }

    public void ShowSign(Relation? sign)
    {
        questionmark.Text = sign?.Sign() ?? "?";
        box.Picture = Box(Tint.Orange);
        questionmark.Object.Pop();
    }

    /// <summary>A wrong sign is struck out: nothing false stands there as if it were true.</summary>
    public void Mark(bool isRight)
    {
        box.Picture = Box(isRight ? Tint.Green : Tint.Grey);
        if (isRight)
            return;
        questionmark.Text = Tint.Red.Lower.StrikeOut(questionmark.Text);
        questionmark.Object.Pop();
    }

    private Picture Box(Tint tint) => Look.Tile(tint).Up(SignWidth, (int)box.Height);

    private void WriteSteps((string Left, string Right) steps)
    {
        leftSteps?.ShowSum(steps.Left);
        rightSteps?.ShowSum(steps.Right);
    }
}

/// <summary>One side on its card: a sum, or a line for each place that is named, with its count in large letters.</summary>
public sealed class DuelSide : Behaviour
{
    public Label sum;

    /// <summary>Of ones, tenths and hundredths.</summary>
    public Label[] counts = [], units = [];

    public int lineHeight;

    public void Show(Side side)
    {
        sum.ShowSum(side.Text);
        var named = new (int? Count, string Single, string Plural)[]
        {
            (side.Counts?.Ones, "{0} one", "{0} ones"),
            (side.Counts?.Tenths, "{0} tenth", "{0} tenths"),
            (side.Counts?.Hundredths, "{0} hundredth", "{0} hundredths"),
        };
        var y = (named.Count(static place => place.Count is not null) - 1) * lineHeight / 2f;
        foreach (var (i, (count, single, plural)) in named.Index())
        {
            counts[i].Text = $"{count}";
            units[i].Text = count is null ? "" : Localiser.Translate(count == 1 ? single : plural, "").Trim();
            counts[i].Object.Y = units[i].Object.Y = y;
            if (count is not null)
                y -= lineHeight;
        }
    }
}

/// <summary>The same with the right sign, and below it what both sides come to: as bars or on a number line.</summary>
public sealed class SolvedDuel : Behaviour
{
    public DuelSide left, right;

    /// <summary>The sign, and who carries it.</summary>
    public Sprite sign;

    /// <summary>Holds the bars or the number line.</summary>
    public SceneObject values;
    public DuelBars? bars;
    public FlaggedLine? line;

    public Func<Relation, Picture> signs;

    public void Show(Duel duel)
    {
        left.Show(duel.Left);
        right.Show(duel.Right);
        sign.Picture = signs(duel.Answer);
        values.Active = duel.Solve() is not null;
        bars?.Show(duel);
        line?.Show(duel);
    }
}

static class DuelLines
{
    public static void Show(this FlaggedLine line, Duel duel)
    {
        if (duel.Zoom() is var (scale, steps) && duel.Solve() is var (left, right))
            line.Show(scale, (duel.Left.Value, left), (duel.Right.Value, right), steps);
    }
}
