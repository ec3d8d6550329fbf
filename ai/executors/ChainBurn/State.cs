namespace Auton.Game.AI.Decks;

// What it remembers within a turn, and the estimate of the damage that lies set.
public sealed partial class ChainBurnExecutor
{
    private const int SmokeTokens = 3;

    private static readonly int[] Aeonwards = [CardId.AeonwardNonaHourOfOwls, CardId.AeonwardMortaHourOfFrost];

    /// <summary>True if a draw spell has forbidden special summons this turn.</summary>
    private bool no_sp;

    /// <summary>True if the damage traps alone can end the duel.</summary>
    private bool one_turn_kill;

    /// <summary>True if the damage traps can end the duel in one long chain that ends with "Pass It down the Line".</summary>
    private bool one_turn_kill_1;

    /// <summary>True if a defensive card has already been used this turn.</summary>
    private bool prevent_used;

    /// <summary>True if the tokens of Smoke Children are needed now, to raise the number of enemy cards.</summary>
    private bool Card29843091used;

    /// <summary>True if the damage estimate includes the tokens of Smoke Children.</summary>
    private bool Card29843091used_do;

    /// <summary>True while Candle-End is needed for defense; false once Sit Closer to the Wall protects from all battles.</summary>
    private bool Card41999284used = true;

    private bool Aeonward_check;

    // Copies in the spell zones at the last estimate. All but the finisher count once, since a chain takes one of each.
    private int Card12607053_count, Card36361633_count, Card91623717_count, Card37576645_count;
    private int Card18252559_count, Card27053506_count, Card24068492_count;

    private int EnemyMainMonsters => Enemy.GetMonsterCount() - Enemy.GetMonstersExtraZoneCount();

    /// <summary>True if Smoke Children is set, and the enemy has a monster and zones for the tokens.</summary>
    private bool IsSmokeReady => Bot.HasInSpellZone(CardId.SmokeChildren) && EnemyMainMonsters is 1 or 2;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        if (Bot.HasInHand(Aeonwards)) Logger.DebugWriteLine("An Aeonward is in the hand.");
        no_sp = prevent_used = Aeonward_check = false;
        Card41999284used = true;
        base.OnNewTurn();
    }

    public override void OnNewPhase()
    {
        Card29843091used = false;
        if (Bot.HasInMonstersZone(Aeonwards)) prevent_used = Aeonward_check = true;
        if (prevent_used && Aeonward_check) prevent_used = Array.TrueForAll(Aeonwards, code => Bot.HasInMonstersZone(code));
        EstimateDamage(withSmoke: false);
    }

    public override void OnChaining(int player, ClientCard card)
    {
        EstimateDamage(IsSmokeReady);
        base.OnChaining(player, card);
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
        Card29843091used_do = withSmoke;
        Card18252559_count = CountSet(CardId.StorageFee);
        Card27053506_count = CountSet(CardId.EverythingYouOwnIsWarm);
        Card24068492_count = CountSet(CardId.TooManyAtTheTable);
        Card91623717_count = CountSet(CardId.PassItDownTheLine);
        one_turn_kill = IsLethal(TrapDamage(extraMonsters: 0));

        Card18252559_count = Math.Min(Card18252559_count, 1);
        Card27053506_count = Math.Min(Card27053506_count, 1);
        Card24068492_count = Math.Min(Card24068492_count, 1);
        Card37576645_count = Math.Min(CountSet(CardId.EatingTheSeedCorn), 1);
        Card12607053_count = Math.Min(CountSet(CardId.SitCloserToTheWall), 1);
        Card36361633_count = Math.Min(CountSet(CardId.CalcurionCounterproof), 1);
        one_turn_kill_1 = !one_turn_kill && Card91623717_count > 0 && IsLethal(FinisherDamage() + TrapDamage(Card29843091used_do ? SmokeTokens : 0));
        Card29843091used |= one_turn_kill_1;
        if (one_turn_kill || one_turn_kill_1) Logger.DebugWriteLine("The set traps are lethal.");
    }

    private int CountSet(int code) => Bot.SpellZone.GetCardCount(code);

    private bool IsLethal(int damage) => IsEnemyTurn && damage >= Enemy.LifePoints;

    private int TrapDamage(int extraMonsters) =>
        500 * (Enemy.GetMonsterCount() + extraMonsters) * Card24068492_count
        + 200 * Enemy.GetFieldHandCount() * Card27053506_count
        + 300 * Enemy.GetFieldCount() * Card18252559_count;

    private int FinisherDamage()
    {
        var links = Duel.CurrentChain.Count + Card18252559_count + Card24068492_count + Card27053506_count
            + 2 * Card12607053_count + Card36361633_count + Card37576645_count;
        return Card91623717_count == 1 ? 400 * links + 400 : 800 * links + 1200;
    }
}
