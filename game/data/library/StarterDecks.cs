using Corvane3;

namespace Kestrel.Services;

/// <summary>The decks that a new player finds on the two seats of a solo duel.</summary>
public static class StarterDecks
{
    /// <summary>The group with the decks of the characters that the game brings along.</summary>
    public const string OpponentsGroup = "Opponents";

    public const string Player = "Good Boots";
    public const string Opponent = OpponentsGroup + "/Large and Cheerful";

    /// <summary>Fills the seats on the first start only: a seat that the player empties later stays empty.</summary>
    public static void Seat()
    {
        if (Config.Have(GameOptions.SoloAIDeck.Key)) return;
        if (DeckKey.Parse(Opponent).Exists) Config.Set(GameOptions.SoloAIDeck, Opponent);
        if (Config.GetConfigDeckName(true) == "" && DeckKey.Parse(Player).Exists) Config.SetConfigDeck(Player, needCheck: false);
    }
}
