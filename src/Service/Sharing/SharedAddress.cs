using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Reflection;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Tolvik.Engine;
using Tolvik.Service.Http;

namespace Tolvik.Service.Sharing;

/// <summary>
/// Where other machines reach the service: by HTTPS only, under a certificate that it has made itself, one for each address. It
/// answers nobody there who doesn't bring the join key.
/// </summary>
sealed class SharedAddress
{
    private static readonly DateTime BuiltOn = DateTime.ParseExact(typeof(SharedAddress).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().Single(known => known.Key == nameof(BuiltOn)).Value!, "yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>A game has a few, and a whole school may share an address.</summary>
    private readonly OpenLines lines = new(1000);

    private readonly string host;
    private readonly byte[] joinKey;
    private readonly X509Certificate2 certificate;

    private readonly SafeFile file;

    /// <summary>A certificate that was made just now.</summary>
    private readonly byte[]? unkept;

    /// <param name="host">The machine's name or address as the others know it.</param>
    /// <exception cref="ArgumentException">There is no such address.</exception>
    public SharedAddress(string host, LocalServiceOptions options, Secrets secrets)
    {
        // No game would accept the certificate of a name with a dot at its end.
        host = host.TrimEnd('.');
        this.host = Uri.CheckHostName(host) is UriHostNameType.Unknown or UriHostNameType.Basic || IsNoAddress(host)
            ? throw new ArgumentException($"\"{host}\" is no machine's name or address.")
            : new UriBuilder(Uri.UriSchemeHttps, host).Uri.IdnHost;
        joinKey = secrets.JoinKey == "" ? throw new ArgumentException("There is no join key.") : Encoding.UTF8.GetBytes(secrets.JoinKey);
        SafeFile InFolder(string name) => new(Path.Combine(options.DataFolder, name), options.Troubled);
        // An address of IPv6 has colons, which no file on Windows may have.
        file = InFolder($"certificate-{this.host.Replace(':', '-')}.pfx");
        // Earlier versions kept a single one, under the other name.
        certificate = Kept(file) ?? Kept(InFolder("certificate.pfx")) ?? X509CertificateLoader.LoadPkcs12(unkept = MakeCertificate(), null);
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
        request.HttpContext.Features.Get<OpenLine>()?.Hear(LineUse.Calls);
        return true;
    }

    /// <summary>
    /// The games know the service by its certificate, so it has to be the same after each start. Called once the service listens, since
    /// only then the address is known to be this machine's.
    /// </summary>
    public void KeepCertificate()
    {
        if (unkept is not null && !file.Write(unkept))
            throw new IOException("The certificate can't be written, and without it no game would know this service again.");
    }

    /// <summary>Such as 192.168.1.256, which would pass for a name, or 0.0.0.0, at which nobody finds a machine.</summary>
    private static bool IsNoAddress(string host) => IPAddress.TryParse(host, out var address)
        ? address.Equals(IPAddress.Any) || address.Equals(IPAddress.IPv6Any)
        : host.Split('.') is [[>= '0' and <= '9', ..], .., [>= '0' and <= '9', ..]];

    /// <summary>Null when it is for another host, or when no game could ever accept it, since the clock was wrong when it was made.</summary>
    private X509Certificate2? Kept(SafeFile file) =>
        file.Load(static content => X509CertificateLoader.LoadPkcs12(content, null)) is { } kept &&
        kept.MatchesHostname(host) && kept.NotBefore <= BuiltOn && kept.NotAfter > BuiltOn ? kept : null;

    private byte[] MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Tolvik", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        if (IPAddress.TryParse(host, out var address))
            names.AddIpAddress(address);
        // Wine looks for an address of IPv4 among the names.
        if (address is not { AddressFamily: AddressFamily.InterNetworkV6 })
            names.AddDnsName(host);
        request.CertificateExtensions.Add(names.Build());
        // It vouches for nobody but itself.
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(certificateAuthority: false, false, 0, critical: true));
        request.CertificateExtensions.Add(new X509EnhancedKeyUsageExtension([new("1.3.6.1.5.5.7.3.1", "server")], critical: false));
        // Whatever the clocks say, of this machine and of those that join.
        using var made = request.CreateSelfSigned(new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero), new(2099, 12, 31, 0, 0, 0, TimeSpan.Zero));
        return made.Export(X509ContentType.Pkcs12);
    }
}
