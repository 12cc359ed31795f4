/*
 * Checks that the buttons a kindergarten game gets from the frame are big enough for small
 * fingers. SmallGame does the least a question game can, and SmallScene builds the frame's parts
 * around it for four builds. SceneCheck then examines the scene of each build and reports what is
 * too small.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Tests.House;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Kindergarten;

public sealed class SmallGame : QuestionGame<ResponseQuestion>
{
    protected override string AnswerText => "";

    protected override bool Judge(ResponseQuestion question) => true;

    /// <summary>
    /// The bare yield break makes this an iterator that ends at once, so a question comes in
    /// without any wait.
    /// </summary>
    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        yield break;
    }
}

/// <summary>A kindergarten game with all that the frame offers, and one button of its own that would do for older children.</summary>
[Planet("9950", GameBuild.Adaptive, typeof(SmallGame)), Planet("9950", GameBuild.Newer, typeof(SmallGame))]
[Planet("9950", GameBuild.Plain, typeof(SmallGame)), Planet("9950", GameBuild.First, typeof(SmallGame))]
sealed class SmallScene : MiniGameScene<SmallGame>
{
    protected override void Build(SmallGame game)
    {
        var example = TapExample("1 + 1 = ?", "2", "2", "3");
        Task("How much is it?");
        Go(game.TrySubmit, () => true);
        Instruction("How much is it?", example);
        HintAnimation("How much is it?", example);
        InstructionAnimation("How much is it?", example);
        TutorialAnimation(("How much is it?", example));
        TutorialTexts(game.TrySubmit);
        WaitingStep("How much is it?");
        WaitingCard("How much is it?");
        StoryCard();
        // This button is meant to be reported. Without it, a check that finds nothing at all would
        // look like a pass.
        IconButton("own", 0, 0, Icon.Plus, 139).Calls(game.TrySubmit);
    }
}

public class FrameSizeTests
{
    /// <summary>
    /// Exactly one finding may speak of size, and it must name the game's own button; a second one
    /// would come from the frame.
    /// </summary>
    [Theory, InlineData("P9950_AL"), InlineData("P9950_Proto"), InlineData("P9950"), InlineData("P9950_First")]
    public void Every_button_of_the_frame_takes_a_small_childs_finger(string scene) =>
        Assert.StartsWith("PanelGame/own:", Assert.Single(SceneCheck.OfScene(scene, typeof(SmallScene)), finding => finding.Contains("too small")));
}
