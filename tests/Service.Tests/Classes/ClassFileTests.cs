using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Service.Tests;

public sealed class ClassFileTests
{
    private static readonly Dictionary<string, string> Chinese =
        JsonSerializer.Deserialize<Dictionary<string, string>>(ContentFolder.OpenPacked(Assert.Fail).Text("terms/zh-CN")!)!;

    [Theory]
    [InlineData("\"Theirs\",", "\"Theirs\"", "line 8: a comma")]
    [InlineData("\"id\":2", "\"id\":1", "class 2, playlist 1, \"id\": another playlist has the id 1")]
    [InlineData("\"id\":2", "\"id\":2,\"id\":3", "class 2, playlist 1: \"id\" stands there twice")]
    [InlineData("moon45", "sun123", "class 2, \"code\": another class or quiz has this code")]
    [InlineData("FROG42", "FROG", "class 1, quiz 1, \"code\": \"FROG\" is not a code of 6")]
    [InlineData("2030-05-10 16:00", "2030-02-30 16:00", "playlist 1, \"due\": \"2030-02-30 16:00\" is not a date")]
    [InlineData("2030-05-08 12:30", "2030-05-06 07:00", "is not after the start")]
    [InlineData("[220,245]", "[220,999]", "playlist 1, planet 2: \"999\" is not a planet for playlists")]
    [InlineData("[220,245]", "[220,220]", "a planet stands there twice"), InlineData("[220,245]", "220", "is not a list")]
    [InlineData("\"planet\":220", "\"planet\":999", "is not a planet for quizzes"), InlineData("\"level\":2", "\"level\":6", "from 1 to 5")]
    [InlineData("cancelled", "canceled", "playlist 1: \"canceled\" is not known here")]
    [InlineData("\"name\":\"Class 1a\",", "", "class 1, \"name\": a text is missing")]
    [InlineData("Class 1a", "\\ud800", "the file:"), InlineData("\"43\"", "\"34\"", "question 1, \"wrong\": 3 answers")]
    [InlineData("\"picture\":\"\"", "\"picture\":\"../secret.png\"", "is not a plain file name")]
    [InlineData("\"43\"", "\"..\\\\secret.png\"", "wrong answer 1: \"..\\secret.png\" is not a plain file name")]
    [InlineData("\"43\"", "\"gone.jpg\"", "is not a picture in the folder")]
    [InlineData("\"43\"", "\"see https://example.org/a\"", "a web address can't be used")]
    public async Task A_flaw_is_told_once_for_each_save_with_its_place_and_changes_nothing(string good, string bad, string told)
    {
        List<FormattableString> flaws = [];
        await using var test = await School.Open(options => options with { ClassFileBroken = (flaw, _) => flaws.Add(flaw) });
        var mia = await test.Pupil();
        var before = (await mia.Map()).ToJsonString();
        test.Write(School.Classes.Replace(good, bad));
        Assert.Equal(before, (await mia.Map()).ToJsonString());
        Assert.Equal("success", await mia.Join("moon45"));
        Assert.Contains(told, Assert.Single(flaws).ToString());
        Assert.Contains(told, Assert.Single(test.Log));
        Assert.DoesNotContain(TermsOf(flaws[0]), static term => term.Any(char.IsAsciiLetter) && !Chinese.ContainsKey(term));

        test.Write(File.ReadAllText(test.ClassFile()) + "\n");
        await mia.Map();
        await mia.Map();
        Assert.Equal((2, 2), (flaws.Count, test.Log.Count));
    }

    private static IEnumerable<string> TermsOf(FormattableString text) =>
        text.GetArguments().OfType<FormattableString>().SelectMany(TermsOf).Prepend(text.Format);

    [Fact]
    public async Task A_file_cut_in_half_is_left_alone_and_the_last_good_one_serves_after_a_restart()
    {
        await using var test = await School.Open();
        var mia = await test.Pupil();
        var (before, half) = ((await mia.Map()).ToJsonString(), School.Classes[..(School.Classes.Length / 2)]);
        test.Write(half);
        await test.Restart();
        Assert.Contains("classes.json", Assert.Single(test.Log));
        Assert.Equal((before, half), ((await mia.Map()).ToJsonString(), File.ReadAllText(test.ClassFile())));

        test.Write("\uFEFF" + School.Classes.Replace("Week 1", "Week 2"));
        Assert.Equal(["Week 2"], (await mia.Map())["playlist"]!["playlists"].Rows("name"));

        File.Delete(test.ClassFile());
        Assert.Equal("fail", await mia.Join("SUN123"));
        test.Write(half);
        await test.Restart();
        Assert.Equal("fail", await mia.Join("SUN123"));
    }

    [Fact]
    public async Task A_mistake_is_told_though_no_child_comes_and_a_missing_picture_is_looked_for_again()
    {
        await using var test = await School.Open();
        var mia = await test.Pupil();
        test.Write(School.Classes.Replace("Week 1", "Week 2").Replace("\"43\"", "\"late.png\""));
        File.SetLastWriteTimeUtc(test.ClassFile(), new(2020, 1, 1));
        for (var minute = 0; minute < 2; minute++)
            test.Clock.Now = test.Clock.Now.AddMinutes(1);
        Assert.Contains("\"late.png\" is not a picture", Assert.Single(test.Log));

        var pictures = Directory.CreateDirectory(Path.Join(test.Folder, "pictures"));
        File.WriteAllBytes(Path.Join(pictures.FullName, "late.png"), [0x89, .. "PNG"u8]);
        test.Clock.Now = test.Clock.Now.AddMinutes(1);
        Assert.Equal(["Week 2"], (await mia.Map())["playlist"]!["playlists"].Rows("name"));
    }

    [Theory]
    [InlineData("fails"), InlineData("is away")]
    public async Task A_drive_that_fails_for_a_minute_takes_no_class_along_and_no_flaw_is_told_again(string how)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows moves no folder that is in use");
        await using var test = await School.Open();
        var mia = await test.Pupil();
        var (before, aside) = ((await mia.Map())["playlist"]!["playlists"]!.ToJsonString(), test.Folder + ".aside");
        test.Write("{ a slip");
        await WaitAMinute();

        Directory.Move(test.Folder, aside);
        if (how == "fails")
            // A link to itself: the system can't say what is there.
            File.CreateSymbolicLink(test.Folder, test.Folder);
        else
            Directory.CreateDirectory(test.Folder);
        await WaitAMinute();
        if (how == "fails")
            File.Delete(test.Folder);
        else
            Directory.Delete(test.Folder, recursive: true);
        Directory.Move(aside, test.Folder);
        await WaitAMinute();
        await test.Restart();
        Assert.Equal(before, (await mia.Map())["playlist"]!["playlists"]!.ToJsonString());

        async Task WaitAMinute()
        {
            test.Clock.Now = test.Clock.Now.AddMinutes(1);
            Assert.Equal(before, (await mia.Map())["playlist"]!["playlists"]!.ToJsonString());
            Assert.Single(test.Log, static line => line.StartsWith("classes.json"));
        }
    }

    [Fact]
    public async Task Two_versions_saved_in_the_same_moment_are_told_apart()
    {
        await using var test = await School.Open();
        var (mia, now) = (await test.Pupil(), DateTime.UnixEpoch.AddMilliseconds(DateTimeOffset.UtcNow.ToUnixTimeMilliseconds()));
        foreach (var name in (string[])["Week 2", "Week 3"])
        {
            test.Write(School.Classes.Replace("Week 1", name));
            File.SetLastWriteTimeUtc(test.ClassFile(), now);
            Assert.Equal([name], (await mia.Map())["playlist"]!["playlists"].Rows("name"));
        }
    }

    [Fact]
    public async Task A_file_in_an_older_encoding_is_told_and_no_child_sees_its_spoilt_letters()
    {
        await using var test = await School.Open();
        var mia = await test.Pupil();
        File.WriteAllText(test.ClassFile(), School.Classes.Replace("Week 1", "6 ÷ 2"), System.Text.Encoding.Latin1);
        Assert.Equal(["Week 1"], (await mia.Map())["playlist"]!["playlists"].Rows("name"));
        Assert.Contains("playlist 1, \"name\": a letter can't be read", Assert.Single(test.Log));
    }

    [Fact]
    public async Task A_service_without_games_calls_no_planet_wrong()
    {
        await using var test = await School.Open(options => options with { Planets = [] });
        Assert.Equal(["Week 1"], (await (await test.Pupil()).Map())["playlist"]!["playlists"].Rows("name"));
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task Times_are_those_of_the_teacher_s_clock()
    {
        await using var test = await School.Open(options => options with { Clock = new EightHoursAhead() });
        Assert.Equal(["2030-05-10 08:00:00"], (await (await test.Pupil()).Map())["playlist"]!["playlists"].Rows("due_date"));
    }

    [Fact]
    public async Task The_example_has_a_playlist_a_quiz_and_a_test_for_each_grade_from_the_first_day_on()
    {
        await using var test = await TestService.Start(options => options with { Planets = PlanetCatalog.All });
        File.Copy(Path.Join(AppContext.BaseDirectory, "classes.example.json"), test.ClassFile());
        test.Clock.Now = new(2026, 12, 27, 12, 0, 0, TimeSpan.Zero);
        foreach (var grade in "K123456")
        {
            Assert.Empty(test.Log);
            var child = await test.Pupil(code: $"GRADE{grade}");
            var map = await child.Map();
            Assert.Equal(Enumerable.Repeat($"{grade}", 10), (await child.Questions(map["pre_post_test"]!))["data"].Rows("grade"));
            Assert.Equal("active", Assert.Single(map["playlist"]!["playlists"].Rows("status")));
            Assert.Equal("none", Assert.Single((await child.Data("multi-player-quiz/player"))["active_quiz"].Rows("rank")));
        }
    }

    private sealed class EightHoursAhead : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("ahead", TimeSpan.FromHours(8), null, null);
    }
}
