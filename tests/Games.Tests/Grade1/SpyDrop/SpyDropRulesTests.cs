using Tolvik.Games.Grade1.SpyDrop;

namespace Tolvik.Games.Tests.Grade1;

public class SpyDropRulesTests
{
    [Theory]
    [InlineData("3", 2, DropResult.TooShort)]
    [InlineData("3", 3, DropResult.Exact)]
    [InlineData("3", 4, DropResult.TooLong)]
    [InlineData("03", 3, DropResult.Exact)]
    public void The_rope_must_reach_exactly(string answer, int rope, DropResult result) =>
        Assert.Equal(result, SpyDropRules.Drop(SpyDropRules.Read(new() { answer = answer })!, rope));

    [Theory]
    [InlineData("0")]
    [InlineData("11")]
    [InlineData("three")]
    [InlineData(null)]
    public void What_no_rope_can_answer_is_no_question(string? answer) => Assert.Null(SpyDropRules.Read(new() { answer = answer }));

    [Theory]
    [InlineData(0, -1, 0, 10)]
    [InlineData(10, 1, 10, 0)]
    [InlineData(4, 1, 5, 5)]
    [InlineData(4, -1, 3, 3)]
    public void Past_an_end_the_rope_stays_or_wraps(int rope, int change, int stays, int wraps)
    {
        Assert.Equal(stays, SpyDropRules.ChangeRope(rope, change, wraps: false));
        Assert.Equal(wraps, SpyDropRules.ChangeRope(rope, change, wraps: true));
    }

    // Slots 0, 1, 2 at 410, 310, 210; the objective at 100.
    [Theory]
    [InlineData(410, false, 0, 1)]
    [InlineData(409, true, 0, 1)]
    [InlineData(311, true, 0, 1)]
    [InlineData(309, true, 1, 2)]
    [InlineData(211, true, 1, 2)]
    [InlineData(209, true, 2, null)]
    [InlineData(111, true, 2, null)]
    [InlineData(110, false, 2, null)]
    public void The_case_snaps_to_whole_lengths(float caseY, bool covered, int slot, int? mark)
    {
        var line = new MeasuringLine(Top: 400, CaseLength: 100, Lift: 10, Cases: 3);
        Assert.Equal(covered, line.Covers(caseY));
        Assert.Equal((slot, mark), (line.SlotFor(caseY), line.MarkFor(caseY)));
        Assert.Equal((100, 200), (line.ObjectiveY, line.RopeEndY(2)));
    }
}
