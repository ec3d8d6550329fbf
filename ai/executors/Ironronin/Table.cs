using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Plays without spells: each Ironronin monster finds the next, until there are synchro monsters that negate effects.</summary>
[Deck("Ironronin", "AI_Ironronin")]
public sealed partial class IronroninExecutor : DefaultExecutor
{
    public IronroninExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Activate, Lodger, LodgerFunction);
        AddExecutor(ExecutorType.Activate, Courier, CourierFunction);
        AddExecutor(ExecutorType.Activate, NightRange, NightRangeFunction);
        AddExecutor(ExecutorType.Activate, BadDream, BadDreamFunction);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowFunction);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, WaspInTheJamFunction);
        AddExecutor(ExecutorType.Activate, LampBoy, FunctionInHand);
        AddExecutor(ExecutorType.Activate, MournerAtTheGate, FunctionInHand);
        AddExecutor(ExecutorType.Activate, GreatRange, GreatRangeFunction);
        AddExecutor(ExecutorType.Activate, Rummager, RummagerFunction);
        AddExecutor(ExecutorType.Activate, EggTimer, EggTimerFunction);
        AddExecutor(ExecutorType.SpSummon, CoalScuttle);
        AddExecutor(ExecutorType.Activate, CoalScuttle, CoalScuttleFunction);
        AddExecutor(ExecutorType.SpSummon, Lodger, LodgerSynchronFunction);
        AddExecutor(ExecutorType.Activate, Kettle, KettleFunction);
        AddExecutor(ExecutorType.Activate, Kettle, KettleEffectFunction);
        AddExecutor(ExecutorType.Activate, OldBoiler, OldBoilerFunction);
        AddExecutor(ExecutorType.Activate, OldBoiler, OldBoilerEffectFunction);
        AddExecutor(ExecutorType.Summon, Stovepipe, NormalSummonFunction);
        AddExecutor(ExecutorType.Activate, Stovepipe, StovepipeFunction);
        AddExecutor(ExecutorType.Summon, Oven, NormalSummonFunction);
        AddExecutor(ExecutorType.Activate, Oven, OvenFunction);
        AddExecutor(ExecutorType.Activate, Oven, OvenFunction);
        AddExecutor(ExecutorType.Summon, SpareLegs, SpareLegsNormalSummonFunction);
        AddExecutor(ExecutorType.Summon, CoalScuttle, CoalScuttleNormalSummonFunction);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsEquipFunction);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsFunction);
        AddExecutor(ExecutorType.SpSummon, Mangle, MangleXyzFunction);
        AddExecutor(ExecutorType.Activate, Mangle, MangleFunction);
        AddExecutor(ExecutorType.Activate, Stovepipe, StovepipeEquipFunction);
        AddExecutor(ExecutorType.SpSummon, Tinker, TinkerLinkFunction);
        AddExecutor(ExecutorType.Activate, Tinker, TinkerFunction);
        AddExecutor(ExecutorType.SpSummon, Tinker, TinkerLinkFunction2);
        AddExecutor(ExecutorType.SpSummon, TractionEngine, TractionEngineSynchronFunction);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonFunction);
        AddExecutor(ExecutorType.Activate, TractionEngine, TractionEngineFunction);
        AddExecutor(ExecutorType.Activate, Kettle, KettleReturnPFunction);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, DameOfTheGorseHuntSynchronFunction);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, DameOfTheGorseHuntFunction);
        AddExecutor(ExecutorType.Activate, Bellows, BellowsEquipFunction);
        AddExecutor(ExecutorType.Activate, Bellows, BellowsFunction);
        AddExecutor(ExecutorType.SpSummon, Rummager, RummagerLinkFunction);
        AddExecutor(ExecutorType.SpSummon, Psummon);
        AddExecutor(ExecutorType.SpSummon, Spark, SparkLinkFunction);
        AddExecutor(ExecutorType.Activate, Spark, SparkFunction);
        AddExecutor(ExecutorType.Activate, EggTimer, EggTimerFunction);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSynchronFunction);
        AddExecutor(ExecutorType.SpSummon, Courier, CourierLinkFunction);
        AddExecutor(ExecutorType.Activate, ScrapDray, ScrapDrayFunction);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsEquipFunction2);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsFunction);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsEquipFunction3);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsFunction);
        AddExecutor(ExecutorType.SpSummon, GreatRange, GreatRangeSynchronFunction);
        AddExecutor(ExecutorType.SpSummon, NightRange, DeSynchronFunction);
        AddExecutor(ExecutorType.Activate, Fireguard, FireguardEquipFunction);
    }

    public override bool OnSelectHand() => true;
}
