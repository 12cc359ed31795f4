using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>The question is the amount, a number or a sum; the options are the cards. Options that aren't used are empty.</summary>
public sealed class ResponseQuestion_P107 : ResponseQuestion
{
    [Numbered(6, "answer_option_#", Absent = "")] public string?[] answer_options { get; set; } = [];
}
