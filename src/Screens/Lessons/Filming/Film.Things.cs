using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

// What stands in a film. Later ones lie in front.
public abstract partial class Film
{
    private const float Stroke = 14;

    /// <summary>Places in a row, about a middle.</summary>
    protected static Vector2[] Row(int count, float x, float y, float apart) => Rows(count, 1, x, y, apart, 0);

    /// <summary>Places in rows, about a middle, in the order of reading.</summary>
    protected static Vector2[] Rows(int columns, int rows, float x, float y, float apart, float down) =>
    [
        .. from row in Enumerable.Range(0, rows)
           from column in Enumerable.Range(0, columns)
           select new Vector2(x + (column - (columns - 1) / 2f) * apart, y - (row - (rows - 1) / 2f) * down),
    ];

    /// <summary>A packed picture.</summary>
    protected Actor Thing(string picture, float x, float y, int size) => Act(Image(picture, picture, x, y, size));

    /// <summary>A painted picture, in its own size.</summary>
    protected Actor Thing(Picture picture, float x, float y) => Act(Sprite(picture.Name, picture, x, y));

    protected Actor[] Things(string picture, Vector2[] places, int size) => [.. places.Select(at => Thing(picture, at.X, at.Y, size))];

    protected Actor[] Things(Picture picture, Vector2[] places) => [.. places.Select(at => Thing(picture, at.X, at.Y))];

    /// <summary>A white card to draw and write on.</summary>
    protected Actor Board(float x, float y, int width, int height) => Act(Card("board", x, y, width, height));

    protected Actor Box(float x, float y, float width, float height, Color color) => Act(Piece(x, y, width, height).Tinted(color));

    protected Actor[] Dots(Vector2[] places, float size, Color color) =>
        [.. places.Select(at => Act(Sprite("dot", DotPicture(size), at.X, at.Y).Tinted(color)))];

    /// <summary>A rectangle as equal pieces, in the order of reading. Let them come over a box, and it is cut.</summary>
    protected Actor[] Cut(float x, float y, float width, float height, int columns, int rows, Color color) =>
        [.. Rows(columns, rows, x, y, width / columns, height / rows).Select(at => Box(at.X, at.Y, width / columns, height / rows, color))];

    /// <summary>Its place is its first point.</summary>
    protected Actor Line(float fromX, float fromY, float toX, float toY, Tint? tint = null)
    {
        var way = new Vector2(toX - fromX, toY - fromY);
        var line = Sprite("line", Look.Line(4 * Stroke, Stroke), fromX, fromY, (int)way.Length(), (int)Stroke);
        line.Pivot = new(0, 0.5f);
        return Act(line.Tinted((tint ?? Tint.Navy).Lower).Turned(Degrees(way)));
    }

    /// <summary>A rounded frame that makes a group of what lies in it.</summary>
    protected Actor Loop(float x, float y, float width, float height, Tint tint) =>
        Thing(Look.Paint($"{tint.Name} loop", width, height, canvas =>
        {
            using var pen = Brush.Stroke(tint.Lower, Stroke);
            var radius = Math.Min(90, Math.Min(width, height) / 2);
            canvas.DrawRoundRect(Stroke, Stroke, width - 2 * Stroke, height - 2 * Stroke, radius, radius, pen);
        }), x, y);

    /// <summary>A curly bracket with a sign at its tip, which points to the right of its way: drawn rightwards, it points down.</summary>
    protected Actor Bracket(float fromX, float fromY, float toX, float toY, string sign, Tint? tint = null)
    {
        var way = new Vector2(toX - fromX, toY - fromY);
        var side = Vector2.Normalize(new(way.Y, -way.X));
        return Together((fromX + toX) / 2, (fromY + toY) / 2, () =>
        {
            Sprite("bracket", BracketPicture(way.Length()), side.X * 40, side.Y * 40).Tinted((tint ?? Tint.Navy).Lower).Turned(Degrees(way));
            var label = Written(sign, 0, 0, 140, tint);
            label.At(side.X * (100 + label.Width / 2f), side.Y * (80 + label.Height / 2f));
        });
    }

    /// <summary>A number or a sign, as it stands; "3/4" is stacked.</summary>
    protected Actor Sign(string sign, float x, float y, float size = 220, Tint? tint = null) => Act(Written(sign, x, y, size, tint));

    /// <summary>A word or two, in the language chosen.</summary>
    protected Actor Words(string term, float x, float y, float size = 130, Tint? tint = null) => Act(Label(term, term, x, y, Ink(size, tint)));

    /// <summary>Writes a sum around this place. Each term between two spaces is an actor of its own.</summary>
    /// <param name="tints">Of the numbers, in their order; the rest is dark blue.</param>
    protected Actor[] Sum(string sum, float x, float y, float size = 220, params Tint[] tints)
    {
        var left = new Queue<Tint>(tints);
        Label[] terms = [.. sum.Split(' ').Select(term => Written(term, 0, y, size, term.Any(char.IsDigit) && left.Count > 0 ? left.Dequeue() : null))];
        var gap = size * 0.3f;
        var edge = x - (terms.Sum(term => term.Width + gap) - gap) / 2;
        foreach (var term in terms)
        {
            term.At(edge + term.Width / 2f, y);
            edge += term.Width + gap;
        }
        return [.. terms.Select(Act)];
    }

    /// <summary>
    /// Makes one actor of all that is placed inside, counted from its middle. The parts come
    /// with it, and can still act by themselves.
    /// </summary>
    protected Actor Together(float x, float y, Action place)
    {
        var whole = Act(Part<Widget>("together", x, y));
        using (Inside(whole.Face))
            place();
        return whole;
    }

    /// <summary>Makes an actor of any picture or label that was just placed.</summary>
    protected Actor Act(Widget face) => new(reel, face, isShown: face.Object.Parent != reel.Object);

    private static float Degrees(Vector2 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));

    /// <summary>The white rim lets it stand on a board and on the backdrop alike.</summary>
    private static TextStyle Ink(float size, Tint? tint) =>
        Letters.Heading with { Size = size, Color = (tint ?? Tint.Navy).Ink, Outline = MathF.Round(size * 0.06f), OutlineColor = Color.White };

    private Label Written(string sign, float x, float y, float size, Tint? tint)
    {
        var label = Label(sign, "", x, y, Ink(size, tint));
        label.Text = Fraction().Replace(sign, "[frac]$1[over]$2[/frac]");
        return label;
    }

    private Sprite Piece(float x, float y, float width, float height) => Sprite("box", Look.Paint("film box", 48, 48, canvas =>
        Outlined(canvas, Brush.Rounded(3, 3, 45, 45, 8)), Edges.All(16)), x, y, (int)MathF.Round(width), (int)MathF.Round(height));

    private static Picture DotPicture(float size) =>
        Look.Paint("film dot", size, size, canvas => Outlined(canvas, Brush.Oval(size / 2, size / 2, size / 2 - 4, size / 2 - 4)));

    /// <summary>White with a grey edge: tinted, the edge is the colour's own shade.</summary>
    private static void Outlined(SKCanvas canvas, SKPath shape)
    {
        using (shape)
        {
            using var fill = Brush.Fill(Color.White);
            using var pen = Brush.Stroke(0x9090A8, 6);
            canvas.DrawPath(shape, fill);
            canvas.DrawPath(shape, pen);
        }
    }

    private static Picture BracketPicture(float length) => Look.Paint("film bracket", length, 80, canvas =>
    {
        using var pen = Brush.Stroke(Color.White, Stroke);
        var middle = (int)length / 2;
        canvas.BothSides(() => canvas.Draw($"M8 8Q8 40 40 40H{middle - 32}Q{middle} 40 {middle} 72", pen), middle);
    });

    [GeneratedRegex(@"([0-9?]+)/([0-9?]+)")]
    private static partial Regex Fraction();
}
