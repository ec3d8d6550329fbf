using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Stacks its Xyz monsters on a single beast, uses the effect of each on the way up to the Wolf, and fuses cards from the graveyards.</summary>
[Deck("Beastclock", "AI_Beastclock")]
public sealed partial class BeastclockExecutor : DefaultExecutor
{
    // Which monsters have gone on top of another this turn.
    private bool summonedCockerel;
    private bool summonedOx;
    private bool summonedStag;

    public BeastclockExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, CardId.TheHillsChangePlaces, DefaultCard99330325);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarOfTheDrownedFell, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarOfRattlingScree, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarOfGallowsTor, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarOfTheHollowHill, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarOfTheWhiteScar, DefaultGargantarSpsummon);

        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair);
        AddExecutor(ExecutorType.Activate, CardId.LoftBehindTheClockFace);
        AddExecutor(ExecutorType.Activate, CardId.BeaconForTheBeastFolk, BeaconForTheBeastFolkEffect);
        AddExecutor(ExecutorType.Activate, CardId.QuarterChime, QuarterChimeEffect);
        AddExecutor(ExecutorType.Activate, CardId.JackdawInTheClockwork, JackdawInTheClockworkEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.EarlyRiserOfTheWatch, EarlyRiserOfTheWatchSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, CardId.ClockJackInGilt, DefaultTrap);

        AddExecutor(ExecutorType.Activate, EffectFromStoatMaterial);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockWolfOfMidnight, BeastclockWolfOfMidnightEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockStagOfDusk, BeastclockStagOfDuskEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockOxOfNoon, BeastclockOxOfNoonEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockCockerelOfDawn, BeastclockCockerelOfDawnEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockCockerelOfDawn, BeastclockCockerelOfDawnSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockOxOfNoon, BeastclockOxOfNoonSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockStagOfDusk, BeastclockStagOfDuskSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockWolfOfMidnight, BeastclockWolfOfMidnightSpSummon);

        AddExecutor(ExecutorType.Summon, CardId.BeastclockStoat);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockStoat, StoatOrPonyEffect);
        AddExecutor(ExecutorType.Summon, CardId.BeastclockPony);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockPony, StoatOrPonyEffect);
        AddExecutor(ExecutorType.Summon, CardId.WinderOfTheMarketClock);
        AddExecutor(ExecutorType.Activate, CardId.WinderOfTheMarketClock, WinderOfTheMarketClockEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.JackdawInTheClockwork, JackdawInTheClockworkSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockStagOfDusk, BeastclockStagOfDuskSpSummonWithTwo);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, WhoeverAnswersFirstEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.EarlyRiserOfTheWatch);
        AddExecutor(ExecutorType.Summon, CardId.BeastclockHare);

        AddExecutor(ExecutorType.Activate, CardId.MadeFromSpareParts, MadeFromSparePartsEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockHare, BeastclockHareEffect);
        AddExecutor(ExecutorType.Activate, CardId.OneMoreTurnOfTheKey, OneMoreTurnOfTheKeyEffect);
        AddExecutor(ExecutorType.SpellSet, CardId.OneMoreTurnOfTheKey);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        summonedCockerel = summonedOx = summonedStag = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var hasWinder = attacker.HasType(CardType.Fusion) && Bot.HasInHand(CardId.WinderOfTheMarketClock);
        if (hasWinder && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower += 1000;
        return base.OnPreBattleBetween(attacker, defender);
    }

    /// <summary>Changes positions by the standard rule, but never turns the Lamplighter to defense.</summary>
    private bool MonsterRepos() => !(Card.IsCode(CardId.HollowVigilLamplighter) && Card.IsAttack()) && DefaultMonsterRepos();
}
