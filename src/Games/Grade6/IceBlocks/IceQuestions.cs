using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>
/// 1: a product among sums. 2: a product in brackets, which are then multiplied. 3: a sum in such brackets, and one more factor.
/// 4: a product and a sum within the same brackets. 5: a division in the product's place, or two signs that hold from the left.
/// From level 4 on no values are asked: the child has to see the whole order.
/// </summary>
[QuestionsFor(IceScene.Planet, "Ice Breaker", "Order of operations", Emblem = "gem")]
public sealed class IceQuestions : QuestionMaker<IceExpression>
{
    private const int HighestNumber = 12, HighestFactor = 5;

    /// <summary>A block of ice has room for two large digits.</summary>
    private const int HighestValue = 99;

    /// <summary>
    /// # is a number, n a small factor, and ~ is + or -. Who always takes the first operation, or always the last, is wrong in half
    /// of them or more.
    /// </summary>
    private static readonly string[][] Forms =
    [
        ["# ~ # x # ~ #", "# ~ # ~ # x #", "# ~ # x # / #", "# x # ~ # ~ #"],
        ["n ( # x # ) ~ # ~ #", "# ~ n ( # x # ) ~ #", "# ~ # ~ n ( # x # )"],
        ["n ( # ~ # ) x # ~ #", "# ~ n ( # ~ # ) x #"],
        ["( # ~ # x # ) ~ #", "# ~ ( # ~ # x # )", "( # x # ~ # ) ~ #", "# ~ ( # x # ~ # )"],
        ["( # ~ # / # ) x #", "# x ( # ~ # / # )", "( # / # ~ # ) x #", "# x ( # - # ~ # )"],
    ];

    protected override IceExpression Make(int level, Random random)
    {
        var form = random.Pick(Forms[level - 1]).Split(' ');
        return new(random.Until(dice => string.Join(' ', form.Select(symbol => Fill(symbol, dice))), IsPlain), level);

        // All steps come out whole, and nothing is taken from less.
        bool IsPlain(string question)
        {
            var rows = IceMoves.Solve(question.Split(' '), level);
            return rows[^1] is [var value]
                && Arithmetic.Evaluate(question.Replace('/', '÷')) == int.Parse(value, CultureInfo.InvariantCulture)
                && rows.Skip(1).SelectMany(row => row)
                    .All(symbol => !int.TryParse(symbol, out var number) || number is > 1 and <= HighestValue);
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(IceExpression question) =>
        [new ResponseQuestion_P337 { question = question.Text, answer = question.Value }];

    private static string Fill(string symbol, Random random) => symbol switch
    {
        "#" => $"{random.Between(2, HighestNumber)}",
        "n" => $"{random.Between(2, HighestFactor)}",
        "~" => random.Next(2) == 0 ? "+" : "-",
        _ => symbol,
    };
}

/// <summary>An expression that the moves of its level solve.</summary>
public sealed record IceExpression(string Text, int Level)
{
    public string Value => IceMoves.Solve(Text.Split(' '), Level)[^1][0];
}
