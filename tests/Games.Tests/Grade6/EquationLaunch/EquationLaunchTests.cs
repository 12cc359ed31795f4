using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade6.EquationLaunch;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade6;

public class EquationLaunchTests
{
    [Theory]
    [InlineData("3(n+4)", "3n+12")]
    [InlineData("2(n+5)-n", "n+10")]
    [InlineData("4(2y-3)", "8y-12")]
    [InlineData("3(x+4)", "3x+12")]
    [InlineData("2x3+x", "x+6")]
    [InlineData("a-2a", "-a")]
    [InlineData("5n-5n+7", "7")]
    [InlineData("n+p", "")]
    [InlineData("n^2", "")]
    public void A_side_is_worked_out(string side, string simplest) => Assert.Equal(simplest, $"{Simplest.Of(side)}");

    [Theory]
    [InlineData("n+n = 2n", "TRUE", "n+n|2n|True")]
    [InlineData("n+n = 2n = 4", "true", "n+n|2n|False")]
    public void The_first_two_sides_count(string question, string answer, string read)
    {
        var equation = Equation.Read(new() { question = question, answer = answer });
        Assert.Equal(read, $"{equation.Left}|{equation.Right}|{equation.IsEqual}");
    }

    [Fact]
    public void What_is_made_is_true_for_any_number()
    {
        var maker = new EquationQuestions();
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 400; seed++)
            {
                var equation = maker.Make(level, seed);
                var letter = equation.Text.First(char.IsAsciiLetter);
                Assert.Equal(equation.IsEqual, new[] { 41, 97 }.All(value =>
                    Arithmetic.IsTrue(equation.Text.Replace($"{letter}", $"({value})", StringComparison.Ordinal))));
            }
        // How much there is to read, and each bracket that has to be opened.
        MakerCheck.GrowsHarder(maker, (equation, _) =>
            Math.Max(equation.Left.Length, equation.Right.Length) + 3 * equation.Text.Count(sign => sign == '('));
        MakerCheck.AllCanBeRead<ResponseQuestion_P327>("327", (record, _) => Equation.Read(record));
    }

    [Theory]
    [InlineData("copies a number")]
    [InlineData("lacks letter or number")]
    public void A_glance_does_not_tell_what_is_unequal(string look)
    {
        const int draws = 2000;
        var maker = new EquationQuestions();
        for (var level = 1; level <= 5; level++)
        {
            var wins = Enumerable.Range(0, draws).Select(seed => maker.Make(level, seed)).CountBy(IsTold).ToDictionary()[true];
            Assert.InRange(wins, draws * 0.42, draws * 0.58);
        }

        bool IsTold(Equation equation)
        {
            string[] sides = [.. new[] { equation.Left, equation.Right }.OrderBy(side => side.Length)];
            var numbers = sides.Select(side => Regex.Matches(side, "[0-9]+").Select(match => match.Value)).ToArray();
            var isSuspect = look == "copies a number"
                ? numbers[0].Intersect(numbers[1]).Any()
                : !sides[0].Any(char.IsAsciiLetter) || HasNumber(sides[0]) != HasNumber(sides[1]);
            return isSuspect != equation.IsEqual;
        }

        static bool HasNumber(string side) => Regex.IsMatch(side, "[0-9](?![0-9a-z(])");
    }

    [Fact]
    public async Task Only_three_whole_turns_are_an_answer()
    {
        await using var open = await OpenGame.Open("P327_AL", OpenGame.Records(5, new { question = "n+n = 2n", answer = "TRUE" }));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P327_AL>());
        var (knob, lights) = (game.gameUI.wheel, game.gameUI.chargeBar.lights);

        string Lit() => string.Concat(lights.Select(light => light.lightSprite.Color == P327_ChargeLight.LightOn ? 'o'
            : light.lightSprite.Color == P327_ChargeLight.LightOff ? '-' : '~'));

        void Wind(float degrees) => ((IHand)stage).Wind(knob, degrees).Seconds(0.5f);

        Wind(725);
        Assert.Equal((2, "ooooo-"), (knob.totalCompleteRevs, Lit()));
        Wind(-185);
        Assert.Equal("oooo~-", Lit());
        Wind(185);
        Assert.Equal("ooooo-", Lit());
        Wind(-370);
        Assert.Equal((1, "oooo", true), (knob.totalCompleteRevs, Lit()[..4], game.IsOpen));
        Wind(-1500);
        Assert.Equal((-3, "------", false), (knob.totalCompleteRevs, Lit(), game.IsOpen));
        Assert.Equal(("False", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_miss_tells_the_answer_so_another_question_of_the_level_follows()
    {
        await using var open = await OpenGame.Open("P327_AL", level: 1);
        var game = open.Ask<GameManager_P327_AL>();
        var missed = game.Question;
        new Playthrough(open.Stage) { Rightly = _ => false }.PlayRounds(1);
        Assert.NotEqual(missed.id, game.Question.id);
        Assert.Equal((true, "1", false), (game.IsOpen, game.Question.difficulty, game.IsAskedAgain));
    }
}
