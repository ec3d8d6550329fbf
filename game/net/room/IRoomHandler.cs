using Corvane3.Net.FromServer;

namespace Corvane3.Net;

/// <summary>Hears what the duel server says to a client, one packet after the other. Whoever does not care leaves a method out.</summary>
public interface IRoomHandler
{
    /// <summary>A message of the rules engine, its number first. It holds only during the call.</summary>
    void GameMsg(ReadOnlySpan<byte> message) { }

    void ErrorMsg(ErrorMsg error) { }

    void SelectHand() { }

    void SelectTp() { }

    void HandResult(HandResult hands) { }

    void ChangeSide() { }

    void WaitingSide() { }

    void JoinGame(JoinGame room) { }

    void TypeChange(TypeChange seat) { }

    void DuelStart() { }

    void DuelEnd() { }

    /// <summary>A classic replay file. It holds only during the call.</summary>
    void Replay(ReadOnlySpan<byte> file) { }

    void TimeLimit(TimeLimit time) { }

    void Chat(Chat line) { }

    void HsPlayerEnter(HsPlayerEnter player) { }

    void HsPlayerChange(HsPlayerChange change) { }

    void HsWatchChange(HsWatchChange observers) { }

    void TeammateSurrender() { }
}
