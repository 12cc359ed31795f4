using System.Text.Json.Nodes;
using Tolvik.Service.Data;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>A shared service with more players than anybody should wait for.</summary>
public class ManyPlayersTests
{
    [Fact]
    public async Task A_large_table_of_percentiles_is_made_again_after_ten_minutes()
    {
        await using var test = await Start();
        Sql(Path.Combine(test.Folder, "service.db"), """
            with recursive n(i) as (values (1) union all select i + 1 from n where i < 1000)
                insert into player(id, student_id, first_name, initial, grade, total_score) select 'p' || i, 's' || i, 'Mia', '', '1', i * 100 from n;
            insert into progress(player, planet, best_score) select id, '220', total_score from player where first_name = 'Mia';
            """);
        Assert.Equal((99100, 99100), await Best());
        Sql(Path.Combine(test.Folder, "service.db"), "update player set total_score = total_score + 5; update progress set best_score = best_score + 5");
        test.Clock.Now += TimeSpan.FromMinutes(9);
        Assert.Equal((99100, 99100), await Best());
        test.Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal((99105, 99105), await Best());

        async Task<(int Planet, int All)> Best() => (
            (int)(await test.Call("game/play/220/request-all", "demo"))["data"]!["percentiles"]![0]!["score"]!,
            (int)(await test.Call("game/user-map", "demo"))["data"]!["percentile_for_all_games"]![0]!["score"]!);
    }

    [Fact]
    public async Task While_questions_are_made_others_are_answered()
    {
        using var othersAnswered = new ManualResetEventSlim();
        JsonArray Make() => othersAnswered.Wait(TimeSpan.FromSeconds(20)) ? [] : throw new TimeoutException("Nobody else was answered.");
        await using var test = await Start(options => options with { AdaptiveQuestions = (_, _) => Make(), PlainQuestions = (_, _, _) => Make() });
        var waiting = new[] { test.Call("game/play/220/request-all", "demo"), test.Call("game/play/220/request", "demo") };
        await test.Profile("demo6");
        othersAnswered.Set();
        Assert.All(await Task.WhenAll(waiting), reply => Assert.Equal("success", reply.Status()));
    }

    [Theory]
    [InlineData("127.0.0.1"), InlineData(null)]
    public async Task A_child_who_is_deleted_during_a_copy_is_in_none_a_minute_later(string? sharedAs)
    {
        await using var test = await Start(options => options with
        {
            SharedAs = sharedAs,
            SchemaSteps = [.. SchemaStep.All, new("99-large", """
                create table ballast(weight blob);
                with recursive n(i) as (values (1) union all select i + 1 from n where i < 100) insert into ballast select randomblob(1000000) from n;
                """)],
        });
        var (key, copy) = (await test.SignUp(), Path.Combine(test.Folder, "service.db.copy"));
        await test.Create(key, "Wilhelmina");
        var token = (await test.ParentSignIn())["data"]!.Text("access_token");
        var id = (await test.Call("players", bearer: token))["data"]!["profiles"]![0]!.Text("id");

        // As another program does: after this copy, the file is read once more.
        Sql(Path.Combine(test.Folder, "service.db"), "update player set coins = coins + 1");
        var copying = Task.Run(() => test.Clock.Now += TimeSpan.FromSeconds(3));
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(test.Folder, "*.draft") is not [], TimeSpan.FromSeconds(20)));
        Assert.Equal("success", (await test.Call("player/delete", id, header: "X-token", bearer: token)).Status());
        await copying;
        // However long a copy takes, there is a new one soon.
        test.Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(0L, Sql(copy, "select count(*) from player where first_name = 'Wilhelmina'"));
    }

    [Fact]
    public async Task A_shared_service_clears_its_file_after_an_hour_without_a_change()
    {
        await using var test = await Start(options => options with { SharedAs = "127.0.0.1" });
        var key = await test.SignUp();
        var child = (await test.Create(key, "Wilhelmina")).Child();
        test.Clock.Now += TimeSpan.FromMinutes(1);
        File.Copy(Path.Combine(test.Folder, "service.db.copy"), Path.Combine(test.Folder, "service.db.version-1"));
        await test.Call("user/delete", account: key, form: new { email = Family.Email, password = Family.Password });
        Assert.Equal((0, 1), (test.Count("player where first_name = 'Wilhelmina'"), test.Count("deleted_id where id = '" + child["id"] + "'")));

        for (var minute = 0; minute <= 62; minute++)
            test.Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Empty(test.Traces("Wilhelmina", Family.Email, child.Text("student_id"), child.Text("id")));
        Assert.Empty(test.Log);
    }
}
