namespace Kestrel.Bot;

/// <summary>
/// A monster that would turn itself face-down, or go back to the hand, before its attack; or the only one that can attack, which would be tributed to remove
/// another.
/// </summary>
internal sealed class LeavesTooEarly : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (text, ready) = (move.Text, now.ReadyAttackers);
        return (text.HidesItself || (text.TradesItself && ready.Count == 1)) && ready.Contains(move.Card) && now.HasAttack(move.Card)
            ? "can attack first" : null;
    }
}
