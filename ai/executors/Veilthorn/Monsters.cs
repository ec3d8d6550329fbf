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
        if (Bot.HasInHand(MistOverTheMarches) && !activate_pre_Card71832012_2) return false;
        var payable = Bot.Graveyard.FindAll(IsVeilthorn);
        if (payable.Count == 0) payable = SpareInHand(cardId);
        var hasFreeSummon = (Bot.HasInHand(VeilthornWolfhound) && !activate_Card32909498_1) || (Bot.HasInHand(VeilthornOutrider) && !activate_Card68304193_1);
        if (payable.Count == 0 || (Bot.GetMonsterCount() == 0 && hasFreeSummon)) return false;
        select_Cards = payable;
        return true;
    }

    private List<ClientCard> SpareInHand(int cardId) => CardsIdToClientCards(
        Applying(
            (VeilthornGapInTheHedge, HasOpenGap || HoldsTwo(VeilthornGapInTheHedge)),
            (VeilthornMuster, active_Card34447918_1 || HoldsTwo(VeilthornMuster)),
            (VeilthornWolfhound, activate_Card32909498_1 || summon_Card32909498 || HoldsTwo(VeilthornWolfhound)),
            (VeilthornOutrider, activate_Card68304193_1 || summon_Card68304193 || HoldsTwo(VeilthornOutrider)),
            (VeilthornGatepost, cardId != VeilthornGatepost || HoldsTwo(VeilthornGatepost)),
            (VeilthornBoyOnStilts, activate_Card31149212_2 || HoldsTwo(VeilthornBoyOnStilts)),
            (VeilthornEelWife, cardId != VeilthornEelWife),
            (VeilthornHeadCount, true)),
        Bot.Hand, false);

    private bool HoldsTwo(int id) => Bot.Hand.GetCardCount(id) >= 2;

    private bool PaysToSummon() => IsInHand && IsOwnTurn && Duel.CurrentChain.Count == 0 && ActivateLimit(Card.Id);

    /// <summary>
    /// Summons herself for a spare card. Discards from the opponent's deck while cards are banished, otherwise from the bot's if it is large.
    /// </summary>
    private bool Card4928565Effect() => Card.Location switch
    {
        CardLocation.Grave => !isEffectByRemove() && Bot.Deck.Count > 10,
        CardLocation.MonsterZone => isEffectByRemove() ? Enemy.Deck.Count > 2 : Bot.Deck.Count > 10,
        _ => PaysToSummon() && (activate_Card4928565_1 = true),
    };

    /// <summary>Summons the Gatepost if there is a spare card to pay with.</summary>
    private bool Card78534861Effect() => PaysToSummon() && (activate_Card78534861_1 = true);

    /// <summary>Always searches for the spell that is missing, unless negated.</summary>
    private bool Card68304193Effect()
    {
        if (Card.IsDisabled()) return false;
        if (!IsEffect(1)) return true;
        activate_Card68304193_1 = true;
        var wantsMuster = !Bot.HasInHand(VeilthornMuster) && (!active_Card34447918_1 || HasGap);
        return wantsMuster ? ChooseIds(VeilthornMuster, VeilthornGapInTheHedge) : ChooseIds(VeilthornGapInTheHedge, VeilthornMuster);
    }

    /// <summary>Searches for a monster that can still be summoned this turn. Banishes a card, unless the Mist is already destroying one.</summary>
    private bool Card32909498Effect()
    {
        if (Card.IsDisabled()) return false;
        if (IsEffect(1))
        {
            activate_Card32909498_1 = true;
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
            (VeilthornBoyOnStilts, !canSummonLevel7 && !(activate_Card31149212_1 && isSummoned)),
            (VeilthornOutrider, canSummonLevel7),
            (VeilthornEelWife, true),
            (VeilthornGatepost, true)).FindAll(IsWantedFromDeck);
    }

    /// <summary>Summons the Boy from the hand whenever possible.</summary>
    private bool Card31149212Effect() => IsInHand && (activate_Card31149212_1 = onlyXyzSummon = true);

    /// <summary>On the field the Boy banishes a card that has an effect when banished.</summary>
    private bool Card31149212Effect_2()
    {
        if (IsInHand) return false;
        activate_Card31149212_2 = true;
        return ChooseIds(ToBanishFromDeck());
    }

    private int[] ToBanishFromDeck()
    {
        if (IsInDeck(VeilthornHeadCount) && FaceupMonsters.Exists(card => IsVeilthorn(card) && card.HasType(CardType.Xyz) && card.HasXyzMaterial()))
            return [VeilthornHeadCount];
        if (HasGap)
        {
            var needsOutrider = !activate_Card68304193_1 && IsOutOfReach(VeilthornOutrider);
            if (needsOutrider && IsWantedFromDeck(VeilthornMuster)) return [VeilthornOutrider];
            return needsOutrider || (!activate_Card32909498_1 && IsOutOfReach(VeilthornWolfhound)) ? [VeilthornWolfhound] : WolfhoundFirst;
        }
        var swiftNeedsMonster = Bot.HasInHand(SwiftFromTheFarSide) && !Bot.Banished.Exists(card => card.IsMonster()) && Bot.HasInExtra(VoltwyrmThunderhead);
        var musterWouldRecover = !active_Card34447918_2 && IsInDeck(VeilthornMuster)
            && Bot.Banished.Exists(card => card.IsFaceup() && IsVeilthorn(card) && !card.IsCode(VeilthornMuster));
        return !swiftNeedsMonster && musterWouldRecover ? [VeilthornMuster, .. WolfhoundFirst] : WolfhoundFirst;

        bool IsOutOfReach(int id) => !Bot.HasInGraveyardOrInBanished(id) && IsInDeck(id);
    }

    private List<int> DefaultAddCardId() =>
        [.. new[] { VeilthornOutrider, VeilthornWolfhound, VeilthornBoyOnStilts, VeilthornEelWife, VeilthornGatepost }.Where(IsWanted)];

    /// <summary>Activates the Muster once the link combination is done.</summary>
    private bool Card34447918Effect() => !link_mode && Card34447918Effect_2();

    /// <summary>Always activates: summons or returns a monster whose effect is unused.</summary>
    private bool Card34447918Effect_2()
    {
        if (Card.Location == CardLocation.Removed)
        {
            active_Card34447918_2 = true;
            var lostXyz = new[] { VeilthornReeve, VeilthornThicket }.Where(id => !Bot.HasInExtra(id));
            return ChooseIds([.. DefaultAddCardId(), .. lostXyz, VeilthornHeadCount, .. OutriderFirst]);
        }
        AI.SelectCard(VeilthornWolfhound);
        AI.SelectNextCard(DefaultAddCardId().Concat(OutriderFirst).ToList());
        active_Card34447918_1 = onlyXyzSummon = true;
        return Place();
    }

    /// <summary>Summons a level 7 monster if the Gap makes tributes unnecessary.</summary>
    private bool DefaultSummon()
    {
        if (!HasOpenGap || MainZoneCount > 4) return false;
        isSummoned = true;
        return NoteSummon();
    }

    private bool NoteSummon()
    {
        summon_Card32909498 |= Card.IsCode(VeilthornWolfhound);
        summon_Card68304193 |= Card.IsCode(VeilthornOutrider);
        return true;
    }

    /// <summary>Summons the Boy if his effect on the field is unused.</summary>
    private bool Card31149212Summon() => !activate_Card31149212_2 && (isSummoned = true);

    /// <summary>Summons the Wolfhound before the Outrider if both spells are at hand already.</summary>
    private bool Card32909498Summon() => HasGap && Bot.HasInHandOrInSpellZone(VeilthornMuster) && NoteSummon();

    /// <summary>Changes battle positions, except those of the defenders.</summary>
    private bool DefaultRepos() => !Card.IsCode(VeilthornGatepost) && !(Card.IsCode(VeilthornThicket) && Card.Attack < 2000) && DefaultMonsterRepos();
}
