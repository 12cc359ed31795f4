using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tolvik.Game.Core;

/// <summary>On a text that is itself JSON: it stands in the record as it is, not as a text inside a text.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RawJsonAttribute() : JsonConverterAttribute(typeof(Converter))
{
    private sealed class Converter : JsonConverter<string>
    {
        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var value = JsonDocument.ParseValue(ref reader);
            return value.RootElement.GetRawText();
        }

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteRawValue(value);
    }
}
