namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The same with measures.</summary>
public sealed class P44_GameManager_237 : P44_GameManager_231
{
    protected override ResponseQuestion_Toy TutorialQuestion => ResponseQuestion_Toy.Of("1m=100cm", "2m=200cm", "4m=400cm", "5m=500cm");
}
