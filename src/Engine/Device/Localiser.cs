using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tolvik.Engine;

/// <summary>
/// Texts in the language chosen. A term is the English text itself; the others stand in tables of the packed content,
/// "terms/zh-CN" and the like, and only languages with a table are offered. Where one English text has two translations, a
/// context tells them apart: "Add##recipe". A term may also be a key, such as "326_SUM", whose text stands in "terms/en-us".
/// </summary>
public static partial class Localiser
{
    /// <summary>The language of the terms: it is always there.</summary>
    public const string TermLanguage = "en-us";

    private const string Folder = "terms";
    private const string BeforeContext = "##";

    private static readonly Shared<string> Chosen = new(() => "");
    private static readonly Shared<Dictionary<string, Dictionary<string, string>>> Tables = new(() => []);
    private static readonly Shared<Handlers> Changed = new(() => new());

    /// <summary>Codes such as "en-us"; content that is opened later may bring more.</summary>
    public static IReadOnlyList<string> Languages =>
        [.. Resources.Names(Folder).Select(name => name[(Folder.Length + 1)..]).Append(TermLanguage).Distinct()];

    /// <summary>Empty until one was chosen. Setting one that isn't offered does nothing.</summary>
    public static string Language
    {
        get => Chosen.Value;
        set
        {
            if (value == Chosen.Value || !Has(value))
                return;
            Chosen.Value = value;
            Changed.Value.Call();
        }
    }

    public static Handlers LanguageChanged => Changed.Value;

    public static bool Has(string language) => Languages.Contains(language);

    /// <summary>The text of a term in the language chosen; empty where the table lacks it.</summary>
    public static string Text(string term) => Chosen.Value == "" ? "" : Table(Chosen.Value).GetValueOrDefault(term, "");

    /// <summary>The text of a term, or its English one where there is none: names and numbers stay as they are.</summary>
    public static string Translate(string term) => Text(term) is { Length: > 0 } text ? text : English(term);

    /// <summary>The translated term, with these values in place of {0}, {1} and so on.</summary>
    public static string Translate(string term, params object[] values) => string.Format(CultureInfo.InvariantCulture, Translate(term), values);

    /// <summary>Translates a text that code puts together: the term of $"{name} is missing" is "{0} is missing", and such a text may stand in another.</summary>
    public static string TranslateAround(FormattableString text) =>
        Translate(text.Format, [.. text.GetArguments().Select(value => value is FormattableString inner ? TranslateAround(inner) : value ?? "")]);

    /// <summary>Translates a text with numbers in it: the term of "Add 3 and 4" is "Add {0} and {1}".</summary>
    public static string TranslateAroundNumbers(string text)
    {
        var place = 0;
        return Translate(Numbers().Replace(text, _ => $"{{{place++}}}"), [.. Numbers().Matches(text).Select(number => number.Value)]);
    }

    /// <summary>The text behind a key; else the term itself, without its context.</summary>
    public static string English(string term) =>
        Table(TermLanguage).GetValueOrDefault(term) ?? (term.IndexOf(BeforeContext, StringComparison.Ordinal) is > 0 and var end ? term[..end] : term);

    /// <summary>The term with this context where it has a text of its own there; else the term as it is.</summary>
    public static string InContext(string term, string context) =>
        $"{term}{BeforeContext}{context}" is var full && Table(TermLanguage).ContainsKey(full) ? full : term;

    private static Dictionary<string, string> Table(string language)
    {
        if (Tables.Value.TryGetValue(language, out var table))
            return table;
        try
        {
            // Most terms are English already: their own language may do without a table.
            var name = $"{Folder}/{language}";
            table = Resources.Names(Folder).Contains(name) && Resources.Text(name) is { } text ? JsonSerializer.Deserialize<Dictionary<string, string>>(text) : null;
        }
        catch (JsonException exception)
        {
            GameLog.Error($"The terms of {language} can't be read: {exception.Message}");
        }
        return Tables.Value[language] = table ?? [];
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Numbers();
}
