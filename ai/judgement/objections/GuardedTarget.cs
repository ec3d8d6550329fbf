namespace Kestrel.Bot;

/// <summary>An attack on a monster beside which an open card destroys the attacker before any damage.</summary>
internal sealed class GuardedTarget : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var laid = now.Enemy.GetSpells().FindAll(card => card.IsAtWork());
        return move.Target is { } target && target.IsFaceup() && laid.Exists(card => now.Texts.Of(card.Data) is { GuardedLevel: > 0 } guard
            && target.KnownLevel() >= guard.GuardedLevel && laid.Exists(other => now.Texts.IsOf(other.Data, guard.GuardsBeside)))
            ? "the attacker would be destroyed" : null;
    }
}
