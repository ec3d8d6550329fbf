using System.Diagnostics;
using System.Globalization;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    private readonly ILookaheadOracle? lookaheadOracle;

    /// <summary>True while the planner tries out the action table. The conditions must not change anything then.</summary>
    private bool plannerProbe;

    public int LookaheadDecisions { get; private set; }

    /// <summary>How often the lookahead replaced the first answer of the action table.</summary>
    public int LookaheadOverrides { get; private set; }

    public virtual bool KSTR_WantsPlan()
    {
        if (lookaheadOracle?.Available != true || Duel is not { Player: 0, Phase: DuelPhase.Main1, MainPhase: var main }) return false;
        var offers = main.ActivableCards.Count + main.SummonableCards.Count + main.SpecialSummonableCards.Count
            + main.MonsterSetableCards.Count + main.SpellSetableCards.Count + main.ReposableCards.Count;
        return offers > 1 || (offers == 1 && (main.CanBattlePhase || main.CanEndPhase));
    }

    public virtual int? KSTR_PlanIdle(MainPhase main, Func<Func<MainPhaseAction, bool>?, MainPhaseAction> walk)
    {
        if (!KSTR_WantsPlan() || Probe(walk) is not { Count: >= 2 } answers) return null;
        var clock = Stopwatch.StartNew();
        var rated = answers.Select((answer, place) =>
        {
            var budget = LookaheadMs == 0 ? 0 : LookaheadMs - (int)clock.ElapsedMilliseconds;
            var estimate = LookaheadMs > 0 && budget < 1 ? float.NaN : lookaheadOracle!.Evaluate(answer.ToValue(), Lookahead, LookaheadTurns, budget);
            var points = LookaheadRankPoints * (answers.Count - 1 - place) + (float.IsNaN(estimate) ? 0 : (estimate - 0.5f) * LookaheadWeight * 2000);
            return (Answer: answer, Estimate: float.IsNaN(estimate) ? "-" : estimate.ToString("0.00", CultureInfo.InvariantCulture), Points: points);
        }).ToList();

        var winner = rated.MaxBy(entry => entry.Points).Answer;
        Explain("lookahead: " + string.Join(", ", rated.Select(entry => $"{IdleActionName(entry.Answer)} {entry.Estimate}/{Whole(entry.Points)}"))
            + " -> " + IdleActionName(winner) + (lookaheadOracle!.LastNote is { } note ? $" ({note})" : ""));
        LookaheadDecisions++;
        if (winner != answers[0]) LookaheadOverrides++;
        return winner.ToValue();
    }

    /// <summary>Lists the answers of the action table in order: the first one, the next one if that were not allowed, and so on.</summary>
    private List<MainPhaseAction> Probe(Func<Func<MainPhaseAction, bool>?, MainPhaseAction> walk)
    {
        var answers = new List<MainPhaseAction>();
        Probe(() =>
        {
            while (answers.Count < LookaheadCandidates && answers is not [.., { Action: MainPhaseAction.MainAction.ToEndPhase }]
                && walk(IsNew) is var next && IsNew(next))
                answers.Add(next);
        });
        return answers;

        bool IsNew(MainPhaseAction answer) => !answers.Exists(known => known.ToValue() == answer.ToValue());
    }

    /// <summary>Asks the action table without any consequence.</summary>
    private protected void Probe(Action ask)
    {
        (plannerProbe, staleMain) = (true, null);
        try
        {
            ask();
        }
        finally
        {
            plannerProbe = false;
            noiseCache.Clear();
        }
    }

    private static string IdleActionName(MainPhaseAction answer) => $"{answer.Action}#{answer.Index}";
}
