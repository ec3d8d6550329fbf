using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Services;
using Record = Corvane3.OnlineDeck.OnlineDeckData;
using Step = Corvane3.DeckMerge.Step;

namespace Corvane3;

/// <summary>
/// The file half of a deck sync: applies the cloud's list to the deck folder and tells what has to be sent. It never waits, so the
/// player cannot change a deck meanwhile. What differs on both sides is kept twice, and files of other accounts stay as they are.
/// </summary>
internal sealed class DeckSync(IReadOnlyList<Record> cloud, DeckFiles files, CloudMemory memory, CloudUser user)
{
    private readonly HashSet<DeckKey> takenInCloud = [.. cloud.Where(record => !record.isDelete).Select(record => record.GetKey())];
    private readonly Dictionary<string, DeckVersion> versions = [];
    private readonly List<LocalDeck> locals = [];
    private readonly List<string> toDelete = [];
    private readonly List<(DeckKey Deck, DeckKey Copy)> keptTwice = [];
    private readonly List<DeckKey> putAside = [], returned = [];
    private bool hasFailed, hasChangedFiles;

    /// <param name="takesForeignDecks">Whether the player wants the decks of other accounts, too.</param>
    public Work Run(bool takesForeignDecks)
    {
        Scan(takesForeignDecks);
        foreach (var local in With(Step.DeleteFile)) Delete(local);
        foreach (var local in With(Step.KeepBoth)) KeepBoth(local);
        foreach (var local in With(Step.Merge)) Merge(local);
        foreach (var record in cloud.DistinctBy(record => record.deckId).Where(IsMissing).ToList()) Restore(record);

        var settled = locals.FindAll(local => local.IsSettled);
        memory.Note(user.Id, settled.Select(local => (local.DeckId, (CloudMemory.Entry?)EntryOf(local, VersionOf(local.Record!)))));
        var gone = cloud.Where(record => record.isDelete && locals.All(local => local.Record != record));
        memory.Note(user.Id, gone.Select(record => (record.deckId!, (CloudMemory.Entry?)null)));
        return new Work
        {
            ToSend = [.. from local in settled where local.Version != VersionOf(local.Record!) select (local.Key, local.Version.Key)],
            ToUpload = [.. With(Step.Upload).Select(local => local.Key)],
            ToDelete = toDelete,
            PutAside = putAside,
            KeptTwice = keptTwice,
            Returned = returned,
            ForeignDecks = locals.Count(local => local is { IsForeign: true, IsShipped: false }),
            HasChangedFiles = hasChangedFiles,
            HasFailed = hasFailed,
        };
    }

    /// <summary>Writes the new id into a deck's file, under another name if the cloud has its own. Null if that fails.</summary>
    public OnlineDeck.PostDeck? PrepareUpload(DeckKey key, string id)
    {
        if (DeckStore.TryRead(key) is not { } deck) return null;
        var target = takenInCloud.Contains(key) ? FreeKey(key) : key;
        return DeckStore.Move(key, target).ok && Write(deck, target, id, DateTime.UtcNow) ? OnlineDeck.PostDeck.Of(deck, target) : null;
    }

    private DeckVersion VersionOf(Record record) =>
        versions.TryGetValue(record.deckId!, out var known) ? known : versions[record.deckId!] = record.GetVersion();

    /// <summary>A new name is noted only when the cloud has it. Until then it would pass for one that the file has on this device alone.</summary>
    private static CloudMemory.Entry EntryOf(LocalDeck local, DeckVersion record) =>
        CloudMemory.Entry.Of(record, local.Version.Key == record.Key ? local.Key : record.Key);

    private List<LocalDeck> With(Step step) => locals.FindAll(local => local.Step == step);

    private void Scan(bool takesForeignDecks)
    {
        var keys = DeckStore.GetGroupNames().Prepend("").SelectMany(group => DeckStore.GetDeckNames(group).Select(name => new DeckKey(group, name)));
        foreach (var key in keys.Where(IsPlain))
        {
            if (DeckStore.TryRead(key) is { } deck) locals.Add(new LocalDeck(key, deck));
        }
        var foreign = new List<LocalDeck>();
        foreach (var copies in locals.GroupBy(local => local.DeckId))
        {
            if (cloud.FirstOrDefault(record => record.deckId == copies.Key) is { } record) Match([.. copies], record);
            else foreign.AddRange(copies.Where(local => !user.Owns(local.Owner)));
        }
        LeaveOut(foreign, takesForeignDecks);
    }

    /// <summary>
    /// Leaves files of other accounts as they are. The decks that came with the game have an owner, too, since the first sync has uploaded
    /// them. The unchanged ones are always left out: they are nobody's work, and every player has them.
    /// </summary>
    private void LeaveOut(List<LocalDeck> foreign, bool takesForeignDecks)
    {
        var shipped = files.FindShipped([.. foreign.Select(local => local.Version)]);
        foreach (var local in foreign)
        {
            local.IsShipped = shipped.Contains(local.Version);
            if (!takesForeignDecks || local.IsShipped) (local.Step, local.IsForeign) = (Step.None, true);
        }
    }

    /// <summary>Of the files with a deck's id, one is the deck at most, and the others are new decks.</summary>
    private void Match(List<LocalDeck> copies, Record record)
    {
        var (entry, theirs) = (memory.Find(user.Id, record.deckId!), VersionOf(record));
        var last = entry?.Agreed(theirs);
        if (FindDeck(copies, entry, record, (last ?? theirs).Text) is not { } owner) return;

        // A file may have another name here than in the cloud.
        if ($"{owner.Key}" == entry?.File) owner.Version = owner.Version with { Key = last!.Value.Key };
        else if (entry is null && owner.Version.Text == theirs.Text) owner.Version = theirs;

        owner.Record = record;
        var plan = DeckMerge.Decide(owner.Version, last, record.isDelete ? null : theirs);
        var hasToWait = plan.Step == Step.Merge && plan.Result.Text != owner.Version.Text && files.IsOpen?.Invoke(owner.Key) == true;
        (owner.Step, owner.Merged) = !hasToWait && (record.isDelete || IsUsable(record)) ? (plan.Step, plan.Result) : (Step.None, default);
    }

    /// <summary>
    /// Goes by the name, then by the cards. A file with neither may be a stranger's, which must not replace a public deck. It is the deck only
    /// if that was here, was not deleted, and has no other file. Everybody knows a public deck's name, so that counts only where the deck was.
    /// </summary>
    private static LocalDeck? FindDeck(List<LocalDeck> copies, CloudMemory.Entry? entry, Record record, string text) =>
        copies.Find(local => $"{local.Key}" == entry?.File) ?? copies.Find(local => !record.isPublic && local.Key == record.GetKey())
        ?? copies.Find(local => local.Version.Text == text) ?? (entry is { IsDeleted: false } && copies.Count == 1 ? copies[0] : null);

    private void Delete(LocalDeck local)
    {
        if (!Check(DeckStore.PutAside(local.Key).ok)) return;
        locals.Remove(local);
        putAside.Add(local.Key);
    }

    private void KeepBoth(LocalDeck local)
    {
        var record = local.Record!;
        var copy = new LocalDeck(FreeKey(record.GetKey()), record.ToDeck());
        if (!Write(record.ToDeck(), copy.Key, id: "", record.GetUpdateUtcTime())) return;
        locals.Add(copy);
        keptTwice.Add((local.Key, copy.Key));
        local.IsSettled = true;
    }

    private void Merge(LocalDeck local)
    {
        var (record, merged) = (local.Record!, local.Merged);
        if (merged.Key != local.Version.Key && !(MakeRoom(merged.Key) is { } target && Move(local, target))) return;
        if (merged.Text != local.Version.Text && !Write(record.ToDeck(), local.Key, record.deckId!, record.GetUpdateUtcTime())) return;
        (local.Version, local.IsSettled) = (merged, true);
    }

    private bool IsMissing(Record record) => !record.isDelete && locals.All(local => local.Record?.deckId != record.deckId) && IsUsable(record);

    /// <summary>Deletes a cloud deck whose file the player has deleted, and writes the file of any other.</summary>
    private void Restore(Record record)
    {
        var (entry, version) = (memory.Find(user.Id, record.deckId!), VersionOf(record));
        // On a shared computer, the same deck may still be here with the id of another account's copy.
        var wasDeletedHere = entry is { IsDeleted: true } && locals.All(local => local.Version != version);
        if (DeckMerge.Decide(file: null, entry?.Agreed(version), version, wasDeletedHere).Step == Step.DeleteRecord) toDelete.Add(record.deckId!);
        else if (Download(record) && wasDeletedHere) returned.Add(version.Key);
    }

    private bool Download(Record record)
    {
        var version = VersionOf(record);
        // The same deck, new here or of another account, becomes this one.
        var twin = locals.Find(local => local.Version == version && (local.Record is null || local.IsSettled));
        if (twin?.Record is { } other)
        {
            // Two devices have uploaded it at once. They have to agree on the record that stays.
            var surplus = new[] { record, other }.OrderBy(each => each.isPublic).ThenBy(each => each.deckId, StringComparer.Ordinal).First();
            toDelete.Add(surplus.deckId!);
            if (surplus == record) return false;
        }
        if (twin is not null) locals.Remove(twin);
        if ((twin?.Key ?? MakeRoom(version.Key)) is not { } key || !Write(record.ToDeck(), key, record.deckId!, record.GetUpdateUtcTime())) return false;
        locals.Add(new LocalDeck(key, record.ToDeck()) { Record = record, Version = version, Step = Step.None, IsSettled = true });
        return true;
    }

    /// <summary>
    /// Returns the key for a cloud deck's file. The player's own deck in its place is renamed, also in the cloud. One of another account
    /// stays, and the file gets another name. Null on a failure.
    /// </summary>
    private DeckKey? MakeRoom(DeckKey key)
    {
        if (!key.Exists) return key;
        var other = locals.Find(local => local.Key == key) ?? locals.Find(local => DataPath.AreAlike($"{local.Key}", $"{key}"));
        if (other is null)
        {
            hasFailed = true;
            return null;
        }
        if (other.IsForeign) return FreeKey(key);
        if (!Move(other, FreeKey(other.Key))) return null;
        other.Version = other.Version with { Key = other.Key };
        return key;
    }

    private bool Move(LocalDeck local, DeckKey target)
    {
        if (!Check(DeckStore.Move(local.Key, target).ok)) return false;
        local.Key = target;
        return true;
    }

    private bool Write(Deck deck, DeckKey key, string id, DateTime time)
    {
        (deck.type, deck.deckId, deck.userId) = (key.Group, id, user.Id);
        return Check(deck.Save(key.Name, time, upload: false, showHint: false));
    }

    /// <summary>Notes the outcome of a change to a file.</summary>
    private bool Check(bool succeeded)
    {
        hasFailed |= !succeeded;
        hasChangedFiles |= succeeded;
        return succeeded;
    }

    private DeckKey FreeKey(DeckKey key) => key.FreeCopy(takenInCloud.Contains);

    /// <summary>Names from the cloud become a path, and a record without a text would empty its file. One that is too long could not be read again.</summary>
    private static bool IsUsable(Record record)
    {
        if (IsPlain(record.GetKey()) && record.deckZdk is { Length: > 0 and <= DeckFiles.MaxLength }) return true;
        Log.Warn($"The cloud deck {record.deckId} is left out: it has no text, far too many cards, or a name that no file can have.");
        return false;
    }

    /// <summary>Whether <see cref="Deck.Save"/> writes exactly this file, and the library lists it.</summary>
    private static bool IsPlain(DeckKey key) =>
        DeckStore.IsValidName(key.Name) && !key.Name.Contains(':') && Deck.NormalizeDeckFileName(key.Name) == key.Name
        && (key.Group == "" || DeckStore.IsValidName(key.Group) && SafeName.IsSafe(key.Group));

    /// <summary>What is left to do in the cloud, and what the player should know.</summary>
    public sealed record Work
    {
        /// <summary>Changed decks: the key of the file, and the key that the deck has in the cloud from now on.</summary>
        public required IReadOnlyList<(DeckKey File, DeckKey Name)> ToSend { get; init; }

        /// <summary>Decks that the cloud lacks.</summary>
        public required IReadOnlyList<DeckKey> ToUpload { get; init; }

        /// <summary>The ids of cloud decks.</summary>
        public required IReadOnlyList<string> ToDelete { get; init; }

        /// <summary>Decks that were deleted elsewhere, and whose files are kept outside the library.</summary>
        public required IReadOnlyList<DeckKey> PutAside { get; init; }

        /// <summary>Decks that had changed on both sides, and the new decks that hold the cloud's versions.</summary>
        public required IReadOnlyList<(DeckKey Deck, DeckKey Copy)> KeptTwice { get; init; }

        /// <summary>Decks that were deleted here, but changed elsewhere.</summary>
        public required IReadOnlyList<DeckKey> Returned { get; init; }

        /// <summary>The number of decks that were left out because they are another account's own.</summary>
        public required int ForeignDecks { get; init; }

        public required bool HasChangedFiles { get; init; }

        /// <summary>Whether a file could not be changed.</summary>
        public required bool HasFailed { get; init; }
    }

    private sealed class LocalDeck(DeckKey key, Deck deck)
    {
        private readonly string id = deck.deckId;

        /// <summary>The key of the file.</summary>
        public DeckKey Key { get; set; } = key;

        public string DeckId => Record?.deckId ?? id;

        public string Owner { get; } = deck.userId;

        /// <summary>The deck as the cloud should have it.</summary>
        public DeckVersion Version { get; set; } = DeckVersion.Of(key, deck);

        public Record? Record { get; set; }

        public Step Step { get; set; } = Step.Upload;

        public DeckVersion Merged { get; set; }

        public bool IsForeign { get; set; }

        /// <summary>Of a deck with another owner: it is as it came with the game.</summary>
        public bool IsShipped { get; set; }

        /// <summary>The file has all that the record has. It may have more, which is then sent.</summary>
        public bool IsSettled { get; set; }
    }
}
