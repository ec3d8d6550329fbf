using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A weak monster that answers the opponent from the hand, while others can stand in its place.</summary>
internal sealed class LeavesHand : Objection
{
    private const int WeakAttack = 1300;

    public override string? To(Move move, Outlook now) =>
        move.Card.Atk() <= WeakAttack && move.Text.AnswersFromHand && HasOthers(now)
        && !IsMaterial(move.Card, now) && !now.ActsWhenSummoned(move.Card) && !now.Decides(move) ? "does more from the hand" : null;

    private static bool HasOthers(Outlook now) => now.Bot.GetMonsterCount() > 0
        || now.Duel.MainPhase.SummonableCards.Exists(other => now.TributesFor(other) == 0 && !now.Texts.Of(other.Data).AnswersFromHand);

    /// <summary>It would join another one for a monster of the extra deck. Those whose rule names a position don't.</summary>
    private static bool IsMaterial(ClientCard card, Outlook now) => now.Rules.PositionFor(card.Id) == null && now.PartnerFor(card) != null;
}
