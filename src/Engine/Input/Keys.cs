namespace Tolvik.Engine;

/// <summary>The keyboard, for code that reads it directly.</summary>
public static class Keys
{
    private static KeyState State => RunningGame.Current.Pointer.Keys;

    /// <summary>Went down in this frame.</summary>
    public static bool Pressed(Key key) => State.Pressed(key);

    public static bool Held(Key key) => State.Held(key);

    /// <summary>Was let go in this frame.</summary>
    public static bool Released(Key key) => State.Released(key);

    /// <summary>Any key, mouse button or finger went down in this frame.</summary>
    public static bool AnyPressed => State.AnyPressed || RunningGame.Current.Pointer.AnyPressed;

    /// <summary>Letters typed since the last frame, as the keyboard's layout makes them.</summary>
    public static string Typed => State.Typed;

    /// <summary>True when the key goes down, and again and again while it is held, as in writing.</summary>
    internal static bool Repeats(Key key) => State.Repeats(key);
}

internal sealed class KeyState
{
    private const int FirstRepeat = 30;
    private const int RepeatEvery = 2;

    private UInt128 now;
    private UInt128 before;
    private Key newest;
    private int heldFor;

    public string Typed { get; private set; } = "";

    public bool AnyPressed => (now & ~before) != 0;

    public void Take(InputState input)
    {
        (before, now) = (now, 0);
        foreach (var key in input.KeysDown)
            now |= Bit(key);
        heldFor++;
        if (AnyPressed)
            (newest, heldFor) = ((Key)(int)UInt128.TrailingZeroCount(now & ~before), 0);
        Typed = input.Typed;
    }

    public bool Pressed(Key key) => (now & ~before & Bit(key)) != 0;

    public bool Held(Key key) => (now & Bit(key)) != 0;

    public bool Released(Key key) => (before & ~now & Bit(key)) != 0;

    public bool Repeats(Key key) =>
        Pressed(key) || key == newest && Held(key) && heldFor >= FirstRepeat && (heldFor - FirstRepeat) % RepeatEvery == 0;

    private static UInt128 Bit(Key key) => UInt128.One << (int)key;
}
