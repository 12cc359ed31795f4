using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Multiplayer;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Multiplayer;

public class DuelRulesTests
{
    [Theory]
    [InlineData(null, 1), InlineData("", 1), InlineData("K", 1), InlineData("0", 1), InlineData("3", 3), InlineData("6+", 6), InlineData("9", 6)]
    public void Every_grade_has_questions(string? grade, int expected) => Assert.Equal(expected, DuelRules.GradeOf(grade));

    [Theory]
    [InlineData(1, @"^(\d+)\+(\d+)=\?$", 11, 20), InlineData(2, @"^(\d+)\+(\d+)=\?$", 22, 98), InlineData(3, @"^(\d+)X(\d+)=\?$", 2, 100)]
    [InlineData(4, @"^(\d+)÷(\d+)=\?$", 1, 100), InlineData(5, @"^(\d+)(k?m|cm|mm) = \?(k?m|cm|mm)$", 1, 10_000), InlineData(6, @"^(\d)\^([12])=\?$", 2, 81)]
    public void Questions_are_of_their_grade_and_their_answers_right(int grade, string form, int least, int most)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        for (var i = 0; i < 1000; i++)
        {
            var question = DuelQuestion.GenerateQuestionBasedGrade(grade);
            var parts = Regex.Match(question.generatedQuestion, form);
            Assert.True(parts.Success, question.generatedQuestion);
            Assert.InRange(question.answerValue, least, most);
            var first = int.Parse(parts.Groups[1].Value);
            Assert.True(grade switch
            {
                1 or 2 => first + Second() == question.answerValue,
                3 => first * Second() == question.answerValue,
                4 => Second() * question.answerValue == first,
                5 => first * Length(parts.Groups[2].Value) == question.answerValue * Length(parts.Groups[3].Value),
                _ => Math.Pow(first, Second()) == question.answerValue,
            }, question.generatedQuestion);

            int Second() => int.Parse(parts.Groups[2].Value);
        }

        static int Length(string unit) => unit switch { "mm" => 1, "cm" => 10, "m" => 1000, _ => 1_000_000 };
    }

    [Fact]
    public void Wrong_lengths_are_of_the_answers_kind()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        var question = Enumerable.Range(0, 1000).Select(_ => DuelQuestion.GenerateQuestionBasedGrade(5)).First(each => each.generatedQuestion.EndsWith("cm = ?mm"));
        var wrong = Enumerable.Range(0, 200).Select(_ => question.WrongValue()).ToArray();
        Assert.All(wrong, value => Assert.Equal(0, value % 10));
        Assert.InRange(wrong.Max(), question.answerValue + 10, question.answerValue + 90);
    }

    [Theory]
    [InlineData(10, 550, 200.5f, true, 2555, 94), InlineData(10, 550, 200.5f, false, 2354, 87), InlineData(0, 0, 250f, false, 0, 0)]
    [InlineData(3, 60, -12f, false, 63, 2), InlineData(2, 24, 0f, false, 26, 0)]
    public void The_time_that_is_left_counts_for_each_right_answer(int correct, int combos, float seconds, bool hasWon, int score, int coins)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        var flag = new SceneObject("flag").Add<OptionAndFlagScript>();
        (flag.numofcorrect, flag.totalScore, flag.playerusername) = (correct, combos, "Mia K");
        flag.CalculateTotalScoreAndCoin(seconds, hasWon ? "Mia K" : "bolt42");
        Assert.Equal((score, coins), (flag.totalScore, flag.totalCoin));
    }

    [Fact]
    public void Parts_that_this_game_doesnt_know_leave_an_outfit_as_it_was()
    {
        var worn = ZivoreroOutfit.OfAvatar(1).With("M", ["C_Stripes", "H_OfALaterVersion", "", null, "S_Sky"]);
        Assert.Equal("M H_Blank E_Round S_Sky C_Stripes", $"{worn.gender} {string.Join(' ', worn.arr_CurrentClothes)}");
    }

    [Fact]
    public void Robots_have_names_that_no_child_has()
    {
        Assert.Equal(230, DuelRobot.randomnames.Distinct().Count());
        Assert.All(DuelRobot.randomnames, name => Assert.Matches("^[a-z]{2,15}[0-9]{2,3}$", name));
    }
}
