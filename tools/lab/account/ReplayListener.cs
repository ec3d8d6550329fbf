/*
 * Runs a duel host on a replay stripped of its answers, feeds it those answers in order, and
 * passes each message it sends to the account.
 */
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Plays a replay again for its account.</summary>
internal sealed class ReplayListener(DuelAccount account) : IDuelAudience
{
    public void Hear(IRulesEngine engine, ClassicReplay replay)
    {
        using var host = new DuelHost(engine, replay.WithoutAnswers(), this);
        // Comes before Begin, so that no resolved link is missed.
        account.Watch(host.Duel);
        host.Begin();
        foreach (var answer in replay.Answers()) host.Answer(answer);
    }

    bool IDuelAudience.Has(int viewer) => viewer == Viewer.Everything;

    void IDuelAudience.BeforeAsking(int asked) { }

    void IDuelAudience.Send(int viewer, ReadOnlySpan<byte> packet)
    {
        // The packet's first byte stands before the message and is left out.
        account.Add(packet[1..]);
    }
}
