using System.Globalization;
using System.Net;
using System.Net.Sockets;
using ArcanSharp.Network;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;

namespace Corvane3;

/// <summary>The static front of the program's <see cref="DuelLink"/>. Main thread only.</summary>
public static partial class TcpHelper
{
    /// <summary>Null when not joined or left.</summary>
    public static ArcanClient? tcpClient => Link.Connection.Client;

    public static bool Connected => Link.Connection.IsConnected;

    /// <summary>A room has been joined and not left. Its seats stay known when the server has hung up, which can be before its last words are read.</summary>
    public static bool HasRoom => tcpClient is not null;

    public static bool canJoin => !Link.Connection.IsJoining;

    [Contract] public static string joinedAddress => Link.Connection.Joined?.Address ?? "";

    public static string joinedPort => Link.Connection.Joined?.Port.ToString(CultureInfo.InvariantCulture) ?? "";

    [Contract] public static string joinedPassword => Link.Connection.Joined?.Password ?? "";

    /// <summary>The deck last submitted to the room.</summary>
    public static Deck? deck => Link.Submitted?.Deck;

    private static DuelLink Link => Program.instance.Link;

    /// <summary>Returns false while an earlier join is under way. The callback runs on the main thread, once the server has seated us.</summary>
    public static bool LinkStart(JoinRequest request, Action? doWhenSuccess = null)
    {
        if (!Link.Connection.Join(request, doWhenSuccess)) return false;
        Link.Record.Reset();
        Link.Submitted = null;
        return true;
    }

    /// <summary>Closes the connection, and ends the local server and the AI seats, if there are any.</summary>
    public static void CloseConnection() => Link.Close();

    public static void DropReceived() => Link.Connection.DropReceived();

    public static bool IsPortAvailable(int port)
    {
        if (port is < IPEndPoint.MinPort or > IPEndPoint.MaxPort) throw new ArgumentException(Loc.Text("Port {0} is out of range.", port));
        using var probe = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            probe.Bind(new IPEndPoint(IPAddress.Any, port));
            probe.Listen();
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
