namespace Tolvik.Service.Rooms;

/// <summary>
/// Remembers which two were seated together and parted without a duel. A player who only takes seats would otherwise be everybody's
/// partner, and each child would get a robot.
/// </summary>
sealed class Partings(TimeProvider clock)
{
    /// <summary>Friends may change their minds once. After the second time both meet others for a while.</summary>
    private const int Most = 2;

    /// <summary>Beyond any school's. What is forgotten then does no harm.</summary>
    private const int Room = 100_000;

    private static readonly TimeSpan Apart = TimeSpan.FromMinutes(10);

    private readonly Dictionary<(string, string), (int Times, DateTimeOffset Last)> known = [];

    public bool KeepApart(Member one, Member other) => Times(one, other) >= Most;

    public void Count(Member one, Member other)
    {
        if (known.Count == Room)
            known.Clear();
        known[Pair(one, other)] = (Times(one, other) + 1, clock.GetUtcNow());
    }

    public void Forget(Member one, Member other) => known.Remove(Pair(one, other));

    private int Times(Member one, Member other) =>
        known.TryGetValue(Pair(one, other), out var last) && (clock.GetUtcNow() - last.Last).Duration() < Apart ? last.Times : 0;

    private static (string, string) Pair(Member one, Member other) =>
        string.CompareOrdinal(one.PlayerId, other.PlayerId) < 0 ? (one.PlayerId, other.PlayerId) : (other.PlayerId, one.PlayerId);
}
