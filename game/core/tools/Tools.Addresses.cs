using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text.RegularExpressions;

namespace Corvane3.Utility;

public static partial class Tools
{
    /// <summary>
    /// The addresses by which others reach this machine: first the one in its usual network, then those of private networks over the internet.
    /// Those that only its own containers and virtual machines can use come last.
    /// </summary>
    public static List<string> GetLocalIPv4()
    {
        var nearest = NearestAddresses();
        return [.. OwnAddresses().Where(address => address.AddressFamily == AddressFamily.InterNetwork)
            .OrderBy(nearest.IndexOf).Select(address => address.ToString())];
    }

    /// <summary>An address that leads to this machine from anywhere, if its network has IPv6. There may be several, and any will do.</summary>
    public static string? GetPublicIPv6() => PublicIPv6Of(OwnAddresses());

    internal static string? PublicIPv6Of(IPAddress[] addresses) => Array.Find(addresses, address =>
        address.AddressFamily == AddressFamily.InterNetworkV6 && !IPAddress.IsLoopback(address)
        && address is { IsIPv6LinkLocal: false, IsIPv6SiteLocal: false, IsIPv6UniqueLocal: false, IsIPv6Teredo: false })?.ToString();

    private static IPAddress[] OwnAddresses()
    {
        try { return Dns.GetHostAddresses(Dns.GetHostName()); }
        catch (SocketException) { return []; } // a machine whose own name nobody knows
    }

    private static List<IPAddress> NearestAddresses()
    {
        try
        {
            return [.. NetworkInterface.GetAllNetworkInterfaces().OrderBy(DistanceOf)
                .SelectMany(network => network.GetIPProperties().UnicastAddresses).Select(own => own.Address)];
        }
        catch (NetworkInformationException) { return []; } // a sandbox may tell nothing
    }

    private static int DistanceOf(NetworkInterface network) =>
        network.GetIPProperties().GatewayAddresses.Count > 0 ? 0 : MachineInside().IsMatch($"{network.Name} {network.Description}") ? 2 : 1;

    [GeneratedRegex("^(br-|cni|lxc|veth)|docker|podman|virbr|vbox|VirtualBox|vmnet|VMware|vEthernet", RegexOptions.IgnoreCase)]
    private static partial Regex MachineInside();
}
