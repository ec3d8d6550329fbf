using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the hand traps, the Hollowrift dragons and the link monsters.
public sealed partial class VoltwyrmExecutor
{
    /// <summary>Activates the Moth or the Eel in the opponent's turn.</summary>
    private bool EnemyTurnEffect() => !IsNegated && IsEnemyTurn;

    /// <summary>Negates any effect of the opponent.</summary>
    private bool WrenBehindTheChimneyEffect() => !IsNegated && Duel.CurrentChain.Count > 0 && Duel.LastChainPlayer != 0;

    /// <summary>Searches for the dragon that the hand lacks. On the field the Elder always places a spell.</summary>
    private bool HollowriftElderEffect()
    {
        if (!IsInHand) return Card.Location == CardLocation.MonsterZone;
        if (IsNegated) return false;
        usedElderInHand = true;
        return ChooseIds([.. If(IsInDeck(CulvertDrake) && !Bot.HasInHand(CulvertDrake), CulvertDrake), SinkholeWyrm, CulvertDrake]);
    }

    /// <summary>Summons the Sinkhole Wyrm from the hand; elsewhere it destroys the strongest enemy monster.</summary>
    private bool SinkholeWyrmEffect() => IsInHand ? SummonHollowrift() : ChooseIds(StrongestFirst(Enemy.GetMonsters()));

    /// <summary>Summons the Culvert Drake from the hand; elsewhere it always searches.</summary>
    private bool CulvertDrakeEffect() => !IsInHand || SummonHollowrift();

    /// <summary>Summons a Hollowrift dragon: in the bot's turn outside a chain, in the opponent's in a chain or after the battle.</summary>
    private bool SummonHollowrift()
    {
        var isChainOpen = Duel.CurrentChain.Count > 0;
        if (!IsEnemyTurn) return !isChainOpen && ChooseIds(ToBanishInOwnTurn());
        if (!isChainOpen && Duel.Phase < DuelPhase.Battle) return false;
        if (Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.Grave } last && IsLightOrDark(last)) return Choose(last);

        var chainedDragons = Duel.CurrentChain.FindAll(card => HollowriftDragons.Contains(card.Id));
        if (isChainOpen && chainedDragons.Count == 0 && Duel.LastChainPlayer == 1 && Enemy.Graveyard.Exists(IsLightOrDark))
            return ChooseIds([.. Enumerable.Reverse(Enemy.GetGraveyardMonsters())]);
        if (chainedDragons.Exists(card => card.Controller == 0)) return false;

        var gaining = BestToBanish(CardLocation.Grave, HasFreeZone);
        List<ClientCard> wanted = [.. Enemy.Graveyard.Where(IsLightOrDark), .. Bot.Graveyard.Where(card => gaining.Contains(card.Id))];
        return wanted.Count > 0 && ChooseIds([.. wanted, .. Bot.Graveyard.Where(IsLightOrDark)]);
    }

    private List<ClientCard> ToBanishInOwnTurn()
    {
        if (Unused(CardLocation.Grave, [.. If(MainZoneCount <= 3, LongRumble), LampSnuffer, Elver]) is [var code, ..])
            return Bot.Graveyard.FindAll(card => card.Id == code);
        if (CanRecycleBanished) return Bot.Graveyard.FindAll(card => NotNormalSummonable.Contains(card.Id));
        return [.. Enemy.Graveyard.Where(IsLightOrDark), .. Bot.Graveyard.Where(card => IsLightOrDark(card) && card.Id != HollowriftElder).OrderBy(IsThunder)];
    }

    /// <summary>Gains attack from the largest link monster. Destroys a card if the graveyard has a link monster of an unused attribute.</summary>
    private bool LocksmithEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(Locksmith, 1))
            return ChooseIds([.. Bot.GetGraveyardMonsters().OrderByDescending(card => card.LinkCount)]);
        return !Card.IsDisabled() && Bot.Graveyard.Exists(card => card.HasType(CardType.Link) && !attributesBanishedByLocksmith.Contains(card.Attribute))
            && Expect(Select.LocksmithCost);
    }

    /// <summary>Activates the Carter at once if the Thunderhead is on the field.</summary>
    private bool CarterEffectFirst() => Bot.HasInMonstersZone(Thunderhead) && CarterEffect();

    /// <summary>Otherwise activates the Carter last, for the strongest monster that can be equipped with the Whelp.</summary>
    private bool CarterEffect()
    {
        var bearers = FaceupMonsters.FindAll(card => IsDark(card) || card.HasRace(CardRace.Dragon));
        AI.SelectCard([Thunderhead, DrakeOfBothTwilights, .. CodesOf(StrongestFirst(bearers.Count > 0 ? bearers : Bot.GetMonsters()))]);
        AI.SelectNextCard(WhelpOnTheWeathervane, LongRumble, LampSnuffer, Elver, ForkedThrice);
        return true;
    }

    /// <summary>Always activates: the Ram revives material for the next link monster.</summary>
    private bool RamAtTheSheepGateEffect() => ChooseIds(FirstOf(
        If(Bot.HasInExtra(Carter) && Bot.HasInGraveyard([BoyWhoCountsTheSeconds, MothAtTheWindow]), BoyWhoCountsTheSeconds, MothAtTheWindow),
        Unused(CardLocation.Grave, Elver),
        If(Bot.HasInExtra(CinderlingOnTheCandleEnd), Elver, WhelpOnTheWeathervane),
        [AmberRubbedOnWool, WrenBehindTheChimney, MothAtTheWindow]));

    /// <summary>Activates the Go-Between if there is a Weather Front in the deck and material outside the field.</summary>
    private bool BindweedGoBetweenEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(BindweedGoBetween, 1) || IsNegated || !IsInDeck(WeatherFront) || !HasZoneForFusion) return false;
        var monsters = FirstOf(If(CanFuseThunderhead(IsThunder), Fusions), If(CanFuseRightOverhead, RightOverhead, Thunderhead));
        if (monsters.Length == 0) return false;
        AI.SelectCard(WeatherFront);
        AI.SelectNextCard(monsters);
        return cannotSpecialSummon = true;
    }

    /// <summary>The Courier links into the Constable as long as he is in the extra deck, and into the Bad Dream after that.</summary>
    private bool CourierEffect()
    {
        if (Duel.LastChainPlayer == 0) return false;
        if (Bot.HasInExtra(CrossroadsConstable))
        {
            var twos = CardsIdToClientCards([BindweedGoBetween, Carter, RamAtTheSheepGate], FaceupMonsters, uniqueId: true);
            return ChooseMaterials(LinkPlans.TakeUntil(twos, 4)) && ChooseIds(CrossroadsConstable);
        }
        return Bot.HasInExtra(BadDreamOfHooves) && HasUseForBadDream
            && ChooseMaterials(LinkPlans.TakeUntil(BadDreamCandidates().OrderBy(card => card.LinkCount).Reverse(), 3)) && ChooseIds(BadDreamOfHooves);
    }

    /// <summary>Activates the Bad Dream if there is a target, and discards a second copy or a Voltwyrm.</summary>
    private bool BadDreamOfHoovesEffect()
    {
        if (IsNegated || EnemyTargets.Count == 0) return false;
        AI.SelectCard([.. GetRepeatedCodes(Bot.Hand), .. CodesOf(Bot.Hand.Where(IsVoltwyrm))]);
        AI.SelectNextCard(StrongestFirst(EnemyTargets));
        return true;
    }

    /// <summary>Activates the Constable. In the graveyard he needs an enemy card.</summary>
    private bool CrossroadsConstableEffect() => Card.Location != CardLocation.Grave || (!Enemy.IsFieldEmpty() && ChooseIds(EnemyCardsByAttack));
}
