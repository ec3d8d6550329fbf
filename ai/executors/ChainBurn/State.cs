namespace Auton.Game.AI.Decks;

// What it remembers within a turn, and the estimate of the damage that lies set.
public sealed partial class ChainBurnExecutor
{
    private const int SmokeTokens = 3;

    private static readonly int[] Aeonwards = [CardId.AeonwardNonaHourOfOwls, CardId.AeonwardMortaHourOfFrost];

    private static readonly int[] Defenses =
        [CardId.SplitTheBill, CardId.CalcurionCounterproof, CardId.SitCloserToTheWall, CardId.CinderlingAwakeAfterAll];

    /// <summary>True if a draw spell has forbidden special summons this turn.</summary>
    private bool cannotSpecialSummon;

    /// <summary>True if the damage traps alone can end the duel.</summary>
    private bool canWinWithTraps;

    /// <summary>True if the damage traps can end the duel in one long chain that ends with "Pass It down the Line".</summary>
    private bool canWinInOneChain;

    /// <summary>True if a defensive card has already been used this turn.</summary>
    private bool usedDefense;

    /// <summary>True if the tokens of Smoke Children are needed now, to raise the number of enemy cards.</summary>
    private bool needsSmokeTokens;

    /// <summary>True if the damage estimate includes the tokens of Smoke Children.</summary>
    private bool countsSmokeTokens;

    /// <summary>True while Candle-End is needed for defense; false once Sit Closer to the Wall protects from all battles.</summary>
    private bool needsCandleEnd = true;

    private bool controlsAeonward;

    // Copies in the spell zones at the last estimate. All but the finisher count once, since a chain takes one of each.
    private int SitCloserToTheWallCount, CalcurionCounterproofCount, PassItDownTheLineCount, EatingTheSeedCornCount;
    private int StorageFeeCount, EverythingYouOwnIsWarmCount, TooManyAtTheTableCount;

    private int EnemyMainMonsters => Enemy.GetMonsterCount() - Enemy.GetMonstersExtraZoneCount();

    /// <summary>True if Smoke Children is set, and the enemy has a monster and zones for the tokens.</summary>
    private bool IsSmokeReady => Bot.HasInSpellZone(CardId.SmokeChildren) && EnemyMainMonsters is 1 or 2;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        if (Bot.HasInHand(Aeonwards)) Logger.DebugWriteLine("An Aeonward is in the hand.");
        cannotSpecialSummon = usedDefense = controlsAeonward = false;
        needsCandleEnd = true;
        base.OnNewTurn();
    }

    public override void OnNewPhase()
    {
        needsSmokeTokens = false;
        if (Bot.HasInMonstersZone(Aeonwards)) usedDefense = controlsAeonward = true;
        if (usedDefense && controlsAeonward) usedDefense = Array.TrueForAll(Aeonwards, code => Bot.HasInMonstersZone(code));
        EstimateDamage(withSmoke: false);
    }

    public override void OnChaining(int player, ClientCard card)
    {
        EstimateDamage(IsSmokeReady);
        base.OnChaining(player, card);
    }

    /// <summary>A defense that was negated keeps nobody from attacking, so that the next card is needed.</summary>
    public override void OnChainSolved(int chainIndex)
    {
        base.OnChainSolved(chainIndex);
        if (Duel.IsCurrentSolvingChainNegated() && Duel.GetCurrentSolvingChainInfo() is { ActivatePlayer: 0 } link && link.IsCode(Defenses))
            (usedDefense, needsCandleEnd) = (false, true);
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (attacker.IsCode(CardId.CinderlingOnTheCandleEnd) && defender.IsFacedown()) return false;
        if (!attacker.IsCode(Aeonwards) || attacker.IsDisabled()) return base.OnPreBattleBetween(attacker, defender);
        attacker.RealPower = 9999;
        return true;
    }

    private void EstimateDamage(bool withSmoke)
    {
        countsSmokeTokens = withSmoke;
        StorageFeeCount = CountSet(CardId.StorageFee);
        EverythingYouOwnIsWarmCount = CountSet(CardId.EverythingYouOwnIsWarm);
        TooManyAtTheTableCount = CountSet(CardId.TooManyAtTheTable);
        PassItDownTheLineCount = CountSet(CardId.PassItDownTheLine);
        canWinWithTraps = IsLethal(TrapDamage(extraMonsters: 0));

        StorageFeeCount = Math.Min(StorageFeeCount, 1);
        EverythingYouOwnIsWarmCount = Math.Min(EverythingYouOwnIsWarmCount, 1);
        TooManyAtTheTableCount = Math.Min(TooManyAtTheTableCount, 1);
        EatingTheSeedCornCount = Math.Min(CountSet(CardId.EatingTheSeedCorn), 1);
        SitCloserToTheWallCount = Math.Min(CountSet(CardId.SitCloserToTheWall), 1);
        CalcurionCounterproofCount = Math.Min(CountSet(CardId.CalcurionCounterproof), 1);
        canWinInOneChain = !canWinWithTraps && PassItDownTheLineCount > 0 && IsLethal(FinisherDamage() + TrapDamage(countsSmokeTokens ? SmokeTokens : 0));
        needsSmokeTokens |= canWinInOneChain;
        if (canWinWithTraps || canWinInOneChain) Logger.DebugWriteLine("The set traps are lethal.");
    }

    private int CountSet(int code) => Bot.SpellZone.GetCardCount(code);

    private bool IsLethal(int damage) => IsEnemyTurn && damage >= Enemy.LifePoints;

    private int TrapDamage(int extraMonsters) =>
        500 * (Enemy.GetMonsterCount() + extraMonsters) * TooManyAtTheTableCount
        + 200 * Enemy.GetFieldHandCount() * EverythingYouOwnIsWarmCount
        + 300 * Enemy.GetFieldCount() * StorageFeeCount;

    private int FinisherDamage()
    {
        var links = Duel.CurrentChain.Count + StorageFeeCount + TooManyAtTheTableCount + EverythingYouOwnIsWarmCount
            + 2 * SitCloserToTheWallCount + CalcurionCounterproofCount + EatingTheSeedCornCount;
        return PassItDownTheLineCount == 1 ? 400 * links + 400 : 800 * links + 1200;
    }
}
