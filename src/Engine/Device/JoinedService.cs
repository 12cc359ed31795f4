using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;

namespace Tolvik.Engine;

/// <summary>
/// A service that a grown-up has let this game join, mostly on another machine. The game believes it by its own certificate and
/// by no other, and shows it a key.
/// </summary>
/// <param name="certificate">As PEM text; empty where the service is on this machine and needs none.</param>
public sealed class JoinedService(Uri address, string key, string certificate)
{
    public const string KeyHeader = "X-join-key";

    /// <summary>
    /// How long to wait for a connection, and for an answer. Machines in one house connect within milliseconds, so one
    /// that takes longer is switched off, or its Wi-Fi stands still for a moment.
    /// </summary>
    private static readonly TimeSpan UntilConnected = TimeSpan.FromSeconds(3), UntilAnswered = TimeSpan.FromSeconds(15);

    /// <summary>
    /// In milliseconds: for so long, a line that has worked is tried again, with a pause in between. A new try gets through as soon as
    /// the Wi-Fi is back, or the service after a new start. The system repeats an old one only after longer and longer pauses. The last
    /// try must end before <see cref="UntilAnswered"/> does.
    /// </summary>
    private const int Patience = 10_000, Pause = 250;

    private readonly Lazy<HttpClient> client = new(() =>
    {
        // A redirect would carry the key to somebody else.
        var handler = new SocketsHttpHandler { UseProxy = false, AllowAutoRedirect = false, ConnectTimeout = UntilConnected };
        if (certificate != "")
            // The certificate's name, dates and purpose are still checked. Only this one certificate is trusted.
            handler.SslOptions.CertificateChainPolicy = new()
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust, CustomTrustStore = { X509Certificate2.CreateFromPem(certificate) },
                RevocationMode = X509RevocationMode.NoCheck, DisableCertificateDownloads = true,
            };
        var made = WebWay.Make(handler, inner => new Line(key) { InnerHandler = inner });
        made.Timeout = UntilAnswered;
        return made;
    });

    public Uri Address => address;

    /// <summary>No service can show this certificate before its first day or after its last.</summary>
    public bool IsValidAt(DateTime utc)
    {
        if (certificate == "")
            return true;
        using var known = X509Certificate2.CreateFromPem(certificate);
        return utc >= known.NotBefore.ToUniversalTime() && utc <= known.NotAfter.ToUniversalTime();
    }

    internal HttpClient Client => client.Value;

    /// <summary>Whether an address belongs to this service. The scheme doesn't count, since web sockets go there too.</summary>
    internal bool IsAt(Uri called) => called.IdnHost == Address.IdnHost && called.Port == Address.Port;

    /// <summary>Shows the key, and bridges a silence of the Wi-Fi and a new start of the service.</summary>
    private sealed class Line(string key) : DelegatingHandler
    {
        /// <summary>From an answer on, until a call gives up. So a machine that was switched off is waited for only once.</summary>
        private volatile bool works;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            request.Headers.TryAddWithoutValidation(KeyHeader, key);
            var end = Environment.TickCount64 + Patience;
            while (true)
                try
                {
                    var answer = await base.SendAsync(request, cancellationToken);
                    works = true;
                    return answer;
                }
                catch (Exception exception) when (exception.InnerException is TimeoutException or SocketException)
                {
                    // No connection came about, so nothing was sent yet.
                    works &= Environment.TickCount64 < end;
                    if (!works)
                        throw;
                    await Task.Delay(Pause, cancellationToken);
                }
        }
    }
}
