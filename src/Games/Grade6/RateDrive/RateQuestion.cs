using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>What the ship can be given, in the order of its buttons.</summary>
public enum ShipResource { Energy, Time, Fuel }

/// <summary>How much of one resource takes the ship to its target at this rate. Time is in seconds.</summary>
public sealed record RateQuestion(string Rate, string Target, ShipResource Needed, int Amount) : IQuestion<ResponseQuestion_P216>
{
    public const int MostUnits = 30, Minute = 60, Hour = 60 * Minute;

    /// <summary>From this level on no picture tells what is needed.</summary>
    public const int NamelessLevel = 5;

    /// <summary>The questions that come with the game.</summary>
    public static IReadOnlyList<RateQuestion> BuiltIn { get; } =
    [
        new("14 km/fuel", "28 km", ShipResource.Fuel, 2),
        new("3 km/energy", "42 km", ShipResource.Energy, 14),
        new("6 km/4 sec", "18 km", ShipResource.Time, 12),
        new("7 energy/20 sec", "49 energy", ShipResource.Time, 140),
        new("9 energy/20 sec", "45 energy", ShipResource.Time, 100),
    ];

    /// <summary>Throws over a question that the ship's controls can't answer.</summary>
    public static RateQuestion Read(ResponseQuestion_P216 record)
    {
        ShipResource? needed = record.answer_type switch
        {
            "E" or "energy" => ShipResource.Energy,
            "T" or "time" => ShipResource.Time,
            "F" or "fuel" => ShipResource.Fuel,
            _ => null,
        };
        return needed is { } resource && int.TryParse(record.answer, CultureInfo.InvariantCulture, out var amount)
            && amount >= 0 && amount <= MostOf(resource)
                ? new(record.question_rate ?? "", record.question_target ?? "", resource, amount)
                : throw new FormatException($"Question {record.id} has no answer on the ship's controls");
    }

    public static int MostOf(ShipResource resource) => resource == ShipResource.Time ? Hour - 1 : MostUnits;

    /// <summary>What a child may choose from: at first only the right one, at level 4 one of two, then any.</summary>
    public static ShipResource[] Offered(int level, ShipResource needed) => (level, needed) switch
    {
        ( <= 3, _) => [needed],
        (4, ShipResource.Energy) => [ShipResource.Energy, ShipResource.Fuel],
        (4, ShipResource.Time) => [ShipResource.Energy, ShipResource.Time],
        (4, _) => [ShipResource.Time, ShipResource.Fuel],
        _ => [ShipResource.Energy, ShipResource.Time, ShipResource.Fuel],
    };

    /// <summary>So much of the right amount: 1 is all of it.</summary>
    public float ShareOf(int amount) => (float)amount / Math.Max(1, Amount);

    /// <summary>How far this share of the right amount takes the ship, such as "16.5 km"; empty where the target isn't written so.</summary>
    public string Reach(float share) => RateWorking.ReadAmount(Target) is var (way, unit)
        ? string.Create(CultureInfo.InvariantCulture, $"{way * share:0.##} {unit}")
        : "";

    public ResponseQuestion_P216 ToRecord() => new()
    {
        difficulty = "1", question_rate = Rate, question_target = Target, answer = $"{Amount}",
        answer_type = $"{Needed}".ToLowerInvariant(),
    };
}
