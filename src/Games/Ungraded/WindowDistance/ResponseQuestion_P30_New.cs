using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>The question as the service sends it: the properties are named like its keys. The answer is the distance.</summary>
public sealed class ResponseQuestion_P30_New : ResponseQuestion
{
    /// <summary>Point A: "2,3".</summary>
    public string? question_option_1 { get; set; }

    /// <summary>Point B.</summary>
    public string? question_option_2 { get; set; }
}
