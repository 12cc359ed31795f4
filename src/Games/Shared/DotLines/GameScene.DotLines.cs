using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    private const int DotRing = 17;

    /// <summary>
    /// An area in which lines are drawn. Its dots are placed afterwards, so that they lie over the lines: with <see cref="Dot"/>,
    /// or as pictures of the game's own that are added to its <see cref="Shared.DotLines.dots"/>.
    /// </summary>
    protected DotLines DotLines(string name, float x, float y, int width, int height, Joining joining, Tint? tint = null, int dotSize = 110)
    {
        tint ??= Tint.Orange;
        var lines = Control<DotLines>(name, x, y, width, height);
        (lines.joining, lines.reach) = (joining, Math.Max(56, dotSize * 0.6f));
        using (Inside(lines))
        using (Inside(lines.view = Part<LineView>("lines")))
        {
            lines.view.line = Sprite("line", Look.BarFill(200, 30, tint)).Hidden();
            lines.view.ring = Sprite("ring", Look.Circle(dotSize + 2 * DotRing)).Tinted(tint.Lower).Hidden();
            lines.view.ring.Animated().State("Pop", clip => clip.PopIn(seconds: 0.2f));
        }
        return lines;
    }

    /// <summary>The next dot, at a place that counts from the middle of the area.</summary>
    protected Label Dot(DotLines lines, float x, float y, string caption = "", Tint? tint = null)
    {
        var (look, size) = (Look.Round(tint ?? Tint.Blue), lines.view.ring.Width - 2 * DotRing);
        using (Inside(lines))
        using (Inside(Sprite($"{lines.Name} {lines.dots.Count}", look.Up(size, size), x, y)))
        {
            lines.dots.Add(Here);
            return Text("caption", caption, 0, look.Lift(size, size), look.Letters(size * 0.56f), size - 16);
        }
    }
}
