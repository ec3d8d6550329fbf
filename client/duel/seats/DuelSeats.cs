using Corvane3;
using Corvane3.Net;

namespace Kestrel.Duel;

/// <summary>The decks that a launcher declares for the seats of its duel, by which their characters are found. Every launch clears them.</summary>
public static class DuelSeats
{
    /// <summary>Stands for the opponent, on whatever seat.</summary>
    private const int Opponent = -1;

    public static string? OpponentDeck => Decks.GetValueOrDefault(Opponent);

    private static Dictionary<int, string> Decks => Program.instance.kelcore.Setup.DeclaredDecks;

    public static string? SeatDeck(int seat) => seat < 0 ? null : Decks.GetValueOrDefault(seat);

    public static void DeclareSeatDeck(int seat, string? deckPath)
    {
        if (seat is >= 0 and < RoomSeat.MaxDuelists && !string.IsNullOrEmpty(deckPath)) Decks[seat] = deckPath;
    }

    /// <summary>Declares the opponent's deck. An empty path takes the declaration back.</summary>
    public static void DeclareOpponentDeck(string? deckPath)
    {
        if (string.IsNullOrEmpty(deckPath)) Decks.Remove(Opponent);
        else Decks[Opponent] = deckPath;
    }

    [Contract] public static void Clear() => Decks.Clear();
}
