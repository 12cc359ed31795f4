using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>The question as the service sends it: the properties are named like its keys.</summary>
public sealed class ResponseQuestion_P312 : ResponseQuestion
{
    /// <summary>What is left of the cake: "1/3".</summary>
    public string? question_param_1 { get; set; }

    /// <summary>How many share it.</summary>
    public string? question_param_2 { get; set; }

    public string? answer_option_3 { get; set; }
}
