/*
 * Covers the strips beside a content 1080 units wide with two tinted sprites. FrameTemplate builds
 * the marker points and the sprites and wires them into the behaviour; Start then stretches each
 * sprite from its content marker to its screen marker. The widths are worked out only there, so a
 * later change of the screen's width does not reach them.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>Two frames that fill the room between a narrow content and the screen's edges. Hidden until somebody shows it.</summary>
public sealed class FrameRootScript : Behaviour
{
    private static readonly KeptOne<FrameRootScript> _instance = new(() => Templates.Make<FrameRootScript>("FrameUIRoot")!);

    public SceneObject mostLeftPoint, mostRightPoint, contentLeftPoint, contentRightPoint;
    public Sprite leftFrame, rightFrame;

    public static FrameRootScript Instance => _instance.Value;

    protected override void OnCreated()
    {
        _instance.Keep(this);
        Object.Hide();
    }

    protected override void Start()
    {
        Fill(leftFrame, contentLeftPoint, mostLeftPoint);
        Fill(rightFrame, contentRightPoint, mostRightPoint);
    }

    private static void Fill(Sprite frame, SceneObject inside, SceneObject outside)
    {
        // The frame moves first because its width is measured from where it then stands: an inner
        // point at 540 and an outer one at 960 give 420. The absolute value lets the left side,
        // with negative places, use the same code.
        frame.Object.Position = inside.Position;
        frame.Width = (int)MathF.Abs(outside.X - frame.Object.X);
    }
}

[Template("FrameUIRoot")]
sealed class FrameTemplate : GameDesign
{
    protected override void Build()
    {
        Here.Add<InterfaceRoot>();
        Here.Add<Panel>().Depth = 30000;
        var frames = Here.Add<FrameRootScript>();
        var (content, edge) = (540, Screen.Width / 2);
        (frames.mostLeftPoint, frames.contentLeftPoint) = (Group("MostLeft", -edge), Group("ContentLeft", -content));
        (frames.mostRightPoint, frames.contentRightPoint) = (Group("MostRight", edge), Group("ContentRight", content));
        (frames.leftFrame, frames.rightFrame) = (Frame("Left", 1), Frame("Right", 0));
    }

    private Sprite Frame(string name, float pivot)
    {
        var frame = Sprite(name, Look.Rectangle(8, 8), 0, 0, 8, 1920).Tinted(Tint.Night.Lower);
        // Pivot 1 puts the left frame's right edge on its position, and 0 the right frame's left
        // edge, so both grow away from the content when Fill widens them.
        frame.Pivot = new(pivot, 0.5f);
        return frame;
    }
}
