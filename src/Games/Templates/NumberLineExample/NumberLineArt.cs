using Tolvik.Engine;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>What only this game shows. A brush paints from the upper left corner, y down.</summary>
public static class NumberLineArt
{
    public static Cast.Creature Pilot => Animals.Panda.Wearing(Hat.Captain);

    public static IReadOnlyList<string> Pets { get; } =
        ["penguin", "octopus", "unicorn", "dragon", "frog", "hedgehog", "koala", "owl", "chick"];

    /// <summary>Where the pets hide.</summary>
    public static Picture Hedge => Look.Paint("hedge", 1080, 290, canvas =>
    {
        canvas.Shadow(540, 262, 1300);
        foreach (var (x, top) in new[] { (120, 30), (400, 6), (680, 24), (960, 4) })
            canvas.Clay(Brush.Rounded(x - 170, top, x + 170, 250, 120), 0x4FAE5C, strength: 0.6f);
        foreach (var x in new[] { 0, 260, 540, 820, 1080 })
            canvas.Clay(Brush.Oval(x, 200, 130, 72), 0x72C866, strength: 0.6f);
        foreach (var (x, y) in new[] { (90, 90), (190, 70), (370, 64), (470, 92), (650, 84), (770, 98), (930, 60), (1020, 88) })
        {
            canvas.Clay(Brush.Polygon(x, y, 27, corners: 5, inner: 0.6f, round: 0.5f), 0xFFE3EE, strength: 0.4f);
            canvas.Clay(Brush.Oval(x, y, 8, 8), Tint.Yellow.Upper);
        }
    });
}
