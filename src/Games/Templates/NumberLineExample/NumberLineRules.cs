using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>One question: a pet hides below <paramref name="Number"/> on a ruler from 0 to <paramref name="Total"/>.</summary>
public sealed record Rescue(int Number, int Total = 10, int RulerType = 1) : IQuestion<ResponseQuestion_Example>
{
    private const int LongestRuler = 100;

    /// <summary>Every so many marks bear a number.</summary>
    public int NumberEvery => RulerType switch { 1 => 1, 2 => 2, 3 => 5, _ => 10 };

    /// <summary>Throws over a question that the ruler can't answer; the host then says a kind word and leads back.</summary>
    public static Rescue Read(ResponseQuestion_Example record) =>
        record.option_until_total is >= 1 and <= LongestRuler and var total
        && int.TryParse(record.answer, out var number) && number >= 0 && number <= total
            ? new(number, (int)total, int.TryParse(record.ruler_type, out var type) ? type : 1)
            : throw new FormatException($"Question {record.id} has no answer on its ruler");

    public ResponseQuestion_Example ToRecord() => new()
    {
        question = $"{Number}", answer = $"{Number}", difficulty = "1",
        option_from = "0", option_until_total = Total, ruler_type = $"{RulerType}",
    };

    public bool IsAt(int mark) => mark == Number;
}
