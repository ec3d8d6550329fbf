using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>An effect that may cost a card of the hand, while all others there can be played first. Parts of a winning set stay there anyway.</summary>
internal sealed class RisksPlayable : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (!now.Texts.Of(move.Card.Data).RisksDiscard) return null;
        var main = now.Duel.MainPhase;
        var rest = now.Bot.Hand.FindAll(card => !now.Texts.Of(card.Data).RisksDiscard && !Outlook.WinningSet.Contains(card.Id));
        return rest.Count > 0 && rest.Count(card => card.Is(CardType.Monster)) < 2 && rest.TrueForAll(IsPlayable) ? "others can be played first" : null;

        bool IsPlayable(ClientCard card) => card.Is(CardType.Monster)
            ? main.SummonableCards.Contains(card) && now.IsWorthSummoning(card)
            : (main.SpellSetableCards.Contains(card) && (card.IsTrap() || card.HasType(CardType.QuickPlay))) || IsWorthUsing(card);

        // Two that ask about each other would do so for ever.
        bool IsWorthUsing(ClientCard card) => main.ActivableCards.Contains(card) && now.Texts.Of(card.Data).SetTradedIn == ""
            && now.ObjectionTo(new Move(MoveKind.Activate, card)) == null;
    }
}
