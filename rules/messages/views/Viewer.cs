using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Who sees a duel: the engine's player 0 or 1, or one of these.</summary>
public static class Viewer
{
    public const int Observer = 2;

    /// <summary>Sees and hears all: for duels within the program, where there is nobody to hide from.</summary>
    public const int Everything = 3;

    private const CardLocation HiddenPiles = CardLocation.Deck | CardLocation.Hand;

    /// <summary>
    /// True if the viewer must not be told the code of a card there: in the other player's hand or deck, or face-down. In their own deck players see only what
    /// the engine chooses to tell them.
    /// </summary>
    public static bool MayNotSee(int viewer, CardPlace place)
    {
        if (viewer == Everything || place.Controller == viewer || place.IsOverlay) return false;
        return place.Location switch
        {
            CardLocation.Grave => false,
            CardLocation.Extra => (place.Position & CardPosition.FaceUp) == 0,
            _ => place.IsIn(HiddenPiles) || place.IsFaceDown,
        };
    }
}
