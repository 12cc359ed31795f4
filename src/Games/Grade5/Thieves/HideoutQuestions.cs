using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>
/// Two pairs of coordinates, then three. From level 3 on some numbers are missing: an x of three thieves, an x and a y of four, then two
/// of each of five. There the thieves hide in equal steps, so whatever is missing can be worked out from the rest. They never hide in the
/// corner, where each aim begins, nor so far from it that the swipes take longer than the thought.
/// </summary>
[QuestionsFor("302", "Thieves in the Building", "Coordinates", Emblem = "police-officer")]
public sealed class HideoutQuestions : QuestionMaker<Hideouts>
{
    protected override Hideouts Make(int level, Random random)
    {
        var windows = Grounds.Layout(1).Cells.Where(window => window != Grounds.Corner).ToArray();
        var mostSwipes = level switch { 1 => 8, 2 or 3 => 12, 4 => 24, _ => 30 };
        return random.Until(
            dice => level < Secrets.FirstLevel ? new(dice.Shuffled(windows)[..(level + 1)]) : InSteps(level, dice, dice.Pick(windows)),
            thieves => thieves.Windows.All(windows.Contains) && Grounds.Swipes(thieves.Windows) <= mostSwipes);
    }

    private static Hideouts InSteps(int level, Random random, Cell first)
    {
        // At level 3 only an x is missing, so the thieves move along x.
        var (across, up) = random.Until(
            dice => (dice.Between(-3, 3), dice.Between(-2, 2)), step => step.Item1 != 0 || level > Secrets.FirstLevel && step.Item2 != 0);
        return new([.. Enumerable.Range(0, level).Select(i => new Cell(first.Column + i * across, first.Row + i * up))]);
    }
}
