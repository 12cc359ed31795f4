/*
 * Checks how two rows of vehicles with decoys are compared, which records are refused, and how the
 * questions grow with the level. Meetings are built by hand, read from records through ReadFlat
 * and ReadNested, or made by HighwayQuestions from a level and a seed.
 */
using Tolvik.Games.Kindergarten.SpaceHighway;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.SpaceHighway;

public class HighwayRulesTests
{
    [Theory]
    [InlineData(3, 0, 1, 0, ">", 3)]
    [InlineData(4, 1, 4, 3, "=", 7)]
    [InlineData(2, 4, 5, 0, "<", 6)]
    public void Decoys_lengthen_a_row_but_never_count(int left, int leftDecoys, int right, int rightDecoys, string sign, int longest)
    {
        var meeting = new Meeting(new(left, leftDecoys), new(right, rightDecoys));
        // With 4 vehicles and 1 decoy against 4 and 3, the rows are 5 and 7 long: the longest is
        // 7, yet the sign is "=" because decoys don't count.
        Assert.Equal((sign, longest), (meeting.Answer.Sign(), meeting.AmountVehicleHighestOnOneSide));
        Assert.Equal((left, left + leftDecoys), (meeting.ShownAt(2).Left.Total, meeting.ShownAt(3).Left.Total));
    }

    [Theory]
    [InlineData("three", ">")]
    [InlineData("-1", "<")]
    [InlineData("21", ">")]
    [InlineData("3", "more")]
    public void A_question_that_cannot_be_shown_or_answered_is_refused(string left, string sign) => Assert.ThrowsAny<SystemException>(() =>
        Meeting.ReadFlat(new() { left_question_1 = left, right_question_1 = "1", answer = sign }));

    [Fact]
    public void Both_builds_read_the_same_question_from_a_record() => MakerCheck.AllCanBeRead<ResponseQuestion_P288>("288", (record, _) =>
    {
        Assert.Equal(Meeting.ReadFlat(record), Meeting.ReadNested(record));
        return record;
    });

    [Fact]
    public void Each_level_has_more_to_count() => MakerCheck.GrowsHarder(new HighwayQuestions(),
        (meeting, _) => meeting.Left.Total + meeting.Right.Total + meeting.Left.Ships + meeting.Right.Ships);

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Among_decoys_the_longer_row_is_a_poor_guess(int level)
    {
        var meetings = Enumerable.Range(0, 1000).Select(seed => new HighwayQuestions().Make(level, seed));
        // Whoever judges by the whole row, decoys included, may be right in at most 480 of 1000
        // meetings, so counting must pay off.
        Assert.InRange(meetings.Count(meeting => Relations.Between(meeting.Left.Total, meeting.Right.Total) == meeting.Answer), 0, 480);
    }
}
