using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A field spell that already lies there and does nothing when it is played.</summary>
internal sealed class SecondFieldSpell : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.Location == CardLocation.Hand && move.Card.Is(CardType.Field) && now.Bot.GetFieldSpellCard()?.Id == move.Card.Id
        && !now.Texts.Of(move.Card.Data).ActsWhenPlayed ? "already in play" : null;
}
