using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

internal sealed partial class Prompts
{
    /// <summary>A message counts its entries in one byte.</summary>
    private const int MaxEntries = 255;

    /// <summary>An answer holds a count and one byte for each chosen card.</summary>
    public const int MaxChosen = Answer.MaxLength - 1;

    /// <summary>Chooses from the offered cards into another group. False when the player declined.</summary>
    public async Step<bool> Cards(int player, CardGroup offered, int min, int max, SelectFor why, CardGroup chosen, bool cancelable = false)
    {
        max = Math.Min(max, Math.Min(offered.Count, MaxChosen));
        min = Math.Min(min, max);
        Hint(player, why);
        TellSelectCard(player, offered, min, max, cancelable);
        while (true)
        {
            await Next();
            if (!ReadCards(offered, chosen, out var declined)) { Refuse(); continue; }
            if (declined && cancelable) return false;
            if (!declined && chosen.Count >= min && chosen.Count <= max) return true;
            Refuse();
        }
    }

    /// <summary>Chooses tributes that together count for enough. False when the player declined.</summary>
    public async Step<bool> Tributes(int player, CardGroup offered, int needed, CardGroup chosen)
    {
        Hint(player, SelectFor.Tribute);
        TellSelectTribute(player, offered, needed);
        while (true)
        {
            await Next();
            if (ReadCards(offered, chosen, out var declined))
            {
                if (declined) return false;
                if (chosen.Count <= needed && duel.Values.TributesOf(chosen) >= needed) return true;
            }
            Refuse();
        }
    }

    /// <summary>
    /// Chooses cards one by one, each of which can be given back, until the player is content or calls it off. Null for both.
    /// </summary>
    public async Step<Card?> CardOrDone(int player, CardGroup offered, CardGroup chosen, bool mayFinish, bool mayCancel, int min, int max, SelectFor why)
    {
        Hint(player, why);
        TellSelectUnselect(player, offered, chosen, mayFinish, mayCancel, Math.Min(min, max), max);
        using var picked = duel.Groups.Rent();
        using var all = duel.Groups.Rent();
        all.AddAll(offered);
        all.AddAll(chosen);
        while (true)
        {
            await Next();
            if (ReadCards(all, picked, out var declined))
            {
                if (declined && (mayFinish || mayCancel)) return null;
                if (!declined && picked.Count == 1) return picked[0];
            }
            Refuse();
        }
    }

    /// <summary>Puts the cards into the order the player wants; no order at all keeps the one they have.</summary>
    public async Step Sort(int player, CardGroup cards)
    {
        if (!CanRank(cards.Count)) return;
        TellSortCard(player, cards);
        await Order(cards.Count);
        using var sorted = duel.Groups.Rent();
        foreach (var index in order) sorted.Add(cards[index]);
        cards.Clear();
        cards.AddAll(sorted);
    }

    /// <summary>Which of these effects to activate now: its index, or -1 for none.</summary>
    public async Step<int> Chain(int player, List<Activation> effects, int special, Timing timing)
    {
        TellSelectChain(player, effects, special, timing);
        return await Index(effects.Count, mayDecline: true);
    }

    /// <summary>Asks for the order of effects that go on the chain by themselves.</summary>
    public async Step SortChain(int player, List<Activation> effects)
    {
        if (!CanRank(effects.Count)) return;
        TellSortChain(player, effects);
        await Order(effects.Count);
        sortedEffects.AddRange(effects);
        for (var i = 0; i < order.Count; i++) effects[i] = sortedEffects[order[i]];
        sortedEffects.Clear();
    }

    private readonly List<int> order = [];
    private readonly List<Activation> sortedEffects = [];

    /// <summary>An answer has a byte for each entry, so that more than fit keep their order: a player who could not answer would lose by time.</summary>
    private static bool CanRank(int entries) => entries is > 1 and <= Answer.MaxLength;

    private async Step Order(int count)
    {
        while (true)
        {
            await Next();
            if (ReadOrder(count)) return;
            Refuse();
        }
    }

    /// <summary>Answers give a rank for every entry; the order lists the entries by rank.</summary>
    private bool ReadOrder(int count)
    {
        order.Clear();
        for (var i = 0; i < count; i++) order.Add(i);
        if (answer.Number == RanksAnswer.AsListed) return true;
        if (!RanksAnswer.TryRead(answer.Bytes, count, out var ranks)) return false;
        for (var i = 0; i < count; i++) order[ranks.Ranks[i]] = i;
        return true;
    }

    private bool ReadCards(CardGroup offered, CardGroup chosen, out bool declined)
    {
        chosen.Clear();
        declined = false;
        if (!CardsAnswer.TryRead(answer.Bytes, out var read)) return false;
        declined = read.IsNone;
        foreach (var index in read.Indexes)
        {
            if (index >= offered.Count || chosen.Contains(offered[index])) return false;
            chosen.Add(offered[index]);
        }
        return true;
    }

    private void TellSelectCard(int player, CardGroup offered, int min, int max, bool cancelable)
    {
        Span<PlacedCard> entries = stackalloc PlacedCard[MaxEntries];
        duel.DeckSecrecy.NoteShown(offered);
        Messages.Send(new SelectCard(player, cancelable, min, max, List(offered, entries)));
    }

    private void TellSelectUnselect(int player, CardGroup offered, CardGroup chosen, bool mayFinish, bool mayCancel, int min, int max)
    {
        Span<PlacedCard> entries = stackalloc PlacedCard[MaxEntries];
        Span<PlacedCard> chosenEntries = stackalloc PlacedCard[MaxEntries];
        duel.DeckSecrecy.NoteShown(offered);
        duel.DeckSecrecy.NoteShown(chosen);
        Messages.Send(new SelectUnselect(player, mayFinish, mayCancel, min, max, List(offered, entries), List(chosen, chosenEntries)));
    }

    private void TellSelectTribute(int player, CardGroup offered, int needed)
    {
        Span<ListedTribute> entries = stackalloc ListedTribute[offered.Count];
        for (var i = 0; i < entries.Length; i++)
            entries[i] = new ListedTribute(offered[i].Code, offered[i].Place, (byte)duel.Values.TributesOf(offered[i]));
        Messages.Send(new SelectTribute(player, true, needed, needed, entries));
    }

    private void TellSortCard(int player, CardGroup cards)
    {
        Span<ListedCard> entries = stackalloc ListedCard[cards.Count];
        for (var i = 0; i < entries.Length; i++)
            entries[i] = new ListedCard(cards[i].IsIn(CardLocation.Deck) ? cards[i].Code : cards[i].CodeFor(player), cards[i].Place);
        duel.DeckSecrecy.NoteShown(cards);
        Messages.Send(new SortCard(player, entries));
    }

    private void TellSortChain(int player, List<Activation> effects)
    {
        Span<ListedCard> entries = stackalloc ListedCard[effects.Count];
        for (var i = 0; i < entries.Length; i++) entries[i] = new ListedCard(effects[i].Card.Code, effects[i].Card.Place);
        Messages.Send(new SortChain(player, entries));
    }

    private void TellSelectChain(int player, List<Activation> effects, int special, Timing timing)
    {
        Span<ListedChainEffect> entries = stackalloc ListedChainEffect[effects.Count];
        for (var i = 0; i < entries.Length; i++)
        {
            var (card, effect) = (effects[i].Card, effects[i].Effect);
            duel.DeckSecrecy.NoteShown(card);
            entries[i] = new ListedChainEffect(forced: false, card.Code, card.Place, effect.Description, isTrigger: effect.Kind == EffectKind.Trigger);
        }
        Messages.Send(new SelectChain(player, special, (int)timing, (int)timing, entries));
    }

    private static ReadOnlySpan<PlacedCard> List(CardGroup cards, Span<PlacedCard> into)
    {
        var count = Math.Min(cards.Count, into.Length);
        for (var i = 0; i < count; i++) into[i] = new PlacedCard(cards[i].Code, cards[i].Place);
        return into[..count];
    }
}
