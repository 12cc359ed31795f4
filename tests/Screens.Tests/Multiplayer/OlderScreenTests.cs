/*
 * Plays the older multiplayer screens through a PlayStage: a test opens a scene by name, taps what
 * a player would tap and reads the outcome off the texts shown or the components found. The race
 * tests share two helpers. Race opens the duel and waits for its start, and Answer reads the
 * question on show and taps a button for it, so Race has to come first. A stage lasts for a whole
 * test, so what one scene stores, such as a finished race or a first visit, is there for the next
 * scene opened on it.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Multiplayer;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Multiplayer;

public class OlderScreenTests
{
    /// <summary>
    /// The keys must match the question label to the letter, since Answer looks the shown text up
    /// here and an unlisted question throws.
    /// </summary>
    private static readonly Dictionary<string, bool> Truth = new()
    {
        ["1 + 2 = 2 + 1"] = true, ["3 + 4 = 4 - 3"] = false, ["5 - 2 = 2 + 5"] = false, ["6 + 3 = 3 + 6"] = true, ["2 + 5 = 5 + 2"] = true,
    };

    private static GameManagerP00 Race(PlayStage stage)
    {
        stage.Open(GameManagerP00.Scene).Seconds(1).Tap("1 vs 1");
        var race = stage.Find<GameManagerP00>();
        stage.Until(() => race.currentGameState == GameManagerP00.gameState.start, "the start").Frames(1);
        return race;
    }

    /// <summary>
    /// Taps TRUE when the table's verdict equals rightly. For "3 + 4 = 4 - 3", which is false, a
    /// deliberate mistake compares false with false and taps TRUE.
    /// </summary>
    private static void Answer(PlayStage stage, GameManagerP00 race, bool rightly = true) =>
        stage.Tap(Truth[race.lblQuestion.Text] == rightly ? "TRUE" : "FALSE").Seconds(0.1f);

    [Fact]
    public void A_knockout_ends_the_race_and_the_answers_are_kept_as_plain_json()
    {
        using var stage = new PlayStage();
        var race = Race(stage);
        Answer(stage, race, rightly: false);
        // The cap of 30 answers ends the loop even if no knockout comes, and the assertion after
        // it then fails.
        for (var i = 0; i < 30 && race.currentGameState == GameManagerP00.gameState.start; i++)
            Answer(stage, race);
        Assert.True(stage.Shows("You win!"));
        // Noted before 20 more seconds pass: the countdown and the enemy's score must both stand
        // still once the race is decided.
        var (left, enemy) = (race.gameTimeCountDown, race.lblScoreEnemy.Text);
        stage.Seconds(20).Tap("save");
        Assert.Equal((left, enemy), (race.gameTimeCountDown, race.lblScoreEnemy.Text));

        var saved = MultiplayerUserData.Read(DataFiles.Read(GameManagerP00.SaveFile))!;
        Assert.Equal(("p001", "False"), (saved.playerID, saved.answeredStr[0]));
        // The single mistake was the first answer, so one false is followed by true for each
        // further saved time.
        Assert.Equal([false, .. Enumerable.Repeat(true, saved.time.Length - 1)], saved.isCorrect);
        Assert.Equal(saved.time.Order(), saved.time);

        // The next race measures its bar against it; a broken file is passed over.
        Answer(stage, race = Race(stage));
        stage.Seconds(2);
        // One right answer is measured against the number of saved answers: with 8 saved times the
        // bar stands at 0.125.
        Assert.Equal(1f / saved.time.Length, race.playerProgressbar.FillAmount, 3);
        // The closing brace is missing, so this can't be parsed. One right answer then fills a
        // tenth of the bar, whatever length was saved before.
        DataFiles.Write(GameManagerP00.SaveFile, """{"time":[1,2],"isCorrect":null""");
        Answer(stage, race = Race(stage));
        stage.Seconds(2);
        Assert.Equal(0.1f, race.playerProgressbar.FillAmount, 3);
    }

    [Fact]
    public void Who_does_nothing_is_cheered_when_the_time_is_up()
    {
        using var stage = new PlayStage();
        Race(stage);
        Assert.True(stage.Seconds(31).Shows("Well raced!"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_first_menu_greets_from_the_second_visit_on_and_its_friends_are_robots()
    {
        using var stage = new PlayStage();
        stage.Open("TolvikMulti_MainMenu_First").Seconds(8);
        var friends = stage.Find<MakeBelieveFriends>();
        Assert.Equal((5, false), (friends.friendlist.Count, stage.Shows("Welcome back!")));
        Assert.All(friends.friendlist, friend => Assert.Matches("^[a-z]+[0-9]+$", friend.label.Text));

        stage.Tap("New friend").Seconds(1).Tap("sheet 1/name").Type("[b]Ada").Seconds(0.5f).Tap("send").Seconds(1).Tap("sheet 2/OK").Seconds(2);
        // Sending the request adds nobody yet; the sixth friend counts only once "A new friend!"
        // has appeared.
        Assert.Equal(5, friends.friendlist.Count);
        stage.Until(() => stage.Shows("A new friend!")).Seconds(0.5f).Tap("sheet 3/OK").Seconds(1);
        Assert.Equal((6, true), (friends.friendlist.Count, stage.Shows("[b]Ada")));

        // The same stage opens the menu a second time, so the first visit is remembered and the
        // greeting comes.
        stage.Open("TolvikMulti_MainMenu_First").Until(() => stage.Shows("Welcome back!")).Seconds(1).Tap("OK").Until(() => stage.Shows("Duel stars")).Seconds(1);
        stage.Tap("close").Seconds(1).Tap("PLAY").Until(() => stage.SceneName == RoomRules.DuelScene, "the duel");
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_mock_sign_in_turns_its_pages_and_ends_in_the_wardrobe()
    {
        using var stage = new PlayStage();
        stage.Open("SignInMock").Seconds(1).Tap("next").Seconds(0.5f).Tap("next").Seconds(0.5f);
        Assert.True(stage.Shows("Welcome!"));
        stage.Tap("next").Until(() => stage.SceneName == "CustomizeZivorero");
    }

    [Theory]
    [InlineData("true"), InlineData("")]
    public void Only_a_development_build_has_friends_in_the_lobby(string development)
    {
        using var stage = new PlayStage(settings: new Dictionary<string, string> { ["development"] = development });
        stage.Open(GameSetting.SCENE_OF_MULTIPLAYER_MENU);
        // Finder is static and is given no stage, so the game to search is entered first.
        stage.Game.Enter();
        Assert.Equal(development == "true", Finder.First<MakeBelieveFriends>() is not null);
    }
}
