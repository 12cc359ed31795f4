using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>
/// What is true of this shape? Level 1: its sides are counted. Level 2: sides and corners are compared. Level 3: four sides, and
/// which are parallel. Level 4: names, which are true of others too. Level 5: two properties at once.
/// </summary>
[QuestionsFor(Gang.Properties, "Shape Suspects 2", "Properties of shapes", Emblem = "magnifier")]
public sealed class PropertyQuestions() : SuspectMaker(Gang.Properties)
{
    protected override (Clue[] Clues, Func<Suspect, bool> May) Draw(int level, Random random) => level switch
    {
        1 => (Clues.Sides, _ => true),
        2 => (Clues.Corners, _ => true),
        3 => ([.. Clues.Parallels, .. Clues.RightAngles], IsQuadrilateral),
        4 => (Clues.Names, IsQuadrilateral),
        _ => (Clues.Pairs, IsQuadrilateral),
    };
}
