namespace Auton.Game.AI.Decks;

// The damage traps.
public sealed partial class ChainBurnExecutor
{
    /// <summary>Activates Too Many at the Table against at least three monsters.</summary>
    private bool TooManyAtTheTableEffect() => FireAt(EnemyMainMonsters, enough: 3, isLethal: EnemyMainMonsters * 500 >= Enemy.LifePoints);

    /// <summary>Activates Storage Fee against at least five cards on the field.</summary>
    private bool StorageFeeEffect() => FireAt(Enemy.GetFieldCount(), enough: 5, isLethal: Enemy.GetFieldCount() * 300 > Enemy.LifePoints);

    /// <summary>Activates Everything You Own Is Warm against at least eight cards on the field and in the hand.</summary>
    private bool EverythingYouOwnIsWarmEffect() => FireAt(Enemy.GetFieldHandCount(), enough: 8, isLethal: Enemy.GetFieldHandCount() * 200 > Enemy.LifePoints);

    /// <summary>
    /// Condition for a trap whose damage depends on a number of enemy cards: true on the enemy's turn if there are enough, or if the tokens of Smoke
    /// Children make them enough.
    /// </summary>
    private bool FireAt(int count, int enough, bool isLethal)
    {
        if (DefaultOnBecomeTarget()) return true;
        if (IsOwnTurn) return false;
        if (canWinInOneChain) return UniqueFaceupSpell();
        if (canWinWithTraps || isLethal) return true;
        if (!IsSmokeReady || count + SmokeTokens < enough) return count >= enough;
        needsSmokeTokens = true;
        return true;
    }

    /// <summary>Activates Everyone Pays for the Fire against three enemy monsters, or with four monsters in all unless the Snuffbox is set.</summary>
    private bool EveryonePaysForTheFireEffect() => Enemy.GetMonsterCount() > 2 || (!HasSetSnuffbox() && Bot.GetMonsterCount() + Enemy.GetMonsterCount() > 3);

    /// <summary>Activates Smoke Children when a damage trap or the damage estimate needs its tokens.</summary>
    private bool SmokeChildrenEffect() => needsSmokeTokens;

    /// <summary>Activates Pass It Down the Line as fourth chain link, as third with a second copy, or when its damage ends the duel.</summary>
    private bool PassItDownTheLineEffect()
    {
        if (canWinWithTraps || canWinInOneChain || DefaultOnBecomeTarget()) return true;
        var links = Duel.CurrentChain.Count;
        return links > 2 || (links == 2 && PassItDownTheLineCount > 1) || 400 * links + 400 >= Enemy.LifePoints;
    }
}
