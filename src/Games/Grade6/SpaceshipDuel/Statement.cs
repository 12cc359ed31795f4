using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>
/// What an enemy claims: an equation or an inequality, such as "3+4x2=11". A line above it may give the letter its value, as in "n=4"
/// above "3n+2=14"; without one, the two sides shall be worth the same for every number.
/// </summary>
public sealed partial record Statement(string Text)
{
    public const string True = "TRUE", False = "FALSE";

    /// <summary>A letter without a value: n+n=2n holds for every number, and n+2=2n doesn't, though it does for 2.</summary>
    public bool IsForEveryNumber => !Text.Contains('\n') && Text.Any(sign => char.IsAsciiLetterLower(sign) && sign != 'x');

    /// <summary>As it stands on the ship. One for every number is long, so its right side gets a line of its own.</summary>
    public string InLines => IsForEveryNumber ? Text.Replace("=", "\n=") : Text;

    public string Answer => IsTrue ? True : False;

    /// <summary>Both sides can be worked out.</summary>
    public bool CanBeJudged => Sides is not null;

    public bool IsTrue => Sides is var (left, right) && Relation(left, right) == Parts.Groups["sign"].Value;

    /// <summary>
    /// What the panel shows, for two labels: the statement, and how it is worked out. Below that stands <see cref="Always"/> where the
    /// statement is for every number.
    /// </summary>
    public (string Asked, string Solution) Panel() =>
        (Letter == "" ? Write(InLines) : Claim, Always == "" ? Write(Steps) : $"{Write(Reason)}\n{Always}");

    /// <summary>The lines that prove the statement, for labels: "n=4", then "3n+2=14" and "3x4+2", then "=12+2=14".</summary>
    /// <returns>
    /// Above the others what the letter is worth, or <see cref="Always"/>; what was asked, and the same with the letter's value; and the
    /// working, each line of which follows from the one before.
    /// </returns>
    public (string Above, string[] Asked, string[] Working) Proof()
    {
        if (MultipliedOut != "")
            return (Always, [Write(Left)], [Write("=" + MultipliedOut), Write("=" + Outcome)]);
        var (claim, working) = (Claim.Split('\n'), Working);
        string[] lines = working == "" || working == Text ? [] : Write(working).Split('\n');
        return Letter == "" ? (Always, claim, lines) : (claim[0], PutIn == "" ? claim[1..] : [claim[1], PutIn], lines);
    }

    /// <summary>Both sides worked out, and the sign that really belongs between them. Empty where that can't be told.</summary>
    private string Reason => Sides is var (left, right) ? $"{left}{Relation(left, right)}{right}" : "";

    /// <summary>
    /// What follows the statement and <see cref="PutIn"/>. Where only the left side has to be worked out, that is its last step alone:
    /// "11x4=44!=38" for (2+9)x4=38. Else all steps.
    /// </summary>
    private string Working => !HasOneSide ? Steps : (PutIn == "" ? "" : "=") + $"{LastStep(WithValue("left"))}={Outcome}";

    /// <summary>
    /// How the left side is worked out, in two lines: "(2+9)x4=11x4" and "=44!=38". Where both sides have to be worked out, the last step
    /// of each, and below it what they come to: "7x6>4x9" and "42>36".
    /// </summary>
    private string Steps
    {
        get
        {
            if (IsForEveryNumber || Sides is not var (one, other))
                return Reason;
            var (left, step) = (WithValue("left"), LastStep(WithValue("left")));
            if (HasOneSide)
                return step == left ? $"{left}={Outcome}" : $"{left}={step}\n={Outcome}";
            var steps = $"{step}{Relation(one, other)}{LastStep(WithValue("right"))}";
            return steps == Reason ? Reason : $"{steps}\n{Reason}";
        }
    }

    /// <summary>The left side without its brackets: "7n+2n+18-n" for 7n+2(n+9)-n. Empty where none has to be multiplied out.</summary>
    private string MultipliedOut => IsForEveryNumber && Sides is var (left, _)
        && Product().Replace(Left, MultiplyOut) is var spread && spread != Left && spread != $"{left}" ? spread : "";

    /// <summary>
    /// What "always" means, for a label: the first number for which a statement for every number is false, as in "n=1: 26!=27", or that
    /// there is none. Empty for any other statement.
    /// </summary>
    private string Always
    {
        get
        {
            if (!IsForEveryNumber || Reason == "")
                return "";
            var letter = Text.First(static sign => char.IsAsciiLetterLower(sign) && sign != 'x');
            if (IsTrue)
                return Localiser.Translate("True for every {0}", Sums.Write("?", $"{letter}"));
            var tried = Enumerable.Range(1, 9).Select(number => new Statement($"{letter}={number}\n{Text}"));
            return tried.FirstOrDefault(one => !one.IsTrue) is { } found
                ? $"{Sums.Write("?", $"{letter}={found.Value}")}: {Sums.Write(found.Reason)}" : "";
        }
    }

    /// <summary>
    /// The statement for a label. A letter that has a value is orange, as is the line with its value, unless each side has its own colour.
    /// </summary>
    private string Claim
    {
        get
        {
            if (Letter == "")
                return Write(Text);
            var (given, claim) = ($"{Letter}={Value}", Text.Split('\n')[1]);
            return HasTwoSides ? $"{Sums.Write(given)}\n{Write(claim)}" : $"{Sums.Write("?", given)}\n{Sums.Write(claim.Replace(Letter, "?"), Letter)}";
        }
    }

    /// <summary>
    /// What has to be worked out, for a label, with the value in the letter's place: 4x2^2+2 for 4n^2+2=8. Empty without a value, or where
    /// the working begins with it.
    /// </summary>
    private string PutIn
    {
        get
        {
            var (left, right) = (WithValue("left"), WithValue("right"));
            if (Letter == "" || Sides is not var (one, other) || (LastStep(left) == left && LastStep(right) == right))
                return "";
            return Write(HasOneSide ? left : left + Relation(one, other) + right);
        }
    }

    private Match Parts => Pattern().Match(Text);

    private string Letter => Parts.Groups["letter"].Value;

    private string Value => Parts.Groups["value"].Value;

    private string Left => Parts.Groups["left"].Value;

    /// <summary>The right side is a number already, and the left one isn't.</summary>
    private bool HasOneSide => !IsForEveryNumber && Sides is not null && IsNumber(Parts.Groups["right"].Value) && !IsNumber(Left);

    /// <summary>What the left side comes to, and the right one if that is something else: "44!=38".</summary>
    private string Outcome => Sides is var (left, right) && Relation(left, right) == "=" ? $"{left}" : Reason;

    /// <summary>Both sides have to be worked out.</summary>
    private bool HasTwoSides => !IsForEveryNumber && Sides is not null && !IsNumber(Parts.Groups["right"].Value);

    private (Simplest Left, Simplest Right)? Sides => Work("left") is { } left && Work("right") is { } right ? (left, right) : null;

    private string Relation(Simplest left, Simplest right) =>
        left.Times != right.Times ? "!="
        : left.Plus == right.Plus ? "="
        : Parts.Groups["sign"].Value == "=" ? "!="
        : left.Plus < right.Plus ? "<" : ">";

    /// <summary>
    /// Where brackets are multiplied out, all that has the letter is orange and all that hasn't is blue, from line to line. Where two sides
    /// are worked out, the left one is orange and the right one blue. Else what is worked out first is orange, and so is what it becomes:
    /// 8x3 and 24 in "8x3-4=24-4".
    /// </summary>
    private string Write(string text)
    {
        var written = Sums.Write(text);
        if (MultipliedOut != "")
            return Term().Replace(written, term => $"[{(term.Groups["letter"].Success ? "orange" : "blue")}]{term.Value}[-]");
        if (HasTwoSides)
            return TwoSides().Replace(written, "[orange]${left}[-]${sign}[blue]${right}[-]");
        var sum = WithValue("left");
        return !HasOneSide || LastStep(sum) is var step && step == sum ? written
            : written.Replace(Sums.Write(sum), Mark(sum, step)).Replace(Sums.Write(step), Mark(step, sum));
    }

    /// <summary>A sum for a label, orange where the other one differs.</summary>
    private static string Mark(string sum, string other)
    {
        var (ours, theirs) = (Split(sum), Split(other));
        var start = Same(ours, theirs);
        var end = ours.Length - Same(ours[start..].Reverse(), theirs[start..].Reverse());
        return Sums.Write(string.Concat([.. ours[..start], "?", .. ours[end..]]), string.Concat(ours[start..end]));

        static string[] Split(string sum) => [.. Regex.Matches(UnwrittenTimes().Replace(sum, "x"), "[0-9]+|.").Select(part => part.Value)];
        static int Same(IEnumerable<string> ours, IEnumerable<string> theirs) => ours.Zip(theirs).TakeWhile(both => both.First == both.Second).Count();
    }

    private static string MultiplyOut(Match product)
    {
        return $"{Factor("times")}{product.Groups["letter"]}+{Factor("times") * Factor("plus")}";

        int Factor(string name) => int.Parse(product.Groups[name].Value, CultureInfo.InvariantCulture);
    }

    /// <summary>One side with the letter's value in its place: 3x4 for 3n.</summary>
    private string WithValue(string side)
    {
        var text = Parts.Groups[side].Value;
        return Letter == "" ? text : Regex.Replace(text, $"(?<=[0-9)]){Letter}", $"x{Letter}").Replace(Letter, Value);
    }

    /// <summary>The sum as it stands before its last step: 16+2 for 4x2^2+2.</summary>
    private static string LastStep(string sum)
    {
        sum = UnwrittenTimes().Replace(sum, "x");
        foreach (var kind in new[] { Bracket(), Power(), Times() })
        {
            // A number below zero keeps its brackets: (3-5)^2 isn't -2^2.
            var next = kind.Replace(sum, part => Arithmetic.Evaluate(part.Value) is var value && value < 0 ? $"({value})" : $"{value}");
            if (IsNumber(next))
                break;
            sum = next;
        }
        return sum;
    }

    private static bool IsNumber(string side) => int.TryParse(side, CultureInfo.InvariantCulture, out _);

    private Simplest? Work(string side) => WithValue(side) is { Length: > 0 } sum ? Simplest.Of(sum) : null;

    [GeneratedRegex(@"^((?<letter>[a-wyz])=(?<value>[0-9]+)\n)?(?<left>[^=<>\n]+)(?<sign>[=<>])(?<right>[^=<>\n]+)$", RegexOptions.ExplicitCapture)]
    private static partial Regex Pattern();

    [GeneratedRegex(@"(?<=^|[+=])(?<times>[0-9]+)\((?<letter>[a-wyz])\+(?<plus>[0-9]+)\)", RegexOptions.ExplicitCapture)]
    private static partial Regex Product();

    /// <summary>In a written expression: a term with its sign. What a bracket is multiplied by is none.</summary>
    [GeneratedRegex(@"([+−]\s)?([0-9]*\[i](?<letter>[a-z])\[/i]|[0-9]+(?![0-9([]))", RegexOptions.ExplicitCapture)]
    private static partial Regex Term();

    /// <summary>A written line.</summary>
    [GeneratedRegex(@"(?<left>[^=<>≠\n]+)(?<sign>\s[=<>≠]\s)(?<right>[^\n]+)")]
    private static partial Regex TwoSides();

    [GeneratedRegex(@"(?<=[0-9)])(?=\()")]
    private static partial Regex UnwrittenTimes();

    [GeneratedRegex(@"\([^()]+\)")]
    private static partial Regex Bracket();

    [GeneratedRegex(@"[0-9.]+\^[0-9]+")]
    private static partial Regex Power();

    [GeneratedRegex(@"[0-9.]+([x÷/][0-9.]+)+", RegexOptions.ExplicitCapture)]
    private static partial Regex Times();
}
