using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.Level8Executor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Pairs a tuner and a non-tuner of level 4 for synchro summons, and links up what is left over.</summary>
[Deck("Level VIII", "AI_Level8")]
public sealed partial class Level8Executor : DefaultExecutor
{
    public static class CardId
    {
        public const int ClownWhoWillNotStayDown = 67696066;
        public const int RocketInAMilkChurn = 9742784;
        public const int KiteFlyersSpool = 72291078;
        public const int RagAndBoltTerrier = 82012319;
        public const int Wallflower = 44928016;
        public const int EarlyRiserOfTheWatch = 65367484;
        public const int CarterWhoGivesALift = 25259669;
        public const int GentlemanWhoCutsIn = 12213463;
        public const int RadiantorTrailblazer = 77558536;
        public const int RagAndBoltKettle = 19139516;
        public const int BuglerOfTheMorningShift = 87979586;
        public const int FiddlerInAFalseNose = 53573406;
        public const int CrossroadsConstable = 21887175;
        public const int PianoTunersVan = 50588353;
        public const int RagAndBoltWyvern = 47363932;
        public const int StruckFromTheParishBook = 24224830;
        public const int TheSkySplits = 12580477;
        public const int HighWindOnWashingDay = 18144506;
        public const int BadgerSleepingItOff = 90590303;
        public const int Slatewing = 50954680;
        public const int TackleDragon = 27548199;
        public const int SomebodyAtTheDoor = 911883;
        public const int KnockingAtEveryDoor = 32807846;
        public const int WhatThePeatKeeps = 81439173;
        public const int WhoeverAnswersFirst = 83764718;
        public const int RagAndBoltMan = 4334811;
        public const int RadiantorReveille = 94886282;
        public const int DrummerPaidInAdvance = 26118970;
        public const int DragonOfOldPloughshares = 76774528;
        public const int FalcryneForgewing = 80666118;
        public const int LodgerWhoIsNeverIn = 74586817;
        public const int NinthInTheEightsome = 89907227;
        public const int FifthInTheFoursome = 53325667;
        public const int WeirDragon = 42566602;
        public const int CometThatShedsItsTail = 68431965;
        public const int BriarDragonByMoonlight = 33698022;
        public const int TheQuietBell = 40605147;
        public const int PaperKiteToken = 72291079;
    }

    private static readonly int[] HandCosts = [ClownWhoWillNotStayDown, RocketInAMilkChurn, KiteFlyersSpool, RagAndBoltTerrier, Wallflower];
    private static readonly int[] Level4NonTuners = [EarlyRiserOfTheWatch, Wallflower, ClownWhoWillNotStayDown, CarterWhoGivesALift, GentlemanWhoCutsIn];
    private static readonly int[] Level4Tuners = [RadiantorTrailblazer, RagAndBoltKettle, BuglerOfTheMorningShift, FiddlerInAFalseNose];
    private static readonly int[] Links = [CrossroadsConstable, PianoTunersVan, RagAndBoltWyvern];

    // What has happened this turn.
    private bool usedSpool;
    private bool usedWyvern;
    private bool usedFiddler;

    public Level8Executor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, TheSkySplits);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay);
        AddExecutor(ExecutorType.Repos, BadgerSleepingItOff, MonsterRepos);
        AddExecutor(ExecutorType.Activate, Slatewing, SlatewingEffect);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.Activate, RagAndBoltTerrier, RagAndBoltTerrierEffect);

        AddExecutor(ExecutorType.Activate, SomebodyAtTheDoor, SomebodyAtTheDoorEffectFirst);
        AddExecutor(ExecutorType.SpSummon, EarlyRiserOfTheWatch, EarlyRiserOfTheWatchSpSummonFirst);
        AddExecutor(ExecutorType.Activate, SomebodyAtTheDoor);
        AddExecutor(ExecutorType.SpSummon, EarlyRiserOfTheWatch);
        AddExecutor(ExecutorType.Activate, KnockingAtEveryDoor, KnockingAtEveryDoorEffect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, DefaultCard97077563);

        AddExecutor(ExecutorType.Summon, RagAndBoltMan, RagAndBoltManSummonFirst);
        AddExecutor(ExecutorType.Activate, RagAndBoltMan, RagAndBoltManEffect);
        AddExecutor(ExecutorType.Activate, KiteFlyersSpool, KiteFlyersSpoolEffect);
        AddExecutor(ExecutorType.SpSummon, RagAndBoltWyvern, RagAndBoltWyvernSpSummon);
        AddExecutor(ExecutorType.Activate, RagAndBoltWyvern, RagAndBoltWyvernEffect);
        AddExecutor(ExecutorType.Activate, RocketInAMilkChurn, RocketInAMilkChurnEffect);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.SpSummon, CrossroadsConstable, CrossroadsConstableSpSummon);
        AddExecutor(ExecutorType.Activate, CrossroadsConstable, CrossroadsConstableEffect);
        AddExecutor(ExecutorType.Activate, RadiantorReveille);

        AddExecutor(ExecutorType.Summon, CarterWhoGivesALift, CarterWhoGivesALiftSummonFirst);
        AddExecutor(ExecutorType.Activate, CarterWhoGivesALift, CarterWhoGivesALiftEffect);
        AddExecutor(ExecutorType.Summon, FiddlerInAFalseNose, FiddlerInAFalseNoseSummonFirst);
        AddExecutor(ExecutorType.Activate, FiddlerInAFalseNose, FiddlerInAFalseNoseEffect);
        AddExecutor(ExecutorType.SpSummon, GentlemanWhoCutsIn);
        AddExecutor(ExecutorType.Summon, GentlemanWhoCutsIn, GentlemanWhoCutsInSummonFirst);
        AddExecutor(ExecutorType.Activate, GentlemanWhoCutsIn, GentlemanWhoCutsInEffect);
        AddExecutor(ExecutorType.Summon, RadiantorTrailblazer, Level4TunerSummonFirst);
        AddExecutor(ExecutorType.Summon, RagAndBoltKettle, Level4TunerSummonFirst);
        AddExecutor(ExecutorType.Summon, BuglerOfTheMorningShift, Level4TunerSummonFirst);
        AddExecutor(ExecutorType.Summon, FiddlerInAFalseNose, Level4TunerSummonFirst);
        AddExecutor(ExecutorType.Summon, ClownWhoWillNotStayDown, Level4NonTunerSummonFirst);
        AddExecutor(ExecutorType.Summon, CarterWhoGivesALift, Level4NonTunerSummonFirst);
        AddExecutor(ExecutorType.Summon, Wallflower, Level4NonTunerSummonFirst);
        AddExecutor(ExecutorType.Summon, GentlemanWhoCutsIn, Level4NonTunerSummonFirst);
        AddExecutor(ExecutorType.Summon, DrummerPaidInAdvance, OtherPartnerSummonFirst);
        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn, OtherPartnerSummonFirst);
        AddExecutor(ExecutorType.Summon, KiteFlyersSpool, OtherPartnerSummonFirst);

        AddExecutor(ExecutorType.Summon, RadiantorTrailblazer);
        AddExecutor(ExecutorType.Summon, CarterWhoGivesALift);
        AddExecutor(ExecutorType.Summon, RagAndBoltKettle);
        AddExecutor(ExecutorType.Summon, ClownWhoWillNotStayDown);
        AddExecutor(ExecutorType.Summon, BuglerOfTheMorningShift);
        AddExecutor(ExecutorType.Summon, Wallflower);
        AddExecutor(ExecutorType.Summon, FiddlerInAFalseNose);
        AddExecutor(ExecutorType.Summon, GentlemanWhoCutsIn);
        AddExecutor(ExecutorType.Summon, DrummerPaidInAdvance);
        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn);
        AddExecutor(ExecutorType.Summon, KiteFlyersSpool);
        AddExecutor(ExecutorType.Summon, RagAndBoltMan);

        AddExecutor(ExecutorType.Activate, DrummerPaidInAdvance);
        AddExecutor(ExecutorType.Activate, RadiantorTrailblazer);
        AddExecutor(ExecutorType.Activate, ClownWhoWillNotStayDown, ClownWhoWillNotStayDownEffect);
        AddExecutor(ExecutorType.Activate, Wallflower, WallflowerEffect);

        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSpSummon);
        AddExecutor(ExecutorType.SpSummon, DragonOfOldPloughshares, DragonOfOldPloughsharesSpSummon);
        AddExecutor(ExecutorType.Activate, DragonOfOldPloughshares, DragonOfOldPloughsharesEffect);
        AddExecutor(ExecutorType.SpSummon, Slatewing);
        AddExecutor(ExecutorType.SpSummon, FalcryneForgewing, DefaultCard80666118Summon);
        AddExecutor(ExecutorType.Activate, FalcryneForgewing, DefaultCard80666118Effect);
        AddExecutor(ExecutorType.SpSummon, LodgerWhoIsNeverIn);
        AddExecutor(ExecutorType.Activate, LodgerWhoIsNeverIn, LodgerWhoIsNeverInEffect);
        AddExecutor(ExecutorType.SpSummon, NinthInTheEightsome);
        AddExecutor(ExecutorType.Activate, NinthInTheEightsome);
        AddExecutor(ExecutorType.SpSummon, FifthInTheFoursome);
        AddExecutor(ExecutorType.Activate, FifthInTheFoursome);
        AddExecutor(ExecutorType.SpSummon, WeirDragon);
        AddExecutor(ExecutorType.Activate, WeirDragon, WeirDragonEffect);
        AddExecutor(ExecutorType.SpSummon, CometThatShedsItsTail, CometThatShedsItsTailSpSummon);
        AddExecutor(ExecutorType.Activate, CometThatShedsItsTail, CometThatShedsItsTailEffect);
        AddExecutor(ExecutorType.SpSummon, BriarDragonByMoonlight);
        AddExecutor(ExecutorType.SpSummon, BadgerSleepingItOff, BadgerSleepingItOffSpSummon);

        AddExecutor(ExecutorType.Summon, RagAndBoltTerrier, RagAndBoltTerrierSummon);
        AddExecutor(ExecutorType.SpellSet, StruckFromTheParishBook);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell);
        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override void OnNewTurn()
    {
        usedSpool = usedWyvern = usedFiddler = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var gainsAttack = (attacker.IsCode(CrossroadsConstable) && defender.IsSpecialSummoned) || (attacker.IsCode(Slatewing) && defender.Level > 4);
        if (gainsAttack && !attacker.IsDisabled() && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower += defender.Attack;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available) => location switch
    {
        CardLocation.MonsterZone => ZoneOrder.First(available, 6, 5, 0, 2, 4, 1, 3),
        CardLocation.SpellZone when Links.Contains(cardId) => ZoneOrder.First(available, ZoneOrder.ColumnOf(Bot, TackleDragon), 4, 3, 2, 1, 0),
        CardLocation.SpellZone => ZoneOrder.First(available, 4, 3, 2, 1, 0),
        _ => 0,
    };

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        CardQueries.IsWeak(cardId) ? CardPosition.FaceUpDefence : 0;

    private List<ClientCard> FaceupNonTuners => FaceupMonsters.FindAll(card => !card.IsTuner());

    /// <summary>Turns face-down monsters up. The Badger stays in defense while it has material.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsFacedown()) return true;
        return Card.IsCode(BadgerSleepingItOff) && Card.IsDefense() ? Card.Overlays.Count == 0 : DefaultMonsterRepos();
    }
}
