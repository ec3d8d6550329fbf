using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The main deck's Veilthorn monsters, and the Muster.
public sealed partial class VeilthornExecutor
{
    private static readonly int[] OutriderFirst = [VeilthornOutrider, VeilthornWolfhound, VeilthornBoyOnStilts, VeilthornGatepost, VeilthornEelWife];
    private static readonly int[] WolfhoundFirst = [VeilthornWolfhound, VeilthornOutrider, VeilthornGatepost, VeilthornEelWife, VeilthornBoyOnStilts];

    /// <summary>True if a monster of the hand can pay to summon itself, with the graveyard or a spare card. Monsters that cost nothing go first.</summary>
    private bool CanPayToSummonItself(int cardId)
    {
        if (Bot.HasInHand(MistOverTheMarches) && !playedMist) return false;
        var payable = Bot.Graveyard.FindAll(IsVeilthorn);
        if (payable.Count == 0) payable = SpareInHand(cardId);
        var hasFreeSummon = (Bot.HasInHand(VeilthornWolfhound) && !usedWolfhound) || (Bot.HasInHand(VeilthornOutrider)
            && !usedOutrider);
        if (payable.Count == 0 || (Bot.GetMonsterCount() == 0 && hasFreeSummon)) return false;
        summonCosts = payable;
        return true;
    }

    private List<ClientCard> SpareInHand(int cardId) => CardsIdToClientCards(
        Applying(
            (VeilthornGapInTheHedge, HasOpenGap || HoldsTwo(VeilthornGapInTheHedge)),
            (VeilthornMuster, usedMuster || HoldsTwo(VeilthornMuster)),
            (VeilthornWolfhound, usedWolfhound || summonedWolfhound || HoldsTwo(VeilthornWolfhound)),
            (VeilthornOutrider, usedOutrider || summonedOutrider || HoldsTwo(VeilthornOutrider)),
            (VeilthornGatepost, cardId != VeilthornGatepost || HoldsTwo(VeilthornGatepost)),
            (VeilthornBoyOnStilts, usedBoyOnField || HoldsTwo(VeilthornBoyOnStilts)),
            (VeilthornEelWife, cardId != VeilthornEelWife),
            (VeilthornHeadCount, true)),
        Bot.Hand, false);

    private bool HoldsTwo(int id) => Bot.Hand.GetCardCount(id) >= 2;

    private bool PaysToSummon() => IsInHand && IsOwnTurn && Duel.CurrentChain.Count == 0 && CanPayToSummonItself(Card.Id);

    /// <summary>
    /// Summons herself for a spare card. Discards from the opponent's deck while cards are banished, otherwise from the bot's if it is large.
    /// </summary>
    private bool VeilthornEelWifeEffect() => Card.Location switch
    {
        CardLocation.Grave => !WouldBeBanished() && Bot.Deck.Count > 10,
        CardLocation.MonsterZone => WouldBeBanished() ? Enemy.Deck.Count > 2 : Bot.Deck.Count > 10,
        _ => PaysToSummon() && (usedEelWife = true),
    };

    /// <summary>Summons the Gatepost if there is a spare card to pay with.</summary>
    private bool VeilthornGatepostEffect() => PaysToSummon() && (usedGatepost = true);

    /// <summary>Always searches for the spell that is missing, unless negated.</summary>
    private bool VeilthornOutriderEffect()
    {
        if (Card.IsDisabled()) return false;
        if (!IsEffect(1)) return true;
        usedOutrider = true;
        var wantsMuster = !Bot.HasInHand(VeilthornMuster) && (!usedMuster || HasGap);
        return wantsMuster ? ChooseIds(VeilthornMuster, VeilthornGapInTheHedge) : ChooseIds(VeilthornGapInTheHedge, VeilthornMuster);
    }

    /// <summary>Searches for a monster that can still be summoned this turn. Banishes a card, unless the Mist is already destroying one.</summary>
    private bool VeilthornWolfhoundEffect()
    {
        if (Card.IsDisabled()) return false;
        if (IsEffect(1))
        {
            usedWolfhound = true;
            return ChooseIds([.. WantedByWolfhound(), VeilthornOutrider, VeilthornBoyOnStilts]);
        }
        if (Duel.LastChainPlayer == 0 && Util.GetLastChainCard()?.IsCode(MistOverTheMarches) == true) return false;
        var targets = StrongestFirst(GetEnemyOnFields().Where(card => card.IsFaceup()));
        if (targets.Count > 0) AI.SelectCard(targets);
        return true;
    }

    private List<int> WantedByWolfhound()
    {
        var canSummonLevel7 = HasGap && !summoned;
        return Applying(
            (VeilthornBoyOnStilts, !canSummonLevel7 && !(usedBoyInHand && summoned)),
            (VeilthornOutrider, canSummonLevel7),
            (VeilthornEelWife, true),
            (VeilthornGatepost, true)).FindAll(IsWantedFromDeck);
    }

    /// <summary>Summons the Boy from the hand whenever possible.</summary>
    private bool VeilthornBoyOnStiltsEffectInHand() => IsInHand && (usedBoyInHand = canOnlySummonXyz = true);

    /// <summary>On the field the Boy banishes a card that has an effect when banished.</summary>
    private bool VeilthornBoyOnStiltsEffectOnField()
    {
        if (IsInHand) return false;
        usedBoyOnField = true;
        return ChooseIds(ToBanishFromDeck());
    }

    private int[] ToBanishFromDeck()
    {
        if (IsInDeck(VeilthornHeadCount) && FaceupMonsters.Exists(card => IsVeilthorn(card) && card.HasType(CardType.Xyz) && card.HasXyzMaterial()))
            return [VeilthornHeadCount];
        if (HasGap)
        {
            var needsOutrider = !usedOutrider && IsOutOfReach(VeilthornOutrider);
            if (needsOutrider && IsWantedFromDeck(VeilthornMuster)) return [VeilthornOutrider];
            return needsOutrider || (!usedWolfhound && IsOutOfReach(VeilthornWolfhound)) ? [VeilthornWolfhound] : WolfhoundFirst;
        }
        var swiftNeedsMonster = Bot.HasInHand(SwiftFromTheFarSide) && !Bot.Banished.Exists(card => card.IsMonster()) && Bot.HasInExtra(VoltwyrmThunderhead);
        var musterWouldRecover = !usedMusterWhenBanished && IsInDeck(VeilthornMuster)
            && Bot.Banished.Exists(card => card.IsFaceup() && IsVeilthorn(card) && !card.IsCode(VeilthornMuster));
        return !swiftNeedsMonster && musterWouldRecover ? [VeilthornMuster, .. WolfhoundFirst] : WolfhoundFirst;

        bool IsOutOfReach(int id) => !Bot.HasInGraveyardOrInBanished(id) && IsInDeck(id);
    }

    private List<int> GetCardsToSearch() =>
        [.. new[] { VeilthornOutrider, VeilthornWolfhound, VeilthornBoyOnStilts, VeilthornEelWife, VeilthornGatepost }.Where(IsWanted)];

    /// <summary>Activates the Muster once the link combination is done.</summary>
    private bool VeilthornMusterEffectAfterLinks() => !inLinkCombo && VeilthornMusterEffect();

    /// <summary>Always activates: summons or returns a monster whose effect is unused.</summary>
    private bool VeilthornMusterEffect()
    {
        if (Card.Location == CardLocation.Removed)
        {
            usedMusterWhenBanished = true;
            var lostXyz = new[] { VeilthornReeve, VeilthornThicket }.Where(id => !Bot.HasInExtra(id));
            return ChooseIds([.. GetCardsToSearch(), .. lostXyz, VeilthornHeadCount, .. OutriderFirst]);
        }
        AI.SelectCard(VeilthornWolfhound);
        AI.SelectNextCard(GetCardsToSearch().Concat(OutriderFirst).ToList());
        usedMuster = canOnlySummonXyz = true;
        return Place();
    }

    /// <summary>Summons a level 7 monster if the Gap makes tributes unnecessary.</summary>
    private bool Level7Summon()
    {
        if (!HasOpenGap || MainZoneCount > 4) return false;
        summoned = true;
        return RecordedSpSummon();
    }

    private bool RecordedSpSummon()
    {
        summonedWolfhound |= Card.IsCode(VeilthornWolfhound);
        summonedOutrider |= Card.IsCode(VeilthornOutrider);
        return true;
    }

    /// <summary>Summons the Boy if his effect on the field is unused.</summary>
    private bool VeilthornBoyOnStiltsSummon() => !usedBoyOnField && (summoned = true);

    /// <summary>Summons the Wolfhound before the Outrider if both spells are at hand already.</summary>
    private bool VeilthornWolfhoundSpSummon() => HasGap && Bot.HasInHandOrInSpellZone(VeilthornMuster) && RecordedSpSummon();

    /// <summary>Changes battle positions, except those of the defenders.</summary>
    private bool MonsterRepos() => !Card.IsCode(VeilthornGatepost) && !(Card.IsCode(VeilthornThicket) && Card.Attack < 2000) && DefaultMonsterRepos();
}
