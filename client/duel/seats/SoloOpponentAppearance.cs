using Corvane3;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Services;

namespace Kestrel.Duel;

/// <summary>Finds the opponent's deck of a solo duel, which holds their sleeves, mat and companion.</summary>
public static class SoloOpponentAppearance
{
    private static readonly Option<string>[] DeckPaths = [GameOptions.SoloAIDeck, GameOptions.BotDeck(1)];

    public static Deck? TryGetOpponentDeck()
    {
        foreach (var deck in DeckPaths.Select(Config.Get).Prepend(DuelSeats.OpponentDeck).Select(DeckKey.Parse).Where(deck => deck.Exists))
        {
            try
            {
                return new Deck(DeckStore.DeckPath(deck.Group, deck.Name));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"The opponent's deck {deck} cannot be read: {failure.Message}");
            }
        }
        return null;
    }
}
