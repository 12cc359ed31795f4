using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;
using Tolvik.Service.Rooms;

namespace Tolvik.Service.Calls;

/// <summary>
/// The player as hub, lobby and duel know them, with the duels' board. Shop and wardrobe: the prices, a purchase, and the one
/// outfit that both of them save.
/// </summary>
sealed class OutfitCalls(Players players, Outfits outfits, Duels duels)
{
    private const int WinnerCoins = 50, LoserCoins = 20;

    private static readonly Reply UnknownPart = Reply.Refused("unknown part");

    public void AddTo(CallTable calls)
    {
        calls.Add("multi-player-game/player", Record);
        calls.Add("multi-player-game/player/1", Record);
        calls.Add("multi-player-game/items/price", _ => Prices());
        calls.Add("multi-player-game/purchase/{item}", Purchase);
        calls.Add("multi-player-game/update", (call, player) => Save(call, player, call.Field("current").Split(',')));
        calls.Add("multi-player-game/avatar-selection", (call, player) => Save(call, player, IdsIn(call.Field("avatar"))));
    }

    /// <summary>An outfit as the user map and the profile cards read it.</summary>
    public static JsonObject Selection(ZivoreroOutfit outfit)
    {
        static JsonObject Piece(string id, params ReadOnlySpan<(string Name, Picture? Picture)> layers)
        {
            var piece = new JsonObject { ["id"] = id };
            foreach (var (name, picture) in layers)
                piece[name] = new JsonObject { ["path"] = PartPath.Of(picture).path, ["name"] = picture?.Name };
            return piece;
        }
        var (hat, eyes, skin, clothes) = Hub_PartsList.All.PartsOf(outfit);
        return new()
        {
            ["skin"] = Piece(skin.id, ("body", skin.body), ("arm", skin.arm), ("leg", skin.leg)),
            ["hat"] = Piece(hat.id, ("hat", hat.hat), ("helmet", hat.helmet)),
            ["eye"] = Piece(eyes.id, ("eye", eyes.eye), ("eyebrow", eyes.eyeBrow)),
            ["clothes"] = Piece(
                clothes.id, ("shirt", clothes.shirt), ("pants", clothes.pants), ("sleeve", clothes.sleeve), ("shoe", clothes.shoe),
                ("front", clothes.front), ("back", clothes.back)),
        };
    }

    private static Reply Prices() => Reply.With(new JsonArray(
        [.. Hub_PartsList.All.Parts.Select(part => new JsonObject { ["item_id"] = part.id, ["price"] = part.price.ToString() })]));

    private Reply Purchase(Call call, Player player) =>
        Hub_PartsList.All.Find(call.Part("item")) is not { } part ? UnknownPart
        : outfits.TryBuy(player, part) ? Record(call, players.ById(player.Id)!)
        : Reply.Refused("not enough coins");

    private Reply Save(Call call, Player player, string[] ids)
    {
        if (call.Field("gender") is not (ZivoreroOutfit.Male or ZivoreroOutfit.Female))
            return Reply.Refused("unknown gender");
        if (!ids.Select(ZivoreroPart.KindOf).SequenceEqual(Enum.GetValues<PartType>().Cast<PartType?>())
            || ids.Any(id => Hub_PartsList.All.Find(id) is null))
            return UnknownPart;
        outfits.Save(player, new(call.Field("gender"), ids));
        return Record(call, player);
    }

    private static string[] IdsIn(string json)
    {
        try
        {
            var avatar = GameJson.Read<Avatar>(json);
            return [avatar?.hat?.id ?? "", avatar?.eye?.id ?? "", avatar?.skin?.id ?? "", avatar?.clothes?.id ?? ""];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private Reply Record(Call call, Player player)
    {
        var worn = outfits.Worn(player);
        return Reply.With(new JsonObject
        {
            ["player_status"] = new JsonObject
            {
                ["gender"] = worn.gender,
                ["coins"] = player.Coins.ToString(),
                ["current"] = new JsonArray([.. worn.arr_CurrentClothes.Select(id => (JsonNode)id)]),
                ["unlocked_items"] = new JsonArray([.. outfits.Owned(player).Select(id => (JsonNode)id)]),
                ["total_score"] = $"{duels.Total(player)}",
                ["coin_rewards"] = new JsonObject { ["winner"] = $"{WinnerCoins}", ["loser"] = $"{LoserCoins}" },
            },
            ["coin_rewards"] = new JsonObject { ["winner"] = WinnerCoins, ["loser"] = LoserCoins },
            ["leaderboard"] = Board(call, player),
        });
    }

    /// <summary>
    /// The duels' board. A line is marked as the caller's own only if the call proves who it is, since
    /// others may know the login name.
    /// </summary>
    private JsonArray Board(Call call, Player player)
    {
        var isCaller = players.IsCaller(player, call.GameCode, call.Proof);
        return new([.. duels.Board().Select((line, i) =>
        {
            var entry = new JsonObject { ["position"] = i + 1, ["name"] = line.Name, ["score"] = line.Score };
            if (isCaller && line.PlayerId == player.Id)
                entry["own"] = true;
            return (JsonNode)entry;
        })]);
    }
}
