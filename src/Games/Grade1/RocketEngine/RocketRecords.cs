using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// The plain build takes several records for one question, with one port each. The adaptive build takes one record
/// that lists them all, separated by commas.
/// </summary>
public sealed class ResponseQuestion_P220 : ResponseQuestion
{
    /// <summary>Rocket Engine: what the port shows.</summary>
    public string? question_option_1 { get; set; }

    /// <summary>Rocket Engine: what the matching thruster shows.</summary>
    public string? question_option_2 { get; set; }
}
