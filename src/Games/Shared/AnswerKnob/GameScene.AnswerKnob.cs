using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A knob between two arrows, which lie along its longer side. It has no number: show what it sets in a display.</summary>
    protected AnswerKnob_JunkRecycler AnswerKnob(string name, float x, float y, int width = 300, int height = 150, Tint? tint = null)
    {
        tint ??= Tint.Orange;
        var knob = Control<AnswerKnob_JunkRecycler>(name, x, y, width, height);
        (knob.isUpright, knob.spriteKnobRotationMultiplier) = (height > width, -1f / AnswerKnobArt.Ridges);
        var (size, arrow) = (Math.Min(width, height) - 14, (Math.Max(width, height) + Math.Min(width, height)) / 4f - 6);
        using (Inside(knob))
        {
            Sprite("plate", Look.Tile(Tint.White).Up(width, height));
            var lift = Look.Tile(Tint.White).Lift(width, height);
            foreach (var (sign, side) in knob.isUpright ? [(Icon.Down, -1), (Icon.Up, 1)] : new[] { (Icon.Back, -1), (Icon.Next, 1) })
            {
                var way = side * arrow;
                Sprite("arrow", Look.Sign(sign, 62, tint.Lower), knob.isUpright ? 0 : way, knob.isUpright ? way + lift : lift);
            }
            Sprite("shade", Look.Circle(size), 0, lift - 5).Tinted(tint.Lip);
            knob.spriteKnob = Sprite("face", AnswerKnobArt.Face(size, tint), 0, lift).Object;
        }
        return knob;
    }
}
