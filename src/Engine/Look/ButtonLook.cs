using System.Numerics;
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// How something that a child presses looks in each of its states, at any size. Give it to a button; its writing comes in
/// <see cref="Letters"/> and stands on the face, which lies above the middle by <see cref="Lift"/>.
/// </summary>
public sealed class ButtonLook
{
    private readonly Func<float, float, Slab> cut;
    private readonly Action<SKCanvas, SKRect>? sign;

    internal ButtonLook(string name, Tint tint, Func<float, float, Slab> cut, Action<SKCanvas, SKRect>? sign = null) =>
        (Name, Tint, this.cut, this.sign) = (name, tint, cut, sign);

    public string Name { get; }
    public Tint Tint { get; }

    public Picture Up(float width, float height) => At(width, height, Press.Up);
    public Picture Down(float width, float height) => At(width, height, Press.Down);
    public Picture Off(float width, float height) => At(width, height, Press.Off);

    public Picture At(float width, float height, Press press)
    {
        var slab = cut(width, height);
        return Look.Paint($"{Name} {press}", width, height, canvas =>
        {
            slab.Paint(canvas, width, height, Tint, press);
            var middle = height / 2 - slab.Lift(press);
            var half = (height - slab.Lip) / 2;
            sign?.Invoke(canvas, new(width / 2 - half, middle - half, width / 2 + half, middle + half));
        }, slab.Border);
    }

    /// <summary>Units by which writing and signs stand above the middle of the piece in this state.</summary>
    public float Lift(float width, float height, Press press = Press.Up) => cut(width, height).Lift(press);

    /// <summary>White letters with a rim in the piece's own dark colour.</summary>
    public TextStyle Letters(float size) => new()
    {
        Size = size, Weight = 700, Color = Color.White, Outline = MathF.Round(size * 0.075f, 1), OutlineColor = Tint.Ink,
        ShadowOffset = new Vector2(0, -MathF.Round(size * 0.04f, 1)), ShadowColor = Tint.Ink,
    };
}
