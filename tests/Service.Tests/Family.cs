/*
 * Wraps the account calls that the tests repeat, and the reading of their replies, as extension
 * methods on TestService and JsonNode. A test usually starts with SignUp, whose result is the
 * account key that Create, Claim and Names need. FirstPlayer and Guest make players without an
 * account, whose student_id can then be passed to Claim. Replies are read strictly: a missing
 * field throws, which fails the test at that point.
 */
using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

/// <summary>What parents and children ask of a <see cref="TestService"/>.</summary>
static class Family
{
    public const string Email = "ana@example.org", Password = "parent-password";

    public static string Status(this JsonNode reply) => (string)reply["status"]!;

    public static string Message(this JsonNode reply) => (string)reply["message"]!;

    /// <summary>
    /// ToString gives a string without quotes and a number as its digits, so ids and counts can be
    /// read alike, whereas the casts in Status and Message accept only strings.
    /// </summary>
    public static string Text(this JsonNode node, string name) => node[name]!.ToString();

    /// <summary>The key of a new account.</summary>
    public static async Task<string> SignUp(this TestService test, string email = Email) =>
        (await test.Call("auth/sign-up", form: new { name = "Ana", email, password = Password }))["data"]!["user"]!.Text("id");

    public static Task<JsonNode> ParentSignIn(this TestService test, string email = Email, string password = Password) =>
        test.Call("auth/sign-in", form: new { email, password });

    public static Task<JsonNode> ChildSignIn(this TestService test, string username, string password) =>
        test.Call("auth/students/sign-in", form: new { username, password });

    public static Task<JsonNode> Create(this TestService test, string key, string name = "Mia") =>
        test.Call("students/create", account: key, form: new { first_name = name, initial = "K", grade = "1", age = "6" });

    public static Task<JsonNode> Claim(this TestService test, string key, string code) =>
        test.Call("claim/anonymous", account: key, form: new { first_name = "Mia", initial = "K", grade = "K", age = "5", student_id = code });

    /// <summary>
    /// Takes the first profile in the list; an empty list throws.
    /// </summary>
    public static JsonNode Child(this JsonNode reply) => reply["data"]!["game_profiles"]![0]!;

    public static async Task<string[]> Names(this TestService test, string key) =>
        [.. (await test.Call("students", account: key))["data"]!["game_profiles"]!.AsArray().Select(child => child!.Text("first_name"))];

    /// <summary>
    /// Asking with with_login makes the reply carry a username and password beside the long
    /// student_id, so the whole data node is returned.
    /// </summary>
    public static async Task<JsonNode> FirstPlayer(this TestService test) =>
        (await test.Call("game/student-id/anonymous", form: new { device_Id = "device", with_login = "1" }))["data"]!;

    /// <summary>
    /// Without with_login only the long code is of use, and the player can't sign in until claimed.
    /// </summary>
    public static async Task<string> Guest(this TestService test) =>
        (await test.Call("game/student-id/anonymous?version=1.0", form: new { device_Id = "device" }))["data"]!.Text("student_id");

    public static async Task<int> Stars(this TestService test, string player) => (int)(await test.Profile(player))["stars"]!;
}
