using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>
/// Up to 5 ships with a plain difference; up to 7, which may be one apart; decoys among up to 7; up to 8 and never more than
/// two apart; up to 10 and never more than one apart. Each sign is as likely as the others.
/// </summary>
[QuestionsFor("288", "Space Highway", "Comparing small quantities", Emblem = "traffic-light")]
public sealed class HighwayQuestions : QuestionMaker<Meeting>
{
    private const int MostWithDecoys = 9, MostDecoys = 4;

    protected override Meeting Make(int level, Random random)
    {
        var (fewest, most, nearest, farthest) = level switch
        {
            1 => (1, 5, 2, 4), 2 => (2, 7, 1, 3), 3 => (2, 7, 1, 3), 4 => (4, 8, 1, 2), _ => (5, 10, 1, 1),
        };
        var relation = (Relation)random.Next(Relations.All.Count);
        var apart = relation == Relation.Equal ? 0 : random.Between(nearest, farthest);
        var fewer = random.Between(fewest, most - apart);
        var (left, right) = relation == Relation.More ? (fewer + apart, fewer) : (fewer, fewer + apart);
        return Meeting.HasDecoys(level) ? WithDecoys(left, right, random) : new(new(left), new(right));
    }

    protected override IReadOnlyList<string> Choices(Meeting meeting, int level, Random random) =>
        [.. Relations.All.Select(relation => relation.Sign())];

    /// <summary>Which row is longer is drawn by itself, so that it says little about the answer.</summary>
    private static Meeting WithDecoys(int left, int right, Random random)
    {
        var byLook = (from one in Convoys(left) from other in Convoys(right) select new Meeting(one, other))
            .Where(meeting => meeting.Left.Decoys + meeting.Right.Decoys > 0 || Math.Min(left, right) >= MostWithDecoys)
            .GroupBy(meeting => Relations.Between(meeting.Left.Total, meeting.Right.Total), (_, alike) => alike.ToArray())
            .ToArray();
        var meetings = byLook[random.Next(byLook.Length)];
        return meetings[random.Next(meetings.Length)];
    }

    private static IEnumerable<Convoy> Convoys(int ships) =>
        Enumerable.Range(0, Math.Clamp(MostWithDecoys - ships, 0, MostDecoys) + 1).Select(decoys => new Convoy(ships, decoys));
}
