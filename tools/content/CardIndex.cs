using System.Globalization;

namespace Corvane3.Tools.Content;

/// <summary>All cards of the content by code and by name in either language.</summary>
internal sealed class CardIndex
{
    private readonly Dictionary<int, CardEntry> byCode = [];
    private readonly Dictionary<string, CardEntry> byName = new(StringComparer.Ordinal);

    public IReadOnlyCollection<CardEntry> All => byCode.Values;

    /// <summary>False when the code is taken. The card is found by its name even so, or every deck with it would be faulty, too.</summary>
    public bool Add(CardEntry card)
    {
        byName.TryAdd(card.Name.English, card);
        byName.TryAdd(card.Name.Chinese, card);
        return byCode.TryAdd(card.Card.Id, card);
    }

    public CardEntry? Find(int code) => byCode.GetValueOrDefault(code);

    public CardEntry? Find(string nameOrCode) =>
        byName.GetValueOrDefault(nameOrCode) ?? (int.TryParse(nameOrCode, CultureInfo.InvariantCulture, out var code) ? Find(code) : null);
}
