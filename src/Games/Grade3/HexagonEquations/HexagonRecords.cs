using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>A question as the service sends it, for all planets.</summary>
public sealed class ResponseQuestion_P119 : ResponseQuestion
{
    /// <summary>The pieces of a true equation in their order: numbers, signs and "=". The last two may be empty.</summary>
    [Numbered(7, "param_#", Absent = "")] public string?[] pieces { get; set; } = [];

    /// <summary>One of <see cref="HexagonPlaces.Codes"/>: the way on which they lie.</summary>
    public string? hexagon_path { get; set; }
}
