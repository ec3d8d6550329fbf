using System.Diagnostics;
using Corvane3.Loop;
using Kestrel.Characters;
using Kestrel.Services;

namespace Kestrel.Replays;

/// <summary>Finds the deck of the library that was played on a replay's seat. Thread-safe: the index is replaced whole.</summary>
public sealed class ReplayDeckIndex
{
    public const int DefaultCase = DeckStore.DefaultDeckCase, FallbackCaseCount = 16;

    /// <summary>The part of its cards that a deck keeps while it is improved. Decks of different owners share less than half.</summary>
    private const double LeastLikeness = 2 / 3.0;

    private volatile Snapshot index = new([], null);

    /// <summary>The same for the same cards in any order; null without a main deck.</summary>
    private static string? Signature(IReadOnlyList<int> main, IReadOnlyList<int> extra) =>
        main.Count == 0 ? null : string.Join('.', Sorted(main, extra)) + ".";

    /// <summary>One of the stock cases, always the same one for the same cards.</summary>
    public static int DerivedCase(IReadOnlyList<int> main, IReadOnlyList<int> extra)
    {
        if (Signature(main, extra) is not { } signature) return DefaultCase;
        var hash = signature.Aggregate(17, (sum, unit) => unchecked(sum * 31 + unit));
        return DefaultCase + (int)(Math.Abs((long)hash) % FallbackCaseCount);
    }

    public void EnsureIndexed(TimeSpan maxAge)
    {
        if (index.Built is { } built && Stopwatch.GetElapsedTime(built) < maxAge) return;
        var entries = new List<Entry>();
        try
        {
            foreach (var group in DeckStore.GetGroupNames().Prepend(""))
                foreach (var key in DeckStore.GetDeckNames(group).Select(name => DeckKey.Of(group, name)))
                    if (DeckStore.TryRead(key) is { Main.Count: > 0 } deck)
                        entries.Add(new Entry(key, deck.Case, Sorted(deck.Main, deck.Extra), Sorted(deck.Main, deck.Extra, deck.Side)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn("[KSTR replays] deck index failed: " + failure.Message);
        }
        index = new Snapshot(entries, Stopwatch.GetTimestamp());
    }

    /// <summary>Fills in case, name and path of both seats' decks, and by whose owners the players are shown.</summary>
    public void ResolveDeckCases(ReplayInfo info)
    {
        for (var seat = 0; seat < 2; seat++)
        {
            var cards = Sorted(info.main[seat], info.extra[seat]);
            var match = MostLikely(info.players[seat], index.Entries.Where(deck => deck.Cards.SequenceEqual(cards)))
                ?? MostSimilar(cards, index.Entries.Where(deck => deck.CanBecome(cards)));
            info.deckCase[seat] = match?.DeckCase ?? DerivedCase(info.main[seat], info.extra[seat]);
            (info.deckName[seat], info.deckPath[seat]) = (match?.Key.Name, match?.Key.ToString());
            info.ownerDeck[seat] = (match ?? MostSimilar(cards, index.Entries.Where(deck => deck.Likeness(cards) >= LeastLikeness)))?.Key.ToString();
        }
    }

    /// <summary>Of decks with the same cards, that of the opponent with the player's name, else the one that was played most.</summary>
    private static Entry? MostLikely(string player, IEnumerable<Entry> decks) => decks
        .OrderByDescending(deck => CharacterRegistry.ForDeck($"{deck.Key}")?.Names.Contains(player) == true)
        .ThenByDescending(deck => DeckPlayCounts.Get(deck.Key.Group, deck.Key.Name)).FirstOrDefault();

    private static Entry? MostSimilar(int[] cards, IEnumerable<Entry> decks) => decks.MaxBy(deck => deck.Likeness(cards));

    private static int[] Sorted(params IEnumerable<int>[] lists) => [.. lists.SelectMany(list => list).Order()];

    /// <param name="Cards">Main and extra deck, sorted.</param>
    /// <param name="AllCards">The same with the side deck.</param>
    public sealed record Entry(DeckKey Key, int DeckCase, int[] Cards, int[] AllCards)
    {
        /// <summary>Whether an exchange with the side deck can lead to these cards.</summary>
        public bool CanBecome(int[] cards) => cards.Length == Cards.Length && CountShared(cards, AllCards) == cards.Length;

        /// <summary>The part of the cards that both have, from 0 to 1.</summary>
        public double Likeness(int[] cards) => (double)CountShared(cards, Cards) / Math.Max(cards.Length, Cards.Length);

        /// <summary>Counts what two sorted lists share.</summary>
        private static int CountShared(int[] a, int[] b)
        {
            var (shared, i, j) = (0, 0, 0);
            while (i < a.Length && j < b.Length)
            {
                var order = a[i].CompareTo(b[j]);
                if (order == 0) shared++;
                if (order <= 0) i++;
                if (order >= 0) j++;
            }
            return shared;
        }
    }

    private sealed record Snapshot(List<Entry> Entries, long? Built);
}
