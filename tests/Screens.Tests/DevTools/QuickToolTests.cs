using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public class QuickToolTests
{
    private const string Email = "ana@example.invalid", Password = "open-sesame-7";

    [Fact]
    public async Task A_parent_signs_up_and_in_and_lists_profiles_and_nothing_private_is_left_behind()
    {
        await using var place = await ToolPlace.Open("Tool.QuickDemo");
        var stage = place.Stage;
        stage.Tap("Get profiles");
        Told("Get Profile failed");
        SignUp();
        Told("Sign Up Success");
        SignIn(Password + "x");
        Told("Sign In failed");
        SignIn(Password);
        Told("Sign In Success");
        var token = KeptText.Secret(B2C_SeparatedAppsManager.LOGIN_ACCESS_TOKEN_KEY_NAME);
        var (key, profiles) = (token.Value, "");
        stage.Tap("Get profiles");
        Told("Success");

        // A reply that can't be read is a failure, and the old token stays.
        foreach (var reply in (string[])["{\"status\":\"success\",\"data\":{\"access_token\":\"secret-token-1", "{\"status\":\"success\"}", "{\"status\":\"success\",\"data\":[\"secret-token-2\"]}"])
        {
            WebRequest.AnswerWith(request => request.Address.Contains("/auth/", StringComparison.Ordinal) || request.Address.EndsWith("/players", StringComparison.Ordinal) ? new(200, reply) : null);
            SignIn(Password);
            Told("Sign In failed");
            stage.Tap("Get profiles");
            Told("Get Profile failed");
            Assert.Equal(key, token.Value);
        }

        var sent = 0;
        WebRequest.AnswerWith(_ =>
        {
            sent++;
            return null;
        });
        stage.Tap("server").Tap("Get profiles");
        Told("Get Profile failed");
        SignIn(Password);
        Told("Sign In failed");
        SignUp();
        Told("The game gets no answer.");
        Assert.Equal(0, sent);

        StoredSettings.Commit();
        var secrets = new[] { Password, key, "secret-token" };
        Assert.DoesNotContain(stage.Game.LogEntries, line => secrets.Append(Email).Append("Ana Lund").Any(line.Text.Contains));
        Assert.DoesNotContain(place.Files, file => secrets.Any(file.Contains));

        void SignUp()
        {
            stage.Tap("Sign up").Frames(2);
            Fill("Name", "Ana Lund", "Email", Email, "Password", Password);
            stage.Tap("Terms of service").Tap("submit");
        }

        void SignIn(string password)
        {
            stage.Tap("Sign in").Frames(2);
            Fill("Email", Email, "Password", password);
            stage.Tap("submit");
        }

        void Fill(params string[] fields)
        {
            foreach (var pair in fields.Chunk(2))
                stage.Find("sheet/" + pair[0]).Get<InputField>().Value = pair[1];
        }

        void Told(string message) => stage.Until(() => stage.Shows(message), message).Seconds(0.5f).Tap("Button_OK").Seconds(0.5f);
    }

    [Fact]
    public async Task Made_results_reach_the_service_once_each_beside_a_real_one()
    {
        await using var device = await OpenMenu.Start(isDevelopment: true);
        device.Enter().WaitForPlay().Seconds(1);
        var stage = device.Stage.Open("QuickTool").Seconds(1);
        PendingResults.Add(JsonOfflineResult.Sign("215", """{"score":"900","status":"True"}"""));
        foreach (var sameDice in (int[])[1, 1])
        {
            GameRandom.Seed(sameDice);
            stage.Find("Add a result").Get<Button>().OnClick();
        }
        stage.Tap("Read results").Seconds(0.5f);
        Assert.Equal(3, PendingResults.All.Select(static result => result.hash).Distinct().Count());
        Assert.True(stage.Shows("213007"));

        device.Enter().WaitForPlay();
        Assert.Empty(PendingResults.All);
        Assert.Equal(["103: 2", "215: 1"], device.Results());
        device.Enter().WaitForPlay();
        Assert.Equal(["103: 2", "215: 1"], device.Results());
    }

    [Fact]
    public async Task A_given_profile_becomes_the_player_and_a_broken_one_changes_nothing()
    {
        await using var place = await ToolPlace.Open("QuickTool");
        foreach (var broken in (string[])["", "null", "{\"id\":", "{}"])
            place.Set("Profile as JSON", broken).Stage.Tap("Select profile");
        Assert.Null(B2C_SeparatedAppsManager.currentSelectedProfile);
        place.Set("Profile as JSON", """{"id":"profile-of-mia","display_name":"Mia","stars":3}""").Stage.Tap("Select profile");
        Assert.Equal("profile-of-mia", UserProfileManager.GetCurrentLoggedInGameCode());
        Assert.DoesNotContain(place.Stage.Game.LogEntries, static line => line.Text.Contains("profile-of-mia"));
    }
}
