using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A negation of one monster of the opponent, while none of them has an effect that works.</summary>
internal sealed class NothingToNegate : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        return text.NegatesRival && !(text.NegatesColumn && move.Card.InSpellZone() && IsFaced(move.Card, now)) && !now.FacesEffects
            ? "no monster of the opponent has an effect to negate" : null;
    }

    /// <summary>The opponent has a spell or trap in the card's column. Each player counts the columns from the left.</summary>
    private static bool IsFaced(ClientCard card, Outlook now) => now.Enemy.SpellZone[ClientField.MainZones - 1 - card.Sequence] != null;
}
