using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class ClockTimeTests
{
    [Theory]
    [InlineData("15:15", -97.5f, -90, "3:15")]
    [InlineData("00:30", -15, -180, "12:30")]
    [InlineData("12:30", -15, -180, "12:30")]
    [InlineData("24:00", 0, 0, "12:00")]
    [InlineData("9:05", -272.5f, -30, "9:05")]
    public void The_hour_hand_stands_between_the_numbers(string text, float hourAngle, float minuteAngle, string onDial)
    {
        var time = ClockTime.Find(text)!.Value;
        Assert.Equal((hourAngle, minuteAngle, onDial), (time.HourAngle, time.MinuteAngle, $"{time.OnDial}"));
    }

    [Theory]
    [InlineData("3:60")]
    [InlineData("25:00")]
    [InlineData("-1:00")]
    [InlineData("3")]
    [InlineData(null)]
    public void What_no_clock_shows_is_no_time(string? text) => Assert.Null(ClockTime.Find(text));

    [Theory]
    [InlineData(23, 30, 95, "01:05")]
    [InlineData(0, 10, -30, "23:40")]
    public void Minutes_carry_over_midnight(int hour, int minute, int added, string digits) =>
        Assert.Equal(digits, new ClockTime(hour, minute).Plus(added).Digits);
}
