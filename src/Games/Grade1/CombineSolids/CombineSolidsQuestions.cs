using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.CombineSolids;

/// <summary>One solid more at each level. The composite could stand: nothing rests on the tip of a cone.</summary>
[QuestionsFor("315", "Combine Solids", "Composing solids")]
public sealed class CombineSolidsQuestions : QuestionMaker<SolidsQuestion>
{
    protected override SolidsQuestion Make(int level, Random random) =>
        new(random.Until(draw => Enumerable.Range(0, level).Select(_ => draw.Pick(CombineSolidsRules.Solids)).ToArray(), CouldStand));

    protected override IEnumerable<ResponseQuestion> Write(SolidsQuestion question) =>
        [new ResponseQuestion_P315 { question = string.Join(", ", question.Solids.Select(CombineSolidsRules.Name)), answer = "" }];

    /// <summary>In every layout that the solids may be shown in.</summary>
    private static bool CouldStand(ShapeType[] solids)
    {
        var layouts = CombineSolidsRules.Layouts(solids);
        return layouts.Count > 0 && layouts.All(layout => Enumerable.Range(0, solids.Length).All(slot => solids[slot] != ShapeType.CONE || layout.IsOnTop(slot)));
    }
}
