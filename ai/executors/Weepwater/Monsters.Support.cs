using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the angels, the cherubs, the Gloamrigs and the other extra deck monsters.
public sealed partial class WeepwaterExecutor
{
    /// <summary>Destroys a card, or negates the opponent's effect.</summary>
    private bool DameOfTheGorseHuntEffect() => ActivateDescription == AIUtil.GetStringId(DameOfTheGorseHunt, 0)
        ? ChooseCardToRemove()
        : ActivateDescription == AIUtil.GetStringId(DameOfTheGorseHunt, 1) && Duel.LastChainPlayer != 0;

    /// <summary>Activates the Aunt. In the graveyard she needs a target.</summary>
    private bool AuntWhoSlamsTheDoorEffect() => Card.Location != CardLocation.Grave || ChooseCardToRemove();

    /// <summary>Activates the Constable. Off the field he needs a target.</summary>
    private bool CrossroadsConstableEffect() => Card.Location == CardLocation.MonsterZone || ChooseCardToRemove();

    /// <summary>Negates the enemy monster whose effect was activated, unless the Sundew does so already.</summary>
    private bool SundewEffect()
    {
        if (ChainedEnemyMonster() is not { } chained || cardsNegatedBySundew.Contains(chained)) return false;
        sundewTarget = chained;
        return true;
    }

    /// <summary>Activates the Spark, but not in answer to the bot's own effect.</summary>
    private bool SparkThatFetchesItsFriendsEffect() => !IsLastLinkOwn && RecordSpecialSummon();

    /// <summary>Summons the angel at once. In the graveyard it answers effects that need the graveyard, or refills an empty deck.</summary>
    private bool RakeOrBroomEffect()
    {
        if (IsNegated) return false;
        if (Card.Location == CardLocation.Hand)
        {
            AI.SelectCard(
                [.. If(!barrowMilled, AngelWithABarrow), .. If(!spadeMilled, AngelWithASpade), AngelWithABroom, AngelWithARake]);
            return RecordSpecialSummon();
        }
        if (Card.Location == CardLocation.Grave)
        {
            if (IsLastLinkOwn || (Bot.Deck.Count > 2 && (Enemy.Graveyard.Count == 0 || Duel.CurrentChain.Count == 0))) return false;
            if (Duel.CurrentChain.Exists(card => card is { Id: TinOwl } or { Controller: 0, Id: AngelWithABroom or AngelWithARake })) return false;
            if (IsAboutToDrawFromEmptyDeck || ChainUsesGraveyard()) return true;
        }
        return Duel.Phase == DuelPhase.End && Bot.Deck.Count <= 2 && Bot.Graveyard.Count > 0;
    }

    private bool ChainUsesGraveyard() =>
        (Util.IsChainTarget(Card) && (Bot.Deck.Count < 5 || Enemy.Graveyard.Exists(card => !NeverShuffled.Contains(card.Id))))
        || Duel.ChainTargets.Exists(card => card is { Controller: 1, Location: CardLocation.Grave })
        || Duel.CurrentChain.Exists(card => card is { Controller: 1, Location: CardLocation.Grave } && IsKeyCard(card));

    /// <summary>Activates the Cherub if the Fairy that it sends is useful. In the bot's turn it may keep its level for the Spark.</summary>
    private bool CherubWhoGivesTheNoteEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return true;
        var hasUse = IsInDeck(AngelWithARake) || IsInDeck(AngelWithABroom) || (CanSpecialSummon() && CanFusionSummon());
        var prefersSpark = !CanSendDigger && Bot.HasInExtra(SparkThatFetchesItsFriends) && FaceupMonsters.Exists(card => card != Card && !IsKept(card));
        if (!IsEnemyTurn && (!hasUse || prefersSpark)) return false;
        return usedNoteCherub = true;
    }

    /// <summary>Summons the Cherub first if it can send an angel that mills both decks.</summary>
    private bool CherubWhoGivesTheNoteSummon() => CanSendDigger && RecordNormalSummon();

    /// <summary>Mills both decks to start a fusion. Summons itself to bring another angel, unless it is kept as a cost for the counter Cherubs.</summary>
    private bool AngelWithABarrowEffect()
    {
        if (Card.Location != CardLocation.Hand) return MillBothDecks(ref barrowMilled);
        var hasSecond = Bot.Hand.Count(card => card.IsCode(AngelWithABarrow)) >= 2;
        var isKept = !Bot.HasInGraveyard([AngelWithASpade, AngelWithARake, AngelWithABroom]) || (!barrowMilled && HoldsCounterCherub);
        return !IsEnemyTurn && MainZoneCount <= 3 && (hasSecond || !isKept) && RecordSpecialSummon();
    }

    /// <summary>Mills both decks to start a fusion. From the hand it returns the strongest enemy monster, unless it is kept as a cost.</summary>
    private bool AngelWithASpadeEffect()
    {
        if (Card.Location != CardLocation.Hand) return MillBothDecks(ref spadeMilled);
        if (Duel.LastChainPlayer == 0 || (HoldsCounterCherub && !spadeMilled)) return false;
        AI.SelectCard(StrongestFirst(Enemy.GetMonsters()));
        return RecordSpecialSummon();
    }

    private bool MillBothDecks(ref bool used) => (!AllActivated() || IsFuserInChain) && (used = true);

    /// <summary>Activates the Owl. In the graveyard it needs an enemy card that does not gain from being banished.</summary>
    private bool TinOwlEffect() =>
        Card.Location == CardLocation.Grave ? Enemy.Graveyard.Exists(card => !NeverBanished.Contains(card.Id)) : RecordSpecialSummon();

    /// <summary>Activates the dragon. In the graveyard it needs a spell or trap that this chain does not remove already.</summary>
    private bool WickerDragonEffect()
    {
        if (Card.Location != CardLocation.Grave) return true;
        if (Util.GetBestEnemySpell() is { } best && best != removalTarget) return Choose(best);
        var spells = Enemy.GetSpells().FindAll(card => card != removalTarget);
        if (spells.Count > 0) AI.SelectCard(spells);
        return spells.Count > 0;
    }

    /// <summary>Activates if there is another LIGHT Fairy in the graveyard.</summary>
    private bool CherubFallenOffTheFontEffect()
    {
        if (IsNegated || !Bot.GetGraveyardMonsters().Exists(card => card != Card && IsLightFairy(card))) return false;
        return usedFallenCherub = true;
    }

    /// <summary>Activates if there is a target, and discards a card that works in the graveyard.</summary>
    private bool BadDreamOfHoovesEffect()
    {
        var targets = UnclaimedTargets();
        if (targets.Count == 0) return false;
        AI.SelectCard(
        [
            .. If(!spadeMilled, AngelWithASpade), .. If(!barrowMilled, AngelWithABarrow),
            AngelWithARake, AngelWithABroom, StrawBeast, WickerDragon, WetBlanket, CherubFallenOffTheFont, ChiefMourner,
        ]);
        AI.SelectNextCard(targets);
        return true;
    }
}
