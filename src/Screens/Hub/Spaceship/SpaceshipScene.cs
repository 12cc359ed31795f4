using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

[Scene(GameSetting.SCENE_OF_COIN_REWARD_SYSTEM)]
sealed partial class SpaceshipScene : ScreenDesign
{
    public const int ShopDepth = 10, MachineDepth = 20, BarDepth = 30, BoardDepth = 40, CoverDepth = 50;

    /// <summary>Where panels wait below the stage.</summary>
    private const float Below = -2000;

    /// <summary>Behind the gangway, before the sky.</summary>
    private const int HaloDepth = -900;

    private Spaceship ship;

    protected override void Build()
    {
        Backdrop(Backdrops.Space());
        SoundManager<SpaceshipSoundController>();
        var system = Part<CoinRewardSystem>("controller");
        (system.uiRootRef, system.narrator) = (Here, Speaker());
        var gangway = Gangway();
        system.spaceshipRef = ship = Part<Spaceship>("ship", 0, -130).Scaled(0.78f);
        ship.gangway = gangway;
        ship.floorDataList = [.. Enumerable.Range(1, ShipItems.Floors).Select(Spaceship.FloorData.Of)];
        ship.spaceshipMoveToPoint = Group("near", 0, -50);
        (ship.floorFocusPoint, ship.floorMoveToPoint) = (Group("focus", 0, ShipArt.GateY), Group("raised", 0, 531));
        using (Inside(ship))
            Ship();
        ZoomArea();
        PriceBar();
        Shop();
        Machine();
        Board();
        Effects();
        using (Inside(Panel("bar", BarDepth)))
        {
            ship.backButton = IconButton("back", -440, 860, Icon.Back, 140).Calls(ship.ClickToClose).Final();
            system.playerCoinLabel = Counter("coins", "", 340, 860, 340, Resources.Picture("coin"), 110);
        }
        Covers(system);
    }

    private void Ship()
    {
        const float top = ShipArt.HullHeight / 2f;
        ship.frameTwoObject = Sprite("halo", Look.Glow(460), 0, 100, 1900, 2100).Tinted(0xA07DB8FF).Deep(HaloDepth).Object;
        var (tail, hull, nose) = (Group("tail", 0, -top), Sprite("hull", ShipArt.Hull).Object, Group("nose", 0, top + 190));
        using (Inside(tail))
        {
            ship.particles = [.. new[] { -230, 0, 230 }.Select(x => Part<ParticleSystem>("flame", x, -130).Flame().Object)];
            Sprite("fins", ShipArt.Tail, 0, 120);
        }
        using (Inside(nose))
        {
            Sprite("cone", ShipArt.Nose, 0, 40);
            OwnZivorero("pilot", 0, -124, 244);
            Sprite("cockpit", ShipArt.Cockpit);
        }
        ship.hiddenObjectsUponFocusingFloor = [tail, hull, nose];
        using var _ = Inside(ship.floorGrid = Group("floors"));
        ship.floorList = [.. Enumerable.Range(1, ShipItems.Floors).Select(Floor)];
    }

    /// <summary>Where the child stands while a gate is near.</summary>
    private SceneObject Gangway()
    {
        var gangway = Group("gangway").Hidden();
        using var _ = Inside(gangway);
        Sprite("wall", ShipArt.Gangway);
        OwnZivorero("passenger", -250, -915, 420);
        return gangway;
    }

    private void ZoomArea()
    {
        ship.zoomInCollider = Blocker("whole ship", 1080, 1700);
        ship.zoomInCollider.Object.Add<EventTrigger>().Calls(ship.ClickToZoomIn);
        using (Inside(ship.zoomInCollider))
            Sprite("hand", Look.Hand(200), 300, -420).Animated().State("Tap", clip => clip.Pulse(0.5f, scale: 0.8f)).Loop();
    }

    private void PriceBar()
    {
        var bar = ship.gateProgressBar = Part<SpaceshipGateProgressBar>("price", 0, Below);
        (bar.moveToPoint, bar.maximumWidth) = (Group("price place", 0, -270), 776);
        using var _ = Inside(bar);
        Card("card", 0, 0, 900, 300);
        Image("coin", "coin", -290, 56, 120);
        Label Paid() => Text("paid", "", 60, 56, Letters.Value with { Size = 100 }, 540);
        (bar.labelText, bar.labelTwoText) = (Paid(), Paid());
        Sprite("channel", Look.Bar(790, 70), 0, -60);
        var fill = Sprite("fill", Look.BarFill(bar.maximumWidth, 56, Tint.Yellow), -bar.maximumWidth / 2f, -60);
        (fill.Pivot, bar.barUiWidget) = (new(0, 0.5f), fill);
    }

    /// <summary>Gives a dial its wheel, which springs back, and the hand that goes round it. Returns what takes its touches.</summary>
    private Collider Dial(SpaceshipDial dial, Sprite wheel)
    {
        dial.rotator = wheel.Object.Add(new RotatingGesture { degreeToIncrease = 1, autoRotatingSpeed = 720 });
        var touches = wheel.Object.Add<EventTrigger>();
        touches.Pressed.Add(dial.rotator.OnBeingPressed);
        touches.Released.Add(dial.rotator.OnBeingReleased);
        dial.turningIndicatorRef = Part<TurningIndicator>("how to turn", wheel.Object.X, wheel.Object.Y);
        dial.turningIndicatorRef.turningIndicatorSpeed = 220;
        using (Inside(dial.turningIndicatorRef))
        {
            Sprite("arrow", Look.Arrow(wheel.Width * 0.36f, wheel.Width * 0.26f, Tint.Green), wheel.Width * 0.3f, wheel.Width * 0.44f).Turned(-32);
            Sprite("hand", Look.Hand(wheel.Width * 0.5f), 0, wheel.Width * 0.2f);
        }
        return wheel.Object.Add(new CircleCollider { Radius = wheel.Width * 0.62f });
    }

    private void Effects()
    {
        ship.effectContainerRef = Panel("effects", ShopDepth + 1).Object;
        ship.itemSwitchingEffect = Part<ParticleSystem>("stars").StarBurst().Hidden().Object;
        using (Inside(ship.giftBoxOpeningEffect = Part<ParticleSystem>("confetti").Confetti().Hidden().Object))
            Part<ParticleSystem>("stars").StarBurst();
    }

    private void Covers(CoinRewardSystem system)
    {
        using (Inside(system.loadingObject = LoadingPage(CoverDepth)))
            Sprite("sky", Backdrops.Space());
        using (Inside(system.processingObject = Panel("processing", CoverDepth).Hidden().Object))
        {
            Blocker("blocker");
            // Most answers come before it is seen.
            Sprite("wheel", ShipArt.Wheel(200)).Animated()
                .State("Wait", clip => clip.Alpha((0, 0), (0.4f, 0), (0.6f, 1))).Then("Spin")
                .State("Spin", clip => clip.Spin(seconds: 1.2f)).Loop();
        }
    }
}
