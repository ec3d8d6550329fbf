using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Mazegild monsters: mistresses, staff and furniture.
public sealed partial class MazegildExecutor
{
    private static readonly int[] DowagerTraps = [MazegildChangeOfRooms, AFingerOnTheLips, OneOfFiveDoors, EverybodyOut, MazegildInvitation];

    private static readonly int[] GladlyDiscarded =
        [SecondHandSnare, MazegildDowager, MazegildButler, MazegildChandelier, MazegildWarmingPan, MazegildInvitation];

    private static readonly int[] Dispensable =
    [
        AFingerOnTheLips, OneOfFiveDoors, FetterlessGoat, FetterlessStampede, EverybodyOut, MazegildDinnerBell, MazegildFootman, MazegildInvitation,
        CurtainsDrawnEarly, MazegildHostess,
    ];

    private static readonly int[] DiscardedInNeed = [MazegildMaid, WrenBehindTheChimney, MazegildChangeOfRooms, MothAtTheWindow];

    /// <summary>The traps that are worth using in the turn they are set, each with the test of whether this is the moment.</summary>
    private (int Id, Func<bool> IsWorthIt)[] TrapSetChecks =>
    [
        (MazegildInvitation, CanUseInvitationIfSet), (EverybodyOut, CanUseEverybodyOutIfSet), (OneOfFiveDoors, OneOfFiveDoorsEffect),
        (MazegildChangeOfRooms, CanUseChangeOfRoomsIfSet),
    ];

    private bool IsFirstEffect => ActivateDescription == AIUtil.GetStringId(Card.Id, 0);
    private bool DinnerBellWouldReturn => Bot.HasInGraveyard(MazegildDinnerBell) && !WasUsed(DinnerBellReturns);
    private bool HostessWouldCome => Bot.HasInHand(MazegildHostess) && !WasUsed(MazegildHostess);

    /// <summary>Activates the Hostess, who sets a trap, unless it would only be banished with the rest.</summary>
    private bool MazegildHostessEffectOnField() =>
        Card.Location == CardLocation.MonsterZone && Util.GetLastChainCard()?.IsCode(FairSharesAtClosingTime) != true
        && (!IsNegated || Enemy.HasInMonstersZone(MazegildHostess)) && RecordUse(1);

    /// <summary>Summons the Hostess if a trap is ready for her, at the end of the turn, as a blocker, or as link material.</summary>
    private bool MazegildHostessEffectInHand()
    {
        if (Card.Location != CardLocation.Hand || ShouldStopSummoning(true) || Util.ChainContainsCard(FairSharesAtClosingTime)) return false;
        if (!IsEnemyMothInChain() && !(HasRoomForSummon && (IsHostessNeeded() || IsHostessLinkMaterial()))) return false;
        summoningCodes.Add(Card.Id);
        return RecordUse();
    }

    private bool IsHostessNeeded() =>
        (canUseFreshTrap && setTrapThisTurn.Count > 0 && !HasMazegildMonster)
        || (SetCards.Except(setTrapThisTurn).Any(card => card.IsTrap()) && !HasActive(Card.Id))
        || (IsEndPhase && (IsEnemyTurn || setTrapThisTurn.Count > 0))
        || (IsAttackedDirectly && !Util.ChainContainsCard(EverybodyOut));

    private bool IsHostessLinkMaterial()
    {
        if (!Bot.HasInExtra(FetterlessHound) || !IsOwnTurnBeforeEnd) return false;
        var fiends = FiendMaterials();
        return (LacksOneFiendForLinks(fiends) || fiends.Exists(IsFetterless)) && HasLinkAfterHound;
    }

    /// <summary>The Dowager sets a trap from the graveyard, and always destroys a card when she can.</summary>
    private bool MazegildDowagerEffect()
    {
        if (IsNegated) return false;
        if (IsFirstEffect) return DowagerSetsTrap() && RecordUse();
        if (Enemy.GetHandCount() == 0) AI.SelectOption(AimAt(DowagerVictims(onlySetSpells: false)) ? 1 : 0);
        return RecordUse(1);
    }

    private bool DowagerSetsTrap() =>
        Choose(FirstOf(Bot.Graveyard, [.. DowagerTraps.Where(id => !Bot.HasInHandOrInSpellZone(id)), .. DowagerTraps]))
        || (FiendMaterials().Count == 2 && !WasUsed(FetterlessHound) && (Bot.HasInGraveyard(FetterlessGoat) || IsInDeck(FetterlessGoat)));

    /// <summary>The Butler sets a trap that is needed now, or summons the Dowager or the Maid.</summary>
    private bool MazegildButlerEffect()
    {
        if (Card.Location == CardLocation.Grave || Util.ChainContainsCard(BoardWipes) || HasChained(0, MazegildMaid)) return false;
        foreach (var (id, isWorthIt) in TrapSetChecks)
        {
            if (FirstOf(Bot.Hand, id) is not { } trap || WasUsed(id) || !isWorthIt()) continue;
            AI.SelectOption(1);
            AI.SelectCard(id);
            SelectSpellZone(trap, true);
            return RecordUse();
        }
        if (Bot.HasInHand(MazegildDowager) && (IsOwnTurn || IsMainPhaseEnding)) return ButlerSummons(MazegildDowager);
        if (!Bot.HasInHand(MazegildMaid) || WasUsed(MazegildMaid) || WouldBeNegatedOnField() || summoningCodes.Contains(MazegildMaid)) return false;
        var dowagerCouldFollow = (Bot.HasInMonstersZoneOrInGraveyard(MazegildDowager) || IsInDeck(MazegildDowager)) && !WasUsed(DowagerDestroys);
        var isTime = IsOwnTurn ? summoned && !ShouldStopSummoning(true) : IsMainPhaseEnding || (HasProblem && dowagerCouldFollow);
        return isTime && ButlerSummons(MazegildMaid);
    }

    private bool ButlerSummons(int id)
    {
        AI.SelectOption(0);
        AI.SelectCard(id);
        summoningCodes.Add(id);
        return RecordUse();
    }

    /// <summary>Summons the Footman to attack directly, or if he has a trap to spend.</summary>
    private bool MazegildFootmanSummon() => SummonIf(
        (Duel.Turn >= 2 && EnemyHasNoMonster)
        || (!WasUsed(Card.Id) && !WouldBeNegatedOnField() && !WouldBeBanished() && Bot.Hand.Concat(SetCards).Any(IsNormalTrap)
            && !ShouldStopSummoning(true)));

    /// <summary>Summons the Footman to put the Snare into the graveyard.</summary>
    private bool MazegildFootmanSummonForSnare() => SummonIf(!WasUsed(Card.Id) && Bot.HasInHandOrInSpellZone(SecondHandSnare) && !WouldBeBanished());

    /// <summary>The Footman always draws, and trades a trap for a small monster while the deck has one.</summary>
    private bool MazegildFootmanEffect()
    {
        if (!IsFirstEffect) return RecordUse(1);
        var hasSnare = Bot.HasInHandOrInSpellZone(SecondHandSnare);
        if (!hasSnare && IsNegated) return false;
        if (ShouldStopSummoning(true) && !(hasSnare && Bot.HasInGraveyard(HouseTraps))) return false;
        if (CheckRemainInDeck([MazegildMaid, .. Furniture]) == 0) return false;
        if (hasSnare) AI.SelectCard(SecondHandSnare);
        return (hasSnare || Choose(FirstOf(Bot.GetSpells(), MazegildInvitation) ?? SpareTrap())) && RecordUse();
    }

    private ClientCard? SpareTrap()
    {
        var traps = Bot.Hand.Concat(Bot.GetSpells()).Where(card => card.IsFacedown() && IsNormalTrap(card)).ToList();
        var doubles = new[] { AFingerOnTheLips, MazegildInvitation, MazegildChangeOfRooms }.Where(id => traps.GetCardCount(id) >= 2);
        return FirstOf(traps, [.. doubles, AFingerOnTheLips, OneOfFiveDoors, EverybodyOut, MazegildInvitation, MazegildChangeOfRooms]);
    }

    /// <summary>Summons the Maid to search; without her effect, only for a direct attack that the Footman cannot make.</summary>
    private bool MazegildMaidSummon() => SummonIf(
        (!WouldBeNegatedOnField() && !WasUsed(Card.Id))
        || (Duel.Turn >= 2 && IsOwnTurn && Duel.Phase < DuelPhase.Main2 && EnemyHasNoMonster && !Bot.HasInHand(MazegildFootman)));

    /// <summary>Activates either effect of the Maid, unless it is negated.</summary>
    private bool MazegildMaidEffect() => !IsNegated && RecordUse();

    /// <summary>Furniture sets Change of Rooms if it can be used at once, otherwise a trap as late as possible.</summary>
    private bool FurnitureEffect()
    {
        if (isFurnitureResolving && (Card.Location == CardLocation.Hand || !DefaultOnBecomeTarget())) return false;
        if (Util.ChainContainsCard(BoardWipes) || IsNegated || Card.Location == CardLocation.Grave) return false;
        var isDoomed = Card.Location == CardLocation.MonsterZone && DefaultOnBecomeTarget() && !leavingCards.Contains(Card);

        var canUseAtOnce = canUseFreshTrap && (HasMazegildMonster || DinnerBellWouldReturn || HostessWouldCome);
        if (canUseAtOnce && IsInDeck(MazegildChangeOfRooms) && WantsNewChangeOfRooms() && FurnitureSets(MazegildChangeOfRooms, isDoomed || HasProblem))
            return true;
        return (isDoomed || IsTimeForFurniture() || NeedsDinnerBellAsBlocker()) && FurnitureSets(TrapForFurniture(), isDoomed);
    }

    private bool WantsNewChangeOfRooms() =>
        !WasUsed(MazegildChangeOfRooms) && CanGetDowager && !HasSetEarlier(MazegildChangeOfRooms) && ShouldSetChangeOfRooms(true);

    private bool IsTimeForFurniture()
    {
        var isOnField = Card.Location == CardLocation.MonsterZone;
        var savesHandTraps = HouseTraps.Any(HasSet) && HoldsOnlyAFew(MothAtTheWindow, WrenBehindTheChimney);
        var staysForBell = (isDinnerBellResolving || canUseFreshTrap) && WasUsed(DinnerBellReturns) && isOnField && setTrapThisTurn.Count > 0
            && !FaceupMonsters.Exists(card => card != Card && IsMazegild(card));
        if (IsEndPhase && !savesHandTraps && !staysForBell) return true;
        if (Bot.HasInGraveyard(HouseTraps) && Bot.HasInHand(SecondHandSnare) && !WasUsed(SecondHandSnare)) return true;

        // In the graveyard before Change of Rooms resolves, it comes straight back.
        return Duel.CurrentChain.Exists(card => card.IsCode(MazegildChangeOfRooms) && card is { Controller: 0, Location: CardLocation.SpellZone })
            && !savesHandTraps && Bot.GetMonsters().Exists(card => card != Card) && !Bot.HasInGraveyard(Card.Id) && !WasUsed(Card.Id + 1);
    }

    private bool NeedsDinnerBellAsBlocker() => !Util.ChainContainPlayer(0) && IsEnemyTurn && IsAttackedDirectly && DinnerBellWouldReturn && !HostessWouldCome;

    private int TrapForFurniture()
    {
        if (HasSet(MazegildChangeOfRooms)) return MazegildInvitation;
        if (!HasNoMonster || Bot.HasInHandOrInSpellZone(MazegildInvitation) || DinnerBellWouldReturn) return MazegildChangeOfRooms;
        if (IsOwnTurn && IsEndPhase) return MazegildInvitation;
        return Bot.Hand.Exists(card => card != Card && card.Level < 5) ? MazegildChangeOfRooms : MazegildInvitation;
    }

    private bool FurnitureSets(int trap, bool atAnyCost)
    {
        if (!Choose(GetFurnitureCost(atAnyCost))) return false;
        AI.SelectNextCard(trap);
        isFurnitureResolving = true;
        SelectSpellZone(null, true);
        return RecordUse();
    }

    private bool ShouldSetChangeOfRooms(bool checkMazegildMaid)
    {
        if (WouldBeBanished()) return false;
        if (HasProblem) return true;
        if (IsEnemyTurn) return IsEndPhase || (GetProblematicEnemyMonster(0) == null && Enemy.GetHandCount() == 1);
        return !IsEndPhase || (checkMazegildMaid && !summoned && Bot.HasInHandOrHasInMonstersZone(MazegildMaid) && !WasUsed(MazegildMaid));
    }

    /// <summary>Finds the hand card to discard: one that works from the graveyard, a second copy, or one that can be spared.</summary>
    private ClientCard? GetFurnitureCost(bool force)
    {
        var idle = Bot.Hand.Except(Duel.CurrentChain).ToList();
        return FirstOf(Bot.Hand.Where(card => card != Card), GladlyDiscarded)
            ?? idle.Where((card, index) => idle.FindIndex(other => other.Id == card.Id) < index).FirstOrDefault()
            ?? FirstOf(idle, force ? [.. Dispensable, .. DiscardedInNeed] : Dispensable);
    }

    /// <summary>Activates the Dinner Bell for a trap that was just set or is about to be.</summary>
    private bool MazegildDinnerBellEffect()
    {
        if (Card.Location != CardLocation.Hand || !((WantsNewChangeOfRooms() && CanSetChangeOfRooms()) || HasFreshTrapToUse())) return false;
        isDinnerBellResolving = true;
        return RecordUse();
    }

    private bool CanSetChangeOfRooms()
    {
        var hasSetter = TrapSetters.Any(id => IsReady(id) && ((Bot.HasInHand(id) && Bot.Hand.Count > 2) || (HasActive(id) && Bot.Hand.Count >= 2)));
        var getsMonster = HasMazegildMonster || (!summoned && Bot.Hand.Exists(card => card != Card && IsSmallMonster(card) && IsMazegild(card)));
        return (hasSetter && IsInDeck(MazegildChangeOfRooms)) || (IsOwnTurn && Bot.HasInHand(MazegildChangeOfRooms) && getsMonster);
    }

    private bool HasFreshTrapToUse() =>
        (IsEnemyTurn && !IsEndPhase && HasMazegildMonster && setTrapThisTurn.Exists(card => !WasUsed(card.Id)))
        || (IsEnemyTurn && WasUsed(HostessSets) && (SetCards.Exists(IsNormalTrap) || Util.ChainContainsCard(MazegildHostess)))
        || (HasMazegildMonster && HouseTraps.Any(id => HasSetThisTurn(id) && !WasUsed(id)));

    /// <summary>Activates effects in the graveyard, except those that summon when no summon is wanted.</summary>
    private bool GraveyardEffect()
    {
        if (Card.Location != CardLocation.Grave) return false;
        if (Card.IsCode(MazegildWarmingPan, MazegildButler))
        {
            if (ShouldStopSummoning(true) || !HasRoomForSummon) return false;
            summoningCodes.Add(Card.Id);
        }
        if (Card.IsCode(MazegildInvitation)) SelectSpellZone();
        return RecordUse(1);
    }

    /// <summary>Summons the weakest Mazegild monster, since the Dinner Bell's permission needs one on the field.</summary>
    private bool MazegildSummonForDinnerBell() =>
        canUseFreshTrap && Card.Level <= 4 && IsMazegild(Card) && HouseTraps.Any(id => !WasUsed(id) && (Bot.HasInHand(id) || HasSetThisTurn(id)))
        && !HasMazegildMonster && IsWeakestInHand(IsMazegild);

    /// <summary>Summons a monster that Change of Rooms can send back.</summary>
    private bool SummonForChangeOfRooms() => SummonIf(Bot.HasInSpellZone(MazegildChangeOfRooms) && HasNoMonster && Card.Level <= 4);
}
