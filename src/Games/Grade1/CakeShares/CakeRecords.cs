using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.CakeShares;

public sealed class ResponseQuestion_P207 : ResponseQuestion
{
    /// <summary>What each child asks for, in English, such as "One quarter". Empty where there is no such child.</summary>
    public string? question_param_1 { get; set; }
    public string? question_param_2 { get; set; }
    public string? question_param_3 { get; set; }

    /// <summary>The pieces of the cake: 2, 4, 8 or 12.</summary>
    public string? question_option { get; set; }

    /// <summary>How many of them must carry each child's topping; "0" where there is no such child.</summary>
    public string? answer_1 { get; set; }
    public string? answer_2 { get; set; }
    public string? answer_3 { get; set; }
}
