namespace Kestrel.Bot;

/// <summary>An effect that could take a part of the set that wins the duel, as the hand holds nothing else, nor any part twice.</summary>
internal sealed class RisksWinningSet : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var rest = now.Bot.Hand.FindAll(card => card != move.Card);
        return move.Text.MayCostHand && !now.IsOnlyLaid(move.Card) && rest.Count > 0
            && rest.TrueForAll(card => Outlook.WinningSet.Contains(card.Id)) && rest.DistinctBy(card => card.Id).Count() == rest.Count
            ? "could cost a winning part" : null;
    }
}
