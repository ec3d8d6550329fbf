using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Plays without spells: each Ironronin monster finds the next, until there are synchro monsters that negate effects.</summary>
[Deck("Ironronin", "AI_Ironronin")]
public sealed partial class IronroninExecutor : DefaultExecutor
{
    public IronroninExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Activate, Lodger, LodgerEffect);
        AddExecutor(ExecutorType.Activate, Courier, CourierEffect);
        AddExecutor(ExecutorType.Activate, NightRange, NightRangeEffect);
        AddExecutor(ExecutorType.Activate, BadDream, BadDreamEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, WaspInTheJamEffect);
        AddExecutor(ExecutorType.Activate, LampBoy, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, MournerAtTheGate, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, GreatRange, GreatRangeEffect);
        AddExecutor(ExecutorType.Activate, Rummager, RummagerEffect);
        AddExecutor(ExecutorType.Activate, EggTimer, EggTimerEffect);
        AddExecutor(ExecutorType.SpSummon, CoalScuttle);
        AddExecutor(ExecutorType.Activate, CoalScuttle, CoalScuttleEffect);
        AddExecutor(ExecutorType.SpSummon, Lodger, LodgerSpSummon);
        AddExecutor(ExecutorType.Activate, Kettle, PlaceKettle);
        AddExecutor(ExecutorType.Activate, Kettle, KettleEffect);
        AddExecutor(ExecutorType.Activate, OldBoiler, PlaceOldBoiler);
        AddExecutor(ExecutorType.Activate, OldBoiler, OldBoilerEffect);
        AddExecutor(ExecutorType.Summon, Stovepipe, RecordedSummon);
        AddExecutor(ExecutorType.Activate, Stovepipe, StovepipeEffect);
        AddExecutor(ExecutorType.Summon, Oven, RecordedSummon);
        AddExecutor(ExecutorType.Activate, Oven, OvenEffect);
        AddExecutor(ExecutorType.Activate, Oven, OvenEffect);
        AddExecutor(ExecutorType.Summon, SpareLegs, SpareLegsSummon);
        AddExecutor(ExecutorType.Summon, CoalScuttle, CoalScuttleSummon);
        AddExecutor(ExecutorType.Activate, SpareLegs, EquipSpareLegsForMangle);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsEffect);
        AddExecutor(ExecutorType.SpSummon, Mangle, MangleSpSummon);
        AddExecutor(ExecutorType.Activate, Mangle, MangleEffect);
        AddExecutor(ExecutorType.Activate, Stovepipe, EquipStovepipe);
        AddExecutor(ExecutorType.SpSummon, Tinker, TinkerSpSummonFirst);
        AddExecutor(ExecutorType.Activate, Tinker, TinkerEffect);
        AddExecutor(ExecutorType.SpSummon, Tinker, TinkerSpSummonAgain);
        AddExecutor(ExecutorType.SpSummon, TractionEngine, TractionEngineSpSummon);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.Activate, TractionEngine, TractionEngineEffect);
        AddExecutor(ExecutorType.Activate, Kettle, KettleEffectToReturn);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, DameOfTheGorseHuntSpSummon);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, DameOfTheGorseHuntEffect);
        AddExecutor(ExecutorType.Activate, Bellows, EquipBellows);
        AddExecutor(ExecutorType.Activate, Bellows, BellowsEffect);
        AddExecutor(ExecutorType.SpSummon, Rummager, RummagerSpSummon);
        AddExecutor(ExecutorType.SpSummon, PendulumSummon);
        AddExecutor(ExecutorType.SpSummon, Spark, SparkSpSummon);
        AddExecutor(ExecutorType.Activate, Spark, SparkEffect);
        AddExecutor(ExecutorType.Activate, EggTimer, EggTimerEffect);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSpSummon);
        AddExecutor(ExecutorType.SpSummon, Courier, CourierSpSummon);
        AddExecutor(ExecutorType.Activate, ScrapDray, ScrapDrayEffect);
        AddExecutor(ExecutorType.Activate, SpareLegs, EquipSpareLegsForCourier);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsEffect);
        AddExecutor(ExecutorType.Activate, SpareLegs, EquipSpareLegsAsCourierPartner);
        AddExecutor(ExecutorType.Activate, SpareLegs, SpareLegsEffect);
        AddExecutor(ExecutorType.SpSummon, GreatRange, GreatRangeSpSummon);
        AddExecutor(ExecutorType.SpSummon, NightRange, NightRangeSpSummon);
        AddExecutor(ExecutorType.Activate, Fireguard, EquipFireguard);
    }

    public override bool OnSelectHand() => true;
}
