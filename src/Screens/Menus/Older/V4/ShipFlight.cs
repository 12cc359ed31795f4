using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>A ship that flies through the universe towards the finger.</summary>
public sealed class MenuV4_ManagerMain : Behaviour
{
    public enum CameraBehavior { DoNothing, FollowPlayerShip }

    private static readonly Shared<MenuV4_ManagerMain?> Running = new(() => null);

    /// <summary>The ship lies in the universe, which moves the other way to keep it in view.</summary>
    public SceneObject objectUniverse, objectPlayer;

    public CameraBehavior cameraWorldBehavior = CameraBehavior.FollowPlayerShip;
    public bool boolPlayerMove;
    public float floatCameraWorldSpeed = 12, floatPlayerShipRotationLerpRate = 16;
    public float floatPlayerShipMaximumSpeed = 300, floatPlayerShipAccelerationRate = 1000, floatPlayerShipDecelerationRate = 600;
    public float floatPlayerShipCurrentSpeed;

    public static MenuV4_ManagerMain? mManager { get => Running.Value; private set => Running.Value = value; }

    public void PlayerMoveStart() => boolPlayerMove = true;

    public void PlayerMoveEnd() => boolPlayerMove = false;

    protected override void Start() => mManager = this;

    protected override void Update()
    {
        var share = floatCameraWorldSpeed * GameClock.FrameTime;
        if (cameraWorldBehavior == CameraBehavior.FollowPlayerShip)
            objectUniverse.LocalPosition = Kit.Lerp(objectUniverse.LocalPosition, -objectPlayer.LocalPosition, share);
        floatPlayerShipCurrentSpeed = Math.Clamp(floatPlayerShipCurrentSpeed, 0, floatPlayerShipMaximumSpeed);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(objectPlayer.Angle));
        objectPlayer.LocalPosition += new Vector3(-sin, cos, 0) * floatPlayerShipCurrentSpeed * GameClock.FrameTime;
    }

    protected override void PhysicsUpdate()
    {
        var (isHeld, heading) = (Pointer.Held(), Kit.AngleOf(Pointer.Position) - 90);
        floatPlayerShipCurrentSpeed += (isHeld ? floatPlayerShipAccelerationRate : -floatPlayerShipDecelerationRate) * GameClock.FrameTime;
        if (isHeld)
            objectPlayer.Angle = Kit.LerpAngle(objectPlayer.Angle, heading, floatPlayerShipRotationLerpRate * GameClock.FrameTime);
    }
}

/// <summary>What the ship has left far behind comes again ahead of it, so that space is never empty.</summary>
public sealed class EndlessSpace : Behaviour
{
    public const float Span = 2600;

    public SceneObject ship;

    protected override void LateUpdate()
    {
        for (var i = 0; i < Object.ChildCount; i++)
            Object.Child(i).LocalPosition += Span * Vector3.Round((ship.LocalPosition - Object.Child(i).LocalPosition) / Span);
    }
}

[Scene("Gallery.ShipFlight")]
sealed class ShipFlightScene : ScreenDesign
{
    private const int Stars = 150, PlanetsAcross = 3;

    protected override void Build()
    {
        var flight = Part<MenuV4_ManagerMain>("flight");
        Sprite("night", Look.Rectangle(8, 8), 0, 0, 1080, 1920).Tinted(0x171A5C);
        var steering = Blocker("steering").Object.Add<EventTrigger>();
        steering.Pressed.Add(flight.PlayerMoveStart);
        steering.Released.Add(flight.PlayerMoveEnd);
        using (Inside(flight.objectUniverse = Group("universe")))
        {
            var space = Part<EndlessSpace>("space");
            using (Inside(space))
                Scenery();
            using (Inside(space.ship = flight.objectPlayer = Group("ship")))
                Image("rocket", "rocket", 0, 0, 220).Turned(45);
        }
        Text("hint", "Hold a finger where you want to fly", 0, -850, Letters.Light, 1000);
        IconButton("back", -440, 850, Icon.Back, 140)
            .Calls(() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
    }

    private void Scenery()
    {
        const float span = EndlessSpace.Span, cell = span / PlanetsAcross;
        for (var i = 0; i < Stars; i++)
            Sprite("star", Look.Particle(Bit.Spark, 48), GameRandom.Range(0, span), GameRandom.Range(0, span))
                .Scaled(GameRandom.Range(0.3f, 0.9f));
        for (var i = 0; i < PlanetsAcross * PlanetsAcross; i++)
        {
            var (column, row) = (i % PlanetsAcross, i / PlanetsAcross);
            Sprite("planet", Game.Framework.PlanetArt.Of(i + 1, 420), (column + 0.35f + row * 0.2f) * cell, (row + 0.5f) * cell);
        }
    }
}
