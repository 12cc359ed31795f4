namespace Tolvik.Engine;

/// <summary>
/// Tweens on its object and below it follow game time, so they stand still in a pause as waits do. A disabled one makes an
/// island of real time inside another: for a card that moves while the game has stopped the clock.
/// </summary>
public sealed class GameTimeZone : Component
{
    internal static bool Holds(SceneObject thing)
    {
        for (var here = thing; here is not null; here = here.Parent)
            if (here.Find<GameTimeZone>() is { } zone)
                return zone.Enabled;
        return false;
    }
}
