using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TrainCarriages;

static class StationArt
{
    /// <summary>Heights on the stage: the rails of either train, and the platform's edge.</summary>
    public const float FarRails = 366, NearRails = 132, Edge = 112;

    /// <summary>A country station: two tracks, and a wide platform before them.</summary>
    public static Place Station => new("country station", 3, land =>
    {
        float Down(float y) => land.Height / 2 - y;
        land.OpenSky();
        land.Hills(Down(640), 40, land.Soil(0xB9DC8C), land.Soil(0x8FC46A));
        land.Hills(Down(560), 20, land.Soil(0xA8D478), land.Soil(0x7CB858), 0.8f);
        land.Put(70, Down(500), 0.6f, land.Tree);
        land.Put(land.Width - 60, Down(520), 0.62f, land.Tree);
        land.Put(land.Width / 2, Down(420), 0.5f, land.Bush);
        Track(land, Down(FarRails));
        land.Put(40, Down(240), 0.7f, land.Flowers);
        land.Put(land.Width - 50, Down(250), 0.7f, land.Flowers);
        Track(land, Down(NearRails));
        Paving(land, Down(Edge));
        land.Put(land.Width / 2, Down(-250), 1, () => Mosaic(land));
        land.Put(land.Width - 130, Down(-900), 1.1f, () => Luggage(land));
    });

    private static void Track(Land land, float rails)
    {
        land.Band(rails - 22, rails + 18, land.Lit(0xD8CDBE), land.Lit(0xC4B6A4));
        for (var x = 12f; x < land.Width + 40; x += 62)
            land.Line($"M{x} {rails - 12}v22", 22, 0xB08058);
        land.Rod($"M-10 {rails}H{land.Width + 10}", 11, Land.Steel);
    }

    private static void Paving(Land land, float edge)
    {
        land.Band(edge, land.Height, land.Lit(0xF8E8CC), land.Lit(0xEBD2AC));
        land.Line($"M0 {edge + 34}H{land.Width}", 10, 0xFFC84A);
        for (var (y, i) = (edge + 74, 0); y < land.Height; y += 118, i++)
        {
            land.Line($"M0 {y}H{land.Width}", 4, 0x30B08A5A);
            for (var x = i % 2 * 90f; x < land.Width; x += 180)
                land.Line($"M{x} {y}v118", 4, 0x30B08A5A);
        }
        land.Box(-20, edge - 8, land.Width + 20, edge + 16, 0xFFF6E4, 8);
    }

    /// <summary>A wheel, laid into the floor where the people gather.</summary>
    private static void Mosaic(Land land)
    {
        void Disc(float radius, Color color) => land.Dot(0, 0, radius, land.Lit(color));
        Disc(318, 0xF2D3A0);
        Disc(296, 0xFBEBCB);
        Disc(250, 0xF2D3A0);
        Disc(212, 0xFBEBCB);
        for (var spoke = 0; spoke < 8; spoke++)
            land.Put(0, 0, 1, () => land.Flat("M-13-60L-20-216H20L13-60Z", 0xF2D3A0), spoke * 45);
        Disc(78, 0xF2D3A0);
        Disc(48, 0xFBEBCB);
    }

    private static void Luggage(Land land)
    {
        land.Box(-96, -96, 40, 0, 0x7FB8D8, 16);
        land.Rod("M-50-96V-112H-6V-96", 10, 0x5A8CB0);
        land.Line("M-96-48H40", 8, 0xFFFFFF);
        land.Box(-62, -178, 30, -108, 0xF0A080, 14);
        land.Rod("M-32-178V-192H0V-178", 8, 0xC87858);
        land.Ball(74, -34, 34, 0xFFD870);
    }
}
