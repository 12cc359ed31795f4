using System.Text.Json.Nodes;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>A child grows, and the service moves her up to the grade whose games she passes.</summary>
public sealed class MovingUpTests
{
    private static readonly string[] Grades = ["K", "1", "2", "3", "4", "5", "6"];

    /// <summary>Five planets in each grade: 200 to 204 in grade 1.</summary>
    private static Task<TestService> Open() => TestService.Start(options => options with
    {
        Planets = [.. from year in Enumerable.Range(0, 7) from number in Enumerable.Range(0, 5)
            select TestService.Planets[0] with { Id = $"{year + 1}0{number}", Place = new(Grades[year], year * 100 + 1, "Sums", default) }],
    });

    /// <summary>Another one the next day.</summary>
    private static string PlanetOf(char grade, string[] missions, int day) =>
        Enumerable.Range(day, 5).Select(number => $"{Grades.IndexOf($"{grade}") + 1}0{number % 5}").First(planet => !missions.Contains(planet));

    private static string[] Missions(JsonNode profile) => profile["daily_missions"].Rows("planet_id");

    private static async Task<string> GradeAtSignIn(TestService test, (string Code, string Id, string Account, string Password) child) =>
        (await test.ChildSignIn(child.Code, child.Password))["data"]!["game_profile"]![0]!.Text("grade");

    /// <param name="days">
    /// What is passed on each day, again and again: games by their grade, each day others, "a" to "c" for three of grade 4 that stay the
    /// same, "m" for both missions, "x" for one that no menu lists.
    /// </param>
    /// <param name="noted">Days of harder games before that, of which an earlier version noted no game.</param>
    [Theory]
    [InlineData("1", "2", 9, "1")]
    [InlineData("1", "2", 10, "2")]
    [InlineData("1", "m2K", 10, "2")]
    [InlineData("1", "12", 20, "1")]
    [InlineData("1", "2 2 1", 15, "2")]
    [InlineData("1", "2 1", 30, "1")]
    [InlineData("1", "23456", 9, "1")]
    [InlineData("1", "3", 19, "2")]
    [InlineData("1", "3", 20, "3")]
    [InlineData("1", "ab", 20, "1")]
    [InlineData("1", "abc", 10, "2")]
    [InlineData("1", "a a 1bc", 20, "1")]
    [InlineData("1", "ma", 20, "1", 9)]
    [InlineData("1", "ab", 1, "2", 9)]
    [InlineData("K", "1", 10, "1")]
    [InlineData("K", "x", 20, "K")]
    [InlineData("4", "1", 20, "4")]
    [InlineData("5", "6", 20, "6")]
    [InlineData("6+", "6", 20, "6+")]
    public async Task Ten_days_of_harder_games_alone_bring_the_next_grade(string grade, string days, int count, string reached, int noted = 0)
    {
        await using var test = await Open();
        var child = await test.NewChild();
        await test.Call("game/profiles", child.Code, form: new { avatar_id = "1", grade });
        for (var day = 1; day <= noted; day++)
            Sql(Path.Combine(test.Folder, "service.db"),
                $"insert into day select id, '2030-04-0{day}', 'passed above grade 1' from player where username = '{child.Code}'");
        for (var day = 0; day < count; day++)
        {
            await GradeAtSignIn(test, child);
            var missions = Missions(await test.Profile(child.Code));
            foreach (var game in days.Split(' ')[day % days.Split(' ').Length])
                foreach (var planet in game switch { 'm' => missions, 'x' => ["999"], >= 'a' => [$"50{game - 'a'}"], _ => [PlanetOf(game, missions, day)] })
                    await test.Post(child.Code, Plain(), planet, time: $"{day}");
            test.Clock.Now = test.Clock.Now.AddDays(1);
        }
        Assert.Equal(reached, await GradeAtSignIn(test, child));
    }

    [Fact]
    public async Task Days_without_a_connection_count_as_they_were_played_and_the_grade_changes_overnight()
    {
        await using var test = await Open();
        var child = await test.NewChild();
        await GradeAtSignIn(test, child);
        // Nine days, one of them with many games, and the first answer is lost.
        JsonObject[] played = [.. from day in Enumerable.Range(1, 9) from game in Enumerable.Range(0, day == 1 ? 9 : 1) select Sent(day, game)];
        foreach (var _ in (int[])[1, 2])
            await test.Call("game/play/push-result", child.Code, form: new { result = new JsonArray([.. played.Select(result => result.DeepClone())]) });
        test.Clock.Now = test.Clock.Now.AddDays(1);
        Assert.Equal("1", await GradeAtSignIn(test, child));

        // The tenth was played in practice mode, by a clock that goes wrong.
        const string wrongTime = "01/01/2099 10:00:00";
        var practice = $$"""{"all_game_results":[{"game_result":{{Adaptive()}},"hash":"{{Sign(Adaptive(), wrongTime)}}","random":"{{wrongTime}}"}]}""";
        Assert.Equal("success", (await test.Call("game/play/300/result-offline", child.Code, form: new { game_result = practice })).Status());
        Assert.Equal("1", await GradeAtSignIn(test, child));

        // A game that was left open has shown the new day's missions already.
        test.Clock.Now = test.Clock.Now.AddDays(1);
        Assert.All(Missions(await test.Profile(child.Code)), mission => Assert.StartsWith("2", mission));
        Assert.Equal("2", await GradeAtSignIn(test, child));
        var profile = await test.Profile(child.Code);
        Assert.Equal("2", profile.Text("grade"));
        Assert.All(Missions(profile), mission => Assert.StartsWith("3", mission));

        static JsonObject Sent(int day, int game)
        {
            var (result, random) = (Adaptive(score: day * 100 + game), $"04/{day:00}/2030 23:30:00");
            var sent = Waiting(result, $"30{game % 5}", time: "", hash: Sign(result, random));
            sent["random"] = random;
            return sent;
        }
    }

    [Fact]
    public async Task A_guests_days_go_where_the_stars_go()
    {
        await using var test = await Open();
        var (guest, child) = (await test.Guest(), await test.NewChild());
        for (var day = 0; day < 10; day++)
        {
            await test.Post(guest, Plain(), $"30{day % 5}", time: $"{day}");
            test.Clock.Now = test.Clock.Now.AddDays(1);
        }
        var code = (await test.ChildSignIn(child.Code, child.Password))["data"]!["game_profile"]![0]!.Text("student_id");
        Assert.Equal("success", (await test.Call("game/profile-transfer", guest, form: new { game_code_enter = code })).Status());
        test.Clock.Now = test.Clock.Now.AddDays(1);
        Assert.Equal("2", await GradeAtSignIn(test, child));
    }
}
