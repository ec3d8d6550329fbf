using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Invitation, Change of Rooms, and the Snare that copies traps. With "onlyCheck" the trap need not be set, and the Dinner Bell's
// permission is kept; with "noSelect" the answer has no side effects.
public sealed partial class MazegildExecutor
{
    private bool MazegildInvitationEffect() => CanUseInvitation(false, false);
    private bool CanCopyInvitation() => CanUseInvitation(true, false);
    private bool CanUseInvitationIfSet() => CanUseInvitation(true, true);

    /// <summary>Activates the Invitation if one of the staff is useful now, or if any monster is better than none.</summary>
    private bool CanUseInvitation(bool onlyCheck, bool noSelect)
    {
        var isSet = Card.Location == CardLocation.SpellZone;
        if ((!isSet && !onlyCheck) || GetEmptyMainMonsterZoneCount() == 0 || ShouldStopSummoning(true)) return false;
        var staff = StaffToInvite();
        if (staff == null && !IsAttackedDirectly && !(isSet && DefaultOnBecomeTarget()) && !ShouldSetChangeOfRooms(false)) return false;
        if (noSelect) return true;
        if ((staff ?? AnyoneToInvite()) is { } id) summoningCodes.Add(id);
        if (staff == null) SpendDinnerBell(onlyCheck);
        return RecordUse();
    }

    private bool CanInvite(int id) => IsInDeck(id) && !summoningCodes.Contains(id);

    private int? StaffToInvite()
    {
        if ((IsOwnTurn ? !IsEndPhase : IsLate) && Bot.HasInHandOrInSpellZone(SecondHandSnare) && CanInvite(MazegildFootman)) return MazegildFootman;
        if ((!HasChangeOfRooms || !CanGetDowager || IsOwnTurn || IsLate) && MaidWouldSearch && CanInvite(MazegildMaid)) return MazegildMaid;
        return HasUnusedChangeOfRooms && Bot.HasInHand(MazegildDowager) && CanInvite(MazegildButler) && !HasActive(MazegildButler) ? MazegildButler : null;
    }

    private int? AnyoneToInvite()
    {
        if (HasUnusedChangeOfRooms && CanInvite(MazegildDowager)) return MazegildDowager;
        if (MaidWouldSearch && CanInvite(MazegildMaid)) return MazegildMaid;
        var enablesGraveEffect = Bot.HasInGraveyard(MazegildChangeOfRooms) && !WasUsed(MazegildChangeOfRooms) && !HasLargeFiend;
        if (enablesGraveEffect && CanInvite(MazegildHostess)) return MazegildHostess;
        return Furniture.Where(Lacks).Concat(InvitationOrder).Where(CanInvite).Cast<int?>().FirstOrDefault();
    }

    private bool MazegildChangeOfRoomsEffect() => CanUseChangeOfRooms(false, false);
    private bool MazegildChangeOfRoomsEffectToRescue() => DefaultOnBecomeTarget() && MazegildChangeOfRoomsEffect();
    private bool CanCopyChangeOfRooms() => CanUseChangeOfRooms(true, false);
    private bool CanUseChangeOfRoomsIfSet() => !ShouldStopSummoning(true) && CanUseChangeOfRooms(true, true);

    /// <summary>Change of Rooms rescues a targeted monster, fetches the Dowager, or on an empty field adds a card to the hand.</summary>
    private bool CanUseChangeOfRooms(bool onlyCheck, bool noSelect)
    {
        if (IsNegated || (Card.Location != CardLocation.SpellZone && !onlyCheck) || GetEmptyMainMonsterZoneCount() == 0) return false;
        if (!Util.ChainContainPlayer(1) && HasChained(0, MazegildInvitation, SecondHandSnare, MazegildHostess)) return false;
        if (Bot.GetMonsters().Find(NeedsRescue) is { } rescued)
        {
            if (noSelect) return true;
            monsterToRescue = rescued;
            leavingCards.Add(rescued);
            return RecordUse();
        }
        var isLastChance = DefaultOnBecomeTarget() || (IsEnemyTurn && IsLate && !WasUsed(MazegildChangeOfRooms));
        var isTime = HasNoMonster ? !noSelect && (isLastChance || ShouldFetchMaid()) : isLastChance || IsTimeToChangeRooms();
        if (!isTime) return false;
        SpendDinnerBell(onlyCheck);
        return noSelect || RecordUse();
    }

    private bool IsTimeToChangeRooms() =>
        (NeedsDowagerNow() && !WasUsed(DowagerDestroys) && (Util.ChainContainPlayer(1) || Duel.LastChainPlayer != 0))
        || (IsOwnTurn && Duel.LastChainPlayer != 0 && !WasUsed(MazegildChangeOfRooms));

    private bool NeedsDowagerNow() =>
        HasProblem
        || (IsLate && WasUsed(MazegildMaid))
        || (IsLosingBattle && Duel.LastChainPlayer != 0)
        || (Duel.Turn == 1 && IsOwnTurn && !WasUsed(DowagerDestroys))
        || (Duel.Turn == 1 && Enemy.IsFieldEmpty() && Enemy.GetHandCount() > 0 && IsMainPhaseEnding);

    /// <summary>True if the Maid should be fetched for the normal summon. The Curtains have to draw first.</summary>
    private bool ShouldFetchMaid() =>
        IsOwnTurn && !summoned && !Bot.HasInHand(MazegildMaid) && !WasUsed(MazegildMaid)
        && !(Duel.Phase < DuelPhase.Main1 && Bot.HasInHand(CurtainsDrawnEarly) && Bot.ExtraDeck.Count > 2) && !HasChained(0, CurtainsDrawnEarly);

    private bool IsTargetedAndStays(ClientCard card) => Util.IsChainTarget(card) && !leavingCards.Contains(card);

    /// <summary>True if a targeted monster needs a rescue. A Bull or Ram in the chain leaves the field by itself.</summary>
    private bool NeedsRescue(ClientCard card) => IsTargetedAndStays(card) && !(card.IsCode(FetterlessBull, FetterlessRam) && Duel.CurrentChain.Contains(card));

    /// <summary>In the graveyard, Change of Rooms returns an enemy card if a large Fiend allows that, else one of the bot's Fiends.</summary>
    private bool MazegildChangeOfRoomsEffectInGrave()
    {
        if (Card.Location != CardLocation.Grave) return false;
        if (HasLargeFiend && AimAt(EnemyCardsToReturn())) return RecordUse();
        if (FiendToReturn() is not { } fiend) return false;
        AI.SelectCard(fiend);
        leavingCards.Add(fiend);
        return RecordUse();
    }

    private List<ClientCard> EnemyCardsToReturn()
    {
        if (GetProblematicEnemyMonster(-1, true, true, CardType.Trap) is { } threat) return [threat];
        if (!HasActiveDowager || (WasUsed(MazegildDowager) && WasUsed(DowagerDestroys)))
        {
            var spells = Enemy.SpellZone.GetMatchingCards(card => card.IsFaceup() && !card.IsShouldNotBeTarget() && (card.IsTrap() || IsOwnTurn));
            List<ClientCard> lasting = [.. spells.Where(CardExtension.IsFloodgate).Union(spells.Where(card => card.HasType(ThreatRanking.Lasting)))];
            if (lasting.Count > 0) return lasting;
        }
        return IsEndPhase ? GetNormalEnemyTargetList(CardType.Trap) : AttackersToStop();
    }

    /// <summary>Finds a Fiend to return: a targeted one, the Maid for another search, or a small one that triggers effects in the graveyard.</summary>
    private ClientCard? FiendToReturn()
    {
        var fiends = FaceupMonsters.FindAll(IsFiend);
        if (fiends.Find(NeedsRescue) is { } rescued) return rescued;
        var wantsMaid = IsOwnTurnBeforeEnd && !summoned && !Bot.HasInHand(MazegildMaid) && !WasUsed(MazegildMaid)
            && !summoningCodes.Contains(MazegildMaid);
        if (wantsMaid && FirstOf(fiends, MazegildMaid) is { } maid) return maid;

        if (CheckRemainInDeck(HouseTraps) > 0 && Bot.HasInHandOrHasInMonstersZone(TrapSetters)) return null;
        if (Duel.LastChainPlayer >= 0 || IsEnemyTurn || HasActiveDowager) return null;
        if (canUseFreshTrap && Bot.HasInHandOrInSpellZone(MazegildChangeOfRooms)) return null;
        if (!TrapSetters.Append(MazegildInvitation).Any(id => Bot.HasInGraveyard(id) && !WasUsed(id + 1))) return null;
        return fiends.Find(card => (card.Level <= 4 && !card.HasType(WithoutLevel | CardType.Synchro)) || card.IsCode(MazegildHostess));
    }

    /// <summary>The Snare copies the first trap that is worth using: from the bot's graveyard, or from the opponent's if the Snare is on the field.</summary>
    private bool SecondHandSnareEffect()
    {
        (int Id, Func<bool> IsWorthIt)[] own =
        [
            (MazegildInvitation, CanCopyInvitation), (AFingerOnTheLips, CanCopyFinger), (EverybodyOut, EverybodyOutEffect),
            (FetterlessStampede, CanCopyStampede), (OneOfFiveDoors, OneOfFiveDoorsEffect), (MazegildChangeOfRooms,
                CanCopyChangeOfRooms),
        ];
        if (Card.Location == CardLocation.Grave) return CopyFrom(Bot, own);
        if (Card.Location != CardLocation.SpellZone || IsNegated) return false;
        if (!CopyFrom(Enemy, [.. own, (_CardId.ChalkCircle, DefaultCard78474168), (_CardId.PeatTakesTheCareless, DefaultCard94192409)])) return false;
        SpendDinnerBell();
        return true;
    }

    private bool CopyFrom(ClientField owner, (int Id, Func<bool> IsWorthIt)[] traps)
    {
        var (id, _) = traps.OrderBy(trap => trap.Id).FirstOrDefault(trap => owner.HasInGraveyard(trap.Id) && trap.IsWorthIt());
        if (id == 0) return false;
        copiedTrap = id;
        AI.SelectCard(id);
        return true;
    }
}
