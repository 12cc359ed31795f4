using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>What all builds read of a question. Its answer is no value but a mark, counted from 0 at the left end.</summary>
public abstract class RescueRecord : ResponseQuestion
{
    /// <summary>Only for the label: it takes no part in finding the mark.</summary>
    public string? option_from { get; set; }

    /// <summary>Counts from 1 in <see cref="Ruler.All"/>.</summary>
    public string? ruler_type { get; set; }

    /// <summary>The steps on the line; 0 where the record names no whole number of them.</summary>
    public abstract int Units();
}

public sealed class ResponseQuestion_P18_New : RescueRecord
{
    public string? option_until_total { get; set; }

    public override int Units() => int.TryParse(option_until_total, out var units) ? units : 0;
}

public sealed class ResponseQuestionsP18 : RescueRecord
{
    public float option_until_total { get; set; }

    public override int Units() => float.IsInteger(option_until_total) ? (int)option_until_total : 0;
}
