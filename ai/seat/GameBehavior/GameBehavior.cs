using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Auton.Game.AI;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Auton.Game;

/// <summary>
/// Handles the server's messages to one seat: updates the duel model, passes on the events, and sends the answers of <see cref="GameAI"/> in the form
/// that the rules expect.
/// </summary>
public sealed partial class GameBehavior
{
    private delegate void Handler(scoped ref MessageReader body);

    private readonly GameAI _ai;
    private readonly Dictionary<StocMessage, Handler> _packets = [];
    private readonly Dictionary<GameMessage, Handler> _messages = [];
    private readonly Room _room = new();
    private readonly Duel _duel = new();
    private readonly Func<GameAI, Duel, Executor> _createExecutor;

    /// <summary>The hand to play in rock, paper, scissors; 0 to leave it to the executor.</summary>
    private readonly int _hand;
    private int _throws;

    private readonly bool _debug;

    /// <summary>The purpose of the next prompt, from the last hint message; 0 if there was none.</summary>
    private int _select_hint;

    private GameMessage _lastMessage;

    public GameBehavior(GameClient game)
    {
        Game = game;
        Connection = game.Connection;
        _hand = game.Hand;
        _debug = game.Debug;
        RegisterPackets();
        RegisterMessages();
        _ai = new GameAI(game, _duel);
        _createExecutor = game.ExecutorFactory ?? DecksManager.Instantiate;
        _ai.Executor = _createExecutor(_ai, _duel);
        Deck = Auton.Game.Deck.Load(game.DeckFile ?? _ai.Executor.Deck);
    }

    public GameClient Game { get; }

    internal GameAI AI => _ai;

    /// <summary>The connection to the server; null in a mirror.</summary>
    public ArcanClient? Connection { get; }

    /// <summary>The seat's deck. Null if the file cannot be read or exceeds a limit, and in a mirror.</summary>
    public Deck? Deck { get; }

    /// <summary>Handles one complete packet. Unknown packets are ignored.</summary>
    public void OnPacket(ReadOnlySpan<byte> packet)
    {
        var id = (StocMessage)packet[0];
        if (id == StocMessage.GameMsg)
        {
            OnGameMessage(packet[1..]);
            return;
        }
        var body = new MessageReader(packet[1..]);
        if (_packets.TryGetValue(id, out var handler)) handler(ref body);
    }

    /// <summary>Converts a player number of the rules to one of the model, and back.</summary>
    public int GetLocalPlayer(int player) => _duel.GetLocalPlayer(player);

    private void OnGameMessage(ReadOnlySpan<byte> message)
    {
        var id = (GameMessage)message[0];
        if (_messages.TryGetValue(id, out var handler))
        {
            var body = new MessageReader(message[1..]);
            if (IsQuestion(id)) Answer(message, handler);
            else handler(ref body);
        }
        _lastMessage = id;
    }

    private void OnServer<T>(Action<T> handler) where T : IPacket<T>, allows ref struct =>
        _packets.Add((StocMessage)T.Id, (scoped ref body) => handler(T.Read(ref body)));

    private void OnServer(StocMessage packet, Action handler) => _packets.Add(packet, (scoped ref _) => handler());

    private void On<T>(Action<T> handler) where T : IMessage<T>, allows ref struct =>
        _messages.Add(T.Id, (scoped ref body) => handler(T.Read(ref body)));

    /// <summary>Registers a handler for a message whose body is empty or not needed.</summary>
    private void On(GameMessage message, Action handler) => _messages.Add(message, (scoped ref _) => handler());

    private ArcanClient Server => Connection ?? throw new InvalidOperationException("A mirror has nobody to answer to.");

    private ClientCard? CardAt(CardPlace place) =>
        _duel.GetCard(GetLocalPlayer(place.Controller), place.Location, place.Sequence, place.StackIndex);

    private ClientCard? CardAt(ShortPlace place) => _duel.GetCard(GetLocalPlayer(place.Controller), place.Location, place.Sequence);

    /// <summary>The card at a place. Throws if there is none, which means that the model no longer matches the rules.</summary>
    private ClientCard KnownCardAt(CardPlace place) => CardAt(place) ?? throw new InvalidOperationException($"No card at {place}.");

    private ClientCard KnownCardAt(ShortPlace place) => CardAt(place) ?? throw new InvalidOperationException($"No card at {place}.");
}
