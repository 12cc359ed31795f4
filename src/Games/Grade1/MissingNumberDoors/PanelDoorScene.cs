using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

[Planet("242", GameBuild.Plain, typeof(GameManager_P242))]
[Planet("245", GameBuild.Plain, typeof(GameManager_P242)), Planet("245", GameBuild.Adaptive, typeof(GameManager_P245_AL))]
sealed class PanelDoorScene : DoorScene<PanelDoorGame>
{
    private const float Dash = 0.9f;

    protected override void BuildShow()
    {
        using (Inside(Game.panel_Game = Group("panel_Game")))
        {
            var wings = Room();
            (Game.door1, Game.door2) = (Slides(wings[0].Parent!, -1), Slides(wings[1].Parent!, 1));
            using (Inside(Sprite("machine", DoorArt.Machine(Cast), MachineOnWall.X, MachineOnWall.Y).Scaled(1 / Near)))
            {
                Image("key", "key", 0, 120, 320);
                Game.plateOnWall = Sprite("plate", DoorArt.Plate(Cast)).Object;
            }
            using (Inside(Panel("figures", 2)))
            {
                Runner(isCarried: Game is GameManager_P242);
                Guard();
            }
            using (Inside(Panel("close-up", 3, 0, -PanelDoorGame.CloseUp)))
            {
                ControlPanel();
                Tiles();
            }
            // While one view is shown, the pictures of the other stay ready.
            Here.PaintAhead(Here);
        }
        if (Game is GameManager_P245_AL)
            RightAnswer();
        else
        {
            Game.tutorialSteps = TutorialSteps(StepWithHand("Tap the missing number. Then press GO!"));
            Game.tutorialSteps.retryStep = StepWithHand("Not quite. Try once more!");
        }
    }

    private static PositionTween Slides(SceneObject half, int side) =>
        Ready(half, new PositionTween { To = new(side * DoorArt.WingWidth, 0, 0) }, DoorTime, Ease.InOut);

    private void Runner(bool isCarried)
    {
        using (Inside(Part<Widget>("track", OnStage(0), HeroY).Scaled(TrackScale)))
        using (Inside(Part<Widget>("spy", isCarried ? Cast.Outside : Cast.AtPanel).Scaled(1 / TrackScale)))
        {
            if (isCarried)
                Ready(Here, new PositionTween { From = Here.LocalPosition }, Dash, Ease.InOut);
            var hero = Actor(Cast.Hero(Mood.Happy));
            Game.spy = Here.Animated().State("Null", clip => clip.On(hero.Way).Alpha((0, 0)))
                .State("Idle", clip => Waits(clip, hero)).Loop()
                .State(DoorGame.Glad, clip => Cheers(clip, hero)).Loop()
                .State(Cast.Run, clip => RunsIn(clip, hero, Dash, isCarried)).Then("Idle")
                .State(Cast.Succeed, clip => Escapes(clip, hero, isCarried ? 0 : JoyTime, Dash, isCarried))
                .State(Cast.Fail, clip => IsStopped(clip, hero, isCarried));
        }
    }

    private void Guard()
    {
        using (Inside(Group("guard")))
        {
            Ready(Here, new PositionTween { From = new(GuardPost, 0), To = new(GuardInTheWay, 0) }, GuardTime, Ease.InOut);
            var guard = Actor(Cast.Guard(Mood.Thinking));
            Game.guard = Here.Animated().State("Idle", clip => Watches(clip, guard)).Loop()
                .State(Cast.GuardComes, clip => Misses(clip, guard, Game is GameManager_P242 ? Dash / 2 : Dash, isCarried: true))
                .State(Cast.GuardCatches, clip => Catches(clip, guard, isCarried: true));
        }
    }

    private void ControlPanel()
    {
        using (Inside(Sprite("control panel", DoorArt.Machine(Cast), 0, MachineY)))
        {
            Game.node_Parent1 = Group("characters");
            using (Inside(Game.node1 = Tile("character", LineY(0), 164).Object))
            {
                var tile = Here.Add<CharacterTile>();
                tile.face = Sprite("face", Look.Rounded(140, 164, 24)).Tinted(Cast.Screen.Shade(0.2f));
                tile.face.Kind = SpriteKind.Sliced;
                tile.label = Text("text", "", 0, 4, Letters.Number with { Size = 140 }, 200, 184);
            }
            Game.node_Parent2 = Line(1);
            Game.answer_label = AnswerDisplay("?");
            Game.submission_Object = Game.answer_label.Object.Parent!;
            Game.controlPanel_Part1 = Sprite("shutter", Look.Rounded(876, 386, 50), 0, 116).Tinted(Cast.Screen).Object;
            Game.controlPanel_Panel = Sprite("plate", DoorArt.Plate(Cast)).Deep(5).Object;
            Ready(Game.controlPanel_Panel, new ScaleTween { From = Vector3.One, To = new(1.06f) }, 0.25f, Ease.BackOut);
            Ready(Game.controlPanel_Panel, new RotationTween { To = new(0, 0, -16) }, 0.5f, Ease.InOut);
            Ready(Game.controlPanel_Panel, new PositionTween { To = new(260, -1750, 0) }, 0.5f, Ease.In);
            (Game.particles_Part1, Game.particles_Part2) = (Sparks(-470), Sparks(470));
        }
    }

    private SceneObject Sparks(float x) => Part<ParticleSystem>("sparks", x).Sparkle(30, 600).Deep(4).Hidden().Object;

    private void Tiles()
    {
        (Game.spy_Arm, Game.answer_HologramBg, Game.answer_HologramBgUI, Game.answer_Parent) = Keypad();
        var template = Tile("tile", 0, DoorArt.KeyHeight);
        Touchable(template);
        using (Inside(Game.answer_Node = template.Object))
        {
            var tile = Here.Add(Game is GameManager_P245_AL ? new AnswerNode_P245_AL() : new AnswerNode_P242());
            (tile.gameManager, tile.ink, tile.face) = (Game, 0x8C00A3, Sprite("face", DoorArt.Key(0, template.Width)));
            tile.label = KeyNumber(NumberY, tile.ink);
            tile.ring = KeyRing(template.Width / 2f);
            tile.idle = KeyIdle(tile.label, tile.face, tile.ring);
        }
        using (Inside(Group("reach", 0, KeysY)))
        using (Inside(Game.spy_Hand = Part<Widget>("hand")))
        {
            var hand = Game.spy_Hand;
            (hand.Width, hand.Height) = (300, 600);
            Ready(Here, new PositionTween { From = new(0, -2000, 0) }, 0.22f, Ease.OutQuart);
            // The hand is aimed to the left of a tile and below it; its fingertip makes up for that.
            Finger(hand.Height / 4 + 50, hand.Width / 2 + template.Height + Game.HandDrop);
        }
    }

    private Widget Tile(string name, float y, int height)
    {
        var tile = Part<Widget>(name, 0, y).Hidden();
        (tile.Width, tile.Height, tile.Pivot) = (DoorArt.KeyWidth, height, new(0, 0.5f));
        return tile;
    }
}
