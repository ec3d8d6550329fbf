using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

// A gate is asked once for each offered card. It scores all cards of the prompt, and agrees only when asked about the best.
public partial class SmartExecutor
{
    private readonly Dictionary<ClientCard, float> noiseCache = [];

    // A prompt is stale once it has been answered, or the duel has changed under it.
    private MainPhase? staleMain;
    private BattlePhase? staleBattle;
    private IList<ClientCard>? chainCandidates;

    /// <param name="Desc">The text id of the effect to activate; -1 for any.</param>
    /// <param name="HasTriggered">Asked about because of what has just happened, not among other moves.</param>
    internal sealed record Candidate(ClientCard Card, int Desc = -1, float Score = 0, string? Why = null, EffectPlan? Plan = null, bool HasTriggered = false);

    /// <summary>False to judge each move for itself, not only whether it is the best.</summary>
    private protected virtual bool TakesTheBest => true;

    private bool IdleFresh() => TakesTheBest && Duel is { Player: 0, Phase: DuelPhase.Main1 or DuelPhase.Main2 } && Duel.MainPhase != staleMain;

    private bool BattleFresh() => TakesTheBest && Duel.Player == 0 && Duel.BattlePhase != staleBattle;

    private void MarkStale() => (staleMain, staleBattle) = (Duel.MainPhase, Duel.BattlePhase);

    private void MarkAnswered()
    {
        if (plannerProbe) return;
        MarkStale();
        noiseCache.Clear();
    }

    private List<Candidate> IdleCandidates(List<ClientCard> source) =>
        IdleFresh() && source.Contains(Card) ? source.ConvertAll(card => new Candidate(card)) : [new(Card)];

    private List<Candidate> ActivateCandidates()
    {
        var (main, battle) = (Duel.MainPhase, Duel.BattlePhase);
        Journal?.Offered([.. chainCandidates ?? [], .. main.ActivableCards, .. battle.ActivableCards]);
        if (CurrentTiming >= 0 && chainCandidates?.Contains(Card) == true)
            return [.. chainCandidates.Select(card => new Candidate(card, HasTriggered: CurrentTiming == 0 && Duel.LastChainPlayer == -1))];
        if (IdleFresh() && main.ActivableCards.Contains(Card)) return Pair(main.ActivableCards, main.ActivableDescs);
        if (BattleFresh() && battle.ActivableCards.Contains(Card)) return Pair(battle.ActivableCards, battle.ActivableDescs);
        return [new(Card, ActivateDescription, HasTriggered: true)];

        static List<Candidate> Pair(List<ClientCard> cards, List<int> descs) =>
            [.. cards.Select((card, i) => new Candidate(card, i < descs.Count ? descs[i] : -1))];
    }

    /// <summary>Scores the candidates and sorts them, the best first. Those with equal scores keep their order.</summary>
    private List<Candidate> Rank(List<Candidate> candidates, Func<Candidate, Verdict> score) =>
    [
        .. candidates.ConvertAll(candidate =>
        {
            var verdict = score(candidate);
            return candidate with { Score = verdict.Score + (candidate.HasTriggered ? 0 : Noise(candidate.Card)), Why = verdict.Why, Plan = verdict.Plan };
        }).OrderByDescending(candidate => candidate.Score),
    ];

    /// <summary>True if the best candidate is worth taking and is the one asked about. If none is worth it, that is logged once per prompt.</summary>
    private bool Takes(string action, List<Candidate> offered, List<Candidate> ranked, bool logsHold = true)
    {
        var best = ranked[0];
        if (best.Score <= 0 && logsHold && offered[0].Card == Card) LogRanked(action + ": hold", ranked);
        if (best.Score <= 0 || best.Card != Card || (best.Desc != -1 && best.Desc != ActivateDescription)) return false;
        MarkAnswered();
        LogRanked($"{action} {Card.Label()}" + (string.IsNullOrEmpty(best.Why) ? "" : $" [{best.Why}]"), ranked);
        return true;
    }

    private void LogRanked(string head, List<Candidate> ranked)
    {
        if (!Chatty) return;
        Explain(head + " | top:" + string.Concat(ranked.Take(3).Select(c =>
            $" {c.Card.Label()}{(c.Desc > 0 ? "#" + c.Desc % 16 : "")}={Whole(c.Score)}{(string.IsNullOrEmpty(c.Why) ? "" : $"({c.Why})")}")));
    }

    /// <summary>
    /// The random error by which an easy bot misjudges a card, constant until the bot's next answer. 0 for other levels, and for equip spells, which would
    /// come after the battle. Effects that have triggered are judged without it: to decline a free search looks like a fault of the game.
    /// </summary>
    private float Noise(ClientCard card)
    {
        if (Difficulty != DifficultyLevel.Easy || card.Is(CardType.Equip)) return 0;
        if (noiseCache.TryGetValue(card, out var noise)) return noise;
        return noiseCache[card] = (float)(EasyNoise * Math.Sqrt(-2 * Math.Log(1 - rng.NextDouble())) * Math.Cos(2 * Math.PI * rng.NextDouble()));
    }
}
