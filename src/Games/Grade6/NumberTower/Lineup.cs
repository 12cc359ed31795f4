using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Who stands where on a number line, as it was sent.</summary>
/// <param name="Labels">Of the line, from the left.</param>
/// <param name="Values">Where somebody stands. Each has a button, in this order.</param>
public sealed record Lineup(IReadOnlyList<string> Labels, IReadOnlyList<string> Values)
{
    public const string More = "Which is @ more than #?", Less = "Which is @ less than #?";

    public const int Places = 7, MostValues = 4;

    /// <summary>Throws over a question that no button answers; the host then says a kind word and leads back.</summary>
    public static Lineup Read(ResponseQuestion_P75_New record)
    {
        var labels = (record.questionparam_5 ?? "").Split(',');
        var values = (record.question ?? "").Split(',');
        return labels.Length >= Places && values.Length <= MostValues
            && values.All(labels[..Places].Contains) && values.Contains(record.answer)
            ? new(labels[..Places], values)
            : throw new FormatException($"Question {record.id} is answered by nobody on its line");
    }

    public int PlaceOf(string value) => Labels.ToList().IndexOf(value);

    /// <summary>
    /// What a value has to do with the question: "−4 + 24 = 20", or the value alone. A wrong one stands behind ≠, or is struck out.
    /// </summary>
    public static string Tell(ResponseQuestion_P75_New record, string value)
    {
        var isRight = value == record.answer;
        var shown = Sums.Write(value);
        return record.questionparam_1 switch
        {
            More => Sum('+'),
            Less => Sum('-'),
            _ => isRight ? shown : Tint.Red.Lower.StrikeOut(shown),
        };

        string Sum(char sign) => Sums.Write($"{record.questionparam_3}{sign}{record.questionparam_2}{(isRight ? "=" : "!=")}{value}");
    }

    /// <summary>A "#" is filled only where there is an "@" too.</summary>
    public static string Fill(string text, string? first, string? second) => !text.Contains('@') ? text
        : text.Contains('#') ? text.Replace("@", Signed(first)).Replace("#", Signed(second))
        : text.Replace("@", Signed(first));

    private static string Signed(string? value) => (value ?? "").Replace('-', '−');
}
