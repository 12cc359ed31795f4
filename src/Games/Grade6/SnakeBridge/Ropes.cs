using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>A rope shows how far a ladder's end is from the line of the mean.</summary>
static class Ropes
{
    /// <param name="length">Downwards where it is below 0.</param>
    public static void Tie(this Sprite rope, Vector3 start, float length, float seconds)
    {
        rope.Pivot = new(0.5f, length < 0 ? 1 : 0);
        rope.Object.LocalPosition = start;
        rope.Height = 0;
        rope.Object.Show();
        rope.Object.HeightTo((int)Math.Abs(length), seconds);
    }
}
