using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ControlPanel;

static partial class PanelArt
{
    public const int DoorWidth = 760, DoorHeight = 930, WingWidth = 300, WingHeight = 800, GuardWidth = 340, GuardHeight = 366;

    private static readonly Color Suit = 0x3F4A86;

    /// <summary>In a dinner jacket, as secret agents are.</summary>
    public static Cast.Creature Spy => Animals.Frog with
    {
        Name = "frog agent",
        Suit = Suit,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M116 246H184L150 340Z"), 0xFFFFFF, 4);
            canvas.BothSides(() => canvas.Clay(Brush.Path("M150 262L116 244V280Z"), 0xF2584A, 4));
            canvas.Clay(Brush.Oval(150, 262, 9, 9), 0xF2584A);
        },
    };

    public static Place Palace => new("palace corridor", 4, land =>
    {
        land.Wall();
        land.Wallpaper();
        foreach (var side in Enum.GetValues<Side>())
            using (land.At(side, 70, -470))
                land.Window();
        land.Wainscot(170, Land.Cream);
        land.Chequers(land.Flooring, 0x58FFFFFF);
        using (land.At(Side.One, land.Width / 2))
            land.Flat($"M-190 0H190L330 {land.Height}H-330Z", 0xD9655F);
        land.Corners(land.PotPlant, land.PotPlant, 1);
    });

    public static Picture Frame => Look.Paint("palace door frame", DoorWidth, DoorHeight, canvas =>
    {
        const string arch = "M50 926V300Q50 60 380 60Q710 60 710 300V926";
        canvas.Limb(arch, 76, 0xFFF0D6);
        canvas.Limb(arch, 22, Gold);
        canvas.Clay(Brush.Polygon(380, 54, 52, 5, 0.5f), Gold, 8);
    }, sharpest: 1);

    /// <summary>The treasury, full of light.</summary>
    public static Picture Beyond => Look.Paint("treasury", 640, 850, canvas =>
    {
        using var arch = Brush.Path("M0 850V226Q0 10 320 10Q640 10 640 226V850Z");
        using var light = Brush.Radial(320, 470, 520, 0xFFFBE0, 0xFFE08A, 0xE9A44C);
        canvas.DrawPath(arch, light);
        canvas.Clay(Brush.Rounded(190, 560, 450, 600, 14), 0xFFF6E6, 6);
        canvas.Clay(Brush.Rounded(230, 596, 410, 846, 10), 0xF2DDBB, 10);
        canvas.Clay(Brush.Rounded(210, 506, 430, 566, 28), 0xD9478F, 10);
    });

    /// <param name="side">-1 for the left wing, 1 for the right one.</param>
    public static Picture Wing(int side) => Look.Paint($"palace door wing {side}", WingWidth, WingHeight, canvas =>
    {
        if (side > 0)
            canvas.Scale(-1, 1, WingWidth / 2f, 0);
        canvas.Clay(Brush.Path("M4 796V190Q4 30 296 4V796Z"), 0x5E7BC8, 14);
        canvas.Clay(Brush.Path("M44 420V220Q50 110 256 64V420Z"), 0x7F9BE2, 8);
        canvas.Clay(Brush.Rounded(44, 470, 256, 750, 22), 0x7F9BE2, 8);
        canvas.Clay(Brush.Oval(268, 446, 18, 18), Gold, 5);
    });

    /// <summary>Eight arms, and a cap that says who guards here.</summary>
    public static Picture Guard(Mood mood) => Look.Paint($"octopus guard {mood}", GuardWidth, GuardHeight, canvas =>
    {
        Color skin = 0xB98CF5;
        canvas.Scale(GuardWidth / 400f);
        canvas.Shadow(200, 414, 340);
        foreach (var (reach, end) in new[] { (60, 330), (92, 392), (150, 404) })
            canvas.BothSides(() => canvas.Limb($"M160 300Q{reach - 20} 320 {reach} {end}", 40, skin.Shade(-0.08f)), middle: 200);
        var raised = mood == Mood.Surprised ? 150 : 250;
        canvas.BothSides(() => canvas.Limb($"M120 280Q30 300 34 {raised}", 38, skin), middle: 200);
        canvas.Clay(Brush.Path("M200 70C310 70 326 170 312 250Q300 344 200 344Q100 344 88 250C74 170 90 70 200 70Z"), skin, 22);
        canvas.Eyes(200, 196, 100, 34, mood);
        canvas.Mouth(200, 268, 70, mood);
        canvas.Clay(Brush.Path("M92 118Q96 20 200 20Q304 20 308 118Q200 84 92 118Z"), 0x3F5FB5, 12);
        canvas.Clay(Brush.Path("M84 128Q200 76 316 128Q200 112 84 128Z"), 0x27376E, 4);
        canvas.Clay(Brush.Polygon(200, 62, 26, 5, 0.5f), Gold, 5);
    });

    public static Picture Siren(bool isLit) => Look.Paint($"palace siren {isLit}", 130, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M22 80V56Q22 12 65 12Q108 12 108 56V80Z"), isLit ? 0xFF6A55u : 0xC7646Fu, 10);
        canvas.Clay(Brush.Rounded(6, 74, 124, 104, 12), 0x59679C, 5);
    });
}
