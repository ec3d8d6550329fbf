using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The monsters and spells that fetch other cards.
public sealed partial class XerunetExecutor
{
    private bool HasWorkingShaft => Bot.HasInSpellZone(CardId.DeepseamShaft, notDisabled: true, faceUp: true);

    private bool IsSetCard => Card.Location == CardLocation.SpellZone && Card.IsFacedown();

    /// <summary>Searches from the hand; on the field it needs a target.</summary>
    private bool XerunetColossusEffect() => Card.Location == CardLocation.Hand
        ? !IsNegated && RecordUse()
        : GetNormalEnemyTargetList(true, false, CardType.Monster).Count > 0 && RecordUse(1);

    /// <summary>Summons the Colossus once its search from the hand is used or pointless.</summary>
    private bool XerunetColossusSpSummon()
    {
        if (ShouldStopSummoning(CardLocation.Grave)) return false;
        if (Duel.MainPhase.ActivableCards.Contains(Card) && !(IsNegated && WouldBeBanished())) return false;
        colossusCostStep = 1;
        return true;
    }

    /// <summary>Tributes itself only after the battle, and only if no Shaft can use it as synchro material.</summary>
    private bool DeepseamWhelpEffect()
    {
        if (Card.Location == CardLocation.Grave || !IsEffect(1)) return !IsNegated;
        if (!Util.IsTurn1OrMain2()) return false;
        var canPlayShaft = Bot.HasInHand(CardId.DeepseamShaft) && Bot.GetSpellCount() < 5 && !WasUsed(CardId.DeepseamShaft);
        if (!WasUsed(CardId.DeepseamShaft + 1) && (HasWorkingShaft || canPlayShaft)) return false;
        return !WouldBeBanished() && (Bot.HasInHandOrInSpellZone(TrapMonsters) || HasFaceup(TrapMonsters) || !IsNegated);
    }

    /// <summary>Searches whenever possible.</summary>
    private bool XerunetGardenerEffect() => !IsNegated && CanSearch;

    /// <summary>Uses the normal summon only if it leads to more cards or to a synchro summon.</summary>
    private bool Level4Summon()
    {
        var isWhelp = Card.IsCode(CardId.DeepseamWhelp);
        if (!isWhelp && !Card.IsCode(CardId.XerunetGardener)) return false;
        if (!(isWhelp ? IsWhelpWorthSummoning() : IsGardenerAvailable()) && !IsSynchroSummonNear()) return false;
        summonCount--;
        return true;
    }

    private bool IsWhelpWorthSummoning()
    {
        var shaftIsUnused = !WasUsed(CardId.DeepseamShaft);
        var hasRoom = Bot.GetSpellCountWithoutField() < 5;
        var canFetchWhelp = shaftIsUnused && CanSearch && ((Bot.HasInHand(CardId.DeepseamShaft) && hasRoom) || HasSet(CardId.DeepseamShaft));
        if (!Bot.HasInHand(CardId.DeepseamWhelp) && !canFetchWhelp) return false;

        var canSet = !WouldBeNegated(true, true) && CanActivateMonsterEffect(CardAttribute.Earth);
        var wantsShaft = shaftIsUnused && !Bot.HasInHandOrInSpellZone(CardId.DeepseamShaft) && CheckRemainInDeck(CardId.DeepseamShaft) > 0;
        if (canSet && (CheckRemainInDeck(CardId.DeepseamCaveIn) > 0 || wantsShaft)) return true;
        return hasRoom && !HasFaceup(CardId.DeepseamWhelp) && !WasUsed(CardId.DeepseamCaveIn + 1) && Bot.HasInGraveyard(CardId.DeepseamCaveIn);
    }

    private bool IsGardenerAvailable()
    {
        if (Bot.HasInHand(CardId.XerunetGardener)) return true;
        if (!CanSearch || CheckRemainInDeck(CardId.XerunetGardener) == 0) return false;
        if (Bot.HasInHand(CardId.XerunetColossus) && !WasUsed(CardId.XerunetColossus)) return true;
        return Bot.HasInHandOrInSpellZone(CardId.XerunetStatueWalk) && !WasUsed(CardId.XerunetStatueWalk + 1)
            && (Bot.GetGraveyardTraps().Count > 0 || FacedownCards.Count() + GetSettableCards().Count > 1);
    }

    private IEnumerable<ClientCard> FacedownCards => Bot.GetSpells().Concat(Bot.GetMonsters()).Where(card => card.IsFacedown());

    private static bool IsLevel10Synchro(ClientCard card) => card.HasType(CardType.Synchro) && card.Level == 10;

    private bool IsSynchroSummonNear() => Bot.ExtraDeck.Exists(IsLevel10Synchro)
        && (FaceupMonsters.Any(card => card.IsTuner() && card.IsCode(CardId.DeepseamSleeper))
            || (!WasUsed(CardId.DeepseamShaft + 1) && HasWorkingShaft));

    /// <summary>Draws two cards whenever possible.</summary>
    private bool CurtainsDrawnEarlyEffect()
    {
        if (IsNegated) return false;
        AI.SelectOption(1);
        return Place();
    }

    /// <summary>Searches whenever possible.</summary>
    private bool AskTheWayToTheFairEffect() => !IsNegated && Place();

    /// <summary>Activates the Cave-In against a threat or before it is lost. Sets it again from the graveyard if it can be paid for.</summary>
    private bool DeepseamCaveInEffect()
    {
        if (Card.Location != CardLocation.Grave) return !WouldBeNegated(true, true, CardType.Spell) && HasCaveInTarget() && RecordUse() && Place();
        var canPay = Bot.HasInHand([CardId.DeepseamShaft, CardId.DeepseamWhelp]) || Bot.HasInSpellZone(TrapMonsters)
            || HasFaceup([.. TrapMonsters, CardId.DeepseamSleeper]) || (Bot.HasInHand(CardId.XerunetStoneCat) && Bot.GetSpellCountWithoutField() < 4);
        return !IsNegated && canPay && RecordUse(1);
    }

    private bool HasCaveInTarget()
    {
        if (GetProblematicEnemyCardList(true, false, CardType.Spell).Exists(card => !card.IsDisabled()) || CaveInChainTargets().Any()) return true;
        var comesBack = HasFaceup(CardId.DeepseamWhelp) && !WasUsed(CardId.DeepseamCaveIn + 1) && (CurrentTiming & HintToHand) == 0;
        if (comesBack && GetNormalEnemyTargetList(true, true, CardType.Spell, forNegate: true).Count > 0) return true;
        if (DefaultOnBecomeTarget() && Enemy.GetSpells().Concat(Enemy.GetMonsters()).Any(CanBeNegatedBySpell)) return true;
        var isBattling = Duel.Phase == DuelPhase.BattleStart && Enemy.BattlingMonster != null;
        return isBattling && GetProblematicEnemyMonster(0, true, true, CardType.Spell)?.IsDisabled() == false;
    }

    /// <summary>Activates the Shaft if its search or its summon is useful.</summary>
    private bool DeepseamShaftEffect() => !(Card.Location == CardLocation.SpellZone && Card.IsFaceup()) && CanUseShaft() && Place() && RecordUse();

    private bool CanUseShaft()
    {
        if (WouldBeNegated(true, true, CardType.Spell)) return false;
        if (HasWorkingShaft) return CanSearch && (IsSetCard || WantsShaftSearch());
        if (SleeperLocation() is not { } origin) return false;
        return CanSearch || (GetSpecialSummonDrawCount(origin) <= 1 && FaceupMonsters.Any(HasLevel4)
            && Bot.ExtraDeck.Exists(card => card.IsFaceup() && IsLevel10Synchro(card)));
    }

    private bool WantsShaftSearch()
    {
        if (Bot.HasInHandOrHasInMonstersZone(CardId.DeepseamWhelp) && CheckRemainInDeck(CardId.DeepseamCaveIn) > 0) return true;
        return summonCount > 0 && !Bot.HasInHand(CardId.DeepseamWhelp) && CheckRemainInDeck(CardId.DeepseamWhelp) > 0
            && (Bot.HasInGraveyard(CardId.DeepseamCaveIn) || IsMonsterUsable(CardAttribute.Earth));
    }

    private static bool HasLevel4(ClientCard card) => card.Level == 4 && !card.HasType(CardType.Xyz | CardType.Link);

    private CardLocation? SleeperLocation()
    {
        if (Bot.HasInHand(CardId.DeepseamSleeper)) return CardLocation.Hand;
        if (CheckRemainInDeck(CardId.DeepseamSleeper) > 0) return CardLocation.Deck;
        return Bot.HasInGraveyard(CardId.DeepseamSleeper) ? CardLocation.Grave : null;
    }

    /// <summary>Summons the Sleeper, unless the opponent would draw two cards for it.</summary>
    private bool DeepseamShaftEffectToSummon()
    {
        if (Card.Location != CardLocation.SpellZone || !Card.IsFaceup() || IsNegated || !CanShaftSummon()) return false;
        isShaftSummoning = true;
        return RecordUse(1);
    }

    private bool CanShaftSummon() => SleeperLocation() is { } origin && GetSpecialSummonDrawCount(origin) < 2;

    /// <summary>Always searches. Activates the card to set a trap monster, or for the search alone if all zones are full.</summary>
    private bool XerunetStatueWalkEffect()
    {
        if (IsNegated) return false;
        if (IsEffect(0)) return RecordUse(1);
        if (Bot.GetSpellCountWithoutField() != 5) return CheckRemainInDeck(TrapMonsters) > 0;
        if (!CanSearch || CheckRemainInDeck(CardId.XerunetGardener, CardId.XerunetColossus) == 0) return false;
        return Bot.Hand.Exists(card => card != Card && card.HasType(CardType.Spell | CardType.Trap))
            || Bot.GetGraveyardTraps().Count > 0 || FacedownCards.Count(card => card != Card) > 1;
    }
}
