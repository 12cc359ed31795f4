using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>A child who can't read asks to be shown how to play, and does what the hand does.</summary>
public class TutorialHandTests
{
    /// <summary>Their hand leads all the way. In other tutorials it shows how things move, and leaves the answer to the child.</summary>
    private static readonly string[] LeadingHands =
    [
        "P103", "P105", "P105_First", "P109", "P111", "P112", "P112_First", "P114", "P114_First", "P117", "P118", "P119", "P120", "P123",
        "P123_First", "P129", "P129_First", "P131", "P131_First", "P133", "P134", "P138", "P138_First", "P139", "P139_First", "P140",
        "P145", "P145_First", "P146", "P146_First", "P147", "P148", "P149", "P149_First", "P150", "P151", "P151_First", "P152",
        "P152_First", "P157", "P157_First", "P157_Proto", "P165", "P165_First", "P166", "P167", "P168", "P168_First", "P172", "P191",
        "P192", "P194", "P196", "P198", "P200", "P202", "P202_First", "P203", "P203_First", "P205", "P205_First", "P206", "P206_First",
        "P207", "P207_First", "P213", "P213_First", "P215", "P215_First", "P218", "P218_First", "P220", "P221", "P222", "P222_First",
        "P233", "P234", "P235", "P235_First", "P235_Proto", "P241", "P242", "P242_Proto", "P245", "P248", "P250", "P252", "P254", "P264",
        "P264_First", "P269", "P275", "P278", "P280", "P281", "P282", "P283", "P284", "P285", "P286", "P287", "P288", "P289", "P290",
        "P291", "P292", "P293", "P294", "P296", "P299", "P315", "P320", "P501", "P501_First", "P502", "P502_Variant", "P503", "P504",
        "P505",
    ];

    public static TheoryData<string> Tutorials => EveryGameTests.Rows(LeadingHands.Where(Catalog.Scenes.ContainsKey));

    [Theory]
    [MemberData(nameof(Tutorials))]
    public async Task Who_copies_the_hand_gets_into_the_game(string scene)
    {
        await using var open = await OpenGame.Open(scene, level: 1);
        var (way, moves) = (new Playthrough(open.Stage) { WithTutorial = true }, 0);
        for (way.ReachQuestion(); open.Stage.Find<IAsks>() is { IsTutorial: true } game; way.ReachQuestion())
        {
            Assert.True(game.TimesAsked == 1 && moves++ < 30, $"After {moves} moves it was asked {game.TimesAsked} times");
            open.CopyHand();
        }
        Assert.NotEqual(0, moves);
    }
}
