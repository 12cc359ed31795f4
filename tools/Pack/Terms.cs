/*
 * Writes one JSON object for each language, with a property for each pair in the order the lists
 * give them. Pack builds the bytes first and hands them to the output both as text and as the
 * content to write.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Tolvik.Pack;

/// <summary>Joins the tables of each language into the one that the game reads.</summary>
public static class Terms
{
    public const string Folder = "terms";

    public static void Pack(Lists lists, Output output)
    {
        foreach (var language in lists.Languages(Folder))
        {
            var table = Table(lists.Pairs($"{Folder}/{language}"));
            output.Make($"{Folder}/{language}.json", Encoding.UTF8.GetString(table), () => table);
        }
    }

    private static byte[] Table(IEnumerable<Entry> terms)
    {
        using var table = new MemoryStream();
        // The writer buffers, so its block must end before ToArray reads the stream. The relaxed
        // encoder leaves a letter such as é as it is instead of escaping it.
        using (var writer = new Utf8JsonWriter(table, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping }))
        {
            writer.WriteStartObject();
            foreach (var term in terms)
                writer.WriteString(term.Name, term.Value);
            writer.WriteEndObject();
        }
        return table.ToArray();
    }
}
