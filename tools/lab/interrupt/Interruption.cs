using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>One thing more in a written duel. It happens to a card on an occasion (0 is the first), as if another link had answered.</summary>
/// <param name="Concerned">The cards that the occasion is about.</param>
internal sealed record Interruption(int Occasion, Deed Deed, int Card, int[] Concerned)
{
    /// <summary>The cards that were snatched, and how often they had moved then.</summary>
    private readonly Dictionary<Card, int> snatched = [];

    /// <summary>A card that was snatched from the effect, which has moved it all the same.</summary>
    public Card? GoesOnWith => snatched.FirstOrDefault(card => card.Key.Moves != card.Value).Key;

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
            case Deed.Narrow:
                for (var side = 0; side < 2; side++)
                {
                    var free = Zones.FreeMainMonsters(duel.Table[side]);
                    duel.Do.CloseZones(side, free & (free - 1), null);
                }
                break;
            case Deed.Snatch: SnatchFrom(duel, duel.Chain.Solving!, cause); break;
        }
        await duel.Tidy();

        bool CanWear(Card other) => // equipment goes with its bearer
            other.IsIn(CardLocation.MonsterZone) && other.IsFaceUp && !Concerned.Contains(other.Number);
    }

    private void SnatchFrom(ManagedDuel duel, Activation link, Cause cause) => duel.Effects.Add(new Effect
    {
        Kind = EffectKind.Watcher,
        Event = DuelEvent.SentToHand,
        OtherEvents = [DuelEvent.SpecialSummoned],
        Range = 0,
        IsUrgent = true,
        LastTurn = duel.Turn,
        Condition = _ => duel.Chain.Solving == link,
        Operation = use =>
        {
            using var taken = duel.Groups.Rent();
            foreach (var card in use.Event!.Cards)
                if (!snatched.ContainsKey(card)) taken.Add(card);
            duel.Do.Banish(taken, cause);
            foreach (var card in taken) snatched[card] = card.Moves;
            return default;
        },
    });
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

    /// <summary>One monster zone stays free on either side. This and what follows happen to no card, only to effects.</summary>
    Narrow,

    /// <summary>What the effect adds to a hand or summons is taken away at once.</summary>
    Snatch,
}
