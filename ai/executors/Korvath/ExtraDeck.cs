using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The extra deck monsters. Most have one effect on the field and one in the graveyard.
public sealed partial class KorvathExecutor
{
    private static readonly int[] MiddleZones = [2, 5, 6];

    private bool UseInGrave(int mark) => IsInGrave(Card) && !NegatedAsMonster && Use(mark);

    /// <summary>Activates Three in One Coat, unless it is negated.</summary>
    private bool ThreeInOneCoatEffect() => !NegatedAsMonsterOnField;

    /// <summary>Activates Korvath in Lamplight if a second fusion monster is wanted.</summary>
    private bool KorvathInLamplightEffect() =>
        !NegatedAsMonsterOnField && IsInMonsterZone(Card) && KorvathInLamplightFusionTarget(Bot.ExtraDeck) != null && Use(KorvathInLamplight);

    /// <summary>Summons Korvath in Company with several of the enemy's dragons, or with one that the bot cannot beat.</summary>
    private bool KorvathInCompanySpSummon()
    {
        var materials = EnemyDragons();
        if (materials.Count == 0 || (materials is [var only] && only.GetDefensePower() < Util.GetBestAttack(Bot))) return false;
        if (!materials.Exists(IsKorvath) && Bot.GetMonsters().Find(IsKorvath) is { } korvath) materials.Add(korvath);
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Activates Korvath in Company, unless it is negated.</summary>
    private bool KorvathInCompanyEffect() => !NegatedAsMonster && Use(KorvathInCompany);

    /// <summary>Activates Korvath in Ashes in the graveyard, unless it is negated.</summary>
    private bool KorvathInAshesEffect() => UseInGrave(KorvathInAshes);

    /// <summary>Moves Korvath in Iron if a column is worth clearing. In the graveyard it is activated unless negated.</summary>
    private bool KorvathInIronEffect() => IsInMonsterZone(Card)
        ? !NegatedAsMonsterOnField && KorvathInIronMoveZone(0, Card) > 0 && Use(KorvathInIron)
        : UseInGrave(Second(KorvathInIron));

    /// <summary>Activates Korvath in Embers if a second fusion monster is wanted. In the graveyard it is activated unless negated.</summary>
    private bool KorvathInEmbersEffect() => IsInMonsterZone(Card)
        ? !NegatedAsMonsterOnField && KorvathInEmbersFusionTarget(Bot.ExtraDeck) != null && Use(KorvathInEmbers)
        : UseInGrave(Second(KorvathInEmbers));

    /// <summary>Activates the Abbess, unless she is negated. In the graveyard, only if the deck has a monster for her to summon.</summary>
    private bool CreedmarkAbbessEffect() => IsInMonsterZone(Card)
        ? !NegatedAsMonsterOnField && Use(CreedmarkAbbess)
        : InDeck(MurkcrownNurse, KorvathsFiddler) && UseInGrave(Second(CreedmarkAbbess));

    /// <summary>Sends a monster with the Dragon of the Choir Loft if one is wanted in the graveyard. Always uses its effect that summons.</summary>
    private bool DragonOfTheChoirLoftEffect()
    {
        if (IsEffect(1)) return !NegatedAsMonster && Use(Second(DragonOfTheChoirLoft));
        return (ActivateDescription == -1 || IsEffect(0)) && !NegatedAsMonsterOnField && !WouldBeBanished()
            && ChoirLoftSendTarget([.. DeckCards(HollowriftDitchworm, KorvathsShadow, HollowriftElder), .. Bot.ExtraDeck]) != null
            && Use(DragonOfTheChoirLoft);
    }

    /// <summary>Activates the Dowager just before a battle phase to set the enemy's attack to 0. When destroyed, she is always activated.</summary>
    private bool MurkcrownDowagerEffect()
    {
        if (!IsInMonsterZone(Card)) return NegatedAsMonster || Use(Second(MurkcrownDowager));
        if (Duel.Phase != DuelPhase.Main1 || NegatedAsMonsterOnField || (IsEnemyTurn && !IsMainPhaseEnding)) return false;
        return Enemy.GetMonsters().Exists(card => card.IsAttack() && FearsDowager(card) && (IsOwnTurn || card.GetDefensePower() >= Util.GetBestPower(Bot)))
            && Use(MurkcrownDowager);
    }

    /// <summary>Negates the enemy's effect with Korvath in Feathers. In the graveyard it summons Korvath or itself.</summary>
    private bool KorvathInFeathersEffect()
    {
        if (NegatedAsMonsterOnField) return false;
        if (IsInMonsterZone(Card))
        {
            return Util.GetLastChainCard() is { } last
                && (Duel.LastChainPlayer == 1 || (last.IsCode(KorvathInFrost) && IsInMonsterZone(last) && Enemy.GetMonsterCount() == 0))
                && Use(KorvathInFeathers);
        }
        if (!IsInGrave(Card) || HasOwnLink(MurkcrownNurse)) return false;
        var isWanted = (Card.IsCanRevive() && FaceupEnemies.Exists(card => card.IsExtraCard()))
            || (Bot.Graveyard.Exists(IsRealKorvath) && ShouldReviveKorvath());
        if (!isWanted || Weakest(Bot.Graveyard.Where(IsKorvath)) is not { } korvath) return false;
        isSummoningKorvath = true;
        AI.SelectCard(korvath);
        return Use(Second(KorvathInFeathers));
    }

    /// <summary>Destroys the weakest monster together with a threat, a targeted one with any card, or a small one at the end of the enemy's turn.</summary>
    private bool TwinGatecrasherEffect()
    {
        if (NegatedAsMonsterOnField) return false;
        var targets = GetProblematicEnemyCardList(true, false, CardType.Monster);
        var victims = One(Bot.GetMonsters().MinBy(card => card.GetDefensePower() + (IsKorvathFusion(card) ? 1 : 0)));
        if (targets.Count == 0 || victims == null) (targets, victims) = (GetNormalEnemyTargetList(CardType.Monster), ExpendableMonsters());
        if (targets.Count == 0 || victims == null) return false;
        AI.SelectCard(victims);
        AI.SelectNextCard(targets);
        currentDestroyCardList.AddRange([victims[0], targets[0]]);
        return Use(TwinGatecrasher);
    }

    private List<ClientCard>? ExpendableMonsters()
    {
        var targeted = TargetedMonsters();
        if (LastLinkNegatesTarget()) targeted = WeakestFirst(targeted.Where(card => !card.IsCode(KorvathsFiddler) || card.Attack < 2500));
        return NonEmpty(targeted) ?? NonEmpty(LowestPowerFirst(Bot.GetMonsters().Where(card => IsEnemyEndPhase && card.GetDefensePower() <= 2500)));
    }

    /// <summary>Banishes a monster with Korvath in Frost if there is a reason to. The cost is a monster that has an effect in the graveyard.</summary>
    private bool KorvathInFrostEffect()
    {
        if (!IsInMonsterZone(Card)) return !NegatedAsMonster;
        if (!FrostHasReason() || FrostCost() is not { } cost) return false;
        AI.SelectCard(cost.Id);
        return true;
    }

    private bool FrostHasReason()
    {
        if (GetProblematicEnemyMonster() != null) return true;
        var hasTarget = Enemy.GetMonsterCount() > 0;
        var losesBattle = Enemy.BattlingMonster is { } foe && !currentDestroyCardList.Contains(foe)
            && foe.GetDefensePower() > Math.Max(Bot.BattlingMonster?.GetDefensePower() ?? 0, 0);
        if (hasTarget && Duel.LastChainPlayer != 0 && (IsEnemyEndPhase || losesBattle || DefaultOnBecomeTarget())) return true;

        // The Stone takes all monsters anyway.
        return Util.ChainContainsCard(StoneThatFellOnTheFair) && !IsIdNegated(StoneThatFellOnTheFair)
            && (hasTarget || Bot.HasInMonstersZone([HollowriftElder, MurkcrownUnderstudy, KorvathsJackdaw]));
    }

    private ClientCard? FrostCost() => CardQueries.FirstOffered(Bot.ExtraDeck,
        (KorvathInEmbers, () => !SentThisTurn(KorvathInEmbers) && !IsIdNegated(KorvathInEmbers)
            && (IsEnemyTurn || !Bot.HasInMonstersZone(KorvathInEmbers) || !Bot.HasInGraveyard(HollowriftElder))),
        (KorvathInFeathers, () => IsEnemyTurn && Bot.Graveyard.Exists(IsRealKorvath) && Bot.Hand.Count > 0 && !Used(Korvath) && !IsIdNegated(Korvath)),
        (KorvathInAshes, () => InDeck(MurkcrownNurse)),
        (KorvathInIron, () => InDeck(KorvathsStoat)),
        (KorvathInCompany, () => InDeck(OneMoreForSupper, ScorchveilWedding)),
        (KorvathInLamplight, Always),
        (KorvathInWhite, Always));

    /// <summary>Summons a monster for each player if the bot's is better. In the graveyard it returns if the enemy loses more from the middle zones.</summary>
    private bool KorvathInWhiteEffect()
    {
        if (IsInGrave(Card))
        {
            return !NegatedAsMonster && (Middle(Enemy).Any(card => card.IsFloodgate() || card.IsMonsterDangerous())
                || Middle(Bot).Sum(card => card.GetDefensePower()) < Middle(Enemy).Sum(card => card.GetDefensePower()));
        }
        if (!IsInMonsterZone(Card) || NegatedAsMonsterOnField || WhitePair([.. Revivable(Enemy), .. Revivable(Bot)]) is not { } pair) return false;
        AI.SelectMaterials(pair, HintMsg.SpSummon);
        currentDestroyCardList.AddRange(pair);
        return Use(KorvathInWhite);

        static IEnumerable<ClientCard> Middle(ClientField side) => MiddleZones.Select(zone => side.MonsterZone[zone]).OfType<ClientCard>();
    }

    private List<ClientCard>? WhitePair(List<ClientCard> pool)
    {
        if (pool.Count < 2) return null;
        if (WhitePairWithKorvath(pool) is { } pair) return pair;
        if (HighestPowerFirst(pool).Find(card => card.IsFloodgate()) is { } floodgate) return WithWeakest(floodgate);
        if (Duel.LastChainPlayer == 1 && ShuffleList(Duel.LastChainTargets.Intersect(pool)) is [var targeted, ..])
            return targeted.GetDefensePower() >= 2000 ? WithWeakest(targeted) : [targeted, HighestPowerFirst(pool).First(card => card != targeted)];
        return (WhiteEndPhaseChoice(pool) ?? WhiteBattleChoice(pool)) is { } choice ? WithWeakest(choice) : null;

        List<ClientCard> WithWeakest(ClientCard first) => [first, LowestPowerFirst(pool).First(card => card != first)];
    }

    private List<ClientCard>? WhitePairWithKorvath(List<ClientCard> pool)
    {
        if (!ShouldReviveKorvath() || pool.Find(IsRealKorvath) is not { } korvath) return null;
        if (Weakest(pool.Where(card => card != korvath).Except(currentDestroyCardList)) is not { } gift) return null;
        if (GetProblematicEnemyMonster() == null && korvath.Defense < Math.Max(gift.Attack, gift.Defense)) return null;
        isSummoningKorvath = true;
        return [korvath, gift];
    }

    private ClientCard? WhiteEndPhaseChoice(List<ClientCard> pool) => !IsEnemyEndPhase ? null : CardQueries.FirstOffered(pool,
        (TwinGatecrasher, () => Enemy.GetSpellCount() > 0),
        (KorvathInFrost, () => !HasFrost),
        (MurkcrownFool, () => !Used(MurkcrownFool)),
        (KorvathsStoat, () => !Used(Second(KorvathsStoat))));

    /// <summary>Chooses a monster if the enemy enters battle with an empty field, probably for a hand trap that needs one. Null otherwise.</summary>
    private ClientCard? WhiteBattleChoice(List<ClientCard> pool) =>
        IsOwnTurn || Enemy.Hand.Count == 0 || !Enemy.IsFieldEmpty() || !HasTiming(hintBattleStart) ? null
            : CardQueries.FirstOffered(pool, (KorvathInFrost, () => !HasFrost), (MurkcrownFool, () => !Used(MurkcrownFool))) ?? pool.MaxBy(card => card.Attack);
}
