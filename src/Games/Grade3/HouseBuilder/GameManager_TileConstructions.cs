using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>Areas as width times length.</summary>
public sealed class GameManager_TileConstructions : HouseBuilderGame
{
    protected override Plan Example { get; } = new TilePlan(new(4, 3));

    protected override ResponseQuestion_Construction TutorialQuestion => new TilePlan(new(3, 3), Missing: Side.Length).ToRecord();

    protected override Plan Read(ResponseQuestion_Construction question) => TilePlan.Read(question, () => GameRandom.Range(0, 2) == 0);
}
