using Kestrel.Services;

namespace Corvane3;

/// <summary>
/// What the game remembers of each account's cloud decks: how they were when their files and the cloud last agreed, and which of them the
/// player has deleted since. It is kept beside the decks, in a file of its own; without it, a sync keeps both versions of what differs.
/// </summary>
public sealed class CloudMemory(DataFolder folder)
{
    private readonly DeckTable<Account> accounts = new(folder, "Data/deck-cloud.json");

    internal Entry? Find(string userId, string deckId) =>
        accounts.Get(userId)?.Decks?.GetValueOrDefault(deckId) is { Name: not null, Text: not null } entry ? entry : null;

    /// <summary>Whether the player has said what is to happen with the decks of other accounts.</summary>
    internal bool HasAnswered(string userId) => accounts.Get(userId)?.HasAnswered == true;

    internal void NoteAnswer(string userId) => accounts.Change(all =>
    {
        all[userId] = (all.GetValueOrDefault(userId) ?? new Account()) with { HasAnswered = true };
        return true;
    });

    /// <summary>Remembers decks, or forgets those with null.</summary>
    internal void Note(string userId, params IEnumerable<(string DeckId, Entry? Entry)> changes) => accounts.Change(all =>
    {
        var account = all.GetValueOrDefault(userId) ?? new Account();
        var decks = new Dictionary<string, Entry>(account.Decks ?? []);
        var isChanged = false;
        foreach (var (id, entry) in changes)
        {
            if (decks.GetValueOrDefault(id) == entry) continue;
            isChanged = true;
            if (entry is null) decks.Remove(id);
            else decks[id] = entry;
        }
        if (isChanged) all[userId] = account with { Decks = decks };
        return isChanged;
    });

    /// <summary>Notes that the player has deleted these decks. Of a known user only the own ones count: others may still want theirs.</summary>
    internal void NoteDeleted(string? userId, IReadOnlyList<string> deckIds)
    {
        foreach (var user in userId is null ? accounts.Keys : [userId])
            Note(user, [.. from id in deckIds let entry = Find(user, id) where entry is not null select (id, entry with { IsDeleted = true })]);
    }

    /// <summary>A cloud deck at the last agreement.</summary>
    /// <param name="Name">Its key in the cloud.</param>
    /// <param name="File">The key of its file, which differs where a deck of another account has that name.</param>
    internal sealed record Entry(string Name, string File, string Text)
    {
        public bool IsDeleted { get; init; }

        /// <summary>What was sent since, with no reply yet. It may have arrived.</summary>
        public string? SentName { get; init; }

        /// <inheritdoc cref="SentName"/>
        public string? SentText { get; init; }

        public static Entry Of(DeckVersion version, DeckKey file) => new($"{version.Key}", $"{file}", version.Text);

        /// <summary>The version that both sides had, given what the cloud has now.</summary>
        public DeckVersion Agreed(DeckVersion record) =>
            SentName is not null && VersionOf(SentName, SentText ?? "", record) == record ? record : VersionOf(Name, Text, record);

        /// <summary>Card codes may have changed since the text was written, so one that differs is read again.</summary>
        private static DeckVersion VersionOf(string name, string text, DeckVersion record) =>
            text == record.Text ? record with { Key = DeckKey.Parse(name) } : DeckVersion.Of(DeckKey.Parse(name), text);
    }

    private sealed record Account
    {
        public bool HasAnswered { get; init; }

        public Dictionary<string, Entry>? Decks { get; init; }
    }
}
