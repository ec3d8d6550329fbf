using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Through whose eyes a duel is seen: the engine's players, or someone who only watches.</summary>
public static class Viewer
{
    public const int Observer = 2;

    private const CardLocation HiddenPiles = CardLocation.Deck | CardLocation.Hand;

    /// <summary>
    /// A code may not be told to a viewer when the card lies in the other player's hand or deck, or face-down. In their own
    /// deck players see only what the engine chooses to tell them.
    /// </summary>
    public static bool MayNotSee(int viewer, Place place)
    {
        if (place.Controller == viewer || place.IsOverlay) return false;
        return place.Location switch
        {
            CardLocation.Grave => false,
            CardLocation.Extra => (place.Position & CardPosition.FaceUp) == 0,
            _ => place.IsIn(HiddenPiles) || place.IsFaceDown,
        };
    }
}
