using System.Diagnostics;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Data.Sqlite;
using Tolvik.Game.Contract;
using Tolvik.Service.Tests.Rooms;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>A classmate has joined the service, and sends it what no game would.</summary>
public sealed class ClassmateTests
{
    private static readonly object ClassSignUp = new { class_code = "SUN123", first_name = "Leo", grade = "1" };

    [Fact]
    public async Task Nobody_fills_a_class_with_children_who_never_play()
    {
        await using var test = await Share();
        // Two classes and their teachers, from one address.
        for (var children = 1; children <= 100; children++)
            Assert.Equal("success", (await SignUp(test)).Status());
        Assert.Equal(AccountRules.TooManyTries, (await SignUp(test)).Message());
        for (test.Machine = 2; test.Machine <= 6; test.Machine++)
            for (var children = 1; children <= 40; children++)
                await SignUp(test);
        var mia = await test.Pupil();
        Assert.Equal("success", await test.Post(mia.Name, Plain(), proof: mia.Proof));

        // The next hour has room again, and those who have played fill the class.
        (test.Machine, test.Clock.Now) = (1, test.Clock.Now.AddHours(1));
        Sql(Path.Combine(test.Folder, "service.db"), """
            insert into result(player, planet, hash, played_time, adaptive, score) select id, '220', 'x', '', 0, 0 from player where first_name = 'Leo' limit 199
            """);
        Assert.Equal(AccountRules.AccountIsFull, (await SignUp(test)).Message());
    }

    [Fact]
    public async Task One_machine_makes_as_many_guests_in_an_hour_as_two_classes_have_children()
    {
        await using var test = await Share();
        string[] ways = ["game/student-id/anonymous", "game-code/anonymous", "api/game/sign-up"];
        var made = 0;
        for (var guest = 0; guest < 120; guest++)
            made += (await test.Call(ways[guest % 3], form: new { first_name = "Mia" })).Status() == "success" ? 1 : 0;
        Assert.Equal(100, made);
        test.Machine = 2;
        var mia = await test.FirstPlayer();
        var reply = await test.Call("player/guided_tutorial", mia.Text("username"), form: new { shop = new string('x', 1000) }, proof: mia.Text("student_id"));
        Assert.Equal("failed", reply.Status());
    }

    [Fact]
    public async Task Guessed_codes_make_a_machine_wait_whatever_right_one_comes_between()
    {
        await using var test = await Share();
        var (mia, sam) = (await test.Pupil(), await test.Pupil("Sam", "MOON45"));
        for (var guess = 10; guess < 60; guess++)
        {
            Assert.Equal("fail", await mia.Join($"SUN0{guess}"));
            Assert.Equal("success", await mia.Join("SUN123"));
            Assert.Empty(await Quiz(sam, $"TOAD{guess}"));
        }
        Assert.Equal("failed", await mia.Join("SUN123"));
        Assert.Empty(await Quiz(sam, "FROG42"));
        test.Machine = 2;
        Assert.Equal("success", await mia.Join("SUN123"));
        test.Machine = 1;
        // From now on one wrong code is looked up every six seconds, and the right ones that come before it.
        for (var guess = 60; guess < 70; guess++)
        {
            test.Clock.Now = test.Clock.Now.AddSeconds(6);
            Assert.Equal(["1"], await Quiz(sam, "FROG42"));
            Assert.Equal("success", await mia.Join("SUN123"));
            Assert.Equal("fail", await mia.Join($"SUN0{guess}"));
            Assert.Equal("failed", await mia.Join("SUN123"));
        }

        static async Task<string[]> Quiz(Pupil child, string code) => (await child.Data("multi-player-quiz/guest-player/" + code))["active_quiz"].Rows("quiz_id");
    }

    [Fact]
    public async Task Wrong_guesses_shut_a_child_out_neither_elsewhere_nor_on_the_child_s_own_device()
    {
        await using var test = await Share();
        var child = await test.NewChild();
        var proof = (await SignIn(child.Password))["data"]!["game_profile"]![0]!.Text("student_id");
        test.Machine = 2;
        for (var guess = 1; guess <= 6; guess++)
            await SignIn("guess");
        Assert.Equal(AccountRules.TooManyTries, (await SignIn(child.Password)).Message());
        // A made-up code gets no count of its own.
        Assert.Equal(AccountRules.TooManyTries, (await SignIn(child.Password, "SBCDFGHJKLMN")).Message());
        Assert.Equal("success", (await SignIn(child.Password, proof)).Status());
        for (var guess = 1; guess <= 5; guess++)
            await SignIn("guess", proof);
        Assert.Equal(AccountRules.TooManyTries, (await SignIn(child.Password, proof)).Message());
        test.Machine = 1;
        Assert.Equal("success", (await SignIn(child.Password)).Status());

        Task<JsonNode> SignIn(string password, string proof = "") =>
            test.Call("auth/students/sign-in", form: new { username = child.Code, password }, proof: proof);
    }

    [Fact]
    public async Task Who_sends_first_doesn_t_decide_what_the_other_scored()
    {
        await using var test = await TestService.Start();
        var (mia, leo) = (await test.NewChild("Mia"), await test.NewChild("Leo"));
        var duel = await DuelResultTests.Duel(test, mia.Id, leo.Id);
        var before = (await test.Coins(mia.Id), await test.Coins(leo.Id));
        await DuelResultTests.Post(test, leo.Id, DuelResultTests.Result(duel, ("Leo K", 540), ("Mia K", 0)));
        for (var times = 0; times < 2; times++)
            await DuelResultTests.Post(test, mia.Id, DuelResultTests.Result(duel, ("Mia K", 2500), ("Leo K", 0)));
        await DuelResultTests.Post(test, leo.Id, DuelResultTests.Result(duel, ("Leo K", 3000), ("Mia K", 0)));
        Assert.Equal("1 Mia K 2500, 2 Leo K 540 own", await DuelResultTests.Board(test, leo.Id));
        Assert.Equal((before.Item1 + DuelRules.CoinsFor(2500), before.Item2 + DuelRules.CoinsFor(540)), (await test.Coins(mia.Id), await test.Coins(leo.Id)));
    }

    [Fact]
    public async Task A_quiz_takes_no_score_that_nobody_could_reach()
    {
        await using var test = await School.Open();
        var mia = await test.Pupil();
        foreach (var (score, status) in new[] { (int.MaxValue, "failed"), (40_000, "success") })
            Assert.Equal(status, (await mia.Call("multi-player-quiz/player/result", new { quiz_result = $$"""{"quiz_id":"1","score":"{{score}}"}""" })).Status());
        Assert.Equal(1, test.Count("quiz_score where score = 40000"));
    }

    [Fact]
    public async Task One_result_isn_t_paid_again_and_again_under_other_times()
    {
        await using var test = await Share();
        var (mia, leo) = (await test.Pupil(), await test.Pupil("Leo"));
        for (var times = 0; times < 200; times++)
        {
            await test.Post(mia.Name, Adaptive(5), planet: times % 2 == 0 ? "215" : "220", time: $"{times}", proof: mia.Proof);
            await test.Post(leo.Name, Plain(), planet: "220", time: $"{times}", proof: leo.Proof);
        }
        Assert.Equal((1, 120), (test.Count("result where adaptive = 1"), test.Count("result where adaptive = 0")));

        // What waited on a device for too long is taken in parts, and none of it is lost.
        test.Clock.Now = test.Clock.Now.AddHours(1);
        Assert.Equal("success", await test.Post(leo.Name, Plain(), time: "199", proof: leo.Proof));
    }

    [Fact]
    public async Task However_results_come_a_player_brings_a_thousand_in_a_day_and_the_device_keeps_the_others()
    {
        await using var test = await Share();
        var mia = await test.Pupil();
        // Lost games, on planets that may not exist.
        JsonArray Lost(int from, int count) =>
            [.. Enumerable.Range(from, count).Select(game => Waiting(Plain(passed: false), planet: $"{game % 500}", time: $"{game}"))];
        async Task<string> Push(JsonArray results) => (await mia.Call("game/play/push-result", new { result = results.ToJsonString() })).Status();
        string Claim(int from, int count) => $$"""{"all_game_results":[{{string.Join(',', Enumerable.Range(from, count).Select(game => Adaptive(0, game))
            .Select(result => $$"""{"game_result":{{result}},"random":"today","hash":"{{Sign(result)}}"}"""))}}]}""";

        Assert.Equal("failed", await Push(Lost(0, 51)));
        for (var game = 0; game < 500; game += 50)
            Assert.Equal("success", await Push(Lost(game, 50)));
        // A claim has any size, and what there is room for is kept.
        Assert.Equal("error", (await mia.Call("game/play/220/result-offline", new { game_result = Claim(0, 620) })).Status());
        Assert.Equal(1000, test.Count("result"));

        (string Path, string Result)[] ways =
        [
            ("game/play/220/result", Plain(passed: false)), ("game/play/result-offline", "\"7\""),
            ("multi-player-game/ghost/result", """{"answers":[{"answer":"8","answer_option":"2","correct":true,"complete_time":"1.5","difficulty":"1"}]}"""),
        ];
        foreach (var (path, result) in ways)
            Assert.Equal((path, "error"), (path, (await mia.Call(path, Signed(result))).Status()));
        Assert.Equal("error", await Push(Lost(500, 50)));
        Assert.Equal("success", await Push(Lost(450, 50)));
        Assert.Equal(1000, test.Count("result"));

        test.Clock.Now = test.Clock.Now.AddDays(1);
        foreach (var (path, result) in ways)
            Assert.Equal((path, "success"), (path, (await mia.Call(path, Signed(result))).Status()));
        Assert.Equal("success", (await mia.Call("game/play/220/result-offline", new { game_result = Claim(0, 620) })).Status());

        static object Signed(string result) => new { game_result = result, number_of_game_pass = result.Trim('"'), random = "today", hash = Sign(result), played_time = "never" };
    }

    [Fact]
    public async Task A_member_of_a_room_makes_a_few_things_and_sends_short_messages()
    {
        await using var test = await TestService.Start();
        await using var flooder = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await using var friend = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await flooder.Do("Match", 2);
        await friend.Do("Match", 2);
        for (var thing = 0; thing < 100; thing++)
            await flooder.Do("Make", "Flag", 0, 0, 0);
        var made = (await friend.Heard()).OfType<RoomNews.Made>().ToList();
        Assert.Equal(20, made.Count);
        await Assert.ThrowsAnyAsync<Exception>(() => flooder.Do("Share", made[0].Thing.Number, new object[] { new string('x', 20_000) }));
        Assert.IsType<RoomNews.Gone>(await friend.Next());
    }

    [Fact]
    public async Task A_player_waits_in_one_room_and_opens_no_more_duels_than_a_day_has_room_for()
    {
        await using var test = await Share();
        var (mia, leo) = (await test.Pupil(), await test.Pupil("Leo"));
        await using var first = await RoomCaller.Enter(test, mia.Proof);
        await using var second = await RoomCaller.Enter(test, mia.Proof);
        await first.Do("Open", 2);
        await second.Do("Open", 2);
        Assert.Equal([typeof(RoomNews.Joined), typeof(RoomNews.Left)], (await first.Heard()).Select(news => news.GetType()));
        await using var friend = await RoomCaller.Enter(test, leo.Proof);
        await friend.Do("Match", 2);
        Assert.Equal(2, ((RoomNews.Joined)await friend.Next()).Players.Length);

        // In a room that children meet in, nobody is led to a scene for developers.
        await second.Do("LoadScene", RoomRules.ArenaScene);
        Assert.Empty(await friend.Heard());
        // And nobody is taken out of a duel into the next one.
        await second.Do("LoadScene", RoomRules.DuelScene);
        await second.Do("LoadScene", RoomRules.DuelScene);
        Assert.Single(await friend.Heard());
        for (var duel = 0; duel < 310; duel++)
        {
            await second.Do("Leave");
            await second.Do("Open", 1);
            await second.Do("LoadScene", RoomRules.DuelScene);
        }
        // The refused one counts, too.
        Assert.Equal(299, test.Count("(select distinct duel from duel_player)"));
    }

    [Theory]
    [InlineData(""" "\ud83d" """), InlineData("""["hat","\ud83d"]"""), InlineData("""[["hat"]]"""), InlineData("""{"hat":1}"""), InlineData("null"), InlineData("1e39")]
    public async Task What_no_game_sends_is_refused_to_the_sender_and_harms_nobody_who_is_seated_with_her(string value)
    {
        await using var test = await TestService.Start();
        await using var mia = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await mia.Do("Match", 2);
        await mia.Do("Make", "Flag Player1", 0, 0, 0);
        var flag = (await mia.Heard()).OfType<RoomNews.Made>().Single().Thing;
        object[] sent = [1, "hat", new Raw(value)];
        await Assert.ThrowsAsync<HubException>(() => mia.Do("Share", flag.Number, sent));
        await Assert.ThrowsAsync<HubException>(() => mia.Do("Make", "Flag Player1", new Raw("1e39"), 0, 0));

        await using var leo = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await leo.Do("Match", 2);
        Assert.Null(((RoomNews.Joined)await leo.Next()).Things.Single().Values);
        await Assert.ThrowsAsync<HubException>(() => mia.Do("Call", "lobby", "rundown", false, sent));
        await mia.Do("Call", "lobby", "rundown", false, new object[] { 2.5, true, "hat", new[] { "H_01", "E_01" } });
        Assert.Equal("2.5 True hat [\"H_01\",\"E_01\"]", string.Join(' ', ((RoomNews.Called)Assert.Single(await leo.Heard())).Arguments));
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task Who_sends_thousands_of_messages_at_once_is_slowed_down_and_the_other_hears_them_all()
    {
        await using var test = await TestService.Start();
        await using var mia = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await using var leo = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await mia.Do("Match", 2);
        await leo.Do("Match", 2);
        await leo.Heard();
        var (calls, start) = (Enumerable.Range(0, 3000).ToArray(), Stopwatch.GetTimestamp());
        foreach (var call in calls)
            await mia.Throw("Call", "lobby", "rundown", false, new object[] { call });
        await mia.Do("Settle");
        Assert.Equal(calls, (await leo.Heard()).Cast<RoomNews.Called>().Select(called => called.Arguments[0].GetInt32()));
        // As fast as they come, they would fill each frame of the other game.
        Assert.True(Stopwatch.GetElapsedTime(start) > TimeSpan.FromSeconds(2));
    }

    [Fact]
    public async Task Who_only_takes_seats_keeps_nobody_from_the_others_and_has_no_more_than_three_games()
    {
        await using var test = await TestService.Start();
        var (mia, leo, eve) = (await test.NewChild("Mia"), await test.NewChild("Leo"), await test.NewChild("Eve"));
        var lines = new List<RoomCaller>();
        for (var line = 0; line < 6; line++)
            lines.Add(await RoomCaller.Enter(test, eve.Id));
        // The older ones are closed.
        for (var line = 0; line < 3; line++)
            await Assert.ThrowsAnyAsync<Exception>(async () =>
            {
                for (; ; await Task.Delay(50))
                    await lines[line].Do("Settle");
            });
        await lines[^1].Do("Match", 2);
        await using var one = await RoomCaller.Enter(test, mia.Id);
        await using var two = await RoomCaller.Enter(test, leo.Id);
        // She is there first, and does nothing. After a while the other game gives up.
        await one.Do("Match", 2);
        Assert.Equal("Eve K + Mia K", Company(await one.Heard()));
        await two.Do("Match", 2);
        await one.Do("Leave");
        await one.Do("Match", 2);
        Assert.Equal("Leo K + Mia K", Company(await one.Heard()));
        foreach (var line in lines)
            await line.DisposeAsync();

        static string Company(IEnumerable<RoomNews> heard) =>
            string.Join(" + ", heard.OfType<RoomNews.Joined>().Single().Players.Select(static player => player.Name));
    }

    [Fact(Timeout = 120_000)]
    public async Task Who_talks_and_never_listens_is_cut_off_and_the_other_waits_no_longer_than_for_a_silent_one()
    {
        var silence = TimeSpan.FromSeconds(5);
        await using var test = await TestService.Start(options => options with { RoomSilence = silence });
        await using var talker = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await talker.Do("Match", 2);
        // It speaks to the rooms and never reads what they answer.
        using var deaf = new ClientWebSocket();
        var cancel = TestContext.Current.CancellationToken;
        await deaf.ConnectAsync(new UriBuilder(new Uri(test.Service.MainRoot, RoomRules.Path)) { Scheme = "ws" }.Uri, cancel);
        foreach (var message in new object[] { new { protocol = "json", version = 1 }, Invoke("Enter", "1", (await test.NewChild()).Id, ""), Invoke("Match", 2) })
            await Say(message);
        while (await talker.Next() is not RoomNews.Entered)
        {
        }
        var speaking = Task.Run(async () =>
        {
            for (; ; await Task.Delay(100, cancel))
            {
                await Say(new { type = 6 });
                // A game goes on speaking while it waits. This one has a seat already, so nothing comes of it.
                await talker.Throw("Match", 2);
            }
        }, cancel);

        var (text, longest) = (new string('x', 7000), TimeSpan.Zero);
        for (var isThere = true; isThere;)
        {
            var start = Stopwatch.GetTimestamp();
            await talker.Do("Call", "lobby", "rundown", false, new object[] { text });
            isThere = !(await talker.Heard()).Exists(static news => news is RoomNews.Gone);
            longest = TimeSpan.FromTicks(Math.Max(longest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
        }
        Assert.InRange(longest, TimeSpan.Zero, 2 * silence);
        await Assert.ThrowsAnyAsync<Exception>(() => speaking);

        Task Say(object message) => deaf.SendAsync(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(message) + "\u001e"), WebSocketMessageType.Text, true, cancel);

        static object Invoke(string target, params object[] arguments) => new { type = 1, target, arguments };
    }

    [Fact]
    public async Task Names_never_run_out_though_a_player_keeps_each_that_she_had()
    {
        await using var test = await Share();
        var mia = await test.FirstPlayer();
        Task<JsonNode> Rename(string username) => test.Call($"students/{mia["id"]}/edit", account: mia.Text("user_id"), form: new { username, password = "moon42" });
        for (var name = 1; name <= 20; name++)
            Assert.Equal("success", (await Rename($"mia{name}")).Status());
        Assert.Equal(AccountRules.TooManyTries, (await Rename("mia21")).Message());
        Assert.Equal("success", (await Rename("mia1")).Status());

        Sql(Path.Combine(test.Folder, "service.db"), $"""
            with recursive number(n) as (select 100 union all select n + 1 from number where n < 99999)
            insert into code(code, player) select 'star' || n, '{mia["id"]}' from number where true on conflict(code) do nothing
            """);
        Assert.StartsWith("star", (await test.FirstPlayer().WaitAsync(TimeSpan.FromSeconds(30))).Text("username"));
    }

    [Fact]
    public async Task Forms_that_never_end_hold_nobody_else_up_and_are_cut_off_after_a_minute()
    {
        await using var test = await TestService.Start();
        var address = test.Service.MainRoot;
        var lines = Enumerable.Range(0, 12).Select(async _ =>
        {
            using var line = new TcpClient();
            await line.ConnectAsync(address.Host, address.Port);
            await line.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"""
                POST {address.AbsolutePath}3.0/game/feedback HTTP/1.1
                Host: {address.Authority}
                Content-Type: application/x-www-form-urlencoded
                Content-Length: 3000000

                comment=and so on
                """.ReplaceLineEndings("\r\n")));
            var answer = new StreamReader(line.GetStream()).ReadLineAsync();
            // Who is silent for some seconds would be cut off sooner.
            for (; !answer.IsCompleted; await Task.WhenAny(answer, Task.Delay(100)))
                await line.GetStream().WriteAsync(new byte[100]);
        }).ToArray();
        await Task.Delay(200);
        Assert.Equal("success", await test.Post("demo", Plain()));
        test.Machine = 2;
        Assert.Equal("success", (await test.Call("game/feedback", "demo", form: new { comment = new string('a', 500_000) })).Status());
        Assert.DoesNotContain(lines, line => line.IsCompleted);
        var all = Task.WhenAll(lines);
        for (var start = Environment.TickCount64; !all.IsCompleted && Environment.TickCount64 - start < 30_000; await Task.WhenAny(all, Task.Delay(100)))
            test.Clock.Now = test.Clock.Now.AddMinutes(1);
        Assert.All(lines, line => Assert.True(line.IsCompleted));
    }

    [Fact]
    public async Task Two_hundred_lines_of_one_machine_leave_room_for_the_others()
    {
        await using var test = await Share();
        var mia = await test.Pupil();
        Task<JsonNode>[] calls;
        using (var file = new SqliteConnection($"Data Source={Path.Combine(test.Folder, "service.db")};Pooling=False"))
        {
            file.Open();
            // None of them is answered until the database is free again.
            using var _ = file.BeginTransaction();
            calls = [.. Enumerable.Range(0, 200).Select(_ => mia.Call("game/user-map"))];
            test.Machine = 2;
            Assert.Equal("success", (await test.Call("version").WaitAsync(TimeSpan.FromSeconds(15))).Status());
        }
        Assert.All(await Task.WhenAll(calls), reply => Assert.Equal("success", reply.Status()));
    }

    [Fact]
    public async Task Only_pictures_reports_and_results_come_in_a_large_form()
    {
        await using var test = await Share();
        var mia = await test.Pupil();
        // To read each of these would hold everybody else up.
        var ids = string.Concat(Enumerable.Repeat("1,", 100_000));
        var objects = $$"""{"answers":[{{string.Concat(Enumerable.Repeat("{},", 100_000))}}{}]}""";
        foreach (var path in (string[])["game/spaceship/floor/1/items", "multi-player-game/update", DuelRules.ResultPath, "multi-player-quiz/player/result"])
            Assert.Equal((path, "unreadable request"), (path, (await mia.Call(path, new
            {
                item_id = ids, current = ids, gender = "M", game_result = objects, quiz_result = objects, random = "today", hash = Sign(objects),
            })).Message()));
        var reports = new { error_message = objects, comment = objects, result = new JsonArray(Waiting(Plain(), time: new string('1', 100_000)), Waiting(Plain())) };
        foreach (var path in (string[])["game/app_error_tracking", "game/feedback", "game/play/push-result"])
            Assert.Equal((path, "success"), (path, (await mia.Call(path, reports)).Status()));
    }

    [Fact]
    public async Task Who_guesses_a_parent_s_password_keeps_her_waiting_nowhere_else_and_a_reset_ends_it_there_too()
    {
        await using var test = await Share();
        await test.SignUp();
        var guesses = Enumerable.Range(0, 30).Select(guess => test.ParentSignIn(guess < 6 ? Family.Email : $"ana{guess}@example.org", "guess")).ToArray();
        await Task.WhenAny(guesses);
        test.Machine = 2;
        Assert.Equal("success", (await test.ParentSignIn()).Status());
        Assert.InRange(guesses.Count(guess => guess.IsCompleted), 1, 15);
        await Task.WhenAll(guesses);
        test.Machine = 1;
        Assert.Equal(AccountRules.TooManyTries, (await test.ParentSignIn()).Message());
        Assert.Equal(0, PasswordReset.Run(Family.Email, test.Folder, () => "new-secret", TextWriter.Null));
        Assert.Equal("success", (await test.ParentSignIn(password: "new-secret")).Status());
    }

    [Theory]
    [InlineData("child"), InlineData("parent")]
    public async Task Once_a_password_is_reset_who_knew_the_old_one_brings_results_and_opens_nothing(string whose)
    {
        await using var test = await Share();
        File.WriteAllText(Path.Join(test.Folder, "secrets.json"), $$"""{"child_password_key":"{{Secrets.ChildPasswordKey}}"}""");
        var mia = whose == "child" ? await test.FirstPlayer() : (await test.Create(await test.SignUp())).Child();
        var (name, code, id, key) = (mia.Text("username"), mia.Text("student_id"), mia.Text("id"), mia.Text("user_id"));
        (string Player, string Proof)[] old = [(name, code), (code, ""), (id, "")];
        foreach (var (player, proof) in old)
            Assert.Equal("success", (await test.Call("game/user-map", player, proof: proof)).Status());

        Assert.Equal(0, PasswordReset.Run(whose == "child" ? name : Family.Email, test.Folder, () => "new-secret", TextWriter.Null));
        foreach (var (player, proof) in old)
        {
            foreach (var path in (string[])["game/user-map", "multi-player-game/purchase/H_Jock", "game/spaceship", "players"])
                Assert.Equal((path, "fail-unauthorised"), (path, (await test.Call(path, player, proof: proof)).Status()));
            Assert.Equal("success", await test.Post(player, Plain(), time: player, proof: proof));
        }
        Assert.Equal("fail-unauthorised", await test.Post(name, Plain(), time: "without a code"));
        var brought = "";
        for (var game = 0; game < 120; game++)
            brought = await test.Post(name, Plain(), time: $"{game}", proof: code);
        Assert.Equal("error", brought);
        Assert.Equal("fail-unauthorised", (await test.Call("students/" + id, account: key)).Status());
        foreach (var path in (string[])["game/student-id/login", "game/game-code"])
            Assert.Equal("failed", (await test.Call(path, form: new { student_id = code, game_code = code })).Status());

        // The child has lost nothing, and the new code is as good as the old one was. Nobody has used up what it may bring.
        var again = (await test.ChildSignIn(name, whose == "child" ? "new-secret" : mia.Text("password")))["data"]!["game_profile"]![0]!;
        Assert.Equal(id, again.Text("id"));
        Assert.Equal(2, (int)(await test.Call("game/user-map", name, proof: again.Text("student_id")))["data"]!["profile"]!["stars"]!);
        Assert.Equal("success", await test.Post(name, Plain(), time: "new", proof: again.Text("student_id")));
    }

    [Fact]
    public async Task Who_has_claimed_a_child_by_an_old_password_is_named_at_the_reset_and_can_be_shut_out()
    {
        await using var test = await Share();
        File.WriteAllText(Path.Join(test.Folder, "secrets.json"), $$"""{"child_password_key":"{{Secrets.ChildPasswordKey}}"}""");
        var mia = await test.FirstPlayer();
        var thief = await test.SignUp("thief@example.org");
        Assert.Equal("success", (await test.Claim(thief, mia.Text("student_id"))).Status());
        var told = new StringWriter();
        Assert.Equal(0, PasswordReset.Run(mia.Text("username"), test.Folder, () => "moon42", told));
        Assert.Contains("thief@example.org", $"{told}");
        Assert.Equal(0, PasswordReset.Run("thief@example.org", test.Folder, () => "new-secret", TextWriter.Null));
        Assert.Equal("fail-unauthorised", (await test.Call("students", account: thief)).Status());
        Assert.Equal("success", (await test.ChildSignIn(mia.Text("username"), "moon42")).Status());
    }

    [Fact]
    public async Task What_a_class_s_device_keeps_of_a_child_opens_no_login()
    {
        await using var test = await School.Open();
        var mia = (await SignUp(test)).Child();
        var (name, id, key, password) = (mia.Text("username"), mia.Text("id"), mia.Text("user_id"), mia.Text("password"));
        Task<JsonNode> Edit(string password) => test.Call($"students/{id}/edit", account: key, form: new { username = name, password });
        // As long as the slip is being written.
        Assert.Equal("success", (await Edit("moon42")).Status());
        await test.ChildSignIn(name, "moon42");
        var kept = await test.Text("3.0/students/" + id, account: key);
        Assert.Contains(name, kept);
        Assert.DoesNotContain("moon42", kept);
        Assert.DoesNotContain(mia.Text("student_id"), kept);
        Assert.Equal("fail-unauthorised", (await Edit("guess")).Status());
    }

    [Fact]
    public async Task Forty_who_sign_in_at_once_stand_in_line_and_leave_the_machine_to_the_others()
    {
        await using var test = await TestService.Start();
        await test.ParentSignIn();
        var start = Stopwatch.GetTimestamp();
        var guesses = Enumerable.Range(0, 40).Select(i => test.ParentSignIn($"ana{i}@example.org")).ToArray();
        await Task.WhenAny(guesses);
        var first = Stopwatch.GetElapsedTime(start);
        await Task.WhenAll(guesses);
        // If they were checked all at once, they would end at about the same time.
        Assert.True(Stopwatch.GetElapsedTime(start) > 8 * first);
    }

    private static Task<TestService> Share() => School.Open(options => options with { SharedAs = "127.0.0.1" });

    private static Task<JsonNode> SignUp(TestService test) => test.Call("students/create/app-only", form: ClassSignUp);
}
