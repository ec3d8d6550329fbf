using Corvane3.Net.FromServer;

namespace Corvane3.Net;

/// <summary>Handles the packets that the duel server sends to a client, one after the other. Every method is optional.</summary>
public interface IRoomHandler
{
    /// <summary>Called with a message of the rules engine, its number first. It is valid only during the call.</summary>
    void StocMessage_GameMsg(ReadOnlySpan<byte> message) { }

    void StocMessage_ErrorMsg(ErrorMsg error) { }

    void StocMessage_SelectHand() { }

    void StocMessage_SelectTp() { }

    void StocMessage_HandResult(HandResult hands) { }

    void StocMessage_ChangeSide() { }

    void StocMessage_WaitingSide() { }

    void StocMessage_JoinGame(JoinGame room) { }

    void StocMessage_TypeChange(TypeChange seat) { }

    /// <summary>The room is being closed.</summary>
    void StocMessage_LeaveGame() { }

    void StocMessage_DuelStart() { }

    void StocMessage_DuelEnd() { }

    /// <summary>Called with a classic replay file, which is valid only during the call.</summary>
    void StocMessage_Replay(ReadOnlySpan<byte> file) { }

    void StocMessage_TimeLimit(TimeLimit time) { }

    void StocMessage_Chat(Chat line) { }

    void StocMessage_HsPlayerEnter(HsPlayerEnter player) { }

    void StocMessage_HsPlayerChange(HsPlayerChange change) { }

    void StocMessage_HsWatchChange(HsWatchChange observers) { }

    void StocMessage_TeammateSurrender() { }

    void StocMessage_MatchScore(MatchScore score) { }

    void StocMessage_SideTime(SideTime time) { }

    void StocMessage_RunningTurn(RunningTurn turn) { }
}
