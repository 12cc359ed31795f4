using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The lake in layers, which the view passes on its way down.</summary>
static class LakeArt
{
    public const int WaterHeight = 2400;

    private static readonly Color Shallow = 0x62CFE6, Deep = 0x2670C4;

    public static Place Sky => new("lake sky", 3, land => land.OpenSky());

    public static Picture Shore => Scenery("shore", 1080, 300, land =>
    {
        land.Hills(110, 50, 0xB5E3C0, 0xA5DCC0);
        land.Hills(200, 26, 0xA4DD8C, 0x8BD07C, 2.3f);
        land.Far(0.35f, () => Array.ForEach([60, 150, 470, 640, 1030], x => land.Put(x, 262, land.Roll(0.25f, 0.36f), land.Tree)));
        land.Band(258, 300, 0xBDF0F7, 0x9BE4F2);
    });

    public static Picture Island(int level) => Scenery($"island {level}", 400, 440, land =>
    {
        land.Solid("M10 438Q60 350 220 356T398 400V438Z", level % 2 == 0 ? 0xFFE3B0u : 0x9BDB7Au);
        land.Put(250, 380, 0.62f, level switch { 1 => land.Tree, 2 => land.Palm, 3 => land.Cactus, 4 => Tent, _ => Lighthouse });
        land.Put(120, 410, 0.5f, level % 2 == 0 ? land.Shell : land.Flowers);

        void Tent()
        {
            land.Solid("M-190 0L0-300L190 0Z", 0xFF9F5A);
            land.Flat("M-60 0L0-190L60 0Z", 0x8A4E3A);
        }

        void Lighthouse()
        {
            land.Box(-44, -470, 44, -380, 0xFFE9A0);
            land.Solid("M-70-460L0-530L70-460Z", 0xF2695C);
            land.Patterned("M-90 0L-58-390H58L90 0Z", 0xFFFFFF, () => land.Flat("M-99-60v-90H99v90ZM-99-230v-90H99v90Z", 0xF2695C));
        }
    });

    /// <summary>Soft, so it is painted at a quarter of its size.</summary>
    public static Picture Water => Scenery("water", 270, WaterHeight / 4, land =>
    {
        land.Sky(Shallow, 0x3FA4DE, 0x3188D2, Deep);
        using var ray = Brush.Vertical(0, 260, Color.White.WithAlpha(0.24f), Color.White.WithAlpha(0));
        land.Canvas.Draw("M30 0h20l30 260h-50ZM100 0h12l44 260h-34ZM160 0h28l66 260h-64ZM232 0h12l60 260h-30Z", ray);
    });

    /// <summary>One wave longer than the stage, so that it can drift.</summary>
    public static Picture Waves => Look.Paint("lake waves", 1320, 90, canvas =>
    {
        var crest = "M0 22" + string.Concat(Enumerable.Repeat("q30-22 60 0t60 0", 11));
        using var water = Brush.Vertical(10, 90, Shallow, Shallow, Shallow.WithAlpha(0));
        canvas.Draw(crest + "V90H0Z", water);
        using var foam = Brush.Stroke(0xE0FFFFFF, 8);
        canvas.Draw(crest, foam);
    });

    /// <summary>The water of the instruction.</summary>
    public static Picture Pool => Look.Paint("lake pool", 800, 386, canvas =>
    {
        using var water = Brush.Vertical(0, 386, Shallow, 0x3FA4DE);
        canvas.Draw("M0 14" + string.Concat(Enumerable.Repeat("q20-16 40 0t40 0", 10)) + "V346q0 40-40 40H40q-40 0-40-40Z", water);
    });

    /// <summary>A rock that juts out of the left bank.</summary>
    public static Picture Ledge => Scenery("ledge", 300, 460, land =>
    {
        land.Put(70, 262, 0.48f, land.Weed);
        land.Put(180, 268, 0.45f, land.Coral);
        land.Solid("M-40 240Q140 236 246 266Q270 310 190 336Q170 390 90 400Q50 452-40 456Z", 0x6F9FD8);
        land.Put(90, 360, 0.45f, land.Starfish);
    });

    /// <summary>The sand begins in the middle of its height.</summary>
    public static Picture Bed => Scenery("bed", 1280, 1200, land =>
    {
        land.Far(0.3f, () => Array.ForEach([40, 170, 1110, 1240], x => land.Put(x, 630, land.Roll(0.8f, 1.1f), land.Weed)));
        land.Hills(600, 18, 0xF6DFA8, 0xE2BC80);
        land.Put(90, 700, 1, land.Weed);
        land.Put(260, 700, 0.8f, land.Coral);
        land.Put(1170, 710, 1, () => land.Stones(0xB4B8D6));
        land.Put(980, 720, 0.8f, land.Starfish);
        land.Put(440, 740, 0.7f, land.Shell);
    });

    private static Picture Scenery(string name, float width, float height, Action<Land> paint) =>
        new Place($"lake {name}", 3, paint).In(Daylight.Morning, width, height);
}
