using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>The question as the service sends it: the answer is the number of cubes.</summary>
public sealed class ResponseQuestion_P276 : ResponseQuestion
{
    /// <summary>Width, height and length of a box. Where one is 0, the cubes are piled up by chance.</summary>
    [Numbered(3, "number_#")] public string?[] numbers { get; set; } = [];
}
