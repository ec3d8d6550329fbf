namespace Kestrel.Bot;

/// <summary>A monster that would turn itself face-down, or go back to the hand, before its attack.</summary>
internal sealed class HidesTooEarly : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).HidesItself && now.ReadyAttackers.Contains(move.Card) && now.HasAttack(move.Card) ? "can attack first" : null;
}
