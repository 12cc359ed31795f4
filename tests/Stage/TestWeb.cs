using System.Collections.Specialized;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Web;

namespace Tolvik.Stage;

/// <summary>A web service on this machine that says what a test wants and remembers what it was asked.</summary>
public sealed class TestWeb : IDisposable
{
    private readonly HttpListener listener;
    private readonly Func<TestCall, TestReply> answer;
    private readonly List<TestCall> calls = [];

    public TestWeb(Func<TestCall, TestReply> answer)
    {
        this.answer = answer;
        (listener, Root) = Open();
        _ = Serve();
    }

    /// <summary>Ends in "/".</summary>
    public string Root { get; }

    public IReadOnlyList<TestCall> Calls
    {
        get
        {
            lock (calls)
                return [.. calls];
        }
    }

    public void Dispose() => listener.Close();

    private static (HttpListener, string) Open()
    {
        while (true)
        {
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            var root = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
            probe.Stop();
            var listener = new HttpListener { Prefixes = { root } };
            try
            {
                listener.Start();
                return (listener, root);
            }
            catch (HttpListenerException)
            {
                // Somebody else took the port meanwhile.
            }
        }
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            _ = Answer(context);
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
        var call = new TestCall(context.Request.HttpMethod, context.Request.Url!.PathAndQuery[1..], context.Request.Headers, await reader.ReadToEndAsync());
        TestReply reply;
        lock (calls)
        {
            calls.Add(call);
            try
            {
                reply = answer(call);
            }
            catch (Exception exception)
            {
                reply = new(exception.ToString(), 500);
            }
        }
        if (reply.Lost)
            return;
        try
        {
            context.Response.StatusCode = reply.Status;
            await context.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(reply.Body));
            context.Response.Close();
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // The game hung up.
        }
    }
}

/// <param name="Path">With its query, without the first "/".</param>
public sealed record TestCall(string Method, string Path, NameValueCollection Headers, string Body)
{
    /// <summary>The fields of a plain form.</summary>
    public NameValueCollection Form => HttpUtility.ParseQueryString(Body);
}

/// <param name="Lost">No answer ever comes.</param>
public sealed record TestReply(string Body, int Status = 200, bool Lost = false);
