using Corvane3.Data;

namespace Corvane3.Duel;

/// <content>Counters, notes and chain links on a card.</content>
public sealed partial class GameCard
{
    private readonly OrderedDictionary<int, int> counters = [];

    /// <summary>The count of each type of counter, in the order in which the types came.</summary>
    public IReadOnlyDictionary<int, int> cardCounters => counters;

    /// <summary>Notes that are shown with the card's text.</summary>
    public MultiStringMaster tails { get; } = new();

    /// <summary>The numbers of its links that have not resolved yet.</summary>
    public List<int> chains { get; } = [];

    public int GetCounterCount(int type) => counters.GetValueOrDefault(type);

    public void AddCounter(int type, int count)
    {
        if (count < 1) return;
        counters[type] = GetCounterCount(type) + count;
        tails.Add(StringHelper.GetCounterName(type), count);
        NotifyChanged();
    }

    public void RemoveCounter(int type, int count)
    {
        if (count < 1 || !counters.TryGetValue(type, out var held)) return;
        if (held > count) counters[type] = held - count;
        else counters.Remove(type);
        tails.Remove(StringHelper.GetCounterName(type), count);
        NotifyChanged();
    }

    public void AddStringTail(string text)
    {
        tails.Add(text);
        NotifyChanged();
    }

    public void RemoveStringTail(string text, bool all = false)
    {
        tails.Remove(text, all);
        NotifyChanged();
    }

    public void ClearAllTails()
    {
        counters.Clear();
        tails.Clear();
        NotifyChanged();
    }
}
