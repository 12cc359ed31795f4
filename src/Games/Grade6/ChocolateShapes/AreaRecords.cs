using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>
/// <c>question</c> names the shape, as in "Triangles", which at level 4 and at level 5 isn't the same; <c>answer</c> is its area.
/// The others are written on the shape as they stand.
/// </summary>
public sealed class ResponseQuestion_P330 : ResponseQuestion
{
    public string? hVar1 { get; set; }

    public string? wVar1 { get; set; }

    /// <summary>The second height and width, where the shape has them.</summary>
    public string? hVar2 { get; set; }

    public string? wVar2 { get; set; }
}
