/*
 * Plays one scripted guest in a room on this machine, driven wholly by the messages that arrive.
 * The constructor connects, and Update must then be called repeatedly until IsDone. Each packet
 * goes through Receive to the handler for its kind, which prints it and, where the script has an
 * answer, sends that. The handlers share what they learn of the seat, the host and the ready
 * players, since an answer can depend on earlier messages.
 */
using System.Net;
using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Rules.Messages;
using Told = Corvane3.Net.FromServer;

namespace Corvane3.Tools.Lab;

/// <summary>A guest of a room who gets ready, shows a hand, and gives up at the first question. It prints all that it receives and sends.</summary>
internal sealed class LabGuest : IRoomHandler
{
    private const int WatchingHand = 0;

    private readonly string name;
    private readonly Deck deck;
    private readonly int hand;
    private readonly TextWriter output;
    private readonly RoomLink link;
    /// <summary>
    /// Counts the Ready messages heard and is never lowered.
    /// </summary>
    private int readyPlayers;
    private bool isHost;
    private bool isWatching;
    /// <summary>
    /// Tells Receive whether a handler has already printed the current packet.
    /// </summary>
    private bool wasPrinted;

    /// <summary>Connects a guest. With hand 0 they only watch.</summary>
    public LabGuest(string name, int port, Deck deck, int hand, TextWriter output, EventWaitHandle news)
    {
        this.name = name;
        this.deck = deck;
        this.hand = hand;
        this.output = output;
        link = new RoomLink(Receive, name, password: "", host: "localhost");
        // Subscribed before connecting, so that news of the first packets is not missed.
        link.Client.Woken += () => news.Set();
        link.Connect(IPAddress.Loopback, port);
    }

    public bool IsDone { get; private set; }

    public void Update() => link.Update();

    void IRoomHandler.StocMessage_JoinGame(Told.JoinGame room)
    {
        Hear(room);
        Say(CtosMessage.UpdateDeck, $"{deck.Main.Count + deck.Extra.Count} cards");
        // The main and extra deck travel as one list, the side deck as a second. The printed count
        // covers only the first.
        link.Client.SendPacket(new UpdateDeck([.. deck.Main, .. deck.Extra], [.. deck.Side]));
    }

    void IRoomHandler.StocMessage_TypeChange(Told.TypeChange seat)
    {
        Hear(seat);
        isHost = seat.IsHost;
        isWatching = seat.Seat == Told.TypeChange.Observer;
        // A guest who came to watch asks to leave the player's seat, others report ready. One who
        // already watches sends nothing here, and may get a seat later through HsPlayerChange.
        if (!isWatching) Send(hand == WatchingHand ? CtosMessage.HsToObserver : CtosMessage.HsReady);
    }

    void IRoomHandler.StocMessage_HsPlayerChange(Told.HsPlayerChange change)
    {
        Hear(change);
        // The count rises in each guest, host or not, because it is raised before isHost is asked.
        // Testing for exactly 2 lets the host send the start only once.
        if (change.Change == PlayerChange.Ready && ++readyPlayers == 2 && isHost) Send(CtosMessage.HsStart);
        // When somebody moves to the watchers, a seat may be free, so a guest who wants to play
        // but had to watch asks for it.
        if (change.Change == PlayerChange.Observe && isWatching && hand != WatchingHand) Send(CtosMessage.HsToDuelist);
    }

    void IRoomHandler.StocMessage_SelectHand()
    {
        Hear(StocMessage.SelectHand);
        Say(CtosMessage.HandResult, hand.ToString());
        link.Client.SendPacket(new HandResult(hand));
    }

    void IRoomHandler.StocMessage_SelectTp()
    {
        Hear(StocMessage.SelectTp);
        Say(CtosMessage.TpResult, "first");
        link.Client.SendPacket(new TpResult(GoFirst: true));
    }

    void IRoomHandler.StocMessage_GameMsg(ReadOnlySpan<byte> message)
    {
        var id = (GameMessage)message[0];
        Hear($"GameMsg {id}, {message.Length - 1} bytes");
        // The first byte is the message's kind, so the printed length leaves it out. Messages that
        // ask nothing are only printed.
        if (id.IsPrompt()) Send(CtosMessage.Surrender);
    }

    void IRoomHandler.StocMessage_DuelEnd()
    {
        Hear(StocMessage.DuelEnd);
        IsDone = true;
        Send(CtosMessage.LeaveGame);
    }

    void IRoomHandler.StocMessage_Replay(ReadOnlySpan<byte> file) => Hear($"Replay, {file.Length} bytes");

    void IRoomHandler.StocMessage_ErrorMsg(Told.ErrorMsg error) => Hear(error);

    void IRoomHandler.StocMessage_HandResult(Told.HandResult hands) => Hear(hands);

    void IRoomHandler.StocMessage_DuelStart() => Hear(StocMessage.DuelStart);

    void IRoomHandler.StocMessage_HsPlayerEnter(Told.HsPlayerEnter player) => Hear(player);

    void IRoomHandler.StocMessage_HsWatchChange(Told.HsWatchChange observers) => Hear(observers);

    private void Receive(byte[] packet)
    {
        wasPrinted = false;
        this.TryDispatch(packet);
        // Hear sets the flag during dispatch. If it is still clear, no handler has printed the
        // packet, and its kind and length are given here, so that nothing received goes unseen.
        if (!wasPrinted) Hear($"{(StocMessage)packet[0]}, {packet.Length - 1} bytes");
    }

    private void Send(CtosMessage packet)
    {
        Say(packet);
        link.Client.Send(packet);
    }

    private void Hear(object what)
    {
        wasPrinted = true;
        output.WriteLine($"{name} hears  {what}");
    }

    private void Say(CtosMessage packet, string details = "") => output.WriteLine($"{name} says   {packet} {details}".TrimEnd());
}
