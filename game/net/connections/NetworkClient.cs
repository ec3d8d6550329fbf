using System.Net;
using System.Net.Sockets;
using Corvane3.Loop;
using Corvane3.Net;

namespace ArcanSharp.Network;

/// <summary>The socket under a <see cref="BinaryClient"/>. Its events come on any thread.</summary>
public sealed class NetworkClient : IFrameReceiver
{
    private readonly Lock gate = new();
    private FrameSocket? frames;
    private Socket? connecting;
    private bool isClosed;

    public event Action? Connected;

    public event Action<byte[]>? Received;

    public event Action<Exception?>? Disconnected;

    public bool IsConnected { get; private set; }

    /// <summary>Returns at once; a connect that fails closes the client.</summary>
    public void Connect(IPAddress? address, int port) => ConnectAsync(address, port).Forget();

    public void Send(ReadOnlySpan<byte> payload) => frames?.Send(payload);

    /// <summary>Does nothing when the client is already closed.</summary>
    public void Close(Exception? error = null)
    {
        lock (gate)
        {
            if (isClosed) return;
            isClosed = true;
            IsConnected = false;
            if (frames is null) connecting?.Dispose();
            else if (error is null) frames.Close();
            else frames.Abort(); // whoever has gone wrong is not listened to any more
        }
        Disconnected?.Invoke(error);
    }

    void IFrameReceiver.Received(ReadOnlySpan<byte> payload) => Received?.Invoke(payload.ToArray());

    void IFrameReceiver.Closed(Exception? error) => Close(error);

    private async Task ConnectAsync(IPAddress? address, int port)
    {
        try
        {
            if (address is null) throw new SocketException((int)SocketError.HostNotFound);
            var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            lock (gate)
            {
                connecting = socket;
                if (isClosed) socket.Dispose(); // closed while the host name was being resolved
            }
            await socket.ConnectAsync(address, port).ConfigureAwait(false);
            Begin(socket);
        }
        catch (Exception failure) when (failure is SocketException or ObjectDisposedException or ArgumentException)
        {
            Close(failure);
        }
    }

    private void Begin(Socket socket)
    {
        lock (gate)
        {
            if (isClosed) return;
            frames = new FrameSocket(socket, this);
            IsConnected = true;
        }
        Connected?.Invoke();
        frames.Start();
    }
}
