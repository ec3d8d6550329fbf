using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Discards and banishes Thunder monsters that fetch one another, and turns them into fusion and link monsters.</summary>
[Deck("Voltwyrm", "AI_Voltwyrm")]
public sealed partial class VoltwyrmExecutor : DefaultExecutor
{
    public VoltwyrmExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, ShepherdessOfHush);
        AddExecutor(ExecutorType.Activate, LadyWhoShutsTheMoor);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, HollowriftElder, HollowriftElderEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, Locksmith, LocksmithEffect);
        AddExecutor(ExecutorType.Activate, CellarHatch, CellarHatchEffect);
        AddExecutor(ExecutorType.Activate, Carter, CarterEffect);
        AddExecutor(ExecutorType.SpSummon, HollowriftElder, HollowriftElderSpSummon);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PutByInTheTeaCaddyEffect);
        AddExecutor(ExecutorType.Activate, ForkedThrice, ForkedThriceEffect);
        AddExecutor(ExecutorType.Activate, Elver, ElverEffect);
        AddExecutor(ExecutorType.SpSummon, DrakeCurledInTheFlue, DrakeCurledInTheFlueSpSummon);
        AddExecutor(ExecutorType.SpSummon, Thunderhead, ThunderheadSpSummon2);
        AddExecutor(ExecutorType.SpSummon, RamAtTheSheepGate, RamAtTheSheepGateSpSummon);
        AddExecutor(ExecutorType.Activate, RamAtTheSheepGate, RamAtTheSheepGateEffect);
        AddExecutor(ExecutorType.Activate, DrakeOfBothTwilights);
        AddExecutor(ExecutorType.Activate, RightOverhead, RightOverheadEffect);
        AddExecutor(ExecutorType.Activate, Thunderhead, ThunderheadEffect);
        AddExecutor(ExecutorType.SpSummon, Thunderhead, ThunderheadSpSummon);
        AddExecutor(ExecutorType.Summon, BoyWhoCountsTheSeconds, BoyWhoCountsTheSecondsSummon);
        AddExecutor(ExecutorType.Activate, BoyWhoCountsTheSeconds, BoyWhoCountsTheSecondsEffect);
        AddExecutor(ExecutorType.Summon, AmberRubbedOnWool, AmberRubbedOnWoolSummon);
        AddExecutor(ExecutorType.Activate, AmberRubbedOnWool, AmberRubbedOnWoolEffect);
        AddExecutor(ExecutorType.SpSummon, DrakeBeforeSunup, DrakeBeforeSunupSpSummon);
        AddExecutor(ExecutorType.Activate, DrakeBeforeSunup);
        AddExecutor(ExecutorType.SpSummon, DrakeAfterSundown, DrakeAfterSundownSpSummon);
        AddExecutor(ExecutorType.Activate, DrakeAfterSundown);
        AddExecutor(ExecutorType.SpSummon, Carter, CarterSpSummon);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, BargainAfterDuskEffect);
        AddExecutor(ExecutorType.Activate, SteeplePercher, SteeplePercherEffect);
        AddExecutor(ExecutorType.Activate, BetweenFlashAndBang, BetweenFlashAndBangEffect);
        AddExecutor(ExecutorType.Activate, CulvertDrake, CulvertDrakeEffect);
        AddExecutor(ExecutorType.Activate, SinkholeWyrm, SinkholeWyrmEffect);
        AddExecutor(ExecutorType.SpSummon, OakSplitter, OakSplitterSpSummon);
        AddExecutor(ExecutorType.Activate, BindweedGoBetween, BindweedGoBetweenEffect);
        AddExecutor(ExecutorType.MonsterSet, Elver, ElverSet);
        AddExecutor(ExecutorType.Activate, WeatherFront, WeatherFrontEffect);
        AddExecutor(ExecutorType.Activate, LampSnuffer, LampSnufferEffect);
        AddExecutor(ExecutorType.Activate, LongRumble, LongRumbleEffect);
        AddExecutor(ExecutorType.Activate, OakSplitter, OakSplitterEffect);
        AddExecutor(ExecutorType.SpSummon, DrakeOfBothTwilights, DrakeOfBothTwilightsSpSummon);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, LadyWhoShutsTheMoorSpSummon);
        AddExecutor(ExecutorType.SpSummon, ShepherdessOfHush, ShepherdessOfHushSpSummon);
        AddExecutor(ExecutorType.SpSummon, Carter, CarterSpSummon2);
        AddExecutor(ExecutorType.Activate, Courier, CourierEffect);
        AddExecutor(ExecutorType.SpSummon, Courier, CourierSpSummon);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, BadDreamOfHoovesEffect);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, BadDreamOfHoovesSpSummon);
        AddExecutor(ExecutorType.SpSummon, Locksmith, ShepherdessOfHushSpSummon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, CrossroadsConstableEffect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, CrossroadsConstableSpSummon);
        AddExecutor(ExecutorType.SpSummon, BindweedGoBetween, BindweedGoBetweenSpSummon);
        AddExecutor(ExecutorType.Activate, CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.SpSummon, CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, BetweenFlashAndBang, BetweenFlashAndBangEffect2);
        AddExecutor(ExecutorType.Activate, Elver, ElverEffect2);
        AddExecutor(ExecutorType.Summon, Elver, ElverSummon);
        AddExecutor(ExecutorType.SpSummon, DrakeAfterSundown, DrakeAfterSundownSpSummon2);
        AddExecutor(ExecutorType.Summon, LongRumble, DefaultSummon);
        AddExecutor(ExecutorType.Summon, LampSnuffer, DefaultSummon);
        AddExecutor(ExecutorType.Summon, ForkedThrice, DefaultSummon);
        AddExecutor(ExecutorType.Summon, WhelpOnTheWeathervane, ElverSummon);
        AddExecutor(ExecutorType.Summon, BoyWhoCountsTheSeconds, DefaultSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, DefaultSummon);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, DefaultSummon);
        AddExecutor(ExecutorType.Activate, LampSnuffer, LampSnufferEffect2);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, BargainAfterDuskEffect2);
        AddExecutor(ExecutorType.Activate, Carter, CarterEffect2);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }
}
