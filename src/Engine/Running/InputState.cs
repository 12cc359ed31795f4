using System.Numerics;

namespace Tolvik.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>A finger on the screen, in stage units from the centre, y up.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position);

public enum Key
{
    None, Escape, Enter, Space, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown, Shift, Control,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>
/// What the device reports for one frame. The window, a test or a tool fills it in before each frame; the running game
/// works out what began, moved and ended.
/// </summary>
public sealed class InputState
{
    /// <summary>Mouse place in stage units from the centre, y up.</summary>
    public Vector2 Mouse { get; set; }
    public bool LeftButton { get; set; }
    public bool RightButton { get; set; }
    public bool MiddleButton { get; set; }

    /// <summary>Notches turned since the last frame, up is positive.</summary>
    public float Wheel { get; set; }

    /// <summary>Fingers down now, by id. The left mouse button needs no entry here.</summary>
    public Dictionary<int, Vector2> Fingers { get; } = [];

    public HashSet<Key> KeysDown { get; } = [];

    /// <summary>Letters typed since the last frame, as the keyboard layout and input method make them.</summary>
    public string Typed { get; set; } = "";
}
