namespace Corvane3;

/// <summary>The records of the online deck service.</summary>
public static class OnlineDeck
{
    /// <summary>A deck of the service. The names are its JSON keys; an item or card code of 0 means none.</summary>
    public sealed record OnlineDeckData
    {
        public string? deckId { get; init; }
        public string? deckContributor { get; init; }
        public string? deckName { get; init; }
        public int deckLike { get; init; }
        public int deckCoverCard1 { get; init; }
        public int deckCoverCard2 { get; init; }
        public int deckCoverCard3 { get; init; }
        public int deckCase { get; init; }
        public int deckProtector { get; init; }

        /// <summary>The last change, in Unix milliseconds.</summary>
        public long lastDate { get; init; }

        public DateTime GetOnlineDeckLocalTime() =>
            DateTimeOffset.FromUnixTimeMilliseconds(Math.Clamp(lastDate, 0, DateTimeOffset.MaxValue.ToUnixTimeMilliseconds())).LocalDateTime;
    }
}
