using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>
/// Numbers are added or taken away. First nothing is carried or borrowed, then once; whole rows need it once or twice. From level
/// 4 on all twelve digits come in pieces, and it is needed twice, at last three times.
/// </summary>
[QuestionsFor(ParkingScene.Planet, "Airship Parking", "4-digit numbers", Emblem = "parachute")]
public sealed class ParkingQuestions : QuestionMaker<Equation>
{
    private const int Least = 1000, Most = 9999;

    protected override Equation Make(int level, Random random)
    {
        var (fewest, most) = level switch { 1 => (0, 0), 2 => (1, 1), 3 => (1, 2), 4 => (2, 2), _ => (3, 3) };
        var (one, other) = random.Until(
            dice => (One: dice.Between(Least, Most - Least), Other: dice.Between(Least, Most - Least)),
            pair => pair.One + pair.Other <= Most && Carried(pair.One, pair.Other) is var carried && carried >= fewest && carried <= most);
        var sum = one + other;
        return random.Next(2) == 0 ? new($"{one}{other}{sum}", '+') : new($"{sum}{one}{other}", '-');
    }

    /// <summary>How often a ten is carried: each time the sum has 9 less in its digits. Taking away borrows as often.</summary>
    public static int Carried(int one, int other)
    {
        static int Digits(int number) => $"{number}".Sum(static digit => digit - '0');
        return (Digits(one) + Digits(other) - Digits(one + other)) / 9;
    }
}
