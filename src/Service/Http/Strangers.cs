using Microsoft.AspNetCore.Http;
using Tolvik.Service.Sharing;

namespace Tolvik.Service.Http;

/// <summary>
/// Listening on loopback keeps other machines out, but not a web page in a browser on this one. Such a call gives itself
/// away: it names the page's origin, or, where the page's own name was made to lead here, a foreign host. A shared service
/// wants the join key besides. This comes before everything that the service has to say, under any path.
/// </summary>
sealed class Strangers(SharedAddress? shared)
{
    /// <summary>Bytes. Room for a screenshot, or for as many waiting results as the game sends at once.</summary>
    public const int LargestRequest = 4_000_000;

    /// <summary>As for an unknown player: the game keeps what it wanted to send.</summary>
    private static readonly Reply NotJoined = new("fail-unauthorised", "this service answers only games that have joined it");

    public Task TurnAway(HttpContext context, RequestDelegate next)
    {
        var refusal = !IsOurs(context.Request, context.Connection.LocalPort) ? Reply.Explained("this service answers its own game only")
            : shared?.Admits(context.Request) == false ? NotJoined : null;
        if (refusal is null)
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return CallTable.Send(context, refusal);
    }

    private bool IsOurs(HttpRequest request, int port)
    {
        var (scheme, usualPort) = shared is null ? (Uri.UriSchemeHttp, 80) : (Uri.UriSchemeHttps, 443);
        return (shared is null ? request.Host.Host is "127.0.0.1" or "localhost" : shared.IsNamed(request.Host.Host)) &&
            (request.Host.Port ?? usualPort) == port &&
            (request.Headers.Origin.Count == 0 || request.Headers.Origin == $"{scheme}://{request.Host.Value}") &&
            // A picture or a link in a page brings no origin.
            request.Headers["Sec-Fetch-Site"].ToString() is "" or "none" or "same-origin";
    }
}
