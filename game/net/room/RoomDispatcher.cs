using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>Gives each packet of the server to the method that waits for it.</summary>
public static class RoomDispatcher
{
    /// <summary>A packet whose handler fails is logged and dropped, so it never stops the next one.</summary>
    public static void TryDispatch(this IRoomHandler handler, ReadOnlySpan<byte> packet)
    {
        try { handler.Dispatch(packet); }
        catch (Exception failure) { Log.Error($"Packet {(StocMessage)packet[0]} of the duel server", failure); }
    }

    /// <summary>Packets that no client acts on are passed over.</summary>
    public static void Dispatch(this IRoomHandler handler, ReadOnlySpan<byte> packet)
    {
        var body = new MessageReader(packet[1..]);
        switch ((StocMessage)packet[0])
        {
            case StocMessage.GameMsg: handler.GameMsg(body.Rest()); break;
            case StocMessage.ErrorMsg: handler.ErrorMsg(ErrorMsg.Read(ref body)); break;
            case StocMessage.SelectHand: handler.SelectHand(); break;
            case StocMessage.SelectTp: handler.SelectTp(); break;
            case StocMessage.HandResult: handler.HandResult(HandResult.Read(ref body)); break;
            case StocMessage.ChangeSide: handler.ChangeSide(); break;
            case StocMessage.WaitingSide: handler.WaitingSide(); break;
            case StocMessage.JoinGame: handler.JoinGame(JoinGame.Read(ref body)); break;
            case StocMessage.TypeChange: handler.TypeChange(TypeChange.Read(ref body)); break;
            case StocMessage.DuelStart: handler.DuelStart(); break;
            case StocMessage.DuelEnd: handler.DuelEnd(); break;
            case StocMessage.Replay: handler.Replay(body.Rest()); break;
            case StocMessage.TimeLimit: handler.TimeLimit(TimeLimit.Read(ref body)); break;
            case StocMessage.Chat: handler.Chat(Chat.Read(ref body)); break;
            case StocMessage.HsPlayerEnter: handler.HsPlayerEnter(HsPlayerEnter.Read(ref body)); break;
            case StocMessage.HsPlayerChange: handler.HsPlayerChange(HsPlayerChange.Read(ref body)); break;
            case StocMessage.HsWatchChange: handler.HsWatchChange(HsWatchChange.Read(ref body)); break;
            case StocMessage.TeammateSurrender: handler.TeammateSurrender(); break;
        }
    }
}
