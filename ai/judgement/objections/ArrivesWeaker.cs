using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A monster that loses attack when it is summoned, while one that is stronger than what is left of it could be summoned or set instead.</summary>
internal sealed class ArrivesWeaker : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var attack = now.AttackOnField(move.Card);
        return move.Text.AttackWhenSummoned > 0 && now.Duel.MainPhase.SummonableCards.Exists(IsStronger)
            && now.PartnerFor(move.Card) == null ? "a stronger one can come" : null;

        bool IsStronger(ClientCard other) => now.TributesFor(other) == 0 && now.AttackOnField(other) > attack;
    }
}
