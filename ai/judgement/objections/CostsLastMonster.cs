namespace Kestrel.Bot;

/// <summary>An effect that would discard the last card of the hand, a monster that could come to the empty field instead.</summary>
internal sealed class CostsLastMonster : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text.CostsDiscard && now.Bot.GetMonsterCount() == 0
        && now.Bot.Hand.FindAll(card => card != move.Card) is [var last] && now.Duel.MainPhase.SummonableCards.Contains(last)
            ? "would cost the only monster" : null;
}
