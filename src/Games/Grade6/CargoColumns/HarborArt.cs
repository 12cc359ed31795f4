using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>A harbor in the evening, and the ship that is loaded there.</summary>
static class HarborArt
{
    public const int ContainerWidth = 194, ContainerHeight = 106;

    public const int BaysWidth = Bins.Count * P334_GameBoard.ColumnWidth + 40, BaysHeight = BlockGrid.Rows * P334_GameBoard.RowHeight + 20;

    public const int HullWidth = 1060, HullHeight = 280, CabinWidth = 210, CabinHeight = 520;

    /// <summary>Y of the quay's upper edge.</summary>
    private const float QuayY = -690;

    private static readonly Color Steel = 0x33469C, Dark = 0x1B2560, Lamp = 0xFFD873;

    /// <summary>The colours of the four columns once they are sorted.</summary>
    public static readonly Tint[] Sorted = [Tint.Blue, Tint.Orange, Tint.Purple, Tint.Teal];

    public static Cast.Creature Captain => Animals.Penguin.Wearing(Hat.Captain);

    public static Place Harbor => new("harbor", 7, land =>
    {
        var quay = land.Height / 2 - QuayY;
        land.OpenSky();
        land.Far(0.4f, () =>
        {
            for (var x = -20f; x < land.Width; x += 92)
            {
                var top = land.Floor - land.Roll(90, 240);
                land.Box(x, top, x + 84, land.Floor + 20, Steel, 6);
                for (var y = top + 24; y < land.Floor - 40; y += 44)
                    land.Flat($"M{x + 18} {y}h16v20h-16ZM{x + 50} {y}h16v20h-16Z", land.Pane);
            }
        });
        land.Band(land.Floor - 20, quay + 20, land.Lit(0x3F8FCB), land.Lit(0x2E74B5), land.Lit(0x24609E));
        for (var i = 0; i < 30; i++)
            land.Line($"M{land.Roll(0, land.Width)} {land.Roll(land.Floor + 10, quay - 20)}q16 10 32 0q16 10 32 0", 4, 0x60FFFFFF);
        land.Ground(quay, land.Lit(0xD9B48C), land.Lit(0xB98A62));
        for (var x = land.Width / 2 % 150 - 75; x < land.Width; x += 150)
            land.Line($"M{x} {quay + 30}L{x + (x - land.Width / 2) * 0.25f} {land.Height}", 5, 0x40603820);
        land.Rod($"M-20 {quay + 10}H{land.Width + 20}", 34, 0xF2C48A);
        land.Put(land.Width / 2 + 420, quay + 130, 1.15f, () => Bollard(land));
    });

    public static Picture Container(Tint tint, int width, int height) => Look.Paint($"container {tint.Name}", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 1, width - 1, height - 1, 14), tint.Lower, height * 0.11f);
        using var groove = Brush.Stroke(tint.Lip.WithAlpha(0.45f), 6);
        foreach (var x in new[] { 20, 36, width - 36, width - 20 })
            canvas.Draw($"M{x} {height * 0.2f}V{height * 0.8f}", groove);
    });

    /// <summary>The red frame round a container in the wrong column.</summary>
    public static Picture Misplaced => Look.Paint("misplaced container", ContainerWidth + 20, ContainerHeight + 20, canvas =>
    {
        using var white = Brush.Stroke(Color.White, 20);
        canvas.DrawRoundRect(new(10, 10, ContainerWidth + 10, ContainerHeight + 10), 20, 20, white);
        using var red = Brush.Stroke(0xF02B36, 13);
        canvas.DrawRoundRect(new(10, 10, ContainerWidth + 10, ContainerHeight + 10), 20, 20, red);
    });

    /// <summary>Four bays between steel guides. The lamps above them show how high they may be loaded.</summary>
    public static Picture Bays => Look.Paint("cargo bays", BaysWidth, BaysHeight, canvas =>
    {
        const int edge = 20, limit = 10 + BlockGrid.TopRows * P334_GameBoard.RowHeight;
        using (var glass = Brush.Fill(0xD81B2560))
        using (var whole = Brush.Rounded(edge, 0, BaysWidth - edge, BaysHeight, 18))
            canvas.DrawPath(whole, glass);
        using (var cell = Brush.Fill(0x1CFFFFFF))
            for (var row = BlockGrid.TopRows; row < BlockGrid.Rows; row++)
                for (var column = 0; column < Bins.Count; column++)
                    canvas.DrawRoundRect(edge + column * P334_GameBoard.ColumnWidth + 8, 10 + row * P334_GameBoard.RowHeight + 5, 184, 102, 12, 12, cell);
        for (var column = 0; column <= Bins.Count; column++)
        {
            var x = edge + column * P334_GameBoard.ColumnWidth;
            canvas.Clay(Brush.Rounded(x - 6, limit, x + 6, BaysHeight, 4), 0x7F93E6, 4);
            canvas.Clay(Brush.Oval(x, limit, 13, 13), 0xFF6A5A, 5);
        }
        using var line = Brush.Stroke(0xC0FF6A5A, 6);
        line.PathEffect = SKPathEffect.CreateDash([20, 18], 0);
        canvas.Draw($"M{edge + 20} {limit}H{BaysWidth - edge - 16}", line);
    });

    public static Picture Hull => Look.Paint("cargo ship", HullWidth, HullHeight, canvas =>
    {
        canvas.Clay(Brush.Path($"M14 4H{HullWidth - 8}Q{HullWidth - 60} 150 {HullWidth - 120} {HullHeight - 14}H60Q20 160 14 4Z"), 0xE2553F, 18);
        canvas.Clay(Brush.Path($"M44 {HullHeight - 66}H{HullWidth - 98}L{HullWidth - 120} {HullHeight - 12}H60Z"), Dark, 8);
        canvas.Clay(Brush.Rounded(4, 0, HullWidth - 4, 26, 12), 0xFFF3E0, 8);
        using var foam = Brush.Stroke(0xD0FFFFFF, 9);
        canvas.Draw($"M20 {HullHeight - 12}q30 -14 60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0", foam);
    });

    public static Picture Cabin => Look.Paint("ship cabin", CabinWidth, CabinHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(66, 4, 146, 150, 16), 0xE2553F, 10);
        canvas.Clay(Brush.Rounded(66, 40, 146, 74, 4), 0xFFF3E0, 4);
        canvas.Clay(Brush.Rounded(22, 130, 188, CabinHeight + 20, 22), 0xFFF3E0, 14);
        canvas.Clay(Brush.Rounded(4, 176, 206, 204, 12), 0xE8C9A8, 6);
        for (var row = 0; row < 3; row++)
            foreach (var x in new[] { 44, 112 })
                canvas.Clay(Brush.Rounded(x, 226 + row * 92, x + 54, 284 + row * 92, 12), Lamp, 6);
    });

    private static void Bollard(Land land)
    {
        land.Box(-46, -70, 46, 0, Steel, 14);
        land.Box(-66, -104, 66, -62, Steel, 20);
        land.Rod("M-44-30Q0-8 44-30", 16, 0xF6E2B0);
    }
}
