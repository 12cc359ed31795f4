using Tolvik.Games.Grade4.AngleDish;

namespace Tolvik.Games.Tests.AngleDish;

public class BearingTests
{
    [Theory]
    [InlineData(60, true, 0, "60° from B", "12")]
    [InlineData(100, false, 0, "100° from A", "10")]
    [InlineData(20, true, 140, "20° + 140° from B", "2")]
    [InlineData(60, true, -10, "60° - 10° from B", "13")]
    public void A_direction_is_kept_in_tens_from_A(int first, bool isFromB, int change, string question, string answer)
    {
        var record = new Bearing(first, isFromB, change).ToRecord();
        Assert.Equal((question, answer), (record.question, record.answer));
        Assert.Equal(int.Parse(answer) * 10, Bearing.Target(record));
    }

    [Theory]
    [InlineData(128, 120)]
    [InlineData(119.99f, 120)]
    [InlineData(129.2f, 130)]
    [InlineData(4.2f, 10)]
    [InlineData(176, 170)]
    public void The_dish_stops_at_the_ten_that_it_has_passed(float letGoAt, int stop) => Assert.Equal(stop, Bearing.Stop(letGoAt));

    [Theory]
    [InlineData("0")]
    [InlineData("18")]
    [InlineData("a lot")]
    [InlineData(null)]
    public void An_angle_that_the_dish_cant_reach_is_refused(string? answer) =>
        Assert.Throws<FormatException>(() => Bearing.Target(new() { answer = answer }));

    [Fact]
    public void Each_level_asks_more() => MakerCheck.GrowsHarder(new DishQuestions(), (bearing, _) =>
        bearing.Angle / 100.0 + (bearing.Tilt == Tilt.Level ? 0 : 1) + (bearing.Change == 0 ? 0 : 3));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P185>("185", (record, _) => Bearing.Target(record));
}
