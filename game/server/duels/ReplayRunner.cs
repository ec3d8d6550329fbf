using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Kestrel.Replays;

namespace Corvane3.Server;

/// <summary>Plays a classic replay in the rules engine.</summary>
public static class ReplayRunner
{
    /// <summary>Plays a replay up to the last answer. False if the engine refused one or ended early: the duel was played with other cards or rules.</summary>
    /// <param name="limit">How long the processor may be busy with it. What takes longer counts as refused.</param>
    public static bool Play(IRulesEngine engine, ClassicReplay replay, IDuelAudience audience, TimeSpan? limit = null)
    {
        var begun = ThreadTime.Nanoseconds;
        using var duel = new DuelHost(engine, replay.WithoutAnswers(), audience);
        duel.Begin();
        foreach (var answer in replay.Answers())
        {
            if (duel.Asked == DuelHost.Nobody) return false;
            if (limit is { } most && ThreadTime.Nanoseconds - begun > most.TotalNanoseconds)
            {
                Log.Warn($"A replay keeps the rules engine busy for too long. It is given up in turn {duel.Turns}.");
                return false;
            }
            duel.Answer(answer);
            if (duel.Refused > 0) return false;
        }
        return true;
    }

    /// <summary>The duel record that a replay gives when nothing is hidden. Not whole when <see cref="Play"/> fails.</summary>
    /// <param name="nearPlayer">The engine's player on the near side.</param>
    /// <param name="limit">As in <see cref="Play"/>.</param>
    public static byte[] Record(IRulesEngine engine, ClassicReplay replay, out bool isWhole, int nearPlayer = 0, TimeSpan? limit = null)
    {
        var recorder = new Recorder(nearPlayer);
        recorder.Packets.Add(DuelRecordFile.NamesPacket(SideOf(replay, nearPlayer), SideOf(replay, 1 - nearPlayer), DuelOptions.RuleOf(replay.Options)));
        isWhole = Play(engine, replay, recorder, limit);
        return DuelRecordFile.Write(recorder.Packets);
    }

    private static RecordedSide SideOf(ClassicReplay replay, int side)
    {
        if (!replay.IsTag) return new RecordedSide(replay.Players[side].Name);
        // A replay lists a side's opener first, a record goes by seats, and the side that goes second opens with its second seat.
        var (opener, other) = (replay.Players[side * 2].Name, replay.Players[side * 2 + 1].Name);
        return side == 0 ? new RecordedSide(opener, other, opener) : new RecordedSide(other, opener, opener);
    }

    private sealed class Recorder(int nearPlayer) : IDuelAudience
    {
        public int ObservedPlayer => nearPlayer;

        public List<ReplayReader.Packet> Packets { get; } = [];

        public bool Has(int viewer) => viewer == Viewer.Everything;

        /// <summary>Records leave out the first byte, which says only that the rest comes from the engine.</summary>
        public void Send(int viewer, ReadOnlySpan<byte> packet) => Packets.Add(new ReplayReader.Packet(packet[1], packet[2..].ToArray()));

        public void BeforeAsking(int player) { }
    }
}
