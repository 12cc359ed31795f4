using Tolvik.Games.Kindergarten.AnimalCounting;

namespace Tolvik.Games.Tests.AnimalCounting;

public class AnimalRulesTests
{
    [Theory]
    [InlineData(3, 2, 4, 2, 4)]
    [InlineData(5, 0, 1, 0, 1)]
    [InlineData(7, 3, 6, 2, 3)]
    [InlineData(9, 5, 5, 0, 3)]
    [InlineData(12, 1, 1, 0, 0)]
    public void The_asked_kind_gets_its_spots_first_and_the_others_what_is_left(int asked, int second, int third, int fewer, int more)
    {
        var gatherings = Enumerable.Range(0, 200).Select(seed => new Herd(asked, second, third).Gather(new(seed))).ToList();
        Assert.All(gatherings, gathering =>
        {
            var counts = Enum.GetValues<Kind>().ToDictionary(kind => kind, kind => gathering.OnSpots.Count(comer => comer == kind));
            Assert.Equal((12, asked), (gathering.OnSpots.Count, counts[gathering.Asked]));
            Assert.Equal([0, fewer, more], counts.Where(count => count.Key != gathering.Asked).Select(count => count.Value).Order());
        });
        Assert.Equal(4, gatherings.DistinctBy(gathering => gathering.Asked).Count());
        Assert.All(Enumerable.Range(0, 12), spot => Assert.Contains(gatherings, gathering => gathering.OnSpots[spot] == gathering.Asked));
    }

    [Theory]
    [InlineData("13", "0")]
    [InlineData("-1", "2")]
    [InlineData("3", null)]
    public void What_cannot_be_counted_is_refused(string answer, string? second) =>
        Assert.Throws<FormatException>(() => Herd.Read(new() { answer = answer, question_param_1 = second, question_param_2 = "1" }));

    [Fact]
    public void Each_level_has_more_to_count() => MakerCheck.GrowsHarder(new AnimalQuestions(), (herd, _) => herd.Asked);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P299>("299", (record, _) => Herd.Read(record));
}
