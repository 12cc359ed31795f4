using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>The question as the service sends it: the properties are named like its keys. <see cref="BarSum"/> reads its text.</summary>
public sealed class ResponseQuestion_P51_New : ResponseQuestion
{
    /// <summary>The bars of the only chart or of chart A: "3,5,2".</summary>
    public string? question_1 { get; set; }

    /// <summary>Those of chart B. Without them there is one chart.</summary>
    public string? question_2 { get; set; }

    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
}
