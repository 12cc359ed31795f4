/*
 * Sends one request to the web service and turns its end into a ResponseStatusType for the
 * caller's callback. ProcessCallingAPI makes the object and passes the call to Begin, which builds
 * the request and starts RunWaiting. That routine polls until the request is done or patience runs
 * out; End then judges, logs, gives up the object and calls Tell. The call, the request and the
 * start time are fields that Begin sets, so the other instance methods rely on it having run. The
 * static Judge of a request uses no instance state, so FeedbackForm can apply it to a request of
 * its own.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// One call of the web service, on an object of its own that outlives scenes and goes when the call is over. The reply's
/// <c>status</c> word decides what came of it, not the HTTP status. Nothing is tried twice.
/// </summary>
public sealed class WWWProcessor : ApiCaller<WWWProcessor>, IApiCaller<WWWProcessor>
{
    public enum RequestMethodType { GET, POST, PUT, DELETE }

    public enum ResponseStatusType
    {
        /// <summary>
        /// No verdict yet; neither Judge method returns it.
        /// </summary>
        NONE,
        SUCCESS,

        /// <summary>No connection, or an empty reply.</summary>
        FAILED_WITH_OFFLINE,
        /// <summary>
        /// Patience ran out while online, and what came by then, if anything, was neither a success
        /// nor an empty reply.
        /// </summary>
        FAILED_WITH_TIME_OUT,

        /// <summary>A reply that makes no sense.</summary>
        FAILED_WITH_TECHNICAL_ISSUE,
        FAILED_WITH_EXCEPTION,
        FAILED_WITH_UNAUTHORISED,

        /// <summary>The service refused, and says why.</summary>
        FAILED_WITH_ERROR,
    }

    /// <summary>What every reply begins with; its <c>data</c> is the caller's.</summary>
    public class ServerResponse
    {
        /// <summary>
        /// Null when the reply lacks the field; Judge then calls it a technical issue.
        /// </summary>
        public string? status { get; set; }
        public string? message { get; set; }
    }

    public const float DEFAULT_TIME_OUT_DURATION = 30;
    public const string HEADER_HTTP_METHOD_OVERRIDE = "X-HTTP-Method-Override";
    public const string HEADER_REQUEST_METHOD_GET = "GET";
    public const string HEADER_REQUEST_METHOD_POST = "POST";
    public const string HEADER_REQUEST_METHOD_PUT = "PUT";
    public const string HEADER_REQUEST_METHOD_DELETE = "DELETE";
    public const string HEADER_CONTENT_TYPE = "Content-Type";
    public const string HEADER_CONTENT_WWW_FORM_URLENCODED = "application/x-www-form-urlencoded";
    public const string HEADER_CONTENT_MULTIPART_FORM_DATA = "multipart/form-data";

    private ApiCall call;
    private WebRequest request;
    private DateTime apiCallingStartedTime;

    public string GetURL() => call.Url;

    public DateTime GetApiCallingStartedTime() => apiCallingStartedTime;

    /// <summary>Names the method in a header. The call itself is a POST if it has a form, and otherwise a GET.</summary>
    public static Dictionary<string, string> GetHeaders(RequestMethodType requestMethod)
    {
        // GET is also the answer for a value outside the enum.
        var method = requestMethod switch
        {
            RequestMethodType.POST => HEADER_REQUEST_METHOD_POST,
            RequestMethodType.PUT => HEADER_REQUEST_METHOD_PUT,
            RequestMethodType.DELETE => HEADER_REQUEST_METHOD_DELETE,
            _ => HEADER_REQUEST_METHOD_GET,
        };
        // PUT, for example, gives two headers: the override with "PUT", and the form content type.
        // GET gives the override alone.
        var headers = new Dictionary<string, string> { [HEADER_HTTP_METHOD_OVERRIDE] = method };
        if (method != HEADER_REQUEST_METHOD_GET)
            headers[HEADER_CONTENT_TYPE] = HEADER_CONTENT_WWW_FORM_URLENCODED;
        return headers;
    }

    public static WWWProcessor ProcessCallingAPI(ApiCall call)
    {
        var processor = new SceneObject("WWWProcessorObject").Add<WWWProcessor>();
        // The object must outlive a scene change before the call begins, or its routine could go
        // with the scene and the callback would not come.
        SceneLoader.KeepAcrossScenes(processor.Object);
        processor.Begin(call);
        return processor;
    }

    /// <summary>
    /// The match is exact and case-sensitive: "Success", an unknown word and null all end as a
    /// technical issue.
    /// </summary>
    private static ResponseStatusType Judge(string? status) => status switch
    {
        "success" => ResponseStatusType.SUCCESS,
        "failed" or "fail" => ResponseStatusType.FAILED_WITH_ERROR,
        "exception" => ResponseStatusType.FAILED_WITH_EXCEPTION,
        "fail-unauthorised" => ResponseStatusType.FAILED_WITH_UNAUTHORISED,
        _ => ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE,
    };

    private void Begin(ApiCall given)
    {
        (call, apiCallingStartedTime) = (given, GameClock.Now);
        GameLog.Debug(string.Create(CultureInfo.InvariantCulture, $"<< SEND >> Calling API at time: {apiCallingStartedTime:HH:mm:ss}\n{Describe()}\n-"));
        // Only null counts as absent, so an empty form still makes a POST. A call with files alone
        // is a POST too.
        request = call.Form is null && call.Files is null
            ? WebRequest.Get(call.Url, call.Headers)
            : WebRequest.Post(call.Url, MakeForm(), call.Headers);
        StartRoutine(RunWaiting());
    }

    private string Describe()
    {
        // Form values are left out when the call's LogsContent is false, but their names stay in
        // the log.
        var text = new StringBuilder("url: " + Private.Shown(call.Url));
        foreach (var (name, value) in call.Headers ?? [])
            text.Append($"\nheaders[ \"{name}\" ]: {Private.Shown(name, value)}");
        foreach (var (name, value) in call.Form ?? [])
            text.Append($"\nparameters[ \"{name}\" ]: {(call.LogsContent ? Private.Shown(name, value) : "")}");
        foreach (var (name, value) in call.Files ?? [])
            text.Append($"\nbinary_data[ \"{name}\" ]: {value}");
        return text.ToString();
    }

    private WebForm MakeForm()
    {
        var form = new WebForm();
        foreach (var (name, value) in call.Form ?? [])
            form.Add(name, value);
        foreach (var (name, file) in call.Files ?? [])
            form.AddFile(name, file.GetContents(), file.GetFileName(), file.GetMimeType());
        return form;
    }

    private IEnumerator<Wait> RunWaiting()
    {
        if (call.Loading.Exists())
            call.Loading.Show();
        // A time-out of zero or less means the default of 30. The loop yields before its first
        // check, so even a request that is done at once is judged only after the routine resumes.
        var (began, patience) = (GameClock.Time, call.TimeOut > 0 ? call.TimeOut : DEFAULT_TIME_OUT_DURATION);
        do
            yield return Wait.Frame;
        while (!request.IsDone && GameClock.Time - began <= patience);
        // Lateness is measured again after the loop, so a request can be both done and late. With
        // a patience of 30, a "failed" reply first seen at 30.2 ends as a time-out, while a
        // "success" reply still counts.
        End(isLate: GameClock.Time - began > patience);
    }

    /// <summary>What came of a request that is done, or that nobody waits for any longer. Its reply decides, if there is one.</summary>
    internal static ResponseStatusType Judge(WebRequest request, bool isLate, out string note)
    {
        // The order of the verdicts matters: success first, then offline, then late, then whatever
        // the status word said. So a "failed" reply that is read after the connection went is
        // reported as offline, not as an error.
        var (isDone, text) = (request.IsDone, request.Text);
        var judged = ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE;
        note = request.Error ?? "None";
        if (isDone && text == "")
            note = "Empty string from WWW text.";
        else if (isDone)
            try
            {
                // Text that isn't JSON throws here; judged then keeps its first value, a technical
                // issue, and the note carries the parser's message.
                judged = Judge(GameJson.Read<ServerResponse>(text)?.status);
            }
            catch (JsonException exception)
            {
                note = "Exception Error: " + exception.Message;
            }
        // A success counts however late it came and whatever the network does now.
        return judged == ResponseStatusType.SUCCESS ? judged
            : !GameSetting.isOnline || isDone && text == "" ? ResponseStatusType.FAILED_WITH_OFFLINE
            : isLate ? ResponseStatusType.FAILED_WITH_TIME_OUT
            : judged;
    }

    private void End(bool isLate)
    {
        // Everything is read from the request before Abort, so that the verdict and the log
        // describe it as the waiting left it.
        var (isDone, text, status) = (request.IsDone, request.Text, Judge(request, isLate, out var note));
        request.Abort();
        if (call.Loading.Exists())
            call.Loading.Hide();
        var now = GameClock.Now;
        GameLog.Debug(string.Create(CultureInfo.InvariantCulture, $"""
            << RETURN >> API calling from time at {apiCallingStartedTime:HH:mm:ss} to URL of {Private.Shown(call.Url)}:
            Response Status Type: {status}
            Response Result String: {(call.LogsContent ? Private.Shown(text) : "")}
            Extra Information: {note}
            WWW: {(isDone ? "Is Done" : "Not Done")}
            Finished Time: {now:HH:mm:ss}
            Time Taken In Seconds: {(now - apiCallingStartedTime).TotalSeconds:N3}
            -
            """));
        // The object is given up before the callback runs, so the callback shouldn't count on this
        // processor.
        Object.Destroy();
        Tell(call, status, text);
    }
}
