namespace Tolvik.Game.Core;

/// <summary>
/// Put on a <c>string?[]</c> whose texts lie under numbered keys: with ("answer_option_", 3) the first one under "answer_option_1", and so
/// on. A list that was read has them all, null where a key is missing, or none if none is there. In a shorter one the rest is written as null.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class NumberedAttribute(string prefix, int count) : Attribute
{
    public string Prefix { get; } = prefix;
    public int Count { get; } = count;
}
