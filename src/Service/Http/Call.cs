using Microsoft.AspNetCore.Http;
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

    public string Field(string name) => form[name].ToString();

    public string Part(string name) => context.Request.RouteValues[name] as string ?? "";

    public string Query(string name) => context.Request.Query[name].ToString();

    public IFormFile? File(string name) => form.Files.GetFile(name);

    private string Header(string name) => context.Request.Headers[name].ToString();

    private string FirstOf(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (Header(name) is { Length: > 0 } value)
                return value;
        return "";
    }
}
