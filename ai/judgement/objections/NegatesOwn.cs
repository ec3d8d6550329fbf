namespace Kestrel.Bot;

/// <summary>A negation of the own effect or summon.</summary>
internal sealed class NegatesOwn : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now) =>
        (now.OwnLink != null || now.IsSummoning) && move.Text.NegatesAnybody ? "would negate its own player" : null;
}
