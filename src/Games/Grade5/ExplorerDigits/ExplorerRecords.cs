using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>Both games read it: the hidden digits from its options, the jumbled sum from question and answer.</summary>
public sealed class ResponseQuestion_P307 : ResponseQuestion
{
    /// <summary>The upper factor, where the game doesn't draw it.</summary>
    public string? question_option_1 { get; set; }

    /// <summary>The tens of the lower factor, or both its digits.</summary>
    public string? question_option_2 { get; set; }

    /// <summary>The ones of the lower factor.</summary>
    public string? question_option_3 { get; set; }

    /// <summary>A third digit that is hidden, somewhere in the partial products.</summary>
    public string? question_option_4 { get; set; }
}
