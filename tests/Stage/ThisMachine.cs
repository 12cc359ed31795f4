using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Tolvik.Stage;

/// <summary>The machine that tests run on, as others see it.</summary>
public static class ThisMachine
{
    /// <summary>Its address in the network; null where it has none.</summary>
    public static string? Address { get; } = NetworkInterface.GetAllNetworkInterfaces()
        .Where(static card => card.OperationalStatus == OperationalStatus.Up).SelectMany(static card => card.GetIPProperties().UnicastAddresses)
        .Select(static own => own.Address)
        .FirstOrDefault(static address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address))?.ToString();
}
