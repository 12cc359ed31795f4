using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>
/// Digital clocks: minutes after a whole hour, then up to two hours after a half hour too, on a clock that counts to 24.
/// The same two steps on a dial. At last from any minute into the next hour.
/// </summary>
[QuestionsFor("235", "Time's Up", "Elapsed time", Emblem = "sauropod")]
public sealed class TimesUpQuestions : QuestionMaker<ElapsedTime>
{
    protected override ElapsedTime Make(int level, Random random)
    {
        var dayHalf = level is 1 or 5 ? random.Pick(["am", "pm"]) : "";
        var (start, minutes) = random.Until(draw => Draw(level, draw), drawn => Fits(level, drawn.Start, drawn.Minutes));
        var end = start.Plus(minutes);
        return new(start, new(minutes / 60, minutes % 60), dayHalf, level == 2 ? end : end.OnDial);
    }

    protected override string Answer(ElapsedTime question) => $"{question.End.OnDial}";

    protected override IReadOnlyList<string> Choices(ElapsedTime question, int level, Random random) =>
        [.. question.Deal(random).Times.Select(time => $"{time.OnDial}")];

    private static (ClockTime Start, int Minutes) Draw(int level, Random random) => level switch
    {
        1 or 3 => (new(random.Between(1, 12), 0), random.Between(1, 59)),
        2 => (new(random.Between(1, 21), 30 * random.Next(2)), random.Between(1, 119)),
        4 => (new(random.Between(1, 12), 30 * random.Next(2)), random.Between(1, 119)),
        _ => (new(random.Between(1, 12), random.Between(1, 59)), random.Between(1, 59)),
    };

    /// <summary>
    /// The end keeps the start's "am" or "pm", so it may not pass twelve. Nobody says "1 hour and 0 minutes".
    /// Only a clock's first step can be answered by writing the minutes behind the start's hour.
    /// </summary>
    private static bool Fits(int level, ClockTime start, int minutes) => level switch
    {
        1 or 3 => true,
        2 or 4 => minutes != 60 && (start.Minute > 0 || minutes > 60),
        _ => start.Hour != 11 && start.Minute + minutes >= 60,
    };
}
