using Corvane3.Loop;
using Corvane3.Net.FromServer;
using Corvane3.Server;

namespace Corvane3.UI;

/// <summary>How a match stands, and how long side decks may still be changed.</summary>
public sealed partial class RoomServant
{
    /// <summary>When a player who has not changed the side deck is reminded.</summary>
    private const int LastSeconds = 30;

    private readonly int[] wins = new int[2];
    private int draws;

    /// <summary>In milliseconds since the system has started. Null if the server has set no limit, or not told it.</summary>
    private long? sideDeadline;

    /// <summary>The seconds until the next duel begins with the decks as they are.</summary>
    public int? SideSecondsLeft => sideDeadline is { } deadline ? (int)Math.Max(0, (deadline - Environment.TickCount64 + 999) / 1000) : null;

    public bool IsSideTimeShort => SideSecondsLeft <= LastSeconds;

    /// <summary>The duels of this match that the near side (0) or the far side (1) has won.</summary>
    public int WinsOf(int side) => State.Settings.Mode == (int)RoomMode.Match ? wins[side] : 0;

    /// <summary>Tells what the duels before were, to those who come during a match.</summary>
    public void StocMessage_MatchScore(MatchScore score)
    {
        var isTurned = !State.IsInFirstTeam;
        (wins[0], wins[1], draws) = isTurned ? (score.Second, score.First, score.Draws) : (score.First, score.Second, score.Draws);
        Realize();
    }

    public void StocMessage_SideTime(SideTime time)
    {
        sideDeadline = Environment.TickCount64 + time.Seconds * 1000L;
        if (State.Self.IsDuelist) RemindOfSideDeck(sideDeadline).Forget();
    }

    /// <param name="winner">The near side (0) or the far side (1); null for a draw.</param>
    public void CountDuel(int? winner)
    {
        if (winner is { } side) wins[side]++;
        else draws++;
        Changed?.Invoke();
    }

    /// <summary>Tells how the match stands, or who has won it.</summary>
    public string DescribeMatch()
    {
        var isOver = wins.Max() == Server.Room.WinsForMatch || wins.Sum() + draws == Server.Room.DuelsInMatch;
        var leader = wins[0] >= wins[1] ? 0 : 1;
        if (!State.Self.IsDuelist && wins[0] != wins[1])
            return Loc.Text(isOver ? "{0} won the match {1} to {2}." : "{0} leads the match {1} to {2}.",
                Game.kelcore.Session.Cast.NamesOf(leader), $"{wins[leader]}", $"{wins[1 - leader]}");
        return Loc.Text(
            !isOver ? "The match stands at {0} to {1}."
            : wins[0] == wins[1] ? "The match ends in a draw, {0} to {1}."
            : leader == 0 ? "You won the match {0} to {1}."
            : "You lost the match {0} to {1}.",
            $"{wins[0]}", $"{wins[1]}");
    }

    /// <summary>Tells who has won a match that ended before its time.</summary>
    public string DescribeEarlyEnd(int winner) =>
        State.Self.IsDuelist ? Loc.Text("You won the match.") : Loc.Text("{0} won the match.", Game.kelcore.Session.Cast.NamesOf(winner));

    private void ResetMatch()
    {
        wins.AsSpan().Clear();
        (draws, sideDeadline) = (0, null);
    }

    private async Task RemindOfSideDeck(long? deadline)
    {
        await Frame.Until(() => sideDeadline != deadline || IsSideTimeShort);
        if (sideDeadline == deadline && TcpHelper.Connected) Notify.Warn(Loc.Text("{0} seconds left to change your Side Deck.", $"{LastSeconds}"));
    }
}
