using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A summon of the only card that could become the second scale, while the two would then bring others from the hand.</summary>
internal sealed class NeededAsScale : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (now.Scales is not [var scale]) return null;
        var hand = now.Bot.Hand.FindAll(card => card.Is(CardType.Monster));
        return BringsOthers(move.Card) && hand.Count(BringsOthers) == 1 ? "needed as a scale" : null;

        bool BringsOthers(ClientCard card) => card.Is(CardType.Pendulum) && hand.Exists(other => other != card
            && other.KnownLevel() > Math.Min(scale, card.Data!.LScale) && other.KnownLevel() < Math.Max(scale, card.Data.LScale));
    }
}
