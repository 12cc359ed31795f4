using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The question as the service sends it. Its answer is the number that belongs into each box.</summary>
public sealed class ResponseQuestion_P120 : ResponseQuestion
{
    public int option_rows { get; set; }
    public int option_columns { get; set; }
    public int option_boxes { get; set; }

    /// <summary>How many nests there are.</summary>
    public int option_product { get; set; }
}
