using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Thimble;

/// <summary>
/// The duel host inside the process, for puzzles, the sandbox and replays. It hides nothing from its one viewer. The engine runs
/// inside each call, so between calls it is idle and may be queried or edited.
/// </summary>
/// <param name="receive">Called with every engine message as a server packet, valid only during the call.</param>
public sealed class Zephyro(IRulesEngine engine, Action<ReadOnlySpan<byte>> receive, Action<string> log) : IDuelAudience, IDisposable
{
    /// <summary>
    /// How long a replay may keep the processor busy, while the game stands still. A long duel takes a quarter of a second, and a slow computer several times
    /// that, but a stranger's file can have hundreds of cards with costly effects.
    /// </summary>
    private static readonly TimeSpan ReplayTime = TimeSpan.FromSeconds(5);

    private DuelHost? host;

    /// <summary>The running duel; null before the first start and after <see cref="Dispose"/>.</summary>
    public IRulesDuel? Duel => host?.Duel;

    /// <summary>The engine waits for an answer.</summary>
    public bool KSTR_CoreIdle => host is { Asked: not DuelHost.Nobody };

    /// <summary>The engine could not follow the answers of the last replay.</summary>
    public bool err { get; private set; }

    /// <summary>Ends the running duel and begins the one that the script lays out. False if the script is missing or fails.</summary>
    public bool StartPuzzle(string path, uint? seed = null)
    {
        Dispose();
        host = new DuelHost(engine, new ClassicReplay { Seeds = [seed ?? (uint)Random.Shared.Next()], Options = DuelOptions.NoDeckShuffle }, this);
        host.Duel.Problem = log;
        if (host.BeginScripted(path)) return true;
        Dispose();
        return false;
    }

    /// <summary>Answers the engine. An answer longer than 64 bytes is ignored; an illegal one leads to Retry.</summary>
    public void Response(ReadOnlySpan<byte> answer)
    {
        if (host is null) return;
        var refused = host.Refused;
        host.Answer(answer);
        if (host.Refused > refused) receive([(byte)StocMessage.GameMsg, (byte)GameMessage.Retry]);
    }

    /// <summary>Passes on messages that an edit of <see cref="Duel"/> has produced, like the engine's own. True if an answer is awaited.</summary>
    public bool KSTR_Analyse(ReadOnlySpan<byte> messages)
    {
        host?.Relay(messages);
        return KSTR_CoreIdle;
    }

    /// <summary>Plays a classic replay and returns the duel record that it produces.</summary>
    public byte[] GetZRP3dBuffer(ZRP replay, int nearPlayer = 0)
    {
        var record = ReplayRunner.Record(engine, replay.Classic, out var isWhole, nearPlayer, ReplayTime);
        err = !isWhole;
        return record;
    }

    /// <summary>Ends the running duel; another can be started afterwards.</summary>
    public void Dispose()
    {
        host?.Dispose();
        host = null;
    }

    bool IDuelAudience.Has(int viewer) => viewer == Viewer.Everything;

    void IDuelAudience.Send(int viewer, ReadOnlySpan<byte> packet) => receive(packet);

    void IDuelAudience.BeforeAsking(int player) { }
}
