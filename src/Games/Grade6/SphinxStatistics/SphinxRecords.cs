using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>
/// The question as the service sends it. It doesn't say which measure is asked for: the game draws one each time, and then
/// <c>question</c> holds its value and <c>answer</c> its number.
/// </summary>
public sealed class ResponseQuestion_P325 : ResponseQuestion
{
    /// <summary>The numbers, as a JSON array in a text.</summary>
    public string? qVar { get; set; }

    public string? mean { get; set; }
    public string? median { get; set; }
    public string? mode { get; set; }

    /// <summary>A copy whose id tells the measure too.</summary>
    public ResponseQuestion_P325 For(Measure measure)
    {
        var asked = (ResponseQuestion_P325)MemberwiseClone();
        asked.id = $"{id}_{measure.Word()}";
        asked.question = measure switch { Measure.Mean => mean, Measure.Median => median, _ => mode };
        asked.answer = $"{(int)measure}";
        return asked;
    }
}
