using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A first scale that could be summoned instead, while its player has no other monster.</summary>
internal sealed class LoneScale : Objection
{
    public override string? To(Move move, Outlook now)
    {
        return move.Card.IsScaleInHand() && now.Bot.GetMonsterCount() == 0 && now.Duel.MainPhase.SummonableCards.Contains(move.Card)
            && !now.Bot.Hand.Exists(other => other != move.Card && other.Is(CardType.Monster))
            && !now.Bot.GetSpells().Exists(card => card.IsFaceup() && card.Is(CardType.Pendulum)) ? "needed as a monster" : null;
    }
}
