using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.CakeShares;

public sealed class ResponseQuestion_P207 : ResponseQuestion
{
    /// <summary>What each child asks for, in English, such as "One quarter". Empty where there is no such child.</summary>
    [Numbered(3, "question_param_#", Absent = "")] public string?[] question_params { get; set; } = [];

    /// <summary>The pieces of the cake: 2, 4, 8 or 12.</summary>
    public string? question_option { get; set; }

    /// <summary>How many of them must carry each child's topping; "0" where there is no such child.</summary>
    [Numbered(3, "answer_#", Absent = "0")] public string?[] answers { get; set; } = [];
}
