using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>What is asked about an expression or a part of it.</summary>
/// <param name="Asks">The key of the question's text.</param>
public sealed partial record PartQuestion(string Asks, string Expression, string Answer, IReadOnlyList<string> Choices)
    : IQuestion<ResponseQuestion_P326>
{
    public const string Whole = "326_ASK_WHOLE", Brackets = "326_ASK_BRACKETS", Terms = "326_ASK_TERMS", Constant = "326_ASK_CONSTANT",
        Exponent = "326_ASK_EXPONENT", CoefficientOfX = "326_ASK_COEFFICIENT_X", CoefficientOfY = "326_ASK_COEFFICIENT_Y";

    public const string Sum = "sum", Difference = "difference", Product = "product", Quotient = "quotient";

    public static readonly IReadOnlyList<string> Operations = [Sum, Difference, Product, Quotient];

    /// <exception cref="FormatException">No asteroid would carry the answer.</exception>
    public static PartQuestion Read(ResponseQuestion_P326 record)
    {
        var expression = (record.qVar ?? "").Replace('[', '{').Replace(']', '}');
        var question = new PartQuestion(
            record.question ?? "", expression, record.answer ?? "", [.. record.options.OfType<string>().Where(option => option != "")]);
        return question.Choices.Count >= 3 && question.Choices.Contains(question.Answer) ? question
            : throw new FormatException($"Question {record.id} has no asteroid for \"{record.answer}\"");
    }

    public ResponseQuestion_P326 ToRecord() => new()
    {
        question = Asks, qVar = Expression, answer = Answer, options = [.. Choices],
    };

    public static bool IsNumber(string choice) => int.TryParse(choice, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    /// <summary>The expression with "?" for the number that was asked for, where it stands there once; else the expression.</summary>
    public string Marked => Asks != Terms && IsNumber(Answer) && Number().Matches(Expression).Count(found => found.Value == Answer) == 1
        ? Number().Replace(Expression, found => found.Value == Answer ? "?" : found.Value) : Expression;

    /// <summary>As a label shows it when it is solved: the number that was asked for stands out, or each term has its own colour.</summary>
    public string Solved => Asks == Terms ? string.Join(' ', SplitTerms().Select(ColourTerm)) : Sums.Write(Marked, Answer);

    /// <summary>What such an operation looks like. Empty where the solved expression says it all.</summary>
    public string Reason => Answer switch
    {
        Sum => "a+b",
        Difference => "a-b",
        Product => "a*b",
        Quotient => "a / b",
        _ => "",
    };

    /// <summary>
    /// The expression has a bracket that a child may take for several terms. The panel then says that it belongs to one.
    /// </summary>
    public bool HasBracketTerm => Asks == Terms && Expression.Contains('(');

    private static string ColourTerm(string term, int number)
    {
        string[] colors = ["orange", "blue", "pink", "teal"];
        var (sign, rest) = number == 0 ? ("", term) : term[0] == '-' ? ("− ", term[1..]) : ("+ ", term);
        return $"{sign}[{colors[number % colors.Length]}]{Sums.Write(rest)}[-]";
    }

    /// <summary>The terms: what is added or subtracted outside all brackets. A subtracted one keeps its minus.</summary>
    public IReadOnlyList<string> SplitTerms()
    {
        var (terms, depth) = (new List<string> { "" }, 0);
        foreach (var sign in Expression)
        {
            depth += sign switch { '(' or '{' => 1, ')' or '}' => -1, _ => 0 };
            if (depth == 0 && sign is '+' or '-' && terms[^1] != "")
                terms.Add("");
            if (depth > 0 || sign != '+')
                terms[^1] += sign;
        }
        return terms;
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
