using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tolvik.Service.Classes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;

namespace Tolvik.Service.Play;

enum Kept
{
    Yes,
    /// <summary>It came before; the answer was lost on the way. Nothing changes, and the game may forget it.</summary>
    Known,
    WrongHash,
    Unreadable,
    /// <summary>Too many for now. The answer has to undo what was done with it, and to be <see cref="Reply.Later"/>.</summary>
    Later,
}

/// <summary>Keeps each signed result once, however often it is sent, and lets it count.</summary>
sealed class ResultBook(Database data, Players players, Progress progress, Rewards rewards, Playlists playlists, Tries tries, string signingKey)
{
    /// <summary>Characters of a text that is kept beside a result, and that no signature covers.</summary>
    public const int LongestLabel = 100;

    /// <summary>A game played in the ordinary way, now or while there was no connection.</summary>
    /// <param name="playlistId">Empty unless it was opened from a playlist.</param>
    public Kept Keep(Player player, string planet, string json, string random, string hash, string playedTime, string playlistId)
    {
        var kept = Keep(player, planet, json, random, hash, playedTime, out var result);
        if (kept != Kept.Yes || !result!.Passed)
            return kept;
        if (!tries.Allow(tries.OfPaidGames(player)))
            return Kept.Later;
        // The result page of a playlist game promises no coins.
        if (playlistId != "")
            playlists.Count(player, playlistId, planet, result.Stars);
        else
            rewards.PayPass(player, result.Adaptive ? Rewards.ForStars(result.Stars) : Rewards.GamePass);
        rewards.PayMission(player, planet);
        return kept;
    }

    /// <summary>A game played in practice mode, which promises a fixed sum.</summary>
    public Kept KeepPractice(Player player, string planet, string json, string random, string hash)
    {
        var kept = Keep(player, planet, json, random, hash, "", out var result);
        if (kept == Kept.Yes && result!.Passed)
            players.Pay(player, Rewards.PracticePass);
        return kept;
    }

    public bool IsSigned(string text, string random, string hash)
    {
        var expected = Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text + random + signingKey)));
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(hash));
    }

    /// <summary>Writes it down the first time. Every way to bring a result leads through here.</summary>
    public Kept Remember(Player player, string planet, string hash, string playedTime, bool adaptive, int score) => data.Run($"""
        insert into result(player, planet, hash, played_time, adaptive, score)
        values ({player.Id}, {planet}, {hash}, {playedTime}, {(adaptive ? 1 : 0)}, {score})
        on conflict(player, planet, hash, played_time) do nothing
        """) == 0 ? Kept.Known : tries.Allow(tries.OfResults(player)) ? Kept.Yes : Kept.Later;

    private Kept Keep(Player player, string planet, string json, string random, string hash, string playedTime, out GameResult? result)
    {
        result = null;
        if (!IsSigned(json, random, hash))
            return Kept.WrongHash;
        try
        {
            using var document = JsonDocument.Parse(json);
            result = GameResult.Read(document.RootElement, Math.Max(1, progress.On(player, planet).ServedLevel));
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            // It is no JSON, or a text in it is spoilt.
        }
        if (result == null || !Planets.IsId(planet) || playedTime.Length > LongestLabel)
            return Kept.Unreadable;
        // An adaptive game signs the moment at which it ended. Two of the older ones may differ in the time played alone.
        if (result.Adaptive && data.Number($"select exists(select 1 from result where player = {player.Id} and hash = {hash} and adaptive = 1)") > 0)
            return Kept.Known;
        var kept = Remember(player, planet, hash, playedTime, result.Adaptive, result.Score);
        if (kept == Kept.Yes)
        {
            progress.Raise(player, planet, result);
            if (result.Passed)
                rewards.NotePass(player, planet, result.Adaptive, random);
        }
        return kept;
    }
}
