namespace Kestrel.Bot;

/// <summary>A monster that comes for cards of the extra deck, or else for as many from the hand and field, while the extra deck has too few.</summary>
internal sealed class CostsHand : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text.CardsToCome > now.Bot.ExtraDeck.Count ? "would cost the hand and field" : null;
}
