using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>
/// Finds effects that do what their category does not say, so that cards which answer such effects are not offered. Made before
/// the duel begins. For tests and tools.
/// </summary>
public sealed class CategoryAudit
{
    private readonly ManagedDuel duel;
    private readonly Action<string> report;
    private readonly Dictionary<Card, (int Moves, bool IsBanishedInstead)> before = [];

    public CategoryAudit(IRulesDuel audited, Action<string> report)
    {
        (duel, this.report) = ((ManagedDuel)audited, report);
        duel.OnLink(DuelEvent.ChainSolving, (_, _) => Remember());
        duel.OnLink(DuelEvent.ChainSolved, (link, _) => Compare(link));
        duel.OnLink(DuelEvent.Damaged, NoteDamage);
    }

    private void Remember()
    {
        foreach (var card in duel.AllCards) before[card] = (card.Moves, IsBanishedInstead(card));
    }

    private bool IsBanishedInstead(Card card) => duel.Values.Detour(card) != 0 || (card.IsOnField && duel.Values.LeavesFieldTo(card) != 0);

    /// <summary>
    /// Compares the last move of every card that the link has moved with what the effect declares. What a counter does to the card that it answers is no move
    /// of its own.
    /// </summary>
    private void Compare(Activation link)
    {
        var answered = link.Effect.Event == DuelEvent.Chaining && link.Link > 1 ? duel.Chain.Links[link.Link - 2].Card : null;
        foreach (var card in duel.AllCards)
        {
            if (card.ReasonCard != link.Card || (card.Reason & (MoveReason.Effect | MoveReason.Material)) == 0 || card == answered) continue;
            if (!before.TryGetValue(card, out var old) || old.Moves == card.Moves) continue;
            var hasCome = card.Moves > old.Moves + 1; // only the link brought it to where it could be banished instead
            Expect(link, DoneTo(card, hasCome || old.IsBanishedInstead), card);
        }
    }

    private void NoteDamage(Activation link, RaisedEvent happening)
    {
        if (happening.Cause.Card == link.Card) Expect(link, EffectCategory.Damage, link.Card);
    }

    private static EffectCategory DoneTo(Card card, bool isBanishedInstead)
    {
        var (from, reason) = (card.Previous.Location, card.Reason);
        if ((reason & MoveReason.Draw) != 0) return EffectCategory.Draw;
        var done = EffectCategory.None;
        if (from == CardLocation.Deck && !card.IsIn(CardLocation.Deck)) done |= EffectCategory.FromDeck;
        if (from == CardLocation.Grave && !card.IsIn(CardLocation.Grave)) done |= EffectCategory.FromGrave;
        if ((reason & MoveReason.Destroy) != 0) done |= EffectCategory.Destroy;
        if ((reason & MoveReason.SpSummon) != 0) done |= EffectCategory.SpecialSummon;
        if (card.IsIn(CardLocation.Removed) && !isBanishedInstead) done |= EffectCategory.Banish;
        return done;
    }

    private void Expect(Activation link, EffectCategory done, Card card)
    {
        var said = (EffectCategory)link.Category;
        if ((said & EffectCategory.Itself) != 0 && link.From.Location == CardLocation.Grave) said |= EffectCategory.FromGrave;
        if ((done & ~said) is not EffectCategory.None and var unsaid)
            report($"card {link.Card.Code}: an effect ({link.Effect.Kind}, {link.Effect.Event}) lacks the category {unsaid}; see card {card.Code}");
    }
}
