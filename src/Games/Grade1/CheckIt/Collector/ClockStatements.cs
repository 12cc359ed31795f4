using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>
/// Level 1 reads full hours on both kinds of clock and tells them from their mirror image, level 2 from the hour beside them.
/// Level 3 brings half hours. From level 4 there are only dials, whose hour hand is read one too far; at level 5 the two hands
/// are also taken for each other, and half of the statements tell what the clock will read in half an hour.
/// </summary>
[QuestionsFor("147", "Time Corrector", "Telling time", Emblem = "clock")]
[QuestionsFor("148", "Quick Time Corrector", "Telling time", Emblem = "stopwatch")]
public sealed class ClockStatements : StatementMaker
{
    private const int Hour = 60, Half = 30;

    protected override ResponseQuestion_CorrectCollector_New Make(int level, bool isTrue, Random random)
    {
        var isHalf = level >= 3 && random.Next(level) > 0;
        var said = new ClockTime(random.Between(1, 12), isHalf ? Half : 0);
        var kind = level <= 3 && random.Next(level + 1) == 0 ? CollectorRules.Digital : CollectorRules.Analog;
        if (level == 5 && random.Next(2) == 0)
            return CollectorRules.About(isTrue ? said : said.Plus(random.Pick([Half, Hour, -Hour])).OnDial, kind, Facts.Soon(said), isTrue);
        var text = Facts.Reading(said, asDigits: level >= 4 && random.Next(2) == 0);
        return CollectorRules.About(isTrue ? said : Mistaken(said, level, random).OnDial, kind, text, isTrue);
    }

    /// <summary>A time that a child might take for the one that is said.</summary>
    private static ClockTime Mistaken(ClockTime said, int level, Random random) => (level, said) switch
    {
        (1, (6 or 12, _)) => said.Plus(6 * Hour),
        (1, _) => said with { Hour = 12 - said.Hour },
        (2, _) => said.Plus(random.Pick([-Hour, Hour])),
        (3, _) => random.Pick([said with { Minute = Half - said.Minute }, said.Plus(random.Pick([-Hour, Hour]))]),
        (5, (6, 0)) => new(12, Half),
        (5, (12, Half)) => new(6, 0),
        (5, _) => said.Plus(random.Pick([-Hour, -Hour, Hour, -Half])),
        _ => said.Plus(said.Minute == Half ? -Hour : random.Pick([Half, Hour])),
    };
}
