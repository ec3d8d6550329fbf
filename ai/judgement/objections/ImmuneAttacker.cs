namespace Kestrel.Bot;

/// <summary>A trap that only stops the attacker, while that wears something that keeps traps from it.</summary>
internal sealed class ImmuneAttacker : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now) =>
        move.Card.IsTrap() && move.Text.StopsAttacker && now.Enemy.BattlingMonster is { } attacker
        && now.Texts.IsTrapProof(attacker)
            ? "traps do not touch the attacker" : null;
}
