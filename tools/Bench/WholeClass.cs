/*
 * Lets thirty children ask for their user map at once and reports the slowest answer. The class
 * with its playlists is written into the data folder before the service starts on it; SignUp then
 * gets a code for each child, and every round sends one SecondsForMap per code together. All
 * requests share one HttpClient.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Tolvik.Stage;
using Tolvik.Game.Framework;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>A class opens the menu in the same moment, with every planet of the table and a playlist for each week of a term.</summary>
internal static class WholeClass
{
    private const int Children = 30, Weeks = 12, Rounds = 21;

    private static readonly HttpClient Web = new();

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        var playlists = Enumerable.Range(1, Weeks).Select(id => $$"""{"id":{{id}},"name":"Week {{id}}","due":"2999-01-01 16:00","planets":[220,221,233]}""");
        File.WriteAllText(folder.File("classes.json"), $$"""{"classes":[{"code":"SUN123","name":"1a","playlists":[{{string.Join(',', playlists)}}]}]}""");
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Planets = PlanetCatalog.Planned });
        // The children share one name and grade; only the student_id that the service returns
        // tells them apart.
        var codes = await Task.WhenAll(Enumerable.Range(0, Children).Select(_ => SignUp(service)));
        var slowest = new double[Rounds];
        // A round lasts as long as its slowest child. The report takes the median of these 21
        // maxima, so a single bad round does not decide it.
        for (var round = 0; round < Rounds; round++)
            slowest[round] = (await Task.WhenAll(codes.Select(code => SecondsForMap(service, code)))).Max();
        Report.Line($"{Children} user maps at once, the slowest", slowest.Median() * 1000, "ms", 100);
    }

    private static async Task<string> SignUp(LocalService service)
    {
        using var form = new FormUrlEncodedContent([new("class_code", "SUN123"), new("first_name", "Mia"), new("grade", "1")]);
        using var reply = await Web.PostAsync(service.MainRoot + "3.0/students/create/app-only", form);
        // Interpolation turns the id into text whether the JSON holds a number or a string. A
        // missing part of the path throws here.
        return $"{JsonNode.Parse(await reply.Content.ReadAsStringAsync())!["data"]!["game_profiles"]![0]!["student_id"]}";
    }

    private static async Task<double> SecondsForMap(LocalService service, string code)
    {
        var start = Stopwatch.GetTimestamp();
        using var request = new HttpRequestMessage(HttpMethod.Get, service.MainRoot + "3.0/game/user-map") { Headers = { { "X-username", code } } };
        using var reply = await Web.SendAsync(request);
        // The last playlist, "Week 12", must be in the answer, or a quick but empty map would pass
        // for a good time. The body is read before the clock is.
        return (await reply.Content.ReadAsStringAsync()).Contains($"Week {Weeks}")
            ? Stopwatch.GetElapsedTime(start).TotalSeconds
            : throw new InvalidOperationException("The map has no playlists.");
    }
}
