using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade6.NumberTower;

namespace Tolvik.Games.Tests.Grade6;

public class NumberTowerTests
{
    [Theory]
    [InlineData(0, "5-15!=20")]
    [InlineData(2, "5-15=-10")]
    public void The_task_tells_where_a_ride_really_leads(int level, string sum) =>
        Assert.Equal(sum, Scale.Read(new() { questionparam_3 = "20,5,-10,-25,-40", question = "5", answer = "-10" }).SumTo(level));

    [Theory]
    [InlineData(Lineup.More, "24", "-4", "20", "−4 + 24 = 20")]
    [InlineData(Lineup.More, "24", "-4", "12", "−4 + 24 ≠ 12")]
    [InlineData(Lineup.Opposite, "-20", "", "20", "−(−20) = 20")]
    [InlineData(Lineup.Between, "15", "25", "20", "15 < 20 < 25")]
    [InlineData(Lineup.Between, "15", "25", "-12", "[s=E23C44]15 < −12 < 25[/s]")]
    [InlineData(Lineup.Furthest, "", "", "20", "|20| > |−12|")]
    [InlineData(Lineup.Furthest, "", "", "4", "[s=E23C44]|4| > |20|[/s]")]
    [InlineData("Who stands at twenty?", "", "", "20", "20")]
    public void A_tapped_friend_tells_why_his_number_is_right_or_wrong(string asked, string first, string second, string value, string told)
    {
        ResponseQuestion_P75_New record =
            new() { question = "-12,4,20", questionparam_1 = asked, questionparam_2 = first, questionparam_3 = second, answer = "20" };
        Assert.Equal(told, Lineup.Tell(record, value).Replace('\u00A0', ' '));
    }

    [Theory]
    [InlineData("10,5,0,-5,-10", "0", "-5", 2, 3, 2f)]
    [InlineData("6,2,-2,-6,-10", "-6", "2", 3, 1, 1.5f)]
    [InlineData("40,30,20,10,5", "35", "40", 4, 0, 4f)]
    [InlineData("top,high,middle,low,bottom", "low", "top", 3, 0, 2f)]
    public void A_ride_knows_its_levels_and_where_0_is(string labels, string from, string to, int start, int answer, float zero)
    {
        var scale = Scale.Read(new() { questionparam_3 = labels, question = from, answer = to });
        Assert.Equal((start, answer, zero), (scale.Start, scale.Answer, scale.Zero));
    }

    [Theory]
    [InlineData("10,5,0,-5", "5")]
    [InlineData("10,5,0,-5,-10", "-15")]
    [InlineData("10,5,0,-5,-10", null)]
    [InlineData(null, "5")]
    public void A_ride_to_nowhere_is_refused(string? labels, string? to) =>
        Assert.Throws<FormatException>(() => Scale.Read(new() { questionparam_3 = labels, question = "0", answer = to }));

    [Theory]
    [InlineData(Building.Money, 2, 1, 3, 2, "You earn 1 dollar")]
    [InlineData(Building.Height, 10, 5, 0, 3, "Go down 15 meters")]
    [InlineData(Building.Warmth, 6, 4, 4, 1, "It gets 12 degrees warmer")]
    public void A_ride_says_how_far_it_goes(Building building, int top, int step, int start, int answer, string text) =>
        Assert.Equal(text, new Ride(building, top, step, start, answer).Text);

    [Theory]
    [InlineData("Which is @ more than #?", "2", "-1", "Which is 2 more than −1?")]
    [InlineData("The opposite of @", "-3", "", "The opposite of −3")]
    [InlineData("Number #", "2", "5", "Number #")]
    public void Only_a_text_with_both_signs_gets_both_numbers(string text, string first, string second, string filled) =>
        Assert.Equal(filled, Lineup.Fill(text, first, second));

    [Fact]
    public void Made_rides_grow_harder_and_lead_where_their_text_says()
    {
        MakerCheck.GrowsHarder(new RideQuestions(), (ride, level) => Math.Abs(ride.Change) + (level > 3 ? 100 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P73_New>("339", (record, _) =>
        {
            var change = MakerCheck.Largest(record.questionparam_1!) * (record.questionparam_1!.Split(' ').Any(IsUp) ? 1 : -1);
            Assert.Equal(int.Parse(record.answer!), int.Parse(record.question!) + change);
            return Scale.Read(record);
        });

        static bool IsUp(string word) => word is "earn" or "up" or "warmer";
    }

    /// <summary>A child who reads only which way it goes, and always swipes equally far, is seldom right.</summary>
    [Fact]
    public void The_direction_alone_does_not_tell_the_level() => Assert.All(Enumerable.Range(1, 5), level =>
        Assert.All(Enumerable.Range(1, Ride.Levels - 1), swipes => Assert.InRange(ShareOf(level, new RideQuestions(), ride =>
            Math.Clamp(ride.Start - Math.Sign(ride.Change) * swipes, 0, Ride.Levels - 1) == ride.Answer), 0, 0.4)));

    /// <summary>Nor does it help to tap the first or the last friend on the side that is meant.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void The_side_alone_does_not_tell_the_friend(int level)
    {
        Assert.InRange(ShareOf(level, new LineQuestions(), asked => OnSide(asked).MinBy(DistanceFrom(asked)) == asked.Answer), 0, 0.55);
        Assert.InRange(ShareOf(level, new LineQuestions(), asked => OnSide(asked).MaxBy(DistanceFrom(asked)) == asked.Answer), 0, 0.55);

        static int From(LineQuestions.Asked asked) => ((asked.Second ?? 0) - asked.Lowest) / asked.Step;
        static Func<int, int> DistanceFrom(LineQuestions.Asked asked) => place => Math.Abs(place - From(asked));
        static IEnumerable<int> OnSide(LineQuestions.Asked asked) =>
            asked.Values.Where(place => Math.Sign(place - From(asked)) == Math.Sign(asked.Answer - From(asked)));
    }

    private static double ShareOf<T>(int level, QuestionMaker<T> maker, Func<T, bool> wins) =>
        Enumerable.Range(0, 2000).Average(seed => wins(maker.Make(level, seed)) ? 1 : 0);

    /// <summary>The text, its numbers and the friends on the line, read as a child would: exactly one of them is right.</summary>
    [Fact]
    public void Every_made_line_has_one_right_friend() => MakerCheck.AllCanBeRead<ResponseQuestion_P75_New>("340", (record, _) =>
    {
        int.TryParse(record.questionparam_2, out var first);
        int.TryParse(record.questionparam_3, out var second);
        int[] values = [.. Lineup.Read(record).Values.Select(int.Parse)];
        var right = values.Where(value => record.questionparam_1!.Split(' ')[2..] switch
        {
            ["@", "more", ..] => value == second + first,
            ["@", "less", ..] => value == second - first,
            ["the", "opposite", ..] => value == -first,
            ["between", ..] => value > first && value < second,
            ["furthest", ..] => values.All(other => Math.Abs(other) <= Math.Abs(value)),
            _ => values.All(other => Math.Abs(other) >= Math.Abs(value)),
        });
        Assert.Equal(record.answer, $"{Assert.Single(right)}");
        return record;
    });

    [Fact]
    public async Task The_teleporter_stops_at_the_ends_of_the_building_and_the_level_in_sight_is_the_answer()
    {
        await using var open = await OpenGame.Open("P339_AL", OpenGame.Records(7, new
        {
            question = "0", answer = "-10", questionparam_1 = "You pay 10 dollars", questionparam_2 = "1", questionparam_3 = "10,5,0,-5,-10",
        }));
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_Zodavevide>());
        hand.Swipe(game.swipes.Object, new(300, 0)).Seconds(0.1f);
        Assert.True(game.IsOpen && !game.HasMoved);
        // Each quick swipe counts: up to the top and one back, then down to the last level.
        foreach (var (stroke, times, level) in new[] { (300, 3, 0), (-300, 1, 1), (-300, 4, 4) })
        {
            for (var i = 0; i < times; i++)
                hand.Swipe(game.swipes.Object, new(0, stroke));
            hand.Until(() => game.IsOpen, "the last of these levels");
            Assert.Equal(level, game.teleportCam.CurrentIndex);
        }
        Assert.Equal([true, false], game.ways.Select(way => way.Active));
        hand.Tap(game.submitButton.Object);
        Assert.Equal(("-10", "1"), open.OnlyAnswer());
    }

    /// <summary>However the values are ordered, the letter above a friend is the one on his button.</summary>
    [Fact]
    public async Task Each_button_answers_the_number_above_which_its_letter_stands()
    {
        await using var open = await OpenGame.Open("P340_AL", OpenGame.Records(7, new
        {
            question = "2,-1", answer = "2", questionparam_1 = "Which is the opposite of @?", questionparam_2 = "-2",
            questionparam_4 = "2", questionparam_5 = "-3,-2,-1,0,1,2,3",
        }));
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_ZodavevideZ>());
        Assert.Equal(game.environments[1], game.backdrop.Picture);
        Assert.Equal(2, game.buttons.Count(button => button.Object.Active));
        foreach (var (value, place) in new[] { 5, 2 }.Index())
        {
            var x = game.numberLineLabels[place].Object.MiddleOnStage.X;
            Assert.Equal(x, game.indicators[value].MiddleOnStage.X, 1f);
            Assert.Equal(x, game.zivoreros[value].Object.MiddleOnStage.X, 1f);
        }
        hand.Tap(game.buttons[0].Object);
        Assert.Equal(("2", "1"), open.OnlyAnswer());
    }
}
