using Tolvik.Engine;

namespace Tolvik.Games.Grade5.VolumeCube;

static class VolumeArt
{
    public static Cast.Creature Builder => (Animals.Penguin with { Name = "igloo builder" }).Wearing(Hat.Bobble);

    /// <summary>A dome in three rows of blocks, with a tunnel to the front.</summary>
    public static Picture Igloo => Look.Paint("igloo", 680, 480, canvas =>
    {
        canvas.Shadow(340, 456, 640);
        using var dome = Brush.Path("M40 450C40 180 180 30 340 30C500 30 640 180 640 450Z");
        canvas.Clay(dome, 0xBFE8FA, 14);
        using var joint = Brush.Stroke(0x7FC0E4, 8);
        foreach (var line in (string[])
        [
            "M56 330Q340 372 624 330", "M110 210Q340 246 570 210", "M208 102Q340 124 472 102",
            "M150 346V440M530 346V440M200 226V348M480 226V348M340 238V358M270 114V232M410 114V232M340 32V114",
        ])
            canvas.Draw(line, joint);
        canvas.Clay(Brush.Path("M210 452V360C210 270 270 226 340 226C410 226 470 270 470 360V452Z"), 0xDDF5FF, 12);
        canvas.Clay(Brush.Path("M256 452V372C256 312 296 280 340 280C384 280 424 312 424 372V452Z"), 0x3B5C9A, 4);
        using var glow = Brush.Fill(0xFFC861);
        canvas.Draw("M286 452V384C286 342 312 322 340 322C368 322 394 342 394 384V452Z", glow);
    });
}
