namespace Kestrel.Bot;

/// <summary>An effect that leaves no card for the next draw, which loses the duel unless that ends before.</summary>
internal sealed class EmptiesDeck : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        if (text.TakenFromDeck == 0 || text.HasSeveralEffects || move.IsEquipping || now.IsOnlyLaid(move.Card)) return null;
        var left = now.Bot.Deck.Count - text.TakenFromDeck;
        return left < 0 || (left == 0 && !EndsBefore()) ? "would empty the deck" : null;

        bool EndsBefore() => now.Battle().WinsOnOpenField || text.FixedDamage >= now.Enemy.LifePoints || (now.IsOwnTurn && now.Enemy.Deck.Count == 0);
    }
}
