using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>One thing more in a written duel. It happens to a card on an occasion (0 is the first), as if another link had answered.</summary>
internal sealed record Interruption(int Occasion, Deed Deed, int Card)
{
    public async Step Carry(ManagedDuel duel, Cause cause)
    {
        var card = duel.AllCards[Card];
        if (Deed is Deed.Replace or Deed.Turn or Deed.Borrow or Deed.Equip && !card.IsIn(CardLocation.MonsterZone)) return;
        using var one = duel.Groups.Rent(card);
        switch (Deed)
        {
            case Deed.Destroy: await duel.Do.Destroy(one, cause); break;
            case Deed.Banish: duel.Do.Banish(one, cause); break;
            case Deed.Return: duel.Do.SendToHand(one, cause); break;
            case Deed.Turn: duel.Do.ChangePosition(card, CardPosition.FaceDownDefence, cause); break;
            case Deed.Borrow: await duel.Do.TakeControl(card, 1 - card.Controller, cause); break;
            case Deed.Negate: card.Set(CardStatus.Disabled); break;
            case Deed.Equip:
                if (duel.AllCards.FirstOrDefault(CanWear) is { } bearer) await duel.Summons.Equip(card, bearer, cause);
                break;
            case Deed.Replace:
                var player = card.Controller;
                duel.Do.Banish(one, cause);
                await duel.Summons.Special(card, player, CardPosition.FaceUpAttack, cause);
                break;
        }
        await duel.Tidy();

        bool CanWear(Card other) => // not what the link is about: equipment goes with its bearer
            other != card && other.IsIn(CardLocation.MonsterZone) && other.IsFaceUp && duel.Chain.Solving?.Targets.Contains(other) != true;
    }
}

internal enum Deed
{
    /// <summary>An answer that does nothing. It comes first.</summary>
    Nothing,

    Destroy,
    Banish,
    Return,

    /// <summary>It leaves the field and comes back.</summary>
    Replace,

    /// <summary>It is turned face-down.</summary>
    Turn,

    Borrow,
    Negate,

    /// <summary>It becomes the equipment of another monster.</summary>
    Equip,
}
