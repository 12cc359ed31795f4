using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>The question as the service sends it: the properties are named like its keys.</summary>
public sealed class ResponseQuestion_P312 : ResponseQuestion
{
    /// <summary>Five bars of 0 to 9: "3,0,5,2,9".</summary>
    public string? question_1 { get; set; }

    /// <summary>The bars that the question names in place of its "@" and "#": "C,D".</summary>
    public string? question_2 { get; set; }

    public string? answer_option_1 { get; set; }

    /// <summary>Stands at the third exit of levels 4 and 5.</summary>
    public string? answer_option_2 { get; set; }
}
