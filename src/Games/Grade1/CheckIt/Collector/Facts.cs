using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>What a child looks at to judge a shape: how many sides or angles it has, how long its sides are, its corners.</summary>
public enum Marks { Sides, Angles, Lengths, Corners, Parallels }

/// <summary>What is really so about a shape, a clock or a sum. After a mistake it stands below the statement, to be compared with it.</summary>
public static partial class Facts
{
    private const string Later = "In half an hour it will be";

    private static readonly string[] Hours =
        ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten", "eleven", "twelve"];

    public static string NameOf(FlatShape shape) => $"This is {(shape is FlatShape.Oval or FlatShape.Octagon ? "an" : "a")} {shape.Name()}";

    /// <param name="what">"sides" or "angles".</param>
    public static string CountOf(FlatShape shape, string what) => $"It has {shape.Corners()} {what}";

    /// <summary>The fact about the shape that decides the statement. Of a true one it tells another reason, where there is one.</summary>
    public static string About(FlatShape shape, string statement)
    {
        var fact = Deciding(shape, statement);
        return fact != statement ? fact
            : fact != NameOf(shape) ? NameOf(shape)
            : MarksFor(shape, statement) switch
            {
                Marks.Corners => shape is FlatShape.Square ? "4 equal sides, 4 right angles" : "It has 4 right angles",
                Marks.Lengths => "All its sides are equal",
                Marks.Parallels => "Two sides are parallel",
                _ when shape.Corners() > 0 => CountOf(shape, "sides"),
                _ => fact,
            };
    }

    /// <summary>What shows on the shape whether the statement is true.</summary>
    public static Marks MarksFor(FlatShape shape, string statement) => statement.Split(' ')[^1] switch
    {
        "angles" => Marks.Angles,
        "equal" => Marks.Lengths,
        _ when shape.Corners() != 4 => Marks.Sides,
        nameof(FlatShape.Square) when shape is FlatShape.Rectangle => Marks.Lengths,
        nameof(FlatShape.Square) or nameof(FlatShape.Rectangle) => Marks.Corners,
        nameof(FlatShape.Rhombus) => Marks.Lengths,
        nameof(FlatShape.Trapezoid) => Marks.Parallels,
        _ => Marks.Sides,
    };

    private static string Deciding(FlatShape shape, string statement) => statement.Split(' ') switch
    {
        [.., ("sides" or "angles") and var what] when shape.Corners() > 0 => CountOf(shape, what),
        [.., nameof(FlatShape.Quadrilateral)] when shape.Corners() > 0 => CountOf(shape, "sides"),
        [.., nameof(FlatShape.Rectangle)] when shape is FlatShape.Square => "A square is a special rectangle",
        [.., nameof(FlatShape.Trapezoid)] when shape is FlatShape.Quadrilateral => "No two sides are parallel",
        [.., "equal"] when shape is FlatShape.Rhombus or FlatShape.Pentagon => "Each side is as long as the others",
        [.., "equal"] when shape is FlatShape.Rectangle or FlatShape.Trapezoid => "It has long and short sides",
        _ => NameOf(shape),
    };

    /// <param name="asDigits">Reads a half hour as a digital clock writes it.</param>
    public static string Reading(ClockTime time, bool asDigits = false) => (time.Minute, Hours[time.DialHour - 1]) switch
    {
        (0, var hour) => $"It is {hour} o'clock",
        (30, var hour) => asDigits ? $"It is {hour} thirty" : $"It is half past {hour}",
        _ => $"{time}",
    };

    /// <summary>What the clock will read in half an hour.</summary>
    public static string Soon(ClockTime now) => Reading(now.Plus(30)).Replace("It is", Later);

    /// <summary>What the clock reads, or will read where the statement is mistaken about that.</summary>
    public static string About(ClockTime now, string statement) =>
        statement.StartsWith(Later) && statement != Soon(now) ? Soon(now) : Reading(now);

    /// <summary>What a digital clock's minutes mean at a full or half hour.</summary>
    public static string MeaningOfMinutes(ClockTime time) => time.Minute == 0 ? "00 means o'clock" : "Half an hour is 30 minutes";

    /// <summary>Where the hands of a dial point, each in its own colour.</summary>
    public static string Hands(ClockTime time)
    {
        var hour = Localiser.Translate(time.Minute == 0 ? "Short hand:\non {0}" : "Short hand:\npast {0}", time.DialHour);
        var minute = Localiser.Translate("Long hand:\non {0}", new ClockTime(time.Minute / 5, 0).DialHour);
        return $"{((Color)ClockArt.HourColor).Write(hour)}\n\n{((Color)ClockArt.MinuteColor).Write(minute)}";
    }

    /// <summary>
    /// The left side of an equation with what it comes to: "7x8=56", or "2(a+3)=2a+6". Empty for all but whole numbers and one
    /// letter, at most squared.
    /// </summary>
    public static string WorkedOut(string equation)
    {
        var left = equation.Split('=')[0];
        var letter = Letter().Match(left).Value;
        // Three values fix the terms; the fourth shows whether there are more.
        if (ValueAt(0) is not { } plain || ValueAt(1) is not { } atOne || ValueAt(-1) is not { } atMinusOne)
            return "";
        var (squares, singles) = ((atOne + atMinusOne) / 2 - plain, (atOne - atMinusOne) / 2);
        (Fraction Count, string Unit)[] terms = [(squares, $"{letter}^2"), (singles, letter), (plain, "")];
        if (!terms.All(term => term.Count.IsWhole) || ValueAt(2) != 4 * squares + 2 * singles + plain)
            return "";
        var right = string.Join('+', terms.Where(term => term.Count != 0).Select(Written).DefaultIfEmpty("0"));
        return $"{left}={right.Replace("+-", "-")}";

        Fraction? ValueAt(int value) =>
            Arithmetic.TryEvaluate(letter == "" ? left : left.Replace(letter, $"({value})"), out var result) ? result : null;

        static string Written((Fraction Count, string Unit) term) =>
            term.Count == 1 && term.Unit != "" ? term.Unit : $"{term.Count.Whole}{term.Unit}";
    }

    /// <summary>Of a product of two whole numbers: 3 x 5 is 3 groups of 5. None with 0, of which there is nothing to be seen.</summary>
    public static (int Groups, int Each)? Factors(string equation) =>
        equation.Split('=')[0].Split('x') is [var first, var second]
        && WholeNumber.Read(first) is > 0 and var a && WholeNumber.Read(second) is > 0 and var b
            ? (a, b)
            : null;

    /// <summary>
    /// As a label shows it: a product as a sum, or a value for the letter and how both sides are worked out with it. If any small
    /// value tells the sides apart, it is that one.
    /// </summary>
    public static string Reasons(string equation)
    {
        if (Factors(equation) is var (groups, each))
            return groups == 1 ? "" : AddedUp(groups, each);
        var letter = Letter().Match(equation).Value;
        if (letter == "")
            return "";
        var value = Enumerable.Range(2, 4).FirstOrDefault(value => !Arithmetic.IsTrue(With(value)), 2);
        var sides = With(value).Split('=').Select(Solved).ToArray();
        return sides.Length == 2 && !sides.Contains("") ? string.Join('\n', [Sums.Write($"{letter}={value}"), .. sides]) : "";

        string With(int value) => UnwrittenTimes().Replace(equation, "x").Replace(letter, $"{value}");

        static string Solved(string side) => Arithmetic.TryEvaluate(side, out var result) ? Sums.Write($"{side}=?", $"{result}") : "";
    }

    /// <summary>
    /// Adds all groups: 2+2+2=6. That gets too long for many large ones. So 7x8 is 35+21=56: all dots of the first colour, and all of the
    /// second.
    /// </summary>
    private static string AddedUp(int groups, int each)
    {
        const int five = CheckItArt.DotsAlike, fewGroups = 4;
        if (groups <= fewGroups || each <= five)
            return Sums.Write($"{string.Join('+', Enumerable.Repeat(each, groups))}={groups * each}");
        var later = CheckItArt.LaterDots.Write($"{groups * (each - five)}");
        return $"[orange]{groups * five}[-] + {later} = {groups * each}".Replace(' ', '\u00A0');
    }

    // "x" is the times sign.
    [GeneratedRegex("[a-wyz]")]
    private static partial Regex Letter();

    [GeneratedRegex("(?<=[0-9])(?=[a-wyz])")]
    private static partial Regex UnwrittenTimes();
}
