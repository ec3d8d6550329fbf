using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A lasting boost for both sides, while the opponent's monsters would gain clearly more, and may attack.</summary>
internal sealed class FavorsRivals : Objection
{
    /// <summary>So much more attack for them is no reason to do without the card's other effects.</summary>
    private const int Slight = 400;

    public override string? To(Move move, Outlook now)
    {
        var (card, text) = (move.Card, move.Text);
        var isInPlay = (card.IsOnField() && card.IsFaceup()) || now.Bot.GetFieldSpellCard()?.Id == card.Id;
        if (!text.BoostsBothSides || isInPlay || now.KeepsPeace(now.Bot)) return null;
        return text.SharedGain(now.Enemy, now.Bot) > text.SharedGain(now.Bot, now.Enemy) + Slight ? "would strengthen the opponent's monsters" : null;
    }
}
