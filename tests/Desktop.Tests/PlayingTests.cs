/*
 * Plays whole games in a real window and checks what is left of them in the service's database, in
 * the settings and on the screen. RealWindow.Play runs each test again in a process of its own:
 * first the work that prepares the data folder, if there is one, then the test itself. A test gets
 * to its game by taps or opens its scene at once, and a Playthrough then answers the questions and
 * tells the answers, the stars and whether the result was stored. The game's clock runs four times
 * as fast, so waits are given in conditions or in the game's seconds.
 */
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

// Whole games by mouse alone, at four times a child's pace. Each has a class of its own, so that they run side by side.

public class MainRoadTests
{
    [Fact]
    public void From_the_splash_to_a_game_its_stored_result_and_back() => RealWindow.Play(null, window =>
    {
        IHand hand = window;
        var planet = PlanetCatalog.Find("215")!;
        Assert.Equal(0, SceneLoader.ActiveIndex);
        hand.LogIn().GoToPlanet(planet.Id);
        // Read before the game, so that the five stars found on the planet afterwards can only
        // come from this round.
        var before = Finder.First<PlanetDisplayAndSelect>()!.selectedPlanetStar;
        hand.Tap(window.Find("play")).Until(() => SceneLoader.ActiveName == planet.SceneName, "the game");
        var played = new Playthrough(hand).Play();
        Assert.True(played is { IsStored: true, Stars: 5 } && before == 0, $"{played}");

        // A page without a button goes on wherever it is tapped.
        for (var taps = 0; taps < 20 && SceneLoader.ActiveName == planet.SceneName; taps++)
            hand.Tap(WayOn()?.MiddleOnStage ?? new(0, 900)).Seconds(2);
        hand.WaitForPlay();
        Assert.True(window.Shows(Localiser.Translate(planet.Term)));
        Assert.True(Finder.First<PlanetDisplayAndSelect>()!.selectedPlanetStar == 5 && Finder.Named("new star") is not null);
        Assert.Empty(window.Errors);

        // The child is all there is: the program makes up nobody.
        using var data = new SqliteConnection($"Data Source={Path.Combine(DataFiles.Folder, "service.db")};Mode=ReadOnly;Pooling=false");
        // Opened for reading alone and without a pool, so the look neither changes the database
        // that the service has in use nor keeps it open afterwards.
        data.Open();
        using var players = new SqliteCommand("select count(*) from player", data);
        Assert.Equal(1L, players.ExecuteScalar());

        // The order of the names decides when several are on the stage: with both "done" and
        // "menu" there, "done" is tapped. Null means that none is there, and the caller then taps
        // a bare place.
        static SceneObject? WayOn() => new[] { "Button_OK", "done", "home", "menu", "leave" }.Select(name => Finder.Named(name)).FirstOrDefault(button => button is not null);
    }, pace: 4);
}

public class JoinedGameTests
{
    /// <summary>
    /// Written before the start and compared letter by letter at the end: a joined game must leave
    /// this file as it was.
    /// </summary>
    private const string OwnSettings = """{ "X-game-code": "own player" }""";

    [Fact]
    public void A_joined_game_plays_on_while_the_service_is_away_and_its_result_arrives_later()
    {
        Assert.SkipWhen(ThisMachine.Address is null, "This machine has no network");
        // Filled by the preparing work below, which runs before the test in the same process. In
        // the process that only starts the other one neither of them runs, and this stays null.
        SharedService service = null!;
        RealWindow.Play(null, window =>
        {
            using (service)
            {
                IHand hand = window;
                var planet = PlanetCatalog.Find("215")!;
                hand.LogIn().GoToPlanet(planet.Id).Tap(window.Find("play")).Until(() => SceneLoader.ActiveName == planet.SceneName, "the game");
                Assert.Empty(window.Errors);
                var game = new Playthrough(hand);
                // The game has to be under way before the service stops. Otherwise this would test
                // a start without a service, not a game that loses it.
                game.ReachQuestion();
                service.Stop();
                // The game comes to its end all the same, but its result isn't stored yet and has
                // to wait on this machine.
                Assert.False(game.Play().IsStored);
                service.StartAgain();
                SceneLoader.Load(GameSetting.SCENE_OF_HUB);
                // Once the service has told it all, the hub sends a new child to choose an outfit.
                window.Until(static () => SceneLoader.ActiveName == "Hub_AvatarSelection", "the hub's calls");

                using var data = new SqliteConnection($"Data Source={service.Database};Mode=ReadOnly;Pooling=false");
                data.Open();
                using var results = new SqliteCommand("select count(*) from result join player on player.id = player where username is not null", data);
                // One result of a player with a username has reached the service, and none is left
                // waiting here. Either half alone would let a lost result or one that is sent
                // again pass.
                Assert.Equal((1L, 0), (results.ExecuteScalar(), PendingResults.All.Count));
                // Without the folder "join" this machine's own players are back.
                var own = Path.GetFullPath(Path.Combine(DataFiles.Folder, "..", ".."));
                Assert.Equal((OwnSettings, false), (File.ReadAllText(Path.Combine(own, "settings.json")), File.Exists(Path.Combine(own, "service.db"))));
            }
        }, folder =>
        {
            File.WriteAllText(folder.File("settings.json"), OwnSettings);
            // ProgramTests expects a notice about lost keys where settings lie without secrets.
            // With keys made here the own player is a whole one.
            Secrets.LoadOrCreate(folder.File(Secrets.FileName));
            service = new();
            service.CopyJoinTo(folder);
        }, pace: 4);
    }
}

public class ExampleGameTests
{
    [Fact]
    public void An_example_is_played_with_a_mistake_to_its_stored_result() => RealWindow.Play("Example", window =>
    {
        // Questions count from 0, so number 1 is the second: right, wrong, then three times right
        // makes "rwrrr".
        var played = new Playthrough(window) { Rightly = static question => question != 1 }.Play();
        Assert.Equal(("rwrrr", true), (played.Answers, played.IsStored));
        Assert.Empty(window.Errors);
    }, pace: 4);
}

public class AdaptiveGameTests
{
    [Fact]
    public void A_game_goes_up_and_down_through_a_pause_and_its_help_to_its_last_heart() => RealWindow.Play("Template_AL", window =>
    {
        IHand hand = window;
        var engine = Finder.First<AdaptiveLearningManager>()!;
        var levels = new List<int>();
        // The work below calls the game that it is given to, so the variable must exist first. It
        // is filled by the time Play asks the first question.
        Playthrough game = null!;
        game = new(hand)
        {
            Rightly = question =>
            {
                // Noted before the pause and before the answer, so the list is never empty when
                // its highest level is asked for.
                levels.Add(engine.currentDifficultyLevel);
                if (question == 1)
                {
                    hand.Tap(engine.guiController.pauseButton).Until(() => GameClock.Scale == 0, "the pause");
                    game.ReachQuestion();
                    hand.Tap(engine.guiController.hintButton).Until(() => engine.hintController.isPlayingHintAnimation, "the help");
                    game.ReachQuestion();
                }
                // Right until the level has risen above the first, and wrong ever after, since the
                // highest level in the list can't sink again. Levels 3, 3, 4 give right, right,
                // wrong; from there the level falls and the hearts go.
                return levels.Max() == levels[0];
            },
        };
        var played = game.Play();
        // The first half shows that the level came down from its height, the second that it had
        // gone up at all.
        Assert.True(levels[^1] < levels.Max() && levels[0] < levels.Max(), string.Join(' ', levels));
        Assert.Equal((0, true), (engine.numberOfLives, played.IsStored));
        hand.Tap(System.Numerics.Vector2.Zero).Until(() => window.Shows("Retry"), "the page with the next game");
        Assert.Empty(window.Errors);
    }, pace: 4);
}
