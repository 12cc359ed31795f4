using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Classes;

/// <summary>A child takes each test of their class twice: before the topic, and after it from the day that the teacher set.</summary>
sealed class PrePostTests(Database data, Members members, TimeProvider clock)
{
    private const string Pre = "pretest", Post = "posttest";

    /// <summary>Characters: room for the longest test that the file may hold, in any script.</summary>
    private const int LongestResult = 200_000;

    private static readonly Reply NoneWaits = new("fail", "no such test is waiting");

    private sealed record Sitting(ClassTest Test, string Type)
    {
        /// <summary>Goes out with the questions and comes back with the result.</summary>
        public string Key => $"{Type}-{Test.Id}";
    }

    public void AddTo(CallTable calls)
    {
        calls.AddProven("game/pre_and_post/questions", Questions);
        calls.AddResult("game/pre_and_post/result", Result, isProven: true, mayBeLarge: true);
    }

    /// <summary>The first that waits, in the order of the file; null for none.</summary>
    public JsonObject? ForMap(Player player, SchoolClass[] classes) => Waiting(player, classes).FirstOrDefault() is var (test, type)
        ? new() { ["grade"] = test.Grade, ["topic"] = test.Topic, ["type"] = type }
        : null;

    private List<string> Taken(Player player) =>
        data.All($"select type || '-' || test from test_result where player = {player.Id}", row => row.GetString(0));

    private IEnumerable<Sitting> Waiting(Player player, SchoolClass[] classes)
    {
        var taken = Taken(player);
        foreach (var test in classes.SelectMany(one => one.Tests))
        {
            var (pre, post) = (new Sitting(test, Pre), new Sitting(test, Post));
            if (!taken.Contains(pre.Key))
                yield return pre;
            else if (!taken.Contains(post.Key) && clock.GetUtcNow() >= test.PostFrom)
                yield return post;
        }
    }

    private Reply Questions(Call call, Player player)
    {
        // A header takes plain letters only, so another topic comes percent-encoded.
        string[] topics = [call.Header("topic"), Uri.UnescapeDataString(call.Header("topic"))];
        var asked = Waiting(player, members.ClassesOf(player)).FirstOrDefault(sitting =>
            sitting.Type == call.Header("type") && sitting.Test.Grade == call.Header("grade") && topics.Contains(sitting.Test.Topic));
        return asked is null ? NoneWaits : Reply.With(new JsonArray([.. asked.Test.Questions.Select((question, index) => new JsonObject
        {
            ["id"] = $"{index + 1}",
            ["topic"] = asked.Test.Topic,
            ["grade"] = asked.Test.Grade,
            ["question"] = question.Text,
            ["sprite_id"] = Sent(question.Picture),
            ["question_type_id"] = asked.Key,
            ["answer_choice_a"] = Sent(question.Choices[0]),
            ["answer_choice_b"] = Sent(question.Choices[1]),
            ["answer_choice_c"] = Sent(question.Choices[2]),
            ["answer_choice_d"] = Sent(question.Choices[3]),
            ["difficulty"] = "1",
        })]));

        string Sent(string value) => ClassPictures.Sent(value, call.Origin);
    }

    /// <summary>The first result of a sitting stays; one that comes again is confirmed and changes nothing.</summary>
    private Reply Result(Call call, Player player)
    {
        var text = call.Field("data");
        if (text.Length > LongestResult || call.Record("data") is not { } sent || sent["answers"] is not JsonArray { Count: > 0 } answers)
            return Reply.UnreadableResult;
        var key = $"{sent["game_type"]}";
        if (Taken(player).Contains(key))
            return Reply.Done;
        if (Waiting(player, members.ClassesOf(player)).FirstOrDefault(sitting => sitting.Key == key) is not var (test, type))
            return Reply.Refused(NoneWaits.Message);
        var correct = answers.OfType<JsonObject>().Count(answer => $"{answer["correct"]}" == "1");
        data.Run($"""
            insert into test_result(player, test, type, correct, answered, taken_at, sent)
            values ({player.Id}, {test.Id}, {type}, {correct}, {answers.Count}, {clock.GetUtcNow().Sent()}, {text})
            """);
        return Reply.Done;
    }
}
