using static Auton.Game.AI.Decks.GalewispExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Makes synchro monsters from small WIND monsters behind a row of traps. The Shepherdess turns lost battles into damage.</summary>
[Deck("Galewisp", "AI_Galewisp")]
public sealed partial class GalewispExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int VeyrnCurlew = 65277087;
        public const int VeyrnPipit = 91662792;
        public const int WhirligigTeetotum = 16725505;
        public const int GalewispWindowChime = 71007216;
        public const int GalewispSleetChime = 70117860;
        public const int VeyrnWhistler = 71175527;
        public const int GalewispIcicleChime = 43722862;
        public const int WhirligigSycamoreKey = 53932291;
        public const int VeyrnGooseGirl = 54455435;
        public const int VeyrnDrover = 84766279;
        public const int VeyrnShepherdess = 29552709;
        public const int WhirligigKite = 70913714;
        public const int WhirligigFencer = 42110604;
        public const int WhirligigWeathercock = 64880894;
        public const int GalewispWinterPeal = 14577226;
        public const int DraughtDragon = 82044279;
        public const int Slatewing = 50954680;
        public const int WindThatKnocksThreeTimes = 27315304;
        public const int IronFordVerdict = 84749824;
        public const int WordsBlownAway = 25789292;
        public const int TheQuietBell = 40605147;
        public const int GirlWhoWhistlesUpTheWind = 30674956;
        public const int HawkerOfBottledBreezes = 90512490;
        public const int SlatesOffTheRoof = 27980138;
        public const int TollOfTheNorthWind = 8267140;
        public const int WhoeverAnswersFirst = 83764719;
        public const int WhirligigHummingTop = 81275020;
        public const int TheSkySplits = 12580477;
        public const int OneFlockToAFold = 53334471;
        public const int InTheLeeOfTheWall = 24590232;
        public const int WhatTheWindBringsBack = 8608979;
        public const int VeyrnTwoFingers = 67723438;
        public const int DiggingTillSomethingMoves = 58577036;
        public const int PallidrakeApex = 55410871;
        public const int GloamrigTurnstile = 94977269;
        public const int BadLightForReading = 82732705;
        public const int Card90846359 = 90846359;
        public const int Card24207889 = 24207889;
        public const int Card73599290 = 73599290;
    }

    private static readonly int[] Tuners = [VeyrnCurlew, VeyrnPipit, WhirligigTeetotum, GalewispWindowChime, GalewispSleetChime];
    private static readonly int[] Level1s = [VeyrnPipit, WhirligigTeetotum, GalewispSleetChime];
    private static readonly int[] Level3s = [VeyrnWhistler, GalewispIcicleChime, WhirligigSycamoreKey];
    private static readonly int[] Veyrns = [VeyrnCurlew, VeyrnPipit, VeyrnGooseGirl, VeyrnWhistler, VeyrnDrover, VeyrnShepherdess];

    private static readonly int[] FinishedSynchros =
    [
        WhirligigKite, WhirligigFencer, VeyrnDrover, VeyrnShepherdess, WhirligigWeathercock, GalewispWinterPeal, DraughtDragon, Slatewing,
        WindThatKnocksThreeTimes,
    ];

    // What has happened this turn.
    private bool usedWindowChime;
    private bool summoned;
    private bool usedWhistler;

    /// <summary>True if Slatewing was summoned this turn with a level 7 monster and the Sleet Chime.</summary>
    private bool slatewingUsedChime;

    public GalewispExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, WordsBlownAway, WordsBlownAwayEffect);
        AddExecutor(ExecutorType.Activate, Slatewing, SlatewingEffect);
        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);

        AddExecutor(ExecutorType.Activate, VeyrnCurlew, VeyrnCurlewEffect);
        AddExecutor(ExecutorType.Activate, VeyrnPipit, VeyrnPipitEffect);
        AddExecutor(ExecutorType.Activate, VeyrnGooseGirl, VeyrnGooseGirlEffect);
        AddExecutor(ExecutorType.Activate, VeyrnWhistler, VeyrnWhistlerEffect);
        AddExecutor(ExecutorType.Activate, WhirligigKite, WhirligigKiteEffect);
        AddExecutor(ExecutorType.Activate, GirlWhoWhistlesUpTheWind, GirlWhoWhistlesUpTheWindEffect);
        AddExecutor(ExecutorType.Activate, HawkerOfBottledBreezes, HawkerOfBottledBreezesEffect);

        AddExecutor(ExecutorType.Activate, SlatesOffTheRoof, SlatesOffTheRoofEffect);
        AddExecutor(ExecutorType.Activate, TollOfTheNorthWind, TollOfTheNorthWindEffect);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, WhoeverAnswersFirstEffect);

        AddExecutor(ExecutorType.Activate, GalewispIcicleChime, GalewispIcicleChimeEffect);
        AddExecutor(ExecutorType.Activate, GalewispWindowChime, GalewispWindowChimeEffect);
        AddExecutor(ExecutorType.Activate, GalewispSleetChime, GalewispSleetChimeEffect);
        AddExecutor(ExecutorType.Activate, WhirligigWeathercock);
        AddExecutor(ExecutorType.Activate, GalewispWinterPeal, GalewispWinterPealEffect);
        AddExecutor(ExecutorType.Activate, DraughtDragon, DraughtDragonEffect);
        AddExecutor(ExecutorType.Activate, VeyrnShepherdess, VeyrnShepherdessEffect);
        AddExecutor(ExecutorType.Activate, WhirligigHummingTop, WhirligigHummingTopEffect);
        AddExecutor(ExecutorType.Activate, WhirligigSycamoreKey, WhirligigSycamoreKeyEffect);
        AddExecutor(ExecutorType.Activate, WhirligigTeetotum, WhirligigTeetotumEffect);
        AddExecutor(ExecutorType.Activate, WindThatKnocksThreeTimes, WindThatKnocksThreeTimesEffect);
        AddExecutor(ExecutorType.Activate, VeyrnDrover, VeyrnDroverEffect);

        AddExecutor(ExecutorType.SpSummon, GalewispWinterPeal, GalewispWinterPealSpSummon);
        AddExecutor(ExecutorType.SpSummon, Slatewing, SlatewingSpSummon);
        AddExecutor(ExecutorType.SpSummon, DraughtDragon, DraughtDragonSpSummon);
        AddExecutor(ExecutorType.SpSummon, VeyrnShepherdess, VeyrnShepherdessSpSummon);
        AddExecutor(ExecutorType.SpSummon, WhirligigHummingTop);
        AddExecutor(ExecutorType.SpSummon, WhirligigSycamoreKey, WhirligigSycamoreKeySpSummon);

        AddExecutor(ExecutorType.Summon, VeyrnWhistler, VeyrnWhistlerSummon);
        AddExecutor(ExecutorType.Summon, VeyrnCurlew, VeyrnCurlewSummon);
        AddExecutor(ExecutorType.Summon, VeyrnPipit, VeyrnPipitSummon);
        AddExecutor(ExecutorType.Summon, VeyrnGooseGirl, VeyrnGooseGirlSummon);
        AddExecutor(ExecutorType.Summon, WhirligigTeetotum, WhirligigTeetotumSummon);

        AddExecutor(ExecutorType.SpSummon, WindThatKnocksThreeTimes);
        AddExecutor(ExecutorType.SpSummon, VeyrnDrover);
        AddExecutor(ExecutorType.SpSummon, WhirligigFencer);
        AddExecutor(ExecutorType.SpSummon, WhirligigWeathercock);
        AddExecutor(ExecutorType.SpSummon, WhirligigKite);
        AddExecutor(ExecutorType.SpSummon, HawkerOfBottledBreezes, HawkerOfBottledBreezesSpSummon);
        AddExecutor(ExecutorType.SpSummon, GirlWhoWhistlesUpTheWind, GirlWhoWhistlesUpTheWindSpSummon);

        AddExecutor(ExecutorType.Activate, TheSkySplits);
        AddExecutor(ExecutorType.Activate, OneFlockToAFold);
        AddExecutor(ExecutorType.Activate, InTheLeeOfTheWall, InTheLeeOfTheWallEffect);
        AddExecutor(ExecutorType.SpellSet, InTheLeeOfTheWall);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell);
        AddExecutor(ExecutorType.SpellSet, IronFordVerdict);
        AddExecutor(ExecutorType.SpellSet, WordsBlownAway);
        AddExecutor(ExecutorType.SpellSet, WhatTheWindBringsBack);
        AddExecutor(ExecutorType.SpellSet, OneFlockToAFold);

        AddExecutor(ExecutorType.MonsterSet, VeyrnCurlew, VeyrnCurlewSet);
        AddExecutor(ExecutorType.MonsterSet, VeyrnPipit, VeyrnPipitSet);
        AddExecutor(ExecutorType.MonsterSet, VeyrnGooseGirl, VeyrnGooseGirlSet);
        AddExecutor(ExecutorType.Summon, GalewispWindowChime, GalewispWindowChimeSummonFirst);
        AddExecutor(ExecutorType.Summon, GalewispWindowChime, GalewispWindowChimeSummon);
        AddExecutor(ExecutorType.MonsterSet, WhirligigTeetotum, WhirligigTeetotumSet);
        AddExecutor(ExecutorType.MonsterSet, GalewispSleetChime, GalewispSleetChimeSet);

        AddExecutor(ExecutorType.Activate, VeyrnTwoFingers, VeyrnTwoFingersEffect);
        AddExecutor(ExecutorType.Activate, DiggingTillSomethingMoves, DiggingTillSomethingMovesEffect);
        AddExecutor(ExecutorType.Activate, WhatTheWindBringsBack, WhatTheWindBringsBackEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        usedWindowChime = summoned = usedWhistler = slatewingUsedChime = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (attacker.IsCode(Slatewing))
        {
            if (defender.Level > 4) attacker.RealPower = attacker.Attack + defender.Attack;
            return true;
        }
        if (!attacker.IsCode(VeyrnShepherdess) && !(OnField(VeyrnShepherdess) && attacker.IsCode(Veyrns))) return base.OnPreBattleBetween(attacker, defender);
        attacker.RealPower = attacker.Attack + defender.Attack + defender.Defense;
        return true;
    }

    /// <summary>True if there is a zone for a monster from the extra deck.</summary>
    private bool HasExtraRoom => Util.GetBotAvailZonesFromExtraDeck() != 0;

    /// <summary>True if a finished synchro monster takes the only zone for the extra deck.</summary>
    private bool IsExtraZoneTaken => OnField(Slatewing, WindThatKnocksThreeTimes) && !HasExtraRoom;

    /// <summary>True if at least one of these cards is in the bot's monster zones.</summary>
    private bool OnField(params int[] codes) => Bot.HasInMonstersZone(codes);

    /// <summary>Turns synchro monsters to attack, and Veyrn monsters beside the Shepherdess. Flips face-down monsters only as material.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsCode(Slatewing, VeyrnShepherdess)) return !Card.IsAttack();
        if (Card.IsCode(FinishedSynchros) && (Card.IsFacedown() || Card.IsDefense())) return true;
        if (OnField(VeyrnShepherdess) && Card.IsCode(Veyrns)) return Card.IsFacedown() || Card.IsDefense();
        return Card.IsFacedown() ? HasSynchroMaterial() : DefaultMonsterRepos();
    }

    private bool HasSynchroMaterial()
    {
        var monsters = MainZoneCount;
        if (!HasExtraRoom || monsters < 2) return false;
        return (OnField(Tuners) && OnField([.. Level3s, GalewispWindowChime]))
            || (OnField(VeyrnGooseGirl) && OnField(VeyrnCurlew, GalewispWindowChime))
            || (monsters > 2 && OnField(Level1s) && OnField([VeyrnGooseGirl, .. Level3s]));
    }
}
