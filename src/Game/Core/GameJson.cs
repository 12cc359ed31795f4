using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json.Serialization.Metadata;
using System.Text.Json.Serialization;
using System.Text.Json;
using System.Text;

namespace Tolvik.Game.Core;

/// <summary>
/// How the game reads and writes JSON: the service's answers, packed texts, stored settings, results.
/// Plain classes with fields or properties named exactly like the keys are all it needs. Unknown keys are ignored,
/// missing ones keep their default, and writing is compact, in declared order, with null for what is absent.
/// Old texts and some services write numbers as texts and texts as numbers: both are read as the field wants them.
/// </summary>
public static class GameJson
{
    public static JsonSerializerOptions Options { get; } = MakeOptions();

    /// <exception cref="JsonException">The text is not JSON, or has another shape than <typeparamref name="T"/>.</exception>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>Null for no text, and for one that isn't such a record.</summary>
    public static T? ReadOrNull<T>(string? json) where T : class
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : Read<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Writes every member of the object's own class, also when it is held as a base class.</summary>
    public static string Write(object? value) => JsonSerializer.Serialize(value, Options);

    private static JsonSerializerOptions MakeOptions()
    {
        var options = new JsonSerializerOptions
        {
            IncludeFields = true,
            // The texts travel in form fields and files, never inside a web page, so "3+4" may stay readable.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NumberTheKeys, BaseMembersFirst } },
            Converters =
            {
                new TextConverter(),
                new FlagConverter(),
                new PlaceConverter(),
                new NumberConverter<int>((writer, value) => writer.WriteNumberValue(value)),
                new NumberConverter<long>((writer, value) => writer.WriteNumberValue(value)),
                new NumberConverter<float>((writer, value) => writer.WriteNumberValue(value)),
                new NumberConverter<double>((writer, value) => writer.WriteNumberValue(value)),
            },
        };
        options.MakeReadOnly();
        return options;
    }

    /// <summary>Puts the keys of a <see cref="NumberedAttribute"/> in the place where its list stands.</summary>
    private static void NumberTheKeys(JsonTypeInfo type)
    {
        foreach (var list in type.Properties.ToArray())
        {
            if (list.AttributeProvider?.GetCustomAttributes(typeof(NumberedAttribute), false) is not [NumberedAttribute numbered])
                continue;
            string?[] Texts(object record) => (string?[])list.Get!(record)!;
            var keys = numbered.Keys;
            type.OnDeserializing += record => list.Set!(record, new string?[keys.Length]);
            var place = type.Properties.IndexOf(list);
            type.Properties.RemoveAt(place);
            foreach (var (i, key) in keys.Index())
            {
                var item = type.CreateJsonPropertyInfo(typeof(string), key);
                item.AttributeProvider = list.AttributeProvider;
                item.Get = record => Texts(record).ElementAtOrDefault(i) ?? numbered.Absent;
                item.Set = (record, text) => Texts(record)[i] = (string?)text;
                type.Properties.Insert(place + i, item);
            }
        }
    }

    /// <summary>The serializer would write a derived class's own members before those it inherits.</summary>
    private static void BaseMembersFirst(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            var depth = 0;
            for (var declaring = (property.AttributeProvider as MemberInfo)?.DeclaringType; declaring != null; declaring = declaring.BaseType)
                depth++;
            property.Order = depth;
        }
    }

    private static string RawText(ref Utf8JsonReader reader) =>
        Encoding.UTF8.GetString(reader.HasValueSequence ? System.Buffers.BuffersExtensions.ToArray(reader.ValueSequence) : reader.ValueSpan);

    private static JsonException Unexpected(ref Utf8JsonReader reader, string wanted) =>
        new($"Expected {wanted}, found {reader.TokenType}.");

    private sealed class TextConverter : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString(),
            JsonTokenType.Number => RawText(ref reader),
            JsonTokenType.True => bool.TrueString,
            JsonTokenType.False => bool.FalseString,
            _ => throw Unexpected(ref reader, "a text"),
        };

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }

    private sealed class FlagConverter : JsonConverter<bool>
    {
        public override bool HandleNull => true;

        public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.True => true,
            JsonTokenType.False or JsonTokenType.Null => false,
            JsonTokenType.Number => reader.GetDouble() != 0,
            JsonTokenType.String when bool.TryParse(reader.GetString(), out var flag) => flag,
            JsonTokenType.String when reader.GetString() is "" or "0" or "1" => reader.GetString() == "1",
            _ => throw Unexpected(ref reader, "true or false"),
        };

        public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
    }

    /// <summary>A place in space, {"x":0,"y":-2500,"z":0}.</summary>
    private sealed class PlaceConverter : JsonConverter<Vector3>
    {
        private sealed record Place(float x, float y, float z);

        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<Place>(ref reader, options) is { } place ? new(place.x, place.y, place.z) : default;

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new Place(value.X, value.Y, value.Z), options);
    }

    /// <summary>An absent number reads as 0, whether its key is missing, null or an empty text.</summary>
    private sealed class NumberConverter<T>(Action<Utf8JsonWriter, T> write) : JsonConverter<T> where T : struct, INumber<T>
    {
        public override bool HandleNull => true;

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var text = reader.TokenType switch
            {
                JsonTokenType.Null => "",
                JsonTokenType.Number => RawText(ref reader),
                JsonTokenType.String => reader.GetString()!,
                JsonTokenType.True => "1",
                JsonTokenType.False => "0",
                _ => throw Unexpected(ref reader, "a number"),
            };
            if (string.IsNullOrWhiteSpace(text))
                return T.Zero;
            return T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
                ? value
                : throw new JsonException($"Expected a number that fits {typeof(T).Name}, found \"{text}\".");
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => write(writer, value);
    }
}
