using System.Globalization;

namespace Corvane3.Tools.Content;

/// <summary>All cards of the content by code and by English name.</summary>
internal sealed class CardIndex
{
    private readonly Dictionary<int, CardEntry> byCode = [];
    private readonly Dictionary<string, CardEntry> byName = new(StringComparer.Ordinal);

    public IReadOnlyCollection<CardEntry> All => byCode.Values;

    /// <summary>False when the code is taken.</summary>
    public bool Add(CardEntry card)
    {
        if (!byCode.TryAdd(card.Card.Id, card)) return false;
        byName.TryAdd(card.Name.English, card);
        return true;
    }

    public CardEntry? Find(int code) => byCode.GetValueOrDefault(code);

    public CardEntry? Find(string nameOrCode) =>
        byName.GetValueOrDefault(nameOrCode) ?? (int.TryParse(nameOrCode, CultureInfo.InvariantCulture, out var code) ? Find(code) : null);
}
