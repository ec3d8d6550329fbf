using System.Globalization;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Net;
using Kestrel.Services;

namespace Corvane3;

/// <summary>
/// The player's own cloud decks. Operations on them run one at a time, each for the account that asked for it: after a logout the
/// request under way throws an <see cref="OperationCanceledException"/>, which ends the operation. Files are read anew after every wait.
/// </summary>
public sealed partial class OnlineDeck
{
    /// <summary>The pause before a cloud that did not answer is asked again.</summary>
    private const double SecondsBetweenTries = 15;

    private const int MaxIdLength = 100;

    private Task queue = Task.CompletedTask;

    /// <summary>A sync that has not begun yet. It will read all files, so it serves whoever asks for one meanwhile.</summary>
    private Task<bool>? nextSync;

    /// <summary>The last sync got no answer, so the cloud lacks what has changed since.</summary>
    private bool isBehind;
    private bool isRepeating;
    private Task catchingUp = Task.CompletedTask;

    /// <summary>The cloud's list, deleted decks included. Null until this login has fetched it.</summary>
    private List<OnlineDeckData>? decks;

    private bool hasAsked;

    private bool IsSyncOn => IsSetUp && IsSignedIn && Config.Get(GameOptions.SyncDeck);

    private QuillnetUserInfo User => platform.account!.user;

    private string UserId => User.id.ToString(CultureInfo.InvariantCulture);

    private CloudUser Owner => new(UserId, User.username);

    /// <summary>
    /// Asks whether so many decks of other accounts are to go into this one's cloud, too, and passes the answer on. Returns false if this
    /// is no time to ask. Each account is asked until it has answered, and again when the player turns the cloud on.
    /// </summary>
    public Func<int, Action<bool>, bool>? AskAboutForeignDecks { get; set; }

    /// <summary>Raised when a sync has added, changed, renamed or deleted decks of the library.</summary>
    public event Action? FilesChanged;

    public Task WhenIdle() => queue;

    /// <summary>A deck file from elsewhere can have the id of one of the player's decks, which must not become public in its place.</summary>
    public bool? IsPublic(DeckKey file, string deckId) =>
        GetByID(deckId) is { isDelete: false } record && memory.Find(UserId, deckId) is { } entry && DeckStore.IsSameFile(DeckKey.Parse(entry.File), file)
            ? record.isPublic : null;

    /// <summary>Reconciles the deck folder with the cloud, if "SyncDeck" is on. Every login starts it.</summary>
    public Task<bool> SyncDecks()
    {
        if (nextSync is { } waiting && IsSyncOn) return waiting;
        var hasBegun = false;
        var sync = Enqueue(IsSyncOn, () =>
        {
            (hasBegun, nextSync) = (true, null);
            return Sync();
        });
        nextSync = hasBegun || sync.IsCompleted ? null : sync;
        return sync;
    }

    /// <summary>Turns "SyncDeck" on, and syncs if the player is signed in.</summary>
    public Task<bool> TurnOn()
    {
        Config.Set(GameOptions.SyncDeck, true);
        Config.Save();
        return Enqueue(IsSyncOn, () => Sync(asksAgain: true));
    }

    public Task<bool> DeleteDecks(IReadOnlyList<string> ids)
    {
        memory.NoteDeleted(IsSignedIn ? UserId : null, ids);
        return ids.Count > 0 ? SyncDecks() : Task.FromResult(false);
    }

    public Task<bool> UpdatePublicState(string deckId, bool isPublic) => Enqueue(IsSignedIn, async () =>
    {
        if (!await Post("deck/public", new PostPublicBody(User.id, deckId, isPublic), failureText: null)) return false;
        Change(deckId, record => record with { isPublic = isPublic });
        return true;
    });

    internal void ForgetDecks() => (decks, nextSync, hasAsked, isBehind, catchingUp) = (null, null, false, false, Task.CompletedTask);

    /// <summary>Whether this can be a deck's id. It is a line in the deck's file, so any other text could add cards or spoil the file.</summary>
    private static bool IsId(string? id) => id is { Length: > 0 and <= MaxIdLength } && id.All(sign => sign is > ' ' and not ('#' or '\\'));

    private OnlineDeckData? GetByID(string deckId) => decks?.Find(record => record.deckId == deckId);

    private void Change(string deckId, Func<OnlineDeckData, OnlineDeckData> change) =>
        decks = decks?.ConvertAll(record => record.deckId == deckId ? change(record) : record);

    /// <summary>Who saves a deck owns it, also if the cloud cannot be reached before someone else signs in.</summary>
    private void Claim(Deck deck)
    {
        if (!IsSignedIn || deck.userId != "" && (Owner.Owns(deck.userId) || GetByID(deck.deckId) is not null)) return;
        if (deck.userId != "") deck.deckId = "";
        deck.userId = UserId;
    }

    private Task<bool> SyncSaved(string replacedId) => replacedId == "" ? SyncDecks() : DeleteDecks([replacedId]);

    private async Task<bool> Sync(bool asksAgain = false, bool takesForeignDecks = false)
    {
        isBehind = false;
        var isDone = await Reconcile(asksAgain, takesForeignDecks);
        if (isBehind && catchingUp.IsCompleted) (catchingUp = CatchUp()).Forget();
        return isDone;
    }

    /// <summary>Repeats the sync until the cloud answers. The player has heard of the first failure only.</summary>
    private async Task CatchUp()
    {
        var session = platform.Session;
        do
        {
            await Frame.DelayReal(SecondsBetweenTries, session);
            await Enqueue(IsSyncOn, async () =>
            {
                isRepeating = true;
                try { return !isBehind || await Sync(); }
                finally { isRepeating = false; }
            });
        }
        while (isBehind);
    }

    private async Task<bool> Reconcile(bool asksAgain, bool takesForeignDecks)
    {
        if (!await GetAllDecks()) return false;
        var work = new DeckSync(decks!, files, memory, Owner).Run(takesForeignDecks);
        Report(work);
        if (work.HasChangedFiles) FilesChanged?.Invoke();
        if (work.ForeignDecks > 0 && (asksAgain || !hasAsked && !memory.HasAnswered(UserId))) AskAbout(work.ForeignDecks);

        // The cloud gets the new decks first, since some hold the versions that the changed ones replace.
        var (isAnswered, isComplete) = await UploadDecks(work.ToUpload);
        if (!isAnswered) return false;
        foreach (var (file, name) in work.ToSend)
        {
            if (!await SyncDeck(file, name)) return false;
        }
        PostDeck[] deletions = [.. work.ToDelete.Select(id => new PostDeck(id, isDelete: true))];
        return (deletions.Length == 0 || await PostDecks(deletions, Loc.Text("Couldn't delete the cloud deck: "))) && isComplete && !work.HasFailed;
    }

    private static void Report(DeckSync.Work work)
    {
        if (work.HasFailed) Notify.Warn(Loc.Text("Couldn't sync your decks."));
        if (work.PutAside is [var gone])
            Notify.Warn(Loc.Text("“{0}” was deleted on another computer. Its file is kept in “{1}”.", Loc.DeckTitle(gone.Name), DeckStore.DeletedFolder));
        else if (work.PutAside.Count > 0)
            Notify.Warn(Loc.Text("{0} decks were deleted on another computer. Their files are kept in “{1}”.", work.PutAside.Count, DeckStore.DeletedFolder));
        if (work.KeptTwice is [var (deck, copy)])
            Notify.Warn(Loc.Text("“{0}” was different in the cloud. That version is now “{1}”.", Loc.DeckTitle(deck.Name), Loc.DeckTitle(copy.Name)));
        else if (work.KeptTwice.Count > 0)
            Notify.Warn(Loc.Text("[?] decks were different in the cloud. Those versions are now copies beside them.", work.KeptTwice.Count));
        foreach (var returned in work.Returned)
            Notify.Warn(Loc.Text("“[?]” is back: it was changed on another computer.", Loc.DeckTitle(returned.Name)));
    }

    private void AskAbout(int foreignDecks)
    {
        var session = platform.Session;
        hasAsked = AskAboutForeignDecks?.Invoke(foreignDecks, isWanted =>
        {
            if (session.IsCancellationRequested) return; // someone else may have signed in since
            if (isWanted) Enqueue(IsSyncOn, TakeForeignDecks).Forget();
            else memory.NoteAnswer(UserId);
        }) == true;
    }

    private async Task<bool> TakeForeignDecks()
    {
        if (!await Sync(takesForeignDecks: true)) return false;
        memory.NoteAnswer(UserId);
        return true;
    }

    private Task<bool> Enqueue(bool isAllowed, Func<Task<bool>> operation)
    {
        if (!isAllowed) return Task.FromResult(false);
        var task = RunAfter(queue, platform.Session);
        queue = task;
        return task;

        async Task<bool> RunAfter(Task earlier, CancellationToken session)
        {
            await Task.WhenAny(earlier); // its failure is for its own caller
            try { return !session.IsCancellationRequested && await operation(); }
            catch (OperationCanceledException) { return false; }
        }
    }

    private async Task<bool> GetAllDecks()
    {
        var reply = await Send<ResponseMultiSimpleData>(SignedCall("sync/" + UserId));
        if (reply.Value is not ({ data: not null } or { code: 0 })) return Fail(Loc.Text("Couldn't load the Quillnet decks: "), reply.Result, reply.Error);
        decks = [.. (reply.Value.data ?? []).OfType<OnlineDeckData>().Where(record => IsId(record.deckId))];
        return true;
    }

    /// <summary>Sends a changed deck. One that has changed in the cloud meanwhile is left to the next sync.</summary>
    private async Task<bool> SyncDeck(DeckKey file, DeckKey name)
    {
        if (DeckStore.TryRead(file) is not { } deck || GetByID(deck.deckId) is not { isDelete: false } record) return true;
        if (memory.Find(UserId, deck.deckId) is not { } entry || entry.Agreed(record.GetVersion()) != record.GetVersion()) return true;
        var (userId, post) = (UserId, PostDeck.Of(deck, name));
        memory.Note(userId, (post.deckId, entry with { SentName = $"{name}", SentText = post.deckZdk }));
        var reply = await Send<SyncResponseSingleData>(SignedCall("sync/single", new PostDeckBody(User.username, User.id, post)));
        if (!reply.Succeeded) return Fail(Loc.Text("Couldn't sync the cloud deck: "), reply.Result, reply.Error);

        var wasDeleted = memory.Find(userId, post.deckId) is { IsDeleted: true };
        memory.Note(userId, (post.deckId, CloudMemory.Entry.Of(post.GetVersion(), file) with { IsDeleted = wasDeleted }));
        Change(post.deckId, record => record with { deckName = post.deckName, deckType = post.deckType, deckZdk = post.deckZdk });
        return true;
    }

    /// <summary>The files get their ids before they are sent: if only the reply is lost, the next sync still knows them.</summary>
    private async Task<(bool IsAnswered, bool IsComplete)> UploadDecks(IReadOnlyList<DeckKey> keys)
    {
        if (keys.Count == 0) return (true, true);
        var failureText = Loc.Text("Couldn't upload the deck: ");
        var reply = await Send<ResponseDeckIDs>(Call($"deck/deckIds?count={keys.Count}"));
        var ids = reply.Value?.data?.OfType<string>().Where(IsId).ToList() ?? [];
        if (ids.Count < keys.Count) return (Fail(failureText, reply.Result, reply.Error), false);

        var sync = new DeckSync(decks!, files, memory, Owner);
        keys = [.. keys.Where(key => key.Exists)]; // the player may have deleted or renamed some meanwhile
        PostDeck[] posts = [.. keys.Zip(ids, sync.PrepareUpload).OfType<PostDeck>()];
        // If only the reply is lost, the next sync knows what the cloud got.
        memory.Note(UserId, posts.Select(post => (post.deckId, (CloudMemory.Entry?)CloudMemory.Entry.Of(post.GetVersion(), post.GetVersion().Key))));
        if (posts.Length < keys.Count) Notify.Warn(Loc.Text("Couldn't sync your decks."));
        return (posts.Length == 0 || await PostDecks(posts, failureText), posts.Length == keys.Count);
    }

    private async Task<bool> PostDecks(PostDeck[] posts, string failureText)
    {
        if (!await Post("sync/multi", new PostAllDecksBody(User.username, User.id, posts), failureText)) return false;
        await GetAllDecks();
        return true;
    }

    /// <summary>Sends a request whose reply has nothing to read.</summary>
    private async Task<bool> Post(string path, object body, string? failureText)
    {
        var session = platform.Session;
        var result = await JsonWeb.Send(SignedCall(path, body), session);
        if (result.Failure == WebFailure.Canceled) throw new OperationCanceledException(session);
        if (result.Succeeded) return true;
        Log.Warn($"The deck cloud refused {path}: {result.Error}");
        return failureText is not null && Fail(failureText, result, result.Error);
    }

    private async Task<JsonReply<T>> Send<T>(WebCall call) where T : class
    {
        var session = platform.Session;
        var reply = await JsonWeb.Send<T>(call, session);
        return reply.WasCanceled ? throw new OperationCanceledException(session) : reply;
    }

    private bool Fail(string text, WebResult result, string error)
    {
        isBehind = result.Failure == WebFailure.Connection;
        if (!isRepeating) Notify.Warn(text + (error == "" ? Loc.Text("The server's reply can't be read.") : error));
        return false;
    }
}
