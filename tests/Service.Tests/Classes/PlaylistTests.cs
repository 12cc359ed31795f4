using System.Text.Json.Nodes;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

public sealed class PlaylistTests
{
    [Fact]
    public async Task The_best_pass_counts_for_the_child_s_own_playlist_and_outlives_its_entry()
    {
        await using var test = await School.Open();
        var mia = await test.Pupil();
        foreach (var (planet, stars, playlist_id) in new[] { ("220", 4, 1), ("220", 3, 1), ("245", 2, 1), ("220", 5, 2), ("215", 5, 1) })
            await mia.Call($"game/play/{planet}/result", new { game_result = Adaptive(stars), random = "today", hash = Sign(Adaptive(stars)), playlist_id });
        Assert.Equal(["220|1|101|2|1|4", "245|1|101|2|0|0"], await Games(mia));
        Assert.Equal(1, test.Count("playlist_game"));

        // It waited on the device, and the first answer was lost.
        var waiting = Waiting(Adaptive(5, score: 9000), "245", time: "");
        waiting["playlist_id"] = "1";
        for (var times = 0; times < 2; times++)
            Assert.Equal("success", (await mia.Call("game/play/push-result", new { result = new JsonArray(waiting.DeepClone()) })).Status());

        test.Write("""{"classes":[]}""");
        Assert.Empty(await Statuses(mia));
        test.Write(School.Classes);
        Assert.Equal(["220|1|101|2|1|4", "245|1|101|2|1|5"], await Games(mia));
    }

    [Fact]
    public async Task Each_end_is_told_until_the_child_has_read_it()
    {
        await using var test = await School.Open();
        var (mia, leo) = (await test.Pupil(), await test.Pupil("Leo"));
        await mia.Call("playlist/student/has_seen_intro", new { data = "" });
        Assert.Equal((1, 0), ((int)(await mia.Map())["playlist"]!["has_seen"]!, (int)(await leo.Map())["playlist"]!["has_seen"]!));

        test.Clock.Now = new(2030, 5, 10, 16, 0, 0, TimeSpan.Zero);
        Assert.Equal(["expired"], await Statuses(mia));
        await mia.Call("playlist/student/acknowledged_new_status", new { playlist_ids = "7,1,2" });
        Assert.Empty(await Statuses(mia));
        Assert.Equal(["expired"], await Statuses(leo));

        test.Write(School.Classes.Replace("2030-05-10", "2030-05-17"));
        Assert.Equal(["active"], await Statuses(mia));
        test.Write(School.Classes.Replace("false", "true"));
        Assert.Equal(["cancelled"], await Statuses(mia));
    }

    [Fact]
    public async Task Who_joins_late_hears_of_no_end_but_those_to_come()
    {
        await using var test = await School.Open();
        test.Clock.Now = new(2030, 5, 10, 17, 0, 0, TimeSpan.Zero);
        var (mia, leo) = (await test.Pupil(), await test.Pupil("Leo", code: null));
        await leo.Join("SUN123");
        await leo.Join("MOON45");
        Assert.Empty(await Statuses(mia));
        Assert.Equal(["active"], await Statuses(leo));

        test.Clock.Now = test.Clock.Now.AddDays(1);
        await leo.Join("MOON45");
        Assert.Equal(["expired"], await Statuses(leo));
        test.Write(School.Classes.Replace("2030-05-10", "2030-05-17"));
        Assert.Equal(["active"], await Statuses(mia));
    }

    private static async Task<string[]> Statuses(Pupil child) => (await child.Data("playlist/student/playlists"))["playlists"].Rows("status");

    private static async Task<string[]> Games(Pupil child) =>
        (await child.Map())["playlist"]!["playlists"]![0]!["games"].Rows("id", "grade", "system_id", "subsystem_id", "is_completed", "stars");
}
