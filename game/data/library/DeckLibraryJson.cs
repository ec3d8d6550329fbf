using Corvane3;

namespace Kestrel.Services;

/// <summary>The deck library as the script pages read it. Thread-safe.</summary>
public static class DeckLibraryJson
{
    public static string BuildGroupsJson() => Json.Compact(DeckStore.GetGroups().Select(group =>
        new { group.name, group.deckCount, group.copyCount, repCase = group.representativeCase, hasCover = group.coverPath != "" }));

    /// <summary>The decks of one group, or of <see cref="DeckStore.AllGroups"/>, which leaves out the copies for cups.</summary>
    public static string BuildDecksJson(string? group) => group == DeckStore.AllGroups
        ? TogetherToJson(DeckStore.GetGroups().SelectMany(each => DeckStore.GetDecks(each.name)))
        : ToJson(DeckStore.GetDecks(group));

    /// <summary>The decks JSON of every group and of all together, reading each deck once.</summary>
    public static Dictionary<string, string> BuildAllDecksJson()
    {
        var groups = DeckStore.GetGroups().Select(group => (group.name, decks: DeckStore.GetDecks(group.name))).ToList();
        var lists = groups.ToDictionary(group => group.name, group => ToJson(group.decks));
        lists[DeckStore.AllGroups] = TogetherToJson(groups.SelectMany(group => group.decks));
        return lists;
    }

    private static string TogetherToJson(IEnumerable<DeckStore.DeckInfo> decks) =>
        ToJson(decks.Where(deck => !DeckStore.IsCupCopy(new(deck.group, deck.name))));

    private static string ToJson(IEnumerable<DeckStore.DeckInfo> decks) => Json.Compact(decks.Select(deck => new
    {
        deck.name, deck.group, deck.deckCase, main = deck.mainCount, extra = deck.extraCount, side = deck.sideCount,
        deck.characterId, deck.characterName, deck.pickup, playCount = DeckPlayCounts.Get(deck.group, deck.name), deck.createdUtc,
    }));
}
