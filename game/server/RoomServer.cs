using System.Net;
using System.Net.Sockets;
using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>The program's own duel server.</summary>
public sealed class RoomServer(IRulesEngine engine, Func<RoomOptions, IDeckValidator> judgeFor, TimeProvider? clock = null)
    : IDuelServer, IDisposable
{
    private const int Backlog = 16;

    private readonly Lock gate = new();
    private Socket? listener;

    /// <summary>The room of the running server.</summary>
    public Room? Room { get; private set; }

    public bool IsRunning
    {
        get { lock (gate) return listener is not null; }
    }

    public int Port { get; private set; }

    public bool Start(int port, RoomOptions options, ServerOptions extras)
    {
        Stop();
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            socket.Bind(new IPEndPoint(extras.IsOpenToOthers ? IPAddress.Any : IPAddress.Loopback, port));
            socket.Listen(Backlog);
        }
        catch (SocketException busy)
        {
            Log.Warn($"The duel server cannot listen on port {port}: {busy.Message}");
            socket.Dispose();
            return false;
        }
        var setup = new RoomSetup(engine, judgeFor(options))
        {
            Password = extras.Password, FirstSeat = extras.FirstSeat, Seed = extras.Seed, Time = clock ?? TimeProvider.System,
        };
        lock (gate) (listener, Room, Port) = (socket, new Room(options, setup), ((IPEndPoint)socket.LocalEndPoint!).Port);
        _ = AcceptAsync(socket, Room);
        return true;
    }

    public void Stop()
    {
        Room? closing;
        lock (gate)
        {
            listener?.Dispose();
            (closing, listener, Room) = (Room, null, null);
        }
        // Not under our lock: a room at work may be asking whether the server runs.
        closing?.Close();
    }

    public void Dispose() => Stop();

    private static async Task AcceptAsync(Socket listener, Room room)
    {
        while (true)
        {
            try
            {
                new SocketPeer(await listener.AcceptAsync().ConfigureAwait(false), room).Start();
            }
            catch (Exception closed) when (closed is ObjectDisposedException or SocketException { SocketErrorCode: SocketError.OperationAborted })
            {
                return;
            }
            catch (SocketException failed)
            {
                Log.Warn($"The duel server missed a guest: {failed.Message}");
            }
        }
    }
}
