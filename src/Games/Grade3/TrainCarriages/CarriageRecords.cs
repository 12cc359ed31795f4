using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>So many people, in so many carriages.</summary>
public sealed class ResponseQuestion_P208 : ResponseQuestion
{
    /// <summary>The people.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>The carriages.</summary>
    public string? question_param_2 { get; set; }
}
