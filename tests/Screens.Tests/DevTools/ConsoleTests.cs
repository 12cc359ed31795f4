/*
 * Drives the login and the planet menu on a simulated stage, against a local service, to check who
 * reaches the developer console and what its buttons change. A test starts a service with Serve
 * and then the game with OpenGame, or both through OpenLogin; after that it taps the version,
 * unlocks the sheet and presses its buttons. The game and its services work in one temporary
 * folder, from which the password is read as well. When a test ends, the stage goes first, then
 * the services, and the folder last.
 */
using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Tests.Hub;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

/// <summary>What a developer can open behind the login and the planet menu, and nobody else.</summary>
public sealed class ConsoleTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-console-").FullName;
    /// <summary>
    /// Serve adds each service it starts, so a test with two roots needs no cleanup of its own.
    /// </summary>
    private readonly List<LocalService> services = [];
    /// <summary>
    /// Set by OpenGame and not by InitializeAsync, so a test has to open the game before it touches
    /// the stage. A test that opens the game twice must dispose the first stage itself.
    /// </summary>
    private PlayStage stage = null!;

    /// <summary>
    /// Read from the file at each call, because the folder starts out empty and the file is there
    /// only once something has run in it.
    /// </summary>
    private string Password => JsonDocument.Parse(File.ReadAllText(Path.Join(folder, Secrets.FileName))).RootElement.GetProperty("console_password").GetString()!;

    /// <summary>
    /// Null while there is no such window, so a wait for a certain balance goes on instead of
    /// failing.
    /// </summary>
    private static string? Coins => Finder.First<UserInformationWindow>()?.labelUserInfo4.Text;

    public ValueTask InitializeAsync() => ValueTask.CompletedTask;

    public async ValueTask DisposeAsync()
    {
        // The stage is closed while its services can still answer and before its data folder
        // disappears.
        stage.Dispose();
        foreach (var service in services)
            await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Behind_26_taps_and_a_password_a_developer_fills_a_purse_that_the_hub_shows()
    {
        var service = await OpenLogin(isDevelopment: true);
        // Holding the version shows the student ID, and letting go brings the version back. This
        // press counts as the first tap: with the 24 below it makes 25, which is still too few,
        // and one more makes 26.
        stage.Press(new System.Numerics.Vector2(440, -915));
        Assert.True(stage.Shows("Your Student ID : "));
        Assert.True(stage.Release().Shows(GameSetting.GAMEVERSION));
        TapVersion(24);
        Assert.False(stage.Shows("Developer console"));
        TapVersion(1).Seconds(0.5f).Type("x").Tap("password input").Type("sesame").Tap("unlock").Seconds(0.5f);
        // A wrong password empties the field and leaves the button to unlock where it was.
        Assert.Equal(("", true), (stage.Find("password input").Get<InputField>().Value, stage.Shows("UNLOCK")));

        Unlock().Tap("debug off").Tap("console/sheet/close").Seconds(0.5f);
        Assert.True(GameSetting.isDebugMode);
        Assert.DoesNotContain(stage.Game.LogEntries, line => line.Text.Contains(Password) || line.Text.Contains("sesame"));

        // The demo player has had the hub's tutorial, which begins with an empty purse.
        UserProfileManager.SetCurrentLoggedInGameCode(service.Secrets.DevelopmentGameCode);
        stage.Open(GameSetting.SCENE_OF_PLANET_SELECTION_MENU).WaitForPlay().Seconds(1);
        // The coins are given in the menu and looked up again in the hub, so the new balance must
        // outlast the change of scene.
        OpenMenuConsole().Tap("sheet/coins").Until(() => Coins == "9,999,999", "the coins");
        stage.WaitForPlay().Seconds(1);
        Assert.True(stage.Open(GameSetting.SCENE_OF_HUB).Unlocked().Seconds(2).Shows("9,999,999"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_service_that_is_not_for_development_opens_no_console_and_keeps_the_balance()
    {
        await OpenLogin(isDevelopment: true, isServiceForDevelopment: false);
        TapVersion(26).Seconds(1);
        Assert.False(stage.Shows("Developer console"));
        // Set directly, because the console at the login, where the first test switches it, stays
        // shut here.
        GameSetting.isDebugMode = true;
        stage.LogIn().WaitForPlay().Seconds(1);
        // Read after the login has settled, so that a difference could only come from the tap on
        // the coins.
        var before = Coins;
        OpenMenuConsole().Tap("sheet/coins").Seconds(1).WaitForPlay();
        Assert.Equal(before, Coins);
    }

    [Fact]
    public async Task Without_the_development_build_taps_a_held_version_and_Q_do_nothing()
    {
        await OpenLogin(isDevelopment: false);
        // A copy, so that the later comparisons are with the texts as they stood before the first
        // tap.
        var texts = stage.Texts.ToArray();
        // The version is still held when the texts are compared, which is the moment a development
        // build shows the student ID. Release and Q follow in the next check.
        TapVersion(26).Press(stage.Find("version")).Seconds(1);
        Assert.Equal(texts, stage.Texts);
        Assert.Equal(texts, stage.Release().Key(Key.Q).Seconds(1).Texts);
        Assert.DoesNotContain(stage.Game.LogEntries, static line => line.Text.Contains("tolvik_apps"));
    }

    [Fact]
    public async Task Another_root_holds_until_the_program_ends_and_only_one_that_may_be_called_is_taken()
    {
        var (signIns, first) = (0, await OpenLogin(isDevelopment: true));
        // The callback belongs to the second service alone, so signIns counts what reaches that
        // root and nothing that goes to the first.
        var second = await Serve("second", isDevelopment: true, path => signIns += path.EndsWith("students/sign-in", StringComparison.Ordinal) ? 1 : 0);
        TapVersion(26).Seconds(0.5f);
        // The sheet with the password only covers the buttons.
        stage.Find("root").Get<InputField>().Value = second.MainRoot.ToString();
        // The click handlers are called directly, past the sheet that would catch a tap. They must
        // change nothing as long as the console is locked.
        foreach (var covered in (string[])["change root", "debug off"])
            stage.Find(covered).Get<Button>().OnClick();
        Assert.Equal((first.MainRoot.ToString(), false), (GameSetting._domain, GameSetting.isDebugMode));

        Unlock();
        // Each refusal must also leave the root in use as it was, so both are compared every time
        // round.
        foreach (var refused in (string[])["", "http://example.org/", "example.org"])
        {
            ChangeRoot(refused);
            Assert.Equal((true, first.MainRoot.ToString()), (stage.Shows(GameSetting.RefusedRoot), GameSetting._domain));
        }
        // Typed without its closing slash. The message expected next has the slash again in front
        // of 3.0/, so the console has to complete the root itself.
        ChangeRoot(second.MainRoot.ToString().TrimEnd('/'));
        Assert.True(stage.Shows($"Success ! {second.MainRoot}3.0/"));
        stage.Tap("console/sheet/close").Seconds(0.5f).Tap("play").Until(() => signIns > 0, "the sign-in");

        // A new stage on the same folder plays a restart of the program. The counter goes back to
        // zero first, so that a sign-in at the second root would show.
        stage.Dispose();
        signIns = 0;
        OpenGame(first, isDevelopment: true);
        stage.LogIn();
        Assert.Equal(0, signIns);

        void ChangeRoot(string root)
        {
            stage.Find("root").Get<InputField>().Value = root;
            stage.Tap("change root").Seconds(0.5f);
        }
    }

    [Fact]
    public async Task The_wipe_takes_settings_and_leaves_keys_cards_and_waiting_results()
    {
        await OpenLogin(isDevelopment: true);
        stage.LogIn().WaitForPlay();
        // One waiting result, one secret text and one plain setting are laid down. The wipe must
        // take both entries named kept, each from its own store, and spare the result.
        PendingResults.Add(new() { planet_id = "215", game_result = "{}", hash = "" });
        KeptText.Secret("kept").Set("secret");
        StoredSettings.SetText("kept", "plain");
        stage.Open(GameSetting.SCENE_OF_PLAYER_LOGIN).Seconds(1);
        // The version is tapped on the first screen, so a login that opens further on is led back
        // first.
        if (Finder.Named("to first screen") is { } back)
            stage.Tap(back).Seconds(1);
        TapVersion(26).Seconds(0.5f);
        // Button_2 answers the question that the delete button brings up. The splash scene
        // follows, and from there the login comes back without another tap.
        Unlock().Tap("delete settings").Seconds(0.5f).Tap("Button_2").Until(() => stage.SceneName == "SplashScreen01");
        Assert.False(StoredSettings.Has("kept") || EncryptedStore.Has("kept"));
        Assert.Equal((1, 1), (PendingResults.All.Count, DeviceProfiles.All.Count));
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_PLAYER_LOGIN);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Left out, the second argument means a service for development, so isDevelopment: false shuts
    /// the console on the game's side only.
    /// </summary>
    private async Task<LocalService> OpenLogin(bool isDevelopment, bool? isServiceForDevelopment = null)
    {
        var service = await Serve("", isServiceForDevelopment ?? true);
        OpenGame(service, isDevelopment);
        return service;
    }

    private async Task<LocalService> Serve(string name, bool isDevelopment, Action<string>? called = null)
    {
        services.Add(await LocalService.Start(new()
        {
            DataFolder = Path.Join(folder, name), Seed = 1, IsDevelopment = isDevelopment,
            Faults = path =>
            {
                // The hook for faults only listens here: it reports the path and returns null,
                // which asks for no fault.
                called?.Invoke(path);
                return null;
            },
        }));
        return services[^1];
    }

    private void OpenGame(LocalService service, bool isDevelopment)
    {
        // The service's settings are copied into a new dictionary, so the entry added here does
        // not change those of the service.
        stage = new(dataFolder: folder, settings: new Dictionary<string, string>(service.GameSettings) { ["development"] = isDevelopment ? "true" : "" });
        stage.Open(GameSetting.SCENE_OF_PLAYER_LOGIN).Seconds(2);
        // Tapped only if the choice of language is on the screen, so the method also works on a
        // folder that has been used before.
        if (Finder.Named(GameSetup.LANGUAGE_CODE_OF_ENGLISH_US) is { } english)
            stage.Tap(english).Seconds(2);
    }

    /// <summary>
    /// Taps a fixed spot on the stage, not a named object. If the version moves in the layout, this
    /// spot and the one in the first test must move with it.
    /// </summary>
    private PlayStage TapVersion(int times)
    {
        for (var i = 0; i < times; i++)
            stage.Tap(new System.Numerics.Vector2(440, -915));
        return stage;
    }

    /// <summary>
    /// Needs the sheet on the screen. Setting the value replaces what was typed before, so it also
    /// works after a failed attempt.
    /// </summary>
    private PlayStage Unlock()
    {
        stage.Find("password input").Get<InputField>().Value = Password;
        return stage.Tap("unlock").Seconds(0.5f);
    }

    /// <summary>
    /// Works in the planet menu only; the pause lets the list behind "more" open before its entry
    /// is tapped.
    /// </summary>
    private PlayStage OpenMenuConsole() => stage.Tap("more").Seconds(0.6f).Tap("Console").Seconds(0.5f);
}
