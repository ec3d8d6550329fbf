using Corvane3.Duel.ArcanSharp;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Net;

/// <summary>Builds the appearance that the local player announces to a room.</summary>
public static class DeckAppearance
{
    /// <summary>
    /// The deck's own cosmetics unless the player overrides them. Only the deck has a case, and only the settings have a face and a frame.
    /// </summary>
    public static OnlineAppearanceData Of(Deck deck, DeckKey key)
    {
        var overrides = Config.Get(GameOptions.OverrideDeckAppearance);
        return new OnlineAppearanceData
        {
            Case = deck.Case, Protector = Pick("Protector", deck.Protector), Field = Pick("Field", deck.Field),
            Grave = Pick("Grave", deck.Grave), Stand = Pick("Stand", deck.Stand), Mate = Pick("Mate", deck.Mate),
            Face = Configured("Face"), Frame = Configured("Frame"),
            DeckName = key.Name, DeckGroup = key.Group, CharacterId = CharacterRegistry.ForDeck(key.ToString())?.id ?? "",
        };

        int Pick(string kind, int ofDeck) => overrides ? Configured(kind) : ofDeck;
    }

    private static int Configured(string kind) => int.TryParse(Config.Get(SeatOptions.Item(DuelMode.Duel, kind, "0")), out var code) ? code : 0;
}
