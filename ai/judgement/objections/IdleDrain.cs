namespace Kestrel.Bot;

/// <summary>A trap that takes all attack from a rival, while none is about to win a battle by it.</summary>
internal sealed class IdleDrain : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.IsTrap() && move.Text.DrainsAttack && now.RivalToDrain == null ? "no attack to stop" : null;
}
