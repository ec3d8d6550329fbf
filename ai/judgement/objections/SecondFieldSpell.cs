using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A field spell that already lies there and does nothing when it is played.</summary>
internal sealed class SecondFieldSpell : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.Is(CardType.Field) && now.IsOnlyLaid(move.Card) && now.Bot.GetFieldSpellCard()?.Id == move.Card.Id ? "already in play" : null;
}
