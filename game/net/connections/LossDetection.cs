using System.Net.Sockets;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>
/// Has the operating system notice after a minute that the other side has vanished: a cable was pulled, a router restarted, a laptop went to sleep. Nobody
/// hangs up then. Left alone, a system goes on sending for a quarter of an hour, and never misses anybody to whom it has nothing to say.
/// </summary>
internal static class LossDetection
{
    /// <summary>
    /// One answered probe keeps the connection, so there are many. A line that was away for half a minute has lost nothing: a system doubles its pause
    /// each time that it sends something again, and so may try only after a minute.
    /// </summary>
    private const int SilenceBeforeProbe = 10, ProbeInterval = 4, Probes = 14;

    /// <summary>For how many seconds a system may go on sending what nobody confirms.</summary>
    private const int MaxUnconfirmed = SilenceBeforeProbe + Probes * ProbeInterval;

    /// <summary>.NET has no names for the options that limit this, and each system has its own.</summary>
    private const int LinuxUserTimeout = 18, WindowsMaxRetransmission = 5, MacConnectionDropTime = 0x80;

    private static bool hasReported;

    public static void Enable(Socket socket)
    {
        Try(() => socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true));
        Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, SilenceBeforeProbe));
        Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, ProbeInterval));
        Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, Probes));
        if (OperatingSystem.IsLinux()) LimitUnconfirmed(LinuxUserTimeout, MaxUnconfirmed * 1000);
        else if (OperatingSystem.IsWindows()) LimitUnconfirmed(WindowsMaxRetransmission, MaxUnconfirmed);
        else if (OperatingSystem.IsMacOS()) LimitUnconfirmed(MacConnectionDropTime, MaxUnconfirmed);

        void LimitUnconfirmed(int option, int limit) =>
            Try(() => socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, option, BitConverter.GetBytes(limit)));
    }

    /// <summary>A system that lacks an option can still play: it only notices later.</summary>
    private static void Try(Action set)
    {
        try { set(); }
        catch (SocketException failure)
        {
            if (!Interlocked.Exchange(ref hasReported, true)) Log.Info($"A lost connection may be noticed late: {failure.Message}");
        }
    }
}
