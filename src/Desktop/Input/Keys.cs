using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>From the window library's key symbols, which follow the keyboard's layout, to the game's keys.</summary>
internal static class Keys
{
    /// <summary>Marks symbols that stand for a key without a letter.</summary>
    private const int NoLetter = 1 << 30;

    public static Key Of(int symbol) => symbol switch
    {
        >= 'a' and <= 'z' => Key.A + (symbol - 'a'),
        >= '0' and <= '9' => Key.D0 + (symbol - '0'),
        8 => Key.Backspace,
        9 => Key.Tab,
        13 or (NoLetter | 0x58) => Key.Enter,
        27 => Key.Escape,
        ' ' => Key.Space,
        127 => Key.Delete,
        >= (NoLetter | 0x3A) and <= (NoLetter | 0x45) => Key.F1 + (symbol - (NoLetter | 0x3A)),
        NoLetter | 0x4A => Key.Home,
        NoLetter | 0x4B => Key.PageUp,
        NoLetter | 0x4D => Key.End,
        NoLetter | 0x4E => Key.PageDown,
        NoLetter | 0x4F => Key.Right,
        NoLetter | 0x50 => Key.Left,
        NoLetter | 0x51 => Key.Down,
        NoLetter | 0x52 => Key.Up,
        NoLetter | 0xE0 or (NoLetter | 0xE4) => Key.Control,
        NoLetter | 0xE1 or (NoLetter | 0xE5) => Key.Shift,
        _ => Key.None,
    };
}
