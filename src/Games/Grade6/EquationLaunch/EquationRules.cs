using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>Two expressions, and whether they are worth the same whatever their letter stands for.</summary>
public sealed record Equation(string Left, string Right, bool IsEqual) : IQuestion<ResponseQuestion_P327>
{
    private const string Sign = " = ", Equal = "TRUE", NotEqual = "FALSE";

    public string Text => Left + Sign + Right;

    /// <summary>What really stands between the sides.</summary>
    public string TrueSign => IsEqual ? "=" : "!=";

    public string Truth => $"{Left} {TrueSign} {Right}";

    /// <summary>Both sides in their simplest form, where a glance is enough.</summary>
    public Equation Simplified => new(Simplify(Left), Simplify(Right), IsEqual);

    /// <summary>Of more than two sides the first two count.</summary>
    /// <exception cref="FormatException">It has no two sides.</exception>
    public static Equation Read(ResponseQuestion_P327 record) => record.question?.Split(Sign) is [var left, var right, ..]
        ? new(left, right, record.answer == Equal)
        : throw new FormatException($"Question {record.id} has no two sides");

    private static string Simplify(string side) => Simplest.Of(side)?.ToString() ?? side;

    public ResponseQuestion_P327 ToRecord() => new() { question = Text, answer = IsEqual ? Equal : NotEqual };
}
