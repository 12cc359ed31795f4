using System.Security.Cryptography;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Play;

namespace Tolvik.Service.Rooms;

/// <summary>
/// What a player is called in front of others: first name and initial, or a guest's nickname, with a number where two are alike. A game code is a login
/// and never leaves its own game. Ask inside <see cref="Database.Do{T}"/>.
/// </summary>
sealed class PublicNames(Database data)
{
    public string Of(Player player)
    {
        var name = AccountRules.NameOf(player.FirstName.Trim(), Nicknames.Chosen(player.Nickname1, player.Nickname2));
        // Older databases have names with a NUL. SQLite compares no further than to it, so soon no number would make a free name.
        var plain = $"{name} {AccountRules.InitialOf(player.Initial)}".Replace("\0", "").Trim();
        if (data.First($"select name from public_name where player = {player.Id} and made_from = {plain}", row => row.GetString(0)) is { } known)
            return known;
        name = plain;
        // Of a thousand who are called alike, the last one shall not try all numbers.
        for (var number = 2; IsTaken(name, player); number += RandomNumberGenerator.GetInt32(1, number))
            name = $"{plain} {number}";
        data.Run($"""
            insert into public_name(player, made_from, name) values ({player.Id}, {plain}, {name})
            on conflict(player) do update set made_from = excluded.made_from, name = excluded.name
            """);
        return name;
    }

    private bool IsTaken(string name, Player player) =>
        data.Number($"select exists(select 1 from public_name where name = {name} and player <> {player.Id})") > 0;
}
