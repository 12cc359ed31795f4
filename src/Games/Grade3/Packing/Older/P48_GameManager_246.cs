namespace Tolvik.Games.Grade3.Packing;

/// <summary>The plain build.</summary>
public sealed class P48_GameManager_246 : OrangeGame
{
    public P48_GameManager_246() => (retryStays, feedbackTime, timeBeforeScore, timeAfterScore) = (1, 1.5f, 0, 0);
}
