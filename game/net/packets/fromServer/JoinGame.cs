using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>The settings of the room, the first thing a newcomer hears.</summary>
public readonly record struct JoinGame : IPacket<JoinGame>
{
    public uint BanlistHash { get; init; }
    public int CardPool { get; init; }
    public int Mode { get; init; }

    /// <summary>The generation of the rules itself.</summary>
    public int Rule { get; init; }

    public bool NoCheckDeck { get; init; }
    public bool NoShuffleDeck { get; init; }
    public int StartLp { get; init; }
    public int StartHand { get; init; }
    public int DrawCount { get; init; }

    /// <summary>Seconds a turn; 0 for none.</summary>
    public int TimeLimit { get; init; }

    public static byte Id => (byte)StocMessage.JoinGame;

    public static JoinGame Read(scoped ref MessageReader from)
    {
        var room = new JoinGame
        {
            BanlistHash = (uint)from.Int(), CardPool = from.Byte(), Mode = from.Byte(), Rule = from.Byte(),
            NoCheckDeck = from.Flag(), NoShuffleDeck = from.Flag(),
        };
        from.Take(3); // other servers leave anything here
        return room with { StartLp = from.Int(), StartHand = from.Byte(), DrawCount = from.Byte(), TimeLimit = from.Short() };
    }

    public void Write(ref MessageWriter to)
    {
        to.Int((int)BanlistHash);
        to.Byte(CardPool);
        to.Byte(Mode);
        to.Byte(Rule);
        to.Flag(NoCheckDeck);
        to.Flag(NoShuffleDeck);
        to.Bytes([0, 0, 0]);
        to.Int(StartLp);
        to.Byte(StartHand);
        to.Byte(DrawCount);
        to.Short(TimeLimit);
    }
}
