using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Auton.Game.AI.Enums;
using Corvane3.Rules;
using Kestrel.Bot;
using static Auton.Game.MainPhaseAction;

namespace Auton.Game;

public sealed partial class GameAI
{
    public MainPhaseAction OnSelectIdleCmd(MainPhase main)
    {
        CheckSurrender();
        if (Executor is IIdlePlanner planner && planner.KSTR_WantsPlan() && Plan(planner, main) is { } plan)
            return KSTR_WalkIdle(main, answer => answer.ToValue() == plan);
        return AttackToWin(main) ?? KSTR_WalkIdle(main, null);
    }

    /// <summary>The first answer of the action table that the filter allows. Only the last resorts, which keep the duel going, ignore the filter.</summary>
    public MainPhaseAction KSTR_WalkIdle(MainPhase main, Func<MainPhaseAction, bool>? allow) =>
        AnswerByTable(main, allow) ?? LeaveMainPhase(main, allow) ?? DoAnything(main);

    /// <summary>The first answer of the action table that the filter allows, or null.</summary>
    internal MainPhaseAction? AnswerByTable(MainPhase main, Func<MainPhaseAction, bool>? allow)
    {
        var turnable = main.ReposableCards.FindAll(MayTurn);
        foreach (var exec in Executor.Executors)
        {
            var answer = ChangePhase(exec, main, allow)
                ?? ActivateBy(exec, main, allow)
                ?? ActBy(exec, ExecutorType.MonsterSet, main.MonsterSetableCards, MainAction.SetMonster, allow)
                ?? ActBy(exec, ExecutorType.Repos, turnable, MainAction.Repos, allow)
                ?? ActBy(exec, ExecutorType.SpSummon, main.SpecialSummonableCards, MainAction.SpSummon, allow)
                ?? SummonBy(exec, main, allow)
                ?? ActBy(exec, ExecutorType.SpellSet, main.SpellSetableCards, MainAction.SetSpell, allow);
            if (answer != null) return answer;
        }
        return null;
    }

    /// <summary>Asks the planner for an answer.</summary>
    private int? Plan(IIdlePlanner planner, MainPhase main)
    {
        int? plan = null;
        Try(() => plan = planner.KSTR_PlanIdle(main, allow => KSTR_WalkIdle(main, allow)));
        return plan;
    }

    /// <summary>Asks the action table without following it: activations that it agrees to are not counted.</summary>
    internal void Try(Action ask)
    {
        var counted = _activatedCards.ToArray();
        try
        {
            ask();
        }
        finally
        {
            _activatedCards.Clear();
            foreach (var (code, count) in counted) _activatedCards.Add(code, count);
        }
    }

    private MainPhaseAction? ChangePhase(CardExecutor exec, MainPhase main, Func<MainPhaseAction, bool>? allow) => exec.Type switch
    {
        ExecutorType.GoToEndPhase when main.CanEndPhase && exec.Holds() => Take(new MainPhaseAction(MainAction.ToEndPhase), allow),
        ExecutorType.GoToBattlePhase when main.CanBattlePhase && exec.Holds() => Take(new MainPhaseAction(MainAction.ToBattlePhase), allow),
        _ => null,
    };

    private MainPhaseAction? ActivateBy(CardExecutor exec, MainPhase main, Func<MainPhaseAction, bool>? allow)
    {
        for (var i = 0; i < main.ActivableCards.Count; i++)
        {
            if (!ShouldExecute(exec, main.ActivableCards[i], ExecutorType.Activate, main.ActivableDescs[i])) continue;
            if (Take(ActivationOf(main, i), allow) is { } answer) return answer;
        }
        return null;
    }

    private MainPhaseAction? SummonBy(CardExecutor exec, MainPhase main, Func<MainPhaseAction, bool>? allow)
    {
        foreach (var card in main.SummonableCards)
        {
            if (exec.CardId == CardExecutor.AnyCard && WastesTributes(card)) continue;
            bool sets;
            if (ShouldExecute(exec, card, ExecutorType.Summon))
            {
                sets = ShouldSetInstead(card, main);
                if (sets) exec.Overrule();
            }
            else if (ShouldExecute(exec, card, ExecutorType.SummonOrSet))
            {
                sets = main.MonsterSetableCards.Contains(card)
                    && (Executor.OnSelectMonsterSummonOrSet(card) || (!Executor.WeighsSummons && ShouldSetInstead(card, main)));
            }
            else continue;
            if (Take(new MainPhaseAction(sets ? MainAction.SetMonster : MainAction.Summon, card), allow) is { } answer) return answer;
        }
        return null;
    }

    /// <summary>True if even the weakest monsters to tribute include one that is no weaker, or another copy of the new one.</summary>
    private bool WastesTributes(ClientCard card) =>
        Outlook.TakesStronger(new Move(MoveKind.Summon, card))
        || Outlook.PayersFor(card, Outlook.TributesFor(card)).Exists(own => own.IsCode(card.Id));

    private MainPhaseAction? ActBy(CardExecutor exec, ExecutorType type, List<ClientCard> cards, MainAction action, Func<MainPhaseAction, bool>? allow)
    {
        foreach (var card in cards)
        {
            if (!ShouldExecute(exec, card, type)) continue;
            if (type == ExecutorType.SpSummon && SpendsPartners(card))
            {
                exec.Overrule();
                ForgetAnswers();
                continue;
            }
            if (Take(new MainPhaseAction(action, card), allow) is { } answer) return answer;
        }
        return null;
    }

    /// <summary>Goes to the battle phase, or ends the turn, when the table has no more actions.</summary>
    internal MainPhaseAction? LeaveMainPhase(MainPhase main, Func<MainPhaseAction, bool>? allow)
    {
        var battle = new MainPhaseAction(MainAction.ToBattlePhase);
        if (RemoveLastGuard(main) is { } opening && Take(opening, allow) != null) return opening;
        if (main.CanBattlePhase && Duel.Fields[0].HasAttackingMonster() && Take(battle, allow) != null) return battle;
        if (main.CanEndPhase && (TurnDown(main) ?? SetGuard(main) ?? SetSpare(main)) is { } last && Take(last, allow) != null) return last;
        if (main.CanEndPhase) return Say(new MainPhaseAction(MainAction.ToEndPhase));
        return main.CanBattlePhase ? battle : null;
    }

    /// <summary>
    /// Sets the best defender, rather than leave the field empty to attackers. Monsters that the table uses only from the hand stay there, and parts of a
    /// winning set as long as another will do.
    /// </summary>
    private MainPhaseAction? SetGuard(MainPhase main)
    {
        if (Duel.Fields[0].GetMonsterCount() > 0 || !Duel.Fields[1].GetMonsters().Exists(card => card.Attack > 0)) return null;
        var guard = main.MonsterSetableCards.Where(IsForField)
            .MaxBy(card => (!Outlook.WinningSet.Contains(card.Id), InvincibleEnemyMonster.Codes.Contains(card.Id), card.Def()));
        return guard == null ? null : new MainPhaseAction(MainAction.SetMonster, guard);

        bool IsForField(ClientCard card) => !Outlook.Rules.IsForbidden(card.Id) && (!Outlook.WinningSet.Contains(card.Id) || Outlook.EnemyHasLethal())
            && (!HasRow(card, ExecutorType.Activate) || HasRow(card, ExecutorType.Summon, ExecutorType.SummonOrSet, ExecutorType.MonsterSet));
    }

    /// <summary>Sets a spell or trap that the hand limit would throw away, when the spirits have come back to the hand.</summary>
    private MainPhaseAction? SetSpare(MainPhase main) =>
        Duel.Fields[0].GetHandCount() + Duel.Fields[0].GetMonsters().Count(card => card.IsFaceup() && card.HasType(CardType.Spirit)) > RuleNumbers.HandLimit
            ? FirstOf(main.SpellSetableCards.FindAll(IsSpare), MainAction.SetSpell) : null;

    private bool IsSpare(ClientCard card) =>
        !Outlook.Rules.IsForbidden(card.Id) && Outlook.ObjectionTo(new Move(MoveKind.SetSpell, card), Heed.EveryTable) == null;

    private bool HasRow(ClientCard card, params ExecutorType[] types) => HasRow(card.Id, types);

    private bool HasRow(int code, params ExecutorType[] types) => Executor.Executors.Any(row => row.CardId == code && types.Contains(row.Type));

    /// <summary>Takes any offered action, for a main phase that cannot be left.</summary>
    private MainPhaseAction DoAnything(MainPhase main)
    {
        if (main.ActivableCards.Count > 0) return ActivationOf(main, 0);
        return FirstOf(main.SpellSetableCards, MainAction.SetSpell)
            ?? FirstOf(main.SummonableCards, MainAction.Summon)
            ?? FirstOf(main.MonsterSetableCards, MainAction.SetMonster)
            ?? FirstOf(main.SpecialSummonableCards, MainAction.SpSummon)
            ?? FirstOf(main.ReposableCards, MainAction.Repos)
            ?? Say(new MainPhaseAction(MainAction.ToEndPhase));
    }

    private static MainPhaseAction? FirstOf(List<ClientCard> cards, MainAction action) =>
        cards.Count > 0 ? new MainPhaseAction(action, cards[0]) : null;

    private static MainPhaseAction ActivationOf(MainPhase main, int i) =>
        new(MainAction.Activate, main.ActivableCards[i].ActionActivateIndex[main.ActivableDescs[i]]) { Card = main.ActivableCards[i] };

    /// <summary>Null for an answer that is a folly or not allowed. What was chosen to go with it is forgotten then.</summary>
    private MainPhaseAction? Take(MainPhaseAction answer, Func<MainPhaseAction, bool>? allow)
    {
        MoveKind? arrival = answer.Action switch
        {
            MainAction.Summon => MoveKind.Summon,
            MainAction.SpSummon => MoveKind.SpecialSummon,
            MainAction.SetMonster => MoveKind.SetMonster,
            _ => null,
        };
        var isFolly = arrival is { } kind && Outlook.ObjectionTo(new Move(kind, answer.Card!), Heed.EveryTable) != null;
        if (!isFolly && (allow == null || allow(answer))) return Say(answer);
        ForgetAnswers();
        return null;
    }

    /// <summary>Says in the chat what the answer does, if there is a line for it.</summary>
    private MainPhaseAction Say(MainPhaseAction answer)
    {
        switch (answer.Action)
        {
            case MainAction.Activate: _dialogs.SendActivate(answer.Card?.Name); break;
            case MainAction.Summon or MainAction.SpSummon: _dialogs.SendSummon(answer.Card?.Name); break;
            case MainAction.SetMonster: _dialogs.SendSetMonster(); break;
            case MainAction.ToEndPhase: _dialogs.SendEndTurn(); break;
        }
        return answer;
    }
}
