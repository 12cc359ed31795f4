using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>The number that the path starts with, and the one that it has to reach.</summary>
public sealed record PathQuestion(decimal Start, decimal Target) : IQuestion<ResponseQuestion>
{
    /// <summary>Throws over a target to which no way of the board leads.</summary>
    public static PathQuestion Read(ResponseQuestion record, PathBoard board)
    {
        var question = new PathQuestion(Operation.Read(record.question), Operation.Read(record.answer));
        return board.FindWay(question.Start, question.Target) is null
            ? throw new FormatException($"No way leads from {record.question} to {record.answer}")
            : question;
    }

    public ResponseQuestion ToRecord() => new() { question = Operation.Write(Start), answer = Operation.Write(Target) };
}

/// <summary>
/// A start number, and a target that the board can reach. Each change that the board can make is as likely as any other, however many
/// ways lead to it, so no way wins more often than the rest.
/// </summary>
public abstract class PathQuestions(string planet) : QuestionMaker<PathQuestion>
{
    private readonly PathBoard[] boards = [.. Enumerable.Range(1, 5).Select(level => PathBoard.Of(planet, level))];

    protected abstract decimal DrawStart(int level, Random random);

    /// <summary>Whether a child of this grade can be asked for it.</summary>
    protected abstract bool IsFit(decimal number);

    protected sealed override PathQuestion Make(int level, Random random)
    {
        var board = boards[level - 1];
        return random.Until(dice =>
        {
            var start = DrawStart(level, dice);
            return new PathQuestion(start, dice.Pick(board.Ways.Select(way => board.Reach(start, way)).Distinct().ToArray()));
        }, question => question.Target != question.Start && IsFit(question.Target));
    }

    /// <summary>What the number becomes, not the number itself: that is what a child has to find the way for.</summary>
    protected sealed override string Answer(PathQuestion question) => Operation.Write(question.Target);
}

/// <summary>
/// Whole numbers. Level 1 is one step from a round number; levels 2 and 3 are three steps, first from one digit and noughts, then from
/// two digits; levels 4 and 5 are five steps, from two digits and from three.
/// </summary>
[QuestionsFor("247", "River Stones", "Times and divided by 10", Emblem = "monkey-face")]
public sealed class TensQuestions() : PathQuestions("247")
{
    protected override decimal DrawStart(int level, Random random) => level switch
    {
        1 => 10 * random.Between(1, 99),
        2 => 100 * random.Between(1, 30),
        3 => 100 * random.Between(31, 99),
        4 => 100 * random.Between(11, 99),
        _ => 100 * random.Between(101, 999),
    };

    protected override bool IsFit(decimal number) => number == decimal.Truncate(number) && number <= 1_000_000;
}

/// <summary>
/// Decimal numbers to thousandths. Level 1 is one step from tenths; levels 2 and 3 are three steps, from tenths and from hundredths;
/// levels 4 and 5 are five steps by powers of ten, up to the second and to the third.
/// </summary>
[QuestionsFor("255", "Ice Floe Path", "Powers of ten", Emblem = "penguin")]
public sealed class PowersQuestions() : PathQuestions("255")
{
    protected override decimal DrawStart(int level, Random random) => level switch
    {
        1 or 2 => random.Between(11, 99) / 10m,
        3 or 4 => random.Between(101, 999) / 100m,
        _ => random.Between(101, 999) / 10m,
    };

    protected override bool IsFit(decimal number) => number * 1000 == decimal.Truncate(number * 1000) && number < 1_000_000;
}

/// <summary>
/// Hundredths. Level 1 adds a tenth or a hundredth; level 2 adds three numbers, level 3 takes three away; level 4 adds five, and level 5
/// adds some and takes others away.
/// </summary>
[QuestionsFor("258", "Cookie Crossing", "Adding decimals", Emblem = "cookie")]
public sealed class HundredthsQuestions() : PathQuestions("258")
{
    protected override decimal DrawStart(int level, Random random) => level switch
    {
        1 => random.Between(1, 99) / 10m,
        2 => random.Between(1, 999) / 100m,
        // Large enough for what the steps take away.
        _ => random.Between(111, 999) / 100m,
    };

    protected override bool IsFit(decimal number) => number > 0;
}
