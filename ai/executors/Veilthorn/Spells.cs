using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells, traps, and the monsters that answer from the hand.
public sealed partial class VeilthornExecutor
{
    private static readonly int[] WorthDeclaring =
    [
        StoneThatFellOnTheFair, WrenBehindTheChimney, MothAtTheWindow, SwiftFromTheFarSide, AFingerOnTheLips, StruckFromTheParishBook, AskTheWayToTheFair,
        PawningTheBestSpoons, VeilthornMuster, VeilthornOutrider, VeilthornWolfhound, VeilthornGapInTheHedge,
    ];

    private bool IsOutnumbered => Bot.GetMonsterCount() < Enemy.GetMonsterCount();

    /// <summary>True if the card itself is being activated, and not an effect that it has on the field.</summary>
    private bool IsBeingPlayed() => IsInHand || (!Card.IsFaceup() && Card.Location is CardLocation.SpellZone or CardLocation.FieldZone);

    /// <summary>Activates the Gap, unless one is on the field already.</summary>
    private bool PlayVeilthornGapInTheHedge() => IsBeingPlayed() && !HasOpenGap && Place();

    /// <summary>Uses the Gap's effect once the link combination is done.</summary>
    private bool VeilthornGapInTheHedgeEffectAfterLinks() => !inLinkCombo && VeilthornGapInTheHedgeEffect();

    /// <summary>Always uses the Gap's effect: summons a monster whose own effect is unused.</summary>
    private bool VeilthornGapInTheHedgeEffect() => !IsBeingPlayed() && ChooseIds(
    [
        .. Applying(
            (VeilthornMuster, !usedOutrider && !usedMuster && (Bot.HasInHand(VeilthornMuster) || IsInDeck(VeilthornMuster))),
            (VeilthornWolfhound, !usedWolfhound),
            (VeilthornOutrider, !usedOutrider),
            (VeilthornBoyOnStilts, !usedBoyOnField)),
        VeilthornWolfhound, VeilthornOutrider, VeilthornEelWife, VeilthornGatepost, VeilthornBoyOnStilts,
    ]);

    /// <summary>Always activates the Mist from the hand. Destroys a card only in later turns.</summary>
    private bool MistOverTheMarchesEffect()
    {
        if (IsBeingPlayed()) return playedMist = true;
        return !playedMist && !isMistSearching && GetEnemyOnFields().Exists(card => !card.IsShouldNotBeTarget());
    }

    /// <summary>Activates if the opponent loses more by it. Always activates when banished.</summary>
    private bool VeilthornHeadCountEffect()
    {
        if (Card.Location == CardLocation.SpellZone) return Enemy.GetMonsterCount() > 0 && (Bot.GetMonsterCount() < 2 || IsOutnumbered);
        if (Card.Location != CardLocation.Removed) return false;
        AI.SelectCard(VeilthornThicket);
        AI.SelectNextCard(VeilthornOutrider, VeilthornWolfhound, VeilthornEelWife, VeilthornGatepost);
        return true;
    }

    /// <summary>Summons the Swift on an empty field, or if it can become the Thunderhead this turn.</summary>
    private bool SwiftFromTheFarSideEffect() => IsInHand && (Bot.GetMonsterCount() == 0 || (!canOnlySummonXyz && Bot.HasInExtra(VoltwyrmThunderhead)));

    /// <summary>Always searches for the field spell.</summary>
    private bool AskTheWayToTheFairEffect() => Place();

    /// <summary>Activates if some cards are left in the extra deck.</summary>
    private bool PawningTheBestSpoonsEffect() =>
        Bot.ExtraDeck.Count > 3 && Place()
        && ChooseIds([.. WantedFromPawning(), WeHaveOneOfThoseAtHome, StruckFromTheParishBook, StoneThatFellOnTheFair, AFingerOnTheLips]);

    private List<int> WantedFromPawning()
    {
        var lacksMist = !Bot.HasInHandOrInSpellZone(MistOverTheMarches);
        return Applying(
            (MistOverTheMarches, lacksMist),
            (AskTheWayToTheFair, lacksMist && IsInDeck(MistOverTheMarches)),
            (VeilthornOutrider, IsWanted(VeilthornOutrider)),
            (VeilthornWolfhound, IsWanted(VeilthornWolfhound)),
            (VeilthornMuster, IsWanted(VeilthornMuster)),
            (VeilthornBoyOnStilts, IsWanted(VeilthornBoyOnStilts)),
            (VeilthornGapInTheHedge, !HasGap),
            (VeilthornGatepost, IsWanted(VeilthornGatepost)),
            (VeilthornEelWife, IsWanted(VeilthornEelWife)),
            (SwiftFromTheFarSide, Bot.HasInExtra(VoltwyrmThunderhead) && Bot.Banished.Exists(card => card.IsFaceup() && card.IsMonster())),
            (MothAtTheWindow, IsWanted(MothAtTheWindow)),
            (WrenBehindTheChimney, IsWanted(WrenBehindTheChimney)));
    }

    private bool HasCopyOfLastLink(ClientCard last, int id)
    {
        if (!last.IsCode(id) || !IsInDeck(id)) return false;
        AI.SelectAnnounceID(id);
        return true;
    }

    /// <summary>Activates if the bot's deck holds a copy of the card that the opponent has activated.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect() =>
        Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { } last && WorthDeclaring.Any(id => HasCopyOfLastLink(last, id)) && Place();

    /// <summary>Answers the effect of an enemy monster if it, or a copy of it, is in the graveyard.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (Util.GetLastChainCard() is not { } last || Duel.LastChainPlayer == 0) return false;
        Place();
        var targets = last.Location == CardLocation.Grave ? [last] : Enemy.GetGraveyardMonsters().FindAll(card => card.Id == last.Id);
        if (!last.IsMonster() || targets.Count == 0) return false;
        AI.SelectCard(targets);
        return isStriking = true;
    }

    /// <summary>Negates a monster; once set, also for a card in its column or before its own removal.</summary>
    private bool AFingerOnTheLipsEffect() => ColumnNegation.Target(Util, Card) is { } target && Place() && Choose(target);

    /// <summary>Activates if the opponent has more to lose, unless a Reeve wins the battles for the bot.</summary>
    private bool StoneThatFellOnTheFairEffect() =>
        !(HasActive(VeilthornReeve) && Util.GetBestAttack(Bot) > Util.GetBestAttack(Enemy)) && (Bot.GetMonsterCount() == 0 || IsOutnumbered);

    /// <summary>Activates the Sexton, unless his effect already lasts.</summary>
    private bool SextonOnStrikeEffect()
    {
        if (isSextonWorking) return false;
        (sextonTurns, isSextonWorking) = (0, true);
        return true;
    }

    /// <summary>Sets every trap and quick-play spell.</summary>
    private bool SpellSet() => Card.HasType(CardType.QuickPlay | CardType.Trap);
}
