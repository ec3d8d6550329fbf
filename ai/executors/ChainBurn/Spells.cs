using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The defensive cards, of which one a turn is committed.
public sealed partial class ChainBurnExecutor
{
    private const int WorthMirroring = 1800;

    private int EnemyAttackTotal => CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack()));

    /// <summary>The bill waits for 3000 attack points or a lethal half, and never for a half that the bot cannot pay.</summary>
    private bool Card75249652eff()
    {
        var total = EnemyAttackTotal;
        if (prevent_used || total / 2 >= Bot.LifePoints) return false;
        Logger.DebugWriteLine($"The enemy attacks with {total} in all.");
        if (total / 2 < Enemy.LifePoints)
        {
            if (total < 3000) return false;
            prevent_used = true;
        }
        return DefaultUniqueTrap();
    }

    /// <summary>The mirror waits for an attacker that is large, or lethal to either side.</summary>
    private bool Card62279055eff() =>
        !prevent_used && Enemy.BattlingMonster is { Attack: var attack }
        && (attack >= Bot.LifePoints || attack >= Enemy.LifePoints || attack > WorthMirroring) && DefaultUniqueTrap();

    /// <summary>The counterproof waits for a battle phase, unless it is targeted or needed as a link.</summary>
    private bool Card36361633eff()
    {
        if (one_turn_kill_1) return UniqueFaceupSpell();
        var isTargeted = DefaultOnBecomeTarget();
        if (!isTargeted && (prevent_used || Duel.Phase != DuelPhase.BattleStart)) return false;
        prevent_used = true;
        return isTargeted || DefaultUniqueTrap();
    }

    /// <summary>The wall waits for the enemy's battle phase, unless it is targeted or needed as a link.</summary>
    private bool Card12607053eff()
    {
        if (one_turn_kill_1) return UniqueFaceupSpell();
        var isTargeted = DefaultOnBecomeTarget();
        if (!isTargeted && (prevent_used || IsOwnTurn || Duel.Phase != DuelPhase.BattleStart)) return false;
        prevent_used = true;
        Card41999284used = false;
        return isTargeted || DefaultUniqueTrap();
    }

    /// <summary>The sleeper waits for an attack that nothing else has answered.</summary>
    private bool Card19665973eff()
    {
        if (Util.ChainContainsCard([CardId.SplitTheBill, CardId.MirrorOfTheForge]) || prevent_used || IsOwnTurn) return false;
        AI.SelectPosition(CardPosition.FaceUpDefence);
        prevent_used = true;
        return true;
    }

    /// <summary>The fireworks wait for a dangerous monster whose attack the bot survives.</summary>
    private bool Card83555666_act()
    {
        if (Duel.LastChainPlayer == 0 && Util.GetLastChainCard() != null) return false;
        var target = Util.GetProblematicEnemyMonster() ?? (Util.IsChainTarget(Card) ? Util.GetBestEnemyMonster(true, true) : null);
        return target?.Attack < Bot.LifePoints && Choose(target);
    }

    /// <summary>The candle-end steps in unless a trap has the better answer.</summary>
    private bool Card41999284eff()
    {
        if (!Card41999284used) return false;
        if (Enemy.BattlingMonster?.Attack > WorthMirroring && Bot.HasInSpellZone(CardId.MirrorOfTheForge)) return false;
        if (Bot.HasInSpellZone(CardId.SplitTheBill))
        {
            if (EnemyAttackTotal / 2 >= Bot.LifePoints) return true;
            if (EnemyAttackTotal / 2 >= Enemy.LifePoints) return false;
        }
        return Util.GetLastChainCard()?.IsCode(CardId.CinderlingOnTheCandleEnd) != true;
    }
}
