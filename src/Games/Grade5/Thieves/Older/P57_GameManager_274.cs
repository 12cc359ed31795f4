namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The plain build, with a story and a tutorial.</summary>
public sealed class P57_GameManager_274 : TrailGame
{
    public P57_GameManager_274() => (retryStays, timeBeforeScore, timeAfterScore) = (2, 1, 1);

    protected override (float In, float Out) Running => (3, 2.5f);

    protected override float TimeBeforeWrong => 2;

    protected override float ChangingTime => 0.1f;
}
