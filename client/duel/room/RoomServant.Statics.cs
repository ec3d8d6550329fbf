using Corvane3.Net;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>The static names by which other screens read the program's one room.</summary>
public sealed partial class RoomServant
{
    private bool soloLockHand;
    private int coreShowing;

    [Contract] public static uint LFList => Room.Settings.BanlistHash;

    /// <summary>The card pool.</summary>
    [Contract] public static int Rule => Room.Settings.CardPool;

    /// <summary>0 single, 1 match, 2 tag.</summary>
    public static int Mode => Room.Settings.Mode;

    [Contract] public static bool NoCheckDeck => Room.Settings.NoCheckDeck;

    [Contract] public static bool NoShuffleDeck => Room.Settings.NoShuffleDeck;

    public static int StartLp => Room.Settings.StartLp;

    public static int StartHand => Room.Settings.StartHand;

    public static int DrawCount => Room.Settings.DrawCount;

    [Contract] public static int TimeLimit => Room.Settings.TimeLimit;

    [Contract] public static int ObserverCount => Room.ObserverCount;

    /// <summary>The own seat: 0 to 3, or 7 for an observer.</summary>
    public static int SelfType => Room.Self.Number;

    public static bool IsHost => Room.IsHost;

    public static IReadOnlyList<RoomPlayer?> players => Room.Players;

    [Contract] public static bool RoomIsFull => Room.IsFull;

    /// <summary>Set by whoever joins, before the join.</summary>
    public static RoomOrigin Origin { get => Game.room.origin; set => Game.room.origin = value; }

    public static bool FromSolo => Origin == RoomOrigin.Solo;

    public static bool FromLocalHost => Origin == RoomOrigin.LocalHost;

    public static bool FromHandTest => Origin == RoomOrigin.HandTest;

    /// <summary>Other people can be there, who read what the player writes. Nobody else watches a duel of two AIs.</summary>
    internal static bool HasPeople => !FromSolo && !FromHandTest && DuelSeats.SeatDeck(0) is null;

    /// <summary>The server allows side-deck changes before the next duel of the match.</summary>
    public static bool NeedSide => Game.room.stage == Stage.SideDecking && Room.Self.IsDuelist;

    /// <summary>The server has announced a duel whose first message has not come yet.</summary>
    public static bool JoinWithReconnect => Game.room.stage is Stage.FirstOpening or Stage.NextOpening;

    /// <summary>The duelists are changing their side decks while we watch.</summary>
    public static bool SideWaitingObserver => Game.room.stage == Stage.SideDecking && !Room.Self.IsDuelist;

    /// <summary>The player is asked for a hand even with "AutoRPS".</summary>
    public static bool SoloLockHand { get => Game.room.soloLockHand; set => Game.room.soloLockHand = value; }

    /// <summary>0 in the room, 1 while the duel screen loads, 2 once the duel's start has been processed.</summary>
    public static int CoreShowing { get => Game.room.coreShowing; set => Game.room.coreShowing = value; }

    private static RoomState Room => Game.room.State;

    /// <summary>Finds the seat of a member (0 or 1) of the near side (0) or the far side (1).</summary>
    [Contract] public static bool TryGetTeamPlayer(int side, int member, out int seat)
    {
        seat = Room.TeamSeat(side, member)?.Number ?? -1;
        return seat >= 0;
    }

    public static bool TryGetOnlineAppearanceForSide(int side, out OnlineAppearanceData appearance) => TryGetAppearance(Room.TeamSeat(side, 0), out appearance);

    [Contract] public static bool TryGetOnlineAppearanceForOpponent(int member, out OnlineAppearanceData appearance) =>
        TryGetAppearance(Room.TeamSeat(1, member), out appearance);

    public static bool TryGetOnlineAppearanceForPlayer(int seat, out OnlineAppearanceData appearance) => TryGetAppearance(new RoomSeat(seat), out appearance);

    private static bool TryGetAppearance(RoomSeat? seat, out OnlineAppearanceData appearance)
    {
        var announced = TcpHelper.HasRoom && seat is { } taken ? Room[taken]?.Appearance : null;
        appearance = announced ?? new OnlineAppearanceData();
        return announced is not null;
    }
}
