using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>The timing of one card move.</summary>
/// <param name="Height">The height of the curve's control point.</param>
/// <param name="HandAppeal">The card enters the own hand, and is held up to the viewer on its way.</param>
public readonly record struct Flight(double Seconds, float Height, bool HandAppeal = false)
{
    public static Flight Of(GameMessage cause, GPS from, GPS to)
    {
        var toOwnHand = to.InMyControl() && to.InLocation(CardLocation.Hand);
        return cause switch
        {
            GameMessage.ShuffleSetCard or GameMessage.PosChange or GameMessage.Swap or GameMessage.FlipSummoning => new(0.2, 10),
            GameMessage.Draw => new(toOwnHand ? 0.5 : 0.25, 5, toOwnHand),
            GameMessage.Move => new(toOwnHand ? 0.5 : 0.4, HeightOf(from, to), toOwnHand),
            _ => new(0.3, 20),
        };
    }

    private static float HeightOf(GPS from, GPS to)
    {
        if (to.IsOverlay) return 20;
        if (to.InLocation(CardLocation.Deck) && !from.InLocation(CardLocation.Deck)) return 30;
        return to.InLocation(CardLocation.Onfield) && !from.InLocation(CardLocation.Onfield) ? 40 : 20;
    }
}
