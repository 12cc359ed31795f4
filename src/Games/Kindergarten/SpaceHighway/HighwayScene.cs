using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.UiKit.Hero;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

[Planet("288", GameBuild.Adaptive, typeof(GameManager_SpaceHighway_Proto), "P07_SpaceHighway_288_AL")]
[Planet("288", GameBuild.Plain, typeof(GameManager_SpaceHighway))]
sealed partial class HighwayScene : GameScene<HighwayGame>
{
    private const int TaskHeight = 150, WheelY = -485, IconX = 405, PatrolHeight = 430;

    private static readonly Vector3 OnDuty = new(0, -10, 0), OutOfTheWay = new(370, -690, 0);

    protected override void Build(HighwayGame game)
    {
        (game.backgroundMusicClip, game.totalGameTime) = (Resources.Sound("music/space"), 300);
        (game.clipWhistle, game.clipCrash) = (Resources.Sound("whistle"), Resources.Sound("ship-bump"));
        var sky = Backdrop(Backdrops.Space(4));
        Highway(game);
        game.signpost = Signpost();
        Console(game);
        Patrol(game);
        (game.labelCurrentQuestion, game.narrator) = (Task("", TaskHeight), Narrator);
        TaskVoice?.says = () => game.QuestionLines;
        TaskVoice?.mayRepeat = () => game is { IsOpen: true, IsBetweenSteps: false };
        // It pops up over the task.
        using (Inside(PopsIn(Card("solved card", 0, 756 - TaskHeight / 2, 1000, TaskHeight)).Hidden()))
            game.solvedCard = SentenceInOneLine();
        game.cover = Cover();
        // Hints and banners are shown over it, so it is the sky with its planet and not black.
        var cover = game.cover.cover;
        (cover.Picture, cover.Color, cover.Width, cover.Height) = (sky.Picture, Color.White, sky.Width, sky.Height);
        using (Inside(cover))
            game.planetOnCover = Sprite("planet", HighwayArt.Planet(1), 0, Road.Middle);
        // It taps no line: a child would take it for the answer.
        game.idleHint = IdleHint(() =>
        {
            var turning = Gesture.Choose(game.wheel.lines);
            return (game.hasOrganizedShips ? turning : Gesture.Tap(game.whistle).Then(turning)).Until(game.go);
        }, inTutorial: true);
        if (game is GameManager_SpaceHighway_Proto adaptive)
            Coaching(adaptive);
        else
            Tutorial(game);
    }

    private static Tween Slides(SceneObject thing, Vector3 from, Vector3 to, float seconds)
    {
        thing.LocalPosition = from;
        return thing.Add(new PositionTween
        {
            From = from, To = to, Duration = seconds, Method = Ease.InOut, FollowsGameTime = true, Enabled = false,
        });
    }

    private void Highway(HighwayGame game)
    {
        Sprite("deck", HighwayArt.Deck, 0, Road.Middle);
        game.planet = Sprite("planet", HighwayArt.Planet(1), 0, Road.Middle);
        var traffic = game.traffic = Part<Traffic>("traffic");
        traffic.lanes = Sprite("lanes", HighwayArt.Lanes(Road.For(1).Lanes), 0, Road.Middle);
        traffic.objectVehicleParent = Group("ships");
        var ship = traffic.prefabVehicle = Part<Ship>("ship").Hidden();
        ship.body = ship.Object.Add(new Body { GravityScale = 0, Mass = 22, Bounce = 0.7f, SpinDamping = 1 });
        ship.bumper = ship.Object.Add(new BoxCollider { Size = new(130, 60), IsTrigger = false, Enabled = false });
        using var _ = Inside(ship);
        ship.hull = Sprite("hull", ShipArt.Ship(1, ShipColor.Blue));
        ship.stars = Part<ParticleSystem>("stars").StarBurst().Scaled(0.3f).Hidden().Object;
    }

    private void Patrol(HighwayGame game)
    {
        using (Inside(Part<Widget>("gauge").Faded(0)))
        {
            var gauge = game.gauge = Here.Add<RowGauge>();
            gauge.tweenPositionOrganizeTimer = Slides(Here, new(0, 680, 0), new(0, 505, 0), 0.4f);
            Sprite("case", Look.Rounded(350, 76, 38)).Tinted(Tint.Night.Lower);
            Sprite("whistle", HighwayArt.WhistleSign, -128, 2).Scaled(0.55f);
            gauge.spriteOrganizeTimerGauge = Sprite("fill", Look.Rounded(240, 44, 22), 38, 0).Filled(FillKind.Right);
        }
        using var _ = Inside(Group("patrol"));
        game.tweenPositionCharacterPatrol = Slides(Here, OnDuty, OutOfTheWay, 0.7f);
        using var __ = Inside(Group("hovering"));
        Here.Animated().State("Hover", clip => clip.Hover(3, 10)).Loop();
        Sprite("disc", HighwayArt.Disc, 0, -40);
        game.patrol = Hero(HighwayArt.Panda, 0, 0, PatrolHeight);
        var blowing = HighwayArt.WhistlingPanda.Feeling(Mood.Cheering, PatrolHeight);
        var startled = HighwayArt.Panda.Feeling(Mood.Surprised, PatrolHeight);
        game.patrol.figure
            .State(HighwayGame.Whistling, 0.8f, clip => clip.Pictures(1, blowing).Pulse(0.2f, 0.4f, 1.08f)).Then(Waiting)
            .State(HighwayGame.Aghast, 2.4f, clip => clip.Pictures(1, startled).Jump(30, 0, 0.25f).Wobble(0.2f, 1.4f, 5)).Then(Waiting);
        using (Inside(game.whistle = Sprite("whistle", Look.Round(Tint.Orange).Up(140, 140), 0, -110).Object))
            Sprite("sign", HighwayArt.WhistleSign, -2, 10).Scaled(0.85f);
        using (Inside(Group("officer", 0, 125)))
            Blocker("tap", 300, 610).Object.Add<Button>().Calls(game.TapCharacterOrganizeShips);
    }

    /// <summary>The wheel between the two ships to count, and GO.</summary>
    private void Console(HighwayGame game)
    {
        using var _ = Inside(Group("console"));
        game.tweenInterfaceAnswer = Slides(Here, new(0, -720, 0), default, 0.4f);
        var adaptive = game as GameManager_SpaceHighway_Proto;
        game.spriteDisplayShipIconLeft = ShipIcon(Traffic.Left, adaptive is null ? null : adaptive.OnClickLeftSpaceshipAudio);
        game.spriteDisplayShipIconRight = ShipIcon(Traffic.Right, adaptive is null ? null : adaptive.OnClickRightSpaceshipAudio);
        game.verdictY = WheelY + WheelHeight / 2 + VerdictCard.Depth;
        var wheel = game.wheel = Control<SignWheel>("wheel", 0, WheelY, WheelWidth, WheelHeight);
        using (Inside(wheel))
            (wheel.rows, wheel.window, wheel.lines) = WheelFace();
        wheel.wraps = true;
        wheel.SetRange(0, Relations.All.Count - 1);
        wheel.Calls(game.OnWheelChanged).Released.Add(game.SayChoice);
        OnlyWhileOpen(game, wheel);
        game.go = Go(game.TapButtonSubmit, () => wheel.HasChoice);
        ShinesOnceChosen(wheel.window, game.go);
        Beckons(wheel.rows, () => game.go.State == GoState.Quiet);
    }

    private Sprite ShipIcon(int side, Action? speak)
    {
        const int size = 200;
        var (name, x) = (side == Traffic.Left ? "left ship" : "right ship", side * IconX);
        var look = Look.Tile(Tint.White);
        using var _ = Inside(speak is null
            ? Sprite(name, look.Up(size, size), x, WheelY).Object
            : Button(name, x, WheelY, look, "", size, size).Calls(speak).Object);
        var icon = Sprite("icon", ShipArt.Ship(1, ShipColor.Blue), 0, speak is null ? 10 : 30).Scaled(0.76f);
        icon.FlipX = side == Traffic.Right;
        if (speak is not null)
            Sprite("speaker", Look.Sign(Icon.Sound, 56), 0, -48).Tinted(Tint.Orange.Lower);
        return icon;
    }
}
