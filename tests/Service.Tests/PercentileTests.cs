using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class PercentileTests
{
    [Fact]
    public async Task Both_tables_are_empty_until_twenty_have_a_score_and_then_hold_their_best()
    {
        await using var test = await TestService.Start(options => options with { Planets = [TestService.Planets[3]] });
        var code = "";
        for (var child = 1; child <= 20; child++)
        {
            code = (string)(await test.Call("students/create/app-only", form: new { parent_email = $"{child}@example.org", first_name = "Max", grade = "1" }))
                ["data"]!["game_profiles"]![0]!["username"]!;
            Assert.Equal(("", ""), await Tables());
            await test.Post(code, TestService.Adaptive(score: child * 100));
            await test.Post(code, TestService.Adaptive(score: 50));
            await test.Post(code, TestService.Adaptive(score: 7), planet: "233");
        }
        var (one, all) = await Tables();
        Assert.Equal("5:2000 10:1900 15:1800 20:1700 30:1500 40:1300 50:1100 60:900 70:700 80:500 90:300 100:0", one);
        Assert.StartsWith("5:2007 10:1907 ", all);

        async Task<(string, string)> Tables() => (
            Rows((await test.Call("game/play/220/request-all", code))["data"]!["percentiles"]!),
            Rows((await test.Call("game/user-map", code))["data"]!["percentile_for_all_games"]!));

        static string Rows(JsonNode table) => string.Join(' ', table.AsArray().Select(row => $"{row!["percent"]}:{row["score"]}"));
    }
}
