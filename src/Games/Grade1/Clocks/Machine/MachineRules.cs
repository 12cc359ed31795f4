using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>How a planet sets out its clocks at each level.</summary>
/// <param name="WrongMinuteStep">The minutes of the wrong clocks are multiples of this; 60 keeps them on the hour.</param>
/// <param name="Tilt">Degrees by which a clock stands askew.</param>
public sealed record MachineRules(Func<int, int> WrongMinuteStep, Func<int, Random, float> Tilt)
{
    /// <summary>About as fast as a second hand, so that each clock can be read while it turns.</summary>
    private const int SlowestSpin = 4, FastestSpin = 8;

    public static MachineRules TellingTime { get; } =
        new(level => level switch { 1 => 60, 2 => 30, _ => 5 }, (level, random) => level < 4 ? 0 : AnyAngle(random));

    public static MachineRules DigitalTime { get; } =
        new(level => level is 3 or 5 ? 30 : 60, (level, _) => level < 4 ? 0 : 180) { IsDigital = true };

    public static MachineRules TickTock => TellingTime;

    public static MachineRules TimeOut { get; } = new(
        level => level is 1 or 3 ? 60 : 30,
        (level, random) => level switch { 1 or 3 => 30 * random.Next(12), 2 or 4 => 15 * random.Next(24), _ => AnyAngle(random) })
    {
        Count = level => level switch { 2 or 3 => 3, 4 or 5 => 4, _ => 2 },
    };

    public bool IsDigital { get; private init; }

    public Func<int, int> Count { get; private init; } = _ => ClockDeal.Most;

    public ClockDeal Deal(ClockTime right, int level, Random random)
    {
        var step = WrongMinuteStep(level);
        var mistakes = step < 60 && right.Minute % step == 0 ? ClockDeal.Mistakes(right, Misread(right.Minute, random), 12, random) : [];
        return ClockDeal.Of(right, Count(level), random, draw => new(draw.Between(1, 12), step * draw.Next(60 / step)), mistakes);
    }

    /// <summary>Degrees a second, either way round.</summary>
    public float Spin(int level, Random random) =>
        level < 5 || IsDigital ? 0 : random.Pick([-1, 1]) * random.Between(SlowestSpin, FastestSpin);

    /// <summary>Whole and half hours are taken for each other. Other minutes are counted the wrong way round, or one number off.</summary>
    private static int Misread(int minute, Random random) => minute % 30 == 0
        ? 30 - minute
        : random.Until(draw => draw.Pick([60 - minute, minute - 5, minute + 5]), misread => misread % 30 != 0);

    private static float AnyAngle(Random random) => 360 * random.NextSingle();
}
