using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>A gem by its name, such as "Square 2", and the lines that are accepted. An option that is no line reads "0".</summary>
public sealed class ResponseQuestion_P250 : ResponseQuestion
{
    [Numbered(4, "answer_option_#", Absent = "0")] public string?[] answer_options { get; set; } = [];
}
