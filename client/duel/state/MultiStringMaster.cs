namespace Corvane3.Duel;

/// <summary>A counted list of distinct short texts, joined into one line each: "text", or "text*3" for repeats.</summary>
public sealed class MultiStringMaster
{
    /// <summary>No card has so many notes. A server can give it each text of thousands of cards, and all are searched with every update.</summary>
    private const int MaxParts = 256;

    private readonly List<(string Text, int Count)> parts = [];

    public string managedString => string.Concat(parts.Select(part => part.Count == 1 ? $"{part.Text}\n" : $"{part.Text}*{part.Count}\n"));

    public void Add(string text, int count = 1)
    {
        if (string.IsNullOrWhiteSpace(text) || count < 1) return;
        var index = parts.FindIndex(part => part.Text == text);
        if (index >= 0) parts[index] = (text, parts[index].Count + count);
        else if (parts.Count < MaxParts) parts.Add((text, count));
    }

    /// <summary>Counts down, or removes, the part with this text, else the last one that contains it.</summary>
    public void Remove(string text, bool all = false) => Remove(text, all ? int.MaxValue : 1);

    public void Remove(string text, int count)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        var index = parts.FindIndex(part => part.Text == text);
        if (index < 0) index = parts.FindLastIndex(part => part.Text.Contains(text, StringComparison.Ordinal));
        if (index < 0) return;
        if (parts[index].Count <= count) parts.RemoveAt(index);
        else parts[index] = (parts[index].Text, parts[index].Count - count);
    }

    public void Clear() => parts.Clear();
}
