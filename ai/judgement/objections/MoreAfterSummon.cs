using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A card that does more beside a monster of its series, while such a monster could still be summoned.</summary>
internal sealed class MoreAfterSummon : Objection
{
    public override string? To(Move move, Outlook now)
    {
        return now.Texts.Of(move.Card.Data).HelpfulSet is { Length: > 0 } set
            && !now.Bot.GetMonsters().Exists(card => card.IsFaceup() && IsOf(card, set))
            && now.Duel.MainPhase.SummonableCards.Exists(card => IsOf(card, set) && now.IsWorthSummoning(card)) ? "does more after the summon" : null;

        bool IsOf(ClientCard card, string set) => now.Texts.IsOf(card.Data, set);
    }
}
