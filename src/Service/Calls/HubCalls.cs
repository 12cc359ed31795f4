using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>The tutorial's record, and the coins that the hub asks for.</summary>
sealed class HubCalls(Players players, Tutorials tutorials, Rewards rewards, SpaceshipCalls ship, LocalServiceOptions options)
{
    /// <summary>Games send a digit or a short record.</summary>
    private const int LongestState = 200;

    private static readonly string[] States = ["hub", "daily_mission", "shop", "multiplayer", "animated_lesson"];

    public void AddTo(CallTable calls)
    {
        calls.Add("player/guided_tutorial", Tutorial);
        calls.Add("game/add/coin", AddCoins);
    }

    /// <summary>What isn't sent stays as it is.</summary>
    private Reply Tutorial(Call call, Player player)
    {
        if (States.Any(name => call.Field(name).Length > LongestState))
            return Reply.Refused("state too long");
        string? Sent(string name) => call.Field(name) is { Length: > 0 } text ? text : null;
        var was = tutorials.Of(player);
        var now = was with
        {
            hub = Sent("hub") ?? was.hub, daily_mission = Sent("daily_mission") ?? was.daily_mission, shop = Sent("shop") ?? was.shop,
            multiplayer = Sent("multiplayer") ?? was.multiplayer, animated_lesson = Sent("animated_lesson") ?? was.animated_lesson,
        };
        if (now != was)
            tutorials.Save(player, now);
        var record = tutorials.Of(player) with { id = "1", student_id = call.GameCode };
        return Reply.With(new JsonObject { ["guided_tutorial"] = JsonSerializer.SerializeToNode(record) });
    }

    /// <summary>
    /// Pays coins that are due. The number sent only tells which coins are meant. If they aren't due
    /// nothing changes, so a call may be sent again.
    /// </summary>
    private Reply AddCoins(Call call, Player player)
    {
        if (!int.TryParse(call.Field("coin"), NumberStyles.None, null, out var asked))
            return Reply.Refused("invalid coin");
        if (call.Field("set") == "1")
        {
            if (options.IsDevelopment)
                players.Pay(player, asked - player.Coins);
        }
        else
        {
            // If the child has 100 coins, the number is the same for both.
            if (asked == player.Coins + Rewards.BothMissions)
                rewards.PayBothMissions(player);
            tutorials.Give(player, asked);
        }

        return ship.Record(player);
    }
}
