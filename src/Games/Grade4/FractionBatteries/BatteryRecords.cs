using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>
/// The batteries from left to right, each with the counter in which it is first written: "1/4" and 3 read 3/12. The missing one
/// has the counter 0.
/// </summary>
public sealed class BatteryRecord : ResponseQuestion
{
    /// <summary>"+" where there is none, as on the planets that only add.</summary>
    public string? op { get; set; }

    public string? number1 { get; set; }
    public int number1_multiplier { get; set; }
    public string? number2 { get; set; }
    public int number2_multiplier { get; set; }
    public string? number3 { get; set; }
    public int number3_multiplier { get; set; }

    /// <summary>One of these is the answer. The planets that also subtract deal their own.</summary>
    [Numbered(4, "answer_option_#")] public string?[] answer_options { get; set; } = [];
}
