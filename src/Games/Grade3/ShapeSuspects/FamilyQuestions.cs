using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>
/// Level 1: triangles by one property. Level 2: which sides of a quadrilateral are parallel. Level 3: its right angles and equal sides
/// too. Level 4: two properties at once, of triangles and quadrilaterals together. Level 5: of quadrilaterals alone.
/// </summary>
[QuestionsFor(Gang.Families, "Shape Suspects", "Triangles and quadrilaterals", Emblem = "police-car")]
public sealed class FamilyQuestions() : SuspectMaker(Gang.Families)
{
    protected override (Clue[] Clues, Func<Suspect, bool> May) Draw(int level, Random random) => level switch
    {
        1 => (Clues.Triangles, IsTriangle),
        2 => (Clues.Parallels, IsQuadrilateral),
        3 => ([.. Clues.Parallels, .. Clues.RightAngles], IsQuadrilateral),
        4 => (Clues.Mixed, _ => true),
        _ => (Clues.Pairs, IsQuadrilateral),
    };
}
