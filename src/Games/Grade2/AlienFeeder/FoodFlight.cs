using System.Numerics;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>The arc in which a food flies from the belt to the guest, who stands in the middle of the stage.</summary>
/// <param name="Start">Where the food is, on its belt.</param>
/// <param name="Belt">Where the belt is.</param>
/// <param name="Target">The height of the guest's mouth, counted as that of the belt.</param>
public readonly record struct FoodFlight(Vector2 Start, Vector2 Belt, float Target)
{
    private const float MaxHeight = 300;

    /// <param name="part">0 at the start, 1 at the mouth.</param>
    public Vector2 At(float part) => new(
        Start.X - part * (Belt.X + Start.X),
        Start.Y + part * (Target - Belt.Y) + MaxHeight * MathF.Sin(part * MathF.PI));
}
