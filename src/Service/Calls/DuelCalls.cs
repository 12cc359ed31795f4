using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Rooms;

namespace Tolvik.Service.Calls;

/// <summary>The result of a duel, which its players send.</summary>
sealed class DuelCalls(Duels duels)
{
    public void AddTo(CallTable calls) => calls.AddResult(DuelRules.ResultPath, Result, isProven: true);

    private Reply Result(Call call, Player sender) =>
        GameJson.ReadOrNull<Multi_Result>(call.Field(DuelRules.ResultField)) is not { duel: not null, player_ranking: { } entries } result || entries.Contains(null!)
            ? Reply.UnreadableResult
            : duels.Count(sender, result) ? Reply.Done : Reply.Refused("not a player of this duel");
}
