using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>Gives each packet of the server to the method that waits for it.</summary>
public static class RoomDispatcher
{
    /// <summary>Dispatches a packet. One whose handler fails is logged and dropped, so it never stops the next one.</summary>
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
            case StocMessage.GameMsg: handler.StocMessage_GameMsg(body.Rest()); break;
            case StocMessage.ErrorMsg: handler.StocMessage_ErrorMsg(ErrorMsg.Read(ref body)); break;
            case StocMessage.SelectHand: handler.StocMessage_SelectHand(); break;
            case StocMessage.SelectTp: handler.StocMessage_SelectTp(); break;
            case StocMessage.HandResult: handler.StocMessage_HandResult(HandResult.Read(ref body)); break;
            case StocMessage.ChangeSide: handler.StocMessage_ChangeSide(); break;
            case StocMessage.WaitingSide: handler.StocMessage_WaitingSide(); break;
            case StocMessage.JoinGame: handler.StocMessage_JoinGame(JoinGame.Read(ref body)); break;
            case StocMessage.TypeChange: handler.StocMessage_TypeChange(TypeChange.Read(ref body)); break;
            case StocMessage.LeaveGame: handler.StocMessage_LeaveGame(); break;
            case StocMessage.DuelStart: handler.StocMessage_DuelStart(); break;
            case StocMessage.DuelEnd: handler.StocMessage_DuelEnd(); break;
            case StocMessage.Replay: handler.StocMessage_Replay(body.Rest()); break;
            case StocMessage.TimeLimit: handler.StocMessage_TimeLimit(TimeLimit.Read(ref body)); break;
            case StocMessage.Chat: handler.StocMessage_Chat(Chat.Read(ref body)); break;
            case StocMessage.HsPlayerEnter: handler.StocMessage_HsPlayerEnter(HsPlayerEnter.Read(ref body)); break;
            case StocMessage.HsPlayerChange: handler.StocMessage_HsPlayerChange(HsPlayerChange.Read(ref body)); break;
            case StocMessage.HsWatchChange: handler.StocMessage_HsWatchChange(HsWatchChange.Read(ref body)); break;
            case StocMessage.TeammateSurrender: handler.StocMessage_TeammateSurrender(); break;
            case StocMessage.MatchScore: handler.StocMessage_MatchScore(MatchScore.Read(ref body)); break;
            case StocMessage.SideTime: handler.StocMessage_SideTime(SideTime.Read(ref body)); break;
            case StocMessage.RunningTurn: handler.StocMessage_RunningTurn(RunningTurn.Read(ref body)); break;
        }
    }
}
