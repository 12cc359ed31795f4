using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The question is the number of passengers, the options are the cards. Options that aren't used are empty.</summary>
public sealed class ResponseQuestion_P157 : ResponseQuestion
{
    [Numbered(6, "answer_option_#", Absent = "")] public string?[] answer_options { get; set; } = [];
    public int fixed_num { get; set; }
}
