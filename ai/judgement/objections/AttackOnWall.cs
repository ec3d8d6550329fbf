namespace Kestrel.Bot;

/// <summary>An attack on a monster that has stood through such an attack.</summary>
internal sealed class AttackOnWall : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now) =>
        move.Target is { } target && now.Memory.IsWallFor(move.Card, target) ? "it has stood through such an attack" : null;
}
