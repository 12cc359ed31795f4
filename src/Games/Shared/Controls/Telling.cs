using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// Goes through things one after the other while the game rests, so that the stage never stands still: cells are counted, a sum counts
/// along. It takes no time of its own: <code>this.OneByOne(cubes, rest, cube => cube.Object.Pop()); yield return rest;</code>
/// </summary>
public static class Telling
{
    /// <param name="seconds">Spread evenly over them, the first at once.</param>
    public static void OneByOne<T>(this Behaviour teller, IEnumerable<T> things, float seconds, Action<T> tell)
    {
        T[] all = [.. things];
        foreach (var (i, thing) in all.Index())
            if (i == 0)
                tell(thing);
            else
                teller.After(seconds * i / all.Length, () => tell(thing));
    }
}
