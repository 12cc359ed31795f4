using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Desktop.Tests;

/// <summary>A still stage in four flat colours, so that a single pixel tells where things lie. Its button counts and rings.</summary>
[Scene(Upright), Scene(Turned)]
public sealed class TestCard : SceneDesign
{
    public const string Upright = "Test.Card", Turned = "Test.Card.Turned";
    public const int Red = 0xFF0000, Green = 0x00FF00, Blue = 0x0000FF, Yellow = 0xFFFF00, Black = 0, White = 0xFFFFFF;

    /// <summary>Red and green above, blue and yellow below.</summary>
    public static Picture Quarters => Look.Paint("quarters", 200, 200, static canvas =>
    {
        using var paint = new SKPaint();
        foreach (var (colour, x, y) in new[] { (Red, 0, 0), (Green, 100, 0), (Blue, 0, 100), (Yellow, 100, 100) })
        {
            paint.Color = new(0xFF000000 | (uint)colour);
            canvas.DrawRect(x, y, 100, 100, paint);
        }
    });

    public override System.Numerics.Vector2 StageSize => Attribute.Name == Turned ? new(3413, 1920) : new(1080, 1920);

    protected override void Build()
    {
        Sprite("card", Quarters, 0, 0, (int)StageSize.X, (int)StageSize.Y);
        Sprite("waiting", null, StageSize.X / 2 + 300, 0, 590, 600);
        var (count, presses, bell) = (Label("count", "0", 0, 300), 0, Sound("bell"));
        Button("button", 400, -800, Look.Go, "", 150).Calls(() =>
        {
            count.Text = $"{++presses}";
            bell.PlayOneShot(Resources.Sound("great"));
        });
    }
}
