using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>Its question is the amount to pack, "800mℓ" or "3kg". Both planets send the same.</summary>
public sealed class ResponseQuestion_P243 : ResponseQuestion
{
    /// <summary>What the left source gives at a time.</summary>
    public string? question_object_1 { get; set; }

    /// <summary>What the right source gives at a time.</summary>
    public string? question_object_2 { get; set; }
}
