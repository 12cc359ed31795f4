using System.Numerics;
using Mirell.CameraExtensions;
using Mirell.TransformExtensions;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gestures;

/// <summary>The camera draws nothing: a frame shows what it would see, so that one also sees what lies outside.</summary>
[Tool("Tool.View", "In view", "Drag ball and box, move the frame: red is in view")]
sealed class ViewScene : ToolScene
{
    private const float Zoom = 0.22f;

    protected override void BuildTrial()
    {
        using (Inside(Group("sky", 0, 240)))
        {
            var ball = Sprite("ball", Look.Circle(170), 150, -130);
            var atStart = Part<AABBTest>("seen at the start");
            var box = Sprite("box", Look.Rounded(210, 150, 30), -330, 150).Turned(20);
            var always = Part<RenderTestVisible>("seen now");
            foreach (var thing in (ReadOnlySpan<Sprite>)[ball, box])
            {
                Touchable(thing);
                thing.Object.Add<DragPiece>();
            }
            var eye = Part<Camera>("eye");
            (eye.Size, eye.Layers) = (Zoom, ["Unseen"]);
            (atStart.anObject, atStart.cam) = (ball.Object, eye);
            (always.sprite, always.firstChild, always.cam) = (box, box.Object, eye);
            using (Inside(eye))
                Sprite("frame", Look.Frame(1080 * Zoom, 1920 * Zoom, Tint.Yellow));
            var mover = eye.Object.Add<MoveCamera>();
            mover.speedField = Field("Speed", "0.2", InputKind.Number);
            Control("Left", mover.moveLeft);
            Control("Right", mover.moveRight);
            Control("Stop", mover.stop, Look.Orange);
            Control("Up", mover.moveUp);
            Control("Down", mover.moveDown);
        }
    }
}

/// <summary>Pans a camera until it is stopped.</summary>
sealed class MoveCamera : Behaviour
{
    /// <summary>World units a second.</summary>
    public float speed = 0.1f;

    public Vector3 move;

    /// <summary>Where it says how fast, each movement asks it.</summary>
    public InputField? speedField;

    public void moveLeft() => Move(-1, 0);

    public void moveRight() => Move(1, 0);

    public void moveUp() => Move(0, 1);

    public void moveDown() => Move(0, -1);

    public void stop() => Move(0, 0);

    protected override void Update() => Object.Position += move * speed * GameClock.FrameTime;

    private void Move(float x, float y)
    {
        move = new(x, y, 0);
        if (speedField is not null)
            speed = ToolScene.Number(speedField);
    }
}

/// <summary>Red while the object lies in what the camera saw at the start, wherever that has gone since.</summary>
sealed class AABBTest : Behaviour
{
    public SceneObject anObject;
    public Camera cam;

    private Sprite sprite;
    private Vector3 start;
    private bool? wasSeen;

    protected override void Start() => (sprite, start) = (anObject.Get<Sprite>(), cam.Object.Position);

    protected override void Update()
    {
        var worldBounds = anObject.TransformBounds(new(Vector3.Zero, new(sprite.Width, sprite.Height, 0)));
        var isSeen = cam.IsVisibleByCamera(worldBounds with { Centre = worldBounds.Centre + cam.Object.Position - start });
        if (wasSeen == isSeen)
            return;
        wasSeen = isSeen;
        sprite.Color = isSeen ? Color.Red : Color.White;
        GameLog.Debug(isSeen ? $"{anObject.Name} has been detected!" : "Nothing has been detected");
    }
}

/// <summary>Red while the camera sees the sprite; it goes on while this behaviour is switched off.</summary>
sealed class RenderTestVisible : Behaviour
{
    public Sprite sprite;
    public SceneObject? firstChild;
    public Camera cam;

    protected override void Start()
    {
        firstChild ??= Object;
        var (low, high) = (cam.FromStage(-Screen.Size / 2), cam.FromStage(Screen.Size / 2));
        foreach (var plane in (ReadOnlySpan<Plane>)[new(Vector3.UnitX, -low.X), new(-Vector3.UnitX, high.X), new(Vector3.UnitY, -low.Y), new(-Vector3.UnitY, high.Y)])
            GameLog.Debug($"Plane: {plane}");
        Coroutiner.StartCoroutine(Check());
    }

    private IEnumerator<Wait> Check()
    {
        GameLog.Debug("Start check");
        while (this.Exists())
        {
            var worldBounds = firstChild!.TransformBounds(new(Vector3.Zero, new(sprite.Width, sprite.Height, 0)));
            sprite.Color = cam.IsVisibleByCamera(worldBounds) ? Color.Red : Color.White;
            yield return Wait.Frame;
        }
    }
}
