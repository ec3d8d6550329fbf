using System.Net;
using System.Net.Sockets;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Auton.Game.AI;
using Corvane3.Net.FromClient;
using Corvane3.Server;
using Corvane3;
using ServerRoom = Corvane3.Server.Room;

namespace Auton.Game;

/// <summary>
/// One AI seat: its connection to the duel server, over a socket or directly to a host in the same process. All its work is done in <see cref="Tick"/>;
/// only <see cref="KSTR_Receive"/> may be called from other threads.
/// </summary>
public sealed partial class GameClient
{
    private const int MaxChatLength = 254;

    private readonly string? _serverHost;
    private readonly int _serverPort;
    private readonly int _proVersion;
    private readonly string _roomInfo;
    private GameBehavior? _behavior;

    public GameClient(AutonInfo Info, TimeProvider? clock = null)
    {
        Username = Info.Name ?? "";
        Deck = Info.Deck;
        DeckFile = Info.DeckFile;
        Dialog = Info.Dialog;
        Hand = Info.Hand;
        Debug = Info.Debug;
        Chance = new SeatRandom(Info.Seed);
        Chats = Info.Chat;
        _serverHost = Info.Host;
        _serverPort = Info.Port;
        _proVersion = Info.Version;
        _roomInfo = Info.HostInfo;
        this.clock = clock ?? TimeProvider.System;
    }

    /// <summary>Raised for every packet that any seat receives, before the seat handles it. Exceptions of listeners are ignored.</summary>
    public static event Action<GameClient, byte[]>? KSTR_PacketReceived;

    /// <summary>Raised when this seat's duel is over: 0 for won, 1 for lost, 2 for a draw.</summary>
    internal event Action<int>? DuelEnded;

    public ArcanClient Connection { get; } = new();
    public string Username { get; }
    public string? Deck { get; }
    public string? DeckFile { get; }
    public string Dialog { get; }
    public int Hand { get; }
    public bool Debug { get; }
    public SeatRandom Chance { get; }

    /// <summary>Checks the seat's answers. Several seats may share one guard, to count together.</summary>
    public AnswerGuard Guard { get; init; } = new();

    /// <summary>Creates the executor in place of <see cref="DecksManager"/>, if set.</summary>
    internal Func<GameAI, Duel, Executor>? ExecutorFactory { get; init; }

    /// <summary>The <see cref="GameAI"/> of this seat; null until the seat has been started.</summary>
    internal GameAI? AI => _behavior?.AI;

    public bool Chats { get; }
    public bool HasDeck => _behavior?.Deck is { Cards.Count: > 0 };

    /// <summary>Why the server does not let the seat play; null while it does.</summary>
    public SeatProblem? Refusal { get; internal set; }

    public bool HasEnded => Connection._wasDisconnectedEventFired;

    /// <summary>Connects to the server that the settings name.</summary>
    public void Start()
    {
        Prepare();
        Connection.Connect(AddressOf(_serverHost ?? ""), _serverPort);
    }

    /// <summary>Starts the seat without a socket: outgoing packets go to the hook, and incoming ones come through <see cref="KSTR_Receive"/>.</summary>
    [Contract] public void KSTR_StartLoopback(Action<ReadOnlySpan<byte>> sendHook)
    {
        Prepare();
        Connection.KSTR_SendHook = sendHook;
        Connection.KSTR_MarkConnected();
    }

    /// <summary>Joins a room in this process. The room's messages wait for the next <see cref="Tick"/>.</summary>
    public void Join(ServerRoom room)
    {
        Prepare();
        LoopbackPeer.Connect(room, Connection);
    }

    [Contract] public void KSTR_Receive(byte[]? packet) => Connection.KSTR_Inject(packet);

    /// <summary>Handles all packets that have arrived and all scheduled work that is due. If a packet fails, it is dropped and its exception thrown.</summary>
    public void Tick()
    {
        using var here = Chance.Enter();
        var isDone = false;
        try
        {
            RunDue();
            Connection.Update();
            isDone = true;
        }
        finally
        {
            // What stood behind a packet that failed is still there.
            if (!isDone) Wake();
        }
    }

    /// <summary>Sends a chat line, cut to the length that the protocol allows.</summary>
    public void Chat(string message) => Connection.SendPacket(new Chat(message[..Math.Min(message.Length, MaxChatLength)]));

    public void Surrender() => Connection.Send(CtosMessage.Surrender);

    public void Close() => Connection.Close();

    internal void OnDuelEnded(int result) => DuelEnded?.Invoke(result);

    private void Prepare()
    {
        using var here = Chance.Enter();
        Connection.Connected += OnConnected;
        Connection.PacketReceived += OnPacketReceived;
        Connection.Woken += Wake;
        Wake(); // the connection may have been closed before anybody listened
        _behavior = new GameBehavior(this);
    }

    private void OnConnected()
    {
        Connection.SendPacket(new ExternalAddress(_serverHost ?? ""));
        Connection.SendPacket(new PlayerInfo(Username));
        Connection.SendPacket(new JoinGame(_proVersion, _roomInfo));
    }

    private void OnPacketReceived(byte[] packet)
    {
        try
        {
            KSTR_PacketReceived?.Invoke(this, packet);
        }
        catch (Exception failure)
        {
            Logger.WriteErrorLine($"A listener to the packets of {Username} failed: {failure.Message}");
        }
        _behavior!.OnPacket(packet);
    }

    /// <summary>The IPv4 address of a host name; null if it has none, so that the connection fails.</summary>
    private static IPAddress? AddressOf(string host) =>
        IPAddress.TryParse(host, out var address)
            ? address
            : Array.Find(Dns.GetHostAddresses(host), found => found.AddressFamily == AddressFamily.InterNetwork);
}
