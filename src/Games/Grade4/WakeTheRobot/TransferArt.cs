using Tolvik.Engine;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The box of batteries and the machine that reads numbers.</summary>
static class TransferArt
{
    public const int BoxWidth = 980, BoxHeight = 400, LidHeight = 150, MachineWidth = 740, MachineHeight = 500;

    private const uint Steel = 0x5C7FD6, Deep = 0x2B2F6E, Brass = 0xFFC34D;

    public static Picture Box => Look.Paint("battery box", BoxWidth, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 24, BoxWidth - 6, BoxHeight - 6, 60), Steel, 18);
        canvas.Clay(Brush.Rounded(70, 110, BoxWidth - 70, BoxHeight - 60, 44), 0x7FA0EC, 10);
        canvas.BothSides(() =>
        {
            foreach (var y in new[] { 150, BoxHeight - 100 })
                canvas.Clay(Brush.Oval(112, y, 15, 15), Brass, 4);
        }, BoxWidth / 2f);
        canvas.Clay(Brush.Rounded(40, 4, BoxWidth - 40, 54, 25), Brass, 8);
    });

    public static Picture Lid => Look.Paint("battery box lid", BoxWidth + 20, LidHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(390, 2, 610, 90, 36), Brass, 8);
        canvas.Clay(Brush.Rounded(4, 42, BoxWidth + 16, LidHeight - 4, 50), 0x4A6BC4, 16);
    });

    /// <summary>The bolt that a long press turns.</summary>
    public static Picture Bolt => Look.Paint("battery box bolt", 240, 240, canvas =>
    {
        canvas.Clay(Brush.Oval(120, 120, 116, 116), Deep);
        canvas.Clay(Brush.Oval(120, 120, 98, 98), 0xFF932A, 16);
        canvas.Clay(Brush.Rounded(98, 34, 142, 206, 22), 0xFFF3D6, 8);
    });

    /// <summary>A mouth for cards above, and room for a display below.</summary>
    public static Picture Machine => Look.Paint("number machine", MachineWidth, MachineHeight, canvas =>
    {
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(80, MachineHeight - 60, 220, MachineHeight - 4, 20), 0x8D93B8), MachineWidth / 2f);
        canvas.Clay(Brush.Rounded(6, 6, MachineWidth - 6, MachineHeight - 36, 80), 0x2BB3A8, 20);
        canvas.Clay(Brush.Rounded(120, 50, MachineWidth - 120, 168, 50), 0x8CE5DA, 10);
        canvas.Clay(Brush.Rounded(150, 84, MachineWidth - 150, 134, 25), Deep, 6);
    });
}
