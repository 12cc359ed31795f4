namespace Tolvik.Games.Grade1.PlaceValueCells;

/// <summary>The plain build. It shows no right answer after a wrong one.</summary>
public sealed class GameManager_P10_New : CellGame
{
    protected override bool ShowsRightAnswer => false;
}

/// <summary>Its bench, on which nothing can be taken off an unbreakable hundred.</summary>
public sealed class StrictBench : CellBench
{
    protected override Collected NewCollected() => new CollectedWhole();
}
