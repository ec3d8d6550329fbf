using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Stacks its Xyz monsters on a single beast, uses the effect of each on the way up to the Wolf, and fuses cards from the graveyards.</summary>
[Deck("Beastclock", "AI_Beastclock")]
public sealed partial class BeastclockExecutor : DefaultExecutor
{
    // Which monsters have gone on top of another this turn.
    private bool Card41375811Spsummoned;
    private bool Card11510448Spsummoned;
    private bool Card85115440Spsummoned;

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
        AddExecutor(ExecutorType.Activate, CardId.BeaconForTheBeastFolk, Card57103969Effect);
        AddExecutor(ExecutorType.Activate, CardId.QuarterChime, Card46060017Effect);
        AddExecutor(ExecutorType.Activate, CardId.JackdawInTheClockwork, Card581014Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.EarlyRiserOfTheWatch, Card65367484Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, CardId.ClockJackInGilt, DefaultTrap);

        AddExecutor(ExecutorType.Activate, Card78872731MaterialEffect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockWolfOfMidnight, Card48905153Effect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockStagOfDusk, Card85115440Effect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockOxOfNoon, Card11510448Effect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockCockerelOfDawn, Card41375811Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockCockerelOfDawn, Card41375811Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockOxOfNoon, Card11510448Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockStagOfDusk, Card85115440Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockWolfOfMidnight, Card48905153Summon);

        AddExecutor(ExecutorType.Summon, CardId.BeastclockStoat);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockStoat, Card78872731Effect);
        AddExecutor(ExecutorType.Summon, CardId.BeastclockPony);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockPony, Card78872731Effect);
        AddExecutor(ExecutorType.Summon, CardId.WinderOfTheMarketClock);
        AddExecutor(ExecutorType.Activate, CardId.WinderOfTheMarketClock, Card86120751Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.JackdawInTheClockwork, Card581014Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.BeastclockStagOfDusk, Card85115440XYZSummon);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, Card83764718Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.EarlyRiserOfTheWatch);
        AddExecutor(ExecutorType.Summon, CardId.BeastclockHare);

        AddExecutor(ExecutorType.Activate, CardId.MadeFromSpareParts, Card74063034Effect);
        AddExecutor(ExecutorType.Activate, CardId.BeastclockHare, Card31755044Effect);
        AddExecutor(ExecutorType.Activate, CardId.OneMoreTurnOfTheKey, Card73881652Effect);
        AddExecutor(ExecutorType.SpellSet, CardId.OneMoreTurnOfTheKey);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        Card41375811Spsummoned = Card11510448Spsummoned = Card85115440Spsummoned = false;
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
