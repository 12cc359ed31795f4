using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>Areas as width times length.</summary>
public sealed class GameManager_TileConstructions : HouseBuilderGame
{
    /// <summary>From level 4 on two floors are asked for together.</summary>
    protected override Plan Example => CurrentLevel > 3 ? new TilePlan(new(3, 2), new(2, 4)) : new TilePlan(new(4, 3));

    protected override ResponseQuestion_Construction TutorialQuestion =>
        (CurrentLevel > 3 ? new TilePlan(new(2, 2), new(1, 3)) : new TilePlan(new(3, 3), Missing: Side.Length)).ToRecord();

    protected override Plan Read(ResponseQuestion_Construction question) => TilePlan.Read(question, () => GameRandom.Range(0, 2) == 0);
}
