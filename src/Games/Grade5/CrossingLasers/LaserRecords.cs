using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>
/// The question as the service sends it. <see cref="ResponseQuestion.question"/> and the planets' names are written as the axes
/// count; all places are steps on the grid, from 0 to 10.
/// </summary>
public sealed class ResponseQuestion_P225 : ResponseQuestion
{
    public int answer_x { get; set; }
    public int answer_y { get; set; }

    /// <summary>What the axes start at.</summary>
    public int origin_x { get; set; }
    public int origin_y { get; set; }

    /// <summary>How far they count with each step.</summary>
    public int diff_x { get; set; }
    public int diff_y { get; set; }

    /// <summary>Where a laser is fixed. 0 leaves it free.</summary>
    public int initial_x { get; set; }
    public int initial_y { get; set; }

    /// <summary>Planets whose place is known. One at (0, 0), or without a name, isn't there.</summary>
    public string? planet_1 { get; set; }
    public int planet_1_x { get; set; }
    public int planet_1_y { get; set; }
    public string? planet_2 { get; set; }
    public int planet_2_x { get; set; }
    public int planet_2_y { get; set; }
}
