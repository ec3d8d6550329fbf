using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// A field spell that already lies there and does nothing when it is played, or a card that only brings another copy to the hand. Any field spell that is set
/// would replace the one in play.
/// </summary>
internal sealed class SecondFieldSpell : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (now.Bot.GetFieldSpellCard() is not { } own) return null;
        if (move.Kind == MoveKind.SetSpell) return move.Card.Is(CardType.Field) ? "would replace the one in play" : null;
        return IsCopy(move.Card, own, now) || Fetches(move.Text.OnlyFetches, own, now) ? "already in play" : null;
    }

    private static bool IsCopy(ClientCard card, ClientCard own, Outlook now) => card.Is(CardType.Field) && card.Id == own.Id && now.IsOnlyLaid(card);

    private static bool Fetches(string wanted, ClientCard own, Outlook now) =>
        wanted == "Field Spell" || (wanted.Length > 0 && now.Texts.IsOf(own.Data, wanted));
}
