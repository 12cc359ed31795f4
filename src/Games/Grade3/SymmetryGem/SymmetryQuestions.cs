using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>
/// Where does this gem fold onto itself? Level 1: shapes that every child knows. Level 2: longer ones, whose slanting lines deceive.
/// Level 3: slanting lines are mostly the right ones. Level 4: a single line, in any direction. Level 5: the same with round shapes.
/// The lines come equally often, and the fewer a gem has, the oftener it comes, so that none is a safe guess; only at level 2 all gems
/// fold upright and level.
/// </summary>
[QuestionsFor(SymmetryScene.Planet, "Symmetry Gem", "Line symmetry", Emblem = "butterfly")]
[Meant("different questions", "a level has three or four gems, each in two or four turns")]
public sealed class SymmetryQuestions : QuestionMaker<NamedGem>
{
    protected override NamedGem Make(int level, Random random)
    {
        var gemsByLines = NamedGem.All.Where(gem => gem.Level == level).GroupBy(Answer)
            .SelectMany(gems => Enumerable.Repeat(gems.ToArray(), GemPoints.Across.Count / gems.First().Lines.Count));
        return random.Pick(random.Pick(gemsByLines.ToArray()));
    }

    /// <summary>A child who goes by places alone chooses among the lines through the middle.</summary>
    protected override IReadOnlyList<string> Choices(NamedGem question, int level, Random random) => GemPoints.Across;

    protected override string Answer(NamedGem question) => string.Join(", ", question.Lines);
}
