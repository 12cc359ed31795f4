using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>Draws three suspects of whom each could be the culprit, so that nobody knows before having read the clue.</summary>
public abstract class SuspectMaker(string planet) : QuestionMaker<LineUp>
{
    protected static bool IsTriangle(Suspect suspect) => suspect.Shape.Sides == 3;

    protected static bool IsQuadrilateral(Suspect suspect) => suspect.Shape.Sides == 4;

    /// <summary>What a level asks, and of whom.</summary>
    protected abstract (Clue[] Clues, Func<Suspect, bool> May) Draw(int level, Random random);

    protected sealed override LineUp Make(int level, Random random)
    {
        var (clues, may) = Draw(level, random);
        Suspect[] gang = [.. Gang.Of(planet).Where(may)];
        var suspects = random.Until(dice => dice.Shuffled(gang)[..3], drawn => drawn.All(suspect => Telling(suspect, drawn).Any()));
        return new(random.Pick(Telling(suspects[0], suspects).ToArray()).Text, suspects[0], suspects[1], suspects[2]);

        IEnumerable<Clue> Telling(Suspect culprit, Suspect[] all) => clues.Where(clue => clue.Tells(culprit, all));
    }

    /// <summary>The order of the others doesn't matter.</summary>
    protected sealed override string Identity(LineUp question) =>
        $"{question.Description} {question.Culprit.Id} {string.Join(' ', question.Suspects.Skip(1).Select(suspect => suspect.Id).Order())}";

    protected sealed override IReadOnlyList<string> Choices(LineUp question, int level, Random random) =>
        random.Shuffled(question.Suspects.Select(suspect => suspect.Id));
}
