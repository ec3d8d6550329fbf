using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The defensive cards, of which one a turn is committed.
public sealed partial class ChainBurnExecutor
{
    private const int WorthMirroring = 1800;

    private int EnemyAttackTotal => CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack()));

    /// <summary>Activates Split the Bill against at least 3000 attack, or if half of it ends the duel, but never if the bot cannot pay its own half.</summary>
    private bool SplitTheBillEffect()
    {
        var total = EnemyAttackTotal;
        if (usedDefense || total / 2 >= Bot.LifePoints) return false;
        Logger.DebugWriteLine($"The enemy attacks with {total} in all.");
        if (total / 2 < Enemy.LifePoints)
        {
            if (total < 3000) return false;
            usedDefense = true;
        }
        return DefaultUniqueTrap();
    }

    /// <summary>Activates Mirror of the Forge against an attacker that is large, or deadly to either side.</summary>
    private bool MirrorOfTheForgeEffect() =>
        !usedDefense && Enemy.BattlingMonster is { Attack: var attack }
        && (attack >= Bot.LifePoints || attack >= Enemy.LifePoints || attack > WorthMirroring) && DefaultUniqueTrap();

    /// <summary>Activates the Counterproof in a battle phase, when it is targeted, or when the final chain needs another link.</summary>
    private bool CalcurionCounterproofEffect()
    {
        if (canWinInOneChain) return UniqueFaceupSpell();
        var isTargeted = DefaultOnBecomeTarget();
        if (!isTargeted && (usedDefense || Duel.Phase != DuelPhase.BattleStart)) return false;
        usedDefense = true;
        return isTargeted || DefaultUniqueTrap();
    }

    /// <summary>Activates Sit Closer to the Wall in the enemy's battle phase, when it is targeted, or when the final chain needs another link.</summary>
    private bool SitCloserToTheWallEffect()
    {
        if (canWinInOneChain) return UniqueFaceupSpell();
        var isTargeted = DefaultOnBecomeTarget();
        if (!isTargeted && (usedDefense || IsOwnTurn || Duel.Phase != DuelPhase.BattleStart)) return false;
        usedDefense = true;
        needsCandleEnd = false;
        return isTargeted || DefaultUniqueTrap();
    }

    /// <summary>Summons Awake After All against an attack that no other card has answered.</summary>
    private bool CinderlingAwakeAfterAllEffect()
    {
        if (Util.ChainContainsCard([CardId.SplitTheBill, CardId.MirrorOfTheForge]) || usedDefense || IsOwnTurn) return false;
        AI.SelectPosition(CardPosition.FaceUpDefence);
        usedDefense = true;
        return true;
    }

    /// <summary>Activates Bring Your Own Fireworks against a dangerous monster whose attack is less than the bot's life points.</summary>
    private bool BringYourOwnFireworksEffect()
    {
        if (Duel.LastChainPlayer == 0 && Util.GetLastChainCard() != null) return false;
        var target = Util.GetProblematicEnemyMonster() ?? (Util.IsChainTarget(Card) ? Util.GetBestEnemyMonster(true, true) : null);
        return target?.Attack < Bot.LifePoints && Choose(target);
    }

    /// <summary>Uses Candle-End to defend, unless a set trap has the better answer.</summary>
    private bool CinderlingOnTheCandleEndEffect()
    {
        if (!needsCandleEnd) return false;
        if (Enemy.BattlingMonster?.Attack > WorthMirroring && Bot.HasInSpellZone(CardId.MirrorOfTheForge)) return false;
        if (Bot.HasInSpellZone(CardId.SplitTheBill))
        {
            if (EnemyAttackTotal / 2 >= Bot.LifePoints) return true;
            if (EnemyAttackTotal / 2 >= Enemy.LifePoints) return false;
        }
        return Util.GetLastChainCard()?.IsCode(CardId.CinderlingOnTheCandleEnd) != true;
    }
}
