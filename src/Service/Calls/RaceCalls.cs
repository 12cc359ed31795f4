using System.Text.Json;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>The ghost race: questions and opponents before it, the result behind it.</summary>
sealed class RaceCalls(Races races, LocalServiceOptions options)
{
    private readonly Random? draw = options.Seed is { } seed ? new(seed) : null;

    public void AddTo(CallTable calls)
    {
        calls.Add("multi-player-game/ghost/request/{racers}", Request);
        calls.AddResult(RaceRules.ResultPath, Result, mayBeLarge: true);
    }

    private Reply Request(Call call, Player player)
    {
        if (call.Part("racers") is not ("2" or "4" or "6"))
            return Reply.Refused("2, 4 or 6 can race");
        var others = int.Parse(call.Part("racers")) - 1;
        var dice = new Random(draw?.Next() ?? System.Security.Cryptography.RandomNumberGenerator.GetInt32(int.MaxValue));
        var questions = RaceQuestions.Make(RaceQuestions.GradeOf(player.Grade), dice);
        var recordings = races.Opponents(player, dice);
        var (reached, top) = races.Reached(player);
        return Reply.After(() =>
        {
            var opponents = recordings.Take(others).ToList();
            while (opponents.Count < others)
                opponents.Add(RaceRobots.Make(questions, dice));
            return Reply.With(JsonSerializer.SerializeToNode(new ResponseDataPMulti01
            {
                status = new() { top_score = $"{top}" },
                questions = new()
                {
                    player = [new() { level = $"{reached.playerLevel}", exp = RaceProgress.Write(reached.playerExperience), top_score = $"{top}", question = questions }],
                    opponent = [.. opponents],
                },
            }, GameJson.Options)!);
        });
    }

    private Reply Result(Call call, Player player) =>
        races.Keep(player, call.Field("game_result"), call.Field("random"), call.Field("hash")) switch
        {
            Kept.Yes or Kept.Known => Reply.Done,
            Kept.Later => Reply.Later,
            Kept.WrongHash => Reply.Unauthorised with { Message = "wrong hash" },
            _ => Reply.UnreadableResult,
        };
}
