namespace ArcanSharp.Network.Enums;

/// <summary>What the duel server tells its clients.</summary>
public enum StocMessage : byte
{
    GameMsg = 1,
    ErrorMsg = 2,
    SelectHand = 3,
    SelectTp = 4,
    HandResult = 5,
    TpResult = 6,
    ChangeSide = 7,
    WaitingSide = 8,
    DeckCount = 9,
    CreateGame = 17,
    JoinGame = 18,
    TypeChange = 19,
    LeaveGame = 20,
    DuelStart = 21,
    DuelEnd = 22,
    Replay = 23,
    TimeLimit = 24,
    Chat = 25,
    HsPlayerEnter = 32,
    HsPlayerChange = 33,
    HsWatchChange = 34,
    TeammateSurrender = 35,

    /// <summary>This and those that follow are known to this game only. Other clients pass over them.</summary>
    MatchScore = 240,
    SideTime = 241,
    RunningTurn = 242,
}
