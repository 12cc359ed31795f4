using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>The numbers on the five planks, from the left, and the step between them as the answer: "+2" or "x3".</summary>
public sealed class ResponseQuestion_P249 : ResponseQuestion
{
    // The plain build reads these,
    [Numbered(5, "param_#")] public string?[] parameters { get; set; } = [];

    // and the adaptive one these.
    [Numbered(5, "question_object#")] public string?[] question_objects { get; set; } = [];
}
