using System.Globalization;
using Corvane3.Data;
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
    private Task queue = Task.CompletedTask;

    /// <summary>The cloud's list, deleted decks included. Null until this login has fetched it.</summary>
    private List<OnlineDeckData>? decks;

    private bool IsSyncOn => IsSetUp && IsSignedIn && Config.GetBool("SyncDeck");

    private QuillnetUserInfo User => platform.account!.user;

    private string UserId => User.id.ToString(CultureInfo.InvariantCulture);

    public Task WhenIdle() => queue;

    public bool? IsPublic(string deckId) => GetByID(deckId) is { isDelete: false } record ? record.isPublic : null;

    /// <summary>Reconciles the deck folder with the cloud, if "SyncDeck" is on. Every login starts it.</summary>
    public Task<bool> SyncDecks() => Enqueue(IsSyncOn, async () =>
    {
        if (!await GetAllDecks()) return false;
        var work = new DeckSync(decks!, UserId).Run();
        if (work.HasFailed) Notify.Warn(Loc.Text("Couldn't sync your decks."));
        foreach (var key in work.ToPush)
        {
            if (!await SyncDeck(key)) return false;
        }
        return await UploadDecks(work.ToUpload) && !work.HasFailed;
    });

    public Task<bool> DeleteDecks(IReadOnlyList<string> ids) => Enqueue(IsSyncOn && ids.Count > 0, async () =>
    {
        if (decks is null && !await GetAllDecks()) return false;
        PostDeck[] known = [.. ids.Where(id => GetByID(id) is not null).Select(id => new PostDeck(id, isDelete: true))];
        return known.Length == 0 || await PostDecks(known, Loc.Text("Couldn't delete the cloud deck: "));
    });

    public Task<bool> UpdatePublicState(string deckId, bool isPublic) => Enqueue(IsSignedIn, async () =>
    {
        if (!await Post("deck/public", new PostPublicBody(User.id, deckId, isPublic), failureText: null)) return false;
        Change(deckId, record => record with { isPublic = isPublic });
        return true;
    });

    internal void ForgetDecks() => decks = null;

    private OnlineDeckData? GetByID(string deckId) => decks?.Find(record => record.deckId == deckId);

    private void Change(string deckId, Func<OnlineDeckData, OnlineDeckData> change) =>
        decks = decks?.ConvertAll(record => record.deckId == deckId ? change(record) : record);

    private void OnSaved(DeckSaved saved) => Enqueue(IsSyncOn, async () =>
    {
        var key = DeckKey.Of(saved.Deck.type, saved.Name);
        if (!await GetAllDecks() || DeckStore.TryRead(key) is not { } deck) return false;
        var isSynced = IsOwnerOfRecord(key, deck) ? await SyncDeck(key) : await UploadDecks([key]);
        if (isSynced && saved.ShowHint) Notify.Say(Loc.Text("Cloud deck “[?]” synced.", saved.Name));
        return isSynced;
    }).Forget();

    /// <summary>False also for a copy that carries the id of a file that is still there.</summary>
    private bool IsOwnerOfRecord(DeckKey key, Deck deck) =>
        GetByID(deck.deckId) is { isDelete: false } record && (record.GetKey() == key || DeckStore.TryRead(record.GetKey())?.deckId != deck.deckId);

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
        if (reply.Value is not ({ data: not null } or { code: 0 })) return Fail(Loc.Text("Couldn't load the Quillnet decks: "), reply.Error);
        decks = [.. (reply.Value.data ?? []).OfType<OnlineDeckData>().Where(record => !string.IsNullOrEmpty(record.deckId))];
        return true;
    }

    /// <summary>Sends the file of a deck that the cloud knows.</summary>
    private async Task<bool> SyncDeck(DeckKey key)
    {
        if (DeckStore.TryRead(key) is not { } deck || GetByID(deck.deckId) is null) return true;
        var post = PostDeck.Of(deck, key);
        var reply = await Send<SyncResponseSingleData>(SignedCall("sync/single", new PostDeckBody(User.username, User.id, post)));
        if (!reply.Succeeded) return Fail(Loc.Text("Couldn't sync the cloud deck: "), reply.Error);
        Change(post.deckId, record => record with { deckName = post.deckName, deckType = post.deckType, deckZdk = post.deckZdk });
        return true;
    }

    /// <summary>The files get their ids before they are sent: if only the reply is lost, the next sync still knows them.</summary>
    private async Task<bool> UploadDecks(IReadOnlyList<DeckKey> keys)
    {
        if (keys.Count == 0) return true;
        var failureText = Loc.Text("Couldn't upload the deck: ");
        var reply = await Send<ResponseDeckIDs>(Call($"deck/deckIds?count={keys.Count}"));
        var ids = reply.Value?.data?.OfType<string>().Where(id => id != "").ToList() ?? [];
        if (ids.Count < keys.Count) return Fail(failureText, reply.Error);

        var sync = new DeckSync(decks!, UserId);
        PostDeck[] posts = [.. keys.Zip(ids, sync.PrepareUpload).OfType<PostDeck>()];
        if (posts.Length < keys.Count) Notify.Warn(Loc.Text("Couldn't sync your decks."));
        return posts.Length > 0 && await PostDecks(posts, failureText);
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
        return failureText is not null && Fail(failureText, result.Error);
    }

    private async Task<JsonReply<T>> Send<T>(WebCall call) where T : class
    {
        var session = platform.Session;
        var reply = await JsonWeb.Send<T>(call, session);
        return reply.WasCanceled ? throw new OperationCanceledException(session) : reply;
    }

    private static bool Fail(string text, string error)
    {
        Notify.Warn(text + (error == "" ? Loc.Text("The server's reply can't be read.") : error));
        return false;
    }
}
