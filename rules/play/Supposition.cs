using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Puts cards where a cost or the first half of an effect would bring them, while scripts are asked what would be possible then. No message is sent, no effect
/// reacts, and everything is put back.
/// </summary>
internal sealed class Supposition(ManagedDuel duel)
{
    private readonly Stack<(Card Card, CardPlace Place, Card? Holder)> moved = new();

    /// <summary>How many cards lie elsewhere than they really do.</summary>
    public int Depth => moved.Count;

    public void Send(Card card, CardLocation to)
    {
        if (card.Location == 0) return;
        while (card.Materials.Count > 0) Send(card.Materials[^1], CardLocation.Grave);
        var zones = to == CardLocation.MonsterZone ? duel.Summons.ZonesForSpecial(card, card.Controller) : 0;
        moved.Push((card, new CardPlace(card.Controller, card.Location, card.Sequence, card.Position), card.Holder));
        if (to == CardLocation.MonsterZone) PutInFirst(zones, card);
        else PutOnPile(card, to);
    }

    private void PutInFirst(int zones, Card card)
    {
        duel.Table.Lift(card);
        if (zones == 0) return;
        duel.Table.PutInZone(card, card.Controller, CardLocation.MonsterZone, BitOperations.TrailingZeroCount(zones));
        card.Position = CardPosition.FaceUpAttack;
    }

    private void PutOnPile(Card card, CardLocation to)
    {
        var usual = to is CardLocation.Grave or CardLocation.Removed ? CardPosition.FaceUpAttack : CardPosition.FaceDownDefence;
        (to, var position) = duel.Do.DestinationOf(card, to, usual);
        duel.Table.Lift(card);
        if (to == 0) return;
        duel.Table.PutOnPile(card, card.Owner, to);
        card.Position = position;
    }

    /// <summary>Puts cards back, the last first, until only so many are left.</summary>
    public void UndoTo(int depth)
    {
        while (moved.Count > depth)
        {
            var (card, place, holder) = moved.Pop();
            duel.Table.Lift(card);
            duel.Table.PutBack(card, place, holder);
        }
    }
}
