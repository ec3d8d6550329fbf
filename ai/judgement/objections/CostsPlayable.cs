using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// An effect that trades a card of the hand for another, while it could only take what can be played or set now, or brought by the scales. Parts of a winning
/// set stay in the hand anyway.
/// </summary>
internal sealed class CostsPlayable : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        if (!text.TradesIn || now.IsOnlyLaid(move.Card)) return null;
        var payers = now.Bot.Hand.FindAll(card => card != move.Card && !Outlook.WinningSet.Contains(card.Id)
            && now.Texts.IsOf(card.Data, text.SetTradedIn));
        return payers.Count > 0 && payers.TrueForAll(card => IsGuest(card) || IsWorthPlaying(card)) ? "would cost a card that can be played" : null;

        bool IsGuest(ClientCard card) => now.Scales is [var low, var high]
            && card.Is(CardType.Monster) && card.KnownLevel() is var level && level > low && level < high;

        // Two that could only trade each other would both stay in the hand.
        bool IsWorthPlaying(ClientCard card) => card.Is(CardType.Monster)
            ? now.Duel.MainPhase.SummonableCards.Contains(card) && now.IsWorthSummoning(card)
            : card.IsTrap() ? now.Duel.MainPhase.SpellSetableCards.Contains(card)
            : !now.Texts.Of(card.Data).TradesIn && now.Duel.MainPhase.ActivableCards.Contains(card)
                && now.ObjectionTo(new Move(MoveKind.Activate, card)) == null;
    }
}
