using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>A music hall with a great organ, and the organ from inside.</summary>
static class OrganArt
{
    public const int OrganWidth = 820, OrganHeight = 1080, DrumWidth = 620, DrumHeight = 400;

    /// <summary>The desk for the music, from the organ's middle.</summary>
    public const int DeskY = -180;

    private const uint Wood = 0xA65E3A, DarkWood = 0x6E3A36, Gold = 0xF6C04A, Felt = 0xB5304E;

    public static Cast.Creature Professor => Animals.Penguin with
    {
        Name = "organ professor",
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M118 238L150 256L118 274ZM182 238L150 256L182 274Z"), 0xF0455E, 5);
            canvas.Clay(Brush.Oval(150, 256, 10, 10), 0xF0455E, 3);
        },
    };

    public static Place Hall => new("organ hall", 1, land =>
    {
        var floor = land.Floor;
        land.Wall();
        land.Band(0, floor, 0x5A4FA8, 0x8A62B8, 0xE09A78);
        for (var x = 60; x < land.Width; x += 160)
            land.Line($"M{x} 0V{floor}", 6, 0x30FFE6C0);
        foreach (var side in new[] { -1, 1 })
        {
            var edge = land.Width / 2 + side * land.Width / 2;
            var inner = edge - side * 150;
            land.Solid($"M{edge + side * 20} -20H{inner}Q{inner + side * 10} 700 {inner + side * 84} {floor + 70}H{edge + side * 20}Z", Felt);
            for (var fold = 1; fold < 4; fold++)
                land.Line($"M{edge - side * fold * 38} 0V{floor + 40}", 9, 0x40601028);
        }
        land.Boards(floor, 0xD9925A);
        for (var x = 110; x < land.Width; x += 172)
            land.Ball(x, land.Height - 330, 34, 22, 0xFFE08A);
    });

    /// <summary>Planks and pipes, and a red cloth at the foot.</summary>
    public static Place Works => new("inside an organ", 2, land =>
    {
        land.Band(0, land.Height, 0xC98450, 0xA8643F, 0x8A4E3C);
        for (var x = 0; x < land.Width; x += 135)
            land.Line($"M{x} 0V{land.Height}", 6, 0x38402018);
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 3; i++)
            {
                var x = land.Width / 2 + side * (land.Width / 2 - 30 - i * 62);
                land.Rod($"M{x} -40V{1240 - i * 130}", 52, Gold);
            }
        land.Put(170, 1420, 2.1f, () => land.Gear(0xE0A84A));
        land.Put(930, 1530, 2.6f, () => land.Gear(0xD08C4A));
        land.Put(800, 1300, 1.5f, () => land.Gear(0xF0C05A));
    });

    public static Picture Organ => Look.Paint("great organ", OrganWidth, OrganHeight, canvas =>
    {
        const float middle = OrganWidth / 2f;
        int[] heights = [300, 380, 470, 540, 470, 380, 300];
        foreach (var (i, height) in heights.Index())
        {
            var (x, top) = (middle + (i - 3) * 104, 560f - height);
            canvas.Clay(Brush.Rounded(x - 42, top, x + 42, 620, 40), Gold, 12);
            canvas.Clay(Brush.Oval(x, top + height - 90, 20, 34), DarkWood, 3);
        }
        canvas.Clay(Brush.Rounded(20, 560, OrganWidth - 20, 1040, 40), Wood, 18);
        canvas.Clay(Brush.Rounded(2, 530, OrganWidth - 2, 606, 30), Felt, 10);
        canvas.Clay(Brush.Rounded(0, 1010, OrganWidth, 1076, 24), DarkWood, 10);
        canvas.Clay(Brush.Rounded(44, 640, OrganWidth - 44, 800, 34), 0x2B2350, 5);
        for (var key = 0; key < 14; key++)
            canvas.Clay(Brush.Rounded(96 + key * 45, 850, 96 + key * 45 + 41, 950, 8), 0xFFF8EA, 6);
        foreach (var key in new[] { 0, 1, 3, 4, 5, 7, 8, 10, 11, 12 })
            canvas.Clay(Brush.Rounded(124 + key * 45, 850, 124 + key * 45 + 26, 908, 5), 0x2B2350, 4);
    });

    /// <summary>Turns inside the organ, and its pins play the tune.</summary>
    public static Picture Drum => Look.Paint("organ drum", DrumWidth, DrumHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 170, DrumWidth, 230, 20), DarkWood, 8);
        canvas.Clay(Brush.Rounded(50, 4, DrumWidth - 50, DrumHeight - 4, 60), Gold, 20);
        for (var row = 0; row < 6; row++)
            for (var column = 0; column < 9; column++)
                if ((row * 5 + column * 3) % 4 < 2)
                    canvas.Clay(Brush.Oval(104 + column * 52, 52 + row * 58, 13, 13), DarkWood, 3);
    });

    public static Picture Hook => Look.Paint("division hook", 140, 140, canvas =>
    {
        using var ink = Brush.Stroke(Tint.White.Ink, 11);
        canvas.Draw("M58 138Q104 70 58 2H140", ink);
    });
}
