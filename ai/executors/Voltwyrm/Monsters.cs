using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the Thunder monsters.
public sealed partial class VoltwyrmExecutor
{
    private bool IsInHand => Card.Location == CardLocation.Hand;

    /// <summary>Always summons from the deck. From the hand, Long Rumble is discarded only as the first hand effect of the turn.</summary>
    private bool LongRumbleEffect()
    {
        if (IsInHand && (IsNegated || handActivated)) return false;
        usedLongRumble = true;
        if (!IsInHand) return ChooseIds(FirstOf(Unused(CardLocation.Deck, LampSnuffer, Elver), [ForkedThrice, LampSnuffer, Elver]));
        handActivated = true;
        return ChooseIds(FirstOf(
            Unused(CardLocation.Grave, SteeplePercher), Unused(CardLocation.Removed, SteeplePercher), [Elver, LampSnuffer, SteeplePercher]));
    }

    /// <summary>Discarded, it revives a Voltwyrm; elsewhere it exchanges the Whelp and second copies in the hand.</summary>
    private bool SteeplePercherEffect()
    {
        if (IsInHand && IsNegated) return false;
        usedSteeplePercher = true;
        if (!IsInHand)
        {
            int[] spare = [WhelpOnTheWeathervane, .. GetRepeatedCodes(Bot.Hand)];
            return Bot.Hand.Where(card => spare.Contains(card.Id)).DistinctBy(card => card.Id).ToList() is [_, ..] cards && ChooseIds(cards);
        }
        handActivated = true;
        List<ClientCard> fallen = [.. StrongestFirst(Bot.Banished.Where(IsVoltwyrm)), .. StrongestFirst(Bot.Graveyard.Where(IsVoltwyrm))];
        return ChooseIds([.. fallen.Where(card => card.Id is LongRumble or LampSnuffer && IsUnused(card.Id)), .. fallen]);
    }

    /// <summary>Always searches.</summary>
    private bool ForkedThriceEffect()
    {
        if (IsNegated) return false;
        handActivated = true;
        return Expect(Select.ForkedThriceSearch);
    }

    /// <summary>Always searches, outside the hand.</summary>
    private bool ElverEffect()
    {
        if (IsInHand) return false;
        return usedElver = true;
    }

    /// <summary>Discards the Elver to trigger Right Overhead, to win a battle, or as the first hand effect of the turn.</summary>
    private bool ElverEffectInHand()
    {
        if (!IsInHand || IsNegated || !(IsEnemyTurn ? ChooseElverTargetInEnemyTurn() : ShouldTriggerRightOverhead() || CanSpareElver())) return false;
        return usedElver = handActivated = true;
    }

    private bool ChooseElverTargetInEnemyTurn()
    {
        if (ShouldTriggerRightOverhead()) return ChooseIds(Fusions);
        return Duel.Phase switch
        {
            DuelPhase.BattleStart => Bot.BattlingMonster is { } monster && IsThunder(monster) && !monster.IsShouldNotBeTarget() && Choose(monster),
            DuelPhase.Battle => HasActive(RightOverhead) && Enemy.GetMonsterCount() > 0 && ChooseIds(Fusions),
            DuelPhase.End => ChooseIds(Fusions),
            _ => false,
        };
    }

    private bool CanSpareElver()
    {
        var canRevive = HoldsUnused(SteeplePercher) && HasFreeZone
            && GraveAndBanished.Exists(card => IsVoltwyrm(card) && !card.IsExtraCard() && card.Id is not (SteeplePercher or OakSplitter));
        return Duel.CurrentChain.Count == 0 && !handActivated && !canRevive;
    }

    /// <summary>Discards the Lamp-Snuffer to trigger Right Overhead, to fill the graveyard, or if the turn has no better start.</summary>
    private bool LampSnufferEffectInHand()
    {
        if (!IsInHand || IsNegated || !(ShouldTriggerRightOverhead() || CanSpareLampSnuffer())) return false;
        return usedLampSnuffer = handActivated = true;
    }

    private bool CanSpareLampSnuffer()
    {
        if (IsEnemyTurn) return HasActive(RightOverhead) ? Duel.Phase == DuelPhase.End && !Enemy.IsFieldEmpty() : !Bot.HasInGraveyard(LampSnuffer);
        var hasOtherStart = (Bot.HasInHand(ForkedThrice) && IsInDeck(ForkedThrice))
            || (!summoned && Bot.HasInHand([AmberRubbedOnWool, BoyWhoCountsTheSeconds]));
        return Duel.CurrentChain.Count == 0 && Duel.Phase >= DuelPhase.Main1 && !handActivated && !hasOtherStart && Bot.HasInExtra(Thunderhead);
    }

    /// <summary>Always searches, outside the hand.</summary>
    private bool LampSnufferEffect()
    {
        if (IsInHand) return false;
        AI.SelectCard(IsEnemyTurn ? SearchInEnemyTurn() : SearchInOwnTurn());
        return usedLampSnuffer = true;
    }

    private int[] SearchInEnemyTurn()
    {
        var needsElver = HasActive(RightOverhead) || (HasActive(Thunderhead) && Bot.Graveyard.Count(IsThunder) <= 1);
        return FirstOf(If(needsElver && !Bot.HasInHand(Elver), Unused(CardLocation.Deck, Elver)), [WeatherFront, SteeplePercher, LongRumble, ForkedThrice]);
    }

    private int[] SearchInOwnTurn()
    {
        var thunders = Bot.Hand.Count(IsThunder);
        var canPay = handActivated && thunders > 0 && (Bot.HasInMonstersZone(Thunderhead) || (!summoned && thunders > 1));
        var hasSparePrice = (handActivated && HoldsUnused(LongRumble)) || CheckRemainInDeck(ForkedThrice) > 1;
        return FirstOf(
            If(canPay && IsInDeck(OakSplitter), OakSplitter),
            Unused(CardLocation.Deck, [.. If(!Bot.HasInHand(SteeplePercher), SteeplePercher), Elver]),
            If(hasSparePrice && IsInDeck(OakSplitter), OakSplitter),
            If(handActivated && Bot.HasInHand(OakSplitter) && IsInDeck(LongRumble), LongRumble),
            If(!handActivated && CheckRemainInDeck(ForkedThrice) >= 2, ForkedThrice),
            [Elver, LampSnuffer, LongRumble, ForkedThrice]);
    }

    /// <summary>Banishes Voltwyrms in the standby phase, and sends another one to the graveyard in the end phase.</summary>
    private bool OakSplitterEffect() => Duel.Phase switch
    {
        DuelPhase.Standby => ChooseOakSplitterCost(),
        DuelPhase.End => ChooseIds(ToSendByOakSplitter()),
        _ => false,
    };

    private bool ChooseOakSplitterCost()
    {
        var thunders = CodesOf(Bot.Graveyard.Where(IsThunder));
        var others = Bot.Graveyard.FindAll(card => !IsThunder(card) && card.Id is not (WeatherFront or BetweenFlashAndBang));
        var gaining = Unused(CardLocation.Grave, [.. If(HasFreeZone, LongRumble), LampSnuffer, .. If(HoldsPair, SteeplePercher), Elver]);
        AI.SelectCard(FirstOf(gaining, thunders, [Elver]));
        if (others.Count > 0) AI.SelectNextCard(others.FindAll(card => card.IsSpell()));
        else AI.SelectNextCard(FirstOf(thunders, [BetweenFlashAndBang]));
        AI.SelectThirdCard(Thunderhead, RightOverhead, OakSplitter, DrakeOfBothTwilights);
        return true;
    }

    private int[] ToSendByOakSplitter()
    {
        var hasFetcher = Bot.HasInGraveyard(LongRumble) || (Bot.HasInGraveyard(LampSnuffer) && Bot.Graveyard.Count(IsThunder) > 1);
        return FirstOf(
            If(hasFetcher && IsInDeck(WeatherFront), WeatherFront),
            If(!Bot.HasInGraveyard(LongRumble) && IsInDeck(LongRumble), LongRumble),
            If(!Bot.HasInGraveyard(LampSnuffer) && IsInDeck(LampSnuffer), LampSnuffer),
            [Elver, ForkedThrice, AmberRubbedOnWool]);
    }

    /// <summary>Always saves itself. Destroys the enemy card that was activated, or else the strongest.</summary>
    private bool RightOverheadEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(RightOverhead, 0)) return ThunderheadEffect();
        return !Enemy.IsFieldEmpty() && ChooseIds([.. Duel.CurrentChain.Where(IsLastingEnemyCard), .. EnemyCardsByAttack]);
    }

    /// <summary>Always saves itself by banishing a card.</summary>
    private bool ThunderheadEffect()
    {
        selectFlag.Add(Select.DestroyReplace);
        return true;
    }

    /// <summary>Returns a banished monster to the hand, or banishes two different Voltwyrms that gain from it.</summary>
    private bool BoyWhoCountsTheSecondsEffect()
    {
        if (Card.Location != CardLocation.MonsterZone)
            return ChooseIds(
                SteeplePercher, Thunderhead, CulvertDrake, SinkholeWyrm, DrakeAfterSundown, DrakeBeforeSunup, DrakeOfBothTwilights, HollowriftElder);
        var thunders = Bot.Hand.FindAll(IsThunder);
        var hasUsable = thunders.Exists(card => card.Id != SteeplePercher || IsUnused(SteeplePercher));
        if (thunders.Count == 0 || (!hasUsable && CountVoltwyrmsInDeck(isOnlyVoltwyrm: true) == 0)) return false;

        int[] gaining = [.. If(HasFreeZone, LongRumble), LampSnuffer, Elver];
        var first = CountVoltwyrmsInDeck() > 0 ? gaining.FirstOrDefault(code => HoldsUnused(code)) : 0;
        AI.SelectCard(FirstOf(If(first != 0, first), If(thunders.Count(card => card.Id == ForkedThrice) > 1, ForkedThrice), CodesOf(thunders)));
        AI.SelectNextCard(FirstOf(
            [.. Unused(CardLocation.Deck, gaining).Where(code => code != first && !Bot.HasInMonstersZone(code, faceUp: true))],
            If(Bot.HasInGraveyard(DrakeOfBothTwilights) && !usedFlashAndBangInGrave && IsInDeck(OakSplitter), OakSplitter),
            [ForkedThrice]));
        return true;
    }

    /// <summary>Always activates: the Amber sends a monster that a dragon of the hand can banish.</summary>
    private bool AmberRubbedOnWoolEffect()
    {
        if (ToSendByAmber() is [_, ..] codes) AI.SelectCard(codes);
        return true;
    }

    private int[] ToSendByAmber()
    {
        var dark = Unused(CardLocation.Deck, LongRumble, LampSnuffer);
        int[] lastResort = [IsInDeck(DrakeOfBothTwilights) ? DrakeOfBothTwilights : Elver];
        if (HoldsUnused(HollowriftDragons))
        {
            int[] gaining = [LongRumble, .. If(!Bot.HasInMonstersZone(LampSnuffer, faceUp: true), LampSnuffer), Elver];
            return FirstOf(Unused(CardLocation.Deck, gaining), If(IsInDeck(ForkedThrice), ForkedThrice), lastResort);
        }
        if (HoldsUnused(DrakeBeforeSunup)) return FirstOf(dark, lastResort);
        if (!Bot.HasInHand(BetweenFlashAndBang) || usedFlashAndBang)
            return FirstOf(If(!HoldsUnused(DrakeAfterSundown), dark), [Elver, SteeplePercher]);
        var canFetchDrakes = Bot.Hand.Exists(IsLightOrDark) && Unused(CardLocation.Deck, DrakeBeforeSunup, DrakeAfterSundown).Length == 2;
        return If(canFetchDrakes, FirstOf(dark, [Elver, SteeplePercher, ForkedThrice]));
    }
}
