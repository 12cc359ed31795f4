using Tolvik.Games.Grade6.RateDrive;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade6;

public class RateQuestionTests
{
    [Theory]
    [InlineData("14", "energy", ShipResource.Energy, 14)]
    [InlineData("140", "T", ShipResource.Time, 140)]
    [InlineData("3599", "time", ShipResource.Time, 3599)]
    [InlineData("30", "F", ShipResource.Fuel, 30)]
    public void A_record_names_what_is_needed_and_how_much(string answer, string type, ShipResource needed, int amount)
    {
        var question = RateQuestion.Read(new() { question_rate = "a", question_target = "b", answer = answer, answer_type = type });
        Assert.Equal(new("a", "b", needed, amount), question);
    }

    [Theory]
    [InlineData("3600", "time")]
    [InlineData("31", "fuel")]
    [InlineData("2.5", "energy")]
    [InlineData("-1", "energy")]
    [InlineData("5", "water")]
    public void What_the_controls_can_not_answer_is_refused(string answer, string type) =>
        Assert.Throws<FormatException>(() => RateQuestion.Read(new() { answer = answer, answer_type = type }));

    [Theory]
    [InlineData(3, ShipResource.Time, "Time")]
    [InlineData(4, ShipResource.Energy, "Energy Fuel")]
    [InlineData(4, ShipResource.Time, "Energy Time")]
    [InlineData(4, ShipResource.Fuel, "Time Fuel")]
    [InlineData(5, ShipResource.Fuel, "Energy Time Fuel")]
    public void Higher_levels_offer_more_to_choose_from(int level, ShipResource needed, string offered) =>
        Assert.Equal(offered, string.Join(' ', RateQuestion.Offered(level, needed)));

    [Theory]
    [InlineData("7 km/fuel", "28 km", 4, "7 km/fuel | 4 × 7 = 28 km | 4 × 1 = 4 fuel")]
    [InlineData("8 km/3 sec", "64 km", 24, "8 km/3 sec | 8 × 8 = 64 km | 8 × 3 = 24 sec")]
    [InlineData("39 km/9 energy", "65 km", 15, "39 km/9 energy = 13 km/3 energy | 5 × 13 = 65 km | 5 × 3 = 15 energy")]
    [InlineData("6 km/2 fuel", "9 km", 3, "6 km/2 fuel = 3 km/fuel | 3 × 3 = 9 km | 3 × 1 = 3 fuel")]
    [InlineData("fast", "far away", 3, "fast | far away | ")]
    [InlineData("7 km/fuel", "28 km", 5, "7 km/fuel | 28 km | ")]
    public void A_rate_is_made_small_and_goes_so_many_times_into_the_target(string rate, string target, int amount, string working)
    {
        var why = RateWorking.Of(new(rate, target, ShipResource.Fuel, amount));
        Assert.Equal(working, $"{string.Join(" = ", why.Rates)} | {why.Target} | {why.Amount}");
    }

    [Theory]
    [InlineData("14 km/fuel", "14 km per liter")]
    [InlineData("39 km/9 energy", "39 km per 9 batteries")]
    [InlineData("20 energy/8 fuel", "20 batteries per 8 liters")]
    [InlineData("7 km/sec", "7 km per second")]
    [InlineData("1 energy/20 sec", "1 battery per 20 seconds")]
    [InlineData("5 × 3 = 15 energy", "5 × 3 = 15 batteries")]
    [InlineData("16.1 energy", "16.1 batteries")]
    [InlineData("1079.5 km", "1,079.5 km")]
    [InlineData("1200 sec", "1,200 seconds")]
    public void A_rate_is_said_in_words(string sent, string said)
    {
        using var stage = new PlayStage();
        Assert.Equal(said, RateGame.LocalizeQuestionString(sent).Replace('\u00A0', ' '));
    }

    [Theory]
    [InlineData(ShipResource.Time, 140, " = 2 min 20 sec")]
    [InlineData(ShipResource.Time, 120, " = 2 min")]
    [InlineData(ShipResource.Time, 59, "")]
    [InlineData(ShipResource.Fuel, 60, "")]
    public void From_a_minute_on_a_time_is_said_as_the_wheels_show_it(ShipResource resource, int amount, string said)
    {
        using var stage = new PlayStage();
        Assert.Equal(said, RateGame.InMinutes(resource, amount));
    }

    /// <summary>The amount times the rate is the target, exactly, and the unit behind the stroke is what's needed.</summary>
    [Fact]
    public void Each_made_question_is_answered_by_its_rate()
    {
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 500; seed++)
            {
                var question = new RateQuestions().Make(level, seed);
                var (made, used) = (question.Rate.Split('/')[0].Split(' '), question.Rate.Split('/')[1].Split(' '));
                var target = question.Target.Split(' ');
                var rate = new Fraction(int.Parse(made[0]), used.Length == 1 ? 1 : int.Parse(used[0]));
                Assert.Equal(new Fraction(int.Parse(target[0]), 1), rate * question.Amount);
                Assert.Equal(made[1], target[1]);
                Assert.Equal(question.Needed switch { ShipResource.Time => "sec", ShipResource.Fuel => "fuel", _ => "energy" }, used[^1]);
            }
    }

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P216>("216", (record, _) => RateQuestion.Read(record));
}
