using Microsoft.AspNetCore.Http;

namespace Tolvik.Service.Http;

/// <summary>
/// Listening on loopback keeps other machines out, but not a web page in a browser on this one. Such a call gives itself
/// away: it names the page's origin, or, where the page's own name was made to lead here, a foreign host.
/// </summary>
static class Strangers
{
    /// <summary>Bytes. Room for a screenshot, or for as many waiting results as the game sends at once.</summary>
    public const int LargestRequest = 4_000_000;

    public static Task TurnAway(HttpContext context, RequestDelegate next)
    {
        if (IsOurs(context.Request, context.Connection.LocalPort))
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return CallTable.Send(context, Reply.Explained("this service answers its own game only"));
    }

    private static bool IsOurs(HttpRequest request, int port) =>
        request.Host.Host is "127.0.0.1" or "localhost" && (request.Host.Port ?? 80) == port &&
        (request.Headers.Origin.Count == 0 || request.Headers.Origin == "http://" + request.Host.Value) &&
        // A picture or a link in a page brings no origin.
        request.Headers["Sec-Fetch-Site"].ToString() is "" or "none" or "same-origin";
}
