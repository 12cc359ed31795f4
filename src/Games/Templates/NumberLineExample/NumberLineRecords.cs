using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>The question as the service sends it: the properties are named like its keys.</summary>
public sealed class ResponseQuestion_Example : ResponseQuestion
{
    /// <summary>The ruler's first value, as the question names it.</summary>
    public string? option_from { get; set; }

    /// <summary>Units on the ruler.</summary>
    public float option_until_total { get; set; }

    /// <summary>Which marks bear a number: see <see cref="Rescue.NumberEvery"/>.</summary>
    public string? ruler_type { get; set; }
}
