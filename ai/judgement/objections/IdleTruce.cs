using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A card that keeps the opponent from attacking, while there are no attacks to come or a lasting one keeps them away already.</summary>
internal sealed class IdleTruce : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        if (!text.ForbidsAttacks && !text.KeepsPeace) return null;
        var isKept = now.KeepsPeace(now.Bot, except: move.Card);
        var isIdle = now.IsOwnTurn ? text.ForbidsAttacksNow || (!text.KeepsPeace && IsUnthreatened(now))
            : now.Duel.Phase >= DuelPhase.Main2 || now.Enemy.GetMonsterCount() == 0;
        if (!isKept && !isIdle) return null;
        return text.Bounces && now.DoesAll(move.Card) && now.Bot.GetMonsterCount() > 0 && now.Enemy.GetFieldCount() > 0 ? null : "no attacks to stop";
    }

    /// <summary>The player's own attacks come first, or the next ones of the opponent would find somebody who holds.</summary>
    private static bool IsUnthreatened(Outlook now) => now.IsAttackAhead || now.Enemy.GetMonsterCount() == 0
        || now.Bot.GetMonsters().Exists(own => own.GetDefensePower() >= BoardEvaluator.BestEnemyReach(now.Enemy));
}
