namespace Tolvik.Game.Core;

/// <summary>
/// Put on a <c>string?[]</c> whose texts lie under numbered keys: with (3, "answer_option_#") under "answer_option_1" to "answer_option_3".
/// With several keys, all that have the same number lie side by side. A list that was read has all of them, with null for a missing key.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NumberedAttribute(int count, params string[] keys) : Attribute
{
    /// <summary>The first number.</summary>
    public int First { get; init; } = 1;

    /// <summary>Is written for what a shorter list doesn't have.</summary>
    public string? Absent { get; init; }

    internal string[] Keys => [.. from number in Enumerable.Range(First, count) from key in keys select key.Replace("#", $"{number}")];
}
