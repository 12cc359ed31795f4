using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>A child who can't read asks to be shown how to play, and does what the hand does.</summary>
public class TutorialHandTests
{
    [Theory]
    [MemberData(nameof(EveryGameTests.Games), MemberType = typeof(EveryGameTests))]
    public async Task Who_copies_the_hand_gets_into_the_game(string scene)
    {
        await using var open = await OpenGame.Open(scene, level: 1);
        var (way, moves) = (new Playthrough(open.Stage) { WithTutorial = true }, 0);
        for (way.ReachQuestion(); open.Stage.Find<IAsks>() is { IsTutorial: true } game; way.ReachQuestion())
        {
            Assert.True(game.TimesAsked == 1 && moves++ < 30, $"After {moves} moves it was asked {game.TimesAsked} times");
            open.CopyHand();
        }
    }
}
