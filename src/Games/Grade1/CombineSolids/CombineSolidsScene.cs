/*
 * Builds the stage of the solids game and stores its objects, sounds and layouts in the game's
 * public fields. An Inside block makes its object the parent of what is created within it, and
 * Here is that parent. Buttons call back into CombineSolidsGame, which in turn plays animation
 * states by the names given here, so those strings must agree. Both builds share everything up to
 * the lid; then the plain one gets a tutorial and the adaptive one a spoken and pictured set of
 * aids.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.CombineSolids;

[Planet("315", GameBuild.Plain, typeof(P22_GameManager_315)), Planet("315", GameBuild.Adaptive, typeof(P22_GameManager_315_AL))]
sealed partial class CombineSolidsScene : MiniGameScene<CombineSolidsGame>
{
    /// <summary>
    /// Heights on the stage, with y up. The layouts, the pause cover and the particles share
    /// CompositeY, so they stay on one spot if it moves.
    /// </summary>
    private const float CompositeY = 150, LensY = -340, TrayY = -596, GoY = -842;

    protected override void Build(CombineSolidsGame game)
    {
        game.gameTitle = "Combine Solids";
        (game.hologramAudio, game.shapeOnScreenAudio) = (Resources.Sound("power-up"), Resources.Sound("scan"));
        (game.draggingShapeAudio, game.putShapeAudio) = (Resources.Sound("pick-up"), Resources.Sound("snap"));
        (game.missedAudio, game.resetAudio) = (Resources.Sound("bubble"), Resources.Sound("sweep"));
        (game.correctShapeAudio, game.wrongShapeAudio) = (Resources.Sound("magic"), Resources.Sound("power-down"));
        (game.happyAudio, game.booAudio) = (Resources.Sound("cheer"), Resources.Sound("lose"));
        Backdrop(CombineSolidsArt.Workshop);
        Projector(game);
        using (Inside(Group("layouts", 0, CompositeY)))
            game.questionLayouts = [.. SolidLayout.All.Select(layout => Layout(layout.Name, layout))];
        Outcomes(game);
        Controls(game);
        Task("Combine shapes to make new shapes!", 150);
        using (Inside(Panel("in hand", 20)))
            game.draggedShapeScript = DraggedShape();
        game.blackCoverSpriteObject = Lid();
        // The two Planet attributes allow just these two game types; a third one would fail at the
        // cast below unless it derives from either.
        if (game is P22_GameManager_315_AL adaptive)
            BuildAdaptive(adaptive);
        else
            Tutorial((P22_GameManager_315)game);
    }

    private void Projector(CombineSolidsGame game)
    {
        // The lens is drawn at 64 in a picture 200 high, 36 above its middle, so placing the
        // picture 36 lower brings the lens to LensY.
        Sprite("projector", CombineSolidsArt.Projector, 0, LensY - 36);
        Sprite("inventor", Cast.Scientist(Mood.Happy, 330), -410, -275).Animated().State("Stand", clip => clip.Breathe()).Loop();
        game.hologramSpriteObject = Sprite("hologram", CombineSolidsArt.Hologram, 0, LensY);
        // The pivot is the centre of the beam's oval foot, 42 above the lower edge of a picture
        // 940 high. It lies on the lens, and scaling the height from 0 makes the beam rise from
        // there.
        game.hologramSpriteObject.Pivot = new(0.5f, 42 / 940f);
        using (Inside(game.hologramSpriteObject))
        {
            var dust = Part<ParticleSystem>("dust").Sparkle(420, 30).Tinted(0xB8F2FF);
            (dust.Speed, dust.Spread, dust.Lifetime, dust.Size, dust.Rate) = ((90, 220), 40, (1.5f, 3), (16, 40), 6);
        }
    }

    private void Outcomes(CombineSolidsGame game)
    {
        game.purpleCoverObject = Sprite("purple cover", Look.Card(760, 820, Tint.Purple), 0, CompositeY).Hidden().Object;
        game.wrongParticle = Part<ParticleSystem>("smoke", 0, CompositeY).Smoke().Scaled(2.2f).Tinted(0xB0C9B8FF).Hidden().Object;
        // The confetti is a child of the stars, so the game shows and hides both through
        // correctParticle.
        using (Inside(game.correctParticle = Part<ParticleSystem>("stars", 0, CompositeY).StarBurst().Scaled(1.4f).Deep(2).Hidden().Object))
            Part<ParticleSystem>("confetti", 0, -200).Confetti().Deep(2);
        using (Inside(Group("children").Hidden()))
        {
            Child[] children =
            [
                Friend("monster", Cast.Monster, new(455, -235), new(230, -205)),
                Friend("robot", Cast.Robot, new(370, -330), new(-205, -205)),
                Friend("alien", Cast.Alien, new(470, -350), new(0, -230)),
            ];
            // Only Watching loops. The other two play once, and their last keys bring the children
            // back to their seats.
            game.childrenParent = Here.Animated()
                .State("Watching", clip => Array.ForEach(children, child => clip.On(child.Figure).Breathe())).Loop()
                .State("GettingCorrect", clip => ComeForward(clip, children, Mood.Cheering, at => clip.Joy(at, 1.1f, 170)))
                .State("GettingWrong", clip => ComeForward(clip, children, Mood.Sad, at => clip.ShakeNo(at).Droop(at + 0.5f)));
        }
    }

    /// <summary>
    /// Way is the step from the seat to the place in the beam, not a position: the monster's is
    /// (230, -205) - (455, -235) = (-225, 30).
    /// </summary>
    private sealed record Child(Sprite Figure, Func<Mood, float, Picture> Picture, Vector2 Way);

    /// <summary>Watches from beside the projector, and steps into the beam when an answer was given.</summary>
    private Child Friend(string name, Func<Mood, float, Picture> picture, Vector2 seat, Vector2 inTheBeam)
    {
        using (Inside(Group(name, seat.X, seat.Y)))
            return new(Sprite("figure", picture(Mood.Happy, 440), 0, 0, 150).Deep(1), picture, inTheBeam - seat);
    }

    /// <summary>
    /// The parent group walks and grows while the figure inside it shows the feeling, so the two
    /// motions don't overwrite each other. The children leave at 1.5, which is also the last wait
    /// of RunAnimationOfSubmittingAnswer.
    /// </summary>
    private static void ComeForward(AnimationClip clip, Child[] children, Mood mood, Action<float> feel)
    {
        // They make way for the feedback's card.
        const float leaving = 1.5f;
        foreach (var (i, child) in children.Index())
        {
            // The children arrive one after another, at 0.25, 0.31 and 0.37.
            var arrival = 0.25f + i * 0.06f;
            clip.On(child.Figure.Object.Parent!)
                .Offset((0, 0, 0), (arrival, child.Way.X, child.Way.Y), (leaving, child.Way.X, child.Way.Y), (leaving + 0.3f, 0, 0))
                .Scale((0, 1), (arrival, 1.9f), (leaving, 1.9f), (leaving + 0.3f, 1));
            // The clip must be turned to the figure before feel runs, because Joy, ShakeNo and
            // Droop name no target of their own.
            clip.On(child.Figure).Pictures(1, child.Picture(mood, 440));
            feel(arrival);
        }
    }

    private void Controls(CombineSolidsGame game)
    {
        // Four tiles 232 wide stand 252 apart, which leaves gaps of 20 and keeps the outer edges
        // at 494, inside the tray's 520.
        Sprite("tray", Look.Tray(1040, 280), 0, TrayY);
        (game.coneButtonObject, game.cubeButtonObject) = (ShapeButton(game, ShapeType.CONE, -378), ShapeButton(game, ShapeType.CUBE, -126));
        (game.cuboidButtonObject, game.cylinderButtonObject) = (ShapeButton(game, ShapeType.CUBOID, 126), ShapeButton(game, ShapeType.CYLINDER, 378));
        using (Inside(game.resetButtonObject = Group("reset", -400, GoY)))
            IconButton("button", 0, 0, Icon.Replay, 140, Tint.Orange).Calls(game.OnClickResetButton);
        // The outer group is what the game holds and carries the states; the pulse scales the
        // inner one, so it leaves the outer group's own scale alone.
        using (Inside(game.submitButtonObject = Group("submit", 0, GoY)))
        using (Inside(Group("call")))
        {
            Button("button", 0, 0, Look.Go, "GO!", 500, 160).Calls(game.OnClickSubmitButton);
            game.submitButtonObject.Animated().State("Idle").State("Ready", clip => clip.On(Here).Pulse(0, 0.9f, 1.1f)).Loop();
        }
    }

    private SceneObject ShapeButton(CombineSolidsGame game, ShapeType solid, float x)
    {
        var (look, name) = (Look.Tile(Tint.Indigo), CombineSolidsRules.Name(solid));
        var tile = Sprite(name, look.Up(232, 244), x, TrayY);
        Touchable(tile);
        var button = tile.Object;
        // The finger's handlers are passed only the button, so the button itself has to carry its
        // solid.
        button.Add<P22_SlotColliderScript_315>().answerShapeType = solid;
        var finger = button.Add<EventTrigger>();
        finger.Pressed.Add(() => game.OnPressShapeButton(button));
        finger.Dragged.Add(_ => game.OnDragShapeButton(button));
        finger.Released.Add(() => game.OnReleaseOption(button));
        // BuildAdaptive finds the "sample" group by this name for the idle hint, so rename both
        // together.
        using (Inside(button))
        {
            Text("name", name, 0, -74, look.Letters(38), 200, 52);
            using (Inside(Group("sample", 0, 34)))
                Sample(solid, 108);
        }
        return button;
    }

    /// <summary>It closes over the workshop and leaves the bar in sight, with the star that was just won.</summary>
    private ScreenCover Lid()
    {
        var lid = Cover();
        // Depth 30 is above the solid in hand at 20 and the tutorial hand at 15, so the lid covers
        // these too.
        lid.Object.Get<Panel>().Depth = 30;
        // White leaves the picture's own colours as they are. The natural size comes from the
        // picture, so it is taken after the picture is set.
        lid.cover.Tinted(Color.White).Picture = CombineSolidsArt.Lid;
        lid.cover.UseNaturalSize();
        return lid;
    }

    private void Tutorial(P22_GameManager_315 game)
    {
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Drag the correct shape into the slot"),
            TutorialStep("Well done, good luck to you in the upcoming challenges.", CompositeY, game.OnClickContinueGameButton));
        game.tutorialSteps.retryStep = TutorialStep("That's not right. Try again.");
        using (Inside(Panel("tutorial hand", 15)))
        {
            // The offset puts the tip of the drawn finger on the parent's origin, the point that
            // ShowNextMove moves.
            Sprite("hand", Look.Hand(190), 48, -74).Animated().State("Drag", ShowNextMove(game)).Loop();
            game.tutorialSteps.tutorialHighlightList.Add(Here);
        }
    }

    private void BuildAdaptive(P22_GameManager_315_AL game)
    {
        game.numberStatementVO = NumberVoice("numbers", 1, 5);
        game.idleHint = IdleHint(Vector2.Zero, "Drag", ShowNextMove(game), CombineSolidsRules.Solids.Select(solid => game.ButtonOf(solid).Find("sample")!));
        Instruction("Drag a solid into each blue shape, then tap GO!");
        using (AnswerPictures())
        {
            Sprite("screen", Look.Display(760, 580), 0, 4);
            // Made from SolidLayout.All in the same order as questionLayouts, so an index means
            // the same layout in both. "diff1ShapeParent" becomes "answerDiff1ShapeParent".
            using (Inside(Part<Widget>("layouts", 0, 4).Scaled(0.68f)))
                game.answerLayouts = [.. SolidLayout.All.Select(layout => Layout("answerD" + layout.Name[1..], layout))];
        }
    }

    /// <summary>Moves the hand's parent, whose place is the fingertip.</summary>
    private Action<AnimationClip> ShowNextMove(CombineSolidsGame game) => clip =>
    {
        // Kept now, while the hand's group is the current parent; Follow runs later, when Here may
        // be another object.
        var fingertip = Here;
        // The hand presses down by 0.4, travels from 0.5 to 1.4 and lets go by 1.8. It has faded
        // out at 2, before the loop ends at 2.2, so nobody sees it jump back.
        clip.Value(Follow, (0, 0), (0.5f, 0), (1.4f, 1), (2.2f, 1))
            .Scale((0, 1.15f), (0.4f, 0.92f), (1.5f, 0.92f), (1.8f, 1.15f))
            .Alpha((0, 0), (0.2f, 1), (1.7f, 1), (2, 0));

        void Follow(float part)
        {
            // The move is asked for afresh on each call, so the hint keeps up with what the child
            // has placed. When the game isn't open or has no move, the hand keeps its last place.
            // Both points must be in the coordinates of the hand's parent.
            if (game.IsOpen && game.NextMove() is var (from, to))
                fingertip.LocalPosition = new(Vector2.Lerp(from, to, part), 0);
        }
    };
}
