using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>
/// Level 1: halves, edges up to 2. Level 2: halves up to 3. Level 3: thirds. Level 4: thirds and quarters, with two mixed numbers.
/// Level 5: quarters and fifths, with two mixed numbers and no whole one. Some edge is always longer than 1, so its numerator alone
/// doesn't tell how many cubes it has.
/// </summary>
[QuestionsFor(PrismScene.Planet, "Cube Cannon", "Volume with fractional edges", Emblem = "castle")]
public sealed class PrismQuestions : QuestionMaker<PrismQuestion>
{
    protected override PrismQuestion Make(int level, Random random)
    {
        var (fewestParts, mostParts, longest) = level switch
        {
            1 => (2, 2, 4),
            2 => (2, 2, Prism.LongestEdge),
            3 => (3, 3, Prism.LongestEdge),
            4 => (3, 4, Prism.LongestEdge),
            _ => (4, 5, Prism.LongestEdge),
        };
        return random.Until(Draw, Fits);

        PrismQuestion Draw(Random dice) => new(new(Edge(dice), Edge(dice), Edge(dice)), dice.Between(fewestParts, mostParts));

        int Edge(Random dice) => dice.Between(1, longest);

        bool Fits(PrismQuestion question)
        {
            var (edges, parts) = (question.Prism.Edges, question.Parts);
            var mixed = edges.Count(edge => edge > parts && edge % parts > 0);
            return edges.Distinct().Count() > 1 && mixed >= (level < 4 ? 1 : 2) && (level < 5 || edges.All(edge => edge % parts > 0));
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(PrismQuestion question) =>
        [new ResponseQuestion_P319 { question = question.Text, answer = string.Join(',', question.Prism.Edges) }];
}
