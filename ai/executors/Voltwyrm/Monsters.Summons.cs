using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons from the hand.
public sealed partial class VoltwyrmExecutor
{
    /// <summary>Summons a monster that a link monster or the Thunderhead can use as material.</summary>
    private bool MaterialSummon()
    {
        if (cannotSpecialSummon) return false;
        if (Card.Id is MothAtTheWindow or WrenBehindTheChimney)
        {
            return Bot.GetMonsterCount() <= 1 && !handActivated && Bot.HasInExtra([BindweedGoBetween, Courier, RamAtTheSheepGate])
                && FaceupMonsters.Exists(card => card.Id is LampSnuffer or LongRumble && IsUnused(card.Id)) && (summoned = true);
        }
        if (!Bot.ExtraDeck.Exists(card => Card.Level == 1 ? card.LinkCount < 3 : card.LinkCount == 2)) return false;
        if (Card.Id is LongRumble or ForkedThrice or LampSnuffer && !(handActivated && Bot.HasInExtra(Thunderhead))) return false;
        if (Card.Level > 4)
        {
            var tributes = WeakestFirst(Bot.GetMonsters().Where(card => GetLinkRating(card.Id) < 3 && !IsFusion(card) && card.Id is not (Courier or Carter)));
            if (tributes.Count == 0 || (handActivated && tributes[0].Attack >= Card.Attack && !Bot.HasInExtra(Thunderhead))) return false;
            AI.SelectCard(tributes);
        }
        return summoned = true;
    }

    /// <summary>Summons the Boy if a Thunder monster is worth banishing.</summary>
    private bool BoyWhoCountsTheSecondsSummon()
    {
        if (!Bot.Hand.Exists(card => card != Card && IsThunder(card)) || !WouldBanishingHelp()) return false;
        return summoned = true;
    }

    /// <summary>Summons the Amber if it can send a Voltwyrm to the graveyard, or if a dragon can banish what it sends.</summary>
    private bool AmberRubbedOnWoolSummon()
    {
        var hasDragon = HoldsUnused(DrakeAfterSundown, DrakeBeforeSunup, SinkholeWyrm, CulvertDrake) || Bot.HasInHand(DrakeOfBothTwilights);
        if (!hasDragon && Unused(CardLocation.Deck, Fetchers).Length == 0) return false;
        return summoned = true;
    }

    /// <summary>Sets the Elver if the Thunderhead has no other tribute.</summary>
    private bool ElverSet()
    {
        if (!handActivated || !Bot.HasInExtra(Thunderhead) || FaceupMonsters.Exists(card => IsThunder(card) && card.HasType(CardType.Effect))) return false;
        return summoned = true;
    }

    /// <summary>Summons a level 1 monster for the Cinderling, or the Elver for a link monster of rating 2.</summary>
    private bool Level1Summon()
    {
        var hasUse = Bot.HasInExtra(CinderlingOnTheCandleEnd)
            ? !IsCarterBlocked(5, 1) && !IsCarterBlocked(6, 3)
            : Card.Id == Elver && Bot.HasInExtra([RamAtTheSheepGate, Courier]) && !Bot.HasInMonstersZone(Fusions)
                && FaceupMonsters.Exists(card => GetLinkRating(card.Id) < 3);
        if (cannotSpecialSummon || !hasUse) return false;
        return summoned = true;

        bool IsCarterBlocked(int zone, int below) => Bot.MonsterZone[zone] is { Controller: 0, Id: Carter } && Bot.MonsterZone[below] != null;
    }

    /// <summary>Summons the Elder from the graveyard, or from the hand if its search is used and no copy is in the graveyard.</summary>
    private bool HollowriftElderSpSummon()
    {
        var isWanted = Card.Location == CardLocation.Grave
            || (Card.Location == CardLocation.Hand && usedElderInHand && !Bot.HasInGraveyard(HollowriftElder));
        summonedElder |= isWanted;
        return isWanted;
    }

    /// <summary>Summons the Drake by banishing a Voltwyrm that gains from it, or else another DARK monster.</summary>
    private bool DrakeBeforeSunupSpSummon()
    {
        summonedDrakeBeforeSunup = true;
        return ChooseIds(FirstOf(
            BestToBanish(CardLocation.Grave, HasFreeZone),
            [DrakeAfterSundown, DrakeOfBothTwilights, .. CodesOf(Bot.Graveyard.Where(IsDark).OrderBy(IsVoltwyrm))]));
    }

    /// <summary>Summons the Drake, unless it would banish an Elder that is still to be summoned.</summary>
    private bool DrakeAfterSundownSpSummonFirst() =>
        !(Bot.Graveyard.Count(IsLight) <= 1 && Bot.HasInGraveyard(HollowriftElder) && IsInDeck(CellarHatch) && !summonedElder)
            && DrakeAfterSundownSpSummon();

    private bool DrakeAfterSundownSpSummon()
    {
        summonedDrakeAfterSundown = true;
        return ChooseIds(FirstOf(
            If(CanRecycleBanished && Bot.HasInGraveyard(DrakeBeforeSunup), DrakeBeforeSunup),
            If(CanRecycleBanished && Bot.HasInGraveyard(OakSplitter), OakSplitter),
            Unused(CardLocation.Grave, [Elver, .. If(HoldsPair, SteeplePercher)]),
            [DrakeBeforeSunup, AmberRubbedOnWool]));
    }

    /// <summary>Summons the Oak-Splitter if there is a small Thunder monster to banish.</summary>
    private bool OakSplitterSpSummon()
    {
        if (!HasFreeZone && !Bot.GetMonstersInMainZone().Exists(card => card.IsFaceup() && card.IsTuner() && card.Level <= 8 && !card.IsExtraCard()))
            return false;
        int[] codes =
        [
            .. Fetchers.Where(code => HoldsUnused(code) || HasUnusedIn(code, CardLocation.MonsterZone, isFaceUp: true)),
            .. CodesOf(Bot.Hand.Where(IsSmallThunder).OrderBy(card => card.Level)),
            .. CodesOf(WeakestFirst(FaceupMonsters).Where(card => IsSmallThunder(card) && card.Id != Thunderhead)),
        ];
        return codes.Length > 0 && ChooseIds(codes);

        static bool IsSmallThunder(ClientCard card) => IsThunder(card) && card.Level <= 8;
    }

    /// <summary>Always summons the Drake. One list answers both prompts for its cost.</summary>
    private bool DrakeOfBothTwilightsSpSummon()
    {
        var canSpareHollowrift = !Bot.HasInSpellZone(CellarHatch, notDisabled: true, faceUp: true)
            || Bot.Graveyard.Count(card => card.IsCode(HollowriftDragons)) > 1;
        int[] codes =
        [
            .. Unused(CardLocation.Grave, [.. If(MainZoneCount <= 3, LongRumble), LampSnuffer, Elver]),
            .. If(CanRecycleBanished, DrakeAfterSundown, DrakeBeforeSunup, HollowriftElder, OakSplitter),
            .. If(canSpareHollowrift, HollowriftDragons),
            .. CodesOf(WeakestFirst(Bot.GetGraveyardMonsters().Where(IsLightOrDark))),
        ];
        AI.SelectCard(codes);
        return ChooseIds(codes);
    }
}
