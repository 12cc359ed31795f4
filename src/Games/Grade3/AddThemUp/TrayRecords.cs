using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>Its answer is the number of foods on the tray, its level the tray's size.</summary>
public sealed class ResponseQuestionsP113 : ResponseQuestion
{
    /// <summary>A piece each, as <see cref="FoodPiece.Read"/> takes it. The last ones may be absent.</summary>
    [Numbered(5, "param_#")] public string?[] pieces { get; set; } = [];
}
