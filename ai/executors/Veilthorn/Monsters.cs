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
    private bool ActivateLimit(int cardId)
    {
        if (Bot.HasInHand(MistOverTheMarches) && !activatePreMistOverTheMarches2) return false;
        var payable = Bot.Graveyard.FindAll(IsVeilthorn);
        if (payable.Count == 0) payable = SpareInHand(cardId);
        var hasFreeSummon = (Bot.HasInHand(VeilthornWolfhound) && !activateVeilthornWolfhound1) || (Bot.HasInHand(VeilthornOutrider)
            && !activateVeilthornOutrider1);
        if (payable.Count == 0 || (Bot.GetMonsterCount() == 0 && hasFreeSummon)) return false;
        select_Cards = payable;
        return true;
    }

    private List<ClientCard> SpareInHand(int cardId) => CardsIdToClientCards(
        Applying(
            (VeilthornGapInTheHedge, HasOpenGap || HoldsTwo(VeilthornGapInTheHedge)),
            (VeilthornMuster, activeVeilthornMuster1 || HoldsTwo(VeilthornMuster)),
            (VeilthornWolfhound, activateVeilthornWolfhound1 || summonVeilthornWolfhound || HoldsTwo(VeilthornWolfhound)),
            (VeilthornOutrider, activateVeilthornOutrider1 || summonVeilthornOutrider || HoldsTwo(VeilthornOutrider)),
            (VeilthornGatepost, cardId != VeilthornGatepost || HoldsTwo(VeilthornGatepost)),
            (VeilthornBoyOnStilts, activateVeilthornBoyOnStilts2 || HoldsTwo(VeilthornBoyOnStilts)),
            (VeilthornEelWife, cardId != VeilthornEelWife),
            (VeilthornHeadCount, true)),
        Bot.Hand, false);

    private bool HoldsTwo(int id) => Bot.Hand.GetCardCount(id) >= 2;

    private bool PaysToSummon() => IsInHand && IsOwnTurn && Duel.CurrentChain.Count == 0 && ActivateLimit(Card.Id);

    /// <summary>
    /// Summons herself for a spare card. Discards from the opponent's deck while cards are banished, otherwise from the bot's if it is large.
    /// </summary>
    private bool VeilthornEelWifeEffect() => Card.Location switch
    {
        CardLocation.Grave => !isEffectByRemove() && Bot.Deck.Count > 10,
        CardLocation.MonsterZone => isEffectByRemove() ? Enemy.Deck.Count > 2 : Bot.Deck.Count > 10,
        _ => PaysToSummon() && (activateVeilthornEelWife1 = true),
    };

    /// <summary>Summons the Gatepost if there is a spare card to pay with.</summary>
    private bool VeilthornGatepostEffect() => PaysToSummon() && (activateVeilthornGatepost1 = true);

    /// <summary>Always searches for the spell that is missing, unless negated.</summary>
    private bool VeilthornOutriderEffect()
    {
        if (Card.IsDisabled()) return false;
        if (!IsEffect(1)) return true;
        activateVeilthornOutrider1 = true;
        var wantsMuster = !Bot.HasInHand(VeilthornMuster) && (!activeVeilthornMuster1 || HasGap);
        return wantsMuster ? ChooseIds(VeilthornMuster, VeilthornGapInTheHedge) : ChooseIds(VeilthornGapInTheHedge, VeilthornMuster);
    }

    /// <summary>Searches for a monster that can still be summoned this turn. Banishes a card, unless the Mist is already destroying one.</summary>
    private bool VeilthornWolfhoundEffect()
    {
        if (Card.IsDisabled()) return false;
        if (IsEffect(1))
        {
            activateVeilthornWolfhound1 = true;
            return ChooseIds([.. WantedByWolfhound(), VeilthornOutrider, VeilthornBoyOnStilts]);
        }
        if (Duel.LastChainPlayer == 0 && Util.GetLastChainCard()?.IsCode(MistOverTheMarches) == true) return false;
        var targets = StrongestFirst(GetEnemyOnFields().Where(card => card.IsFaceup()));
        if (targets.Count > 0) AI.SelectCard(targets);
        return true;
    }

    private List<int> WantedByWolfhound()
    {
        var canSummonLevel7 = HasGap && !isSummoned;
        return Applying(
            (VeilthornBoyOnStilts, !canSummonLevel7 && !(activateVeilthornBoyOnStilts1 && isSummoned)),
            (VeilthornOutrider, canSummonLevel7),
            (VeilthornEelWife, true),
            (VeilthornGatepost, true)).FindAll(IsWantedFromDeck);
    }

    /// <summary>Summons the Boy from the hand whenever possible.</summary>
    private bool VeilthornBoyOnStiltsEffect() => IsInHand && (activateVeilthornBoyOnStilts1 = onlyXyzSummon = true);

    /// <summary>On the field the Boy banishes a card that has an effect when banished.</summary>
    private bool VeilthornBoyOnStiltsEffect2()
    {
        if (IsInHand) return false;
        activateVeilthornBoyOnStilts2 = true;
        return ChooseIds(ToBanishFromDeck());
    }

    private int[] ToBanishFromDeck()
    {
        if (IsInDeck(VeilthornHeadCount) && FaceupMonsters.Exists(card => IsVeilthorn(card) && card.HasType(CardType.Xyz) && card.HasXyzMaterial()))
            return [VeilthornHeadCount];
        if (HasGap)
        {
            var needsOutrider = !activateVeilthornOutrider1 && IsOutOfReach(VeilthornOutrider);
            if (needsOutrider && IsWantedFromDeck(VeilthornMuster)) return [VeilthornOutrider];
            return needsOutrider || (!activateVeilthornWolfhound1 && IsOutOfReach(VeilthornWolfhound)) ? [VeilthornWolfhound] : WolfhoundFirst;
        }
        var swiftNeedsMonster = Bot.HasInHand(SwiftFromTheFarSide) && !Bot.Banished.Exists(card => card.IsMonster()) && Bot.HasInExtra(VoltwyrmThunderhead);
        var musterWouldRecover = !activeVeilthornMuster2 && IsInDeck(VeilthornMuster)
            && Bot.Banished.Exists(card => card.IsFaceup() && IsVeilthorn(card) && !card.IsCode(VeilthornMuster));
        return !swiftNeedsMonster && musterWouldRecover ? [VeilthornMuster, .. WolfhoundFirst] : WolfhoundFirst;

        bool IsOutOfReach(int id) => !Bot.HasInGraveyardOrInBanished(id) && IsInDeck(id);
    }

    private List<int> DefaultAddCardId() =>
        [.. new[] { VeilthornOutrider, VeilthornWolfhound, VeilthornBoyOnStilts, VeilthornEelWife, VeilthornGatepost }.Where(IsWanted)];

    /// <summary>Activates the Muster once the link combination is done.</summary>
    private bool VeilthornMusterEffect() => !link_mode && VeilthornMusterEffect2();

    /// <summary>Always activates: summons or returns a monster whose effect is unused.</summary>
    private bool VeilthornMusterEffect2()
    {
        if (Card.Location == CardLocation.Removed)
        {
            activeVeilthornMuster2 = true;
            var lostXyz = new[] { VeilthornReeve, VeilthornThicket }.Where(id => !Bot.HasInExtra(id));
            return ChooseIds([.. DefaultAddCardId(), .. lostXyz, VeilthornHeadCount, .. OutriderFirst]);
        }
        AI.SelectCard(VeilthornWolfhound);
        AI.SelectNextCard(DefaultAddCardId().Concat(OutriderFirst).ToList());
        activeVeilthornMuster1 = onlyXyzSummon = true;
        return Place();
    }

    /// <summary>Summons a level 7 monster if the Gap makes tributes unnecessary.</summary>
    private bool DefaultSummon()
    {
        if (!HasOpenGap || MainZoneCount > 4) return false;
        isSummoned = true;
        return NoteSpSummon();
    }

    private bool NoteSpSummon()
    {
        summonVeilthornWolfhound |= Card.IsCode(VeilthornWolfhound);
        summonVeilthornOutrider |= Card.IsCode(VeilthornOutrider);
        return true;
    }

    /// <summary>Summons the Boy if his effect on the field is unused.</summary>
    private bool VeilthornBoyOnStiltsSummon() => !activateVeilthornBoyOnStilts2 && (isSummoned = true);

    /// <summary>Summons the Wolfhound before the Outrider if both spells are at hand already.</summary>
    private bool VeilthornWolfhoundSpSummon() => HasGap && Bot.HasInHandOrInSpellZone(VeilthornMuster) && NoteSpSummon();

    /// <summary>Changes battle positions, except those of the defenders.</summary>
    private bool DefaultRepos() => !Card.IsCode(VeilthornGatepost) && !(Card.IsCode(VeilthornThicket) && Card.Attack < 2000) && DefaultMonsterRepos();
}
