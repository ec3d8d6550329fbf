namespace ArcanSharp.Network.Enums;

/// <summary>What a client tells the duel server.</summary>
public enum CtosMessage : byte
{
    Response = 1,
    UpdateDeck = 2,
    HandResult = 3,
    TpResult = 4,
    PlayerInfo = 16,
    JoinGame = 18,
    LeaveGame = 19,
    Surrender = 20,
    TimeConfirm = 21,
    Chat = 22,
    ExternalAddress = 23,
    HsToDuelist = 32,
    HsToObserver = 33,
    HsReady = 34,
    HsNotReady = 35,
    HsKick = 36,
    HsStart = 37,
}
