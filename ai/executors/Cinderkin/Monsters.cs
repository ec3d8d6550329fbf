using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the main deck monsters.
public sealed partial class CinderkinExecutor
{
    /// <summary>Activates the Ladybird; searches for the first combo card that the hand lacks.</summary>
    private bool LadybirdWhoseHouseIsOnFireEffect()
    {
        if (FirstMissing(CinderkinDoe, CinderkinHedgehog, CinderkinVixen) is > 0 and var code) AI.SelectCard(code);
        return true;
    }

    /// <summary>On the field, the Vixen searches, unless the Hedgehog is the only other combo card in hand. In the graveyard she needs a discard.</summary>
    private bool CinderkinVixenEffect()
    {
        var agrees = Card.Location == CardLocation.MonsterZone
            ? (HasOtherComboCard || !Bot.HasInHand(CinderkinHedgehog)) && ChooseIds(ComboPieces)
            : !IsNegated && PrepareVixenReturn();
        usedVixen |= agrees;
        return agrees;
    }

    private bool PrepareVixenReturn()
    {
        var discardsHedgehog = Bot.HasInHand(CinderkinHedgehog) && !Bot.HasInGraveyard(CinderkinHedgehog);
        if (!discardsHedgehog && !CanBurySwift(false)) return false;
        AI.SelectCard(discardsHedgehog ? CinderkinHedgehog : CinderkinSwift);
        if (Util.GetBestEnemySpell(true) is not { } spell) return true;
        AI.SelectNextCard(spell);
        vixenDestroysSpell = true;
        return true;
    }

    /// <summary>Activates the Swift's effect in the graveyard if a Cinderkin spell or trap lies there.</summary>
    private bool CinderkinSwiftEffect()
    {
        if (usedSwift || !isSwiftReady || !Bot.HasInGraveyard(CinderkinSpellsAndTraps)) return false;
        usedSwift = true;
        return ChooseIds(CinderkinSpellsAndTraps);
    }

    /// <summary>Activates the Doe; sends the first card of its list that the bot does not have yet.</summary>
    private bool CinderkinDoeEffect()
    {
        summonedDoe = true;
        int[] wanted = [CinderkinHedgehog, CinderkinHiss, CinderkinTantrum, CinderkinLurcher, CinderkinVixen, CinderkinSwift];
        var missing = Array.Find(wanted, code => code is CinderkinHiss or CinderkinTantrum ? !Bot.HasInSpellZoneOrInGraveyard(code) : !IsInPlay(code));
        if (missing > 0) AI.SelectCard(missing);
        return true;
    }

    /// <summary>Activates the Hedgehog; in the hand only if it is not needed as a cost and another card can start the turn.</summary>
    private bool CinderkinHedgehogEffect()
    {
        if (Card.Location != CardLocation.Hand) return true;
        if ((Bot.HasInGraveyard(CinderkinVixen) && !usedVixen) || !HasOtherComboCard) return false;
        if (!Bot.HasInMonstersZoneOrInGraveyard(CinderkinHedgehog) && Util.GetBestBotMonster(true) is { } best) AI.SelectCard(best);
        return true;
    }

    /// <summary>Activates the Lurcher in the graveyard to return a spare link monster, or so that the Hearthdog recovers the Doe.</summary>
    private bool CinderkinLurcherEffect()
    {
        if (Card.Location != CardLocation.Grave) return false;
        var hasLargeLink = Bot.HasInGraveyard(CinderkinLurcherTargets);
        var hasSpareKitten = Bot.Graveyard.GetCardCount(CinderkinKitten) > 1;
        var recoversDoe = !Bot.HasInGraveyard(CinderkinSpellsAndTraps) && Bot.HasInMonstersZone(CinderkinHearthdog)
            && Bot.HasInGraveyard(CinderkinDoe) && !Bot.HasInHand(CinderkinDoe);
        if (!hasLargeLink && !hasSpareKitten && !recoversDoe) return false;
        usedLurcher = true;
        return hasSpareKitten && !hasLargeLink ? ChooseIds(CinderkinKitten) : ChooseIds(CinderkinLurcherTargets);
    }

    /// <summary>Activates the Hen from the hand after the Lurcher has been summoned.</summary>
    private bool CinderkinHenEffect() => Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(CinderkinLurcher) && usedLurcher;
}
