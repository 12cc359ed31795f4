/*
 * Makes two children's profile answers overlap and checks that the static fields of
 * TolvikMulti_Profile end up with the later child's. Mia's answer takes 100 frames and Leo's 200,
 * so hers arrives while his is still awaited.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Multiplayer;
using Tolvik.Screens.Tests.Accounts;

namespace Tolvik.Screens.Tests.Multiplayer;

public class ProfileTests
{
    [Fact]
    public async Task An_answer_that_comes_late_never_shows_the_child_before()
    {
        await using var own = await AccountStage.Start();
        using var stage = own.Open(CustomizeZivoreroScript.Scene);
        WebRequest.AnswerWith(request => !request.Address.EndsWith("multi-player-game/player") ? null
            : request.Headers["X-username"] is var child && child == "mia" ? Player("111", frames: 100) : Player("222", frames: 200));
        foreach (var child in (string[])["mia", "leo"])
        {
            UserProfileManager.SetCurrentLoggedInGameCode(child);
            stage.Open(CustomizeZivoreroScript.Scene);
        }
        // If Mia's answer counted for Leo, this wait would end early and the coins would read 111.
        stage.Until(() => TolvikMulti_Profile.isApiReady);
        Assert.Equal(("leo", "222"), (TolvikMulti_Profile.userId, TolvikMulti_Profile.coins));

        // With four dollar signs only a fourfold brace inserts a value, so the braces of the JSON
        // stay as they are.
        static WebAnswer Player(string coins, int frames) => new(200, $$$$"""
            {"status":"success","data":{"player_status":{"gender":"F","coins":"{{{{coins}}}}","current":["H_Blank","E_Solo","S_Sky","C_Cadet"],"unlocked_items":[]}}}
            """) { Frames = frames };
    }
}
