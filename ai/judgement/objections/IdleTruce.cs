using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A card that keeps the opponent from attacking, while there are no attacks to come.</summary>
internal sealed class IdleTruce : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        if (now.IsOwnTurn || !text.ForbidsAttacks || (now.Duel.Phase < DuelPhase.Main2 && now.Enemy.GetMonsterCount() > 0)) return null;
        return text.Bounces && now.Bot.GetMonsterCount() > 0 && now.Enemy.GetFieldCount() > 0 ? null : "no attacks to stop";
    }
}
