using System.Globalization;
using System.Text.Json;

namespace Tolvik.Service.Classes;

/// <param name="text">Place and reason in a teacher's words, which the game translates.</param>
sealed class FileFlaw(FormattableString text) : Exception(FormattableString.Invariant(text))
{
    public FormattableString Text => text;
}

/// <summary>A value of the teacher's file that knows where it stands. What won't do throws a <see cref="FileFlaw"/>.</summary>
/// <param name="value">Undefined where the file leaves it out.</param>
/// <param name="place">Null for the whole file.</param>
sealed class FileEntry(JsonElement value, FormattableString? place = null)
{
    private const int LongestQuote = 30;

    public bool IsMissing => value.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null;

    public FileEntry this[string name] => new(value.TryGetProperty(name, out var found) ? found : default, Inside($"\"{name}\""));

    public FileFlaw Flaw(FormattableString reason) => new($"{place ?? $"the file"}: {reason}");

    /// <summary>A misspelt name would otherwise be passed over in silence, and so would the first of two alike.</summary>
    public FileEntry With(params string[] names)
    {
        if (value.ValueKind != JsonValueKind.Object)
            throw Wanted($"an entry in {{ }}");
        foreach (var (name, times) in value.EnumerateObject().CountBy(static field => field.Name))
            if (!names.Contains(name))
                throw Flaw($"{Quoted(name)} is not known here");
            else if (times > 1)
                throw Flaw($"{Quoted(name)} stands there twice");
        return this;
    }

    /// <summary>A list that is left out is empty.</summary>
    /// <param name="kind">What one of its entries is called.</param>
    public FileEntry[] List(string name, FormattableString kind) => this[name] switch
    {
        { IsMissing: true } => [],
        var list => [.. list.Items().Select((item, index) => new FileEntry(item, Inside($"{kind} {index + 1}")))],
    };

    /// <summary>A number may stand without quotes.</summary>
    public string Text(int longest, bool mayBeEmpty = false)
    {
        var text = IsMissing || value.ValueKind is JsonValueKind.String or JsonValueKind.Number ? value.ToString().Trim() : null;
        if (text is null || text == "" && !mayBeEmpty)
            throw Wanted($"a text");
        // What a letter of another encoding has become.
        if (text.Contains('\uFFFD'))
            throw Flaw($"a letter can't be read; save the file as UTF-8");
        return text.Length <= longest ? text : throw Flaw($"it has more than {longest} characters");
    }

    public int Number(int most = int.MaxValue) =>
        int.TryParse(value.ToString(), NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number >= 1 && number <= most
            ? number
            : throw (most == int.MaxValue ? Wanted($"a whole number above 0") : Wanted($"a whole number from 1 to {most}"));

    public bool Switch() => IsMissing || value.ValueKind is JsonValueKind.True or JsonValueKind.False
        ? value.ValueKind == JsonValueKind.True
        : throw Wanted($"true or false");

    public DateTimeOffset Time(TimeZoneInfo zone) =>
        DateTime.TryParseExact(value.ToString(), "yyyy-MM-dd H:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
        && time.Year is >= 2000 and < 3000
            ? new(time, zone.GetUtcOffset(time))
            : throw Wanted($"a date like 2027-01-31 16:00");

    public FileFlaw Wanted(FormattableString what) =>
        IsMissing ? Flaw($"{what} is missing") : Flaw($"{Quoted(value.ToString())} is not {what}");

    private JsonElement.ArrayEnumerator Items() => value.ValueKind == JsonValueKind.Array ? value.EnumerateArray() : throw Wanted($"a list in [ ]");

    private FormattableString Inside(FormattableString part) => place is null ? part : $"{place}, {part}";

    private static string Quoted(string text) => $"\"{(text.Length > LongestQuote ? text[..LongestQuote] + "…" : text).ReplaceLineEndings(" ")}\"";
}
