using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>The numbers on the five planks, from the left, and the step between them as the answer: "+2" or "x3".</summary>
public sealed class ResponseQuestion_P249 : ResponseQuestion
{
    // The plain build reads these,
    public string? param_1 { get; set; }
    public string? param_2 { get; set; }
    public string? param_3 { get; set; }
    public string? param_4 { get; set; }
    public string? param_5 { get; set; }

    // and the adaptive one these.
    public string? question_object1 { get; set; }
    public string? question_object2 { get; set; }
    public string? question_object3 { get; set; }
    public string? question_object4 { get; set; }
    public string? question_object5 { get; set; }
}
