using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A card that only stops attacks or a monster's effects in the opponent's turn, when none can follow any more.</summary>
internal sealed class ComesTooLate : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        var isLate = text.NegatesRival ? now.Duel.Phase == DuelPhase.End && now.LastLink == null
            : text.ForbidsAttacks && !text.Bounces && now.Duel.Phase >= (text.ForbidsAttacksNow ? DuelPhase.Main2 : DuelPhase.BattleStart);
        return isLate && !now.IsOwnTurn ? "too late in this turn" : null;
    }
}
