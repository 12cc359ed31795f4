using Microsoft.Data.Sqlite;
using Tolvik.Service.Data;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>Each begins with a database of the first version, in which Mia has three results.</summary>
public sealed class SchemaTests : IDisposable
{
    private const string Rebuild = """
        create table new_account(id text primary key, email text, password text, name text, role text, register_from text, motto text);
        insert into new_account select id, email, password, name, role, register_from, 'onwards' from account;
        drop table account;
        alter table new_account rename to account;
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-schema-").FullName;

    public SchemaTests() => Sql(Stored, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "FirstDatabase.sql")));

    private string Stored => Path.Combine(folder, "service.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task The_first_version_opens_with_every_result_star_and_login()
    {
        await using var test = await Start(options =>
        {
            File.Copy(Stored, Path.Combine(options.DataFolder, "service.db"));
            return options;
        });
        Assert.Equal(3, test.Count("result"));
        Assert.Equal("""{"best_stars":3,"best_score":7100}""", (await test.Planet("mia", "220"))["result_progress"]!.ToJsonString());
        Assert.Equal(4, (int)(await test.Profile("mia"))["stars"]!);
        Assert.Equal(7900L, Sql(Path.Combine(test.Folder, "service.db"), "select total_score from player where username = 'mia'"));
        Assert.Equal(Sql(Stored, "select coins from player where username = 'mia'"), (long)await test.Coins("mia"));
        Assert.Equal("success", (string?)(await test.Call("auth/students/sign-in", form: new { username = "mia", password = "moon42" }))["status"]);
        Assert.Equal("success", (string?)(await test.Call("auth/sign-in", form: new { email = "ana@example.org", password = "parent-password" }))["status"]);

        Assert.Equal("success", await test.Post("mia", """{"score":"800","status":"True","difficulty":"1"}""", planet: "315"));
        Assert.Equal("success", await test.Post("mia", Plain(level: 4)));
        Assert.Equal(4, test.Count("result"));
    }

    [Fact]
    public async Task A_step_rebuilds_a_table_that_others_refer_to_after_a_copy_and_only_once()
    {
        await Open(new SchemaStep("03-rebuild", Rebuild));
        Assert.Equal("onwards", Sql(Stored, "select motto from account join player on player.account = account.id where username = 'mia'"));
        Assert.Equal(3L, Sql(Stored + ".version-1", "select count(*) from result"));
        Assert.Equal(0L, Sql(Stored + ".version-1", "select count(*) from pragma_table_info('account') where name = 'motto'"));

        Sql(Stored, "update account set motto = 'upwards'");
        await Open(new("02-came-later", "create table badge(name text)"), new("03-rebuild", Rebuild));
        Assert.Equal("upwards", Sql(Stored, "select motto from account"));
        Assert.Equal(0L, Sql(Stored, "select count(*) from badge"));
    }

    [Theory]
    [InlineData("delete from result; insert into nowhere values (1)")]
    [InlineData("select 1; insert into nowhere values (1)")]
    [InlineData("delete from player where username = 'mia'")]
    public async Task A_step_that_fails_or_orphans_rows_undoes_all_steps(string bad)
    {
        var before = File.ReadAllBytes(Stored);
        await Assert.ThrowsAnyAsync<Exception>(() => Open(new("02-rebuild", Rebuild), new("03-bad", bad)));
        Assert.Equal(before, File.ReadAllBytes(Stored));
    }

    [Fact]
    public async Task Without_room_for_the_copy_no_step_runs()
    {
        using var disk = new SmallDisk();
        var place = Path.Combine(Directory.CreateDirectory(disk.Folder).FullName, "service.db");
        File.Copy(Stored, place);
        disk.Fill(room: 40_000);
        await Assert.ThrowsAsync<SqliteException>(() => OpenIn(disk.Folder, new SchemaStep("02-small", "create table badge(name text)")));
        Assert.Equal([place], Directory.GetFiles(disk.Folder, "service.db*"));
        Assert.Equal(File.ReadAllBytes(Stored), File.ReadAllBytes(place));
    }

    [Theory]
    [InlineData("pragma user_version = 99; pragma journal_mode = delete")]
    [InlineData("create table schema_step(name); insert into schema_step values ('01-first'), ('02-unheard-of'); pragma user_version = 2")]
    public async Task A_later_version_is_left_untouched(string later)
    {
        Sql(Stored, later);
        var before = File.ReadAllBytes(Stored);
        await Assert.ThrowsAsync<LaterDatabaseException>(() => Open(new SchemaStep("02-rebuild", Rebuild)));
        Assert.Equal(before, File.ReadAllBytes(Stored));
        Assert.Equal([Stored], Directory.GetFiles(folder, "service.db*"));
    }

    [Fact]
    public async Task A_result_that_the_tables_refuse_is_not_confirmed()
    {
        await using var test = await Start(options => options with
        {
            SchemaSteps = [.. SchemaStep.All, new("99-strict", "alter table result add column never int check (never is not null)")],
        });
        Assert.Equal("exception", await test.Post("demo", Plain()));
    }

    private Task Open(params SchemaStep[] later) => OpenIn(folder, later);

    private static async Task OpenIn(string folder, params SchemaStep[] later)
    {
        await using var service = await LocalService.Start(new()
        {
            DataFolder = folder, Secrets = Secrets, Planets = Planets, SchemaSteps = [SchemaStep.All[0], .. later], Log = _ => { },
        });
    }
}
