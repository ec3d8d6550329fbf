namespace Kestrel.Bot;

/// <summary>A second scale beside which no monster could be summoned.</summary>
internal sealed class NarrowScales : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.IsScaleInHand() && now.Scales.Exists(scale => Math.Abs(scale - move.Card.Data!.LScale) < 2) ? "no room between the scales" : null;
}
