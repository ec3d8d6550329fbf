using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Told = Corvane3.Net.FromServer;

namespace Corvane3.Tests.Game;

/// <summary>A client that does what is asked of it and remembers what it heard. Prompts are answered at random, from the seed.</summary>
internal sealed class TestGuest : IRoomHandler
{
    private readonly RandomPlayer player;
    private readonly string name;
    private readonly string password;

    public TestGuest(string name, uint seed = 1, string password = "")
    {
        (this.name, this.password, player) = (name, password, new RandomPlayer(seed));
        Client.Connected += Join;
        Client.PacketReceived += packet =>
        {
            Heard.Add(packet);
            this.Dispatch(packet);
        };
        Client.Disconnected += _ => IsOut = true;
    }

    public ArcanClient Client { get; } = new();

    public List<byte[]> Heard { get; } = [];

    public int Seat { get; private set; } = -1;

    public bool IsHost { get; private set; }

    public bool IsOut { get; private set; }

    /// <summary>0 for a guest who shows none.</summary>
    public int Hand { get; set; } = 1;

    /// <summary>Null for a guest who does not say.</summary>
    public bool? GoesFirst { get; set; } = true;

    public bool ChangesSide { get; set; } = true;

    public int[] MainDeck { get; set; } = PlainMonsters.Deck;

    public int[] SideDeck { get; set; } = [];

    public bool AnswersPrompts { get; set; } = true;

    public bool GetsReady { get; set; } = true;

    /// <summary>The last prompt that nobody has answered.</summary>
    public byte[]? Prompt { get; private set; }

    /// <summary>What was heard since the last call, by name: "HsPlayerChange 19", "GameMsg Draw" ...</summary>
    public string[] News()
    {
        var news = Heard.Select(Describe).ToArray();
        Heard.Clear();
        return news;
    }

    public static string Describe(byte[] packet) => (StocMessage)packet[0] switch
    {
        StocMessage.GameMsg => $"GameMsg {(GameMessage)packet[1]}",
        var id when packet.Length is 2 or 3 => $"{id} {Convert.ToHexString(packet.AsSpan(1))}",
        var id => id.ToString(),
    };

    void IRoomHandler.StocMessage_JoinGame(Told.JoinGame room) => Client.SendPacket(new UpdateDeck(MainDeck, SideDeck));

    void IRoomHandler.StocMessage_TypeChange(Told.TypeChange seat)
    {
        (Seat, IsHost) = (seat.Seat, seat.IsHost);
        if (GetsReady && Seat != Told.TypeChange.Observer) Client.Send(CtosMessage.HsReady);
    }

    void IRoomHandler.StocMessage_SelectHand()
    {
        if (Hand != 0) Client.Send(CtosMessage.HandResult, Hand);
    }

    void IRoomHandler.StocMessage_SelectTp()
    {
        if (GoesFirst is { } goesFirst) Client.SendPacket(new TpResult(goesFirst));
    }

    void IRoomHandler.StocMessage_ChangeSide()
    {
        if (ChangesSide) Client.SendPacket(new UpdateDeck(MainDeck, SideDeck));
    }

    void IRoomHandler.StocMessage_GameMsg(ReadOnlySpan<byte> message)
    {
        if (!((GameMessage)message[0]).IsPrompt()) return;
        Prompt = message.ToArray();
        if (AnswersPrompts) Answer();
    }

    public void Answer()
    {
        var prompt = Prompt!;
        Prompt = null;
        Client.SendPacket(new Response(player.AnswerTo(prompt)));
    }

    private void Join()
    {
        Client.SendPacket(new PlayerInfo(name));
        Client.SendPacket(new JoinGame(Config.ClientVersion, password));
    }
}
