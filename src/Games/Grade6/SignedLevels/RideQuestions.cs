using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SignedLevels;

/// <summary>
/// Levels 1 and 2 go up and down by ones and by fives. From level 3 on the way crosses 0: in tens, then through buildings without a 0, in
/// fours and at last in fifteens.
/// </summary>
[QuestionsFor(LevelScene.Planet, "Teleport Tower", "Above and below zero", Emblem = "mountain")]
public sealed class RideQuestions : QuestionMaker<Ride>
{
    private const int Furthest = 3;

    protected override Ride Make(int level, Random random)
    {
        var (step, tops) = level switch
        {
            1 => (1, new[] { 2 }),
            2 => (5, [10]),
            3 => (10, [10, 20, 30]),
            4 => (4, [6, 10]),
            _ => (15, [20, 35]),
        };
        var (building, top, answer) = ((Building)random.Between(1, 3), random.Pick(tops), random.Next(Ride.Levels));
        // The answer comes first, so that no level is likelier than the others.
        return random.Until(dice => new Ride(building, top, step, dice.Next(Ride.Levels), answer), ride =>
            Math.Abs(ride.Start - answer) is >= 1 and <= Furthest
            && (level < 3 || ride.LabelOf(answer) == 0 || Math.Sign(ride.LabelOf(ride.Start)) != Math.Sign(ride.LabelOf(answer))));
    }

    protected override IEnumerable<ResponseQuestion> Write(Ride ride) => [ride.ToRecord()];

    protected override IReadOnlyList<string> Choices(Ride ride, int level, Random random) =>
        [.. Enumerable.Range(0, Ride.Levels).Select(place => $"{ride.LabelOf(place)}")];
}
