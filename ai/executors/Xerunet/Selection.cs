using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;

namespace Auton.Game.AI.Decks;

// Card prompts. Each small method gives the cards it wants among the offered ones, or null to leave the prompt to the defaults.
public sealed partial class XerunetExecutor
{
    private const int FairSharesAtClosingTime = 15693423;

    private static readonly int[] ColossusCostOrder =
    [
        CardId.XerunetStare, CardId.XerunetStoneCat, CardId.VorraneObjection, CardId.VorraneEviction, CardId.NotInThisParish,
        CardId.XerunetStoneHound, CardId.VorraneInjunction, _CardId.AFingerOnTheLips, CardId.GavelBeforeBreakfast,
    ];

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var wanted = Duel.GetCurrentSolvingChainInfo() switch
        {
            null => SelectColossusCost(cards) ?? SelectAtActivation(cards, min, max, hint),
            { ActivateController: 0 } link => SelectAtResolution(link.ActivateId, cards, hint),
            { ActivateId: FairSharesAtClosingTime } => CardsToGiveUp(),
            _ => null,
        };
        return wanted != null ? Util.CheckSelectCount(wanted.Where(cards.Contains), cards, min, max) : base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    private IList<ClientCard>? SelectAtResolution(int id, IList<ClientCard> cards, int hint) => (id, hint) switch
    {
        (CardId.XerunetSundial, _) or (CardId.XerunetStatueWalk, HintMsg.Set) => PickByIds(cards, TrapMonsters),
        (CardId.DeepseamShaft, HintMsg.AddToHand) => SelectShaftSearch(cards),
        (CardId.VorraneObjection, _) => SelectObjectionSearch(cards),
        (CardId.DeepseamWhelp, HintMsg.Set) => PickByIds(cards,
            !WasUsed(CardId.DeepseamShaft) && CanSearch && !Bot.HasInSpellZone(CardId.DeepseamShaft) ? CardId.DeepseamShaft : CardId.DeepseamCaveIn),
        (CardId.XerunetStatueWalk, HintMsg.AddToHand) => objectionTurns < 1
            ? PickByIds(cards, CardId.XerunetColossus, CardId.XerunetGardener)
            : PickByIds(cards, CardId.XerunetGardener, CardId.XerunetColossus),
        (CardId.XerunetStoneCat, _) => [.. Enumerable.Reverse(Duel.CurrentChain).Union(cards).Where(card => card.IsFaceup())],
        (CardId.EdgeauraReeveOfTheColdTarn, _) => Pick(cards, GetNormalEnemyTargetList(false, true, 0)) ?? EnemyGraveTargets(),
        (CardId.XerunetGardener, HintMsg.OperateCard) => PickByIds(cards,
            !WasUsed(CardId.XerunetStatueWalk) && !Bot.HasInHandOrInSpellZone(CardId.XerunetStatueWalk) ? CardId.XerunetStatueWalk : CardId.XerunetStare),
        _ => null,
    };

    private IList<ClientCard>? SelectAtActivation(IList<ClientCard> cards, int min, int max, int hint)
    {
        if (Util.GetLastChainCard() is not { Controller: 0 } source) return null;
        return (source.Id, hint) switch
        {
            (CardId.XerunetSundial, HintMsg.Destroy) => Mark(Pick(cards, GetNormalEnemySpellTargetList())),
            (CardId.VorraneEviction, _) => Mark(Pick(cards, GetNormalEnemyTargetList(true, false, 0))),
            (_CardId.AFingerOnTheLips, _) => SelectFingerTarget(cards, source.Sequence),
            (CardId.DeepseamCaveIn, _) => Mark(Pick(cards, CaveInChainTargets())
                ?? Pick(cards, GetNormalEnemyTargetList(true, true, CardType.Monster))
                ?? Pick(cards, ShuffleList(cards.Where(card => card.Controller == 1)))),
            (CardId.QuarryGun, _) => SelectForQuarryGun(cards, min, max, hint),
            (CardId.NightPorterOfTheHalt, _) => SelectPorterTarget(cards),
            (CardId.XerunetColossus, _) =>
                Pick(cards, GetNormalEnemyTargetList(true, true, CardType.Monster)) ?? Pick(cards, cards.Where(enemyPlaceThisTurn.Contains)),
            (CardId.DameOfTheGorseHunt or CardId.XerunetGatepostBear, HintMsg.Destroy) => Mark(Pick(cards, GetNormalEnemyTargetList(true, true, 0))),
            (CardId.XerunetGatepostBear, HintMsg.Set) => Mark(PickByIds(cards, TrapForBear())) ?? cards,
            _ => null,
        };
    }

    private IList<ClientCard>? SelectShaftSearch(IList<ClientCard> cards)
    {
        var cannotUseWhelp = summonCount == 0 || !CanActivateMonsterEffect(CardAttribute.Earth);
        return cannotUseWhelp && CanPayForCaveIn()
            ? PickByIds(cards, CardId.DeepseamCaveIn, CardId.DeepseamWhelp)
            : PickByIds(cards, CardId.DeepseamWhelp, CardId.DeepseamCaveIn);
    }

    /// <summary>Selects a trap that can still be used this turn, else one that the bot lacks, else any.</summary>
    private IList<ClientCard>? SelectObjectionSearch(IList<ClientCard> cards)
    {
        int[] traps = [CardId.VorraneInjunction, CardId.NotInThisParish, CardId.VorraneEviction];
        var lacking = traps.Where(id => !Bot.HasInHandOrInSpellZone(id)).ToList();
        return PickByIds(cards, [.. lacking.Where(id => !WasUsed(id) && !HasOwnLink(id)), .. lacking, .. traps]);
    }

    private List<ClientCard> EnemyGraveTargets() =>
    [
        .. Duel.CurrentChain.Concat(Duel.ChainTargets).Where(card => card is { Controller: 1, Location: CardLocation.Grave }),
        .. StrongestFirst(Enemy.GetGraveyardMonsters()),
    ];

    /// <summary>Lists the cards on the bot's field, the least valuable first.</summary>
    private List<ClientCard> CardsToGiveUp()
    {
        var monsters = Bot.GetMonsters().FindAll(card => !card.HasType(CardType.Token));
        var weakestFirst = monsters.OrderBy(card => card.Attack).ToList();
        return
        [
            .. monsters.Where(card => card.IsFacedown())
                .Union(weakestFirst.Where(card => CheckRemainInDeck(card.Id) > 0))
                .Union(ShuffleList(Bot.GetSpells().Where(card => card.IsFaceup())))
                .Union(weakestFirst)
                .Union(ShuffleList(Bot.GetSpells().Where(card => card.IsFacedown()))),
        ];
    }

    private IList<ClientCard>? SelectColossusCost(IList<ClientCard> cards)
    {
        if (colossusCostStep <= 0 || PickByIds(cards, ColossusCostOrder) is not { } trap) return null;
        colossusCostStep = colossusCostStep == 1 ? 2 : 0;
        return trap;
    }

    private IList<ClientCard>? SelectFingerTarget(IList<ClientCard> cards, int zone)
    {
        var target = Mark(Pick(cards, GetMonsterListForTargetNegate())
            ?? Pick(cards, GetProblematicEnemyCardList(true, false, CardType.Trap)));
        if (target != null && Enemy.SpellZone.ElementAtOrDefault(SpellZones.Facing(zone)) is { } spell && spell.IsFaceup()) currentNegateCardList.Add(spell);
        return target;
    }

    /// <summary>Detaches one material for each spell or trap that is worth destroying.</summary>
    private IList<ClientCard>? SelectForQuarryGun(IList<ClientCard> cards, int min, int max, int hint)
    {
        var targets = GetNormalEnemySpellTargetList();
        if (hint == HintMsg.RemoveXyz) return [.. cards.Take(Math.Max(min, targets.Count))];
        var offered = targets.Where(cards.Contains).Take(max).ToList();
        return hint == HintMsg.Destroy && offered.Count == max ? Mark(offered) : null;
    }

    private IList<ClientCard>? SelectPorterTarget(IList<ClientCard> cards)
    {
        var description = Duel.CurrentChainInfo.LastOrDefault()?.ActivateDescription;
        if (description == -1 || description == AIUtil.GetStringId(CardId.NightPorterOfTheHalt, 0)) return Mark(Pick(cards, PorterTargets()));
        if (description != AIUtil.GetStringId(CardId.NightPorterOfTheHalt, 1)) return null;

        var (target, nextStep) = porterTargetStep switch
        {
            1 => (SelectMonsterToHide(cards), 2),
            2 => (SelectSecondMonsterToHide(cards), 0),
            _ => (null, 0),
        };
        if (target != null) porterTargetStep = nextStep;
        return target;
    }

    // A trap monster would not come back from being banished.
    private IEnumerable<ClientCard> MonstersThatReturn => Bot.GetMonsters().Where(card => !card.HasType(CardType.Continuous));

    private IList<ClientCard>? SelectMonsterToHide(IList<ClientCard> cards) =>
        Pick(cards, MonstersThatReturn.Where(Duel.ChainTargets.Contains))
        ?? Pick(cards, MonstersThatReturn.OrderBy(card => card.Attack).Where(card =>
            IsEnemyTurn && card.IsAttack() && !card.IsCode(TrapMonsters) && Util.IsOneEnemyBetterThanValue(card.Attack, true)));

    private IList<ClientCard>? SelectSecondMonsterToHide(IList<ClientCard> cards)
    {
        var enemyHasMonster = Enemy.GetMonsterCount() > 0;
        return (enemyHasMonster ? Mark(Pick(cards, GetProblematicEnemyCardList(true, true, CardType.Monster))) : null)
            ?? Pick(cards, Duel.ChainTargets.Where(card => !card.IsCode(TrapMonsters)))
            ?? (enemyHasMonster ? null : Pick(cards, MonstersThatReturn.Order(Comparer<ClientCard>.Create(CompareUsableAttack))));
    }

    /// <summary>The trap that the Bear sets: the Cat, unless there would be no other continuous trap for it to count.</summary>
    private int TrapForBear()
    {
        var hasCompany = Bot.GetSpells().Concat(Bot.GetMonsters()).Any(card => card.HasType(CardType.Continuous))
            || (Bot.GetSpellCountWithoutField() < 4 && Bot.HasInGraveyard(CardId.XerunetStoneHound));
        return hasCompany ? CardId.XerunetStoneCat : CardId.XerunetStoneHound;
    }

    private static IList<ClientCard>? Pick(IList<ClientCard> cards, IEnumerable<ClientCard> preferred) =>
        preferred.FirstOrDefault(cards.Contains) is { } card ? [card] : null;

    private static IList<ClientCard>? PickByIds(IList<ClientCard> cards, params int[] ids) =>
        Pick(cards, ids.SelectMany(id => cards.Where(card => card.IsCode(id))));

    private IList<ClientCard>? Mark(IList<ClientCard>? targets)
    {
        currentNegateCardList.AddRange(targets ?? []);
        return targets;
    }
}
