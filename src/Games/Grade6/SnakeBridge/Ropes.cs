using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>A rope shows how far a ladder's end is from a line. At the mean those above it are together as long as those below.</summary>
static class Ropes
{
    private static readonly Color Above = Tint.Orange.Lower, Below = Tint.Teal.Lower;

    /// <param name="length">Downwards where it is below 0.</param>
    public static void Tie(this Sprite rope, Vector3 start, float length, float seconds)
    {
        rope.Color = length < 0 ? Below : Above;
        rope.Pivot = new(0.5f, length < 0 ? 1 : 0);
        rope.Object.LocalPosition = start;
        rope.Height = 0;
        rope.Object.Show();
        rope.Object.HeightTo((int)Math.Abs(length), seconds);
    }
}
