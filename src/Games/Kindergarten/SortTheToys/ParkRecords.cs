using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>The question as the service sends it. The two builds read the counts differently.</summary>
public sealed class ResponseQuestion_RivudadiThemePark : ResponseQuestion
{
    /// <summary>What the newer build asks once a wagon is chosen.</summary>
    public string? question_2 { get; set; }

    /// <summary>Blue squares; in the plain build the toys of the left wagon.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>Red squares; in the plain build the toys of the right wagon.</summary>
    public string? question_param_2 { get; set; }

    /// <summary>Blue circles.</summary>
    public string? question_param_3 { get; set; }

    /// <summary>Red circles.</summary>
    public string? question_param_4 { get; set; }
}
