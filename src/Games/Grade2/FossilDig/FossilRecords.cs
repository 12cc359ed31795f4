using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>Up to three fossils, each by its area in squares, or "0", and by how it lies: "h" or "v".</summary>
public sealed class ResponseQuestion_P210 : ResponseQuestion
{
    public string? question_object_1 { get; set; }
    public string? question_object_2 { get; set; }
    public string? question_object_3 { get; set; }
    public string? question_param_1 { get; set; }
    public string? question_param_2 { get; set; }
    public string? question_param_3 { get; set; }
}
