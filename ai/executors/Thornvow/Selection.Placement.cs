using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Zones and positions.
public sealed partial class ThornvowExecutor
{
    private void SelectSTPlace() => AI.SelectPlace(SpellZones.Choose(Duel, Card, true, card10045474List));

    /// <summary>Chooses the zone of a card that is played from the hand, and agrees.</summary>
    private bool Play()
    {
        if (Card.Location != CardLocation.SpellZone) SelectSTPlace();
        return true;
    }

    private static int LowestBit(int mask) => mask & -mask;

    private int GetMyLinkedMMZMask() =>
        FaceupMonsters.Where(card => card.HasType(CardType.Link)).Aggregate(0, (mask, card) => mask | card.GetLinkedZones())
        & Zones.MainMonsterZones;

    /// <summary>The Bull leaves the extra monster zones free for what it summons. Any other choice made here serves the next prompt.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (cardId != FetterlessBull || player != 0 || location != CardLocation.MonsterZone)
        {
            SelectSTPlace();
            return 0;
        }
        var linked = available & GetMyLinkedMMZMask();
        var zone = LowestBit(linked != 0 ? linked : available) & Zones.MainMonsterZones;
        AI.SelectPlace(zone);
        return zone;
    }

    /// <summary>Thornvows face the opponent, and so does whatever they summon.</summary>
    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        var isThornvow = THORNVOW_SET.Contains(cardId)
            || (Card is { } current && (current.IsCode(THORNVOW_SET) || current.Name?.Contains("Thornvow", StringComparison.Ordinal) == true));
        if (positions.Count == 0 || !isThornvow) return base.OnSelectPosition(cardId, positions);
        var position = new[] { CardPosition.FaceUpAttack, CardPosition.Attack }.FirstOrDefault(positions.Contains, positions[0]);
        AI.SelectPosition(position);
        return position;
    }

    /// <summary>Traps and quick-play spells are set after the battle. Last Orders is meant for the graveyard.</summary>
    private bool SpellSetCheck()
    {
        if (Card.IsCode(ChandlersLastOrders) || IsBattleAhead) return false;
        if (!Card.HasType(CardType.Trap | CardType.QuickPlay) || (Card.IsCode(FetterlessAgainByMorning) && Bot.HasInSpellZone(Card.Id))) return false;
        AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
        return true;
    }

    /// <summary>Thornvows stand in attack position, and nothing stays face-down.</summary>
    private bool MonsterRepos()
    {
        if (!Card.IsCode(THORNVOW_SET)) return Card.IsFacedown() || DefaultMonsterRepos();
        if (Card.IsDefense()) AI.SelectPosition(CardPosition.Attack);
        return Card.IsDefense();
    }
}
