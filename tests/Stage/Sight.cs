using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>What is on the screen in this frame, in the stage's units: where things lie, and what hides them.</summary>
internal sealed class Sight(RunningGame game)
{
    /// <summary>What is fainter than this is fading, or a ghost: nobody reads it.</summary>
    private const float Readable = 0.5f;

    /// <summary>From this alpha on, a thing hides all that lies behind it.</summary>
    private const float Opaque = 0.85f;

    private const int MaskSide = 24;

    private static readonly ConditionalWeakTable<Picture, byte[]> Masks = [];

    /// <summary>From back to front.</summary>
    private readonly List<Widget> shown = game.Tree.InDrawingOrder().FindAll(widget => widget.Enabled && AlphaOf(widget) >= Readable);

    public Area Stage { get; } = new(-game.StageSize.X / 2, -game.StageSize.Y / 2, game.StageSize.X / 2, game.StageSize.Y / 2);

    /// <summary>Those with letters on the stage, from back to front. What waits beside it is no part of the picture.</summary>
    public IEnumerable<Label> Labels => shown.OfType<Label>().Where(label => !string.IsNullOrWhiteSpace(label.Text) && !Seen(label).IsEmpty);

    /// <summary>Stage units to one of the object's own.</summary>
    public float ScaleOf(SceneObject thing) => Vector2.TransformNormal(Vector2.UnitY, PlaceOf(thing)).Length();

    public Matrix3x2 PlaceOf(SceneObject thing) => FramePainter.Place(thing.World, game.Tree.ViewOf(thing.Layer));

    /// <summary>Around the letters themselves, without the room that a line keeps above and below them.</summary>
    public Area Letters(Label label)
    {
        var (box, layout, spare) = (label.LocalArea, label.Layout, label.ShownFontSize * 0.22f);
        var left = label.Style.Align switch
        {
            TextAlign.Left => box.Left,
            TextAlign.Right => box.Right - layout.Width,
            _ => (box.Left + box.Right - layout.Width) / 2,
        };
        var (right, bottom) = (left + layout.Width, (box.Bottom + box.Top - layout.Height) / 2 + spare);
        var (top, place) = (bottom + layout.Height - 2 * spare, PlaceOf(label.Object));
        Vector2[] corners = [new(left, bottom), new(left, top), new(right, bottom), new(right, top)];
        var onStage = Array.ConvertAll(corners, corner => Vector2.Transform(corner, place));
        var (least, most) = (onStage.Aggregate(Vector2.Min), onStage.Aggregate(Vector2.Max));
        return new(least.X, least.Y, most.X, most.Y);
    }

    /// <summary>The part of its letters that the stage and the label's panel let through.</summary>
    public Area Seen(Label label) => Letters(label).Cut(WindowOf(label));

    public Area WindowOf(Widget widget) => FramePainter.WindowOf(game, widget.Order.Camera, widget.Place.Panel);

    /// <summary>The foremost of what is drawn of an object and its children; null where nothing is.</summary>
    public Widget? FaceOf(SceneObject thing) => shown.FindLast(widget => widget.Object.IsPartOf(thing));

    /// <summary>The picture in front of a widget that hides it at this place.</summary>
    public Sprite? Hiding(Widget widget, Vector2 point) =>
        shown.Skip(shown.IndexOf(widget) + 1).OfType<Sprite>().FirstOrDefault(sprite => IsOpaqueAt(sprite, point));

    private static float AlphaOf(Widget widget) => widget.Object.ShownAlpha * (widget.Object.Widget == widget ? 1 : widget.Alpha);

    private bool IsOpaqueAt(Sprite sprite, Vector2 point)
    {
        var area = sprite.LocalArea;
        if (game.Tree.ToLocal(sprite.Object, point) is not { } local || area.IsEmpty || !area.Contains(local.X, local.Y)
            || !WindowOf(sprite).Contains(point.X, point.Y) || sprite is { Kind: SpriteKind.Filled, FillAmount: < 1 })
            return false;
        if (sprite.Picture is not { } picture)
            return AlphaOf(sprite) >= Opaque;
        // A stretched or repeated picture is taken to be everywhere as it is in its middle.
        var (across, down) = sprite.Kind is SpriteKind.Sliced or SpriteKind.Tiled
            ? (0.5f, 0.5f)
            : ((local.X - area.Left) / area.Width, (area.Top - local.Y) / area.Height);
        return Masks.GetValue(picture, Mask)[Cell(down, sprite.FlipY) * MaskSide + Cell(across, sprite.FlipX)] / 255f * AlphaOf(sprite) >= Opaque;

        static int Cell(float part, bool isFlipped) => Math.Min(MaskSide - 1, (int)((isFlipped ? 1 - part : part) * MaskSide));
    }

    /// <summary>How opaque a picture is, coarsely, row by row.</summary>
    private static byte[] Mask(Picture picture)
    {
        using var small = new SKBitmap(MaskSide, MaskSide);
        using var canvas = new SKCanvas(small);
        canvas.Clear();
        canvas.Scale(MaskSide / picture.Width, MaskSide / picture.Height);
        picture.Paint(canvas);
        return Array.ConvertAll(small.Pixels, pixel => pixel.Alpha);
    }
}
