using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Discards and banishes Thunder monsters that fetch one another, and turns them into fusion and link monsters.</summary>
[Deck("Voltwyrm", "AI_Voltwyrm")]
public sealed partial class VoltwyrmExecutor : DefaultExecutor
{
    public VoltwyrmExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, Card10045474_activate);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538Effect);
        AddExecutor(ExecutorType.Activate, ShepherdessOfHush);
        AddExecutor(ExecutorType.Activate, LadyWhoShutsTheMoor);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Card14558127Effect);
        AddExecutor(ExecutorType.Activate, HollowriftElder, Card32731036Effect);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, Card24224830Effect);
        AddExecutor(ExecutorType.Activate, Locksmith, Card86066372Effect);
        AddExecutor(ExecutorType.Activate, CellarHatch, Card34090915Effect);
        AddExecutor(ExecutorType.Activate, Carter, Card83152482Effect);
        AddExecutor(ExecutorType.SpSummon, HollowriftElder, Card32731036Summon);
        AddExecutor(ExecutorType.Activate, PutByInTheTeaCaddy, Card75500286Effect);
        AddExecutor(ExecutorType.Activate, ForkedThrice, Card31786629Effect);
        AddExecutor(ExecutorType.Activate, Elver, Card20318029Effect);
        AddExecutor(ExecutorType.SpSummon, DrakeCurledInTheFlue, Card73539069Summon);
        AddExecutor(ExecutorType.SpSummon, Thunderhead, Card15291624Summon_2);
        AddExecutor(ExecutorType.SpSummon, RamAtTheSheepGate, Card50277355Summon);
        AddExecutor(ExecutorType.Activate, RamAtTheSheepGate, Card50277355Effect);
        AddExecutor(ExecutorType.Activate, DrakeOfBothTwilights);
        AddExecutor(ExecutorType.Activate, RightOverhead, Card41685633Effect);
        AddExecutor(ExecutorType.Activate, Thunderhead, Card15291624Effect);
        AddExecutor(ExecutorType.SpSummon, Thunderhead, Card15291624Summon);
        AddExecutor(ExecutorType.Summon, BoyWhoCountsTheSeconds, Card92998610Summon);
        AddExecutor(ExecutorType.Activate, BoyWhoCountsTheSeconds, Card92998610Effect);
        AddExecutor(ExecutorType.Summon, AmberRubbedOnWool, Card44586426Summon);
        AddExecutor(ExecutorType.Activate, AmberRubbedOnWool, Card44586426Effect);
        AddExecutor(ExecutorType.SpSummon, DrakeBeforeSunup, Card99234526Summon);
        AddExecutor(ExecutorType.Activate, DrakeBeforeSunup);
        AddExecutor(ExecutorType.SpSummon, DrakeAfterSundown, Card61901281Summon);
        AddExecutor(ExecutorType.Activate, DrakeAfterSundown);
        AddExecutor(ExecutorType.SpSummon, Carter, Card83152482Summon);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, Card1475311Effect);
        AddExecutor(ExecutorType.Activate, SteeplePercher, Card83107873Effect);
        AddExecutor(ExecutorType.Activate, BetweenFlashAndBang, Card99266988Effect);
        AddExecutor(ExecutorType.Activate, CulvertDrake, Card33854624Effect);
        AddExecutor(ExecutorType.Activate, SinkholeWyrm, Card6637331Effect);
        AddExecutor(ExecutorType.SpSummon, OakSplitter, Card5206415Summon);
        AddExecutor(ExecutorType.Activate, BindweedGoBetween, Card70369116Effect);
        AddExecutor(ExecutorType.MonsterSet, Elver, Card20318029Set);
        AddExecutor(ExecutorType.Activate, WeatherFront, Card95238394Effect);
        AddExecutor(ExecutorType.Activate, LampSnuffer, Card56713174Effect);
        AddExecutor(ExecutorType.Activate, LongRumble, Card29596581Effect);
        AddExecutor(ExecutorType.Activate, OakSplitter, Card5206415Effect);
        AddExecutor(ExecutorType.SpSummon, DrakeOfBothTwilights, Card90488465Summon);
        AddExecutor(ExecutorType.SpSummon, LadyWhoShutsTheMoor, Card98127546Summon);
        AddExecutor(ExecutorType.SpSummon, ShepherdessOfHush, Card4280258Summon);
        AddExecutor(ExecutorType.SpSummon, Carter, Card83152482Summon_2);
        AddExecutor(ExecutorType.Activate, Courier, Card65741786Effect);
        AddExecutor(ExecutorType.SpSummon, Courier, Card65741786Summon);
        AddExecutor(ExecutorType.Activate, BadDreamOfHooves, Card38342335Effect);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfHooves, Card38342335Summon);
        AddExecutor(ExecutorType.SpSummon, Locksmith, Card4280258Summon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, Card21887175Effect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, Card21887175Summon);
        AddExecutor(ExecutorType.SpSummon, BindweedGoBetween, Card70369116Summon);
        AddExecutor(ExecutorType.Activate, CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.SpSummon, CinderlingOnTheCandleEnd);
        AddExecutor(ExecutorType.SpSummon, EelThatGuardsTheDrowned);
        AddExecutor(ExecutorType.Activate, EelThatGuardsTheDrowned, Card23434538Effect);
        AddExecutor(ExecutorType.Activate, BetweenFlashAndBang, Card99266988Effect_2);
        AddExecutor(ExecutorType.Activate, Elver, Card20318029Effect_2);
        AddExecutor(ExecutorType.Summon, Elver, Card20318029Summon);
        AddExecutor(ExecutorType.SpSummon, DrakeAfterSundown, Card61901281Summon_2);
        AddExecutor(ExecutorType.Summon, LongRumble, DefaultSummon);
        AddExecutor(ExecutorType.Summon, LampSnuffer, DefaultSummon);
        AddExecutor(ExecutorType.Summon, ForkedThrice, DefaultSummon);
        AddExecutor(ExecutorType.Summon, WhelpOnTheWeathervane, Card20318029Summon);
        AddExecutor(ExecutorType.Summon, BoyWhoCountsTheSeconds, DefaultSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, DefaultSummon);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, DefaultSummon);
        AddExecutor(ExecutorType.Activate, LampSnuffer, Card56713174Effect_2);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, Card1475311Effect_2);
        AddExecutor(ExecutorType.Activate, Carter, Card83152482Effect_2);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }
}
