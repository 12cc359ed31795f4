using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>
/// Levels 1 and 2 go up and down by ones and by fives. From level 3 on the way crosses 0: in tens, then through buildings without a 0, in
/// fours and at last in fifteens.
/// </summary>
[QuestionsFor(LevelScene.Planet, "Teleport Tower", "Above and below zero", Emblem = "mountain")]
public sealed class RideQuestions : QuestionMaker<Ride>
{
    /// <summary>A ride may lead to at least so many levels, so its direction alone doesn't tell to which.</summary>
    private const int FewestEnds = 3;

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
        var (building, top) = ((Building)random.Between(1, 3), random.Pick(tops));
        var levels = Enumerable.Range(0, Ride.Levels).ToArray();
        var rides = from start in levels
                    from ends in new[] { levels[..start], levels[(start + 1)..] }
                    select ends.Select(end => new Ride(building, top, step, start, end)).Where(ride => level < 3 || ride.MeetsZero).ToArray();
        return random.Pick(random.Pick([.. rides.Where(ends => ends.Length >= FewestEnds)]));
    }

    protected override IReadOnlyList<string> Choices(Ride ride, int level, Random random) =>
        [.. Enumerable.Range(0, Ride.Levels).Select(place => $"{ride.LabelOf(place)}")];
}
