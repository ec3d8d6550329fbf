using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    private readonly List<ComboRun> combos;
    private bool rulesActiveThisTurn = true;

    /// <summary>The code of the monster that a combo step wants to summon; negative if it wants to set it.</summary>
    private int comboSummonIntent;

    private sealed record ComboRun(Combo Combo, string Name)
    {
        public int Progress;
        public bool DoneThisTurn, DoneThisDuel;

        public bool IsOpen => !DoneThisTurn && !DoneThisDuel;
    }

    private void RegisterRuleLayer()
    {
        foreach (var run in combos)
            foreach (var (index, step) in run.Combo.steps.Index())
                foreach (var type in RowTypes(step)) AddExecutor(type, step.card, () => ComboStepGate(run, index));
    }

    private static ExecutorType[] RowTypes(ComboStep step) => step.Action switch
    {
        RuleAction.Summon => [ExecutorType.Summon],
        RuleAction.SpSummon => [ExecutorType.SpSummon],
        RuleAction.Repos => [ExecutorType.Repos],
        RuleAction.Activate => [ExecutorType.Activate],
        _ => NamedCard.Get(step.card) is not { } card ? [ExecutorType.MonsterSet, ExecutorType.SpellSet]
            : [card.HasType(CardType.Monster) ? ExecutorType.MonsterSet : ExecutorType.SpellSet],
    };

    private bool Holds(Condition? condition) => condition?.Holds(Bot, Enemy, Duel) != false;

    private bool CanGoOn(ComboRun run) => rulesActiveThisTurn && run.IsOpen && (run.Progress > 0 || Holds(run.Combo.when));

    private bool ReservedByCombo(int cardId, RuleAction action) =>
        combos.Exists(run => run.Combo.steps.Skip(run.Progress).Any(step => step.card == cardId && step.Action == action) && CanGoOn(run));

    private bool ComboStepGate(ComboRun run, int index)
    {
        var steps = run.Combo.steps;
        var step = steps[index];
        var activates = step.Action == RuleAction.Activate;
        if (!CanGoOn(run) || index < run.Progress || steps[run.Progress..index].Exists(skipped => !skipped.optional) || !Holds(step.when)) return false;
        if (activates && ((step.desc >= 0 && step.desc != ActivateDescription) || DefaultCheckWhetherCardIsNegated(Card))) return false;
        if (plannerProbe) return true;

        if (activates) openActivation = new EffectPlan(Card, Rules.EffectFor(Card.Id, ActivateDescription));
        run.Progress = index + 1;
        if (run.Progress == steps.Count) (run.DoneThisDuel, run.DoneThisTurn, run.Progress) = (run.Combo.oncePerDuel, run.Combo.oncePerTurn, 0);
        MarkAnswered();
        comboSummonIntent = step.Action switch { RuleAction.Summon => Card.Id, RuleAction.Set => -Card.Id, _ => 0 };

        var why = $"combo '{run.Name}' step {index + 1}";
        Explain($"rule: {why}/{steps.Count}: {step.Action} {Card.Label()}");
        if (activates) Journal?.Activate(Card, ActivateDescription, CurrentTiming, null, why, null);
        else if (step.Action == RuleAction.Repos) Journal?.Repos(Card, why);
        else if (Card.Data?.HasType(CardType.Monster) == false) Journal?.Set(Card, why);
        else Journal?.PendingSummon(Words.Of(step.Action), Card, null, why);
        return true;
    }
}
