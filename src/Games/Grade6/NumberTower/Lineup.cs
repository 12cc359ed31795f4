using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Who stands where on a number line, as it was sent.</summary>
/// <param name="Labels">Of the line, from the left.</param>
/// <param name="Values">Where somebody stands. Each has a button, in this order.</param>
public sealed record Lineup(IReadOnlyList<string> Labels, IReadOnlyList<string> Values)
{
    /// <summary>What may be asked, as terms.</summary>
    public const string
        More = "Which is @ more than #?", Less = "Which is @ less than #?", Opposite = "Which is the opposite of @?",
        Between = "Which is between @ and #?", Furthest = "Which is furthest from 0?", Closest = "Which is closest to 0?";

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
    /// Why a value is right: "−4 + 24 = 20", "−(−3) = 3", "−10 &lt; −5 &lt; 0", or "|−40| > |30|", which compares it with the next best one. A
    /// wrong value stands behind ≠, or all is struck out.
    /// </summary>
    public static string Tell(ResponseQuestion_P75_New record, string value)
    {
        var isRight = value == record.answer;
        var (first, second) = (record.questionparam_2, record.questionparam_3);
        var others = (record.question ?? "").Split(',').Where(other => other != value && int.TryParse(other, out var _));
        return record.questionparam_1 switch
        {
            More => Sum($"{second}+{first}"),
            Less => Sum($"{second}-{first}"),
            Opposite => Sum($"-({first})"),
            Between => Claim($"{first}<{value}<{second}"),
            Furthest when others.MaxBy(FromZero) is { } next => Claim($"|{value}|>|{next}|"),
            Closest when others.MinBy(FromZero) is { } next => Claim($"|{value}|<|{next}|"),
            _ => Claim(value),
        };

        string Sum(string sum) => Sums.Write($"{sum}{(isRight ? "=" : "!=")}{value}");
        string Claim(string claim) => isRight ? Sums.Write(claim) : Tint.Red.Lower.StrikeOut(Sums.Write(claim));
        static int FromZero(string number) => Math.Abs(int.Parse(number));
    }

    /// <summary>"+24" or "−24" where one is to count from a number, else empty.</summary>
    public static string Distance(ResponseQuestion_P75_New record) => record.questionparam_1 switch
    {
        More => $"+{record.questionparam_2}",
        Less => $"−{record.questionparam_2}",
        _ => "",
    };

    /// <summary>A "#" is filled only where there is an "@" too.</summary>
    public static string Fill(string text, string? first, string? second) => !text.Contains('@') ? text
        : text.Contains('#') ? text.Replace("@", Signed(first)).Replace("#", Signed(second))
        : text.Replace("@", Signed(first));

    private static string Signed(string? value) => (value ?? "").Replace('-', '−');
}
