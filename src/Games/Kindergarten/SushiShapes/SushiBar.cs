using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>What tells the planets apart: the guest and the colours.</summary>
sealed record SushiBar(Cast.Creature Guest, Tint Cloth, Tint Glaze)
{
    private static readonly Color[] Jackets = [0xFFFFFF, 0xFFD04A, 0x5FBCF0, 0xB98CF5, 0x4FD0C0];

    public static SushiBar Of(string planet) => planet switch
    {
        "502" => new(Animals.Cat, Tint.Indigo, Tint.Red),
        "503" => new(Animals.Panda.Wearing(Hat.Party), Tint.Pink, Tint.Indigo),
        "112" => new(Animals.Bear, Tint.Teal, Tint.Red),
        _ => new(Animals.Fox.Wearing(Hat.Cap), Tint.Purple, Tint.Blue),
    };

    /// <summary>Each level has its own jacket.</summary>
    public static Cast.Creature Chef(int level) =>
        (Animals.Penguin with { Name = $"sushi chef {level}", Suit = Jackets[level - 1], Chest = Neckerchief }).Wearing(Hat.Chef);

    public Place Place => new($"sushi bar {Cloth.Name}", 1, land =>
    {
        land.Wall();
        PaperScreen(land);
        Curtain(land);
        // Behind the counter, which goes with the game.
        land.Boards(land.Floor, land.Flooring);
    });

    private static void Neckerchief(SKCanvas canvas)
    {
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Oval(126, 292, 7, 7), 0x3A3A6E);
            canvas.Clay(Brush.Path("M150 256L112 276L108 252Z"), 0xE8404E, 5);
        });
        canvas.Limb("M104 238Q150 262 196 238", 16, 0xE8404E);
        canvas.Clay(Brush.Oval(150, 256, 12, 12), 0xF5606A);
    }

    /// <summary>Across the room, with a round window on the sea.</summary>
    private static void PaperScreen(Land land)
    {
        const float top = 330, bottom = 960, x = 540, y = 610;
        land.Band(top, bottom, 0xFFE9BC, 0xFFD9A0);
        for (var post = 45; post < land.Width; post += 165)
            land.Line($"M{post} {top}V{bottom}", 9, 0xE6B47C);
        for (var rail = top + 130; rail < bottom; rail += 130)
            land.Line($"M0 {rail}H{land.Width}", 9, 0xE6B47C);
        land.Ball(x, y, 186, Land.Wood);
        land.Patterned($"M{x - 168} {y}a168 168 0 1 1 336 0a168 168 0 1 1-336 0Z", land.Pane, () =>
        {
            land.Cloud(x - 60, y - 84, 44, 0xFFFFFF);
            land.Flat($"M{x - 180} {y - 10}q30-26 60 0t60 0t60 0t60 0t60 0t60 0v200h-360Z", 0x8FD3F0);
        });
    }

    private void Curtain(Land land)
    {
        const float top = 150, bottom = 420, wide = 180;
        for (float left = 0; left < land.Width; left += wide)
            land.Box(left + 4, top, left + wide - 4, bottom, Cloth.Upper, radius: 18);
        land.Rod($"M-10 {top + 8}H{land.Width + 10}", 26, Land.Wood);
    }
}
