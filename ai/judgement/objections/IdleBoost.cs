using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>
/// More attack for a turn in which nobody attacks any more, or only in vain, or before the opponent has attacked a monster that it helps. A card with several
/// effects does something else from the graveyard. A spell is not even set for it while there is no monster. One that could revive a fallen monster later is
/// kept for that, unless more attack now wins a fight or the duel.
/// </summary>
internal sealed class IdleBoost : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        if (!text.BoostsForTurn || now.Bot.Graveyard.Exists(other => now.Texts.Revives(move.Card.Data, other))) return null;
        if (move.Kind == MoveKind.SetSpell) return move.Card.IsSpell() && now.Bot.GetMonsterCount() == 0 ? "nobody to strengthen" : null;
        if (!now.IsOwnTurn) return text.HasSeveralEffects || now.Duel.ChainTargets.Contains(move.Card) || IsAttacked(now) ? null : "better in the battle";
        if (text.HasSeveralEffects && move.Card.Location == CardLocation.Grave) return null;
        if (!now.IsAttackAhead || IsInVain(text, now)) return "nobody to strengthen for an attack";
        return text.RevivedSet.Length > 0 && !IsDecisive(text, now) ? "can revive somebody later" : null;
    }

    /// <summary>True if the opponent's monsters would withstand all attacks of the turn, as far as they are known.</summary>
    private static bool IsInVain(CardText text, Outlook now) => !text.GainVaries && now.Enemy.GetMonsters().TrueForAll(rival => rival.IsFaceup())
        && !now.ReadyAttackers.Exists(own => now.HasGoodAttack(own) || now.BoostValue(own, text.GainForTurn) == 2);

    private static bool IsDecisive(CardText text, Outlook now)
    {
        var able = now.ReadyAttackers.FindAll(own => now.Texts.IsOf(own.Data, text.RevivedSet));
        return able.Exists(own => now.BoostValue(own, text.GainForTurn) == 2 || now.WinsOnlyWith(text.GainForTurn, own));
    }

    private static bool IsAttacked(Outlook now) => now.Bot is { UnderAttack: true, BattlingMonster: { } own } && own.IsAttack();
}
