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

    public Task TurnAway(HttpContext context, RequestDelegate next)
    {
        var isOurs = IsOurs(context.Request, context.Connection.LocalPort);
        if (isOurs && shared?.Admits(context.Request) != false)
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        // Otherwise a line full of such requests would keep the service busy, and a few hundred of them everybody waiting.
        context.Response.Headers.Connection = "close";
        // To a game an empty answer is a lost connection: it offers to play on and keeps its results.
        return isOurs ? Task.CompletedTask : CallTable.Send(context, Reply.Explained("this service answers its own game only"));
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
