using Tolvik.Engine;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>Where a planet's path leads, who walks it, and what its stones are.</summary>
/// <param name="Prop">Stands on both banks.</param>
sealed record Crossing(string Name, Cast.Creature Explorer, Action<Land> Prop)
{
    /// <summary>Heights on the stage: the edges of the two banks.</summary>
    private const float FarBank = 428, NearBank = -752;

    private static readonly Crossing
        River = new("river", Animals.Monkey.Wearing(Hat.Explorer), land => land.Palm())
        {
            Stone = (0x8C7F9C, 0xFFF3DA), Water = (0x7FD3D6, 0x2E8FA8), Bank = (0x8CC25A, 0xB9794A), Floating = 0x8FD8A0,
        },
        Sea = new("icy sea", Animals.Penguin.Wearing(Hat.Explorer), land => land.Pine())
        {
            Stone = (0x86BFE6, 0xF8FDFF), Water = (0x7EA8E0, 0x3A5FA8), Bank = (0xF4F7FF, 0xA9C4EA), Floating = 0xDCEBFA,
        },
        Chocolate = new("chocolate", Animals.Mouse.Wearing(Hat.Explorer), Lollipop)
        {
            Stone = (0xC98243, 0xFFE6B8), Water = (0xA8694A, 0x6E3B2C), Bank = (0xFFC2DC, 0xE88FB6), Floating = 0xFFF0E0,
        };

    public (Color Side, Color Face) Stone { get; private init; }

    public Place Place => new($"{Name} to cross", 4, Paint);

    private (Color Shallow, Color Deep) Water { get; init; }

    private (Color Top, Color Side) Bank { get; init; }

    /// <summary>The colour of what floats beside the path: leaves, ice or marshmallows.</summary>
    private Color Floating { get; init; }

    public static Crossing Of(string planet) => planet switch { "247" => River, "255" => Sea, _ => Chocolate };

    private void Paint(Land land)
    {
        var width = land.Width;
        land.OpenSky();
        land.Far(0.45f, () => land.Hills(Down(690), 50, land.Lit(Bank.Top), land.Lit(Bank.Side), 1.3f));
        land.Hills(Down(600), 18, land.Lit(Bank.Top), land.Lit(Bank.Top), 0.8f);
        land.Band(Down(FarBank), land.Height, land.Lit(Water.Shallow), land.Lit(Water.Deep));
        for (var i = 0; i < 26; i++)
            land.Line($"M{land.Roll(-40, width - 60)} {Down(330 - i * 41)}q26 14 52 0t52 0", 7, Water.Shallow.Shade(0.25f));
        foreach (var (x, y, size) in new[]
            { (95f, 345f, 1f), (200, 300, 0.6f), (965, 330, 1.1f), (900, 250, 0.5f), (985, -590, 1), (120, -560, 0.8f) })
            land.Ball(x, Down(y), 62 * size, 22 * size, Floating);
        // The far bank shows its steep side, the near one its top.
        land.Solid($"M-30 {Down(FarBank + 16)}H{width + 30}v42q-270 30-540 8T-30 {Down(FarBank - 34)}Z", Bank.Side);
        land.Solid($"M-30 {Down(NearBank)}q285-34 570 0T{width + 30} {Down(NearBank)}V{land.Height + 40}H-30Z", Bank.Top);
        foreach (var (x, y, size) in new[] { (1000f, 500f, 0.66f), (745, 560, 0.42f), (66, -846, 0.75f), (1020, -850, 0.8f) })
            land.Put(x, Down(y), size, () => Prop(land));

        float Down(float y) => land.Height / 2 - y;
    }

    private static void Lollipop(Land land)
    {
        land.Rod("M0 0V-150", 16, 0xFFFFFF);
        land.Ball(0, -190, 66, land.Pick(0xFF8FB8, 0x8FD8F0, 0xFFD070));
        land.Ball(0, -190, 34, 0xFFF4FA);
    }
}
