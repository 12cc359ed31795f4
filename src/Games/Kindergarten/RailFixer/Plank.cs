using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>A numbered plank. Its object stands at one of its ends, so it grows from there.</summary>
public sealed class Plank : Behaviour
{
    private const int PlateRim = 8;

    public Tint tint;
    public Sprite wood;
    public Sprite plate;
    public Label label;

    /// <param name="end">The y of the end at which it is held.</param>
    /// <param name="heading">1 where it reaches up from there, -1 down, 0 for one that is held in its middle.</param>
    /// <param name="room">A longer plank sticks out, and its number stays in the middle of this much.</param>
    public void Show(int number, BridgeMeasures measures, float end, int heading, float room = BridgeMeasures.Length)
    {
        var length = measures.LengthOf(number);
        wood.Become(BridgeArt.Plank(number, measures, tint));
        wood.At(0, heading * length / 2);
        // The plate of a short plank is smaller, or it would hide how long that is.
        plate.At(0, heading * Math.Min(length, room) / 2).Scaled(Math.Min(1, length / (plate.Height - PlateRim)));
        label.Text = $"{number}";
        Object.Show();
        Object.MoveTo(0, end, 0);
        Object.ScaleTo(1, 0);
    }

    /// <summary>Leaves the stage upwards, and returns where it lay.</summary>
    public float Lift()
    {
        const float outOfSight = 2000;
        var rest = Object.Y;
        this.At(0, outOfSight);
        return rest;
    }
}
