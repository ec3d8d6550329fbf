namespace Kestrel.Bot;

/// <summary>A discard that would take a part of the set that wins the duel, as the hand holds nothing else.</summary>
internal sealed class RisksWinningSet : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).MayDiscard && now.Bot.Hand.Exists(card => card != move.Card)
        && now.Bot.Hand.TrueForAll(card => card == move.Card || Outlook.WinningSet.Contains(card.Id)) ? "could cost a winning part" : null;
}
