using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Plays without spells: each Ironronin monster finds the next, until there are synchro monsters that negate effects.</summary>
[Deck("Ironronin", "AI_Ironronin")]
public sealed partial class IronroninExecutor : DefaultExecutor
{
    public IronroninExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Activate, Lodger, Card74586817Function);
        AddExecutor(ExecutorType.Activate, Courier, Card65741786Function);
        AddExecutor(ExecutorType.Activate, NightRange, Card76471944Function);
        AddExecutor(ExecutorType.Activate, BadDream, Card38342335Function);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Function);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, WaspInTheJam, Card94145021Function);
        AddExecutor(ExecutorType.Activate, LampBoy, FunctionInHand);
        AddExecutor(ExecutorType.Activate, MournerAtTheGate, FunctionInHand);
        AddExecutor(ExecutorType.Activate, GreatRange, Card64193046Function);
        AddExecutor(ExecutorType.Activate, Rummager, Card22423493Function);
        AddExecutor(ExecutorType.Activate, EggTimer, Card83334932Function);
        AddExecutor(ExecutorType.SpSummon, CoalScuttle);
        AddExecutor(ExecutorType.Activate, CoalScuttle, Card78391364Function);
        AddExecutor(ExecutorType.SpSummon, Lodger, Card74586817SynchronFunction);
        AddExecutor(ExecutorType.Activate, Kettle, Card82112494Function);
        AddExecutor(ExecutorType.Activate, Kettle, Card82112494EffectFunction);
        AddExecutor(ExecutorType.Activate, OldBoiler, Card19510093Function);
        AddExecutor(ExecutorType.Activate, OldBoiler, Card19510093EffectFunction);
        AddExecutor(ExecutorType.Summon, Stovepipe, NormalSummonFunction);
        AddExecutor(ExecutorType.Activate, Stovepipe, Card90361010Function);
        AddExecutor(ExecutorType.Summon, Oven, NormalSummonFunction);
        AddExecutor(ExecutorType.Activate, Oven, Card34496660Function);
        AddExecutor(ExecutorType.Activate, Oven, Card34496660Function);
        AddExecutor(ExecutorType.Summon, SpareLegs, Card56727340NormalSummonFunction);
        AddExecutor(ExecutorType.Summon, CoalScuttle, Card78391364NormalSummonFunction);
        AddExecutor(ExecutorType.Activate, SpareLegs, Card56727340EquipFunction);
        AddExecutor(ExecutorType.Activate, SpareLegs, Card56727340Function);
        AddExecutor(ExecutorType.SpSummon, Mangle, Card28912357XyzFunction);
        AddExecutor(ExecutorType.Activate, Mangle, Card28912357Function);
        AddExecutor(ExecutorType.Activate, Stovepipe, Card90361010EquipFunction);
        AddExecutor(ExecutorType.SpSummon, Tinker, Card33918636LinkFunction);
        AddExecutor(ExecutorType.Activate, Tinker, Card33918636Function);
        AddExecutor(ExecutorType.SpSummon, Tinker, Card33918636LinkFunction2);
        AddExecutor(ExecutorType.SpSummon, TractionEngine, Card30983281SynchronFunction);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Function);
        AddExecutor(ExecutorType.Activate, TractionEngine, Card30983281Function);
        AddExecutor(ExecutorType.Activate, Kettle, Card82112494ReturnPFunction);
        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, Card84815190SynchronFunction);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, Card84815190Function);
        AddExecutor(ExecutorType.Activate, Bellows, Card95500396EquipFunction);
        AddExecutor(ExecutorType.Activate, Bellows, Card95500396Function);
        AddExecutor(ExecutorType.SpSummon, Rummager, Card22423493LinkFunction);
        AddExecutor(ExecutorType.SpSummon, Psummon);
        AddExecutor(ExecutorType.SpSummon, Spark, Card27381364LinkFunction);
        AddExecutor(ExecutorType.Activate, Spark, Card27381364Function);
        AddExecutor(ExecutorType.Activate, EggTimer, Card83334932Function);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Card27548199SynchronFunction);
        AddExecutor(ExecutorType.SpSummon, Courier, Card65741786LinkFunction);
        AddExecutor(ExecutorType.Activate, ScrapDray, Card10604644Function);
        AddExecutor(ExecutorType.Activate, SpareLegs, Card56727340EquipFunction2);
        AddExecutor(ExecutorType.Activate, SpareLegs, Card56727340Function);
        AddExecutor(ExecutorType.Activate, SpareLegs, Card56727340EquipFunction3);
        AddExecutor(ExecutorType.Activate, SpareLegs, Card56727340Function);
        AddExecutor(ExecutorType.SpSummon, GreatRange, Card64193046SynchronFunction);
        AddExecutor(ExecutorType.SpSummon, NightRange, DeSynchronFunction);
        AddExecutor(ExecutorType.Activate, Fireguard, Card14624296EquipFunction);
    }

    public override bool OnSelectHand() => true;
}
