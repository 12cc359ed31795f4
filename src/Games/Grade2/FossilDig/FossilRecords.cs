using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>Up to three fossils, each by its area in squares, or "0", and by how it lies: "h" or "v".</summary>
public sealed class ResponseQuestion_P210 : ResponseQuestion
{
    [Numbered(3, "question_object_#", Absent = "0")] public string?[] question_objects { get; set; } = [];
    [Numbered(3, "question_param_#", Absent = "")] public string?[] question_params { get; set; } = [];
}
