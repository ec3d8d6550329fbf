using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <content>How cards get from one place to another.</content>
internal sealed partial class Actions
{
    /// <summary>Where the material of cards goes that leave together, judged before the first of them has left.</summary>
    private readonly Dictionary<Card, CardLocation> materialDetours = [];

    /// <summary>Lays a card into a zone and tells of it.</summary>
    public void MoveToZone(Card card, ShortPlace zone, CardPosition position, in Cause cause)
    {
        CoverTracks(card, zone.Location, position);
        var from = card.Place;
        if (card.IsOnField && zone.Location != card.Location)
        {
            ReleaseEquipment(card);
            card.Set(CardStatus.IsScale, false);
            if (card.Printed.Is(CardType.Monster)) Recast(card);
        }
        Table.Lift(card);
        Table.PutInZone(card, zone.Controller, zone.Location, zone.Sequence);
        card.Lender = null;
        Arrive(card, from, position, cause);
        Messages.Send(new Move(card.Code, from, card.Place, (int)cause.Reason));
    }

    /// <summary>Ends what was done to a monster that becomes a spell, or a monster again, and its battle. What it has used up stays so.</summary>
    private void Recast(Card card)
    {
        card.Set(CardStatus.Fights | CardStatus.LostBattle, false);
        foreach (var counters in card.Counters) Messages.Send(new RemoveCounter(counters.Type, card.Place, counters.Count));
        card.Counters.Clear();
        ReleaseTargets(card);
        duel.Effects.EndOn(card);
    }

    /// <summary>A monster changes sides. False when there is no free zone for it, or it has left the field.</summary>
    public async Step<bool> TakeControl(Card card, int player, Cause cause)
    {
        var free = Zones.FreeMainMonsters(Table[player]);
        if (free == 0 || card.Controller == player || !card.IsIn(CardLocation.MonsterZone)) return false;
        var zone = await duel.Ask.Zone(player, free, card.CodeFor(player));
        EventQueue.NextMoment();
        Shift(card, zone, cause);
        card.Lender = null;
        EventQueue.Raise(DuelEvent.ControlChanged, card, cause);
        return true;
    }

    /// <summary>Takes a monster for a while. Who borrows it back from a borrower has it as before.</summary>
    public async Step<bool> Borrow(Card card, int player, Cause cause)
    {
        var lender = card.Lender ?? card.Controller;
        if (!await TakeControl(card, player, cause)) return false;
        card.Lender = lender;
        return true;
    }

    /// <summary>Returns a borrowed monster when its time is over. When there is no free zone for it, it goes to its owner's graveyard.</summary>
    public async Step GiveBack(Card card)
    {
        if (card.Lender is not { } lender || !card.IsIn(CardLocation.MonsterZone)) return;
        var cause = Cause.Rule(lender, MoveReason.Return);
        if (card.Controller == lender) card.Lender = null;
        else if (!await TakeControl(card, lender, cause)) SendToGrave(card, cause);
    }

    /// <summary>A monster moves to one of these main zones on its side, and stays the same card to effects. False when none is free.</summary>
    public async Step<bool> MoveMonster(Card card, int zones, Cause cause)
    {
        var free = Zones.FreeMainMonsters(Table[card.Controller]) & zones;
        if (free == 0 || !card.IsIn(CardLocation.MonsterZone)) return false;
        var zone = await duel.Ask.Zone(cause.Player, cause.Player == card.Controller ? free : free << Zones.OtherSide, card.CodeFor(cause.Player));
        Shift(card, zone, cause);
        return true;
    }

    /// <summary>Moves a monster on the field. It stays the same card: it keeps its past, and effects do not lose sight of it.</summary>
    private void Shift(Card monster, ShortPlace zone, in Cause cause)
    {
        var from = monster.Place;
        monster.IsFollowed |= from.Controller != zone.Controller;
        Table.Lift(monster);
        Table.PutInZone(monster, zone.Controller, zone.Location, zone.Sequence);
        Messages.Send(new Move(monster.Code, from, monster.Place, (int)cause.Reason));
    }

    /// <summary>A card that was banished from the field comes back as it lay, without a summon. With no free zone it goes to the graveyard.</summary>
    public async Step<bool> ReturnToField(Card card, Cause cause)
    {
        var (player, location, position) = (card.Lender ?? card.Previous.Controller, card.Previous.Location, card.Previous.Position);
        if (!card.IsIn(CardLocation.Removed) || location is not (CardLocation.MonsterZone or CardLocation.SpellZone)) return false;
        var free = FreeZonesToReturn(card, Table[player]);
        if (free == 0)
        {
            SendToGrave(card, Cause.Rule(player, MoveReason.Return));
            return false;
        }
        MoveToZone(card, await duel.Ask.Zone(player, free, card.Code), position, cause.With(MoveReason.Return));
        return true;
    }

    /// <summary>Returns the free zones to which a card can return. Trap monsters, scales and equipment have lost what kept them on the field.</summary>
    private static int FreeZonesToReturn(Card card, Side side)
    {
        if (card.Previous.Location == CardLocation.MonsterZone) return card.IsMonster ? Zones.FreeMainMonsters(side) : 0;
        if (card.IsMonster || (card.Printed.Is(CardType.Equip) && (card.Previous.Position & CardPosition.FaceUp) != 0)) return 0;
        if (card.Printed.Is(CardType.Field)) return side.Spells[Side.FieldZone] is null ? Zones.Field : 0;
        return Zones.FreeMainSpells(side);
    }

    public void MoveUnder(Card card, Card holder, in Cause cause)
    {
        var from = card.Place;
        if (card.IsOnField) LeaveField(card, cause);
        Table.Lift(card);
        Table.PutUnder(card, holder);
        Arrive(card, from, CardPosition.FaceUpAttack, cause);
        Messages.Send(new Move(card.Code, from, card.Place, (int)cause.Reason));
    }

    /// <summary>
    /// Sends the cards to a pile at once, so each is judged by the table as it was before. Only cards that really arrive there make the event; those that are
    /// banished instead make that one.
    /// </summary>
    private void SendAll(CardGroup cards, CardLocation to, CardPosition position, in Cause cause, DuelEvent arrival, bool atBottom = false)
    {
        using var arrived = duel.Groups.Rent();
        using var banished = duel.Groups.Rent();
        Span<CardLocation> detours = stackalloc CardLocation[cards.Count];
        for (var i = 0; i < detours.Length; i++)
        {
            detours[i] = materialDetours.Remove(cards[i], out var judged) ? judged : DetourOf(cards[i], to);
            cards[i].WasNegated = cards[i].IsOnField && duel.Values.IsNegated(cards[i]);
            foreach (var material in cards[i].Materials) materialDetours[material] = DetourOf(material, CardLocation.Grave);
        }
        for (var i = 0; i < detours.Length; i++)
        {
            var card = cards[i];
            Send(card, to, position, CauseFor(card, cause), detours[i], atBottom);
            if (card.Location == to || (to == CardLocation.Deck && card.Location == CardLocation.Extra)) arrived.Add(card);
            else if (card.Location == CardLocation.Removed) banished.Add(card);
        }
        EventQueue.Raise(arrival, arrived, cause);
        EventQueue.Raise(DuelEvent.Banished, banished, cause);
    }

    /// <summary>Nobody is beaten by himself: an attacker that loses its battle is sent away by its target.</summary>
    private Cause CauseFor(Card card, in Cause cause) =>
        cause.Is(MoveReason.Battle) && cause.Card == card ? cause with { Player = 1 - cause.Player, Card = duel.AttackTarget } : cause;

    /// <summary>Whether sending the card to the graveyard is a price: tokens cease to exist, and what is banished instead was never sent there.</summary>
    public bool CanPayToGrave(Card card) => !card.Printed.Is(CardType.Token) && DetourOf(card, CardLocation.Grave) == 0;

    /// <summary>Where effects send the card instead; 0 for none.</summary>
    private CardLocation DetourOf(Card card, CardLocation to)
    {
        if (WasOnField(card) && PileFor(card, duel.Values.LeavesFieldTo(card)) is not 0 and var last) return last;
        return to == CardLocation.Grave ? PileFor(card, duel.Values.Detour(card)) : 0;
    }

    /// <summary>Scripts name the pile, so it can be anything. 0 stands for none.</summary>
    private CardLocation PileFor(Card card, int location)
    {
        if (location == (int)CardLocation.Removed && duel.Values.Forbids(Change.CannotBanish, card.Controller, card)) return 0;
        if (location == 0 || Side.IsPile((CardLocation)location)) return (CardLocation)location;
        duel.Report($"An effect sends card {card.Code} to {location}, which is no pile.");
        return 0;
    }

    /// <summary>True if the card really was on the field: its summon is complete, or its activation was not negated.</summary>
    private static bool WasOnField(Card card) => card.IsOnField && !card.Has(CardStatus.NeverOnField);

    /// <summary>Sends a card to a pile of its owner's, or where it has to go instead.</summary>
    private void Send(Card card, CardLocation to, CardPosition position, in Cause cause, CardLocation detour, bool atBottom = false)
    {
        (to, position) = DestinationOf(card, to, position, detour);
        CoverTracks(card, to, position);
        var from = card.Place;
        Relocate(card, card.Owner, to, position, cause, atBottom);
        Messages.Send(new Move(card.Code, from, card.Place, (int)cause.Reason));
    }

    /// <summary>The pile where a card really goes, and how it lies there. Tokens go nowhere.</summary>
    public (CardLocation To, CardPosition Position) DestinationOf(Card card, CardLocation to, CardPosition position, CardLocation? detour = null)
    {
        if ((detour ?? DetourOf(card, to)) is not 0 and var other) (to, position) = (other, CardPosition.FaceUpAttack);
        if (card.Printed.Is(CardType.Token)) to = 0;
        else if (card.Printed.IsExtraCard && to is CardLocation.Hand or CardLocation.Deck) to = CardLocation.Extra;
        else if (card.Printed.Is(CardType.Pendulum) && to == CardLocation.Grave && WasOnField(card)) to = CardLocation.Extra;
        return (to, position);
    }

    /// <summary>Moves a card to a pile without a word.</summary>
    private void Relocate(Card card, int player, CardLocation to, CardPosition position, in Cause cause, bool atBottom = false)
    {
        var from = PlaceLeft(card);
        if (card.IsOnField) LeaveField(card, cause);
        Table.Lift(card);
        var isFaceDownExtra = to == CardLocation.Extra && (position & CardPosition.FaceDown) != 0; // they lie below the face-up ones
        if (to == 0) (card.Controller, card.Sequence) = (0, 0);
        else Table.PutOnPile(card, player, to, atBottom || isFaceDownExtra);
        Arrive(card, from, to == 0 ? 0 : position, cause);
        if (card.IsFaceDown && card.IsIn(CardLocation.Hand | CardLocation.Deck | CardLocation.Extra)) card.Set(CardStatus.ProperlySummoned, false);
    }

    /// <summary>The place that the card remembers. What lasts on the field counts as face-down until it works.</summary>
    private static CardPlace PlaceLeft(Card card)
    {
        if (card.Has(CardStatus.NeverOnField)) return new CardPlace(card.Controller, 0, 0);
        return card.Has(CardStatus.BeingPlayed) ? new CardPlace(card.Controller, card.Location, card.Sequence, CardPosition.FaceDownAttack) : card.Place;
    }

    private void Arrive(Card card, CardPlace from, CardPosition position, in Cause cause)
    {
        card.IsFollowed |= from.Controller != card.Controller || !Viewer.MayNotSee(1 - card.Controller, from);
        card.Previous = from.IsOverlay ? new CardPlace(from.Controller, CardLocation.Overlay, 0) : from; // material is not on the field
        card.Position = position;
        (card.Reason, card.ReasonPlayer, card.ReasonCard) = (cause.Reason, cause.Player, cause.Card);
        card.ArrivedInTurn = duel.Turn;
        card.Arrival = EventQueue.NextArrival();
        duel.NoteOpen(card);
        card.Moves++;
    }

    /// <summary>Makes a card that leaves the field forget what happened there and let go of everything.</summary>
    private void LeaveField(Card card, in Cause cause)
    {
        DropMaterials(card, cause.Player);
        ReleaseEquipment(card);
        LoseSightOf(card, cause);
        ReopenZonesOf(card);
        var wasThere = !card.Has(CardStatus.NeverOnField);
        card.Forget();
        duel.Effects.Leaves(card);
        if (wasThere) EventQueue.Raise(DuelEvent.LeftField, card, cause);
    }

    /// <summary>Removes a card from the lasting targets of all others. Players see that without a message.</summary>
    private void LoseSightOf(Card card, in Cause cause)
    {
        for (var player = 0; player < 2; player++)
        {
            foreach (var holder in Table[player].Monsters) LoseSight(holder, card, cause);
            foreach (var holder in Table[player].Spells) LoseSight(holder, card, cause);
        }
    }

    private void LoseSight(Card? holder, Card target, in Cause cause)
    {
        if (holder?.LastingTargets.Remove(target) == true && holder != target) EventQueue.Raise(DuelEvent.TargetLeft, holder, cause);
    }

    /// <summary>Ends a card's equipment: it equips nothing any more, and what was equipped to it is orphaned.</summary>
    private void ReleaseEquipment(Card card)
    {
        duel.Orphans.Remove(card);
        if (card.EquippedTo is { } bearer)
        {
            bearer.Equipment.Remove(card);
            card.EquippedTo = null;
        }
        foreach (var equipment in card.Equipment)
        {
            equipment.EquippedTo = null;
            Messages.Send(new Unequip(equipment.Place));
            duel.Orphans.Add(equipment);
        }
        card.Equipment.Clear();
    }
}
