using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>What the train lacks.</summary>
public enum Missing { Value, Exponent, Base }

/// <summary>A power, alone or joined to a number, and what it comes to: 2^3 is 8, 20-2^3 is 12.</summary>
/// <param name="Sign">Empty for a power alone.</param>
/// <param name="IsPowerFirst">The power stands before the sign.</param>
public sealed partial record PowerSum(int Base, int Exponent, int Value, string Sign = "", int Number = 0, bool IsPowerFirst = true)
{
    /// <summary>A box breaks into no more than so many.</summary>
    public const int MostFactors = 5;

    public const int Boxes = 3;

    /// <summary>How far the wrong numbers lie from the right one.</summary>
    private const int Below = 3, Above = 2;

    public bool HasNumber => Sign != "";

    public string Text => Join($"{Base}^{Exponent}");

    /// <summary>The same with "?" in the gap, if that is on this side: 2^?+4.</summary>
    public string TextWithGap(Missing missing) =>
        Join($"{(missing == Missing.Base ? "?" : Base)}^{(missing == Missing.Exponent ? "?" : Exponent)}");

    /// <summary>The power written out: 20-2x2x2.</summary>
    public string WrittenOut => Join(string.Join('x', Enumerable.Repeat(Base, Exponent)));

    /// <summary>What the power alone comes to.</summary>
    public int Product => (int)Math.Pow(Base, Exponent);

    /// <summary>The power worked out: 20-8.</summary>
    public string WorkedOut => Join($"{Product}");

    /// <exception cref="FormatException">No train can carry it.</exception>
    public static PowerSum Read(ResponseQuestion record, int level)
    {
        var parts = Pattern().Match(record.question ?? "").Groups;
        var (before, after) = (parts["before"].Value, parts["after"].Value);
        if (!parts[0].Success || before != "" && after != "" || (level > 3) != (before + after != "") || Find("exponent") is < 1 or > MostFactors)
            throw new FormatException($"Question {record.id} has no power that a train can carry at level {level}");
        var sum = new PowerSum(Find("base"), Find("exponent"), Parse(record.answer));
        return before + after == "" ? sum : sum with { Sign = parts["sign"].Value, Number = Parse(before + after), IsPowerFirst = after != "" };

        int Find(string part) => Parse(parts[part].Value);

        static int Parse(string? text) => int.Parse(text ?? "", NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public static Missing MissingAt(int level) => level switch { 1 => Missing.Value, 2 or 4 => Missing.Exponent, _ => Missing.Base };

    public int Find(Missing missing) => missing switch { Missing.Value => Value, Missing.Exponent => Exponent, _ => Base };

    /// <summary>The train with this number in its gap.</summary>
    public PowerSum With(Missing missing, int number) => missing switch
    {
        Missing.Value => this with { Value = number },
        Missing.Exponent => this with { Exponent = number },
        _ => this with { Base = number },
    };

    public ResponseQuestion ToRecord(int id = 0) => new() { id = $"{id}", question = Text, answer = $"{Value}", difficulty = "1" };

    /// <summary>
    /// The right number among others that are close to it and above 0. How many of them are smaller is drawn first: else the right one
    /// would mostly have the same place by size. Where 2^3 or 3^2 is asked for, 6 is among them, for a child who multiplies the two.
    /// </summary>
    public int[] Offer(Missing missing, Random dice)
    {
        const int others = Boxes - 1;
        var right = Find(missing);
        var (below, above) = (Math.Min(Below, right - 1), Above);
        var product = missing == Missing.Value ? Base * Exponent : right;
        var isClose = product < right && product >= right - below;
        var smaller = dice.Between(isClose ? 1 : 0, Math.Min(below, others));
        return dice.Shuffled(
        [
            right,
            .. dice.Shuffled(Enumerable.Range(right - below, below)).OrderByDescending(number => number == product).Take(smaller),
            .. dice.Shuffled(Enumerable.Range(right + 1, above))[..(others - smaller)],
        ]);
    }

    private string Join(string power) => !HasNumber ? power : IsPowerFirst ? $"{power}{Sign}{Number}" : $"{Number}{Sign}{power}";

    [GeneratedRegex(@"^((?<before>[0-9]+)(?<sign>[-+x/]))?(?<base>[0-9]+)\^(?<exponent>[0-9]+)((?<sign>[-+x/])(?<after>[0-9]+))?$",
        RegexOptions.ExplicitCapture)]
    private static partial Regex Pattern();
}
