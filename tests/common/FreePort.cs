using System.Net.NetworkInformation;

namespace Corvane3.Tests;

/// <summary>For tests that must know a port before anybody listens there.</summary>
internal static class FreePort
{
    private const int First = 20_000, Processes = 1000, PerProcess = 10;

    private static int last = First + Environment.ProcessId % Processes * PerProcess;

    /// <summary>Returns another port each time. All lie below those that systems give out by themselves, so nobody takes one by chance.</summary>
    public static int Find()
    {
        var taken = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Select(listener => listener.Port).ToHashSet();
        int port;
        do port = Interlocked.Increment(ref last);
        while (taken.Contains(port));
        return port;
    }
}
