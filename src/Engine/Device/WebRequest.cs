using System.Text;

namespace Tolvik.Engine;

/// <summary>
/// One call of a web service. It runs beside the game; ask <see cref="IsDone"/> each frame or wait for it in a routine.
/// Sends only to https addresses and to this machine.
/// </summary>
public sealed class WebRequest
{
    private static readonly Shared<Func<WebRequest, WebAnswer?>?> StandIn = new(() => null);

    private readonly CancellationTokenSource cancelled = new();
    private readonly bool counted = RunningGame.Current.Options.FramesPerAnswer > 0;
    private WebAnswer? answer;
    private Picture? picture;
    private int due;
    private long received;
    private long expected;

    private WebRequest(string address, WebForm? form, IReadOnlyDictionary<string, string>? headers)
    {
        (Address, Form, Headers) = (address, form, headers ?? new Dictionary<string, string>());
        if (StandIn.Value?.Invoke(this) is { } given)
        {
            answer = given;
            due = given.Frames == WebAnswer.Never ? int.MaxValue : GameClock.FrameCount + given.Frames;
        }
        else if (Callable(address) is not { } uri)
            answer = new(0, "") { Error = $"\"{address}\" is no address that may be called" };
        else if (Network.IsUnplugged)
            answer = new(0, "") { Error = "There is no connection" };
        else
            Beside.Run(() => Send(uri), (result, exception) => answer ??= result ?? new(0, "")
            {
                Error = Reason(exception), IsDistrusted = exception is HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError },
            });
    }

    public static WebRequest Get(string address, IReadOnlyDictionary<string, string>? headers = null) => new(address, null, headers);

    public static WebRequest Post(string address, WebForm form, IReadOnlyDictionary<string, string>? headers = null) => new(address, form, headers);

    /// <summary>
    /// For tests: a stand-in that answers calls in place of the web. Where it returns null, the call goes to the web
    /// after all. Passing null takes the stand-in away.
    /// </summary>
    public static void AnswerWith(Func<WebRequest, WebAnswer?>? standIn) => StandIn.Value = standIn;

    public string Address { get; }

    public WebForm? Form { get; }

    public IReadOnlyDictionary<string, string> Headers { get; }

    public bool IsDone => answer is not null && GameClock.FrameCount >= due;

    /// <summary>How much of the answer is here, from 0 to 1.</summary>
    public float Progress => IsDone ? 1 : counted || expected <= 0 ? 0 : Math.Min(1, Interlocked.Read(ref received) / (float)expected);

    /// <summary>What went wrong on the way; an HTTP error counts, though its body can be read. Null when all went well.</summary>
    public string? Error => Answer is not { } done ? null : done.Error ?? (done.Status >= 400 ? $"HTTP {done.Status}" : null);

    /// <summary>The HTTP status; 0 when no answer came.</summary>
    public int Status => Answer?.Status ?? 0;

    /// <summary>Something answered, but couldn't prove that it is the service that was called.</summary>
    public bool IsDistrusted => Answer?.IsDistrusted ?? false;

    /// <summary>The body, empty until it is here.</summary>
    public string Text => Answer is { } done ? Encoding.UTF8.GetString(done.Body) : "";

    public byte[] Bytes => Answer?.Body ?? [];

    /// <summary>The body as a picture; null when it is none.</summary>
    public Picture? Picture => picture ??= Bytes is { Length: > 0 } file && FilePicture.Measure(file) is { } size
        ? new FilePicture(Address, size.Width, size.Height, () => file, GameLog.Warning)
        : null;

    private WebAnswer? Answer => IsDone ? answer : null;

    /// <summary>Ends the call. What still arrives is ignored.</summary>
    public void Abort()
    {
        if (IsDone)
            return;
        (answer, due) = (new(0, "") { Error = "Aborted" }, 0);
        cancelled.Cancel();
    }

    public static implicit operator Wait(WebRequest request) => Wait.Until(() => request.IsDone);

    /// <summary>Null for what is no address, or one that is never called: it must be HTTPS or on this machine.</summary>
    public static Uri? Callable(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback) ? uri : null;

    private static string Reason(Exception? exception) => exception?.InnerException?.Message ?? exception?.Message ?? "No answer";

    private async Task<WebAnswer> Send(Uri address)
    {
        using var message = new HttpRequestMessage(Form is null ? HttpMethod.Get : HttpMethod.Post, address) { Content = Form?.ToContent() };
        // The form says itself how it is written.
        foreach (var (name, value) in Headers)
            if (!name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase))
                message.Headers.TryAddWithoutValidation(name, value);
        using var response = await WebWay.ClientFor(address).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancelled.Token);
        Interlocked.Exchange(ref expected, response.Content.Headers.ContentLength ?? 0);
        await using var stream = await response.Content.ReadAsStreamAsync(cancelled.Token);
        var body = new MemoryStream();
        var part = new byte[64 * 1024];
        while (await stream.ReadAsync(part, cancelled.Token) is > 0 and var count)
        {
            body.Write(part, 0, count);
            Interlocked.Add(ref received, count);
        }
        return new((int)response.StatusCode, body.ToArray());
    }
}

/// <summary>What comes back from a call.</summary>
public sealed record WebAnswer(int Status, byte[] Body)
{
    /// <summary>The <see cref="Frames"/> of an answer that never comes.</summary>
    public const int Never = -1;

    public WebAnswer(int status, string body) : this(status, Encoding.UTF8.GetBytes(body)) { }

    /// <summary>What went wrong before there was any status.</summary>
    public string? Error { get; init; }

    /// <inheritdoc cref="WebRequest.IsDistrusted"/>
    public bool IsDistrusted { get; init; }

    /// <summary>How many frames a test's answer takes.</summary>
    public int Frames { get; init; } = 3;
}

/// <summary>Form fields in the order in which they are sent, and files among them.</summary>
public sealed class WebForm
{
    private readonly List<(string Name, string Value)> fields = [];
    private readonly List<(string Name, byte[] Content, string FileName, string MimeType)> files = [];

    public IReadOnlyList<(string Name, string Value)> Fields => fields;

    public IReadOnlyList<(string Name, byte[] Content, string FileName, string MimeType)> Files => files;

    public WebForm Add(string name, string value)
    {
        fields.Add((name, value));
        return this;
    }

    public WebForm AddFile(string name, byte[] content, string fileName, string mimeType)
    {
        files.Add((name, content, fileName, mimeType));
        return this;
    }

    /// <summary>What was added under a name; empty when nothing was.</summary>
    public string this[string name] => fields.Find(field => field.Name == name).Value ?? "";

    internal HttpContent ToContent()
    {
        if (files.Count == 0)
            return new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        var form = new MultipartFormDataContent();
        foreach (var (name, value) in fields)
            form.Add(new StringContent(value), name);
        foreach (var (name, content, fileName, mimeType) in files)
            form.Add(new ByteArrayContent(content) { Headers = { ContentType = new(mimeType) } }, name, fileName);
        return form;
    }
}
