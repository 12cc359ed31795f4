using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>The two sides, and between them the sign.</summary>
public sealed class DuelBoard : Behaviour
{
    public const int Width = 430, Height = 236, SignWidth = 150;

    public Label left, right, questionmark;

    /// <summary>Below the sides: how each is worked out. A board may lack them.</summary>
    public Label? leftSteps, rightSteps;

    public void Show(Duel duel)
    {
        Write(left, duel.Left);
        Write(right, duel.Right);
        ShowSign(null);
        WriteSteps(("", ""));
    }

    public void WorkOut(Duel duel)
    {
        if (duel.SolveInSteps() is { } steps)
            WriteSteps(steps);
    }

    public void ShowSign(Relation? sign)
    {
        questionmark.Text = sign?.Sign() ?? "?";
        questionmark.Object.Pop();
    }

    /// <summary>Nothing false stands there as if it were true.</summary>
    public void StrikeOut()
    {
        questionmark.Text = Tint.Red.Lower.StrikeOut(questionmark.Text);
        questionmark.Object.Pop();
    }

    private void WriteSteps((string Left, string Right) steps)
    {
        leftSteps?.ShowSum(steps.Left);
        rightSteps?.ShowSum(steps.Right);
    }

    /// <summary>A line for each place that is named.</summary>
    public static void Write(Label label, Side side)
    {
        if (side.Counts is not { } counts)
        {
            label.ShowSum(side.Text);
            return;
        }
        label.Text = string.Join('\n', new[]
        {
            Line(counts.Ones, "{0} one", "{0} ones"),
            Line(counts.Tenths, "{0} tenth", "{0} tenths"),
            Line(counts.Hundredths, "{0} hundredth", "{0} hundredths"),
        }.OfType<string>());

        static string? Line(int? count, string single, string plural) =>
            count is { } number ? Localiser.Translate(number == 1 ? single : plural, number) : null;
    }
}

/// <summary>The same on the panel with the right answer, and below it both sides worked out.</summary>
public sealed class SolvedDuel : Behaviour
{
    public Label left, right, leftValue, rightValue;

    /// <summary>The sign, and who carries it.</summary>
    public Sprite sign;

    /// <summary>Holds the values.</summary>
    public SceneObject values;

    public Func<Relation, Picture> signs;

    public void Show(Duel duel)
    {
        DuelBoard.Write(left, duel.Left);
        DuelBoard.Write(right, duel.Right);
        sign.Picture = signs(duel.Answer);
        var steps = duel.SolveInSteps();
        values.Active = steps is not null;
        leftValue.ShowSum(steps?.Left ?? "");
        rightValue.ShowSum(steps?.Right ?? "");
    }
}
