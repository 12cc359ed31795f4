using System.Net.Security;
using System.Net.Sockets;
using System.Text;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Service.Tests.Rooms;

namespace Tolvik.Service.Tests;

/// <summary>The router of a school shows all its machines as one, so a shared service sees hundreds of children at the same address.</summary>
public class SchoolAddressTests
{
    [Fact]
    public async Task Forty_children_come_in_together_play_a_game_and_meet_in_duels()
    {
        await using var test = await Share();
        var children = await Task.WhenAll(Enumerable.Range(0, 40).Select(async number =>
        {
            await test.FirstPlayer();
            var child = await test.Pupil($"Mia{number}");
            Assert.Equal("success", await test.Post(child.Name, TestService.Plain(), proof: child.Proof));
            var caller = await RoomCaller.Enter(test, child.Proof);
            await caller.Do("Match", 2);
            return caller;
        }));
        foreach (var child in children)
            await child.Do("LoadScene", RoomRules.DuelScene);
        foreach (var child in children)
            Assert.Single((await child.Heard()).OfType<RoomNews.SceneOpened>());
        Assert.Equal((20, 40), (test.Count("(select distinct duel from duel_player)"), test.Count("duel_player")));
        foreach (var child in children)
            await child.DisposeAsync();
    }

    [Fact]
    public async Task Three_hundred_new_children_are_in_after_twenty_minutes_and_no_full_hour_lets_a_flood_in()
    {
        await using var test = await Share();
        var morning = test.Clock.Now = test.Clock.Now.AddMinutes(-10);
        for (var (guests, pupils) = (0, 0); guests < 300 || pupils < 300; test.Clock.Now = test.Clock.Now.AddSeconds(2))
        {
            guests += await Come("game/student-id/anonymous", new { with_login = "1" }, 300 - guests);
            pupils += await Come("students/create/app-only", new { class_code = "SUN123", first_name = "Leo", grade = "1" }, 300 - pupils);
        }
        Assert.InRange(test.Clock.Now - morning, TimeSpan.FromMinutes(19), TimeSpan.FromMinutes(20.1));

        // A clock that is set back keeps nobody waiting until it has caught up.
        test.Clock.Now = morning.AddDays(-1);
        Assert.Equal(100, await Come("game/student-id/anonymous", new { with_login = "1" }, 300));

        // Who come one after the other at another school don't wait at all.
        test.Machine = 2;
        for (var child = 0; child < 120; child++, test.Clock.Now = test.Clock.Now.AddSeconds(5))
            Assert.Equal(1, await Come("game/student-id/anonymous", new { with_login = "1" }, 1));

        async Task<int> Come(string path, object form, int children)
        {
            for (var made = 0; made < children; made++)
                if (await test.Call(path, form: form) is var reply && reply.Status() != "success")
                {
                    Assert.Equal(AccountRules.TooManyTries, reply.Message());
                    return made;
                }
            return children;
        }
    }

    [Theory]
    [InlineData("silent"), InlineData("busy"), InlineData("at the rooms' door")]
    public async Task A_thousand_lines_keep_nobody_out_of_the_service_or_a_duel(string lineIs)
    {
        await using var test = await Share();
        var (mia, leo) = (await test.Pupil(), await test.Pupil("Leo"));
        await using var one = await RoomCaller.Enter(test, mia.Proof);
        await using var two = await RoomCaller.Enter(test, leo.Proof);
        await one.Do("Match", 2);
        var address = test.Service.MainRoot;
        var call = Encoding.ASCII.GetBytes($"GET / HTTP/1.1\r\nHost: {address.Authority}\r\n{JoinedService.KeyHeader}: {TestService.Secrets.JoinKey}\r\n\r\n");
        var lines = new List<IDisposable>();
        for (var number = 0; number < 1100; number++)
        {
            if (lineIs == "at the rooms' door")
            {
                lines.Add(await RoomCaller.Knock(test));
                continue;
            }
            var line = new TcpClient(address.Host, address.Port);
            lines.Add(line);
            if (lineIs == "silent")
                continue;
            var secured = new SslStream(line.GetStream(), false, static (_, _, _, _) => true);
            await secured.AuthenticateAsClientAsync(address.Host);
            await secured.WriteAsync(call);
            await secured.ReadExactlyAsync(new byte[1]);
        }
        Assert.Equal("success", (await mia.Call("game/user-map").WaitAsync(TimeSpan.FromSeconds(15))).Status());
        // He has stood in the lobby all the while.
        await two.Do("Match", 2);
        await one.Do("LoadScene", RoomRules.DuelScene);
        Assert.Single((await two.Heard()).OfType<RoomNews.SceneOpened>());
        lines.ForEach(static line => line.Dispose());
    }

    /// <summary>As one child who writes her login name in ever other capitals, or as a whole class behind another address.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public async Task Who_asks_for_questions_without_end_keeps_nobody_waiting_for_theirs(bool areMany)
    {
        var made = 0;
        using var isQueued = new ManualResetEventSlim();
        using var never = new ManualResetEventSlim();
        await using var test = await School.Open(options => options with
        {
            SharedAs = "127.0.0.1",
            PlainQuestions = (_, _, _) =>
            {
                isQueued.Wait(TimeSpan.FromSeconds(20));
                never.Wait(TimeSpan.FromMilliseconds(10));
                Interlocked.Increment(ref made);
                return [];
            },
        });
        var (mia, eve) = (await test.Pupil(), await test.Pupil("Evelina"));
        test.Machine = areMany ? 2 : 1;
        var askers = await Task.WhenAll(Enumerable.Range(0, 50).Select(async number => areMany ? await test.Pupil() : eve with
        {
            Name = string.Concat(eve.Name.Select((letter, place) => (number >> place) % 2 == 0 ? letter : char.ToUpperInvariant(letter))),
        }));
        var flood = askers.Select(static asker => asker.Call("game/play/220/request")).ToArray();
        await Queued(areMany ? 50 : 1);
        test.Machine = 1;
        var hers = mia.Call("game/play/220/request");
        await Queued(areMany ? 51 : 2);
        isQueued.Set();
        await hers;
        Assert.InRange(made, 1, 25);
        await Task.WhenAll(flood);

        // The planet has a quiz, which notes who has asked for its questions.
        async Task Queued(int players)
        {
            while (test.Count("quiz_start") < players)
                await Task.Delay(10);
        }
    }

    private static Task<TestService> Share() => School.Open(options => options with { SharedAs = "127.0.0.1" });
}
