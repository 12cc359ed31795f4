namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>Areas to be counted in unit squares.</summary>
public sealed class GameManager_UnitSquareConstructions : HouseBuilderGame
{
    protected override Plan Example { get; } = new SquarePlan([new(5, 5)]);

    protected override ResponseQuestion_Construction TutorialQuestion => new SquarePlan([new(2, 2)]).ToRecord();

    protected override Plan Read(ResponseQuestion_Construction question) => SquarePlan.Read(question);
}
