namespace Tolvik.Service.Rooms;

/// <summary>
/// How fast one game may talk. Games send twenty messages a second, and a hundred at once after a stall. Who sends thousands would
/// keep the service busy, and the game of the other child too.
/// </summary>
sealed class Pace
{
    /// <summary>Messages that come at once, and then one each millisecond.</summary>
    private const int AtOnce = 500;

    private long next;

    public Task Keep()
    {
        var now = Environment.TickCount64;
        next = Math.Max(next, now - AtOnce) + 1;
        return next > now ? Task.Delay((int)(next - now)) : Task.CompletedTask;
    }
}
