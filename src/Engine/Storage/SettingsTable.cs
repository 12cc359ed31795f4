using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tolvik.Engine;

/// <summary>Small values by key, as they stand in a file: numbers and texts.</summary>
internal sealed class SettingsTable
{
    private static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly SortedDictionary<string, object> values = new(StringComparer.Ordinal);

    /// <summary>Set by each change; whoever keeps the table in a file clears it.</summary>
    public bool Changed { get; set; }

    /// <exception cref="JsonException">The content is no table.</exception>
    public static SettingsTable Parse(byte[] content)
    {
        var table = new SettingsTable();
        using var document = JsonDocument.Parse(content);
        if (document.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException("It holds no keys.");
        foreach (var entry in document.RootElement.EnumerateObject())
            table.Set(entry.Name, entry.Value.ValueKind switch
            {
                JsonValueKind.Number => entry.Value.GetDouble(),
                JsonValueKind.String or JsonValueKind.True or JsonValueKind.False => entry.Value.ToString(),
                _ => throw new JsonException("It holds what is neither a number nor a text."),
            });
        table.Changed = false;
        return table;
    }

    public byte[] Write()
    {
        var content = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(content, Readable))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in values)
                if (value is string text)
                    writer.WriteString(key, text);
                else if (value is double number && number == (float)number)
                    writer.WriteNumber(key, (float)number);
                else
                    writer.WriteNumber(key, (double)value);
            writer.WriteEndObject();
        }
        return content.WrittenSpan.ToArray();
    }

    public int Int(string key, int missing) =>
        values.TryGetValue(key, out var value) && value is double number && number == (int)number ? (int)number : missing;

    public float Float(string key, float missing) => values.TryGetValue(key, out var value) && value is double number ? (float)number : missing;

    public string Text(string key, string missing) => values.TryGetValue(key, out var value) && value is string text ? text : missing;

    public string[] Keys => [.. values.Keys];

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, object value)
    {
        if (value is double number && !double.IsFinite(number))
        {
            GameLog.Error($"{key} can't be kept: {number} is no number");
            return;
        }
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        Changed = true;
    }

    public void Delete(string key) => Changed |= values.Remove(key);

    public void ChangeKeys(Func<string, string?> change)
    {
        foreach (var (key, value) in values.ToArray())
        {
            var changed = change(key);
            if (changed == key)
                continue;
            Delete(key);
            if (changed is not null)
                Set(changed, value);
        }
    }

    public void DeleteAll()
    {
        Changed |= values.Count > 0;
        values.Clear();
    }
}
