using Corvane3.Duel;
using Corvane3.Net;
using Corvane3.Net.FromServer;

namespace Corvane3.UI;

/// <content>Who said a chat line. The duel takes its names from here too.</content>
public sealed partial class ChatPanel
{
    private const int Observer = TypeChange.Observer, SystemSpeaker = Chat.SystemSeat, ScriptSpeaker = 9, LocalSpeaker = -1;

    /// <summary>The names that override those in the room, by position.</summary>
    private static readonly Option<string>[] ChosenNames =
    [
        .. from mode in new[] { DuelMode.Duel, DuelMode.Watch }
           from seat in new[] { "0", "0Tag", "1", "1Tag" }
           select SeatOptions.PlayerName(mode, seat),
    ];

    public enum PlayerPosition { Me, MyTag, Op, OpTag, WatchMe, WatchMyTag, WatchOp, WatchOpTag, Other }

    private static RoomState Room => Program.instance.room.State;

    /// <summary>True if the speaker plays on the side that the table shows as the near one.</summary>
    public static bool IsNear(PlayerPosition position) =>
        position is PlayerPosition.Me or PlayerPosition.MyTag or PlayerPosition.WatchMe or PlayerPosition.WatchMyTag;

    [Contract] public static bool InFirst() => Room.Self.IsDuelist && Room.IsInFirstTeam;

    /// <summary>The room seat of a chat index. During a duel servers number the team that moves first from 0.</summary>
    public static int GetRoomPlayerIndex(int player)
    {
        var isInDuel = Program.instance.kelcore.showing && Program.instance.room.HasOpener;
        var isTurned = new RoomSeat(player).IsDuelist && isInDuel && Room.IsInFirstTeam != Program.instance.kelcore.Session.IsFirstInNewestDuel;
        return isTurned ? player ^ Room.TeamSize : player;
    }

    public static PlayerPosition GetPlayerPosition(int player)
    {
        var seat = new RoomSeat(GetRoomPlayerIndex(player));
        if (!seat.IsDuelist) return PlayerPosition.Other;
        var isSecondMember = Room.IsTag && seat.Number % 2 == 1;
        var isNear = seat.Number < Room.TeamSize == Room.IsInFirstTeam;
        if (!Room.Self.IsDuelist) return (isNear ? PlayerPosition.WatchMe : PlayerPosition.WatchOp) + (isSecondMember ? 1 : 0);
        if (isNear) return seat == Room.Self ? PlayerPosition.Me : PlayerPosition.MyTag;
        return isSecondMember ? PlayerPosition.OpTag : PlayerPosition.Op;
    }

    /// <summary>Returns the one whose name and picture are on the plate; null outside duels, and in tag duels, where partners share a plate.</summary>
    private static Duelist? DuelistAt(PlayerPosition position) =>
        Program.instance.kelcore is { showing: true, Setup.isTag: false } duel ? duel.Session.Cast.Active(IsNear(position) ? 0 : 1) : null;

    public static string GetPlayerConfigName(PlayerPosition position) => position == PlayerPosition.Other ? "" : Config.Get(ChosenNames[(int)position]);

    public static string GetPlayerName(int player) => player switch
    {
        >= 0 and < RoomSeat.MaxDuelists => GetDuelistName(player),
        Observer => Loc.Text("Spectator"),
        SystemSpeaker => "[System]",
        ScriptSpeaker => "[Script error]",
        LocalSpeaker => GetPlayerConfigName(PlayerPosition.Me),
        _ => "[---]",
    };

    /// <summary>A chosen name that another player has, too, gives way to that in the room, where the server has numbered them.</summary>
    private static string GetDuelistName(int player)
    {
        var (seat, chosen) = (GetRoomPlayerIndex(player), GetPlayerConfigName(GetPlayerPosition(player)));
        var isShared = Room.Players.Index().Any(other => other.Index != seat && other.Item is { name: var name } && PlayerName.AreAlike(name, chosen));
        return chosen != "" && !isShared ? chosen : Room[new RoomSeat(seat)]?.name ?? chosen;
    }
}
