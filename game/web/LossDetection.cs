using System.Net.Sockets;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>
/// Has the operating system notice that the other side has vanished: a cable was pulled, a router restarted, a laptop went to sleep. Nobody hangs up then.
/// Left alone, a system goes on sending for a quarter of an hour, and never misses anybody to whom it has nothing to say.
/// </summary>
internal static class LossDetection
{
    /// <summary>
    /// One answered probe keeps the connection, so there are many. A line that was away for half a minute has lost nothing: a system doubles its pause
    /// each time that it sends something again, and so may try only after a minute.
    /// </summary>
    private static readonly (int SilenceBeforeProbe, int ProbeInterval, int Probes) Patient = (10, 4, 14), Impatient = (3, 1, 5);

    /// <summary>Whoever is away for less is missed by nobody.</summary>
    public static readonly TimeSpan LeastAbsence = TimeSpan.FromSeconds(Patient.Probes * Patient.ProbeInterval);

    /// <summary>.NET has no names for the options that limit this, and each system has its own.</summary>
    private const int LinuxUserTimeout = 18, WindowsMaxRetransmission = 5, MacConnectionDropTime = 0x80;

    private static bool hasReported;

    /// <param name="isPatient">A lost connection is given up after a minute, and otherwise within ten seconds.</param>
    public static void Enable(Socket socket, bool isPatient = true)
    {
        var (silenceBeforeProbe, probeInterval, probes) = isPatient ? Patient : Impatient;
        var maxUnconfirmed = silenceBeforeProbe + probes * probeInterval; // the seconds for which a system may go on sending what nobody confirms
        Try(() => socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true));
        Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, silenceBeforeProbe));
        Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, probeInterval));
        Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, probes));
        if (OperatingSystem.IsLinux()) LimitUnconfirmed(LinuxUserTimeout, maxUnconfirmed * 1000);
        else if (OperatingSystem.IsWindows()) LimitUnconfirmed(WindowsMaxRetransmission, maxUnconfirmed);
        else if (OperatingSystem.IsMacOS()) LimitUnconfirmed(MacConnectionDropTime, maxUnconfirmed);

        void LimitUnconfirmed(int option, int limit) =>
            Try(() => socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, option, BitConverter.GetBytes(limit)));
    }

    /// <summary>True for the end of a connection whose other side confirmed nothing any more.</summary>
    public static bool IsSilence(Exception? error) =>
        error is SocketException { SocketErrorCode: SocketError.TimedOut or SocketError.HostUnreachable or SocketError.NetworkUnreachable };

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
