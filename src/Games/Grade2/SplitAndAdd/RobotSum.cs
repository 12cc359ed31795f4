using System.Globalization;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>What a question leaves open.</summary>
public enum Missing { Total, Tens, Ones }

/// <summary>Robots that are split by place value and put together again.</summary>
/// <param name="Numbers">What the robots read, each of them in play.</param>
public sealed record RobotSum(IReadOnlyList<int> Numbers, Missing Missing)
{
    public const int MostRobots = 4;

    /// <summary>From this total on it takes a wheel for the hundreds too.</summary>
    private const int ThreeWheels = 99;

    public int Tens => Numbers.Sum(BodyOf);

    public int Ones => Numbers.Sum(HeadOf);

    public int Total => Numbers.Sum();

    public int Answer => Missing switch { Missing.Tens => Tens, Missing.Ones => Ones, _ => Total };

    public int Wheels => Missing == Missing.Tens || Missing == Missing.Total && Total >= ThreeWheels ? 3 : 2;

    /// <summary>"60+6=?", or with the tens or the ones to be found.</summary>
    public string Statement => Missing switch
    {
        Missing.Tens => $"?+{Ones}={Total}",
        Missing.Ones => $"{Tens}+?={Total}",
        _ => $"{Tens}+{Ones}=?",
    };

    public string Solution => $"{Tens}+{Ones}={Total}";

    public static int RobotsAt(int level) => Math.Min(level + 1, MostRobots);

    public static RobotSum Read(ResponseQuestion_P201 record, int level) => new(
        [.. record.question_options.Take(RobotsAt(level)).Select(option => int.Parse(option ?? "", CultureInfo.InvariantCulture))],
        level switch { 4 => Missing.Tens, 5 => Missing.Ones, _ => Missing.Total });

    /// <summary>What body and head of a split robot tell.</summary>
    public (string Body, string Head) PartsOf(int number) =>
        (Missing == Missing.Tens ? "?" : $"{BodyOf(number)}", Missing == Missing.Ones ? "?" : $"{HeadOf(number)}");

    /// <summary>The ones of a number below 100; of a longer one, all but the hundreds.</summary>
    public static int HeadOf(int number) => number < 100 ? number % 10 : number % 100;

    public static int BodyOf(int number) => number - HeadOf(number);
}
