using static Kestrel.Bot.Heed;
using static Kestrel.Bot.MoveKind;

namespace Kestrel.Bot;

/// <summary>
/// All that can speak against a move. This list decides what the opponents refrain from, which moves glow for the player, and which effects he is not even
/// asked about. The first objection that holds gives the reason.
/// </summary>
internal static class Objections
{
    private static readonly Row[] All =
    [
        new(EveryTable, Activate, new UselessDestruction()),
        new(EveryTable, Activate, new NeedlessBoost()),
        new(EveryTable, Activate, new ImmuneAttacker()),
        new(EveryTable, Activate, new TooDear(reserve: 1000)),
        new(EveryTable, Activate, new EmptiesDeck()),
        new(EveryTable, Activate | Summon | SpecialSummon, new DeadlyMove()),
        new(EveryTable, Attack, new AttackOnWall()),
        new(EveryTable, SetMonster, new TributeSet()),
        new(EveryTable, SetSpell, new SecondFieldSpell()),

        new(UsualTables, Activate, new NegatedCard()),
        new(UsualTables, Activate, new LeavesByItself()),
        new(UsualTables, Activate, new NegatesOwn()),
        new(UsualTables, Activate, new DearNegation()),
        new(UsualTables, Activate, new DimsOnlyOwn()),
        new(UsualTables, Activate, new SecondAnswer()),
        new(UsualTables, Activate, new IdleTruce()),
        new(UsualTables, Activate, new TurnsHarmless()),
        new(UsualTables, Activate, new TurnedTooEarly()),
        new(UsualTables, Activate, new LeavesTooEarly()),
        new(UsualTables, Activate, new NegatedKind()),
        new(UsualTables, Activate, new UnusedFieldSpell()),
        new(UsualTables, Activate, new RisksWinningSet()),
        new(UsualTables, Activate, new FavorsRivals()),

        new(FreePlay, Activate | Summon | SpecialSummon | SetMonster | SetSpell, new ForbiddenCard()),
        new(FreePlay, Activate | Summon | SpecialSummon | SetMonster | SetSpell, new ReservedCard()),
        new(FreePlay, Activate, new UnwantedByCharacter()),
        new(FreePlay, Activate, new EquipWithoutMonster()),
        new(FreePlay, Activate, new IdleEquip()),
        new(FreePlay, Activate, new EquipBeforeSummon()),
        new(FreePlay, Activate, new UselessEquip()),
        new(FreePlay, Activate, new NeedlessSecondSummon()),
        new(FreePlay, Activate, new MoreAfterSummon()),
        new(FreePlay, Activate, new EndsSummons()),
        new(FreePlay, Activate, new NothingToDeclare()),
        new(FreePlay, Activate, new NoCounters()),
        new(FreePlay, Activate, new RemadeMonster()),
        new(FreePlay, Activate, new SecondFieldSpell()),
        new(FreePlay, Activate, new NarrowScales()),
        new(FreePlay, Activate, new LoneScale()),
        new(FreePlay, Activate, new IdleGuests()),
        new(FreePlay, Activate, new NeedlessRevival()),
        new(FreePlay, Activate, new IdleLoan()),
        new(FreePlay, Activate | SetSpell, new IdleBoost()),
        new(FreePlay, Activate, new TooDear(TooDear.UsualReserve)),
        new(FreePlay, Activate, new CostsBattle()),
        new(FreePlay, Activate, new CostsOwnAttack()),
        new(FreePlay, Activate, new AnswersItself()),
        new(FreePlay, Activate, new CostsLastMonster()),
        new(FreePlay, Activate, new CostsPlayable()),
        new(FreePlay, Activate, new TakesItselfBack()),
        new(FreePlay, Activate, new IdleReturn()),
        new(FreePlay, Activate, new HitsOnlyOwn()),
        new(FreePlay, Activate, new NothingToNegate()),
        new(FreePlay, Activate, new ComesTooLate()),
        new(FreePlay, Activate, new TouchesOnlyOwn()),
        new(FreePlay, Activate, new IdleTurn()),
        new(FreePlay, Activate, new IdleWatch()),
        new(FreePlay, Activate, new IdleWeakening()),
        new(FreePlay, Activate, new IdleDrain()),
        new(FreePlay, Activate, new UselessRemoval()),
        new(FreePlay, Activate, new HitsOwnCards()),
        new(FreePlay, Activate | SetSpell, new TributesTooEarly()),
        new(FreePlay, Activate, new PoorTrade()),
        new(FreePlay, Activate, new PoorSwap()),
        new(FreePlay, Activate, new SpendsStrong()),
        new(FreePlay, Activate, new HelpsOpponent()),
        new(FreePlay, Activate | SpecialSummon, new HopelessBody()),
        new(FreePlay, Activate, new NoSensibleTarget()),
        new(FreePlay, Activate, new WaitsForTarget()),

        new(FreePlay, Summon | SpecialSummon | SetMonster | SetSpell, new SweptAway()),
        new(FreePlay, Summon | SetMonster, new NeededAsScale()),
        new(FreePlay, Summon | SetMonster, new LeavesHand()),
        new(FreePlay, Summon, new FlipMonster()),
        new(FreePlay, Summon, new IdleSpirit()),
        new(FreePlay, Summon, new DearArrival()),
        new(FreePlay, Summon, new ArrivesWeaker()),
        new(FreePlay, Summon | SpecialSummon, new CostsStronger()),
        new(FreePlay, SpecialSummon, new CannotDefend()),
        new(FreePlay, SpecialSummon, new PointsNowhere()),
        new(FreePlay, SpecialSummon, new MadeOfItself()),
        new(FreePlay, SpecialSummon, new EarlyPendulum()),
        new(FreePlay, SpecialSummon, new CostsHand()),
        new(FreePlay, Summon | SpecialSummon, new NeedlessSummon()),
        new(FreePlay, SpecialSummon, new WeakerWall()),
        new(FreePlay, SpecialSummon, new CostsAttack()),
        new(FreePlay, SpecialSummon, new AttacksLess()),
        new(FreePlay, SetMonster, new SilentSet()),

        new(FreePlay, Attack, new UnwantedAttack()),
        new(FreePlay, Attack, new ForbiddenAttack()),
        new(FreePlay, Attack, new GuardedTarget()),
        new(FreePlay, Attack, new LosingAttack()),
        new(FreePlay, Attack, new NeedlessTrade()),
        new(FreePlay, Attack, new TradesMaterial()),
        new(FreePlay, Attack, new SpendsFinisher()),
    ];

    private static readonly ILookup<(Heed, MoveKind), Objection> Sorted =
        (from row in All from kind in Enum.GetValues<MoveKind>() where row.Kinds.HasFlag(kind) select (row, kind))
        .ToLookup(entry => (entry.row.Heed, entry.kind), entry => entry.row.Objection);

    /// <summary>Those that speak about this kind of move, in order.</summary>
    public static IEnumerable<Objection> To(MoveKind kind, Heed heed) => Sorted[(heed, kind)];

    private sealed record Row(Heed Heed, MoveKind Kinds, Objection Objection);
}
