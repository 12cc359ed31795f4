using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Art = Tolvik.Games.Grade1.SpyHeights.SpyHeightsArt;

namespace Tolvik.Games.Grade1.SpyHeights;

// What only some builds have: tutorial, story, instruction and the picture of the right answer.
sealed partial class SpyHeightsScene
{
    private void Tutorial(SpyHeightsGame game)
    {
        // The steps say the task themselves.
        TaskVoice?.asksInTutorial = false;
        game.tutorialStepObjectList =
        [
            TutorialStep("Tap the shortest object.").Hidden(),
            TutorialStep("Tap two objects to swap them. Go from short to tall, then tap GO!").Hidden(),
            TutorialStep("Not quite. The shortest one comes first!").Hidden(),
            TutorialStep("Not quite. Try once more!").Hidden(),
        ];
        game.closingCards = [WaitingCard("Well done, agent! Now for the real mission.", pictures: Portrait)];
    }

    private void BuildFirst(GameManager_RivudadiSpy game)
    {
        game.spriteScreenCover.spriteScreenCoverOpacityAdjustRate = 1;
        game.story = WaitingCard(GameManager_RivudadiSpy.stringStoryText, pictures: Portrait);
        using (Inside(game.story))
            WorldBest(y: 600, Letters.Light);
    }

    private void Portrait()
    {
        Sprite("spy", Art.Spy(Mood.Cheering), x: -110, y: 0);
        Image("plans", "scroll", x: 140, y: 0, 200);
    }

    private void BuildAdaptive(GameManager_RivudadiSpyV3 game)
    {
        const float panelScale = 0.84f, panelFoot = -310;
        foreach (var lane in game.lanes)
        {
            var sparks = Part<ParticleSystem>("sparks", lane.X, MarkerY).StarBurst().Scaled(0.4f).Deep(Depth.Marks).Hidden();
            game.listObjectHeightsHighlightParticleSystem.Add(sparks);
        }
        game.panelAnswerDisplay!.restAfterOut = 0.5f;
        Instruction("Tap what the fox needs. Tap two to swap them.", PickAndSwap);
        using var _ = AnswerPictures();
        using var __ = Inside(Group("solved row", 0, panelFoot));
        Here.LocalScale = new(panelScale);
        Sprite("floor", Look.Rounded(width: 900, height: 24, radius: 12), 0, -12).Tinted(Tint.Blue.Upper);
        SightLines(0xB4C4F0);
        game.listAnswerDisplayObject = Things(y: 0);
        game.solvedTrails = [Trail(Direction.Ascend), Trail(Direction.Descend)];

        SceneObject Trail(Direction direction)
        {
            var trail = Sprite("trail", Art.Trail(direction));
            trail.Pivot = new(0.5f, 0);
            return trail.Object;
        }
    }

    /// <summary>A tap picks the shortest. Then two taps swap the first two, and the row is a stair.</summary>
    private Gesture PickAndSwap()
    {
        const float scale = 0.7f, foot = -140, apart = 160, left = -80;
        Sprite("spy", Art.Spy(Mood.Happy), x: -280, foot).Scaled(0.8f).Pivot = new(0.5f, Cast.Soles);
        Stands(height: 2, slot: 2);
        var (one, other) = (Stands(height: 1, slot: 0), Stands(height: 0, slot: 1));
        SceneObject[] swapped = [Stands(height: 0, slot: 0).Hidden(), Stands(height: 1, slot: 1).Hidden()];
        var chosen = Sprite("chosen", Art.Pointer(Tint.Blue), left, y: 200).Hidden().Object;
        var tick = Tick(left + apart, y: 0, size: 84).Hidden().Object;
        var shortest = Wishes(Art.PickWish([SpyHeightsRules.Shortest]));
        var stair = Wishes(Art.OrderWish(Direction.Ascend));
        var pick = Gesture.Tap(other).Shows(tick).Hides(shortest).Shows(stair.Hidden());
        var swap = Gesture.Tap(one).Hides(tick).Shows(chosen).Then(Gesture.Tap(other)).Hides(one, other, chosen).Shows(swapped);
        return ThenGo(pick.Then(swap), 0, -230);

        SceneObject Wishes(Picture wish) => Sprite("wish", wish, x: -262, y: 200).Scaled(0.55f).Object;

        SceneObject Stands(int height, int slot) =>
            Sprite("thing", Art.Thing(0, height), left + slot * apart, foot + Art.HeightOf(height) * scale / 2).Scaled(scale).Object;
    }
}
