namespace Tolvik.Game.Core;

/// <summary>
/// Put on a <c>string?[]</c> whose texts lie under numbered keys: with ("answer_option_", 3) under "answer_option_1" to "answer_option_3".
/// A list that was read has all of them, with null for a missing key.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NumberedAttribute(string prefix, int count) : Attribute
{
    public string Prefix { get; } = prefix;
    public int Count { get; } = count;

    /// <summary>The number of the first key.</summary>
    public int First { get; init; } = 1;

    /// <summary>Is written for what a shorter list doesn't have.</summary>
    public string? Absent { get; init; }
}
