using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>
/// Counting on within 10, then further and from higher up; counting back from below 10, then from higher up; at last sums that
/// cross 10 by a long way. None starts at 0 or ends at its start: the digger would have to step away and back.
/// </summary>
[QuestionsFor(DiggerScene.Planet, "Treasure Digger", "Adding and subtracting on a number line", Emblem = "pick")]
public sealed class DiggerQuestions : QuestionMaker<TreasureTrail>
{
    protected override TreasureTrail Make(int level, Random random) => level switch
    {
        1 => TreasureTrail.Of(random.Between(1, 5), random.Between(1, 5)),
        2 => TreasureTrail.Of(random.Between(3, 8), random.Between(2, 6)),
        3 => TreasureTrail.Of(random.Between(5, 9), -random.Between(1, 4)),
        4 => TreasureTrail.Of(random.Between(6, 10), -random.Between(1, 4)),
        _ => random.Until(draw => TreasureTrail.Of(draw.Between(4, 10), draw.Between(5, 10)), trail => trail.Result > 10),
    };
}
