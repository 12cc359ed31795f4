using System.Net;
using System.Net.Sockets;

namespace Tolvik.Stage;

/// <summary>To a shared service each number is another machine, with an address of its own.</summary>
public static class CallingMachine
{
    public static HttpClient Number(int machine) => new(new SocketsHttpHandler
    {
        ConnectCallback = async (call, cancel) =>
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            if (machine > 1)
                socket.Bind(new IPEndPoint(new IPAddress([127, 0, 0, (byte)machine]), 0));
            await socket.ConnectAsync(call.DnsEndPoint, cancel);
            return new NetworkStream(socket, ownsSocket: true);
        },
        SslOptions = { RemoteCertificateValidationCallback = static (_, _, _, _) => true },
    });
}
