using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Discards and banishes Thunder monsters that fetch one another, and turns them into fusion and link monsters.</summary>
[Deck("Voltwyrm", "AI_Voltwyrm")]
public sealed partial class VoltwyrmExecutor : DefaultExecutor
{
    public VoltwyrmExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, AFingerOnTheLipsEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, EnemyTurnEffect);
        AddExecutor(ExecutorType.Activate, ShepherdessOfHush);
        AddExecutor(ExecutorType.Activate, LadyWhoShutsTheMoor);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, WrenBehindTheChimneyEffect);
        AddExecutor(ExecutorType.Activate, HollowriftElder, HollowriftElderEffect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, StruckFromTheParishBookEffect);
        AddExecutor(ExecutorType.Activate, Locksmith, LocksmithEffect);
        AddExecutor(ExecutorType.Activate, CellarHatch, CellarHatchEffect);
        AddExecutor(ExecutorType.Activate, Carter, CarterEffectFirst);
        AddExecutor(ExecutorType.SpSummon, HollowriftElder, HollowriftElderSpSummon);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, PutByInTheTeaCaddyEffect);
        AddExecutor(ExecutorType.Activate, ForkedThrice, ForkedThriceEffect);
        AddExecutor(ExecutorType.Activate, Elver, ElverEffect);
        AddExecutor(ExecutorType.SpSummon, DrakeCurledInTheFlue, DrakeCurledInTheFlueSpSummon);
        AddExecutor(ExecutorType.SpSummon, Thunderhead, ThunderheadSpSummonFirst);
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
        AddExecutor(ExecutorType.SpSummon, DrakeAfterSundown, DrakeAfterSundownSpSummonFirst);
        AddExecutor(ExecutorType.Activate, DrakeAfterSundown);
        AddExecutor(ExecutorType.SpSummon, Carter, CarterSpSummonFirst);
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
        AddExecutor(ExecutorType.SpSummon, ShepherdessOfHush, Link4SpSummon);
        AddExecutor(ExecutorType.SpSummon, Carter, CarterSpSummon);
        AddExecutor(ExecutorType.Activate, Courier, CourierEffect);
        AddExecutor(ExecutorType.SpSummon, Courier, CourierSpSummon);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, BadDreamOfHoovesEffect);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, BadDreamOfHoovesSpSummon);
        AddExecutor(ExecutorType.SpSummon, Locksmith, Link4SpSummon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, CrossroadsConstableEffect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, CrossroadsConstableSpSummon);
        AddExecutor(ExecutorType.SpSummon, BindweedGoBetween, BindweedGoBetweenSpSummon);
        AddExecutor(ExecutorType.Activate, CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.SpSummon, CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, EnemyTurnEffect);
        AddExecutor(ExecutorType.Activate, BetweenFlashAndBang, BetweenFlashAndBangEffectInGrave);
        AddExecutor(ExecutorType.Activate, Elver, ElverEffectInHand);
        AddExecutor(ExecutorType.Summon, Elver, Level1Summon);
        AddExecutor(ExecutorType.SpSummon, DrakeAfterSundown, DrakeAfterSundownSpSummon);
        AddExecutor(ExecutorType.Summon, LongRumble, MaterialSummon);
        AddExecutor(ExecutorType.Summon, LampSnuffer, MaterialSummon);
        AddExecutor(ExecutorType.Summon, ForkedThrice, MaterialSummon);
        AddExecutor(ExecutorType.Summon, WhelpOnTheWeathervane, Level1Summon);
        AddExecutor(ExecutorType.Summon, BoyWhoCountsTheSeconds, MaterialSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, MaterialSummon);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, MaterialSummon);
        AddExecutor(ExecutorType.Activate, LampSnuffer, LampSnufferEffectInHand);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, BargainAfterDuskEffectLater);
        AddExecutor(ExecutorType.Activate, Carter, CarterEffect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }
}
