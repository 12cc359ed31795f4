using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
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
        // A whole class, from one machine.
        for (var children = 1; children <= 40; children++)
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
    public async Task One_machine_makes_as_many_guests_in_an_hour_as_a_class_has_children()
    {
        await using var test = await Share();
        string[] ways = ["game/student-id/anonymous", "game-code/anonymous", "api/game/sign-up"];
        var made = 0;
        for (var guest = 0; guest < 100; guest++)
            made += (await test.Call(ways[guest % 3], form: new { first_name = "Mia" })).Status() == "success" ? 1 : 0;
        Assert.Equal(40, made);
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
        for (var guess = 0; guess < 10; guess++)
        {
            Assert.Equal("fail", await mia.Join($"SUN{guess}00"));
            Assert.Equal("success", await mia.Join("SUN123"));
            Assert.Empty(await Quiz(sam, $"FROG{guess}0"));
        }
        Assert.Equal("failed", await mia.Join("SUN123"));
        Assert.Empty(await Quiz(sam, "FROG42"));
        test.Machine = 2;
        Assert.Equal("success", await mia.Join("SUN123"));
        (test.Machine, test.Clock.Now) = (1, test.Clock.Now.AddHours(1));
        Assert.Equal(["1"], await Quiz(sam, "FROG42"));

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
    public async Task Who_takes_no_news_is_cut_off_before_they_fill_the_memory()
    {
        await using var test = await TestService.Start(options => options with { RoomSilence = TimeSpan.FromMinutes(1) });
        await using var talker = await RoomCaller.Enter(test, (await test.NewChild()).Id);
        await talker.Do("Match", 2);
        // It speaks to the rooms and never reads what they answer.
        using var deaf = new ClientWebSocket();
        var cancel = TestContext.Current.CancellationToken;
        await deaf.ConnectAsync(new UriBuilder(new Uri(test.Service.MainRoot, RoomRules.Path)) { Scheme = "ws" }.Uri, cancel);
        foreach (var message in new object[] { new { protocol = "json", version = 1 }, Invoke("Enter", "1", (await test.NewChild()).Id, ""), Invoke("Match", 2) })
            await deaf.SendAsync(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(message) + "\u001e"), WebSocketMessageType.Text, true, cancel);
        while (await talker.Next() is not RoomNews.Entered)
        {
        }

        var (text, sent) = (new string('x', 7000), 0);
        while (!(await talker.Heard()).Exists(static news => news is RoomNews.Gone))
            for (var call = 0; call < 100; call++, sent++)
                await talker.Do("Call", "lobby", "rundown", false, new object[] { text });
        // The line ends before the silence would have ended it.
        Assert.InRange(sent, 500, 5000);

        static object Invoke(string target, params object[] arguments) => new { type = 1, target, arguments };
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
