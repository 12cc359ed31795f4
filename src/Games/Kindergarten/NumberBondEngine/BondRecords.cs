using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>Its question is the total. Its answer is only the third number on the tray. "0" is no number.</summary>
public sealed class ResponseQuestion_P282 : ResponseQuestion
{
    /// <summary>What the left and the right slot hold at first.</summary>
    public string? question_multiplier_1, question_multiplier_2;

    /// <summary>The first two numbers on the tray.</summary>
    public string? question_row_1, question_row_2;
}
