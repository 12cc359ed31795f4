using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>A planet says which minutes and which names a level has; the hour is any from 1 to 12.</summary>
public abstract class NamedTimeQuestions(MachineRules rules) : QuestionMaker<NamedTime>
{
    protected static readonly Naming[] Words = [Naming.Words, Naming.Plain], FiguresOrWords = [Naming.Am, Naming.Words];

    protected abstract (int MinuteStep, Naming[] Namings) Level(int level);

    protected sealed override NamedTime Make(int level, Random random)
    {
        var (step, namings) = Level(level);
        var time = new ClockTime(random.Between(1, 12), step * random.Next(60 / step));
        return new(time, ByDay(random.Pick(namings), time));
    }

    /// <summary>Figures with "a.m." or "p.m." as the sun has it, and no hour "in the morning" that is still night.</summary>
    private static Naming ByDay(Naming naming, ClockTime time)
    {
        if (naming == Naming.Am || !NamedTime.HasWords(time.Minute))
            return NamedTime.IsMorning(time) ? Naming.Am : Naming.Pm;
        return (naming, time) is (Naming.Plain, { Hour: < NamedTime.Dawn, Minute: 0 }) ? Naming.Words : naming;
    }

    protected sealed override IReadOnlyList<string> Choices(NamedTime question, int level, Random random) =>
        [.. rules.Deal(question.Time, level, random).Times.Select(time => $"{time}")];
}

/// <summary>Whole hours, then half hours, then in words too. At level 4 the clocks stand askew, at 5 they spin and all is in words.</summary>
[QuestionsFor("145", "Rururiv Iviz", "Telling time, analog", Emblem = "clock")]
public sealed class TellingTimeQuestions() : NamedTimeQuestions(MachineRules.TellingTime)
{
    protected override (int, Naming[]) Level(int level) =>
        level switch { 1 => (60, [Naming.Short, Naming.Am]), 2 => (30, [Naming.Am]), 3 or 4 => (30, FiguresOrWords), _ => (30, Words) };
}

/// <summary>
/// "Six O'Clock"; then also "Six in the Morning"; then half hours. Levels 4 and 5 are 2 and 3 upside down. Never a numeral: it would
/// stand on the right clock.
/// </summary>
[Meant("different questions", "there are twelve whole hours")]
[QuestionsFor("146", "Digital Time", "Telling time, digital", Emblem = "locomotive")]
public sealed class DigitalTimeQuestions() : NamedTimeQuestions(MachineRules.DigitalTime)
{
    protected override (int, Naming[]) Level(int level) =>
        level switch { 1 => (60, [Naming.Words]), 2 or 4 => (60, Words), _ => (30, Words) };
}

/// <summary>Whole hours, half hours, five minutes; then with quarters in words, on clocks that stand askew and at last spin.</summary>
[QuestionsFor("149", "Diza Vera", "Telling time, analog", Emblem = "sailboat")]
public sealed class TickTockQuestions() : NamedTimeQuestions(MachineRules.TickTock)
{
    public override int QuestionsPerGame => TapClockGame.RaceLength;

    protected override (int, Naming[]) Level(int level) => level switch
    {
        1 => (60, [Naming.Short, Naming.Am]),
        2 => (30, FiguresOrWords),
        3 => (5, [Naming.Am]),
        _ => (5, FiguresOrWords),
    };
}

/// <summary>All clocks stand askew: two at whole hours, three at half hours, three with more names, then four, at last spinning.</summary>
[QuestionsFor("151", "Time Out", "Telling time, analog", Emblem = "alarm-clock")]
public sealed class TimeOutQuestions() : NamedTimeQuestions(MachineRules.TimeOut)
{
    public override int QuestionsPerGame => TapClockGame.RaceLength;

    protected override (int, Naming[]) Level(int level) => level switch
    {
        1 => (60, [Naming.Short, Naming.Am]),
        2 => (30, [Naming.Am]),
        3 => (60, [Naming.Short, .. Words]),
        4 => (30, FiguresOrWords),
        _ => (30, Words),
    };
}
