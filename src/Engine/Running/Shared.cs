namespace Tolvik.Engine;

/// <summary>
/// A class-wide value that belongs to the running game and not to the process: every game starts with the first value,
/// and two games side by side have one each. Put it behind a static property of the value's own name.
/// A shared value that holds a destroyed object reads as null.
/// </summary>
public sealed class Shared<T>(Func<T> first)
{
    private readonly int slot = SharedSlots.Take();

    public T Value
    {
        get
        {
            var box = Box;
            box.LetGoOfDestroyed();
            return box.Value;
        }
        set => Box.Value = value;
    }

    private Box<T> Box
    {
        get
        {
            var values = RunningGame.Current.SharedValues;
            while (values.Count <= slot)
                values.Add(null);
            return (Box<T>)(values[slot] ??= new Box<T> { Value = first() });
        }
    }
}

internal abstract class Box
{
    /// <summary>Forgets a destroyed object, which would keep its whole scene in memory.</summary>
    public abstract void LetGoOfDestroyed();
}

internal sealed class Box<T> : Box
{
    public required T Value;

    public override void LetGoOfDestroyed()
    {
        if (Value is SceneObject { Destroyed: true } or Component { Destroyed: true })
            Value = default!;
    }
}

internal static class SharedSlots
{
    [SameForAllGames]
    private static int taken = -1;

    public static int Take() => Interlocked.Increment(ref taken);
}
