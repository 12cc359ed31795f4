using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>A round robot with a miner's lamp, which rolls on one wheel.</summary>
static class RobotArt
{
    public const int Width = 220, Height = 250, WheelSize = 84;

    private static readonly Color Steel = 0xD5DDF5, Screen = 0x2B2F6E, Light = 0x9FF0FF;

    /// <summary>All but the wheel, whose axle lies at the middle of the lower edge.</summary>
    public static Picture Body(Tint tint, Mood mood) => Look.Paint($"{tint.Name} {mood} rolling robot", Width, Height, canvas =>
    {
        var paint = Color.Lerp(tint.Upper, tint.Lower, 0.7f);
        var (handX, handY) = mood switch { Mood.Cheering => (17, 128), Mood.Surprised => (20, 162), _ => (36, 206) };
        canvas.BothSides(() =>
        {
            canvas.Limb($"M72 168Q40 174 {handX} {handY}", 14, Steel);
            canvas.Clay(Brush.Oval(handX, handY, 15, 15), paint);
            canvas.Clay(Brush.Rounded(16, 70, 44, 116, 12), Steel);
        }, middle: Width / 2);
        canvas.Limb("M110 200V240", 18, Steel);
        canvas.Clay(Brush.Path("M62 146H158C170 200 146 224 110 224S50 200 62 146Z"), paint);
        canvas.Clay(Brush.Oval(110, 186, 21, 21), Steel);
        canvas.Clay(Brush.Polygon(110, 186, 14, 5, 0.55f), 0xFFB92E);
        canvas.Clay(Brush.Rounded(30, 26, 190, 154, 54), paint);
        canvas.Clay(Brush.Rounded(44, 54, 176, 142, 36), Screen, 6);
        canvas.Eyes(110, 90, 58, 19, mood, Light);
        canvas.Mouth(110, 120, 38, mood, Light);
        canvas.Clay(Brush.Oval(110, 26, 24, 23), Steel);
        canvas.Clay(Brush.Oval(110, 26, 15, 15), 0xFFE27A);
        canvas.Shine(66, 44, 26, 9);
    });

    public static Picture Wheel => Look.Paint("robot's wheel", WheelSize, WheelSize, canvas =>
    {
        canvas.Clay(Brush.Oval(42, 42, 40, 40), 0x454A8C, 6);
        canvas.Clay(Brush.Oval(42, 42, 26, 26), Steel, 3);
        using var spoke = Brush.Stroke(0x454A8C, 6);
        canvas.Draw("M18 42H66M42 18V66", spoke);
    });
}
