using Corvane3.Loop;
using Kestrel.Services;

namespace Kestrel.Replays;

/// <summary>Finds the deck of the library that holds exactly the cards of a replay's seat. Thread-safe: the index is replaced whole.</summary>
public sealed class ReplayDeckIndex
{
    public const int DefaultCase = DeckStore.DefaultDeckCase, FallbackCaseCount = 16;

    private volatile Snapshot index = new([], DateTime.MinValue);

    /// <summary>The same for the same cards in any order; null without a main deck.</summary>
    public static string? Signature(IReadOnlyList<int> main, IReadOnlyList<int> extra) =>
        main.Count == 0 ? null : string.Join('.', main.Concat(extra).Order()) + ".";

    /// <summary>One of the stock cases, always the same one for the same cards.</summary>
    public static int DerivedCase(IReadOnlyList<int> main, IReadOnlyList<int> extra)
    {
        if (Signature(main, extra) is not { } signature) return DefaultCase;
        var hash = signature.Aggregate(17, (sum, unit) => unchecked(sum * 31 + unit));
        return DefaultCase + (int)(Math.Abs((long)hash) % FallbackCaseCount);
    }

    public void EnsureIndexed(TimeSpan maxAge)
    {
        if (DateTime.UtcNow - index.Built < maxAge) return;
        var entries = new Dictionary<string, Entry>();
        try
        {
            foreach (var group in DeckStore.GetGroupNames().Prepend(""))
                foreach (var key in DeckStore.GetDeckNames(group).Select(name => DeckKey.Of(group, name)))
                    if (DeckStore.TryRead(key) is { } deck && Signature(deck.Main, deck.Extra) is { } signature)
                        entries.TryAdd(signature, new Entry(key, deck.Case));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn("[KSTR replays] deck index failed: " + failure.Message);
        }
        index = new Snapshot(entries, DateTime.UtcNow);
    }

    public Entry? Match(IReadOnlyList<int> main, IReadOnlyList<int> extra) =>
        Signature(main, extra) is { } signature ? index.Entries.GetValueOrDefault(signature) : null;

    /// <summary>Fills in case, name and path of both seats' decks.</summary>
    public void ResolveDeckCases(ReplayInfo info)
    {
        for (var seat = 0; seat < 2; seat++)
        {
            var match = Match(info.main[seat], info.extra[seat]);
            info.deckCase[seat] = match?.DeckCase ?? DerivedCase(info.main[seat], info.extra[seat]);
            (info.deckName[seat], info.deckPath[seat]) = (match?.Key.Name, match?.Key.ToString());
        }
    }

    public sealed record Entry(DeckKey Key, int DeckCase);

    private sealed record Snapshot(Dictionary<string, Entry> Entries, DateTime Built);
}
