namespace Auton.Game.AI.Decks;

// The damage traps.
public sealed partial class ChainBurnExecutor
{
    /// <summary>Waits for three monsters.</summary>
    private bool Card24068492eff() => FireAt(EnemyMainMonsters, enough: 3, isLethal: EnemyMainMonsters * 500 >= Enemy.LifePoints);

    /// <summary>Waits for five cards on the field.</summary>
    private bool Card18252559eff() => FireAt(Enemy.GetFieldCount(), enough: 5, isLethal: Enemy.GetFieldCount() * 300 > Enemy.LifePoints);

    /// <summary>Waits for eight cards on the field and in the hand.</summary>
    private bool Card27053506eff() => FireAt(Enemy.GetFieldHandCount(), enough: 8, isLethal: Enemy.GetFieldHandCount() * 200 > Enemy.LifePoints);

    /// <summary>A trap that counts enemy cards fires on the enemy's turn; it calls for the smoke when the tokens make the count.</summary>
    private bool FireAt(int count, int enough, bool isLethal)
    {
        if (DefaultOnBecomeTarget()) return true;
        if (IsOwnTurn) return false;
        if (one_turn_kill_1) return UniqueFaceupSpell();
        if (one_turn_kill || isLethal) return true;
        if (!IsSmokeReady || count + SmokeTokens < enough) return count >= enough;
        Card29843091used = true;
        return true;
    }

    /// <summary>Waits for three enemy monsters, or four in all unless the snuffbox is waiting.</summary>
    private bool Card36468556eff() =>
        Enemy.GetMonsterCount() > 2 || (!Card3549275facedown() && Bot.GetMonsterCount() + Enemy.GetMonsterCount() > 3);

    /// <summary>The smoke waits until a damage trap or the estimate calls for it.</summary>
    private bool Card29843091eff() => Card29843091used;

    /// <summary>The finisher waits for the fourth link, for the third with a second copy, or for the end of the duel.</summary>
    private bool Card91623717eff()
    {
        if (one_turn_kill || one_turn_kill_1 || DefaultOnBecomeTarget()) return true;
        var links = Duel.CurrentChain.Count;
        return links > 2 || (links == 2 && Card91623717_count > 1) || 400 * links + 400 >= Enemy.LifePoints;
    }
}
