using System.Text.Json.Nodes;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

/// <summary>Level n knows 3n numbers. The plain build takes two records for one question, the adaptive build one.</summary>
[QuestionsFor("891", "Numbers", "Counting")]
public sealed class NumberQuestions : QuestionMaker<int>
{
    protected override int Make(int level, Random random) => random.Between(1, 3 * level);

    protected override IEnumerable<ResponseQuestion> Write(int question) =>
        [new ResponseQuestion { question = $"{question}", answer = "first" }, new ResponseQuestion { question = $"{question}", answer = "second" }];

    protected override ResponseQuestion WriteAdaptive(int question) => new() { question = $"{question}", answer = "both" };
}

public class QuestionMakerTests
{
    [Fact]
    public void A_question_comes_again_only_after_the_level_has_shown_all_it_has()
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var questions = new NumberQuestions().MakeMany(level: 1, seed, count: 7).ToArray();
            Assert.Equal([1, 2, 3], questions[..3].Order());
            Assert.Equal([1, 2, 3], questions[3..6].Order());
            Assert.Equal(7, new NumberQuestions().MakeMany(level: 3, seed, count: 7).Distinct().Count());
        }
    }

    [Fact]
    public void The_same_seed_makes_the_same_set()
    {
        Assert.Equal(QuestionBank.Adaptive("891", 5)!.ToJsonString(), QuestionBank.Adaptive("891", 5)!.ToJsonString());
        Assert.NotEqual(QuestionBank.Adaptive("891", 5)!.ToJsonString(), QuestionBank.Adaptive("891", 6)!.ToJsonString());
    }

    [Fact]
    public void A_plain_text_has_the_shape_of_the_services_answer()
    {
        var root = JsonNode.Parse(PackedQuestions.LocalData("891", "3", 4)!)!;

        Assert.Equal("success", (string?)root["status"]);
        Assert.Equal(("891", "Numbers"), ((string?)root["data"]!["planet"]!["id"], (string?)root["data"]!["planet"]!["name"]));
        Assert.Equal("3", (string?)root["data"]!["status"]!["difficulty"]);
        Assert.Equal("0", (string?)root["data"]!["planet_top_score"]![0]!["score"]);
        var questions = root["data"]!["questions"]!.AsArray();
        Assert.Equal(2 * (5 + 2), questions.Count);
        Assert.All(questions, question => Assert.Equal("3", (string?)question!["difficulty"]));
        Assert.Equal(questions.Count, questions.Select(question => int.Parse((string)question!["id"]!)).Distinct().Count());
    }

    [Fact]
    public void An_adaptive_text_has_every_level_and_the_formula()
    {
        var texts = PackedQuestions.Adaptive("891");
        Assert.Equal(PackedQuestions.TextsOfAKind, texts.Distinct().Count());

        var data = JsonNode.Parse(texts[0])!["data"]!;
        Assert.Equal(["1", "2", "3", "4", "5"], data["all_questions"]!.AsArray().Select(group => (string?)group!["difficulty"]));
        // Level 1 knows only three numbers, and a game picks from its set by chance: none stands there twice.
        Assert.Equal([3, 6, 9, 12, 12], data["all_questions"]!.AsArray().Select(group => group!["questions"]!.AsArray().Count));
        Assert.Equal(5, data["planet"]!["formula_settings"]!["progress_increments"]!.AsArray().Count);
        Assert.Equal(0, (int?)data["result_progress"]!["best_stars"]);
    }

    [Theory]
    [InlineData("892", "1", 0)]
    [InlineData("891", "6", 0)]
    [InlineData("891", "NULL", 0)]
    [InlineData("891", "1", 5)]
    public void What_nobody_packed_is_absent(string planetId, string difficulty, int number) =>
        Assert.Null(PackedQuestions.LocalData(planetId, difficulty, number));
}
