using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>Its answer is a whole number: seconds, where time is what's needed.</summary>
public sealed class ResponseQuestion_P216 : ResponseQuestion
{
    /// <summary>"6 km/4 sec".</summary>
    public string? question_rate { get; set; }

    /// <summary>"18 km".</summary>
    public string? question_target { get; set; }

    /// <summary>"energy", "time" or "fuel", or the first letter in capitals.</summary>
    public string? answer_type { get; set; }
}
