using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A knob on a round plate of this size. From 560 on there is room for numbers on its scale.</summary>
    protected Knob Knob(string name, float x, float y, int lowest, int highest, Tint? tint = null, int size = 620)
    {
        tint ??= Tint.Orange;
        var knob = Control<Knob>(name, x, y, size, size);
        var hasNumbers = size >= 560;
        var cap = size * (hasNumbers ? KnobArt.Cap : 0.7f);
        using (Inside(knob))
        {
            Disc("plate", Tint.White, size);
            knob.scale = Sprite("scale", null, 0, 0, size, size);
            if (hasNumbers)
                knob.number = Text("number", "", 0, 0, Letters.Heading with { Size = size / 12 }, size / 6).Hidden();
            using (Inside(knob.cap = Group("cap")))
            {
                Disc("grip", tint, cap);
                knob.pointer = Sprite("pointer", KnobArt.Pointer(cap * 1.15f, tint)).Object;
                Sprite("face", Look.Circle(cap * 0.66f));
                knob.value = Text("value", "", 0, 0, Letters.Heading with { Size = MathF.Round(cap * 0.36f) }, (int)(cap * 0.6f));
            }
        }
        knob.SetRange(lowest, highest);
        return knob;

        // The face, not the lip below it, stands in the middle.
        void Disc(string disc, Tint color, float width) =>
            Sprite(disc, Look.Round(color).Up(width, width + 11), 0, -Look.Round(color).Lift(width, width + 11));
    }

    /// <summary>For an example: a knob without stops, and the move that turns it from its lowest value up to this one.</summary>
    protected (Knob Knob, Gesture Turned) KnobUpTo(int value, float x, float y, int highest, Tint tint, int size)
    {
        var knob = Knob("knob", x, y, 0, highest, tint, size);
        knob.wraps = true;
        knob.SetRange(0, highest);
        using var _ = Inside(knob.cap);
        var reached = Text("reached", $"{value}", 0, 0, knob.value.Style, knob.value.Width).Hidden();
        return (knob, Gesture.Turn(knob.pointer, size * 0.32f, (float)value / knob.Count).Hides(knob.value.Object).Shows(reached.Object));
    }
}
