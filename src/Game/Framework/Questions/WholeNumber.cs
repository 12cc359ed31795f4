using System.Globalization;

namespace Tolvik.Game.Framework;

/// <summary>The numbers of records, which come as texts, and their words.</summary>
public static class WholeNumber
{
    /// <summary>From 0 to 20. Each is a term.</summary>
    public static IReadOnlyList<string> Words { get; } =
    [
        "Zero", "One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine", "Ten",
        "Eleven", "Twelve", "Thirteen", "Fourteen", "Fifteen", "Sixteen", "Seventeen", "Eighteen", "Nineteen", "Twenty",
    ];

    /// <summary>Null for anything but digits, and for more than an <see cref="int"/> holds.</summary>
    public static int? Read(string? text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
