using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The spells and traps.
public sealed partial class VoltwyrmExecutor
{
    /// <summary>Sets traps, quick-play spells and the Weather Front; before the Bargain, which may cost the hand, sets everything.</summary>
    private bool SpellSet() => Bot.HasInHand(MothAtTheWindow) || !Bot.HasInHand(BargainAfterDusk)
        ? Card.HasType(CardType.QuickPlay | CardType.Trap) || Card.IsCode(WeatherFront)
        : !Card.IsCode(BargainAfterDusk) && Bot.GetSpellCountWithoutField() < 4;

    /// <summary>Activates if there is fusion material outside the field. In the graveyard it always searches.</summary>
    private bool WeatherFrontEffect()
    {
        if (Card.Location == CardLocation.Grave) return ChooseIds(ToSearchByWeatherFront());
        if (!HasZoneForFusion) return false;
        if (CanFuseThunderhead(IsVoltwyrm) || CanFuseRightOverhead) return ChooseIds(Fusions);
        SelectSpellZone();
        return false;
    }

    private int[] ToSearchByWeatherFront()
    {
        var canRevive = GraveAndBanished.Exists(card => card.IsCode(LongRumble, LampSnuffer, OakSplitter, Elver))
            || (Bot.HasInGraveyardOrInBanished(ForkedThrice) && IsInDeck(SteeplePercher));
        var hasRumble = HasUnusedIn(LongRumble, CardLocation.Deck);
        return FirstOf(
            If(Bot.Graveyard.Exists(IsDark) && Bot.Graveyard.Exists(IsLight) && IsInDeck(DrakeOfBothTwilights), DrakeOfBothTwilights),
            If(canRevive, SteeplePercher),
            If(HoldsUnused(SinkholeWyrm, CulvertDrake, DrakeBeforeSunup, DrakeAfterSundown) && IsInDeck(AmberRubbedOnWool), AmberRubbedOnWool),
            If(HasActive(RightOverhead) && CheckRemainInDeck(ForkedThrice) > 1, ForkedThrice),
            If(hasRumble && handActivated && IsInDeck(OakSplitter), OakSplitter),
            If(hasRumble, DrakeOfBothTwilights, LampSnuffer, OakSplitter),
            [LongRumble]);
    }

    /// <summary>Activates, unless it would send one of two Elvers although another card would do.</summary>
    private bool BetweenFlashAndBangEffect()
    {
        if (Card.Location == CardLocation.Grave) return false;
        var sparesElvers = Bot.Hand.Count(card => card.IsCode(Elver)) > 1 && IsUnused(Elver) && !HoldsUsefulVoltwyrm();
        if (sparesElvers && Bot.Hand.Exists(card => IsLightOrDark(card) && !card.IsCode(LongRumble, LampSnuffer, SteeplePercher, ForkedThrice))) return false;
        usedFlashAndBang = true;
        SelectSpellZone();
        return Expect(Select.BetweenFlashAndBangCost);
    }

    /// <summary>Always returns a banished monster to the deck: Right Overhead first, if it can be summoned again.</summary>
    private bool BetweenFlashAndBangEffectInGrave()
    {
        if (Card.Location != CardLocation.Grave) return false;
        usedFlashAndBangInGrave = true;
        return (IsInDeck(WeatherFront) || Bot.HasInHandOrInSpellZone(WeatherFront)) && !Bot.HasInExtra(RightOverhead)
            ? ChooseIds(RightOverhead, Thunderhead, DrakeAfterSundown, DrakeBeforeSunup, HollowriftElder)
            : ChooseIds(Thunderhead, DrakeBeforeSunup, DrakeAfterSundown, HollowriftElder);
    }

    /// <summary>Activates if there is a Thunder monster in the deck to banish.</summary>
    private bool PutByInTheTeaCaddyEffect()
    {
        if (CountVoltwyrmsInDeck() == 0) return false;
        SelectSpellZone();
        return ChooseIds(FirstOf(BestToBanish(CardLocation.Deck, HasFreeZone), [Elver]));
    }

    /// <summary>Activates the Bargain if the hand has a DARK monster to banish.</summary>
    private bool BargainAfterDuskEffect()
    {
        if (Bot.Deck.Count <= 2 || !Bot.Hand.Exists(IsDark)) return false;
        SelectSpellZone();
        return ChooseIds(FirstOf(
            BestToBanish(CardLocation.Hand, HasFreeZone),
            [
                .. BestToBanish(CardLocation.Deck, HasFreeZone),
                .. GetRepeatedCodes(Bot.Hand.Where(IsDark)),
                .. If(HoldsUnused(HollowriftElder), SinkholeWyrm, CulvertDrake),
                .. If(summoned || !Bot.HasInExtra(CinderlingOnTheCandleEnd), WhelpOnTheWeathervane),
                .. If(!HoldsUnused(DrakeAfterSundown), DrakeAfterSundown),
                .. If(summoned, BoyWhoCountsTheSeconds),
            ]));
    }

    /// <summary>Activates the Bargain without a DARK monster if the hand is small.</summary>
    private bool BargainAfterDuskEffectLater() => !Bot.HasInHand(MothAtTheWindow) && Bot.Hand.Count <= 3 && Bot.Deck.Count > 2;

    /// <summary>Always activates the Cellar Hatch.</summary>
    private bool CellarHatchEffect()
    {
        SelectSpellZone();
        return ChooseIds(SinkholeWyrm, CulvertDrake, HollowriftElder);
    }

    /// <summary>Answers the effect of an enemy monster that is in the graveyard or has a copy there.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (Util.GetLastChainCard() is not { } last || Duel.LastChainPlayer == 0) return false;
        SelectSpellZone();
        if (!last.IsMonster()) return false;
        if (last.Location == CardLocation.Grave) return Choose(last);
        return Enemy.GetGraveyardMonsters().FindAll(card => card.Id == last.Id) is [_, ..] copies && ChooseIds(copies);
    }

    /// <summary>Negates a monster that must not act, one whose effect was activated, or a card in its column.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (ColumnNegation.Target(Util, Card) is not { } target) return false;
        if (SpellZones.IndexOf(Bot, Card) is >= 0 and var column) negatedColumns.Add(column);
        SelectSpellZone();
        return Choose(target);
    }
}
