using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Turns shapes in one widget's own units into triangles of the frame.</summary>
public readonly struct Pen
{
    private readonly DrawList list;
    private readonly Matrix3x2 place;
    private readonly float alpha;
    private readonly Area clip;

    internal Pen(DrawList list, Matrix3x2 place, float alpha, Area clip)
    {
        (this.list, this.place, this.alpha, this.clip) = (list, place, alpha, clip);
        Sharpness = MathF.Sqrt(Math.Max(place.M11 * place.M11 + place.M12 * place.M12, place.M21 * place.M21 + place.M22 * place.M22));
    }

    /// <summary>Stage units that one of the widget's units covers.</summary>
    public float Sharpness { get; }

    /// <summary>The widget's units onto the stage.</summary>
    public Matrix3x2 Place => place;

    /// <summary>The same pen for somebody who counts in other units, such as the world's.</summary>
    internal Pen In(Matrix3x2 units) => new(list, units, alpha, clip);

    /// <summary>A picture, or plain colour, over an area. The texture area is in fractions, y down.</summary>
    public void Rectangle(Picture? picture, Area area, Area texture, Color color)
    {
        Use(picture, picture is null ? 1 : area.Width / Math.Max(1, picture.Width * MathF.Abs(texture.Width)));
        var tint = Tint(color);
        list.Quad(
            Corner(area.Left, area.Bottom, texture.Left, texture.Bottom, tint),
            Corner(area.Left, area.Top, texture.Left, texture.Top, tint),
            Corner(area.Right, area.Top, texture.Right, texture.Top, tint),
            Corner(area.Right, area.Bottom, texture.Right, texture.Bottom, tint));
    }

    /// <summary>Stretches the middle and keeps the edges; edges that don't fit shrink together.</summary>
    public void Sliced(Picture picture, Edges border, Area area, Color color)
    {
        var fit = Math.Min(1, Math.Min(
            area.Width / Math.Max(1, border.Left + border.Right),
            area.Height / Math.Max(1, border.Top + border.Bottom)));
        Use(picture, fit);
        var tint = Tint(color);
        Span<float> x = [area.Left, area.Left + border.Left * fit, area.Right - border.Right * fit, area.Right];
        Span<float> y = [area.Bottom, area.Bottom + border.Bottom * fit, area.Top - border.Top * fit, area.Top];
        Span<float> u = [0, border.Left / picture.Width, 1 - border.Right / picture.Width, 1];
        Span<float> v = [1, 1 - border.Bottom / picture.Height, border.Top / picture.Height, 0];
        var first = 0;
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 4; column++)
            {
                var corner = Corner(x[column], y[row], u[column], v[row], tint);
                if (row + column == 0)
                    first = corner;
            }
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var corner = first + row * 4 + column;
                list.Quad(corner, corner + 4, corner + 5, corner + 1);
            }
    }

    public void Tiled(Picture picture, Area area, Color color)
    {
        for (var bottom = area.Bottom; bottom < area.Top; bottom += picture.Height)
            for (var left = area.Left; left < area.Right; left += picture.Width)
            {
                var width = Math.Min(picture.Width, area.Right - left);
                var height = Math.Min(picture.Height, area.Top - bottom);
                Rectangle(picture, new(left, bottom, left + width, bottom + height), new(0, 1, width / picture.Width, 1 - height / picture.Height), color);
            }
    }

    /// <summary>A sector that grows from the top.</summary>
    public void Pie(Picture? picture, Area area, Color color, float amount, bool clockwise)
    {
        if (amount <= 0)
            return;
        Use(picture, picture is null ? 1 : area.Width / Math.Max(1, picture.Width));
        var tint = Tint(color);
        var middle = Corner((area.Left + area.Right) / 2, (area.Bottom + area.Top) / 2, 0.5f, 0.5f, tint);
        // Steps of an eighth put a corner of the fan into each corner of the rectangle.
        var last = -1;
        for (var turn = 0f; ; turn = Math.Min(amount, (MathF.Floor(turn * 8 + 0.001f) + 1) / 8))
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var reach = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            var u = 0.5f + (clockwise ? sin : -sin) * reach;
            var v = 0.5f - cos * reach;
            var corner = Corner(area.Left + area.Width * u, area.Top - area.Height * v, u, v, tint);
            if (last >= 0)
                list.Triangle(middle, last, corner);
            last = corner;
            if (turn >= amount)
                return;
        }
    }

    /// <summary>Free geometry: pick the picture first, then corners, then triangles between their indices.</summary>
    public void Use(Picture? picture, float stretch = 1) => list.Use(picture, picture is null ? 1 : Sharpness * stretch, clip);

    /// <summary>Asks for a picture to be painted, and draws nothing.</summary>
    internal void Announce(Picture picture) => list.Use(picture, 0, clip);

    public int Corner(float x, float y, float u, float v, uint tint) => list.Corner(
        x * place.M11 + y * place.M21 + place.M31,
        x * place.M12 + y * place.M22 + place.M32, u, v, tint);

    /// <summary>The whole picked picture over a turned or slanted rectangle: its middle, and the ways to its right and upper side.</summary>
    public void Slanted(Vector2 middle, Vector2 right, Vector2 up, uint tint)
    {
        var (low, high) = (middle - up, middle + up);
        list.Quad(
            Corner(low.X - right.X, low.Y - right.Y, 0, 1, tint),
            Corner(high.X - right.X, high.Y - right.Y, 0, 0, tint),
            Corner(high.X + right.X, high.Y + right.Y, 1, 0, tint),
            Corner(low.X + right.X, low.Y + right.Y, 1, 1, tint));
    }

    public void Triangle(int a, int b, int c) => list.Triangle(a, b, c);

    public uint Tint(Color color) => (color with { A = color.A * alpha }).ToPremultiplied();
}
