/*
 * Runs a real service on a temporary folder and gives tests the means to call it, restart it, move
 * its time and look into its database. Start builds the options, lets the test change them and
 * starts the service; Restart stops it and starts another on the same options, clock and log.
 * Calls go through Text, which sets the headers and the form, and Call, which parses the answer;
 * most other helpers build on these two. Sql and Count bypass the service and read the file.
 * DisposeAsync stops the service and deletes the folder.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Service.Tests;

/// <summary>A service in a folder of its own, and somebody who talks to it as the game does.</summary>
sealed class TestService : IAsyncDisposable
{
    /// <summary>
    /// Sign uses the signing key and Text the join key, so both sides agree only as long as the
    /// service is started with these same secrets.
    /// </summary>
    public static readonly Secrets Secrets = new("signing-key-of-tests", "DEVCODE1", "GRADE60", "child key", "demo-password", "", "", "join key");

    public static readonly PlanetEntry[] Planets =
    [
        Listed("215", "ZorirozeVidiraz", "Zoriroze Vidiraz"),
        Listed("218", "Zovevide10r", "Zovevide 10r"),
        Listed("220", "RocketEngine", "Rocket Engine"),
        Listed("233", "RocketExpression", "Rocket Expression"),
        Listed("245", "SpyDoorPlus", "Spy Door"),
        Listed("242", "SpyDoorTimes", "Spy Door Times"),
        Listed("221", "RocketFactor", "Rocket Factor"),
        Listed("315", "CombineSolids", "Combine Solids"),
    ];

    /// <summary>
    /// Shared by all tests of a run, with one client for each machine number, so that connections
    /// are reused instead of being opened for each service.
    /// </summary>
    private static readonly ConcurrentDictionary<int, HttpClient> Machines = new();

    /// <summary>
    /// The service gets this list's Add method. The list outlives a restart, so lines from before
    /// it still count in a test's checks.
    /// </summary>
    private readonly List<string> log = [];
    private LocalServiceOptions options;
    private LocalService service;

    /// <summary>
    /// Start has to fill options and service before anybody gets the object, and a constructor
    /// can't await that.
    /// </summary>
    private TestService()
    {
    }

    public SetClock Clock { get; } = new();

    /// <summary>Who calls, to a shared service: each number is a machine with an address of its own.</summary>
    public int Machine { get; set; } = 1;

    public LocalService Service => service;

    public string Folder => options.DataFolder;

    /// <summary>What broke inside the service.</summary>
    public IReadOnlyList<string> Log => log;

    public static async Task<TestService> Start(Func<LocalServiceOptions, LocalServiceOptions>? change = null)
    {
        var test = new TestService();
        // Only planet 220 has questions: one for the level asked in the plain form, and five
        // groups for levels 1 to 5 in the adaptive one. Other planets get null.
        test.options = new()
        {
            DataFolder = Directory.CreateTempSubdirectory("tolvik-service").FullName,
            Secrets = Secrets,
            Clock = test.Clock,
            Planets = Planets,
            Log = test.log.Add,
            // On a busy machine everybody in a room may be silent for a while.
            RoomSilence = TimeSpan.FromMinutes(10),
            PlainQuestions = (planet, level, _) => planet == "220" ? [Question(level)] : null,
            AdaptiveQuestions = (planet, _) => planet != "220" ? null : [.. Enumerable.Range(1, 5).Select(level =>
                new JsonObject { ["difficulty"] = level.ToString(), ["questions"] = new JsonArray(Question(level)) })],
        };
        var ownFolder = test.options.DataFolder;
        // The change sees options with a folder that exists already, so a test can put files there
        // before the service starts.
        test.options = change?.Invoke(test.options) ?? test.options;
        // If the test chose another folder, the one made above is removed. This deletion works on
        // an empty folder only, so a change must not fill the old folder and then leave it.
        if (test.options.DataFolder != ownFolder)
            Directory.Delete(ownFolder);
        test.service = await LocalService.Start(test.options);
        return test;
    }

    private static PlanetEntry Listed(string id, string scene, string title) =>
        new(id, new("1", 101, "Plus and Minus", PlanetGroup.Training), scene, title, "Adding");

    /// <summary>
    /// Builds a new object each time, since a JsonNode can have only one parent and would be
    /// refused in a second array.
    /// </summary>
    private static JsonObject Question(int level) =>
        new() { ["id"] = "22001", ["question"] = "2÷1=?,?x1=2", ["answer"] = "3+4", ["difficulty"] = level.ToString(), ["subject"] = new JsonArray() };

    /// <summary>Stops, and starts again on the same data.</summary>
    public async Task Restart(Func<LocalServiceOptions, LocalServiceOptions>? change = null)
    {
        // The old service is gone before the change runs, so a test can use that moment to replace
        // files, fill the disk or send a call into the void.
        await service.DisposeAsync();
        // The changed options are used for this start and not stored. The next restart begins with
        // the first ones again, and Folder keeps naming the first folder.
        service = await LocalService.Start(change?.Invoke(options) ?? options);
    }

    /// <summary>Another service, as this one would start if its database were lost right now.</summary>
    public Task<TestService> FromItsCopy() => Start(other =>
    {
        // Only the copy is taken along, without the database, so the new service can have its data
        // from nowhere else. The caller has to dispose that service.
        File.Copy(Path.Combine(Folder, "service.db.copy"), Path.Combine(other.DataFolder, "service.db.copy"));
        return other;
    });

    public async Task<string> Text(
        string path, string player = "", string account = "", object? form = null, Uri? root = null, string header = "X-username",
        string bearer = "", string proof = "", params (string Name, string Value)[] headers)
    {
        // No form makes a GET, any form a POST. An empty text for player, account, proof or bearer
        // leaves that header out.
        var request = new HttpRequestMessage(form == null ? HttpMethod.Get : HttpMethod.Post, new Uri(root ?? service.MainRoot, path));
        request.Headers.Add(JoinedService.KeyHeader, Secrets.JoinKey);
        if (player != "")
            request.Headers.Add(header, player);
        if (account != "")
            request.Headers.Add("X-user-id", account);
        if (proof != "")
            request.Headers.Add(UserProfileManager.ProofHeader, proof);
        if (bearer != "")
            request.Headers.Add("Authorization", "Bearer " + bearer);
        foreach (var (name, value) in headers)
            request.Headers.Add(name, value);
        // Ready HttpContent is sent as it is. Of any other object, each public property becomes a
        // field, so new { grade = "1" } is sent as grade=1, and null as an empty text.
        if (form != null)
            request.Content = form as HttpContent ?? new FormUrlEncodedContent(form.GetType().GetProperties()
                .Select(field => KeyValuePair.Create(field.Name, field.GetValue(form)?.ToString() ?? "")));
        // The status is not checked, so a refusal comes back as its text, like any other answer.
        using var response = await Machines.GetOrAdd(Machine, CallingMachine.Number).SendAsync(request);
        return await response.Content.ReadAsStringAsync();
    }

    /// <summary>
    /// Puts the version before the path and parses the answer. Text that isn't JSON throws, which
    /// fails the test that called.
    /// </summary>
    public async Task<JsonNode> Call(
        string path, string player = "", string account = "", object? form = null, Uri? root = null, string header = "X-username",
        string bearer = "", string proof = "") =>
        JsonNode.Parse(await Text("3.0/" + path, player, account, form, root, header, bearer, proof))!;

    public async Task<JsonNode> Profile(string player) => (await Call("game/user-map", player))["data"]!["profile"]!;

    /// <summary>
    /// The profile carries its coins as a text, hence the parsing.
    /// </summary>
    public async Task<int> Coins(string player) => int.Parse((string)(await Profile(player))["coin"]!);

    /// <summary>
    /// Flattens systems, subsystems and buttons down to the planets. Single throws if the planet is
    /// missing or listed twice, so this checks the map as well.
    /// </summary>
    public async Task<JsonNode> Planet(string player, string planet) =>
        (await Call("game/user-map", player))["data"]!["system_planet"]!.AsArray()
            .SelectMany(system => system!["subsystem"]!.AsArray()).SelectMany(button => button!["planet"]!.AsArray())
            .Single(entry => (string?)entry!["planet_id"] == planet)!;

    /// <summary>A child of a new parent: the game code, the profile's id and the account's key.</summary>
    public async Task<(string Code, string Id, string Account, string Password)> NewChild(string name = "Mia")
    {
        // A random address lets a test make several children, each with a parent of its own, in
        // the same service.
        var email = Guid.NewGuid().ToString("N") + "@example.org";
        var account = (string)(await Call("auth/sign-up", form: new { name = "Ana", email, password = "parent-password" }))["data"]!["user"]!["id"]!;
        var child = (await Call("students/create", account: account, form: new { first_name = name, initial = "K", grade = "1", age = "6" }))["data"]!["game_profiles"]![0]!;
        return ((string)child["username"]!, (string)child["id"]!, account, (string)child["password"]!);
    }

    /// <summary>
    /// Score, status and level are written as texts, and the status as True or False with a
    /// capital, as C# prints a bool.
    /// </summary>
    public static string Plain(bool passed = true, int level = 2, int score = 5900) =>
        $$"""{"score":"{{score}}","status":"{{passed}}","difficulty":"{{level}}","badges":{"speed":"True","accuracy":"True"},"answers":[{"question_id":"17","answer":"8","correct":"1"}]}""";

    /// <summary>
    /// The other values follow from the stars: 4 stars give 80 percent and is_passed 1, 2 stars
    /// give 40 percent and 0. Passing starts at 3.
    /// </summary>
    public static string Adaptive(int stars = 4, int score = 13353) =>
        $$"""{"device_name":"android","result_progress":{"skill_percentage":{{stars * 20}},"number_of_stars_obtained":{{stars}},"is_passed":{{(stars >= 3 ? 1 : 0)}},"total_time":95200,"total_score":{{score}},"highest_completion_level":{{stars}}},"answers":[{"question_id":"17","time_spent":4200.0}]}""";

    /// <summary>
    /// SHA-1 over the text, the random part and the key, in lower-case hex. It must be given
    /// exactly the text that is sent, as a single changed space gives another hash.
    /// </summary>
    public static string Sign(string text, string random = "today") =>
        Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text + random + Secrets.SigningKey)));

    /// <summary>
    /// Without a hash, the result is signed properly; a test that wants a wrong signature passes
    /// its own. The hash covers the result and the random text, not the planet or the time. Returns
    /// the status of the answer.
    /// </summary>
    public async Task<string> Post(string player, string result, string planet = "220", string time = "61.20", string random = "today", string? hash = null,
        string proof = "", Uri? root = null) => (string)(await Call($"game/play/{planet}/result", player, root: root, proof: proof,
            form: new { game_result = result, random, hash = hash ?? Sign(result, random), played_time = time }))["status"]!;

    /// <summary>
    /// The random text here must stay equal to Sign's default, or the hash would no longer fit the
    /// entry.
    /// </summary>
    public static JsonObject Waiting(string result, string planet = "220", string time = "61.20", string? hash = null) =>
        new() { ["planet_id"] = planet, ["game_result"] = result, ["random"] = "today", ["hash"] = hash ?? Sign(result), ["played_time"] = time };

    /// <summary>
    /// The argument is joined to the statement as it is, so callers can add a condition, as in
    /// "feedback where image is not null".
    /// </summary>
    public long Count(string table) => (long)Sql(Path.Combine(Folder, "service.db"), "select count(*) from " + table)!;

    /// <summary>Which of these texts still stand in the database's files, also where its tables no longer name them.</summary>
    public IEnumerable<string> Traces(params string[] texts)
    {
        // Latin-1 turns each byte into one character, so binary content can be searched without
        // loss. Texts to look for should be ASCII, since other letters take several bytes in the
        // file. The pattern takes in the copy and SQLite's side files.
        var stored = Encoding.Latin1.GetString([.. Directory.GetFiles(Folder, "service.db*").SelectMany(File.ReadAllBytes)]);
        return texts.Where(text => stored.Contains(text, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The first value of the answer, asked of the file itself.</summary>
    public static object? Sql(string file, string statements)
    {
        // Without pooling, disposing the connection really closes the file, so a test can delete
        // or replace it right afterwards.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(statements, connection);
        return command.ExecuteScalar();
    }

    public async ValueTask DisposeAsync()
    {
        // The service must let go of its files before the folder can be deleted.
        await service.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>
    /// A time source that stands still until a test sets Now. Timers made from it are kept as
    /// alarms, and setting the time rings those that are due, on the thread that sets it. A wait of
    /// minutes thus costs a test no time.
    /// </summary>
    public sealed class SetClock : TimeProvider
    {
        private readonly List<Alarm> alarms = [];

        /// <summary>Setting it rings the timers that are due by then.</summary>
        public DateTimeOffset Now
        {
            get;
            set
            {
                // The new time is in place before any alarm rings, so a callback that asks for the
                // time gets the one that woke it.
                field = value;
                Alarm[] set;
                lock (alarms)
                    set = [.. alarms];
                // Rings from a snapshot and outside the lock, since a callback may create a timer,
                // which would change the list in the middle of the loop. Such a new timer can ring
                // with the next setting at the earliest.
                foreach (var alarm in set)
                    alarm.RingIfDue(value);
            }
        } = new(2030, 5, 6, 12, 0, 0, TimeSpan.Zero);

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => Now;

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var alarm = new Alarm(this, () => callback(state), Now + dueTime, period);
            // Calls that run beside each other set one each.
            lock (alarms)
                alarms.Add(alarm);
            return alarm;
        }

        private sealed class Alarm(SetClock clock, Action ring, DateTimeOffset due, TimeSpan period) : ITimer
        {
            public void RingIfDue(DateTimeOffset now)
            {
                if (now < due)
                    return;
                // The next date is set before the callback runs, so that a Change made within it
                // is not overwritten. A long jump rings once: due at 12:01 with a period of one
                // minute, a clock set to 12:10 rings one time and is next due at 12:11. Without a
                // period the alarm is done.
                due = period > TimeSpan.Zero ? now + period : DateTimeOffset.MaxValue;
                ring();
            }

            /// <summary>
            /// The new wait counts from the clock's present time, not from the former due date.
            /// </summary>
            public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
            {
                (due, period) = (clock.Now + dueTime, newPeriod);
                return true;
            }

            /// <summary>
            /// The alarm stays in the clock's list, but its date is now the last one there is, so
            /// ordinary settings of the clock pass it by.
            /// </summary>
            public void Dispose() => due = DateTimeOffset.MaxValue;

            public ValueTask DisposeAsync()
            {
                Dispose();
                return default;
            }
        }
    }
}
