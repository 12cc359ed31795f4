using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

/// <summary>A child who has signed in: each call carries the login name and the long code.</summary>
sealed record Pupil(TestService Test, string Name, string Proof)
{
    public Task<JsonNode> Call(string path, object? form = null) => Test.Call(path, Name, form: form, proof: Proof);

    public async Task<JsonNode> Data(string path) => (await Call(path))["data"]!;

    public Task<JsonNode> Map() => Data("game/user-map");

    public async Task<string> Join(string code) => (await Call("link-my-profile", new { class_code = code })).Status();

    /// <param name="waiting">The test, as the user map names it.</param>
    public async Task<JsonNode> Questions(JsonNode waiting) => JsonNode.Parse(await Test.Text("3.0/game/pre_and_post/questions", Name, proof: Proof,
        headers: [.. waiting.AsObject().Select(detail => (detail.Key, Uri.EscapeDataString($"{detail.Value}")))]))!;
}

/// <summary>Two classes on a <see cref="TestService"/>, whose clock says noon on 6 May 2030.</summary>
static class School
{
    public const string Classes = """
        {"classes":[{"code":"SUN123","name":"Class 1a",
          "playlists":[{"id":1,"name":"Week 1","due":"2030-05-10 16:00","planets":[220,245],"cancelled":false}],
          "quizzes":[{"id":1,"code":"FROG42","title":"Friday quiz","note":"","planet":220,"level":2,
            "start":"2030-05-06 08:00","end":"2030-05-08 12:30"}],
          "tests":[{"id":1,"grade":"1","topic":"Tens and Ones","post_from":"2030-05-20 08:00",
            "questions":[{"question":"3 tens and 4 ones?","picture":"","right":"34","wrong":["43","7",304]}]}]},
         {"code":"moon45","name":"Class 1b",
          "playlists":[{"id":2,"name":"Theirs","due":"2030-05-11 16:00","planets":[220]}]}]}
        """;

    public static async Task<TestService> Open(Func<LocalServiceOptions, LocalServiceOptions>? change = null)
    {
        var test = await TestService.Start(change);
        test.Write(Classes);
        return test;
    }

    public static string ClassFile(this TestService test) => Path.Join(test.Folder, "classes.json");

    public static void Write(this TestService test, string classes) => File.WriteAllText(test.ClassFile(), classes);

    /// <param name="code">Null for a child who signs up at home.</param>
    public static async Task<Pupil> Pupil(this TestService test, string first_name = "Mia", string? code = "SUN123", string initial = "K")
    {
        var parent_email = code is null ? Family.Email : "";
        var child = (await test.Call("students/create/app-only", form: new { class_code = code, parent_email, first_name, initial, grade = "1" })).Child();
        return new(test, child.Text("username"), child.Text("student_id"));
    }

    /// <summary>A line for each entry of a list, with its values under those names.</summary>
    public static string[] Rows(this JsonNode? list, params string[] names) =>
        [.. list!.AsArray().Select(entry => string.Join('|', names.Select(name => entry![name])))];
}
