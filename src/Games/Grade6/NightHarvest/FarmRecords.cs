using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>The question as the service sends it: an area, the shapes to make it of, and those that lie there already.</summary>
public sealed class ResponseQuestion_P165 : ResponseQuestion
{
    /// <summary>Each shape, and how many there are of it.</summary>
    [Numbered(4, "option#", "option#_num")] public string?[] options { get; set; } = [];

    /// <summary>Only the oldest build lays the second.</summary>
    [Numbered(2, "prefix#")] public string?[] prefixes { get; set; } = [];
}
