using System.Net;

namespace Corvane3.Server;

/// <summary>The way to one client, through a socket or within the process. Neither call waits or fails.</summary>
public interface IPeer
{
    /// <summary>Where the client calls from; null within the process.</summary>
    IPAddress? Address => null;

    /// <summary>Sends a packet, which is valid only during the call.</summary>
    void Send(ReadOnlySpan<byte> packet);

    /// <summary>Says whether a line that is away for half a minute is to be kept, or given up within ten seconds.</summary>
    void DetectLoss(bool isPatient) { }

    /// <summary>Hangs up after everything sent has arrived.</summary>
    void Close();
}
