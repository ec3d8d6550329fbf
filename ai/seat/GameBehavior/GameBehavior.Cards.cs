using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private void OnUpdateCard(UpdateCard update)
    {
        var record = new MessageReader(update.Record);
        CardAt(update.Place)?.Update(CardQuery.Read(ref record), _duel);
    }

    /// <summary>Updates every card of a pile, or every zone, from one record each.</summary>
    private void OnUpdateData(UpdateData update)
    {
        if (_duel.CardsAt(GetLocalPlayer(update.Player), update.Location) is not { } cards) return;
        var records = new MessageReader(update.Records);
        for (var i = 0; i < cards.Count; i++)
        {
            var record = CardQuery.Read(ref records);
            if (record.Fields == 0) continue;
            var card = cards[i] ?? throw new InvalidOperationException($"No card in {update.Location} {i}, but news of it.");
            card.Update(record, _duel);
        }
    }

    private void OnMove(Move move)
    {
        var (from, to) = (move.From, move.To);
        var (previousPlayer, player) = (GetLocalPlayer(from.Controller), GetLocalPlayer(to.Controller));

        var card = from.IsOverlay ? Detach(from, move.Code) : Lift(from);
        var known = from.IsOverlay ? null : card;
        if (from.Location != to.Location) known?.DropLinks();
        if (to.IsOverlay) card = Attach(to, move.Code);
        else if (known == null) Appear(to, move.Code);
        else Put(known, from, to, move.Code);

        _ai.OnMove(card, previousPlayer, from.IsOverlay ? 0 : from.Location, player, to.Location & ~CardLocation.Overlay);
    }

    private ClientCard? Lift(CardPlace from)
    {
        var card = CardAt(from);
        if (card != null) card.LastLocation = from.Location;
        _duel.RemoveCard(from.Location, card, GetLocalPlayer(from.Controller), from.Sequence);
        return card;
    }

    private void Put(ClientCard card, CardPlace from, CardPlace to, int code)
    {
        _duel.AddCard(to.Location, card, GetLocalPlayer(to.Controller), to.Sequence, to.Position, code);
        if (from.Location != to.Location) card.IsSpecialSummoned = false;
        card.WasPlayedFromHand = from.Location == CardLocation.Hand && to.Location == CardLocation.SpellZone && card.IsFaceup();
        Tell($"({GetLocalPlayer(from.Controller)} 's {NameOf(card)} from {from.Location} move to {to.Location})");
    }

    private void Appear(CardPlace to, int code)
    {
        _duel.AddCard(to.Location, code, GetLocalPlayer(to.Controller), to.Sequence, to.Position);
        Tell($"({GetLocalPlayer(to.Controller)} 's {NameOf(code)} appear in {to.Location})");
    }

    /// <summary>Removes a material and returns the monster that had it.</summary>
    private ClientCard? Detach(CardPlace from, int code)
    {
        var holder = HolderOf(from);
        holder?.Overlays.Remove(code);
        if (holder != null) Tell($"({GetLocalPlayer(from.Controller)} 's {NameOf(holder)} deattach {NameOf(code)})");
        return holder;
    }

    /// <summary>Adds a material and returns the monster that gets it.</summary>
    private ClientCard? Attach(CardPlace to, int code)
    {
        var holder = HolderOf(to);
        holder?.Overlays.Add(code);
        if (holder != null) Tell($"({GetLocalPlayer(to.Controller)} 's {NameOf(holder)} overlay {NameOf(code)})");
        return holder;
    }

    private ClientCard? HolderOf(CardPlace material) =>
        _duel.GetCard(GetLocalPlayer(material.Controller), material.Location & ~CardLocation.Overlay, material.Sequence);

    private void OnSwap(Swap swap)
    {
        if (CardAt(swap.First) is not { } first || CardAt(swap.Second) is not { } second) return;
        Lift(swap.First);
        Lift(swap.Second);
        _duel.AddCard(swap.Second.Location, first, GetLocalPlayer(swap.Second.Controller), swap.Second.Sequence, first.Position, swap.FirstCode);
        _duel.AddCard(swap.First.Location, second, GetLocalPlayer(swap.First.Controller), swap.First.Sequence, second.Position, swap.SecondCode);
    }

    /// <summary>Updates a card's position. A monster that is turned face-down loses its counters and lasting targets.</summary>
    private void OnPosChange(PosChange change)
    {
        if (CardAt(change.Place) is not { } card) return;
        card.Position = change.Position;
        if ((change.Place.Position & CardPosition.FaceUp) != 0 && (change.Position & CardPosition.FaceDown) != 0)
        {
            card.ClearCardTargets();
            card.Counters = 0;
            card.IsSpecialSummoned = false;
        }
        Tell($"({NameOf(card)} change position to {change.Position})");
    }
}
