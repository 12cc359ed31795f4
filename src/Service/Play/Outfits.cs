using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>What a player's Zivorero owns and wears.</summary>
sealed class Outfits(Database data, Players players)
{
    /// <summary>Null before the first save.</summary>
    public ZivoreroOutfit? Saved(Player player) => data.First(
        $"select gender, hat, eyes, skin, clothes from outfit where player = {player.Id}",
        row => new ZivoreroOutfit(row.GetString(0), [row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4)]));

    /// <summary>At first, what the player's picture shows.</summary>
    public ZivoreroOutfit Worn(Player player) => Saved(player) ?? ZivoreroOutfit.OfAvatar(player.Avatar);

    public List<string> Owned(Player player) =>
    [
        .. Hub_PartsList.All.Parts.Where(part => part.price == 0).Select(part => part.id),
        .. data.All($"select part from bought_part where player = {player.Id} order by rowid", row => row.GetString(0)),
    ];

    /// <summary>False where the coins don't reach. What is owned costs nothing.</summary>
    public bool TryBuy(Player player, ZivoreroPart part)
    {
        if (Owned(player).Contains(part.id))
            return true;
        if (player.Coins < part.price)
            return false;
        players.Pay(player, -part.price);
        data.Run($"insert into bought_part(player, part) values ({player.Id}, {part.id})");
        return true;
    }

    /// <summary>In place of a part that was only tried on, the worn one stays.</summary>
    public void Save(Player player, ZivoreroOutfit wish)
    {
        var (owned, worn) = (Owned(player), Worn(player));
        string Allowed(PartType kind) => owned.Contains(wish[kind]) ? wish[kind] : worn[kind];
        data.Run($"""
            replace into outfit(player, gender, hat, eyes, skin, clothes) values
                ({player.Id}, {wish.gender}, {Allowed(PartType.Hat)}, {Allowed(PartType.Eye)}, {Allowed(PartType.Skin)}, {Allowed(PartType.Clothes)})
            """);
    }
}
