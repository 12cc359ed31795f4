using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Core;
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

    /// <summary>A number as it stands, a word in the player's language.</summary>
    public static string TextOf(string choice) =>
        IsNumber(choice) ? Sums.Write(choice) : GameSetting.GetLocalizedString("326_" + choice.ToUpperInvariant());

    /// <summary>The expression with "?" for the number that was asked for, where it stands there once; else the expression.</summary>
    public string Marked => AsksForNumber && Number().Matches(Expression).Count(found => found.Value == Answer) == 1
        ? Number().Replace(Expression, found => found.Value == Answer ? "?" : found.Value) : Expression;

    /// <summary>
    /// As a label shows it when it is solved: the number that was asked for stands out, or each term or operand has its own colour.
    /// </summary>
    public string Solved
    {
        get
        {
            if (AsksForNumber)
                return Sums.Write(Marked, Answer);
            return Sums.Write(Expression.Replace(AskedPart, "?")).Replace(Sums.Write("?"), Colour());
        }
    }

    /// <summary>
    /// The operation that was asked for, with its sign, as in 6 × c for 6c, in the colours of the solved expression. Or what the number
    /// that was asked for means.
    /// </summary>
    public string Reason => !IsNumber(Answer) ? Example(Answer) : Asks switch
    {
        Constant => Localiser.Translate("A constant has no letter"),
        CoefficientOfX => ReasonOfCoefficient("x"),
        CoefficientOfY => ReasonOfCoefficient("y"),
        Exponent when Power().Matches(Expression).FirstOrDefault(power => power.Value[2..] == Answer)?.Value is { } power =>
            Sums.Write($"{power}={string.Join('*', Enumerable.Repeat(power[..1], int.Parse(Answer, CultureInfo.InvariantCulture)))}"),
        Terms => ReasonOfTerms,
        _ => "",
    };

    /// <summary>
    /// The reason below the solved expression. There 6 × c says more than 6c, but 6 + r says nothing new: so the word itself is explained.
    /// </summary>
    public string PanelReason => IsNumber(Answer) || !Solved.Contains(Reason) ? Reason : Answer switch
    {
        Sum => Localiser.Translate("Add to get a sum"),
        Difference => Localiser.Translate("Subtract to get a difference"),
        Product => Localiser.Translate("Multiply to get a product"),
        Quotient => Localiser.Translate("Divide to get a quotient"),
        _ => "",
    };

    /// <summary>What is asked for is a number that stands in the expression.</summary>
    public bool AsksForNumber => !AsksForTerms && IsNumber(Answer);

    public bool AsksForTerms => Asks == Terms;

    /// <summary>
    /// The question that a choice would answer: a wrong number belongs to another place in the expression. A wrong word belongs to none,
    /// so the question stays.
    /// </summary>
    public PartQuestion AnsweredBy(string choice) => AsksForNumber && IsNumber(choice) && choice != Answer
        ? this with { Answer = choice, Asks = PlaceOf(choice) } : this;

    /// <summary>
    /// What a wrong choice is called, and in colours what that looks like: "Product" and 6 × r for 6 + r, "Constant" and 11. It looks like
    /// nothing where the expression has no such number. A wrong number of terms has no name: it is struck out.
    /// </summary>
    public (string Name, string Look) Explain(string choice)
    {
        if (!IsNumber(choice))
            return (TextOf(choice), Example(choice));
        if (AsksForTerms)
            return ("", Tint.Red.Lower.StrikeOut(NumberOfTerms(choice)));
        var answered = AnsweredBy(choice);
        var name = Localiser.Translate(answered.Asks switch { Constant => "Constant", Exponent => "Exponent", _ => "Coefficient" });
        return (name, answered.Reason == "" ? "" : $"[pink]{choice}[-]");
    }

    /// <summary>What the question is about: all, or what stands in the brackets.</summary>
    private string AskedPart => Asks == Brackets && InBrackets().Match(Expression) is { Success: true } found ? found.Value : Expression;

    private string PlaceOf(string number) =>
        SplitTerms(Expression).Contains(number) ? Constant
        : TermWith(number + "x") is not null ? CoefficientOfX
        : TermWith(number + "y") is not null ? CoefficientOfY
        : Exponent;

    /// <summary>The shortest, so 2x and not 2x^3 where there are both.</summary>
    private string? TermWith(string start) =>
        SplitTerms(Expression).Where(term => term.StartsWith(start, StringComparison.Ordinal)).MinBy(term => term.Length);

    private string ReasonOfCoefficient(string letter)
    {
        var power = TermWith(Answer + letter)?[Answer.Length..] ?? letter;
        return Sums.Write($"{Answer}{power}=?*{power}", Answer);
    }

    /// <summary>
    /// A child may take what stands in brackets for several terms. So the first product with brackets is shown as one piece, 9 × ( … ), in
    /// the colour of its frame.
    /// </summary>
    private string ReasonOfTerms
    {
        get
        {
            var pieces = SplitTerms(Expression).Select((term, number) =>
                (Text: BeforeBracket().Replace(Bracket().Replace(SplitSign(term, number).Term, "( … )"), "*"), Number: number));
            return pieces.FirstOrDefault(piece => piece.Text.Contains("*(") && !piece.Text.Contains('/')) is { Text: { } product, Number: var place }
                ? Localiser.Translate("{0} is one term", Colour(place, product)) : NumberOfTerms(Answer);
        }
    }

    private static string NumberOfTerms(string count) => Localiser.Translate(count == "1" ? "1 term" : "{0} terms", count);

    /// <summary>The parts that the asked operation joins, joined by this one.</summary>
    private string Example(string operation) => operation switch
    {
        Product => Colour(" × "),
        _ when operation == Answer => Colour(),
        Sum => Colour(" + "),
        Difference => Colour(" − "),
        Quotient => Colour(" ÷ "),
        _ => "",
    };

    private static string Colour(int number, string part) =>
        $"[{new[] { "orange", "blue", "pink", "teal" }[number % 4]}]{Sums.Write(part)}[-]";

    /// <summary>Gives each term of the asked part its colour, or each of the two that are multiplied or divided.</summary>
    /// <param name="sign">Stands between them in place of their own.</param>
    private string Colour(string? sign = null)
    {
        (string Sign, string Part)[] parts = Answer switch
        {
            Product when Factors().Match(AskedPart) is { Success: true, Groups: var factors } =>
                [("", factors["one"].Value), (factors["sign"].Success ? " × " : "", factors["other"].Value)],
            Quotient => [.. AskedPart.Split(" / ").Select(part => (" ÷ ", part))],
            _ => [.. SplitTerms(AskedPart).Select(SplitSign)],
        };
        return string.Concat(parts.Select((part, number) => (number == 0 ? "" : sign ?? part.Sign) + Colour(number, part.Part)));
    }

    /// <summary>The terms: what is added or subtracted outside all brackets. A subtracted one keeps its minus.</summary>
    public static IReadOnlyList<string> SplitTerms(string expression)
    {
        var (terms, depth) = (new List<string> { "" }, 0);
        foreach (var sign in expression)
        {
            depth += sign switch { '(' or '{' => 1, ')' or '}' => -1, _ => 0 };
            if (depth == 0 && sign is '+' or '-' && terms[^1] != "")
                terms.Add("");
            if (depth > 0 || sign != '+')
                terms[^1] += sign;
        }
        return terms;
    }

    /// <summary>What stands before a term of <see cref="SplitTerms"/>, and the term without it. The first one keeps its minus.</summary>
    public static (string Sign, string Term) SplitSign(string term, int number) =>
        number == 0 ? ("", term) : term[0] == '-' ? (" − ", term[1..]) : (" + ", term);

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    [GeneratedRegex(@"[a-z]\^\d+")]
    private static partial Regex Power();

    [GeneratedRegex(@"(?<=[({]).+(?=[)}])")]
    private static partial Regex InBrackets();

    [GeneratedRegex(@"[({][^)}]*[)}]")]
    private static partial Regex Bracket();

    [GeneratedRegex(@"(?<=[\w)])(?=\()")]
    private static partial Regex BeforeBracket();

    /// <summary>A number, a letter or a bracket, and what it is multiplied by.</summary>
    [GeneratedRegex(@"^(?<one>\d+|[a-z]|[({][^)}]+[)}])(?<sign>\*)?(?<other>.+)$")]
    private static partial Regex Factors();
}
