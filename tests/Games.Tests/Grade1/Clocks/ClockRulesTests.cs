using Tolvik.Games.Grade1.Clocks;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Clocks;

public class ClockRulesTests
{
    private static IEnumerable<Random> Dice => Enumerable.Range(0, 1000).Select(seed => new Random(seed));

    [Theory]
    [InlineData(6, 0, Naming.Am, "6:00 a.m.", "6 o'clock", "06:00 am")]
    [InlineData(3, 5, Naming.Pm, "3:05 p.m.", "3 oh 5", "03:05 pm")]
    [InlineData(11, 30, Naming.Words, "Half Past Eleven", "half past 11", "11:30 am")]
    [InlineData(12, 45, Naming.Words, "Quarter to One", "quarter to 1", "12:45 pm")]
    [InlineData(12, 0, Naming.Plain, "Twelve Noon", "12 noon", "12:00 pm")]
    [InlineData(2, 20, Naming.Words, "2:20 a.m.", "2 20", "02:20 am")]
    public void A_time_is_said_as_it_is_written(int hour, int minute, Naming naming, string written, string said, string figures)
    {
        var record = new NamedTime(new(hour, minute), naming).ToRecord();
        Assert.Equal((written, said, figures), (record.question, string.Join(' ', NamedTime.Spoken(record)), NamedTime.InFigures(record)));
    }

    [Theory]
    [InlineData("1:05", "1 hour and 5 minutes")]
    [InlineData("00:30", "30 minutes")]
    [InlineData("2:01", "2 hours and 1 minute")]
    public void A_duration_counts_its_hours_and_minutes(string duration, string words) =>
        Assert.Equal(words, (ElapsedTime.Tutorial with { Duration = ClockTime.Find(duration)!.Value }).DurationInWords(text => text));

    [Theory]
    [InlineData(1, 2, 1)]
    [InlineData(2, 3, 2)]
    [InlineData(3, 3, 1)]
    [InlineData(5, 4, 2)]
    public void Time_Out_sets_out_more_clocks_as_the_level_rises(int level, int clocks, int differentMinutes)
    {
        var deals = Dice.Select(dice => MachineRules.TimeOut.Deal(new(6, 0), level, dice)).ToList();
        Assert.All(deals, deal => Assert.Equal((clocks, new ClockTime(6, 0)), (deal.Times.Count, deal.Times[deal.Right])));
        Assert.Equal(differentMinutes, deals.SelectMany(deal => deal.Times).DistinctBy(time => time.Minute).Count());
    }

    [Theory]
    [InlineData(2, 12, 0)]
    [InlineData(3, 1, 30)]
    [InlineData(4, 7, 55)]
    [InlineData(5, 3, 5)]
    public void One_hand_alone_never_tells_the_right_clock(int level, int hour, int minute) => Assert.All(Dice, dice =>
    {
        var times = MachineRules.TellingTime.Deal(new(hour, minute), level, dice).Times;
        EachHourAndMinuteStandsTwice(times);
        Assert.All(times, time => Assert.True(time is { Hour: >= 1 and <= 12, Minute: >= 0 and < 60 } && time.Minute % 5 == 0));
        Assert.All(times, time => Assert.Equal(minute % 30 == 0, time.Minute % 30 == 0));
    });

    [Fact]
    public void Neither_the_hour_nor_the_minutes_alone_tell_the_end_of_a_duration()
    {
        foreach (var (seed, dice) in Dice.Index())
            EachHourAndMinuteStandsTwice(new TimesUpQuestions().Make(level: seed % 5 + 1, seed).Deal(dice).Times);
    }

    [Theory]
    [InlineData("6:00", "0:53", "6:53", "6:00 + 53 minutes = 6:53")]
    [InlineData("2:30", "0:30", "3:00", "2:30 + 30 minutes = 3:00")]
    [InlineData("12:59", "0:30", "1:29", "12:59 + 1 minute = 1:00\n1:00 + 29 minutes = 1:29")]
    [InlineData("12:30", "1:10", "13:40", "12:30 + 30 minutes = 13:00\n13:00 + 40 minutes = 13:40")]
    [InlineData("13:30", "1:39", "15:09", "13:30 + 30 minutes = 14:00\n14:00 + 1 hour and 9 minutes = 15:09")]
    [InlineData("7:00", "1:20", "8:20", "7:00 + 1 hour = 8:00\n8:00 + 20 minutes = 8:20")]
    public void The_working_goes_by_the_full_hour(string start, string duration, string end, string working) => Assert.Equal(
        working, ElapsedTime.Read(new() { question = start, question_object_1 = duration, answer = end }).Working(text => text));

    [Fact]
    public void No_wrong_clock_is_the_right_time_twelve_hours_away()
    {
        var afternoon = new ElapsedTime(new(3, 0), new(0, 30), "pm", new(3, 30));
        Assert.All(
            Dice.SelectMany(dice => new[] { afternoon.Deal(dice), TappingRules.Deal("146", new(3, 0), 2, dice) }),
            deal => Assert.Single(deal.Times, time => time.Hour % 12 == 3 && time.Minute == deal.Times[deal.Right].Minute));
    }

    [Fact]
    public void Every_made_duration_leads_to_its_answer_without_passing_noon_or_midnight()
    {
        static int Minutes(ClockTime time) => time.Hour * 60 + time.Minute;
        foreach (var level in Enumerable.Range(1, 5))
            foreach (var made in new TimesUpQuestions().MakeMany(level, seed: 1, count: 400))
            {
                var read = ElapsedTime.Read(made.ToRecord());
                var (start, end) = (Minutes(read.Start), Minutes(read.End));
                var passed = level == 2 ? end - start : read.HasDayHalf ? end % 720 - start % 720 : (end - start + 720) % 720;
                Assert.Equal(Minutes(read.Duration), passed);
            }
    }

    [Fact]
    public void Each_level_of_Diza_Vera_has_finer_times_or_clocks_that_are_harder_to_read()
    {
        var (rules, dice) = (MachineRules.TickTock, new Random(1));
        MakerCheck.GrowsHarder(new TickTockQuestions(), (named, level) => (named.Time.Minute == 0 ? 0 : named.Time.Minute == 30 ? 1 : 2)
            + (rules.Tilt(level, dice) == 0 ? 0 : 1) + (rules.Spin(level, dice) == 0 ? 0 : 1));
    }

    [Fact]
    public void All_packed_questions_can_be_read()
    {
        foreach (var planet in new[] { "145", "146", "149", "151" })
            MakerCheck.AllCanBeRead<ResponseQuestion_P145>(planet, (record, _) => record.ToTime());
        MakerCheck.AllCanBeRead<ResponseQuestion_P235>("235", (record, _) => ElapsedTime.Read(record));
    }

    private static void EachHourAndMinuteStandsTwice(IReadOnlyList<ClockTime> times)
    {
        Assert.Equal(4, times.DistinctBy(time => time.OnDial).Count());
        Assert.Equal([2, 2], times.CountBy(time => time.DialHour).Select(hour => hour.Value));
        Assert.Equal([2, 2], times.CountBy(time => time.Minute).Select(minute => minute.Value));
    }
}
