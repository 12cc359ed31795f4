using System.Text.Json.Nodes;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>The menu asks for class quizzes on every visit. Without classes there are none, and no class code is right.</summary>
static class QuizCalls
{
    public static void AddTo(CallTable calls)
    {
        calls.Add("multi-player-quiz/player", (_, _) => NoQuizzes());
        calls.Add("multi-player-quiz/guest/history", (_, _) => NoQuizzes());
        calls.Add("link-my-profile", (_, _) => new Reply("fail", "invalid class code"));
    }

    private static Reply NoQuizzes() => Reply.With(new JsonObject
    {
        ["quiz_reward_coins"] = new JsonArray(new JsonObject { ["first_position"] = "300", ["second_position"] = "200", ["third_position"] = "100" }),
        ["active_quiz"] = new JsonArray(),
        ["active_quiz_count"] = 0,
        ["expired_quiz"] = new JsonArray(),
        ["expired_quiz_count"] = 0,
    });
}
