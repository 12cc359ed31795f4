using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>
/// The question as the service sends it. It doesn't say which measure is asked for: the game draws one each time, and then
/// sets <c>question</c> to its value and <c>answer</c> to its number.
/// </summary>
public sealed class ResponseQuestion_P325 : ResponseQuestion
{
    /// <summary>The numbers, as a JSON array in a text.</summary>
    public string? qVar { get; set; }

    public string? mean { get; set; }
    public string? median { get; set; }
    public string? mode { get; set; }

    public void Ask(Measure measure) => (question, answer) = (measure switch
    {
        Measure.Mean => mean,
        Measure.Median => median,
        _ => mode,
    }, $"{(int)measure}");
}
