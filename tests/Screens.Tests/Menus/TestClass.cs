using System.Globalization;
using System.Text.Json;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Menus;

/// <summary>A teacher's class on an <see cref="OpenMenu"/>. Days count from today; <see cref="OpenMenu.Calendar"/> lets them pass.</summary>
static class TestClass
{
    public const string Code = "SUN123";

    private const string SeenIntro = "playlist/student/has_seen_intro";

    public static object Playlist(int id, int[] planets, string name = "Week 1", double dueInDays = 7, bool cancelled = false) =>
        new { id, name, due = In(dueInDays), planets, cancelled };

    /// <summary>Open since yesterday.</summary>
    public static object Quiz(
        int id, string code = "FROG42", int planet = 220, int level = 2, string title = "Friday quiz", string note = "", double endsInDays = 1) =>
        new { id, code, title, note, planet, level, start = In(Math.Min(endsInDays, 0) - 1), end = In(endsInDays) };

    public static object Test(int id, object[] questions, string grade = "1", string topic = "Tens and Ones", double postInDays = 7) =>
        new { id, grade, topic, post_from = In(postInDays), questions };

    /// <summary>A picture is named as it lies in "pictures" in <see cref="OpenMenu.Folder"/>.</summary>
    public static object Question(string question, string right, string[] wrong, string picture = "") => new { question, picture, right, wrong };

    /// <summary>In place of what was written before; members and results stay.</summary>
    public static void WriteClass(this OpenMenu open, object[]? playlists = null, object[]? quizzes = null, object[]? tests = null) =>
        File.WriteAllText(Path.Join(open.Folder, "classes.json"),
            JsonSerializer.Serialize(new { classes = new[] { new { code = Code, name = "Class 1a", playlists, quizzes, tests } } }));

    /// <summary>A child who signs up with the class's code and has read the notice about playlists. Returns the game code.</summary>
    public static async Task<string> NewPupil(this OpenMenu open, string name, string grade = "1")
    {
        var pupil = await open.NewChild(name, grade, Code);
        await open.Ask(SeenIntro, pupil);
        return pupil;
    }

    /// <summary>The demo player joins the class, unless another is named.</summary>
    public static async Task Join(this OpenMenu open, string? player = null)
    {
        Assert.Equal("success", $"{(await open.Ask("link-my-profile", player ?? open.Demo, ("class_code", Code)))["status"]}");
        await open.Ask(SeenIntro, player ?? open.Demo);
    }

    private static string In(double days) =>
        TimeProvider.System.GetUtcNow().AddDays(days).ToLocalTime().ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
}
