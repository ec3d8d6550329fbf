using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The trap monsters, and the traps that answer the opponent.
public sealed partial class XerunetExecutor
{
    private bool HasRoomForTrapMonster => currentSummoningCount + MainZoneCount <= 4;

    private List<ClientCard> ActivatableCards => Duel.MainPhase.ActivableCards;

    /// <summary>Activates the Cat for any reason except a direct attack.</summary>
    private bool XerunetStoneCatEffect() => CanUseCat(1);

    /// <summary>Activates the Cat for any reason, also to attack an empty field.</summary>
    private bool XerunetStoneCatEffectToAttack() => CanUseCat(2);

    private bool CanUseCat(int activatePriority)
    {
        if (IsNegated || !HasRoomForTrapMonster) return false;
        var hasReason = CatNegatesChain() || CatCompletesBear() || CatCompletesPorter() || CatTriggersBear() || CatTriggersSundial() || CatPaysForCaveIn()
            || (activatePriority > 1 && CatCanAttack()) || CatMustBlock();
        if (!hasReason) return false;
        ReserveCatTargets();
        currentSummoningCount++;
        return true;
    }

    private bool CatNegatesChain()
    {
        var hasCompany = HasFaceup(TrapMonsters) || Bot.GetSpells().Exists(card => card != Card
            && (card.IsCode(CardId.XerunetStoneCat) || (card.IsCode(CardId.XerunetStoneHound) && (card.IsFaceup() || !WasUsed(CardId.XerunetStoneHound)))));
        return hasCompany && Duel.CurrentChain.Exists(card => card.IsFaceup() && card.IsOnField() && card.Controller == 1 && IsUnhandled(card));
    }

    private bool CatCompletesBear()
    {
        var ready = FaceupMonsters.Count(card =>
            card.IsCode(TrapMonsters) || (card.IsCode(CardId.XerunetGatepostBear) && bearsThatSetTrap.Contains(card)));
        return IsBearUseful() && ready < 2 && ready + ActivatableCards.Count(card => card.IsCode(TrapMonsters)) >= 2;
    }

    private bool CatCompletesPorter() =>
        IsOwnTurn && Bot.HasInExtra(CardId.NightPorterOfTheHalt) && Bot.HasInExtra(CardId.SpiderInTheLedger)
        && !IsPorterUseful(false) && IsPorterUseful(true) && FaceupEffectMonsters.Count() == 1;

    private bool CatTriggersBear() =>
        IsMonsterUsable(CardAttribute.Earth) && IsOnlyTrapMonsterAtHand
        && FaceupMonsters.Any(card => card.IsCode(CardId.XerunetGatepostBear) && !card.IsDisabled() && !bearsThatDestroyed.Contains(card))
        && (GetProblematicEnemyCardList(true, false, CardType.Monster).Count > 0
            || (IsEnemyMainPhaseEnding && GetNormalEnemyTargetList(true, true, CardType.Monster).Count > 0));

    private bool CatTriggersSundial() =>
        IsMonsterUsable(CardAttribute.Light, ignore41: true) && IsOnlyTrapMonsterAtHand && !WasUsed(CardId.XerunetSundial + 1)
        && HasActive(CardId.XerunetSundial)
        && (GetProblematicEnemyCardList(true, false, CardType.Monster).Exists(card => card.HasType(CardType.Spell | CardType.Trap))
            || (IsEnemyMainPhaseEnding && GetNormalEnemySpellTargetList(ignoreCurrentDestroy: true).Count > 0));

    private bool IsOnlyTrapMonsterAtHand => !HasOwnLink(TrapMonsters) && !ActivatableCards.Exists(card => card.IsCode(CardId.XerunetStoneHound));

    private bool IsEnemyMainPhaseEnding => IsMainPhaseEnding && IsEnemyTurn;

    private bool CatPaysForCaveIn() => Bot.HasInHandOrInSpellZone(CardId.DeepseamCaveIn) && !WasUsed(CardId.DeepseamCaveIn) && !CanPayForCaveIn(Card);

    private bool CatCanAttack() => Duel.Turn > 1 && Duel.Phase == DuelPhase.Main1 && IsOwnTurn && Enemy.GetMonsterCount() == 0 && Duel.CurrentChain.Count == 0;

    private bool CatMustBlock() =>
        Duel.Phase == DuelPhase.Main1 && IsMainPhaseEnding && Bot.GetMonsterCount() == 0 && CardQueries.TotalAttack(Enemy.GetMonsters()) >= Bot.LifePoints;

    /// <summary>Chooses what the Cat negates: one card for each other face-up continuous trap.</summary>
    private void ReserveCatTargets()
    {
        var count = Bot.GetSpells().Concat(Bot.GetMonsters()).Count(card => card != Card && card.IsFaceup() && IsContinuousTrap(card));
        var chained = Duel.CurrentChain.Where(card => card.IsOnField() && CheckCardShouldNegate(card));
        var others = Enemy.GetSpells().Concat(Enemy.GetMonsters()).Where(card => !card.IsDisabled());
        Mark([.. chained.Union(others).Where(card => card.IsFaceup() && IsUnhandled(card)).Take(count)]);
    }

    /// <summary>Activates the Hound at once, or in a main phase if a Cat is set already.</summary>
    private bool XerunetStoneHoundEffect()
    {
        if (IsNegated || !HasRoomForTrapMonster) return false;
        var hasCat = Bot.GetSpells().Exists(card =>
            card.IsFacedown() && card.IsCode(CardId.XerunetStoneCat) && !card10045474NegatedColumns.Contains(card.Sequence));
        if (hasCat && Duel.Phase is not (DuelPhase.Main1 or DuelPhase.Main2)) return false;
        currentSummoningCount++;
        return RecordUse();
    }

    /// <summary>True if another copy of the current card is set and should be used first.</summary>
    private bool HasSetCopyReady() =>
        ActivatableCards.Exists(card => card != Card && card.IsCode(Card.Id) && card.IsOnField() && !card10045474NegatedColumns.Contains(card.Sequence));

    /// <summary>Activates against a dangerous monster, a stronger attacker, at the end of the first turn, or before it is lost.</summary>
    private bool VorraneEvictionEffect()
    {
        if (IsNegated || HasSetCopyReady()) return false;
        var isAttacked = IsEnemyTurn && Duel.Phase == DuelPhase.BattleStart && Enemy.BattlingMonster != null;
        var openingEnds = Duel is { Player: 1, Turn: 1, Phase: DuelPhase.End };
        var acts = GetProblematicEnemyMonster(isAttacked ? 0 : -1, true, false, CardType.Trap) != null
            || (openingEnds && GetNormalEnemyTargetList(true, true, CardType.Trap).Exists(card => card.IsFaceup() && card.IsMonster()))
            || DefaultOnBecomeTarget();
        return acts && Place();
    }

    /// <summary>Negates a monster; once set, also for a card in its column or before its own removal.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (IsNegated) return false;
        if (Card.Location == CardLocation.SpellZone)
        {
            var answered = Util.GetLastChainCard() is { Controller: 1 } last ? last : null;
            var isInColumn = answered?.Location == CardLocation.SpellZone && answered.Sequence == SpellZones.Facing(Card.Sequence);
            if (isInColumn || Util.IsChainTarget(Card) || answered?.IsCode(_CardId.HighWindOnWashingDay) == true) return true;
        }
        return GetMonsterListForTargetNegate().Count > 0 && Place();
    }

    /// <summary>Negates an effect of the opponent that is worth it.</summary>
    private bool NegatingTrapEffect()
    {
        if (IsNegated || HasSetCopyReady() || !ShouldNegateLastLink()) return false;
        currentNegateCardList.Add(Duel.CurrentChain[^1]);
        if (Card.IsCode(CardId.VorraneObjection) && Card.Location == CardLocation.Hand) usedObjectionFromHand = true;
        return Place();
    }

    /// <summary>Negates before the other traps do if it also searches.</summary>
    private bool VorraneObjectionEffectFirst() => Bot.GetGraveyardTraps().Count > 0 && NegatingTrapEffect();

    /// <summary>Negates a card of the opponent that is worth it.</summary>
    private bool CounterTrapEffect() =>
        !IsNegated && Duel.LastChainPlayer == 1 && (Util.GetLastChainCard() is not { } last || CheckCardShouldNegate(last)) && RecordUse();

    /// <summary>Negates before everything else if the card should be banished.</summary>
    private bool GavelBeforeBreakfastEffectToBanish() => CounterTrapEffect() && Util.GetLastChainCard()?.IsCode(CardsToBanishWithGavel) == true;
}
