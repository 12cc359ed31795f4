using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Game.Core;

namespace Tolvik.Service.Http;

/// <summary>One call of the game, its form already read. What is missing reads as empty text.</summary>
sealed class Call(HttpContext context, IFormCollection form)
{
    /// <summary>Who plays, under whichever name the screen sends it.</summary>
    public string GameCode => FirstOf("X-username", "X-game-code", "X-token");

    /// <summary>The long code that a device sends beside a login name, since it has signed in under that name.</summary>
    public string Proof => Header(UserProfileManager.ProofHeader);

    /// <summary>What a sign-in gave out as the account's id.</summary>
    public string AccountKey => Header("X-user-id");

    /// <summary>What a sign-in gave out as the access token.</summary>
    public string Bearer => Header("Authorization").Split(' ', 2) is ["Bearer", var token] ? token : "";

    /// <summary>Set when nobody waits for the answer any more.</summary>
    public CancellationToken HungUp => context.RequestAborted;

    /// <summary>The machine that calls.</summary>
    public string Machine => MachineOf(context);

    /// <summary>The address under which the caller reached the service, without a slash at its end.</summary>
    public string Origin => $"{context.Request.Scheme}://{context.Request.Host}";

    public static string MachineOf(HttpContext context) => $"{context.Connection.RemoteIpAddress}";

    public string Field(string name) => form[name].ToString();

    /// <summary>A field that holds a JSON object; null where it holds anything else.</summary>
    public JsonObject? Record(string name)
    {
        try
        {
            var sent = JsonNode.Parse(Field(name), documentOptions: new() { AllowDuplicateProperties = false });
            // Its texts are read only when asked for: a spoilt one shall show here, not in the middle of an answer.
            sent?.ToJsonString();
            return sent as JsonObject;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    public string Part(string name) => context.Request.RouteValues[name] as string ?? "";

    public string Query(string name) => context.Request.Query[name].ToString();

    public IFormFile? File(string name) => form.Files.GetFile(name);

    public string Header(string name) => context.Request.Headers[name].ToString();

    private string FirstOf(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (Header(name) is { Length: > 0 } value)
                return value;
        return "";
    }
}
