using Tolvik.Games.Grade3.TrainCarriages;

namespace Tolvik.Games.Tests.TrainCarriages;

public class CarriageRulesTests
{
    /// <summary>Written as the rows from the first on; a dot is a spot where nobody stands.</summary>
    [Theory]
    [InlineData(1, 6, 3, "xxx xxx")]
    [InlineData(2, 6, 3, "xx xx xx")]
    [InlineData(3, 12, 4, ".x.x xxxx xxxx x.x.")]
    [InlineData(4, 12, 3, "xxxx. .xxxx xxxx.")]
    [InlineData(3, 5, 1, ". x x x x x")]
    public void People_stand_in_groups_that_the_level_pushes_askew(int level, int people, int carriages, string rows)
    {
        var crowd = Crowd.Gather(new(people, carriages), level, new(1));
        Assert.Equal(rows, string.Join(' ', Enumerable.Range(0, crowd.Rows).Select(row =>
            string.Concat(Enumerable.Range(0, crowd.Columns).Select(column => crowd.Spots.Contains((column, row)) ? 'x' : '.')))));
    }

    [Theory]
    [InlineData(24)]
    [InlineData(66)]
    public void At_the_last_level_everybody_finds_a_spot_anywhere(int people)
    {
        var crowds = Enumerable.Range(0, 20).Select(seed => Crowd.Gather(new(people, 3), 5, new(seed))).ToArray();
        Assert.All(crowds, crowd => Assert.Equal((11, 6, people), (crowd.Columns, crowd.Rows, crowd.Spots.Distinct().Count())));
        Assert.Equal(people < 66, crowds[0].Spots.SequenceEqual(crowds[1].Spots) is false);
    }

    [Theory]
    [InlineData("12", "3", 1, 4, 2, 1)]
    [InlineData("21", "7", 3, 3, 4, 3)]
    [InlineData("8", "1", 2, 8, 1, 0)]
    [InlineData("13", "4", 5, 3, 2, 2)]
    public void A_question_says_how_many_travel_in_each_carriage(string people, string carriages, int level, int each, int first, int second)
    {
        var sharing = Sharing.Read(new() { question_param_1 = people, question_param_2 = carriages }, level);
        Assert.Equal((each, first, second), (sharing.Each, sharing.InFirstTrain, sharing.InSecondTrain));
    }

    [Theory]
    [InlineData("13", "4", 4)]
    [InlineData("12", "0", 1)]
    [InlineData("3", "4", 5)]
    [InlineData("67", "1", 5)]
    [InlineData("60", "12", 5)]
    [InlineData("many", "2", 1)]
    [InlineData(null, null, 1)]
    public void A_question_that_cannot_be_shared_is_refused(string? people, string? carriages, int level) =>
        Assert.Throws<FormatException>(() => Sharing.Read(new() { question_param_1 = people, question_param_2 = carriages }, level));

    [Fact]
    public void Each_level_has_more_people() => MakerCheck.GrowsHarder(new CarriageQuestions(), (sharing, _) => sharing.People);

    [Fact]
    public void All_packed_questions_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_P208>("208", (record, level) => Sharing.Read(record, level));
}
