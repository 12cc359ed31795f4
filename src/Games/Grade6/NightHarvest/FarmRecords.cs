using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>The question as the service sends it: an area, the shapes to make it of, and those that lie there already.</summary>
public sealed class ResponseQuestion_P165 : ResponseQuestion
{
    public string? option1 { get; set; }
    public string? option1_num { get; set; }
    public string? option2 { get; set; }
    public string? option2_num { get; set; }
    public string? option3 { get; set; }
    public string? option3_num { get; set; }
    public string? option4 { get; set; }
    public string? option4_num { get; set; }
    public string? prefix1 { get; set; }

    /// <summary>Only the oldest build lays it.</summary>
    public string? prefix2 { get; set; }
}
