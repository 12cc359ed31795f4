using System.Globalization;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>
/// What a picture shows, which its name tells: "apple_7" is a group, "apple_4_4" two groups, "number_13" a number and
/// "number_3_4" a sum.
/// </summary>
/// <param name="Thing">The name of a packed picture, or <see cref="Number"/>.</param>
/// <param name="Second">0 where there is one group or number only.</param>
public sealed record CountingPicture(string Thing, int First, int Second = 0)
{
    public const string Number = "number";

    /// <summary>So many things fit on a card, half of them in each of two groups.</summary>
    public const int MostThings = 20;

    public int Total => First + Second;

    public string Name => Second == 0 ? $"{Thing}_{First}" : $"{Thing}_{First}_{Second}";

    /// <summary>Plain, as in "3+4".</summary>
    public string Sum => Second == 0 ? $"{First}" : $"{First}+{Second}";

    /// <summary>As labels show it: the number, then all odd and all even numbers of its ten.</summary>
    public string[] OddAndEven()
    {
        var ten = (Total - 1) / 10 * 10;
        return [Sums.Write(Second == 0 ? "?" : $"{Sum}=?", $"{Total}"), Row("odd", ten + 1), Row("even", ten + 2)];

        string Row(string name, int first) => $"{Localiser.Translate(name)}   " + string.Join("  ",
            Enumerable.Range(0, 5).Select(i => first + 2 * i).Select(number => number == Total ? $"[orange]{number}[-]" : $"{number}"));
    }

    /// <summary>As labels show it: what one less, as many and one more in each group make.</summary>
    public string[] Doubles()
    {
        return [Near(-1), Sums.Write($"{Sum}=?", $"{Total}"), Near(1)];

        string Near(int more) => Sums.Write($"{First + more}+{Second + more}={Total + 2 * more}");
    }

    /// <exception cref="FormatException">No card can show this.</exception>
    public static CountingPicture Read(string? name) => name?.Split('_') switch
    {
        [var thing, var all] => new(thing, Count(all, MostThings)),
        [var thing, var first, var second] => new(thing, Count(first, MostThings / 2), Count(second, MostThings / 2)),
        _ => throw new FormatException($"There is no picture \"{name}\""),
    };

    private static int Count(string text, int most) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var count) && count >= 1 && count <= most
            ? count
            : throw new FormatException($"A picture can't show \"{text}\" things");
}
