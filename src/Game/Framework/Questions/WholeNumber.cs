using System.Globalization;

namespace Tolvik.Game.Framework;

/// <summary>Reads the numbers of records, which come as texts.</summary>
public static class WholeNumber
{
    /// <summary>Null for anything but digits, and for more than an <see cref="int"/> holds.</summary>
    public static int? Read(string? text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
