using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>Checks a duel of the managed engine for cards that are lost, doubled or wrongly linked. For tests and tools.</summary>
public sealed class TableAudit(IRulesDuel audited)
{
    private static readonly CardLocation[] Piles = [CardLocation.Deck, CardLocation.Hand, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra];

    private readonly ManagedDuel duel = (ManagedDuel)audited;
    private readonly HashSet<Card> seen = [];
    private string? fault;

    /// <summary>The first fault, or null. While a summon is under way, material may lie under a card that is not on the field yet.</summary>
    public string? FindFault(bool isIdle = false)
    {
        fault = null;
        seen.Clear();
        for (var player = 0; player < 2; player++) CheckSide(player);
        foreach (var card in duel.AllCards)
        {
            if (!seen.Contains(card) && !card.Printed.Is(CardType.Token)) fault ??= $"card {card.Code} is lost";
            if (isIdle && card.Materials.Count > 0 && !card.IsOnField) fault ??= $"card {card.Code} keeps material in {card.Location}";
            if (isIdle) CheckSpell(card);
            CheckEquipment(card);
        }
        return fault;
    }

    /// <summary>Only scales, equipment and cards whose own effect keeps them there lie open among the spells and traps, and what was laid out so.</summary>
    private static bool StaysForNothing(Card card)
    {
        if (card.IsScale || card.EquippedTo is not null || card.Moves == 0) return false;
        return card.Printed.Is(CardType.Equip)
            || (!card.Printed.Is(CardType.Continuous | CardType.Field) && !card.Effects.Exists(effect => effect.CardStays));
    }

    private void CheckSide(int player)
    {
        var side = duel.Table[player];
        foreach (var location in Piles)
            for (var i = 0; i < side.Pile(location).Count; i++) CheckPlace(side.Pile(location)[i], player, location, i);
        for (var i = 0; i < side.Monsters.Length; i++) CheckPlace(side.Monsters[i], player, CardLocation.MonsterZone, i);
        for (var i = 0; i < side.Spells.Length; i++) CheckPlace(side.Spells[i], player, CardLocation.SpellZone, i);
        if (side.Partner is not { } partner) return;
        foreach (var card in partner.Deck.Concat(partner.Hand).Concat(partner.Extra)) Count(card);
    }

    private void CheckPlace(Card? card, int player, CardLocation location, int sequence)
    {
        if (card is null) return;
        Count(card);
        if ((card.Controller, card.Location, card.Sequence) != (player, location, sequence))
            fault ??= $"card {card.Code} lies in {location} {sequence} of player {player}, but says {card.Location} {card.Sequence} of {card.Controller}";
        foreach (var material in card.Materials)
        {
            Count(material);
            if (material.Holder != card) fault ??= $"card {material.Code} lies under {card.Code} and does not know it";
        }
    }

    /// <summary>Between chains, no activation is still to resolve, and nothing stays that has nothing to stay for.</summary>
    private void CheckSpell(Card card)
    {
        if (!card.IsIn(CardLocation.SpellZone) || card.IsFaceDown) return;
        if (StaysForNothing(card)) fault ??= $"card {card.Code} lies open in {card.Location} {card.Sequence} and has nothing to stay for";
        if (card.Has(CardStatus.BeingPlayed)) fault ??= $"card {card.Code} was never played to its end";
    }

    private void CheckEquipment(Card card)
    {
        if (card.EquippedTo is not { } bearer) return;
        if (!card.IsIn(CardLocation.SpellZone) || !bearer.IsIn(CardLocation.MonsterZone) || !bearer.Equipment.Contains(card))
            fault ??= $"card {card.Code} in {card.Location} is equipped to {bearer.Code} in {bearer.Location}";
    }

    private void Count(Card card)
    {
        if (!seen.Add(card)) fault ??= $"card {card.Code} lies in two places";
    }
}
