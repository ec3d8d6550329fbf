using System.Text.Json;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3;

/// <summary>The records of the deck cloud. Their names are its JSON keys; an item or card code of 0 means none.</summary>
public sealed partial class OnlineDeck
{
    /// <summary>A deck of the service.</summary>
    public sealed record OnlineDeckData
    {
        /// <summary>How far the clock of <see cref="deckUpdateDate"/> is ahead of UTC, in milliseconds.</summary>
        public const long ClockOffset = 8 * 60 * 60 * 1000;

        public string? deckId { get; init; }
        public string? deckContributor { get; init; }
        public string? deckName { get; init; }

        /// <summary>The group; empty or "/" for none.</summary>
        public string? deckType { get; init; }

        public int deckLike { get; init; }

        /// <summary>The last change; read it with <see cref="GetUpdateUtcTime"/>.</summary>
        public long deckUpdateDate { get; init; }

        public int deckCoverCard1 { get; init; }
        public int deckCoverCard2 { get; init; }
        public int deckCoverCard3 { get; init; }
        public int deckCase { get; init; }
        public int deckProtector { get; init; }
        public string? deckZdk { get; init; }
        public int userid { get; init; }
        public bool isPublic { get; init; }

        /// <summary>A deleted deck stays in its owner's list, with this mark.</summary>
        public bool isDelete { get; init; }

        /// <summary>The last change, in Unix milliseconds.</summary>
        public long lastDate { get; init; }

        public DeckKey GetKey() => DeckKey.Of(deckType == "/" ? "" : deckType, deckName);

        internal DeckVersion GetVersion() => DeckVersion.Of(GetKey(), deckZdk ?? "");

        public DateTime GetUpdateUtcTime() => FromUnix(deckUpdateDate - ClockOffset).UtcDateTime;

        /// <summary>The last change, to be shown. A user can send any date, and some countries' calendars end in 2077.</summary>
        public DateTime GetOnlineDeckLocalTime() => FromUnix(Math.Min(lastDate, DateTimeOffset.UtcNow.ToUnixTimeMilliseconds())).LocalDateTime;

        /// <summary>The deck without ids: those in the text may be of an earlier upload.</summary>
        public Deck ToDeck() => new(deckZdk ?? "", "", "") { deckId = "", userId = "" };

        private static DateTimeOffset FromUnix(long milliseconds) =>
            DateTimeOffset.FromUnixTimeMilliseconds(Math.Clamp(milliseconds, 0, DateTimeOffset.MaxValue.ToUnixTimeMilliseconds()));
    }

    public sealed record ResponseMultiSimpleData(int code, OnlineDeckData?[]? data);

    /// <summary>A list of decks of any users, which are read one by one.</summary>
    public sealed record ResponsePublicDecks(int code, JsonElement data);

    public sealed record ResponseSingleData(int code, string? message, OnlineDeckData? data);

    public sealed record SyncResponseSingleData(int code, string? message, bool data);

    public sealed record ResponseDeckIDs(int code, string?[]? data);

    public sealed record PostDeck(
        string deckId, string deckName = "", string deckType = "", int deckCoverCard1 = 0, int deckCoverCard2 = 0, int deckCoverCard3 = 0,
        int deckCase = 0, int deckProtector = 0, string deckZdk = "", bool isDelete = false)
    {
        public static PostDeck Of(Deck deck, DeckKey key) => new(
            deck.deckId, key.Name, key.Group, deck.Pickup.ElementAtOrDefault(0), deck.Pickup.ElementAtOrDefault(1), deck.Pickup.ElementAtOrDefault(2),
            deck.Case, deck.Protector, deck.GetZDK());

        internal DeckVersion GetVersion() => DeckVersion.Of(DeckKey.Of(deckType, deckName), deckZdk);
    }

    public sealed record PostDeckBody(string deckContributor, int userId, PostDeck deck);

    public sealed record PostAllDecksBody(string deckContributor, int userId, PostDeck[] decks);

    public sealed record PostPublicBody(int userId, string deckId, bool isPublic);
}
