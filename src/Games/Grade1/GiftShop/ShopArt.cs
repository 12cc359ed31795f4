using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The shop, its counter with the shelves below, the boxes, and who meets there.</summary>
static class ShopArt
{
    /// <summary>On the stage: the counter's far edge, the middle of the shelves, and where a customer carries a box.</summary>
    public const int CounterTop = 190, ShelvesY = -405, ArmsY = 190;

    public const int ShelvesWidth = 1000, ShelvesHeight = 556, NicheWidth = 308, NicheHeight = 256;

    private const int Width = 1080, Columns = 3, Gap = 24;

    private static readonly Color Wood = 0xF2C088, Teal = 0x35B5B0, Cream = 0xFFF6E6, Gold = 0xFFC94A, Red = 0xF2586B, Ink = 0x4A4670;

    public static Cast.Creature Keeper => Animals.Bear with
    {
        Name = "gift shop bear",
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M116 250H184L204 350Q150 366 96 350Z"), Teal);
            canvas.BothSides(() => canvas.Clay(Brush.Path("M150 254L114 236V276Z"), Red));
            canvas.Clay(Brush.Oval(150, 255, 10, 10), Red);
        },
    };

    public static IReadOnlyList<Cast.Creature> GrownUps { get; } =
        [Animals.Lion, Animals.Elephant.Wearing(Hat.Straw), Animals.Fox.Wearing(Hat.Explorer), Animals.Panda.Wearing(Hat.Bobble)];

    public static IReadOnlyList<Cast.Creature> Children { get; } = [Animals.Pig.Wearing(Hat.Cap), Animals.Monkey];

    /// <summary>Without wares on the wall: they would look like gifts to choose.</summary>
    public static Place Room => new("gift shop", 1, land =>
    {
        land.Wall();
        land.Wallpaper();
        land.Boards(land.Floor, land.Flooring);
        land.Lamp(land.Width / 2, 500, land.Lit(land.Accent));
        land.Awning(0, -20, land.Width, 215, 9, land.Accent.Shade(0.25f));
    });

    /// <summary>From the middle of the shelves.</summary>
    public static Vector2 Niche(int index) =>
        new((index % Columns - 1) * (NicheWidth + Gap), (0.5f - index / Columns) * (NicheHeight + Gap));

    /// <summary>Its middle is at <see cref="ShelvesY"/>. The till and the wrapping paper stand on it.</summary>
    public static Picture Counter => Look.Paint("gift counter", Width, 1240, canvas =>
    {
        const int top = ShelvesY - CounterTop;
        canvas.Translate(Width / 2f, 620);
        canvas.Clay(Brush.Rounded(-600, -310, 600, 300, 10), Teal, 12);
        canvas.Clay(Brush.Rounded(-600, top, 600, -300, 10), Wood, 14);
        using (var grain = Brush.Stroke(0x30A0602A, 4))
            canvas.Draw("M-540-520H540M-540-440H540M-540-364H540", grain);
        canvas.Clay(Brush.Rounded(-600, -316, 600, -284, 10), Wood.Shade(-0.18f), 8);
        foreach (var niche in Enumerable.Range(0, GiftRules.GiftsOnShelves).Select(Niche))
            PaintNiche(canvas, niche.X, -niche.Y);
        PaintTill(canvas);
        PaintWrapping(canvas);
    });

    public static Picture Blind => Look.Paint("shelf blind", ShelvesWidth, ShelvesHeight, canvas =>
    {
        const int stripe = 100;
        for (var x = 0; x < ShelvesWidth; x += stripe)
            canvas.Clay(Brush.Rounded(x, -60, x + stripe, ShelvesHeight, 30), x / stripe % 2 == 0 ? Cream : 0xFFAE5C, 10);
    });

    /// <summary>The inside, behind the gift.</summary>
    public static Picture BoxBack(Tint tint) => Look.Paint($"open box {tint.Name}", 320, 240, canvas =>
    {
        canvas.Translate(160, 120);
        canvas.Shadow(0, 96, 300);
        canvas.Clay(Brush.Path("M-126-26L-100-66H100L126-26Z"), tint.Lip, 8);
    });

    public static Picture BoxFront(Tint tint) => Look.Paint($"box front {tint.Name}", 320, 240, canvas =>
    {
        canvas.Translate(160, 120);
        canvas.Clay(Brush.Rounded(-128, -30, 128, 98, 14), tint.Lower, 12);
        using var dots = Brush.Stroke(0xB0FFFFFF, 17);
        canvas.Draw("M-96 2h1M-58 34h1M-96 68h1M96 2h1M58 34h1M96 68h1", dots);
        canvas.Clay(Brush.Rounded(-22, -30, 22, 98, 3), Gold, 6);
    });

    public static Picture Lid(Tint tint) => Look.Paint($"box lid {tint.Name}", 320, 260, canvas =>
    {
        canvas.Translate(160, 130);
        canvas.BothSides(() => canvas.Limb("M0-38C-30-130-130-96-64-46Z", 22, Gold), middle: 0);
        canvas.Clay(Brush.Rounded(-142, -36, 142, 28, 16), tint.Upper, 10);
        canvas.Clay(Brush.Rounded(-22, -36, 22, 28, 3), Gold, 6);
        canvas.Clay(Brush.Oval(0, -44, 25, 21), Gold);
    });

    private static void PaintNiche(SKCanvas canvas, float x, float y)
    {
        var room = SKRect.Create(x - NicheWidth / 2f, y - NicheHeight / 2f, NicheWidth, NicheHeight);
        using var light = Brush.Vertical(room.Top, room.Bottom, 0xFFE6BC, 0xFFFDF6, 0xFFF8E8);
        using var rim = Brush.Stroke(Teal.Shade(-0.3f), 6);
        canvas.DrawRoundRect(room, 40, 40, light);
        canvas.DrawRoundRect(room, 40, 40, rim);
    }

    private static void PaintTill(SKCanvas canvas)
    {
        canvas.Shadow(432, -374, 230);
        canvas.Clay(Brush.Rounded(400, -580, 510, -516, 14), Ink);
        canvas.Clay(Brush.Rounded(412, -570, 498, -536, 8), 0xC8F4E8, 4);
        canvas.Clay(Brush.Path("M366-522H506L524-420H344Z"), Red, 12);
        canvas.Clay(Brush.Rounded(336, -426, 530, -368, 14), Red.Shade(-0.15f), 8);
        canvas.Clay(Brush.Oval(433, -397, 13, 13), Gold);
        using var keys = Brush.Stroke(Cream, 22);
        canvas.Draw("M396-492h1m38 0h1m38 0h1M388-456h1m45 0h1m45 0h1", keys);
    }

    private static void PaintWrapping(SKCanvas canvas)
    {
        canvas.Shadow(-436, -378, 200);
        canvas.Limb("M-494-548L-462-430", 40, 0xB88CF5);
        canvas.Limb("M-384-536L-412-430", 40, Red);
        canvas.Limb("M-440-566L-436-430", 40, Gold);
        canvas.Clay(Brush.Path("M-514-460H-358L-374-378Q-436-360-498-378Z"), Cream, 12);
        canvas.Limb("M-506-428Q-436-414-366-428", 14, Teal);
    }
}
