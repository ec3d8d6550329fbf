using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>A pendulum summon, while a normal summon would first fetch a card for it. It would also bring the fetching monster in vain.</summary>
internal sealed class EarlyPendulum : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card is { Location: CardLocation.SpellZone } && move.Card.Is(CardType.Pendulum) && now.Duel.MainPhase.SummonableCards.Exists(card =>
            now.Texts.Of(card.Data).WhenSummoned == CardText.Arrival.Fetches && now.ActsWhenSummoned(card) && now.IsWorthSummoning(card))
            ? "a normal summon fetches first" : null;
}
