namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The same with measures.</summary>
public sealed class P44_GameManager_237_New : P44_GameManager_231_New
{
    protected override ResponseQuestion_Toy TutorialQuestion => ResponseQuestion_Toy.Of("1ft=12in", "3ft=36in", "11ft=132in", "12ft=144in");
}
