using System.Runtime.InteropServices;

namespace Corvane3.Rules;

/// <summary>A few cards in order, each once. Groups come from a <see cref="CardGroups"/> and go back to it when disposed.</summary>
internal sealed class CardGroup(CardGroups home) : IDisposable
{
    private readonly List<Card> cards = new(16);

    public int Count => cards.Count;

    public Card this[int index] => cards[index];

    public ReadOnlySpan<Card> Cards => CollectionsMarshal.AsSpan(cards);

    public List<Card>.Enumerator GetEnumerator() => cards.GetEnumerator();

    public bool Contains(Card card)
    {
        foreach (var own in Cards)
            if (own == card) return true;
        return false;
    }

    public void Add(Card card)
    {
        if (!Contains(card)) cards.Add(card);
    }

    /// <summary>Adds cards that are not in the group yet.</summary>
    public void AddNew(List<Card> others) => cards.AddRange(others);

    public void AddAll(CardGroup others)
    {
        foreach (var card in others) Add(card);
    }

    public void Remove(Card card) => cards.Remove(card);

    public void Clear() => cards.Clear();

    public void Dispose()
    {
        cards.Clear();
        home.TakeBack(this);
    }
}
