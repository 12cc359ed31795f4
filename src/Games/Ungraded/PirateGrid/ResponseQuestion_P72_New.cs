using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>
/// The question as the service sends it: the properties are named like its keys. Points are written "3,-2". <see cref="Voyage"/> knows
/// what each level reads.
/// </summary>
public sealed class ResponseQuestion_P72_New : ResponseQuestion
{
    /// <summary>False treasures, at level 5.</summary>
    [Numbered(3, "answeroption#", Absent = "")] public string?[] answeroptions { get; set; } = [];

    /// <summary>The point that the child is told.</summary>
    public string? questionparameter_1 { get; set; }

    /// <summary>At level 4 the reflection, at level 5 the distance.</summary>
    public string? questionparameter_2 { get; set; }
}
