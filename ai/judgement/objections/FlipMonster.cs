using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A flip monster that is summoned face-up.</summary>
internal sealed class FlipMonster : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.HasType(CardType.Flip) && !now.Decides(move) ? "flip: set instead" : null;
}
