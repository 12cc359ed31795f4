namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The adaptive build.</summary>
public sealed class P57_GameManager_274_AL : TrailGame
{
    protected override ResponseQuestion_P274? TutorialQuestion => null;

    protected override (float In, float Out) Running => (3, 2);

    protected override float TimeBeforeWrong => 1;

    protected override float ChangingTime => 0.15f;
}
