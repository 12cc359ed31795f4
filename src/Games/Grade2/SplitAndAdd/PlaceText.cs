using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>Numbers for labels: what belongs to the tens and what belongs to the ones has the ink of its part of a robot.</summary>
static class PlaceText
{
    /// <summary>A robot's number, digit by digit.</summary>
    public static string Whole(int number)
    {
        var (digits, onHead) = ($"{number}", number < 100 ? 1 : 2);
        return Tens(digits[..^onHead]) + Ones(digits[^onHead..]);
    }

    /// <param name="sum">As <see cref="RobotSum.Statement"/> writes it.</param>
    public static string Sum(string sum) => sum.Split('+', '=') is [var tens, var ones, var total]
        ? $"{Tens(Sums.Write(tens))} + {Ones(Sums.Write(ones))} = {Sums.Write(total)}"
        : Sums.Write(sum);

    private static string Tens(string text) => Tint.Teal.Ink.Write(text);

    private static string Ones(string text) => Tint.Pink.Ink.Write(text);
}
