using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Services;
using Record = Corvane3.OnlineDeck.OnlineDeckData;

namespace Corvane3;

/// <summary>
/// The file half of a deck sync: applies the cloud's list to the deck folder and tells what has to be sent. It never waits, so the
/// player cannot change a deck meanwhile. The later version of a deck wins; a different deck is never overwritten.
/// </summary>
internal sealed class DeckSync(IReadOnlyList<Record> cloud, string userId)
{
    private static readonly TimeSpan Tolerance = TimeSpan.FromSeconds(3);

    private readonly List<LocalDeck> locals = [];
    private bool hasFailed;

    private enum Step { None, Push, Pull, Upload, Delete }

    public Work Run()
    {
        Scan();
        foreach (var local in With(Step.Delete)) Delete(local);
        foreach (var local in With(Step.Pull)) Pull(local);
        foreach (var record in cloud.DistinctBy(record => record.deckId).Where(IsMissing).ToList()) Download(record);
        return new Work([.. With(Step.Push).Select(local => local.Key)], [.. With(Step.Upload).Select(local => local.Key)], hasFailed);
    }

    /// <summary>Writes the new id into a deck's file, under another name if the cloud has its own. Null if that fails.</summary>
    public OnlineDeck.PostDeck? PrepareUpload(DeckKey key, string id)
    {
        if (DeckStore.TryRead(key) is not { } deck) return null;
        var target = IsTakenInCloud(key) ? FreeKey(key) : key;
        return DeckStore.Move(key, target).ok && Write(deck, target, id, DateTime.UtcNow) ? OnlineDeck.PostDeck.Of(deck, target) : null;
    }

    private List<LocalDeck> With(Step step) => locals.FindAll(local => local.Step == step);

    private void Scan()
    {
        var keys = DeckStore.GetGroupNames().Prepend("").SelectMany(group => DeckStore.GetDeckNames(group).Select(name => new DeckKey(group, name)));
        foreach (var key in keys.Where(IsPlain))
        {
            if (DeckStore.TryRead(key) is { } deck) locals.Add(new LocalDeck(key, deck));
        }
        // Of several files with one id, the one with the cloud's name is the deck, and the others are new decks.
        foreach (var copies in locals.GroupBy(local => local.Deck.deckId))
        {
            if (cloud.FirstOrDefault(record => record.deckId == copies.Key) is not { } record) continue;
            var owner = copies.FirstOrDefault(local => local.Key == record.GetKey()) ?? copies.First();
            (owner.Record, owner.Step) = (record, Compare(owner, record));
        }
    }

    private static Step Compare(LocalDeck local, Record record)
    {
        var lead = File.GetLastWriteTimeUtc(PathOf(local.Key)) - record.GetUpdateUtcTime();
        if (record.isDelete) return lead > TimeSpan.Zero ? Step.Upload : Step.Delete;
        var isRenamed = local.Key != record.GetKey();
        if (!isRenamed && AreSame(local.Deck, record)) return Step.None;
        if (lead > Tolerance) return Step.Push;
        return (isRenamed || lead < -Tolerance) && IsUsable(record) ? Step.Pull : Step.None;
    }

    private void Delete(LocalDeck local)
    {
        if (Check(DeckStore.DeleteDeck(local.Key.Group, local.Key.Name).ok)) locals.Remove(local);
    }

    private void Pull(LocalDeck local)
    {
        var (record, target) = (local.Record!, local.Record!.GetKey());
        if (local.Key == target || MakeRoom(target) && Move(local, target)) Write(record.ToDeck(), target, record.deckId!, record.GetUpdateUtcTime());
        local.Step = Step.None;
    }

    private bool IsMissing(Record record) => !record.isDelete && IsUsable(record) && locals.All(local => local.Record?.deckId != record.deckId);

    private void Download(Record record)
    {
        var (key, deck) = (record.GetKey(), record.ToDeck());
        var twin = locals.Find(local => local.Key == key && local.Step == Step.Upload && AreSame(local.Deck, record));
        if (twin is not null) locals.Remove(twin);
        if ((twin is not null || MakeRoom(key)) && Write(deck, key, record.deckId!, record.GetUpdateUtcTime()))
            locals.Add(new LocalDeck(key, deck) { Record = record, Step = Step.None });
    }

    /// <summary>Renames the file that is in the way. If the cloud knows that deck, it will be told the new name.</summary>
    private bool MakeRoom(DeckKey key)
    {
        if (!key.Exists) return true;
        var other = locals.Find(local => local.Key == key) ?? locals.Find(local => $"{local.Key}".Equals($"{key}", StringComparison.OrdinalIgnoreCase));
        if (!Check(other is not null) || !Move(other!, FreeKey(other!.Key))) return false;
        if (other.Step == Step.None) other.Step = Step.Push;
        return true;
    }

    private bool Move(LocalDeck local, DeckKey target)
    {
        if (!Check(DeckStore.Move(local.Key, target).ok)) return false;
        local.Key = target;
        return true;
    }

    private bool Write(Deck deck, DeckKey key, string id, DateTime time)
    {
        (deck.type, deck.deckId, deck.userId) = (key.Group, id, userId);
        return Check(deck.Save(key.Name, time, upload: false, showHint: false));
    }

    private bool Check(bool succeeded)
    {
        hasFailed |= !succeeded;
        return succeeded;
    }

    private DeckKey FreeKey(DeckKey key)
    {
        do key = key with { Name = $"{key.Name} - {Loc.Text("Copy")}" };
        while (key.Exists || IsTakenInCloud(key));
        return key;
    }

    private bool IsTakenInCloud(DeckKey key) => cloud.Any(record => !record.isDelete && record.GetKey() == key);

    private static bool AreSame(Deck deck, Record record) => new Record { deckZdk = deck.GetZDK() }.ToDeck().GetZDK() == record.ToDeck().GetZDK();

    /// <summary>Names from the cloud become a path, and a record without a text would empty its file.</summary>
    private static bool IsUsable(Record record)
    {
        if (IsPlain(record.GetKey()) && !string.IsNullOrEmpty(record.deckZdk)) return true;
        Log.Warn($"The cloud deck {record.deckId} is left out: it has no text, or a name that no file can have.");
        return false;
    }

    /// <summary>Whether <see cref="Deck.Save"/> writes exactly this file, and the library lists it.</summary>
    private static bool IsPlain(DeckKey key) =>
        DeckStore.IsValidName(key.Name) && !key.Name.Contains(':') && Deck.NormalizeDeckFileName(key.Name) == key.Name
        && (key.Group == "" || DeckStore.IsValidName(key.Group) && SafeName.IsSafe(key.Group));

    private static string PathOf(DeckKey key) => DataFolder.Current.PathOf(DeckStore.DeckPath(key.Group, key.Name));

    /// <summary>The decks to update in the cloud, those that it lacks, and whether a file could not be changed.</summary>
    public sealed record Work(IReadOnlyList<DeckKey> ToPush, IReadOnlyList<DeckKey> ToUpload, bool HasFailed);

    private sealed class LocalDeck(DeckKey key, Deck deck)
    {
        public DeckKey Key { get; set; } = key;

        public Deck Deck { get; } = deck;

        public Record? Record { get; set; }

        public Step Step { get; set; } = Step.Upload;
    }
}
