using System.Net;
using ArcanSharp.Network.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Told = Corvane3.Net.FromServer;

namespace Corvane3.Tests.Client;

/// <summary>A matched player who gets the duel started and then never moves, so that it keeps running.</summary>
internal sealed class IdleDuelist : IRoomHandler
{
    private readonly RoomLink link;
    private int seat, readyPlayers;

    public IdleDuelist(string name, QuillnetMatchInfo match)
    {
        link = new RoomLink(this, name, match.password!, match.address!);
        link.Connect(IPAddress.Loopback, match.port);
    }

    public void Update() => link.Update();

    public void Leave() => link.Client.Send(CtosMessage.LeaveGame);

    void IRoomHandler.StocMessage_TypeChange(Told.TypeChange change)
    {
        seat = change.Seat;
        link.Client.SendPacket(new UpdateDeck([.. new Deck("Data/Auton/Decks/AI_Test.zdk").Main], []));
        link.Client.Send(CtosMessage.HsReady);
    }

    void IRoomHandler.StocMessage_HsPlayerChange(Told.HsPlayerChange change)
    {
        if (change.Change == PlayerChange.Ready && ++readyPlayers == 2 && seat == 0) link.Client.Send(CtosMessage.HsStart);
    }

    void IRoomHandler.StocMessage_SelectHand() => link.Client.SendPacket(new HandResult(seat + 1));

    void IRoomHandler.StocMessage_SelectTp() => link.Client.SendPacket(new TpResult(GoFirst: true));
}
