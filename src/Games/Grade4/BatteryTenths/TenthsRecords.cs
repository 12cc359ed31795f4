using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>Fractions in tenths or hundredths, such as "3/10". The road reads its distance from the question itself.</summary>
public sealed class ResponseQuestion_P301 : ResponseQuestion
{
    /// <summary>What the battery holds that is looked for.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>What is added to it.</summary>
    public string? question_param_2 { get; set; }
}
