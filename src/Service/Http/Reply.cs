using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Game.Contract;

namespace Tolvik.Service.Http;

/// <summary>
/// The envelope of every answer. The game tells outcomes apart by the status word alone, and some of its screens search
/// the raw text for it, so the text is compact and in this order.
/// </summary>
sealed record Reply(string Status, string Message = "", JsonNode? Data = null)
{
    public static readonly Reply Done = new("success");

    /// <summary>The caller is unknown, or doesn't own what was asked for. The game then tries the next address.</summary>
    public static readonly Reply Unauthorised = new("fail-unauthorised", "unknown player");

    /// <summary>It can never be kept, however often it is sent.</summary>
    public static readonly Reply UnreadableResult = Refused("unreadable result");

    /// <summary>Too many for now. A game keeps what is answered so and sends it again; what has "failed" it may forget.</summary>
    public static readonly Reply Later = Explained(AccountRules.TooManyTries);

    private static readonly JsonWriterOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Changes who the game plays as.</summary>
    public JsonNode? Command { get; init; }

    /// <summary>Long work that needs no database. It is done while others are answered, and gives the reply that is sent.</summary>
    public Func<Reply>? Rest { get; private init; }

    public bool Succeeded => Status == "success";

    public static Reply With(JsonNode data) => new("success", "", data);

    public static Reply After(Func<Reply> rest) => Done with { Rest = rest };

    /// <summary>Wrong input: the game stops and shows its own words.</summary>
    public static Reply Refused(string message) => new("failed", message);

    /// <summary>Refused where the screen shows the service's words.</summary>
    public static Reply Explained(string message) => new("error", message);

    /// <summary>The player is gone; the game says so and goes on as this guest.</summary>
    public static Reply Deleted(string successor) => With(new JsonObject()) with
    {
        Command = new JsonObject { ["name"] = "handle_deleted_student_id", ["param"] = new JsonObject { ["student_id"] = successor } },
    };

    public byte[] ToJson()
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, Plain))
        {
            writer.WriteStartObject();
            writer.WriteString("status", Status);
            writer.WriteString("message", Message);
            if (Command != null)
            {
                writer.WritePropertyName("cmd");
                Command.WriteTo(writer);
            }
            if (Data != null)
            {
                writer.WritePropertyName("data");
                Data.WriteTo(writer);
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }
}
