using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The extra deck apart from the Fetterless, and the normal summons that prepare material.
public sealed partial class MazegildExecutor
{
    private const int GuestAttack = 3500;
    private const CardType NoLink = CardType.Fusion | CardType.Synchro | CardType.Xyz;

    /// <summary>The bot's zones from which the Eye points at an enemy zone: two main zones, then the extra zones.</summary>
    private static readonly (int Own, int Enemy)[] EyeLines = [(1, 6), (3, 5), (5, 3), (6, 1)];

    /// <summary>Summons the weakest Fiend of the hand if one more makes the Hound and a link monster after it.</summary>
    private bool FiendSummonForLink() => SummonIf(
        !HasFetterlessMonster && Card.Level <= 4 && !ShouldStopSummoning(true) && Bot.HasInExtra(FetterlessHound)
        && LacksOneFiendForLinks(FiendMaterials()) && HasLinkAfterHound && Card.Data?.Race == CardRace.Fiend && IsWeakestInHand(_ => true));

    /// <summary>Summons the second material for the Guest.</summary>
    private bool SummonForGuest() => SummonIf(
        !HasFetterlessMonster && Card.IsCode(MazegildWarmingPan, MazegildFootman, MazegildMaid) && !ShouldStopSummoning(true)
        && Bot.HasInExtra(TheThirteenthGuest) && !announcedSummonTypes.Contains(AnnounceSynchro)
        && GuestMaterials(Card.IsCode(MazegildWarmingPan) ? 8 : 6).Count > 0);

    /// <summary>Summons the Dinner Bell as material for the Eye, if the Eye would point at a monster that it can use.</summary>
    private bool MazegildDinnerBellSummonForEye()
    {
        if (fiendOnlyTurns > 0 || !Bot.HasInExtra(EyeInTheKnothole) || IsNegated || Duel.Turn == 1) return false;
        return EyeLines[..2].Any(line => Bot.MonsterZone[line.Own] == null && PointsAtBot(Enemy.MonsterZone[line.Enemy]))
            || (Bot.GetMonstersExtraZoneCount() == 0 && EyeLines[2..].Any(line => Enemy.MonsterZone[line.Enemy] != null));
    }

    private static bool PointsAtBot(ClientCard? card) => card != null && card.HasType(CardType.Link) && card.HasLinkMarker(CardLinkMarker.Top);

    /// <summary>Summons the weakest monster of the hand as material for the Storm.</summary>
    private bool SummonForStorm() =>
        Bot.HasInExtra(StormThatComesForTheProud) && FaceupMonsters.Count == 0 && Math.Max(enemySpSummonFromExLastTurn, enemySpSummonFromExThisTurn) >= 2
        && Card.Level <= 4 && IsWeakestInHand(_ => true);

    private List<ClientCard> GuestMaterials(int level) => WeakestFirst(FaceupMonsters.Where(card =>
        card.Level == level && !card.HasType(WithoutLevel) && card.HasAttribute(CardAttribute.Light | CardAttribute.Dark)));

    /// <summary>True if there is a threat to banish, or a monster that only the Guest can beat.</summary>
    private bool WantsGuest()
    {
        if (HasProblemToTarget && !WouldBeNegatedOnField(CardType.Monster)) return true;
        var power = Util.GetBestPower(Enemy);
        return Util.GetBestEnemyMonster() is { } best && Util.GetBestAttack(Bot) <= power && (power <= GuestAttack || IsMonsterTarget(best));
    }

    private bool GuestWouldFinish(List<ClientCard> materials) => EnemyHasNoMonster && Duel.Phase < DuelPhase.Main2 && WouldFinish(GuestAttack, materials);

    /// <summary>Summons the Guest from levels 4 and 6, or 2 and 8. Gives up a Dowager that is still useful only to win.</summary>
    private bool TheThirteenthGuestSpSummonFromTwo()
    {
        if (ShouldStopSummoning(false)) return false;
        var isWanted = WantsGuest();
        if (GuestMaterials(4) is [var four, ..] && GuestMaterials(6) is [var six, ..] && (isWanted || GuestWouldFinish([four, six])))
            return ChooseMaterials([four, six]);
        var pairs = GuestMaterials(2).SelectMany(_ => GuestMaterials(8), (two, eight) => new List<ClientCard> { two, eight });
        return ChooseMaterials(pairs.FirstOrDefault(pair =>
            (isWanted && !IsWorthKeeping(pair[1], useAdvancedMonster: true)) || (GetMaterialAttack(pair) < GuestAttack && GuestWouldFinish(pair))));
    }

    /// <summary>Summons the Guest from levels 2, 4 and 4.</summary>
    private bool TheThirteenthGuestSpSummonFromThree()
    {
        if (ShouldStopSummoning(false)) return false;
        var isWanted = WantsGuest();
        var sets = GuestMaterials(2).SelectMany(_ => Pairs(GuestMaterials(4)), (two, fours) => fours.Prepend(two).ToList());
        return ChooseMaterials(sets.FirstOrDefault(set => isWanted || GuestWouldFinish(set)));
    }

    /// <summary>Activates the Guest, who banishes the best target.</summary>
    private bool TheThirteenthGuestEffect() => AimAt(GetNormalEnemyTargetList(CardType.Monster));

    /// <summary>Summons the Storm on top of a small monster, or of a large one that cannot deal with a threat.</summary>
    private bool StormThatComesForTheProudSpSummon()
    {
        if (FaceupMonsters.MaxBy(card => card.Attack) is not { } strongest || strongest is { Attack: >= 2900, Owner: 0 }) return false;
        return (GetProblematicEnemyMonster(strongest.Attack) != null || strongest.Level < 5)
            && (!strongest.HasType(CardType.Link) || Duel.Phase < DuelPhase.Main2) && ChooseMaterials([strongest]);
    }

    /// <summary>The Storm returns a monster that battle cannot remove, and after the battle also one that was costly to summon.</summary>
    private bool StormThatComesForTheProudEffect()
    {
        if (IsNegated) return false;
        var monsters = StrongestFirst(Enemy.GetMonsters().Where(IsUnclaimed));
        var faceup = monsters.FindAll(card => card.IsFaceup());
        List<ClientCard> targets =
        [
            .. faceup.Where(CardExtension.IsFloodgate),
            .. faceup.Where(CardExtension.IsMonsterDangerous),
            .. faceup.Where(CardExtension.IsMonsterInvincible),
            .. monsters.Where(card => card.IsAttack() && card.GetDefensePower() >= Util.GetBestAttack(Bot)),
            .. monsters.Where(card => Duel.Phase >= DuelPhase.Main2 && (card.IsExtraCard() || card.HasType(CardType.SpSummon))),
        ];
        if (targets.Count == 0) return false;
        AI.SelectCard(Card.Overlays);
        AI.SelectNextCard(targets.Union(StrongestFirst(FaceupEnemies))
            .Union(ShuffleList(Enemy.GetMonsters().Where(card => card.IsFacedown())))
            .Union(ShuffleList(Bot.GetMonsters().Where(card => card.IsFacedown())))
            .Union(FaceupMonsters.OrderBy(card => card.Attack)).ToList());
        return true;
    }

    /// <summary>Finds two materials for the Porter, or none. For his banishing effect, one must be a small extra deck monster.</summary>
    private List<ClientCard> SelectPorterMaterials(bool needToUseEffect)
    {
        if (Bot.GetMonstersInExtraZone() is not [var occupant, ..])
        {
            var small = GetLinkMaterials(true, card => !IsAcceptable(card) || (card.HasType(CardType.Link) && card.LinkCount > 2));
            return small.Count >= 2 ? small[..2] : [];
        }
        List<ClientCard> materials = [];
        if (occupant.HasType(NoLink | CardType.Pendulum) || occupant.IsCode(EyeInTheKnothole)) Take(occupant);
        foreach (var card in GetLinkMaterials(true, card => card == occupant))
            if (materials.Count < 2 && IsAcceptable(card)) Take(card);
        return materials.Count == 2 ? materials : [];

        bool IsAcceptable(ClientCard card) => !needToUseEffect || card.HasType(NoLink) || (card.HasType(CardType.Link) && card.LinkCount < 3);

        void Take(ClientCard card)
        {
            materials.Add(card);
            if (card.IsExtraCard()) needToUseEffect = false;
        }
    }

    /// <summary>Summons the Porter if he has more attack than his materials, or to banish a threat.</summary>
    private bool NightPorterOfTheHaltSpSummon()
    {
        if (CanAttackDirectly()) return SelectPorterMaterials(false) is { Count: 2 } weak && GetMaterialAttack(weak) < 1600
            && ChooseMaterials(weak);
        if (WouldBeNegatedOnField(CardType.Monster | CardType.Link) || !HasProblemToTarget) return false;
        var materials = SelectPorterMaterials(true);
        return materials.Exists(card => card.IsExtraCard()) && ChooseMaterials(materials);
    }

    /// <summary>The Porter banishes the best card when summoned; later he takes an endangered monster off the field, together with another.</summary>
    private bool NightPorterOfTheHaltEffect()
    {
        if (ActivateDescription == AIUtil.GetStringId(NightPorterOfTheHalt, 1)) return PorterTakesTwoAway();
        if (ActivateDescription != -1 && !IsFirstEffect) return false;
        List<ClientCard> targets =
        [
            .. GetProblematicEnemyCardList(true, CardType.Monster), .. GetDangerousCardsInEnemyGrave(), .. GetNormalEnemyTargetList(CardType.Monster),
            .. StrongestFirst(Enemy.GetGraveyardMonsters()), .. Enemy.Graveyard.Where(card => !card.IsMonster()),
        ];
        if (targets.Count == 0) return false;
        AI.SelectCard(targets);
        return RecordUse();
    }

    private bool PorterTakesTwoAway()
    {
        var weakest = Bot.GetMonsters().Where(card => card.IsAttack()).MinBy(card => card.Attack);
        var own = Bot.GetMonsters().Find(IsTargetedAndStays)
            ?? (IsEnemyTurn && weakest != null && Util.IsOneEnemyBetterThanValue(weakest.Attack, true) ? weakest : null);
        if (own == null) return false;
        var other = EnemyHasNoMonster ? WeakestFirst(Bot.GetMonsters().Where(card => card != own)).FirstOrDefault() : GetBestEnemyMonster();
        if (other == null) return false;
        (EnemyHasNoMonster ? leavingCards : currentDestroyCardList).Add(other);
        leavingCards.Add(own);
        AI.SelectCard(own);
        AI.SelectNextCard(other);
        return RecordUse(1);
    }

    /// <summary>Summons the Ratcatcher to revive the Guest or the Dowager, or for more damage.</summary>
    private bool RatcatcherBelowStairsSpSummon()
    {
        var canUse = !WouldBeNegatedOnField(CardType.Monster | CardType.Link) || Bot.Hand.Count == 0;
        var wantsGuest = canUse && HasProblemToTarget && !WouldBeNegatedOnField(CardType.Monster);
        var hasGuest = Bot.Graveyard.Exists(card => card.IsCode(TheThirteenthGuest) && card.IsCanRevive());
        var revivesAttacker = canUse && Bot.HasInGraveyard(MazegildDowager) && EnemyHasNoMonster;
        var dowagerHasTrap = !WasUsed(MazegildDowager) && Bot.Graveyard.Exists(IsNormalTrap);
        var revived = StrongestRevivableFiend()?.Attack ?? 0;
        return ChooseMaterials(Pairs(GetLinkMaterials(true, card => card.HasType(CardType.Link))).FirstOrDefault(pair =>
            (wantsGuest && (hasGuest || pair.ContainsCardWithId(TheThirteenthGuest)))
            || revivesAttacker
            || (dowagerHasTrap && pair.Exists(card => card.IsCode(MazegildDowager) && card.IsDisabled()))
            || (CanAttackDirectly() && (WouldFinish(revived, pair) || GetMaterialAttack(pair) < 1000))));
    }

    /// <summary>Activates the Ratcatcher whenever there is a Fiend to revive.</summary>
    private bool RatcatcherBelowStairsEffect()
    {
        if (!IsFirstEffect || IsNegated || !Choose(FiendForRatcatcher())) return false;
        AI.SelectNextCard(GetFurnitureCost(false));
        fiendOnlyTurns = Math.Max(1, fiendOnlyTurns);
        return true;
    }

    private ClientCard? FiendForRatcatcher()
    {
        if (RevivableGuest() is { } guest && HasProblemToTarget) return guest;
        if (LastInGrave(MazegildDowager) is { } dowager && Util.GetBestAttack(Enemy) < 2900 && (!WasUsed(MazegildDowager) || HasChangeOfRooms)) return dowager;
        var strongest = StrongestRevivableFiend();
        if (strongest != null && CanAttackDirectly() && WouldFinish(strongest.Attack)) return strongest;
        return (IsOwnTurn && !WasUsed(MazegildMaid) ? LastInGrave(MazegildMaid) : null) ?? strongest;
    }

    private static bool IsEyeMaterial(ClientCard card) => card.Level == 1 && !card.HasType(WithoutLevel | CardType.Token);

    /// <summary>Summons the Eye to a zone where it points at an enemy monster; if there is none, as material for the Porter.</summary>
    private bool EyeInTheKnotholeSpSummon()
    {
        if (IsNegated) return false;
        if (EyeLines[..2].Any(PlaceEyeInMainZone)) return true;
        if (Bot.GetMonstersExtraZoneCount() > 0) return false;
        var zone = ExtraZoneForEye();
        if (zone != 0) AI.SelectPlace(zone);
        var helpsPorter = Bot.HasInExtra(NightPorterOfTheHalt) && FaceupMonsters.Count >= 2 && !FaceupMonsters.Exists(card => card.IsExtraCard());
        return (zone != 0 || (helpsPorter && HasProblemToTarget))
            && ChooseMaterials([.. FaceupMonsters.Where(IsEyeMaterial).OrderBy(card => card.Attack)], min: 0);
    }

    private bool PlaceEyeInMainZone((int Own, int Enemy) line)
    {
        if (Enemy.MonsterZone[line.Enemy] is not { } link || !PointsAtBot(link) || !IsMonsterTarget(link)) return false;
        if (Bot.MonsterZone[line.Own] is not { } occupant) AI.SelectMaterials(MazegildDinnerBell);
        else if (IsEyeMaterial(occupant)) AI.SelectMaterials(occupant);
        else return false;
        AI.SelectPlace(1 << line.Own);
        return true;
    }

    /// <summary>Returns the mask of the free extra zone that faces the better target, or 0.</summary>
    private int ExtraZoneForEye()
    {
        const int leftZone = Zones.z5, rightZone = Zones.z6;
        var (left, right) = (Target(3, 6), Target(1, 5));
        if (left == null || right == null) return left != null ? leftZone : right != null ? rightZone : 0;
        var prefersRight = left.IsFloodgate() != right.IsFloodgate() ? right.IsFloodgate() : left.GetDefensePower() < right.GetDefensePower();
        return prefersRight ? rightZone : leftZone;

        ClientCard? Target(int zone, int extraZone) =>
            Enemy.MonsterZone[extraZone] == null && Enemy.MonsterZone[zone] is { } card && card.IsFaceup() && IsMonsterTarget(card) ? card : null;
    }

    /// <summary>Activates the Eye, which takes the monsters that it points at.</summary>
    private bool EyeInTheKnotholeEffect()
    {
        if (IsNegated) return false;
        currentDestroyCardList.AddRange(
            EyeLines.Where(line => Bot.MonsterZone[line.Own] == Card).Select(line => Enemy.MonsterZone[line.Enemy]).OfType<ClientCard>());
        return RecordUse();
    }
}
