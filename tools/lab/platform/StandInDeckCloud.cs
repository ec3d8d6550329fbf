using System.Collections.Specialized;
using static Corvane3.OnlineDeck;

namespace Corvane3.StandIn;

/// <summary>The deck cloud of the stand-in platform.</summary>
public sealed class StandInDeckCloud
{
    private readonly Lock gate = new();
    private readonly OrderedDictionary<string, OnlineDeckData> decks = [];

    /// <summary>The list of a user without decks.</summary>
    public static StandInReply Empty => Data(Array.Empty<OnlineDeckData>());

    public IReadOnlyList<OnlineDeckData> Decks
    {
        get { lock (gate) return [.. decks.Values]; }
    }

    /// <summary>Adds or replaces a record, as changed at this time.</summary>
    public void Put(OnlineDeckData deck, DateTime utcTime)
    {
        var time = new DateTimeOffset(utcTime).ToUnixTimeMilliseconds();
        lock (gate) decks[deck.deckId!] = deck with { lastDate = time, deckUpdateDate = time + OnlineDeckData.ClockOffset };
    }

    /// <param name="user">The owner of the request's token.</param>
    public StandInReply Answer(string[] path, NameValueCollection query, string body, StandInUser? user)
    {
        lock (gate)
            return path switch
            {
                ["deck", "list", "lite"] => Data(Search(query["keyWord"] ?? "", query["contributor"] ?? "")),
                ["deck", "deckIds"] => Data(Enumerable.Range(0, int.TryParse(query["count"], out var count) ? count : 0).Select(_ => $"{Guid.NewGuid():N}")),
                ["deck", "like", var id] when Public(id) is { } deck => Data(decks[id] = deck with { deckLike = deck.deckLike + 1 }),
                ["deck", not "public" and var id] => Public(id) is { } deck ? Data(deck) : StandInReply.NotFound,
                ["sync", _] or ["deck", "public"] when user is null => StandInReply.Unauthorized,
                ["deck", "public"] => SetPublic(user!, Json.Read<PostPublicBody>(body)),
                ["sync", "single"] => Store(user!, [Json.Read<PostDeckBody>(body).deck]),
                ["sync", "multi"] => Store(user!, Json.Read<PostAllDecksBody>(body).decks),
                ["sync", var id] when id == $"{user!.Id}" => Data(decks.Values.Where(deck => deck.userid == user.Id).ToList()),
                _ => StandInReply.NotFound,
            };
    }

    private static StandInReply Data(object data) => new(new { code = 0, data });

    private OnlineDeckData? Public(string id) => decks.GetValueOrDefault(id) is { isPublic: true, isDelete: false } deck ? deck : null;

    private List<OnlineDeckData> Search(string name, string author) =>
    [
        .. from deck in decks.Keys.Select(Public).OfType<OnlineDeckData>()
        where deck.deckName!.Contains(name, StringComparison.OrdinalIgnoreCase) && deck.deckContributor!.Contains(author, StringComparison.OrdinalIgnoreCase)
        orderby deck.deckLike descending
        select deck with { deckZdk = null },
    ];

    private StandInReply SetPublic(StandInUser user, PostPublicBody request)
    {
        if (decks.GetValueOrDefault(request.deckId) is not { } deck || deck.userid != user.Id) return StandInReply.NotFound;
        decks[request.deckId] = deck with { isPublic = request.isPublic };
        return Data(true);
    }

    private StandInReply Store(StandInUser user, PostDeck[] posts)
    {
        foreach (var post in posts)
        {
            var deck = decks.GetValueOrDefault(post.deckId) ?? new OnlineDeckData { deckId = post.deckId, deckContributor = user.Name, userid = user.Id };
            if (deck.userid != user.Id) return StandInReply.Unauthorized;
            Put(post.isDelete ? deck with { isDelete = true } : Updated(deck, post), DateTime.UtcNow);
        }
        return Data(true);
    }

    private static OnlineDeckData Updated(OnlineDeckData deck, PostDeck post) => deck with
    {
        deckName = post.deckName, deckType = post.deckType, deckZdk = post.deckZdk, deckCase = post.deckCase, deckProtector = post.deckProtector,
        deckCoverCard1 = post.deckCoverCard1, deckCoverCard2 = post.deckCoverCard2, deckCoverCard3 = post.deckCoverCard3,
    };
}
