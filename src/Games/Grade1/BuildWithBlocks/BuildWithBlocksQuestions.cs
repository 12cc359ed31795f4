using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>
/// One solid more at each level; two kinds at least from level 3 on, three at level 5. The composite could stand: nothing
/// rests on the tip of a cone.
/// </summary>
[QuestionsFor("315", "Combine Solids", "Composing solids", Emblem = "ice-cube")]
[Meant("level 1: 4 different questions", "there are four solids")]
[Meant("level 2: 12 different questions", "two of four solids stand on each other in no more ways")]
public sealed class BuildWithBlocksQuestions : QuestionMaker<SolidsQuestion>
{
    /// <summary>All that may be asked, by the layouts that can show it.</summary>
    [SameForAllGames]
    private static readonly ILookup<SolidLayout, ShapeType[]> ByLayout = (
        from level in Enumerable.Range(1, 5)
        from solids in EveryChoice(level)
        let layouts = BuildWithBlocksRules.Layouts(solids)
        where solids.Distinct().Count() >= (level + 1) / 2 && layouts.All(layout => CouldStand(solids, layout))
        from layout in layouts
        select (layout, solids)).ToLookup(pair => pair.layout, pair => pair.solids);

    /// <summary>The layout is drawn first: most choices of five solids would lead to one and the same.</summary>
    protected override SolidsQuestion Make(int level, Random random)
    {
        var layout = random.Pick([.. SolidLayout.All.Where(layout => layout.Slots.Length == level)]);
        return new(random.Pick([.. ByLayout[layout]]));
    }

    protected override IEnumerable<ResponseQuestion> Write(SolidsQuestion question) =>
        [new ResponseQuestion_P315 { question = string.Join(", ", question.Solids.Select(BuildWithBlocksRules.Name)), answer = "" }];

    private static IEnumerable<ShapeType[]> EveryChoice(int count) =>
        count == 0 ? [[]]
        : EveryChoice(count - 1).SelectMany(_ => BuildWithBlocksRules.Solids, (first, next) => first.Append(next).ToArray());

    private static bool CouldStand(ShapeType[] solids, SolidLayout layout) =>
        solids.Index().All(slot => slot.Item != ShapeType.CONE || layout.IsOnTop(slot.Index));
}
