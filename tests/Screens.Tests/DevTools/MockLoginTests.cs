/*
 * Tests the two mock logins, one for children with passcodes and one for parents and teachers with
 * passwords. Each test fills a first stage, closes it and opens the scene again on the same
 * folder, so what the second stage shows must have come from storage. Passcodes and passwords are
 * read from the secrets file in that folder.
 */
using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public sealed class MockLoginTests : IDisposable
{
    private static readonly Dictionary<string, string> Development = new() { ["development"] = "true" };

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-mock-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Digits_typed_for_one_profile_never_stand_in_front_of_the_next_passcode()
    {
        // The block closes the first stage before the second one opens the same folder.
        using (var stage = Open("Tool.KidLogin"))
        {
            stage.Tap("start");
            Add(stage, "tester22");
            stage.Tap("again").Seconds(1).Tap("add");
            Add(stage, "tester44");
        }

        using var again = Open("Tool.KidLogin");
        Assert.Equal([0, -200], new[] { "profile 2", "profile 4" }.Select(name => again.Find(name).Y));
        // Two digits are typed for profile 2 and then abandoned. If they stayed, the passcode of
        // profile 4 would be added behind them and the login would fail.
        again.Tap("profile 2").Tap("type its passcode").Seconds(0.5f).Tap("key").Tap("key (8)").Tap("choose other").Seconds(0.5f);
        again.Tap("profile 4").Tap("type its passcode").Seconds(0.5f);
        Dial(again, Secret("mock_passcode_44")).Tap("open profile").Seconds(0.5f);
        Assert.Contains("You are logged in!", again.Texts);

        // With both profiles deleted, the scene must open with its welcome again.
        again.Tap("again").Seconds(1).Tap("delete 2").Tap("delete 4");
        again.Open("Tool.KidLogin").Seconds(1);
        Assert.Contains("Welcome!", again.Texts);
        Assert.DoesNotContain(again.Game.LogEntries, entry => entry.Text.Contains(Secret("mock_passcode_44")));
    }

    [Theory]
    [InlineData("teacher", "Your classes")]
    [InlineData("parent", "Parents and teachers")]
    public void Back_from_the_children_leads_where_the_stored_role_came_from(string role, string before)
    {
        using (var stage = Open("Tool.ParentLogin"))
        {
            stage.Tap("start").Tap("email").Type(role + "@example.invalid").Tap("password").Type("wrong").Tap("sign in");
            // A failed sign-in clears the address, which is why it is typed once more.
            Assert.Equal("", stage.Find("email").Get<InputField>().Value);
            stage.Tap("email").Type(role + "@example.invalid").Tap("password").Type(Secret($"mock_{role}_password")).Tap("sign in");
        }

        using var again = Open("Tool.ParentLogin");
        // A teacher returns to the classes and has to pick one first; a parent is taken to the
        // children at once.
        if (role == "teacher")
            again.Tap("class 1");
        Assert.Contains("Choose a child", again.Texts);
        again.Tap("to classes").Seconds(0.2f);
        Assert.Contains(before, again.Texts);
    }

    private PlayStage Open(string scene) => new PlayStage(dataFolder: folder, settings: Development).Open(scene).Seconds(1);

    /// <summary>
    /// The last two characters of the name choose the passcode: tester22 uses mock_passcode_22.
    /// </summary>
    private void Add(PlayStage stage, string name)
    {
        stage.Tap("username").Type(name).Tap("type passcode").Seconds(0.5f);
        Dial(stage, Secret("mock_passcode_" + name[^2..])).Tap("log in").Seconds(0.5f);
        Assert.Contains("You are logged in!", stage.Texts);
    }

    private static PlayStage Dial(PlayStage stage, string passcode)
    {
        // The key for 1 has no number and the others count on from it: 2 is "key (1)" and 9 is
        // "key (8)". This holds for the digits 1 to 9.
        foreach (var digit in passcode)
            stage.Tap(digit == '1' ? "key" : $"key ({digit - '1'})");
        return stage;
    }

    /// <summary>
    /// Call it only after a stage has been opened, because the folder is empty before that.
    /// </summary>
    private string Secret(string name)
    {
        using var secrets = JsonDocument.Parse(File.ReadAllText(Path.Join(folder, "secrets.json")));
        return secrets.RootElement.GetProperty(name).GetString()!;
    }
}
