using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>
/// Where does this gem fold onto itself? Level 1: shapes that every child knows. Level 2: longer ones, whose slanting lines deceive.
/// Level 3: slanting lines are the right ones. Level 4: a single line, in any direction. Level 5: the same with round shapes.
/// Gems with few lines come more often, so that no line is a safe guess.
/// </summary>
[QuestionsFor(SymmetryScene.Planet, "Symmetry Gem", "Line symmetry", Emblem = "butterfly")]
[Meant("different questions", "a level has three or four gems, each in two or four turns")]
[Meant("level 2: always", "all its gems fold upright and level; the slanting lines are what deceives")]
public sealed class SymmetryQuestions : QuestionMaker<NamedGem>
{
    protected override NamedGem Make(int level, Random random)
    {
        var gems = NamedGem.All.Where(gem => gem.Level == level).SelectMany(gem => Enumerable.Repeat(gem, 4 / gem.Lines.Count)).ToArray();
        return random.Pick(gems);
    }

    protected override IEnumerable<ResponseQuestion> Write(NamedGem question) => [question.ToRecord()];

    /// <summary>A child who goes by places alone chooses among the lines through the middle.</summary>
    protected override IReadOnlyList<string> Choices(NamedGem question, int level, Random random) => GemPoints.Across;

    protected override string Answer(NamedGem question) => string.Join(", ", question.Lines);
}
