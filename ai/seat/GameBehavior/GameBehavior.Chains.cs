using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    /// <summary>No chain has so many. A server can name them without end, and each material that it names is a new card.</summary>
    private const int MaxTargets = 256;

    private void OnChaining(Chaining link)
    {
        var card = KnownCardAt(link.Place);
        if (card.Id == 0) card.SetId(link.Code);
        var player = GetLocalPlayer(link.Player);
        Tell($"({player} 's {NameOf(card)} activate effect from {link.Place.Location})");

        _duel.LastChainLocation = link.Place.Location;
        _ai.OnChaining(card, player);
        _duel.AddChainLink(card, player, link.Description);
    }

    /// <summary>Tells the executor that the chain has ended, and only then clears the chain.</summary>
    private void OnChainEnd()
    {
        _ai.OnChainEnd();
        _duel.CloseChain();
    }

    private void OnBecomeTarget(BecomeTarget targets)
    {
        _duel.LastChainTargets.Clear();
        foreach (var place in targets.Cards)
        {
            if (_duel.ChainTargets.Count == MaxTargets || CardAt(place) is not { } card) continue;
            Tell($"({place.Location} 's {NameOf(card)} become target)");
            _duel.ChainTargets.Add(card);
            _duel.LastChainTargets.Add(card);
            _duel.ChainTargetOnly.Add(card);
        }
    }

    private void OnEquip(Equip equip)
    {
        if (CardAt(equip.Card) is { } card && CardAt(equip.Target) is { } target) card.EquipTo(target);
    }

    private void OnUnEquip(Unequip unequip)
    {
        if (CardAt(unequip.Card) is not { } card) return;
        card.EquipTarget?.EquipCards.Remove(card);
        card.EquipTarget = null;
    }

    private void OnCardTarget(CardTarget link)
    {
        if (CardAt(link.Card) is { } card && CardAt(link.Target) is { } target) card.AddTarget(target);
    }

    private void OnCancelTarget(CancelTarget link)
    {
        if (CardAt(link.Card) is not { } card || CardAt(link.Target) is not { } target) return;
        card.TargetCards.Remove(target);
        target.OwnTargets.Remove(card);
    }
}
