/*
 * Checks over real HTTP what the game's device asks of the service: version and location answers,
 * error reports, play time, feedback and content bundles. A test starts its own TestService, sends
 * requests through Call or Text, and then looks at the reply, at rows counted in the database or
 * at the log. The await using disposes that service when the test ends, so no state passes from
 * one test to the next. The bundle test also fills a temporary content folder, which must be laid
 * out before Start receives it as an option.
 */
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class DeviceTests
{
    [Fact]
    public async Task The_game_may_start_and_asks_nobody_outside()
    {
        await using var test = await TestService.Start();
        Assert.True(test.Service.Address.IsLoopback);
        Assert.Equal("5.0.0", (string?)JsonNode.Parse(await test.Text("apps/version/com.brisko.tolvik/android"))!["data"]!["android"]);
        Assert.Equal("US", (string?)JsonNode.Parse(await test.Text("", root: test.Service.GeolocationAddress))!["countryCode"]);
        // Segments[1] is the first part of the root's path after the leading slash, so this asks
        // for the top of each root and not for the root itself.
        foreach (var root in new[] { test.Service.MainRoot, test.Service.ProcessingRoot, test.Service.BackupRoot })
            Assert.Contains("success", await test.Text("/" + root.Segments[1], root: root));
        foreach (var list in new[] { "multi-player-quiz/player", "multi-player-quiz/guest/history" })
            Assert.Equal(0, (int)(await test.Call(list, "demo"))["data"]!["active_quiz_count"]!);
    }

    [Fact]
    public async Task A_call_that_is_cut_off_by_the_end_of_the_game_is_no_fault()
    {
        await using var test = await TestService.Start();
        // The outcome depends on timing, so five rounds give a fault more than one chance to reach
        // the log.
        for (var round = 0; round < 5; round++)
        {
            // Read again in each round, because the service has been restarted since the last one
            // and the root must be the current one.
            var (root, stop) = (test.Service.MainRoot, TestContext.Current.CancellationToken);
            using var game = new TcpClient(root.Host, root.Port);
            // A raw socket is needed because an HTTP client would finish the request. The header
            // promises 99 bytes of form that are not sent, and Expect: 100-continue makes the
            // service answer as soon as it wants them. Reading one byte of that answer proves the
            // call is in progress before the restart cuts it off.
            await game.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
                $"POST {root.AbsolutePath}3.0/game/event_tracking HTTP/1.1\r\nHost: {root.Authority}\r\nExpect: 100-continue\r\n"
                + "Content-Type: application/x-www-form-urlencoded\r\nContent-Length: 99\r\n\r\n"), stop);
            // The service asks for the form, which never comes.
            await game.GetStream().ReadExactlyAsync(new byte[1], stop);
            await test.Restart();
        }
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task Reports_are_kept_once_and_play_time_never_shrinks()
    {
        await using var test = await TestService.Start();
        Assert.Equal("success", (string?)(await test.Call("game/event_tracking", "nobody", form: new { category = "Others" }))["status"]);
        // The second report repeats the first in both player and text and adds no row, while the
        // same text from another player does. Four calls therefore leave three rows: demo with the
        // url, demo with other, nobody with other.
        foreach (var (player, text) in new[] { ("demo", "{\"url\":\"a'b\"}"), ("demo", "{\"url\":\"a'b\"}"), ("demo", "other"), ("nobody", "other") })
            Assert.Equal("success", (string?)(await test.Call("game/app_error_tracking", player, form: new { error_message = text, scene = "Hub" }))["status"]);
        Assert.Equal(3, test.Count("error_report"));

        // The largest value stands in the middle, so neither keeping the first nor keeping the
        // last would pass: 360000 must survive the later 1000.
        foreach (var time in new[] { "5000", "360000", "1000" })
            await test.Text("total-play-time", "demo", form: new { total_play_time = time });
        Assert.Equal("360000", (string?)(await test.Profile("demo"))["total_play_time"]);

        var feedback = new MultipartFormDataContent { { new StringContent("It's great"), "subject" }, { new ByteArrayContent(new byte[100_000]), "image", "screenshot.jpg" } };
        Assert.Equal("success", (string?)(await test.Call("game/feedback", "demo", form: feedback))["status"]);
        // Count takes a table name with an optional SQL condition, in which the doubled apostrophe
        // stands for the single one that was sent.
        Assert.Equal(1, test.Count("feedback where subject = 'It''s great' and length(image) = 100000"));
    }

    [Fact]
    public async Task The_newest_bundle_is_named_measured_and_served()
    {
        var content = Directory.CreateTempSubdirectory("tolvik-content").FullName;
        // Writes a file of zero bytes and returns its relative path. The sizes differ from file to
        // file, so the size in a reply tells which file was chosen.
        async Task<string> Put(string path, int size)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
            await File.WriteAllBytesAsync(Path.Combine(content, path), new byte[size]);
            return path;
        }
        const string grades = "premium_content_v2/com.brisko.tolvik/asset_bundle_premium_game_v10";
        const string voices = "voice_over_v2/com.brisko.tolvik/asset_bundle_voice_over_v1";
        // Patch folders 2 and 10 tell number order from text order: sorted as text, p10 would come
        // before p2 and the older bundle would win.
        await Put(grades + "/p2/Windows/grade_1_games_al.dlc", 20);
        var newest = await Put(grades + "/p10/Windows/grade_1_games_al.dlc", 30);
        await Put(voices + "/p1/Windows/vo_fr", 40);
        await Put(voices + "/p3/Windows/vo_fr", 50);
        var font = await Put("font_file/chinese_font/Windows/chinese_font_v1", 60);
        await Put("animated_lesson/com.tvk.grade/asset_bundle_animated_lesson/p4/Windows/animated_lesson.dlc", 70);
        await using var test = await TestService.Start(options => options with { ContentFolder = content });

        // Gives the file size, or the message when the reply has no size, together with the
        // version, which is null on a refusal.
        async Task<(string?, string?)> Ask(string path, string version, string type, string asset)
        {
            var reply = await test.Call("game/premium-assets" + path, "demo", form: new { game_version = version, bundle_type = type, app_id = "com.brisko.tolvik", asset_path = asset });
            return ((string?)reply["data"]?["file_size"] ?? (string?)reply["message"], (string?)reply["data"]?["file_version"]);
        }
        // Only grade_1 has bundles in the folder, so it reports patch 10 and the other grades
        // report 0.
        var patches = """{"grade_k":0,"grade_1":10,"grade_2":0,"grade_3":0,"grade_4":0,"grade_5":0,"grade_6":0}""";
        Assert.Equal(patches, (await Ask("", "asset_bundle_premium_game_v10", "premium_content", "")).Item2);
        Assert.Equal(("30", patches), await Ask("/size", "asset_bundle_premium_game_v10", "", newest));
        Assert.Equal(("70", "4"), await Ask("", "asset_bundle_animated_lesson", "animated_lesson", ""));
        // The request names the file in p1, yet the answer describes p3, the newest patch holding
        // the same file name: 50 bytes, version 3.
        Assert.Equal(("50", "3"), await Ask("", "asset_bundle_voice_over_v1", "voice_over", voices + "/p1/Windows/vo_fr"));
        Assert.Equal(("60", "1"), await Ask("/size", "asset_bundle_chinese_font_v1", "font", font));
        Assert.Equal(("invalid asset path", null), await Ask("", "asset_bundle_voice_over_v1", "voice_over", voices + "/p1/Windows/vo_es"));
        Assert.Equal(("missing parameter", null), await Ask("/size", "asset_bundle_premium_game_v10", "", ""));
        // One path climbs out of the content folder, the other is absolute, and Path.Combine drops
        // its first part when the second is absolute. Both must get the same answer as a missing
        // file.
        foreach (var outside in new[] { "../" + Path.GetFileName(test.Folder) + "/service.db", Path.Combine(test.Folder, "service.db") })
            Assert.Equal(("invalid asset path", null), await Ask("/size", "v", "font", outside));

        Assert.Equal(30, (await test.Text(newest, root: test.Service.ContentRoot)).Length);
        Directory.Delete(content, recursive: true);
    }
}
