using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Classes;

/// <summary>The games that a class is set, how far each child has come, and which notices they have read.</summary>
sealed class Playlists(Database data, Members members, Planets planets, TimeProvider clock)
{
    public void AddTo(CallTable calls)
    {
        calls.AddProven("playlist/student/playlists", (_, player) =>
            Reply.With(new JsonObject { ["playlists"] = List(player, members.ClassesOf(player)) }));
        calls.AddProven("playlist/student/has_seen_intro", SeeIntro);
        calls.AddProven("playlist/student/acknowledged_new_status", Acknowledge);
    }

    /// <summary>A player without a class gets no notice.</summary>
    public JsonObject ForMap(Player player, SchoolClass[] classes) => new()
    {
        ["has_seen"] = classes is [] ? 1 : data.Number($"select count(*) from playlist_intro where player = {player.Id}"),
        ["playlists"] = List(player, classes),
    };

    /// <summary>A passed game counts for a playlist of the child's own that holds it, also when it waited on a device past the due date.</summary>
    public void Count(Player player, string playlistId, string planet, int stars)
    {
        if (Of(player).FirstOrDefault(playlist => $"{playlist.Id}" == playlistId && playlist.Planets.Contains(planet)) is { } own)
            data.Run($"""
                insert into playlist_game(player, playlist, planet, stars) values ({player.Id}, {own.Id}, {planet}, {stars})
                on conflict(player, playlist, planet) do update set stars = max(stars, excluded.stars)
                """);
    }

    private IEnumerable<Playlist> Of(Player player) => members.ClassesOf(player).SelectMany(one => one.Playlists);

    private Reply SeeIntro(Call call, Player player)
    {
        data.Run($"insert into playlist_intro(player) values ({player.Id}) on conflict(player) do nothing");
        return Reply.Done;
    }

    private Reply Acknowledge(Call call, Player player)
    {
        var ids = call.Field("playlist_ids").Split(',');
        foreach (var playlist in Of(player).Where(playlist => ids.Contains($"{playlist.Id}")))
            data.Run($"replace into playlist_notice(player, playlist, ending) values ({player.Id}, {playlist.Id}, {playlist.Ending})");
        return Reply.Done;
    }

    /// <summary>
    /// The playlists that a child sees. One that has ended stays until the child was told. If the
    /// teacher gives it more time, it comes back.
    /// </summary>
    private JsonArray List(Player player, SchoolClass[] classes)
    {
        var told = data.All($"select playlist, ending from playlist_notice where player = {player.Id}", row => (row.GetInt32(0), row.GetString(1)));
        return
        [
            .. from one in classes
            from playlist in one.Playlists
            where playlist.StatusAt(clock.GetUtcNow()) == Playlist.Active || !told.Contains((playlist.Id, playlist.Ending))
            select Entry(player, one, playlist),
        ];
    }

    private JsonObject Entry(Player player, SchoolClass owner, Playlist playlist)
    {
        var passed = data.All($"select planet, stars from playlist_game where player = {player.Id} and playlist = {playlist.Id}",
            row => (row.GetString(0), row.GetInt32(1))).ToDictionary();
        return new()
        {
            ["id"] = playlist.Id,
            ["name"] = playlist.Name,
            ["status"] = playlist.StatusAt(clock.GetUtcNow()),
            ["due_date"] = playlist.Due.Sent(),
            ["syllabus"] = new JsonObject { ["id"] = 1, ["short_name"] = owner.Name, ["long_name"] = owner.Name },
            ["games"] = new JsonArray([.. playlist.Planets.Where(planets.IsListed).Select(planets.Find).Select(planet => new JsonObject
            {
                ["id"] = int.Parse(planet.Id),
                ["grade"] = planet.Grade.ToLowerInvariant(),
                ["code"] = new JsonArray(),
                ["system_id"] = planet.Place.TopicId,
                ["subsystem_id"] = (int)planet.Place.Group + 1,
                ["is_completed"] = passed.ContainsKey(planet.Id) ? 1 : 0,
                ["stars"] = passed.GetValueOrDefault(planet.Id),
            })]),
        };
    }
}
