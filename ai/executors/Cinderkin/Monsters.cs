using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the main deck monsters.
public sealed partial class CinderkinExecutor
{
    /// <summary>Activates the Ladybird; searches for the first combo card that the hand lacks.</summary>
    private bool Card16188701_activate()
    {
        if (FirstMissing(CinderkinDoe, CinderkinHedgehog, CinderkinVixen) is > 0 and var code) AI.SelectCard(code);
        return true;
    }

    /// <summary>On the field, the Vixen searches, unless the Hedgehog is the only other combo card in hand. In the graveyard she needs a discard.</summary>
    private bool Card94620082_activate()
    {
        var agrees = Card.Location == CardLocation.MonsterZone
            ? (HasOtherComboCard || !Bot.HasInHand(CinderkinHedgehog)) && ChooseIds(cinderkin_combopieces)
            : !IsNegated && PrepareVixenReturn();
        Card94620082ActivatedThisTurn |= agrees;
        return agrees;
    }

    private bool PrepareVixenReturn()
    {
        var discardsHedgehog = Bot.HasInHand(CinderkinHedgehog) && !Bot.HasInGraveyard(CinderkinHedgehog);
        if (!discardsHedgehog && !Card20618081ToGY(false)) return false;
        AI.SelectCard(discardsHedgehog ? CinderkinHedgehog : CinderkinSwift);
        if (Util.GetBestEnemySpell(true) is not { } spell) return true;
        AI.SelectNextCard(spell);
        card94620082PopEnemySpell = true;
        return true;
    }

    /// <summary>Activates the Swift's effect in the graveyard if a Cinderkin spell or trap lies there.</summary>
    private bool Card20618081_activate()
    {
        if (card20618081UsedReturnST || !card20618081HitGY || !Bot.HasInGraveyard(cinderkin_spellTrap)) return false;
        card20618081UsedReturnST = true;
        return ChooseIds(cinderkin_spellTrap);
    }

    /// <summary>Activates the Doe; sends the first card of its list that the bot does not have yet.</summary>
    private bool Card26889158_activate()
    {
        wasCard26889158SummonedThisTurn = true;
        int[] wanted = [CinderkinHedgehog, CinderkinHiss, CinderkinTantrum, CinderkinLurcher, CinderkinVixen, CinderkinSwift];
        var missing = Array.Find(wanted, code => code is CinderkinHiss or CinderkinTantrum ? !Bot.HasInSpellZoneOrInGraveyard(code) : !IsInPlay(code));
        if (missing > 0) AI.SelectCard(missing);
        return true;
    }

    /// <summary>Activates the Hedgehog; in the hand only if it is not needed as a cost and another card can start the turn.</summary>
    private bool Card52277807_activate()
    {
        if (Card.Location != CardLocation.Hand) return true;
        if ((Bot.HasInGraveyard(CinderkinVixen) && !Card94620082ActivatedThisTurn) || !HasOtherComboCard) return false;
        if (!Bot.HasInMonstersZoneOrInGraveyard(CinderkinHedgehog) && Util.GetBestBotMonster(true) is { } best) AI.SelectCard(best);
        return true;
    }

    /// <summary>Activates the Lurcher in the graveyard to return a spare link monster, or so that the Hearthdog recovers the Doe.</summary>
    private bool Card56003780_activate()
    {
        if (Card.Location != CardLocation.Grave) return false;
        var hasLargeLink = Bot.HasInGraveyard(Card56003780Targets);
        var hasSpareKitten = Bot.Graveyard.GetCardCount(CinderkinKitten) > 1;
        var recoversDoe = !Bot.HasInGraveyard(cinderkin_spellTrap) && Bot.HasInMonstersZone(CinderkinHearthdog)
            && Bot.HasInGraveyard(CinderkinDoe) && !Bot.HasInHand(CinderkinDoe);
        if (!hasLargeLink && !hasSpareKitten && !recoversDoe) return false;
        Card56003780ActivatedThisTurn = true;
        return hasSpareKitten && !hasLargeLink ? ChooseIds(CinderkinKitten) : ChooseIds(Card56003780Targets);
    }

    /// <summary>Activates the Hen from the hand after the Lurcher has been summoned.</summary>
    private bool Card89662401_activate() => Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(CinderkinLurcher) && Card56003780ActivatedThisTurn;
}
