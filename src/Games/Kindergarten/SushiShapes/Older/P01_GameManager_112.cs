namespace Tolvik.Games.Kindergarten.SushiShapes;

public sealed class P01_GameManager_112 : AngleGame
{
    protected override string AnswerText => Counts("quad");

    protected override ResponseQuestion_P112 TutorialQuestion => AngleOrders.Write(AngleOrders.Of([4, 4, 4, 0], [3, 1, 0, 0]));
}
