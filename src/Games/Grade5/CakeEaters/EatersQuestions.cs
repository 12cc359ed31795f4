using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>
/// The whole cake holds ever more shares: up to 18, 24, 30, 36 and 64. From level 4 on it can't be cut to count them.
/// Each number of shares comes as often as any other.
/// </summary>
[QuestionsFor(EatersScene.Planet, "Cake Eaters", "Unit fraction divided by a whole number", Emblem = "cake")]
public sealed class EatersQuestions : QuestionMaker<CakeShare>
{
    private static readonly (int Fewest, int Most)[] Levels = [(4, 18), (10, 24), (14, 30), (18, 36), (24, 64)];

    private static readonly CakeShare[] All =
    [
        .. from slices in Enumerable.Range(2, CakeShare.MostSlices - 1)
           from eaters in Enumerable.Range(2, CakeShare.MostEaters - 1)
           select new CakeShare(slices, eaters),
    ];

    protected override CakeShare Make(int level, Random random)
    {
        var (fewest, most) = Levels[level - 1];
        var shares = All.Where(share => share.Parts >= fewest && share.Parts <= most).GroupBy(share => share.Parts).ToArray();
        return random.Pick([.. random.Pick(shares)]);
    }
}
