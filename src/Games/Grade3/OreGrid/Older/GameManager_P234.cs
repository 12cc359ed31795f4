namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The plain build, with a tutorial.</summary>
public sealed class GameManager_P234 : OreGame
{
    public GameManager_P234() => (feedbackTime, timeAfterScore) = (1, 0.5f);
}
