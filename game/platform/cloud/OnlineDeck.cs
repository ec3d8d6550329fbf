using System.Text.Json;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3;

/// <summary>The client of the deck cloud: the public decks of everyone, and the copies of the player's own. Use it on the main thread.</summary>
public sealed partial class OnlineDeck : IOnlineDecks, IDisposable
{
    /// <summary>
    /// The maximum number of characters in a public deck. The largest that can be played has two thousand. The editor can show a thousand different cards, but
    /// takes hundreds of megabytes for them: players may do that to themselves, and not to others.
    /// </summary>
    private const int MaxPublicLength = 4 * 1024;

    private readonly Quillnet platform;
    private readonly DeckFiles files;
    private readonly CloudMemory memory;

    internal OnlineDeck(Quillnet platform, DataFolder folder)
    {
        (this.platform, files, memory) = (platform, folder.GameData.Decks, folder.CloudDecks);
        files.Saving += Claim;
        files.Upload = SyncSaved;
    }

    public bool IsSetUp => platform.Addresses.DeckCloud != "";

    public bool IsSignedIn => platform.account is not null;

    public async Task<OnlineDeckData[]?> FetchSimpleDeckList(int size, string keyWord, string contributor, bool sortLike)
    {
        var query = $"?size={size}&keyWord={Uri.EscapeDataString(keyWord)}&contributor={Uri.EscapeDataString(contributor)}&sortLike={sortLike}";
        var reply = await JsonWeb.Send<ResponsePublicDecks>(Call("deck/list/lite" + query), default);
        if (reply.Value?.data is { ValueKind: JsonValueKind.Array } list) return [.. JsonWeb.ReadEach<OnlineDeckData>(list.EnumerateArray())];
        Log.Warn("FetchSimpleDeckList Error: " + reply.Error);
        return null;
    }

    public async Task<(string Name, Deck Deck)?> GetDeck(string id)
    {
        var reply = await JsonWeb.Send<ResponseSingleData>(Call("deck/" + Uri.EscapeDataString(id)), default);
        if (!reply.Succeeded) Log.Warn("GetDeck Error: " + reply.Error);
        if (reply.Value?.data is not { } record) return null;
        if (record.deckZdk is { Length: > MaxPublicLength })
        {
            Log.Warn($"The public deck {id} is too long.");
            return null;
        }
        return (record.deckName ?? "", record.ToDeck());
    }

    public async Task<bool> LikeDeck(string id)
    {
        var reply = await JsonWeb.Send<ResponseSingleData>(Call("deck/like/" + Uri.EscapeDataString(id), body: ""), default);
        var isLiked = reply.Value is { code: 0 };
        if (isLiked) Notify.Done(Loc.Text("You like this deck."));
        else if (!reply.WasCanceled) Notify.Warn(Loc.Text("Couldn't like the deck: ") + (reply.Value?.message ?? reply.Error));
        return isLiked;
    }

    public void Dispose()
    {
        files.Saving -= Claim;
        files.Upload = null;
    }

    void IOnlineDecks.DeleteDecks(IReadOnlyList<string> ids) => DeleteDecks(ids).Forget();

    void IOnlineDecks.SyncDecks() => SyncDecks().Forget();

    void IOnlineDecks.TurnOn() => TurnOn().Forget();

    private WebCall Call(string path, string? body = null) =>
        JsonWeb.Call($"{platform.Addresses.DeckCloud}/api/corvane3/{path}", new() { ["ReqSource"] = "Corvane3" }, body);

    private WebCall SignedCall(string path, object? body = null)
    {
        var call = Call(path, body is null ? null : Json.Compact(body));
        call.Headers["token"] = platform.account!.token;
        return call;
    }
}
