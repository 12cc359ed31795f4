using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Gestures;

[Tool("Tool.Cutting", "Cutting", "Draw straight strokes right across the picture")]
sealed class CuttingScene : ToolScene
{
    protected override void BuildTrial()
    {
        using (Inside(Group("board", 0, 230)))
        {
            var test = Part<TestG6>("test");
            test.obj_Parent = Group("pieces");
            test.obj_Pool = Group("pool");
            using (Inside(Group("template").Hidden()))
            {
                var piece = Sprite("obj", Backdrops.Farm(3).In(Daylight, 800, 720));
                piece.Object.Add<BoxCollider>().Fit(piece);
                test.obj = piece.Object;
            }
            var knife = Sprite("selector", Look.Dot(60)).Deep(1);
            knife.Object.Add<CircleCollider>().Radius = 30;
            knife.Object.Add<TestSelectorScript>();
            test.selector = knife.Object;
            test.leewayField = Field("Leeway", "15", InputKind.Number);
            Control("Set", test.SetLeeway, Look.Go);
            Control("Mirror", test.Mirror);
            Control("Turn over", test.TurnOver);
            Control("Start again", static () => SceneLoader.Reload(), Look.Orange);
        }
    }
}

/// <summary>Cuts a picture into pieces that lie as they did in the whole.</summary>
sealed class TestG6 : Behaviour
{
    public enum SliceDir { Horizontal, Vertical, None }

    private const int Spare = 100;
    private const float UsualLeeway = 15;

    /// <summary>
    /// How crooked a stroke may be: by so much its ends may differ in height, or sideways if it cuts from top to bottom.
    /// </summary>
    public float leeway;

    public SceneObject obj, obj_Parent, obj_Pool, selector;
    public InputField leewayField;

    [NotCopied]
    public SliceDir currSliceDir = SliceDir.None;

    public void SetLeeway() => leeway = ToolScene.Number(leewayField) is > 0 and var given ? given : UsualLeeway;

    /// <summary>Mirrors each piece in its place.</summary>
    public void Mirror()
    {
        foreach (var piece in obj_Parent.AllInChildren<Sprite>())
            piece.FlipX = !piece.FlipX;
    }

    /// <summary>Turns each piece upside down in its place.</summary>
    public void TurnOver()
    {
        foreach (var piece in obj_Parent.AllInChildren<Sprite>())
            piece.FlipY = !piece.FlipY;
    }

    /// <summary>
    /// Cuts a piece in two. The new piece lies below the cut, or left of it. Both ends of the
    /// cut are given in units of the pieces' parent.
    /// </summary>
    public void Slice(SceneObject currChild, Vector3 currChildStartSlice, Vector3 currChildEndSlice)
    {
        var piece = currChild.Get<Sprite>();
        var (start, end, place) = (currChildStartSlice, currChildEndSlice, currChild.LocalPosition);
        var (width, height) = (piece.Width, piece.Height);
        var way = Vector3.Abs(start - end);
        var cut = (start + end) / 2 - place;
        // What remains on each side is a whole unit at least.
        var (left, below) = ((int)MathF.Round(cut.X + width / 2f), (int)MathF.Round(cut.Y + height / 2f));
        if (way.X >= width && way.Y < leeway && below > 0 && below < height)
        {
            currSliceDir = SliceDir.Horizontal;
            GameLog.Debug($"Horizontal slice: {height}");
        }
        else if (way.Y >= height && way.X < leeway && left > 0 && left < width)
        {
            currSliceDir = SliceDir.Vertical;
            GameLog.Debug($"Vertical slice: {width}");
        }
        else
        {
            currSliceDir = SliceDir.None;
            GameLog.Debug($"Not Horizontal or Vertical: {start.X}, {end.X}, {width}");
            return;
        }
        GameLog.Debug($"Relative: {cut}");
        var fresh = (obj_Pool.ChildCount > 0 ? obj_Pool.Child(0) : obj.Copy(obj_Pool)).Get<Sprite>();
        fresh.Object.SetParent(obj_Parent, Keep.Local);
        (fresh.FlipX, fresh.FlipY) = (piece.FlipX, piece.FlipY);
        var whole = piece.Shown;
        if (currSliceDir == SliceDir.Horizontal)
        {
            var (lower, upper) = Split(whole.Bottom, whole.Top, below / (float)height, piece.FlipY);
            GameLog.Debug($"New Height: {lower.To - lower.From}");
            Place(fresh, whole with { Bottom = lower.From, Top = lower.To }, width, below, place - new Vector3(0, (height - below) / 2f, 0));
            Place(piece, whole with { Bottom = upper.From, Top = upper.To }, width, height - below, place + new Vector3(0, below / 2f, 0));
        }
        else
        {
            var (first, second) = Split(whole.Left, whole.Right, left / (float)width, piece.FlipX);
            GameLog.Debug($"New Width: {first.To - first.From}");
            Place(fresh, whole with { Left = first.From, Right = first.To }, left, height, place - new Vector3((width - left) / 2f, 0, 0));
            Place(piece, whole with { Left = second.From, Right = second.To }, width - left, height, place + new Vector3(left / 2f, 0, 0));
        }
    }

    protected override void Start()
    {
        if (leeway <= 0)
            leeway = UsualLeeway;
        selector.Get<TestSelectorScript>().manager = this;
        obj_Pool.Hide();
        while (obj_Pool.ChildCount < Spare)
            obj.Copy(obj_Pool);
        obj_Pool.Child(0).SetParent(obj_Parent, Keep.Local);
    }

    /// <summary>The parts of the picture before and behind the cut; in a mirrored piece its end comes first.</summary>
    private static ((float From, float To) First, (float From, float To) Second) Split(float from, float to, float share, bool isMirrored)
    {
        var cut = from + (to - from) * (isMirrored ? 1 - share : share);
        return isMirrored ? ((cut, to), (from, cut)) : ((from, cut), (cut, to));
    }

    private static void Place(Sprite piece, Area shown, int width, int height, Vector3 place)
    {
        (piece.Shown, piece.Width, piece.Height) = (shown, width, height);
        piece.Object.LocalPosition = place;
        piece.Object.Get<BoxCollider>().Fit(piece);
    }
}

/// <summary>Follows the pointer and tells where it came into a piece and where it left it.</summary>
sealed class TestSelectorScript : Behaviour, IContacted
{
    [NotCopied]
    public TestG6 manager;

    [NotCopied]
    public Vector3 startSlice, endSlice;

    /// <summary>
    /// Where the pointer came into each piece. It comes into the next piece before it leaves
    /// the last one, so one place isn't enough.
    /// </summary>
    private readonly Dictionary<SceneObject, Vector3> entered = [];

    private Vector3 Point => manager.obj_Parent.ToLocal(Object.Position);

    /// <summary>Follows the finger. Without a touch its collider is off, so that lifting the finger ends the stroke.</summary>
    protected override void Update()
    {
        var isHeld = Pointer.Touches.Count > 0 || Pointer.Held();
        Object.Get<CircleCollider>().Enabled = isHeld;
        if (isHeld)
            Object.Position = Pointer.World;
    }

    void IContacted.OnContactBegin(Collider own, Collider other)
    {
        if (!other.Name.Contains("obj"))
            return;
        entered[other.Object] = startSlice = Point;
        GameLog.Debug($"Slice Enter : {startSlice}");
    }

    void IContacted.OnContactEnd(Collider own, Collider other)
    {
        if (!entered.Remove(other.Object, out startSlice))
            return;
        endSlice = Point;
        GameLog.Debug($"Slice Exit : {endSlice}");
        manager.Slice(other.Object, startSlice, endSlice);
        startSlice = endSlice = Vector3.Zero;
    }
}
