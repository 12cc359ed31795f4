/*
 * Compares what a frame costs for six builds of the same row of rooms, which differ in the rules
 * that act on rooms out of sight. HubCostScene builds the six hidden under one culling manager,
 * along with a camera that draws them into a window. HUBOptimizeDemo shows all of them for a
 * second, then one at a time, and each switch connects the manager to the rooms of the hub shown.
 * The camera is moved either by a tween or by hand. FrameCost runs beside this on its own and
 * writes averages over 30 frames.
 */
using System.Diagnostics;
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.DevTools.Gestures;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.DevTools.Pages;

/// <summary>The hub's rooms six times, seen through a window by a camera of their own.</summary>
[Tool("Tool.Hub", "Hub, what it costs", "Choose how the hub saves work, and see what a frame costs")]
sealed class HubCostScene : ToolScene
{
    private const int Window = 1040, Height = 570, Middle = 290;

    /// <summary>So far off that a room's whole height fits into the window.</summary>
    private const float Zoom = 1920f / Height;

    protected override void BuildTrial()
    {
        var demo = Part<HUBOptimizeDemo>("demo");
        demo.label = Text("group", "", -250, 640, Letters.Light with { Size = 48, Align = TextAlign.Left, Color = Tint.Yellow.Upper }, 500);
        Part<FrameCost>("clock").label = Text("cost", "", 265, 640, Letters.Light with { Size = 40, Align = TextAlign.Right }, 480);
        Sprite("ground", Look.Rectangle(Window, Height), 0, Middle).Tinted(StationArt.Dark);

        var eye = Part<Camera>("eye");
        (eye.Size, eye.Layers) = (Zoom, ["Rooms"]);
        var (width, height) = (Window / 1080f / 2, Height / 1920f / 2);
        var middle = Middle / 1920f + 0.5f;
        // The viewport is given in parts of a 1080 by 1920 screen, with the window's centre 290
        // above the middle: about 0.02 to 0.98 across and 0.50 to 0.80 upwards.
        eye.Viewport = new(0.5f - width, middle - height, 0.5f + width, middle + height);
        demo.movecam = eye.Object.Add(new MoveCamera { speed = 2 });
        demo.tweenPos = eye.Object.Add<PositionTween>();
        // Half the length of a row of eleven rooms, less half of what the window shows (1040 *
        // 3.37 / 2, about 1752), so that the view stops at the row's ends. The camera lies 290 *
        // 3.37, about 977, below the rooms' centre, which brings them to the window's middle.
        var end = HubDesign.RoomWidth * 5.5f - Window * Zoom / 2;
        (demo.tweenPos.From, demo.tweenPos.To) = (new(-end, -Middle * Zoom, 0), new(end, -Middle * Zoom, 0));
        (demo.tweenPos.Duration, demo.tweenPos.Style, demo.tweenPos.Method) = (16, TweenStyle.PingPong, Ease.InOut);
        eye.At(demo.tweenPos.From.X, demo.tweenPos.From.Y);

        demo.culling = Part<DynamicOcclusionCullingManager>("rooms");
        (demo.culling.mainCamera, demo.culling.AutoFindChildWithDynamicOcclusionCulling) = (eye, true);
        using (Inside(demo.culling))
        {
            // Has to be the name in the camera's Layers, which picks what the window shows.
            Here.Layer = "Rooms";
            // The hub to compare with: without rules its rooms get no culling part, so TurnOn
            // finds nothing to connect.
            demo.originalGroup = Hub("original", null);
            demo.originalGOGroup = Hub("original, objects", static room => room.Add<GameObjectActivateRule>());
            demo.originalSpriteGroup = Hub("original, sprites", static room => room.Add<Sprite2DActivateRule>());
            demo.optimizeGroup = Hub("optimised", Rests);
            demo.optimizeGOGroup = Hub("optimised, objects", static room =>
            {
                Rests(room);
                // Child 0 is the furniture, which Hub puts into the room before it adds the rules.
                // Its children include the scenery, so that is in the list too.
                room.Add<GameObjectGroupActivateRule>().objectsToHide = [.. room.Child(0).Children];
            });
            demo.optimizeSpriteGroup = Hub("optimised, sprites", static room =>
            {
                Rests(room);
                room.Add<Sprite2DActivateRule>().turnOnRate = 1;
            });
        }

        demo.field = Field("Camera speed", "2", InputKind.Number);
        Control("Original", demo.TurnOnOriginalGroup, Look.Orange);
        Control("Original: objects", demo.TurnOnOriginalGOGroup, Look.Orange);
        Control("Original: sprites", demo.TurnOnOriginalSpriteGroup, Look.Orange);
        Control("Optimised", demo.TurnOnOptimizeGroup, Look.Go);
        Control("Optimised: objects", demo.TurnOnOptimizeGOGroup, Look.Go);
        Control("Optimised: sprites", demo.TurnOnOptimizeSpriteGroup, Look.Go);
        Control("Camera alone", demo.ChangeCameraToAuto);
        Control("By hand", demo.ChangeCameraToManual);
        Control("Set speed", demo.SetCamSpeed);
        Control("Left", demo.movecam.moveLeft);
        Control("Stop", demo.movecam.stop);
        Control("Right", demo.movecam.moveRight);
    }

    /// <summary>In the optimised hub nothing moves where nobody looks.</summary>
    private static void Rests(SceneObject room) => room.Add<AnimatorActivateRule>();

    /// <summary>All rooms in a row.</summary>
    /// <param name="addRules">What becomes of a room that the camera doesn't see; without rules nobody asks.</param>
    private SceneObject Hub(string name, Action<SceneObject>? addRules)
    {
        var group = Group(name).Hidden();
        using var _ = Inside(group);
        // Built anew for each hub, since the furniture is moved out of it into that hub's rooms.
        var rooms = new StillRooms();
        BuildAs(rooms);
        foreach (var (i, furniture) in rooms.Furnished.Index())
        {
            // Centres the row on 0: of eleven rooms the first lies at -5 room widths, the sixth at
            // 0 and the last at 5.
            var room = Group($"room {i + 1}", (i - (rooms.Furnished.Length - 1) / 2f) * HubDesign.RoomWidth);
            furniture.SetParent(room, Keep.Local);
            furniture.Show();
            // The scenery becomes the first child and so lies behind the furniture. Rooms up to
            // the hangar get a wall and the later ones a landscape, which relies on Furnished
            // having the order of HubRoom.
            using (Inside(furniture))
                Scenery(isInside: i <= (int)HubRoom.Hangar).SiblingIndex = 0;
            if (addRules is null)
                continue;
            var culling = room.Add<DynamicOcclusionCulling>();
            (culling.width, culling.height, culling.isStatic) = (HubDesign.RoomWidth, 1920, true);
            addRules(room);
        }
        return group;
    }

    /// <summary>A little wider than the room, so that no seam shows.</summary>
    private SceneObject Scenery(bool isInside)
    {
        using var _ = Inside(Group("scenery"));
        (Picture Picture, int Y)[] layers = isInside ? [(StationArt.Wall(), 0)] : [(StationArt.Mountains(), -130), (StationArt.Hills(), -310), (StationArt.Ground(), -650)];
        foreach (var (picture, y) in layers)
            Sprite("layer", picture, 0, y, HubDesign.RoomWidth + 8, (int)picture.Height);
        return Here;
    }

    /// <summary>
    /// Builds the furniture alone and keeps it for Hub to take. Furnished is empty until BuildAs
    /// has run Build.
    /// </summary>
    private sealed class StillRooms : HubScene
    {
        public SceneObject[] Furnished { get; private set; } = [];

        protected override void Build() => Furnished = Furniture();
    }
}

/// <summary>Shows one of six hubs, and moves the camera along it.</summary>
sealed class HUBOptimizeDemo : Behaviour
{
    public Label label;
    public InputField field;
    public SceneObject originalGroup, originalGOGroup, originalSpriteGroup, optimizeGroup, optimizeGOGroup, optimizeSpriteGroup;

    /// <summary>Decides which rooms are out of sight. There is one for all six hubs, and it watches the one that is shown.</summary>
    public DynamicOcclusionCullingManager culling;

    public MoveCamera movecam;
    public PositionTween tweenPos;

    private SceneObject[] Groups => [optimizeGroup, originalGroup, optimizeGOGroup, optimizeSpriteGroup, originalGOGroup, originalSpriteGroup];

    public void TurnOnOriginalGroup() => TurnOn("Original", originalGroup);

    public void TurnOnOriginalGOGroup() => TurnOn("Original-GameObject", originalGOGroup);

    public void TurnOnOriginalSpriteGroup() => TurnOn("Original-Sprite", originalSpriteGroup);

    public void TurnOnOptimizeGroup() => TurnOn("Optimize", optimizeGroup);

    public void TurnOnOptimizeGOGroup() => TurnOn("Optimize-GameObject", optimizeGOGroup);

    public void TurnOnOptimizeSpriteGroup() => TurnOn("Optimize-Sprite", optimizeSpriteGroup);

    /// <summary>
    /// One of the two is on and the other off, as both would move the same camera.
    /// </summary>
    public void ChangeCameraToAuto() => (movecam.Enabled, tweenPos.Enabled) = (false, true);

    public void ChangeCameraToManual() => (movecam.Enabled, tweenPos.Enabled) = (true, false);

    /// <summary>1, where the field holds no number.</summary>
    public void SetCamSpeed() => movecam.speed = float.TryParse(field.Value, CultureInfo.InvariantCulture, out var speed) ? speed : 1;

    protected override void Start() => StartRoutine(Run());

    private IEnumerator<Wait> Run()
    {
        // The hubs were built hidden, so this second is the first time they are active; afterwards
        // TurnOn leaves just one of them on.
        foreach (var group in Groups)
            group.Show();
        yield return 1;
        TurnOnOptimizeGroup();
        ChangeCameraToManual();
    }

    private void TurnOn(string text, SceneObject shown)
    {
        label.Text = text;
        foreach (var group in Groups)
            group.Active = group == shown;
        // Emptied first, or the rooms of the hub shown before would go on being called. Hidden
        // rooms are sought too, because a rule may have switched them off and they must still hear
        // when they come into sight.
        culling.onUpdateCallBack = null;
        foreach (var room in shown.AllInChildren<DynamicOcclusionCulling>(hiddenToo: true))
            culling.onUpdateCallBack += room.onUpdate;
    }
}

/// <summary>Says how long the game works on a frame, with what it hands over to be drawn, and how long the frame lasts.</summary>
sealed class FrameCost : Behaviour
{
    private const int Frames = 30;

    public Label label;

    /// <summary>
    /// Filled only so that the filling can be timed; nothing here reads it.
    /// </summary>
    private readonly DrawList drawing = new();
    private long since, began, work;
    private int count;

    protected override void Start() => StartRoutine(RunMeasuring());

    /// <summary>
    /// The work is counted from this Update on, so whatever ran earlier in the same frame is left
    /// out.
    /// </summary>
    protected override void Update() => began = Stopwatch.GetTimestamp();

    private IEnumerator<Wait> RunMeasuring()
    {
        since = Stopwatch.GetTimestamp();
        while (true)
        {
            yield return Wait.EndOfFrame;
            // Drawn before the clock is read, so that handing over the frame counts as work.
            RunningGame.Current.Draw(drawing);
            var now = Stopwatch.GetTimestamp();
            work += now - began;
            if (++count < Frames)
                continue;
            label.Text = string.Create(CultureInfo.InvariantCulture, $"Work {Milliseconds(work):0.00} of {Milliseconds(now - since):0.0} ms");
            (since, work, count) = (now, 0, 0);
        }
    }

    /// <summary>
    /// Turns the ticks of 30 frames into the mean for one. At 10,000,000 ticks a second, 1,500,000
    /// ticks are 150 ms, which gives 5 ms a frame.
    /// </summary>
    private static double Milliseconds(long ticks) => ticks * 1000.0 / Stopwatch.Frequency / Frames;
}
