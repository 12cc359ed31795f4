namespace Tolvik.Games.Grade3.Packing;

/// <summary>The plain build.</summary>
public sealed class P48_GameManager_243 : JuiceGame
{
    public P48_GameManager_243() => (retryStays, feedbackTime, timeBeforeScore, timeAfterScore) = (1, 1.5f, 0, 0);
}
