using Corvane3.Net;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>Plays a classic replay in the rules engine.</summary>
public static class ReplayPlayback
{
    /// <summary>Up to the last answer. False when the engine refused one: it is not the engine that the duel was played with.</summary>
    public static bool Play(IRulesEngine engine, ClassicReplay replay, IDuelAudience audience)
    {
        using var duel = new DuelHost(engine, replay.WithoutAnswers(), audience);
        duel.Begin();
        foreach (var answer in replay.Answers())
        {
            if (duel.Asked == DuelHost.Nobody) break;
            duel.Answer(answer);
            if (duel.Refused > 0) return false;
        }
        return true;
    }
}
