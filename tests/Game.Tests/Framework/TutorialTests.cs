using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

/// <summary>A tutorial of three steps, as games bring it, and an instruction.</summary>
[Template("Test/TutorialAnimation")]
sealed class TutorialAnimationTemplate : GameDesign
{
    protected override void Build()
    {
        using (Inside(Group("tutorial")))
        using (Inside(Group("Animator (Root Component)")))
        {
            var animator = Here.Animated();
            animator.State("Tutorial_Appear", 0.5f).Then("Tutorial_Step_1");
            animator.State("Tutorial_Step_1", 60);
            animator.State("Tutorial_Step_2", 60);
            animator.State("Tutorial_Step_3", 60);
            using (Inside(Group("Grouped Game")))
            using (Inside(Group("GameTutorial (Root)")))
            {
                Text("Label_TutorialUI", "Tutorial", 0, 700, Letters.Title);
                using (Inside(Group("MenuBlock_Game (Root)")))
                using (Inside(Group("MenuBlock (Anim)")))
                    foreach (var (name, x) in new[] { ("Next", 300), ("Replay", 0), ("Exit", -300) })
                        using (Inside(Group($"Button_{name} (Object)", x, -700)))
                            Sprite($"Button_{name} (Sprite)", Look.Dot(140));
            }
        }
        Here.Add<GameTutorialAnimation>();
    }
}

[Template("Test/InstructionAnimation")]
sealed class InstructionAnimationTemplate : GameDesign
{
    protected override void Build()
    {
        var instruction = Here.Add<GameInstructionAnimation>();
        using (Inside(instruction.containerObject = Group("container")))
        using (Inside(instruction.hintAnimatorObject = Panel("animation", 2650).Object.Hidden()))
        {
            instruction.hintAnimator = Here.Animated();
            instruction.hintAnimator.State("Default", 0.1f);
            instruction.hintAnimator.State("TutorialV3_Appear_Base", 1).Then("TutorialV3_Appear_Base", animator => animator.IsSet("Loop")).Then("Default");
            instruction.hintAnimator.State("TutorialV3_Dissapear_Base", 0.3f);
            instruction.closeButton = IconButton("close instruction", 400, 700, Icon.Close);
        }
    }
}

public class TutorialTests
{
    [Fact]
    public void A_tutorial_shows_its_steps_and_its_exit_starts_the_game()
    {
        using var frame = new GameFrame().Open();
        var (stage, ui) = (frame.Stage, UiManager_Tolvik.Instance!);
        var tutorial = Templates.Make<GameTutorialAnimation>("Test/TutorialAnimation", stage.Find("interface"))!;
        tutorial.gameManagerObject = frame.Game.Object;
        ui.SetGameTutorialAnimation(tutorial);

        stage.Tap("yes").Seconds(0.2f);
        Assert.True(tutorial.isPlayingAnimation && !stage.Shows("How much is it?"));
        stage.Seconds(0.5f);
        Assert.Equal(1, tutorial.tutorialIndex);
        stage.Tap("Button_Next (Sprite)").Tap("Button_Next (Sprite)").Frames(3);
        Assert.Equal((3, "Tutorial_Step_3"), (tutorial.tutorialIndex, tutorial.tutorialAnimator!.Current.Name));
        stage.Tap("Button_Replay (Sprite)").Frames(3);
        Assert.Equal("Tutorial_Step_1", tutorial.tutorialAnimator.Current.Name);

        stage.Tap("Button_Exit (Sprite)").Frames(3);
        Assert.Equal(GameStatus.GAME_STARTED, frame.Game.GetCurrentGameStatus());
        Assert.True(stage.Shows("How much is it?") && !stage.Shows("Tutorial"));
    }

    [Fact]
    public void An_instruction_goes_on_until_it_is_closed_and_leads_into_the_game()
    {
        using var frame = new GameFrame().Open();
        var (stage, ui) = (frame.Stage, UiManager_Tolvik.Instance!);
        ui.instructionAnimation = Templates.Make<GameInstructionAnimation>("Test/InstructionAnimation", stage.Find("interface"));
        stage.Frames(2).Tap("yes").Seconds(5);
        Assert.Equal((true, GameStatus.TUTORIAL), (ui.GetIsPlayingInstructionAnimation(), frame.Game.GetCurrentGameStatus()));
        stage.Tap("close instruction").Seconds(0.5f);
        Assert.Equal((false, GameStatus.GAME_STARTED), (ui.GetIsPlayingInstructionAnimation(), frame.Game.GetCurrentGameStatus()));
    }
}
