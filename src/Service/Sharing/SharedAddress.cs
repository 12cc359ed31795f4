using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Tolvik.Engine;
using Tolvik.Service.Http;

namespace Tolvik.Service.Sharing;

/// <summary>
/// Where other machines reach the service: by HTTPS only, under a certificate that it has made itself. It answers nobody there
/// who doesn't bring the join key.
/// </summary>
sealed class SharedAddress
{
    public const string CertificateName = "certificate.pfx";

    /// <summary>A game has a few, and a whole school may share an address.</summary>
    private readonly OpenLines lines = new(1000);

    private readonly string host;
    private readonly byte[] joinKey;
    private readonly X509Certificate2 certificate;

    /// <param name="host">The machine's name or address as the others know it.</param>
    /// <exception cref="ArgumentException">There is no such address.</exception>
    public SharedAddress(string host, LocalServiceOptions options, Secrets secrets)
    {
        this.host = Uri.CheckHostName(host) is UriHostNameType.Unknown or UriHostNameType.Basic
            ? throw new ArgumentException($"\"{host}\" is no machine's name or address.")
            : new UriBuilder(Uri.UriSchemeHttps, host).Uri.IdnHost;
        joinKey = secrets.JoinKey == "" ? throw new ArgumentException("There is no join key.") : Encoding.UTF8.GetBytes(secrets.JoinKey);
        certificate = LoadOrMakeCertificate(new(Path.Combine(options.DataFolder, CertificateName), options.Troubled));
    }

    /// <summary>What a game needs to know this service from any other; its private key stays here.</summary>
    public string PublicCertificate => certificate.ExportCertificatePem();

    public Uri On(int port) => new UriBuilder(Uri.UriSchemeHttps, host, port).Uri;

    public void ListenOn(KestrelServerOptions kestrel, int port)
    {
        void Secure(ListenOptions listening)
        {
            // Games speak only this version of HTTP. With a later one, a single connection could carry many calls.
            listening.Protocols = HttpProtocols.Http1;
            listening.Use(next => line => lines.Hold($"{(line.RemoteEndPoint as IPEndPoint)?.Address}", line, () => next(line)));
            listening.UseHttps(certificate);
        }
        if (IPAddress.TryParse(host, out var address))
            kestrel.Listen(address, port, Secure);
        else
            // A name may lead to any address of this machine.
            kestrel.ListenAnyIP(port, Secure);
    }

    public bool IsNamed(string called) => called.Trim('[', ']').Equals(host, StringComparison.OrdinalIgnoreCase);

    public bool Admits(HttpRequest request)
    {
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(request.Headers[JoinedService.KeyHeader].ToString()), joinKey))
            return false;
        request.HttpContext.Features.Get<OpenLine>()?.Hear();
        return true;
    }

    /// <summary>Made once for each host and kept: the games know the service by it.</summary>
    private X509Certificate2 LoadOrMakeCertificate(SafeFile file)
    {
        if (file.Load(static content => X509CertificateLoader.LoadPkcs12(content, null)) is { } kept && kept.MatchesHostname(host))
            return kept;
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Tolvik", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        if (IPAddress.TryParse(host, out var address))
            names.AddIpAddress(address);
        else
            names.AddDnsName(host);
        request.CertificateExtensions.Add(names.Build());
        // It vouches for nobody but itself.
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(certificateAuthority: false, false, 0, critical: true));
        request.CertificateExtensions.Add(new X509EnhancedKeyUsageExtension([new("1.3.6.1.5.5.7.3.1", "server")], critical: false));
        // The clock of an old machine may be far behind.
        using var made = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddYears(-10), DateTimeOffset.UtcNow.AddYears(30));
        var content = made.Export(X509ContentType.Pkcs12);
        file.Write(content);
        return X509CertificateLoader.LoadPkcs12(content, null);
    }
}
