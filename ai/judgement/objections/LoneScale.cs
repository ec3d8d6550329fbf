using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A first scale that could be summoned instead, while its player has no other monster.</summary>
internal sealed class LoneScale : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card.IsScaleInHand() && now.Bot.GetMonsterCount() == 0 && now.Duel.MainPhase.SummonableCards.Contains(move.Card) && now.Scales.Count == 0
        && !now.Bot.Hand.Exists(other => other != move.Card && other.Is(CardType.Monster)) ? "needed as a monster" : null;
}
