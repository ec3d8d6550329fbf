using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Zones and positions.
public sealed partial class ThornvowExecutor
{
    private void SelectSpellZone() => AI.SelectPlace(SpellZones.Choose(Duel, Card, true, negatedColumns));

    /// <summary>Chooses the zone of a card that is activated from the hand. Always true.</summary>
    private bool Play()
    {
        if (Card.Location != CardLocation.SpellZone) SelectSpellZone();
        return true;
    }

    private static int LowestBit(int mask) => mask & -mask;

    private int GetLinkedMainZones() =>
        FaceupMonsters.Where(card => card.HasType(CardType.Link)).Aggregate(0, (mask, card) => mask | card.GetLinkedZones())
        & Zones.MainMonsterZones;

    /// <summary>Keeps the extra monster zones free for what the Bull summons. For other cards, only pre-loads a zone for the next prompt.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (cardId != FetterlessBull || player != 0 || location != CardLocation.MonsterZone)
        {
            SelectSpellZone();
            return 0;
        }
        var linked = available & GetLinkedMainZones();
        var zone = LowestBit(linked != 0 ? linked : available) & Zones.MainMonsterZones;
        AI.SelectPlace(zone);
        return zone;
    }

    /// <summary>Summons Thornvow monsters, and whatever they summon, in attack position.</summary>
    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        var isThornvow = Thornvows.Contains(cardId)
            || (Card is { } current && (current.IsCode(Thornvows) || current.Name?.Contains("Thornvow", StringComparison.Ordinal) == true));
        if (positions.Count == 0 || !isThornvow) return base.OnSelectPosition(cardId, positions);
        var position = new[] { CardPosition.FaceUpAttack, CardPosition.Attack }.FirstOrDefault(positions.Contains, positions[0]);
        AI.SelectPosition(position);
        return position;
    }

    /// <summary>Sets traps and quick-play spells after the battle. Last Orders is kept, since it works from the graveyard.</summary>
    private bool SpellSet()
    {
        if (Card.IsCode(ChandlersLastOrders) || IsBattleAhead) return false;
        if (!Card.HasType(CardType.Trap | CardType.QuickPlay) || (Card.IsCode(FetterlessAgainByMorning) && Bot.HasInSpellZone(Card.Id))) return false;
        AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
        return true;
    }

    /// <summary>Turns Thornvow monsters to attack position, and flips all face-down ones.</summary>
    private bool MonsterRepos()
    {
        if (!Card.IsCode(Thornvows)) return Card.IsFacedown() || DefaultMonsterRepos();
        if (Card.IsDefense()) AI.SelectPosition(CardPosition.Attack);
        return Card.IsDefense();
    }
}
