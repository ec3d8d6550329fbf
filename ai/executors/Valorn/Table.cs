using static Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Gathers monsters around one token, climbs from small tuners to large synchro monsters, and ends with a fusion from the deck.</summary>
[Deck("Valorn", "AI_Valorn")]
public sealed partial class ValornExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int ValornWellWisher = 30680659;
        public const int ValornHeronRider = 2563463;
        public const int BoggartWhoLeavesANote = 26202165;
        public const int KiteFlyersSpool = 72291078;
        public const int RocketInAMilkChurn = 9742784;
        public const int PageWhoTagsAlong = 91646304;
        public const int SwiftFromTheFarSide = 72090076;
        public const int LadWhoBringsTheStraw = 63362460;
        public const int LassWhoBringsTheMatch = 81866673;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;
        public const int ShyListener = 97268402;

        public const int ValornCallToTheRoad = 3285551;
        public const int ValornLongWayRound = 39568067;
        public const int ValornPony = 38745520;
        public const int HandshakeOverTheEmbers = 52947044;
        public const int WhatThePeatKeeps = 81439173;
        public const int WhoeverAnswersFirst = 83764718;
        public const int HighWindOnWashingDay = 18144506;
        public const int StruckFromTheParishBook = 24224830;
        public const int WeHaveOneOfThoseAtHome = 65681983;
        public const int AFingerOnTheLips = 10045474;
        public const int TheQuietBell = 40605147;

        public const int StrawManBackNextYear = 60461804;
        public const int VoltwyrmThunderhead = 15291624;
        public const int DameOfTheGorseHunt = 84815190;
        public const int VixenOfTheFarBank = 92519087;
        public const int TackleDragon = 27548199;
        public const int LionOnTheWeathervane = 21915012;
        public const int WeirDragon = 42566602;
        public const int ClerkWhoCountsTheChimes = 90953320;
        public const int ConjurorAtTheBackDoor = 98558751;
        public const int KiteLoftOnTheWing = 44097050;
        public const int PianoTunersVan = 50588353;
        public const int BindweedGoBetween = 70369116;
        public const int SpiderInTheLedger = 98978921;
        public const int HareInTheHearth = 60303245;

        public const int ValornWayfarerToken = 3285552;
        public const int PaperKiteToken = 31533705;
        public const int CraterToken = 27204312;
    }

    public ValornExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, ValornHeronRider, ValornHeronRiderEffectToNegate);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, WeHaveOneOfThoseAtHomeEffect);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard97268402);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, DameOfTheGorseHuntEffect);
        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, VoltwyrmThunderhead);
        AddExecutor(ExecutorType.Activate, ValornPony, ValornPonyEffectToReturn);
        AddExecutor(ExecutorType.Activate, StrawManBackNextYear, StrawManBackNextYearEffect);

        AddExecutor(ExecutorType.Activate, ValornCallToTheRoad, ValornCallToTheRoadEffect);
        AddExecutor(ExecutorType.Activate, ValornWellWisher, ValornWellWisherEffectToSearch);
        AddExecutor(ExecutorType.Activate, ValornLongWayRound, PlayValornLongWayRound);
        AddExecutor(ExecutorType.Activate, ValornHeronRider, ValornHeronRiderEffectToSummon);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffectFirst);

        AddExecutor(ExecutorType.Summon, BoggartWhoLeavesANote);
        AddExecutor(ExecutorType.Summon, KiteFlyersSpool);
        AddExecutor(ExecutorType.Activate, KiteFlyersSpool, KiteFlyersSpoolEffect);
        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn);
        AddExecutor(ExecutorType.Activate, ValornLongWayRound, ValornLongWayRoundEffect);

        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummonFirst);
        AddExecutor(ExecutorType.SpSummon, PageWhoTagsAlong, PageWhoTagsAlongSpSummon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.SpSummon, KiteLoftOnTheWing, KiteLoftOnTheWingSpSummon);
        AddExecutor(ExecutorType.Activate, KiteLoftOnTheWing, KiteLoftOnTheWingEffect);
        AddExecutor(ExecutorType.Activate, ValornWellWisher, ValornWellWisherEffectToSummon);
        AddExecutor(ExecutorType.SpSummon, ClerkWhoCountsTheChimes, ClerkWhoCountsTheChimesSpSummon);
        AddExecutor(ExecutorType.Activate, ClerkWhoCountsTheChimes);
        AddExecutor(ExecutorType.SpSummon, LionOnTheWeathervane, LionOnTheWeathervaneSpSummon);
        AddExecutor(ExecutorType.Activate, LionOnTheWeathervane, LionOnTheWeathervaneEffect);
        AddExecutor(ExecutorType.Activate, RocketInAMilkChurn, RocketInAMilkChurnEffect);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger, SpiderInTheLedgerSpSummon);
        AddExecutor(ExecutorType.Activate, ValornPony, ValornPonyEffectToEquip);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, TackleDragonSpSummon);
        AddExecutor(ExecutorType.Activate, SwiftFromTheFarSide);
        AddExecutor(ExecutorType.SpSummon, VoltwyrmThunderhead);

        AddExecutor(ExecutorType.Summon, PageWhoTagsAlong, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, ShyListener, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, ValornWellWisher, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, SummonForMaterial);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, WhoeverAnswersFirstEffect);

        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, DameOfTheGorseHuntSpSummon);
        AddExecutor(ExecutorType.SpSummon, VixenOfTheFarBank, VixenOfTheFarBankSpSummon);
        AddExecutor(ExecutorType.Activate, VixenOfTheFarBank, VixenOfTheFarBankEffect);
        AddExecutor(ExecutorType.SpSummon, WeirDragon);
        AddExecutor(ExecutorType.Activate, WeirDragon, WeirDragonEffect);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, ConjurorAtTheBackDoorEffect);

        AddExecutor(ExecutorType.Activate, HandshakeOverTheEmbers, HandshakeOverTheEmbersEffect);
        AddExecutor(ExecutorType.SpSummon, BindweedGoBetween, BindweedGoBetweenSpSummon);
        AddExecutor(ExecutorType.Activate, BindweedGoBetween, BindweedGoBetweenEffect);
        AddExecutor(ExecutorType.Summon, SwiftFromTheFarSide, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, LadWhoBringsTheStraw, SummonForMaterial);
        AddExecutor(ExecutorType.Activate, LassWhoBringsTheMatch, LassWhoBringsTheMatchEffect);
        AddExecutor(ExecutorType.Activate, LadWhoBringsTheStraw, LadWhoBringsTheStrawEffect);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SpellSet, AFingerOnTheLips, TrapSet);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell, TrapSet);
        AddExecutor(ExecutorType.SpellSet, WeHaveOneOfThoseAtHome, TrapSet);
        AddExecutor(ExecutorType.MonsterSet, BoggartWhoLeavesANote);
        AddExecutor(ExecutorType.SpellSet, SpellSetForLad);
    }
}
