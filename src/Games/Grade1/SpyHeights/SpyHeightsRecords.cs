using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.SpyHeights;

public sealed class ResponseQuestion_P213 : ResponseQuestion
{
    /// <summary>What is to be picked.</summary>
    public string? question_1 { get; set; }

    /// <summary>How the row is to be ordered.</summary>
    public string? question_2 { get; set; }

    /// <summary>One shape for all objects, "2", or from level 4 on one for each slot, "2,0,3".</summary>
    public string? question_shapes { get; set; }

    /// <summary>"1" for the shortest, "3" for the longest, "1,3" for both.</summary>
    public string? answer_option_1 { get; set; }

    /// <summary>"1" for ascending, "0" for descending.</summary>
    public string? answer_option_2 { get; set; }
}
