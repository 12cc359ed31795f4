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

    private const int ThumbnailSide = 24;

    private static readonly ConditionalWeakTable<Picture, Color[]> Thumbnails = [];

    private readonly List<Widget> drawn = game.Tree.InDrawingOrder().FindAll(widget => widget.Enabled);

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

    /// <summary>
    /// How well a label's letters stand out from what lies behind them, or from their own rim: from 1, where nothing is seen, to
    /// 21, black on white. Of several colours the faintest counts.
    /// </summary>
    public float ContrastOf(Label label)
    {
        const int places = 5;
        var (letters, behind, style) = (Seen(label), drawn[..drawn.IndexOf(label)].OfType<Sprite>().ToArray(), label.Style);
        var ground = Enumerable.Range(1, places)
            .Select(i => ColorOf(behind, new(letters.Left + letters.Width * i / (places + 1), (letters.Bottom + letters.Top) / 2)))
            .OrderBy(color => color.Luminance).ElementAt(places / 2);
        return Inks(label.Layout).Distinct().Min(ink =>
            Math.Max(Contrast(Color.Lerp(ground, ink, AlphaOf(label)), ground), style.Outline > 0 ? Contrast(ink, style.OutlineColor) : 1));
    }

    /// <summary>The foremost of what is drawn of an object and its children; null where nothing is.</summary>
    public Widget? FaceOf(SceneObject thing) => shown.FindLast(widget => widget.Object.IsPartOf(thing));

    /// <summary>The picture in front of a widget that hides it at this place.</summary>
    public Sprite? Hiding(Widget widget, Vector2 point) =>
        shown.Skip(shown.IndexOf(widget) + 1).OfType<Sprite>().FirstOrDefault(sprite => IsOpaqueAt(sprite, point));

    /// <summary>What lies over this place of a label: a stroke, a card, or other letters.</summary>
    public Widget? Over(Label label, Vector2 point) =>
        shown.Skip(shown.IndexOf(label) + 1).FirstOrDefault(widget => widget is Sprite sprite ? IsOpaqueAt(sprite, point)
            : widget is Label front && front.Text != label.Text && !string.IsNullOrWhiteSpace(front.Text) && Seen(front).Contains(point.X, point.Y));

    private static float AlphaOf(Widget widget) => widget.Object.ShownAlpha * (widget.Object.Widget == widget ? 1 : widget.Alpha);

    private static IEnumerable<Color> Inks(TextLayout layout, Color? around = null) =>
        Enumerable.Range(0, layout.Letters.Length).Where(i => layout.Letters[i].Letter is not null).SelectMany(i =>
        {
            var ink = layout.InkOf(i).Color ?? around;
            var terms = layout.Letters[i].Fraction?.Terms ?? [];
            return terms.SelectMany(term => Inks(term.Text, ink)).Append(ink ?? layout.Style.Color);
        });

    private static float Contrast(Color one, Color other)
    {
        var (light, dark) = (Math.Max(one.Luminance, other.Luminance), Math.Min(one.Luminance, other.Luminance));
        return (light + 0.05f) / (dark + 0.05f);
    }

    /// <summary>What these make of a place together, from back to front.</summary>
    private Color ColorOf(IEnumerable<Sprite> sprites, Vector2 point) =>
        sprites.Select(sprite => ColorAt(sprite, point)).Aggregate(game.Background, (below, color) => Color.Lerp(below, color.WithAlpha(1), color.A));

    private bool IsOpaqueAt(Sprite sprite, Vector2 point) => ColorAt(sprite, point).A >= Opaque;

    private Color ColorAt(Sprite sprite, Vector2 point)
    {
        var area = sprite.LocalArea;
        if (game.Tree.ToLocal(sprite.Object, point) is not { } local || area.IsEmpty || !area.Contains(local.X, local.Y)
            || !WindowOf(sprite).Contains(point.X, point.Y) || sprite is { Kind: SpriteKind.Filled, FillAmount: < 1 })
            return Color.Clear;
        var paint = sprite.Color.WithAlpha(AlphaOf(sprite));
        if (sprite.Picture is not { } picture)
            return paint;
        // A stretched or repeated picture is taken to be everywhere as it is in its middle.
        var (across, down) = sprite.Kind is SpriteKind.Sliced or SpriteKind.Tiled
            ? (0.5f, 0.5f)
            : ((local.X - area.Left) / area.Width, (area.Top - local.Y) / area.Height);
        return paint * Thumbnails.GetValue(picture, Thumbnail)[Cell(down, sprite.FlipY) * ThumbnailSide + Cell(across, sprite.FlipX)];

        static int Cell(float part, bool isFlipped) => Math.Min(ThumbnailSide - 1, (int)((isFlipped ? 1 - part : part) * ThumbnailSide));
    }

    /// <summary>A picture's colours, coarsely, row by row.</summary>
    private static Color[] Thumbnail(Picture picture)
    {
        using var small = new SKBitmap(ThumbnailSide, ThumbnailSide);
        using var canvas = new SKCanvas(small);
        canvas.Clear();
        canvas.Scale(ThumbnailSide / picture.Width, ThumbnailSide / picture.Height);
        picture.Paint(canvas);
        return Array.ConvertAll(small.Pixels, pixel => Color.Hex((uint)pixel) with { A = pixel.Alpha / 255f });
    }
}
