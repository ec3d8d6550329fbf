using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Rules.Messages;

namespace Corvane3.UI;

/// <summary>Remembers which card did the last damage, since that is what most duels are decided by.</summary>
internal sealed class LastBlow(DuelSession session)
{
    private (int Side, int Amount, string Card)? last;

    public void OnMessage(Package package, StateChange change)
    {
        if (package.Id == GameMessage.Start) last = null;
        if (package.Id != GameMessage.Damage || change.LifeChange >= 0) return;
        var (state, side) = (session.State, change.Side);
        var fighter = state.attackingCard?.p.controller == side ? state.AttackTarget : state.attackingCard;
        var card = state.chainSolvingCard ?? fighter;
        last = card?.GetValidData().Name is { Length: > 0 } name ? (side, -change.LifeChange, name) : null;
    }

    /// <summary>Describes the last damage if a side has lost its last life points by it; otherwise empty.</summary>
    public string Describe() =>
        last is var (side, amount, card) && session.State.Sides[side].Life <= 0 ? Loc.Text("Last blow: “{0}”, {1} damage", card, $"{amount}") : "";
}
