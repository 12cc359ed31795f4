/*
 * Hands out the words of a command line and removes each one taken. Options and flags are found
 * anywhere, so a command takes them before it calls Next, and calls End last to refuse leftovers.
 * Complaints are FormatExceptions, which the program answers with its usage.
 */
using System.Globalization;

namespace Tolvik.StageTool;

/// <summary>The words of a command line, taken one by one.</summary>
internal sealed class Words(IEnumerable<string> words)
{
    private readonly List<string> left = [.. words];

    public bool IsEmpty => left.Count == 0;

    public string Next()
    {
        if (left.Count == 0)
            throw new FormatException("Something is missing");
        var word = left[0];
        left.RemoveAt(0);
        return word;
    }

    /// <summary>What stands behind this word, wherever it is.</summary>
    public string? Option(string name)
    {
        var at = left.IndexOf(name);
        if (at < 0)
            return null;
        if (at == left.Count - 1)
            throw new FormatException($"{name} needs a value");
        var value = left[at + 1];
        left.RemoveRange(at, 2);
        return value;
    }

    /// <summary>
    /// Null if the option is absent. The invariant culture reads "0.5" alike on every machine.
    /// </summary>
    public float? Seconds(string name) => Option(name) is { } value ? float.Parse(value, CultureInfo.InvariantCulture) : null;

    /// <summary>
    /// Removes one occurrence; a repeated flag stays and End refuses it.
    /// </summary>
    public bool Flag(string name) => left.Remove(name);

    /// <summary>What is left, as one text.</summary>
    public string Rest()
    {
        var rest = string.Join(' ', left);
        left.Clear();
        return rest;
    }

    public void End()
    {
        if (left.Count > 0)
            throw new FormatException($"Too many words: {string.Join(' ', left)}");
    }
}
