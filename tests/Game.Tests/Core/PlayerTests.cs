/*
 * Checks what is remembered about a player: levels, practice results, user map, playlist, language
 * and first start. Much of it is kept per player, so tests switch players with As and look again.
 * Tests about a restart open a second game on the same data folder, which shows what really
 * reached the disk. The others work within a single stage.
 */
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Core;

public class PlayerTests
{
    [Fact]
    public void A_saved_level_never_falls_and_belongs_to_its_player()
    {
        using var stage = new PlayStage().As("mia");
        // A planet without a saved level counts as level 1.
        Assert.Equal("1", GameSetting.GetPlanetDiff("215"));
        GameSetting.SetPlanetDiff("215", "3");
        // A lower level is ignored, so 3 stays.
        GameSetting.SetPlanetDiff("215", "2");
        Assert.Equal("3", GameSetting.GetPlanetDiff("215"));
        // Levels stop at 5, so 6 is stored as 5.
        GameSetting.SetPlanetDiff("215", "6");
        Assert.Equal("5", GameSetting.GetPlanetDiff("215"));
        // The player's code is part of the storage key, which is why leo starts at 1 again below.
        Assert.Equal("5", StoredSettings.GetText("mia_PlayerDiff_215"));
        Assert.Throws<FormatException>(() => GameSetting.SetPlanetDiff("215", "x"));
        stage.As("leo");
        Assert.Equal("1", GameSetting.GetPlanetDiff("215"));
    }

    [Fact]
    public void Practice_results_survive_at_once_and_stay_as_they_were_signed()
    {
        using var folder = new TemporaryFolder();
        // Not in a using, because this game must still be open when the next one starts on the
        // same folder.
        var game = new RunningGame(new() { DataFolder = folder.Path });
        EncryptedStore.Open("password", "salt");
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        // This commit covers the login alone. The results and coins added after it have to reach
        // the disk through their own calls.
        StoredSettings.Commit();
        // Quotes, an accent, a less-than sign, a short fraction and a huge number are values that
        // could be written differently the second time, which would break the signature.
        UserProfileManager.AddPracticeModeGameResultForCurrentPlayer("215", new { answer = "3 < 4 \"é\"", time = 0.1f, big = 1e20 });
        UserProfileManager.AddPracticeModeGameResultForCurrentPlayer("215", new { answer = "2" });
        UserProfileManager.AddCoinsInPractiseModeForCurrentPlayer(50);

        // The first game is not ended, as after a crash.
        using var next = new RunningGame(new() { DataFolder = folder.Path });
        // The same password and salt as before, so that the second game can read what the first
        // one stored.
        EncryptedStore.Open("password", "salt");
        Assert.Equal(50, UserProfileManager.GetCoinsInPractiseModeForCurrentPlayer());
        var results = UserProfileManager.GetPracticeModeAllGameResultsForCurrentPlayer().game_results["215"];
        Assert.Equal(2, results.Count);
        // The service checks the text as it stands in what is sent to it.
        foreach (var sent in JsonNode.Parse(GameJson.Write(results))!.AsArray().Zip(results))
            Assert.Equal(GameUtilTolv.GetPostResultHash(sent.Second.game_result, sent.Second.random), (string?)sent.First!["hash"]);
        // The result contains quotes, so finding it unchanged shows that it is put in as raw JSON
        // and not as an escaped string.
        Assert.Contains(results[0].game_result, GameJson.Write(results));
        game.Dispose();
    }

    [Fact]
    public void A_user_map_of_somebody_else_is_not_taken()
    {
        using var stage = new PlayStage().As("mia");
        Assert.Null(UserProfileManager.GetCurrentLoggedInUserMap());
        UserProfileManager.SetUserMapToCurrentLoggedInGameCode("""{"data":{"profile":{"username":"mia","coin":7}}}""");
        // The map in memory belongs to leo while mia is logged in, so the one saved for mia must
        // be returned.
        UserMap.currentUserMapResponse = new() { data = new() { profile = new() { username = "leo" } } };
        Assert.Equal("7", UserProfileManager.GetCurrentLoggedInUserMap()!.data!.profile!.coin);
        stage.As("leo");
        // Now the name in the map fits the player, and the very same object comes back.
        Assert.Same(UserMap.currentUserMapResponse, UserProfileManager.GetCurrentLoggedInUserMap());
    }

    [Fact]
    public void A_playlist_goes_round_until_all_is_done()
    {
        using var stage = new PlayStage();
        UserMap.currentUserMapResponse = GameJson.Read<UserMap.JsonResponsePSM>(
            """{"data":{"system_planet":[{"system_id":"0101","subsystem":[{"subsystem_id":"2","planet":[{"planet_id":"007","name":"Tap Tens"}]}]}]}}""");
        // The ids are numbers here but text with leading zeros in the map. 7 must still find
        // "007", and 101 must find "0101".
        PlaylistJsonResponse.PlaylistGame Game(int id, int done) => new() { id = id, system_id = 101, subsystem_id = 2, is_completed = done };
        DataManager.OnPlaylistAssignedGameSelected(9, [Game(7, 0), Game(8, 1), Game(6, 0)], 0);
        Assert.Equal("Tap Tens", DataManager.GetPlaylistCurrentGameName());
        // Game 8 is done already and is skipped. Game 6 is not in the user map, so its name is
        // empty.
        DataManager.IterateNextPlaylistGame();
        Assert.Equal((6, ""), (DataManager.GetPlaylistCurrentGamePlanetId(), DataManager.GetPlaylistCurrentGameName()));
        DataManager.SetCurrentGameAsCompleted();
        // After the last entry the search starts again at the front, where 7 is still open.
        DataManager.IterateNextPlaylistGame();
        Assert.Equal(7, DataManager.GetPlaylistCurrentGamePlanetId());
        DataManager.SetCurrentGameAsCompleted();
        DataManager.IterateNextPlaylistGame();
        // With all games done there is no current one, and the id is 0.
        Assert.Equal(0, DataManager.GetPlaylistCurrentGamePlanetId());
        // One more step with nothing left must not throw.
        DataManager.IterateNextPlaylistGame();
    }

    [Fact]
    public void The_language_chosen_is_there_again_at_the_next_start()
    {
        using var folder = new TemporaryFolder();
        // This stage is closed at once, so the second one can know the language from the folder.
        using (new PlayStage(dataFolder: folder.Path).Open("Test.Quiet"))
            GameUtilTolv.SetSelectedLanguageCode("zh-CN");
        using var stage = new PlayStage(dataFolder: folder.Path).Open("Test.Quiet");
        new SceneObject("setup").Add<GameSetup>();
        Assert.True(stage.Open("Gallery.AudioSettings").Seconds(1).Shows("音乐"));
    }

    /// <summary>
    /// A name is translated when its words are known in their places, and a number at the end
    /// stays. "Ami Koi" has a known second word but an unknown first one, so the whole name is left
    /// alone.
    /// </summary>
    [Theory]
    [InlineData("Able Abi", "能干的阿比"), InlineData("Brave Koi 2", "勇敢的可伊 2"), InlineData("Anonymous", "无名玩家")]
    [InlineData("Ami Koi", "Ami Koi"), InlineData("Big Ben", "Big Ben"), InlineData("Mia K.", "Mia K."), InlineData("", "")]
    public void Chinese_screens_translate_nicknames_and_leave_typed_names_alone(string name, string shown)
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        Assert.Equal(name, PlayerNames.Shown(name));
        GameUtilTolv.SetSelectedLanguageCode("zh-CN");
        Assert.Equal(shown, PlayerNames.Shown(name));
    }

    [Fact]
    public void Each_nickname_has_a_Chinese_one_of_its_own()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        GameUtilTolv.SetSelectedLanguageCode("zh-CN");
        // A word without a translation still has Latin letters and is not counted, and two words
        // with the same translation count once. Either would make the number too small.
        foreach (var words in new[] { NicknameWords.First, NicknameWords.Second })
            Assert.Equal(words.Count, words.Select(PlayerNames.Word).Distinct().Count(static word => !word.Any(char.IsAsciiLetter)));
    }

    [Fact]
    public void The_first_start_is_told_once()
    {
        using var folder = new TemporaryFolder();
        for (var start = 0; start < 2; start++)
        {
            using var stage = new PlayStage(dataFolder: folder.Path);
            // Reset, so that NORMAL_MODE below can come from GameSetup alone.
            UserProfileManager.currentPlayerLoginMode = UserProfileManager.PlayerLoginMode.NONE;
            new SceneObject("setup").Add<GameSetup>();
            Assert.Equal(UserProfileManager.PlayerLoginMode.NORMAL_MODE, UserProfileManager.currentPlayerLoginMode);
            Assert.True(EncryptedStore.IsOpen);
            var launches = stage.Game.LogEntries.Where(entry => entry.Text.StartsWith("[ Analytics Event ] category: Others, action: launched_app"));
            // On an empty folder two entries begin with this text; on the second start, with the
            // folder already used, there is one.
            Assert.Equal(start == 0 ? 2 : 1, launches.Count());
            Assert.Empty(stage.Errors);
        }
    }
}
