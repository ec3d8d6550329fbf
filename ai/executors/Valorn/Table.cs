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
        AddExecutor(ExecutorType.Activate, ValornHeronRider, Card2563463Counter);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, WeHaveOneOfThoseAtHome, Card65681983Effect);
        AddExecutor(ExecutorType.Activate, ShyListener, DefaultCard97268402);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Effect);
        AddExecutor(ExecutorType.Activate, DameOfTheGorseHunt, Card84815190Effect);
        AddExecutor(ExecutorType.Activate, TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, VoltwyrmThunderhead);
        AddExecutor(ExecutorType.Activate, ValornPony, Card38745520Bounce);
        AddExecutor(ExecutorType.Activate, StrawManBackNextYear, Card60461804Effect);

        AddExecutor(ExecutorType.Activate, ValornCallToTheRoad, Card3285551Effect);
        AddExecutor(ExecutorType.Activate, ValornWellWisher, Card30680659SearchEffect);
        AddExecutor(ExecutorType.Activate, ValornLongWayRound, Card39568067Activate);
        AddExecutor(ExecutorType.Activate, ValornHeronRider, Card2563463Summon);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, Card81439173First);

        AddExecutor(ExecutorType.Summon, BoggartWhoLeavesANote);
        AddExecutor(ExecutorType.Summon, KiteFlyersSpool);
        AddExecutor(ExecutorType.Activate, KiteFlyersSpool, Card72291078Effect);
        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn);
        AddExecutor(ExecutorType.Activate, ValornLongWayRound, Card39568067Effect);

        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Card60303245SummonFirst);
        AddExecutor(ExecutorType.SpSummon, PageWhoTagsAlong, Card91646304Summon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353Summon);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, Card50588353Effect);
        AddExecutor(ExecutorType.SpSummon, KiteLoftOnTheWing, Card44097050Summon);
        AddExecutor(ExecutorType.Activate, KiteLoftOnTheWing, Card44097050Effect);
        AddExecutor(ExecutorType.Activate, ValornWellWisher, Card30680659SummonEffect);
        AddExecutor(ExecutorType.SpSummon, ClerkWhoCountsTheChimes, Card90953320Summon);
        AddExecutor(ExecutorType.Activate, ClerkWhoCountsTheChimes);
        AddExecutor(ExecutorType.SpSummon, LionOnTheWeathervane, Card21915012Summon);
        AddExecutor(ExecutorType.Activate, LionOnTheWeathervane, Card21915012Effect);
        AddExecutor(ExecutorType.Activate, RocketInAMilkChurn, Card9742784Effect);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Card60303245Summon);
        AddExecutor(ExecutorType.SpSummon, SpiderInTheLedger, Card98978921Summon);
        AddExecutor(ExecutorType.Activate, ValornPony, Card38745520Equip);
        AddExecutor(ExecutorType.SpSummon, TackleDragon, Card27548199Summon);
        AddExecutor(ExecutorType.Activate, SwiftFromTheFarSide);
        AddExecutor(ExecutorType.SpSummon, VoltwyrmThunderhead);

        AddExecutor(ExecutorType.Summon, PageWhoTagsAlong, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, ShyListener, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, ValornWellWisher, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, SummonForMaterial);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, Card81439173Effect);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, Card83764718Effect);

        AddExecutor(ExecutorType.SpSummon, DameOfTheGorseHunt, Card84815190Summon);
        AddExecutor(ExecutorType.SpSummon, VixenOfTheFarBank, Card92519087Summon);
        AddExecutor(ExecutorType.Activate, VixenOfTheFarBank, Card92519087Effect);
        AddExecutor(ExecutorType.SpSummon, WeirDragon);
        AddExecutor(ExecutorType.Activate, WeirDragon, Card42566602Effect);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, Card98558751Effect);

        AddExecutor(ExecutorType.Activate, HandshakeOverTheEmbers, Card52947044Effect);
        AddExecutor(ExecutorType.SpSummon, BindweedGoBetween, Card70369116Summon);
        AddExecutor(ExecutorType.Activate, BindweedGoBetween, Card70369116Effect);
        AddExecutor(ExecutorType.Summon, SwiftFromTheFarSide, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, LadWhoBringsTheStraw, SummonForMaterial);
        AddExecutor(ExecutorType.Activate, LassWhoBringsTheMatch, Card81866673Effect);
        AddExecutor(ExecutorType.Activate, LadWhoBringsTheStraw, Card63362460Effect);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SpellSet, AFingerOnTheLips, TrapSet);
        AddExecutor(ExecutorType.SpellSet, TheQuietBell, TrapSet);
        AddExecutor(ExecutorType.SpellSet, WeHaveOneOfThoseAtHome, TrapSet);
        AddExecutor(ExecutorType.MonsterSet, BoggartWhoLeavesANote);
        AddExecutor(ExecutorType.SpellSet, SetForCard63362460);
    }
}
