using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Auton.Game.AI.Enums;
using static Auton.Game.MainPhaseAction;

namespace Kestrel.Bot;

/// <summary>
/// Plays any deck without the rules of a character, and takes at random whatever nothing speaks against. The same moves glow for the player.
/// </summary>
[Deck("Gold", "AI_Test", DeckAttribute.Tool)]
public sealed class GoldPlayer(GameAI ai, Duel duel) : SmartExecutor(ai, duel, deckPath: null, ExtraSummonPoints)
{
    /// <summary>Whoever learns a deck should see what its extra deck can do, even if two monsters would have a little more attack than the new one.</summary>
    private const float ExtraSummonPoints = 400;

    /// <summary>How many own monsters there were when the battle could last be entered.</summary>
    private int monstersBeforeBattle;

    private protected override bool TakesTheBest => false;

    public override bool KSTR_WantsPlan() => true;

    public override int? KSTR_PlanIdle(MainPhase main, Func<Func<MainPhaseAction, bool>?, MainPhaseAction> walk) => Any(Advise(main));

    public override BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.Where(Outlook.HasGoodAttack).ToList() is { Count: > 0 } good ? base.OnBattle([Any(good)], defenders) : base.OnBattle([], defenders);

    /// <summary>After the battle a weak monster stays down: it acts all the same when it is attacked, and then its defense counts.</summary>
    private protected override string? ReasonToUseFlipEffect(ClientCard card) =>
        Duel.Phase == DuelPhase.Main2 && card.Attack < WeakAttack && !Outlook.KeepsPeace(Bot) && !Outlook.WinsByFlip(card) ? null
            : base.ReasonToUseFlipEffect(card);

    /// <summary>The monsters that have a good attack, if the battle phase comes next.</summary>
    internal IEnumerable<ClientCard> Attackers =>
        Outlook.KeepsPeace(Enemy) ? [] : Bot.GetMonsters().Where(card => card.CanAttack() && Outlook.HasGoodAttack(card));

    /// <summary>
    /// The answers to a main phase prompt that glow, with the phase to go on to. The battle comes after all that could help in it; what is only set can wait.
    /// If the monsters on the field can win now, nothing comes before the battle, unless set cards may stop them.
    /// </summary>
    internal List<int> Advise(MainPhase main)
    {
        var good = new List<MainPhaseAction>();
        if (main.CanBattlePhase) monstersBeforeBattle = Bot.GetMonsterCount();
        Ask(() =>
        {
            if (main.CanBattlePhase && Enemy.GetSpells().TrueForAll(card => card.IsFaceup()) && Outlook.Battle().Wins && Attackers.Any())
            {
                good.Add(new MainPhaseAction(MainAction.ToBattlePhase));
                return;
            }
            AI.AnswerByTable(main, answer =>
            {
                if (!good.Exists(known => known.ToValue() == answer.ToValue())) good.Add(answer);
                return false; // so that the table goes on to the next
            });
            good = WithoutWorse(good, hasBattleAhead: main.CanBattlePhase);
            var hasAttack = Attackers.Any();
            if (good.TrueForAll(answer => answer.Action is MainAction.SetSpell or MainAction.SetMonster)
                && AI.LeaveMainPhase(main, answer => hasAttack || answer.Action != MainAction.ToBattlePhase) is { } last
                && (good.Count == 0 || last.Action != MainAction.ToEndPhase))
                good.Add(last);
        });
        return good.ConvertAll(answer => answer.ToValue());
    }

    /// <summary>What of the last main phase prompt would glow in Main Phase 2, with the cards that are left for it.</summary>
    internal List<int> AdviseLater()
    {
        var (main, phase) = (Duel.MainPhase, Duel.Phase);
        main.CanBattlePhase = false;
        main.SummonableCards.RemoveAll(card => !CanStillCome(MoveKind.Summon, card));
        main.SpecialSummonableCards.RemoveAll(card => !CanStillCome(MoveKind.SpecialSummon, card));
        main.ReposableCards.RemoveAll(card => !card.InMonsterZone() || card.Attacked);
        Duel.Phase = DuelPhase.Main2;
        try
        {
            return Advise(main);
        }
        finally
        {
            Duel.Phase = phase;
        }

        bool CanStillCome(MoveKind kind, ClientCard card) =>
            !card.InMonsterZone() && (Bot.GetMonsterCount() >= monstersBeforeBattle || Outlook.CostOf(new Move(kind, card)) == 0);
    }

    /// <summary>Leaves out what another good answer does better, or has to come before. All else waits for a summon that lets the attacks win.</summary>
    private List<MainPhaseAction> WithoutWorse(List<MainPhaseAction> good, bool hasBattleAhead)
    {
        if (good.FindAll(Decides) is { Count: > 0 } decisive) return decisive;
        var played = CardsFor(MainAction.Activate).FindAll(card => card.Location == CardLocation.Hand && !card.Is(CardType.Pendulum));
        var (summoned, called, sets) = (CardsFor(MainAction.Summon), CardsFor(MainAction.SpSummon), CardsFor(MainAction.SetMonster));
        var arrivals = called.Concat(played.Where(card => Outlook.Texts.Of(card.Data).EndsUpOnField)).ToHashSet();
        var paysForSummon = played.Exists(card => card.Is(CardType.Continuous | CardType.Field) && Outlook.Texts.Of(card.Data).PaysForSummon);
        var openers = Outlook.IsHeldUp ? summoned.FindAll(Outlook.GetsThroughWalls) : [];
        var summons = summoned.Count + called.Count > 0;
        var mayClearWay = hasBattleAhead
            && (summons || good.Exists(answer => answer.Action == MainAction.Activate) || CardsFor(MainAction.Repos).Exists(card => card.IsDefense()));
        var threat = BoardEvaluator.BestEnemyAttack(Enemy);
        var hasWall = sets.Exists(Stands);
        return good.FindAll(answer => answer is not { Card: { } card } || answer.Action switch
        {
            MainAction.Summon => IsBestToSummon(card),
            MainAction.SetMonster => !summons && played.Count == 0 && IsBestToSet(card), // once nothing else from the hand is worth playing
            MainAction.SetSpell => !played.Contains(card), // what is worth playing now is not set
            MainAction.Repos => card.IsDefense() || !mayClearWay, // to defense last
            _ => true,
        });

        List<ClientCard> CardsFor(MainAction action) => [.. good.Where(answer => answer.Action == action).Select(answer => answer.Card!)];

        // Who can come alone needs no tribute. A monster without an effect waits for a stronger one or for who brings it along, and all wait for the spell
        // that pays for a summon, and for who helps to get past a wall.
        bool IsBestToSummon(ClientCard card) => !paysForSummon && !arrivals.Contains(card)
            && !summoned.Exists(other => IsBetter(other, card) || Brings(other, card)) && (openers.Count == 0 || openers.Contains(card));

        // Only those that would stand, or if there are none, no weak one without an effect.
        bool IsBestToSet(ClientCard card) =>
            Outlook.IsFlipMonster(card) || (hasWall ? Stands(card) : !sets.Exists(other => LastsLonger(other, card)));

        bool Decides(MainPhaseAction answer) => answer is { Action: MainAction.Summon or MainAction.SpSummon, Card: { } card }
            && Outlook.Decides(new Move(answer.Action == MainAction.Summon ? MoveKind.Summon : MoveKind.SpecialSummon, card));

        bool IsBetter(ClientCard card, ClientCard other) =>
            !other.Is(CardType.Effect) && !card.Is(CardType.Spirit) && !Outlook.Texts.Of(card.Data).ArrivesTired
            && Outlook.TributesFor(card) == Outlook.TributesFor(other)
            && card.Atk() > other.Atk() && card.Def() >= other.Def() && Outlook.PartnerFor(other) == null;

        bool Brings(ClientCard card, ClientCard other) =>
            !other.Is(CardType.Effect) && Outlook.Texts.Calls(card.Data, other.Data) && Outlook.ActsWhenSummoned(card);

        bool LastsLonger(ClientCard card, ClientCard other) =>
            !other.Is(CardType.Effect) && (card.Def() > other.Def() || Outlook.IsFlipMonster(card));

        bool Stands(ClientCard card) => card.Def() >= threat || InvincibleEnemyMonster.Codes.Contains(card.Id);
    }

    /// <summary>The answers to a battle phase prompt that glow, with the phase to go on to.</summary>
    internal List<int> Advise(BattlePhase battle)
    {
        var good = new List<int>();
        Ask(() =>
        {
            for (var i = 0; i < battle.ActivableCards.Count; i++)
            {
                if (AI.OnSelectEffectYn(battle.ActivableCards[i], battle.ActivableDescs[i]))
                    good.Add(new BattlePhaseAction(BattlePhaseAction.BattleAction.Activate, i).ToValue());
            }
        });
        good.AddRange(battle.AttackableCards.Where(Outlook.HasGoodAttack)
            .Select(card => new BattlePhaseAction(BattlePhaseAction.BattleAction.Attack, card.ActionIndex).ToValue()));
        if (good.Count == 0) good.Add((battle.CanMainPhaseTwo ? AI.ToMainPhase2() : AI.ToEndPhase()).ToValue());
        return good;
    }

    /// <summary>True if the effect, in answer to what has just happened, could only hurt its player.</summary>
    internal bool IsHarmful(ClientCard card, int description, int timing)
    {
        SetCard(ExecutorType.Activate, card, description, timing);
        return Outlook.IsHarmful(new Move(MoveKind.Activate, card, description, IsChained: true));
    }

    /// <summary>
    /// True if the effect is negated where its card lies, takes its own monster off the field before the opponent's turn, finds only the player's own spells
    /// and traps to return, destroys a strong card of the player first, or costs the last life points. Each pays only for who has a plan for it.
    /// </summary>
    internal bool IsDoubtful(ClientCard card, int description)
    {
        var (text, move) = (Outlook.Texts.Of(card.Data), new Move(MoveKind.Activate, card, description));
        return Outlook.IsNegated(card) || Outlook.IsDeadly(card)
            || (Outlook.EffectOf(move).DestroysOwnFirst && Outlook.ObjectionTo(move) != null)
            || (card.InMonsterZone() && ((Duel.Phase == DuelPhase.End && text.MayLeaveAtEnd) || (text.ReturnsSpellsOnArrival && Enemy.GetSpellCount() == 0)));
    }

    /// <summary>Asks the action table without any consequence.</summary>
    private void Ask(Action ask) => AI.Try(() => Probe(ask));

    private static T Any<T>(List<T> list) => list[Auton.Program.Rand.Next(list.Count)];
}
