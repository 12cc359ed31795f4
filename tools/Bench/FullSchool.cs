using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>
/// A shared service after years: 10,000 players of 30 classes have played 200 planets each and left three million results.
/// </summary>
internal static class FullSchool
{
    private const int Players = 10_000, Callers = 6, Seconds = 70, Opening = 30, Classes = 30;

    private const string Filling = """
        pragma journal_mode = off;
        pragma synchronous = off;
        pragma cache_size = -400000;
        create temp table child as with recursive n(i) as (values (10000) union all select i + 1 from n where i < 19999)
            select printf('%032x', i * 7919) id, 'S' || i code from n;
        create temp table game as select value planet from json_each($planets);
        insert into player(id, student_id, first_name, initial, grade) select id, code, 'Mia', 'K', '3' from child;
        insert into code(code, player) select id, id from child union all select code, id from child;
        insert into progress(player, planet, stars, best_score, passed) select id, planet, 3, abs(random()) % 20000, 1 from child cross join game order by 1, 2;
        insert into member(player, class) select id, printf('CLAS%02d', rowid % $classes) from child;
        update player set total_score = (select sum(best_score) from progress where player = id);
        insert into result(player, planet, hash, played_time, adaptive, score)
            select id, planet, lower(hex(randomblob(20))), '', 1, 5000 from child cross join (select planet from game union all select planet from game where rowid % 2);
        pragma synchronous = full;
        pragma journal_mode = wal;
        """;

    private static readonly string[] Planets = [.. PlanetCatalog.All.Select(static planet => planet.Id).Take(200)];

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        LocalServiceOptions options = new() { DataFolder = folder.Path, SharedAs = "127.0.0.1", HasDemoPlayers = false };
        await (await LocalService.Start(options)).DisposeAsync();
        Fill(folder.File("service.db"));
        File.WriteAllText(folder.File("classes.json"), $$"""{"classes":[{{string.Join(',', Enumerable.Range(0, Classes).Select(Class))}}]}""");

        var start = Stopwatch.GetTimestamp();
        await using var service = await LocalService.Start(options);
        var machines = Enumerable.Range(1, Opening + 1).Select(CallingMachine.Number).ToArray();
        foreach (var machine in machines)
        {
            machine.BaseAddress = new(service.MainRoot, "3.0/");
            machine.DefaultRequestHeaders.Add(JoinedService.KeyHeader, service.Secrets.JoinKey);
        }
        var one = machines[0];
        await Map(one);
        Report.Line("The first answer after a start", Stopwatch.GetElapsedTime(start).TotalSeconds, "s", 2);

        // Each game is loaded and compiled once.
        foreach (var planet in Planets)
            await Questions(one, planet);
        var times = new ConcurrentBag<(string Call, double Milliseconds)>();
        using var enough = new CancellationTokenSource(TimeSpan.FromSeconds(Seconds));
        var callers = machines[1..(Callers + 1)].Select(machine => Task.Run(async () =>
        {
            while (!enough.IsCancellationRequested)
            {
                times.Add(("A user map", await Map(machine)));
                times.Add(("A question request", await Questions(machine, Any(Planets))));
                times.Add(("A result", await Result(machine, service.Secrets.SigningKey)));
            }
        })).ToArray();
        await DeleteFamily(one);
        await Task.WhenAll(callers);
        foreach (var call in times.GroupBy(static time => time.Call, static time => time.Milliseconds).OrderBy(static call => call.Key))
        {
            Report.Line(call.Key, call.Median(), "ms", 5);
            Report.Line("  99 of 100", call.Order().ElementAt(call.Count() * 99 / 100), "ms", 50);
        }
        Report.Line("The longest wait, also during a copy and a deletion", times.Max(static time => time.Milliseconds), "ms", 500);
        Report.Line($"{Callers} callers get", times.Count / (double)Seconds, "answers a second");

        var opening = Task.WhenAll(machines[1..].Select(static machine => Questions(machine, "337")));
        var maps = new List<double>();
        while (!opening.IsCompleted)
            maps.Add(await Map(one));
        Report.Line($"{Opening} children open planet 337 together, the slowest", (await opening).Max(), "ms");
        Report.Line("  another child's user map meanwhile, the slowest", maps.Max(), "ms", 50);
    }

    private static void Fill(string file)
    {
        using var data = new SqliteConnection($"Data Source={file};Pooling=False");
        data.Open();
        using var filling = new SqliteCommand(Filling, data) { CommandTimeout = 0, Parameters = { new("$planets", new JsonArray([.. Planets]).ToJsonString()), new("$classes", Classes) } };
        using var results = filling.ExecuteReader();
        // The first statement returns a row, and a failure after it is heard only here.
        while (results.NextResult())
        {
        }
    }

    private static string Class(int number)
    {
        var id = number + 1;
        var questions = Enumerable.Range(10, 50).Select(static ones => $$"""{"question":"3 tens and {{ones}} ones?","right":{{30 + ones}},"wrong":[1,2,3]}""");
        return $$"""
            {"code":"CLAS{{number:00}}","name":"Class {{id}}",
             "playlists":[{"id":{{id}},"name":"Week 1","due":"2099-01-31 16:00","planets":[220,245]}],
             "quizzes":[{"id":{{id}},"code":"QUIZ{{number:00}}","title":"Friday quiz","planet":220,"level":2,"start":"2020-01-01 08:00","end":"2099-01-01 08:00"}],
             "tests":[{"id":{{id}},"grade":"3","topic":"Tens and Ones","post_from":"2099-01-01 08:00","questions":[{{string.Join(',', questions)}}]}]}
            """;
    }

    private static T Any<T>(T[] choice) => choice[Random.Shared.Next(choice.Length)];

    private static Task<double> Map(HttpClient machine) => Call(machine, "game/user-map");

    private static Task<double> Questions(HttpClient machine, string planet) => Call(machine, $"game/play/{planet}/request-all");

    private static Task<double> Result(HttpClient machine, string key)
    {
        const string result = """{"result_progress":{"skill_percentage":80,"number_of_stars_obtained":4,"is_passed":1,"total_score":13353,"highest_completion_level":4}}""";
        var random = $"{Guid.NewGuid()}";
        var hash = Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(result + random + key)));
        return Call(machine, $"game/play/{Any(Planets)}/result", ("game_result", result), ("random", random), ("hash", hash));
    }

    /// <summary>A parent claims one of the children, and deletes the account.</summary>
    private static async Task DeleteFamily(HttpClient machine)
    {
        (string, string)[] parent = [("name", "Ana"), ("email", "ana@example.org"), ("password", "parent-password")];
        var key = $"{JsonNode.Parse(await Ask(machine, "auth/sign-up", "", parent))!["data"]!["user"]!["id"]}";
        await Ask(machine, "claim/anonymous", key, ("student_id", $"S{Players}"), ("first_name", "Mia"), ("grade", "3"));
        await Ask(machine, "user/delete", key, parent);
    }

    /// <summary>Milliseconds until one of the children has the whole answer.</summary>
    private static async Task<double> Call(HttpClient machine, string path, params (string Name, string Value)[] form)
    {
        var start = Stopwatch.GetTimestamp();
        await Ask(machine, path, "", form);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static async Task<string> Ask(HttpClient machine, string path, string parent, params (string Name, string Value)[] form)
    {
        using var request = new HttpRequestMessage(form is [] ? HttpMethod.Get : HttpMethod.Post, path)
        {
            Headers = { { "X-username", $"S{Random.Shared.Next(Players + 1, Players * 2)}" }, { "X-user-id", parent } },
            Content = form is [] ? null : new FormUrlEncodedContent(form.Select(static field => KeyValuePair.Create(field.Name, field.Value))),
        };
        using var reply = await machine.SendAsync(request);
        var answer = await reply.Content.ReadAsStringAsync();
        return answer.Contains("\"success\"") ? answer : throw new InvalidOperationException($"{path} answers {answer}");
    }
}
