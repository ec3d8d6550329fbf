using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net.FromServer;

namespace Corvane3.Server;

public sealed partial class Room
{
    public const int WinsForMatch = 2, DuelsInMatch = 3;

    private readonly int[] wins = new int[2];

    /// <summary>The replays of the game's duels. They show both decks, so nobody gets one before the game is decided.</summary>
    private readonly List<byte[]> replays = [];

    private int duels;

    /// <summary>How the match stands; null outside a match and during its first duel.</summary>
    internal MatchScore? Score => Options.Mode == RoomMode.Match && duels > 0 ? new MatchScore(wins[0], wins[1], duels - wins.Sum()) : null;

    /// <summary>A duel is over. Comes while the room is at work, so it must not wait.</summary>
    public event Action<DuelReport>? DuelFinished;

    /// <summary>Counts a finished duel. A single duel ends the game; a match goes on until somebody has won twice.</summary>
    internal void Finish(DuelReport report, bool endsMatch)
    {
        KeepReplay(report);
        DuelFinished?.Invoke(report);
        duels++;
        if (report.Winner != DuelHost.Draw) wins[report.Winner]++;

        if (Options.Mode == RoomMode.Match && !endsMatch && duels < DuelsInMatch && wins.Max() < WinsForMatch)
        {
            // After a draw the side that went second speaks first.
            EnterStage(new SideDecking(this, loser: report.Winner == DuelHost.Draw ? 1 - report.FirstSide : 1 - report.Winner));
            return;
        }
        EndGame(report.FirstSide);
    }

    /// <summary>Tells everybody that no duel follows. The replays come before that: clients store what they have by then.</summary>
    internal void EndGame(int firstSide = 0)
    {
        foreach (var file in replays) Broadcast(new Replay(file));
        replays.Clear();
        Broadcast(StocMessage.DuelEnd);
        EnterStage(new AfterDuel(this, firstSide, stage as Dueling));
    }

    private void KeepReplay(DuelReport report)
    {
        var file = report.Replay.Write();
        if (file.Length < ushort.MaxValue)
        {
            replays.Add(file);
            return;
        }
        Log.Warn($"Room: a replay of {file.Length} bytes does not fit into a packet.");
        replays.Clear(); // clients count back from the last duel, and would take those before for others
    }

    private void ResetScore()
    {
        wins.AsSpan().Clear();
        duels = 0;
        replays.Clear();
    }
}
