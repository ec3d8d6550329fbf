using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Fills the graveyard from a thick deck, sets flip monsters, fuses them, and summons the Hay-Knife Widow.</summary>
[Deck("RadiantorMurkmaw", "AI_RadiantorMurkmaw")]
public sealed partial class RadiantorMurkmaw : DefaultExecutor
{
    public static class CardId
    {
        public const int WillOTheDitch = 59438930;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;
        public const int HighWindOnWashingDay = 18144506;
        public const int AFingerOnTheLips = 10045474;
        public const int MowingToMatchNextDoor = 11110587;
        public const int MurkmawEggThief = 44335251;
        public const int BargainAfterDusk = 1475311;
        public const int TurningTheHeap = 67169062;
        public const int RadiantorReveille = 94886282;
        public const int WhatThePeatKeeps = 81439173;
        public const int TheHillsChangePlaces = 99330325;
        public const int GloamrigBalingTwine = 44394295;
        public const int RadiantorTrailblazer = 77558536;
        public const int RadiantorPedlar = 48048590;
        public const int GloamrigTinLizard = 30328508;
        public const int OnionThatCameUpAgain = 67441435;
        public const int RadiantorKnockerUp = 95503687;
        public const int GloamrigBesomHedgehog = 4939890;
        public const int GloamrigWickerDragon = 77723643;
        public const int NurseWhoTucksEverybodyIn = 55623480;
        public const int ConjurorAtTheBackDoor = 98558751;
        public const int WeirDragon = 42566602;
        public const int WyvernWhoCantAbideShowOffs = 76547525;
        public const int Slatewing = 50954680;
        public const int BriarDragonByMoonlight = 33698022;
        public const int FourRoadsWyvern = 74997493;
        public const int RadiantorMarshal = 4779823;
        public const int FalcryneForgewing = 80666118;
        public const int PianoTunersVan = 50588353;
        public const int HayKnifeWidow = 18940556;
        public const int MurkmawGrowingTonic = 38179121;
        public const int RadiantorOwl = 30100551;
        public const int GargantarOfTheDrownedFell = 55063751;
        public const int GargantarOfTheHollowHill = 28674152;
        public const int GargantarOfTheBurningLing = 93332803;
        public const int WhoeverAnswersFirst = 83764718;
        public const int MurkmawMatron = 41782653;
        public const int GloamrigBareFrame = 4904633;
        public const int GloamrigStrawBeast = 3717252;
        public const int GloamrigPaperHawk = 37445295;
        public const int Glowworm = 80280944;
        public const int OldFriendsWhoDoNotSpeak = 20366274;
        public const int GloamrigGuyOnTheBonfire = 48424886;
        public const int GloamrigHayWain = 74822425;
        public const int GloamrigTurnstile = 94977269;
        public const int TheWindGoesOutOfIt = 74003290;
        public const int GloamrigChangeOfScene = 77505534;
        public const int MushroomFromLastYear = 33420078;
        public const int NightWithoutStars = 53129443;
    }

    /// <summary>How often the Widow has summoned herself in this duel.</summary>
    private int widowSummons;

    /// <summary>The total attack of the opponent's monsters in attack position when the phase began.</summary>
    private int enemyAttackAtPhaseStart;

    // What has happened this turn.
    private bool usedTonic;
    private bool usedVan;
    private bool usedMatron;
    private bool usedStrawBeast;
    private bool usedPaperHawk;
    private bool usedBesomHedgehog;

    public RadiantorMurkmaw(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, WillOTheDitch, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, HandTrapEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, MothAtTheWindowEffect);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, DefaultCard78474168);

        AddExecutor(ExecutorType.Activate, MowingToMatchNextDoor);
        AddExecutor(ExecutorType.Summon, MurkmawEggThief);
        AddExecutor(ExecutorType.Activate, MurkmawEggThief, MurkmawEggThiefEffect);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, DefaultCard1475311);
        AddExecutor(ExecutorType.Activate, TurningTheHeap, TurningTheHeapEffect);
        AddExecutor(ExecutorType.Activate, RadiantorReveille, RadiantorReveilleEffect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, TheHillsChangePlaces, TheHillsChangePlacesEffect);
        AddExecutor(ExecutorType.Activate, GloamrigBalingTwine, GloamrigBalingTwineEffect);

        AddExecutor(ExecutorType.Summon, RadiantorTrailblazer);
        AddExecutor(ExecutorType.Activate, RadiantorTrailblazer);
        AddExecutor(ExecutorType.Summon, RadiantorPedlar);
        AddExecutor(ExecutorType.Activate, RadiantorPedlar, RadiantorPedlarEffect);
        AddExecutor(ExecutorType.MonsterSet, GloamrigTinLizard);
        AddExecutor(ExecutorType.MonsterSet, OnionThatCameUpAgain);
        AddExecutor(ExecutorType.Summon, RadiantorKnockerUp, RadiantorKnockerUpSummon);
        AddExecutor(ExecutorType.MonsterSet, GloamrigBesomHedgehog);
        AddExecutor(ExecutorType.MonsterSet, GloamrigWickerDragon);
        AddExecutor(ExecutorType.Summon, NurseWhoTucksEverybodyIn, NurseWhoTucksEverybodyInSummon);
        AddExecutor(ExecutorType.Activate, NurseWhoTucksEverybodyIn, NurseWhoTucksEverybodyInEffect);
        AddExecutor(ExecutorType.Activate, RadiantorKnockerUp, RadiantorKnockerUpEffect);

        AddExecutor(ExecutorType.Activate, OnionThatCameUpAgain, OnionThatCameUpAgainEffect);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, ConjurorAtTheBackDoorEffect);
        AddExecutor(ExecutorType.Activate, WeirDragon, WeirDragonEffect);
        AddExecutor(ExecutorType.Activate, WyvernWhoCantAbideShowOffs, WyvernWhoCantAbideShowOffsEffect);
        AddExecutor(ExecutorType.Activate, Slatewing, SlatewingEffect);
        AddExecutor(ExecutorType.Activate, BriarDragonByMoonlight, BriarDragonByMoonlightEffect);
        AddExecutor(ExecutorType.Activate, FourRoadsWyvern, FourRoadsWyvernEffect);
        AddExecutor(ExecutorType.Activate, RadiantorMarshal, RadiantorMarshalEffect);
        AddExecutor(ExecutorType.Activate, FalcryneForgewing, FalcryneForgewingEffect);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);

        AddExecutor(ExecutorType.SpSummon, HayKnifeWidow, HayKnifeWidowSpSummon);
        AddExecutor(ExecutorType.Activate, HayKnifeWidow, HayKnifeWidowEffect);
        AddExecutor(ExecutorType.Activate, MurkmawGrowingTonic, MurkmawGrowingTonicEffect);
        AddExecutor(ExecutorType.SpSummon, Slatewing);
        AddExecutor(ExecutorType.Activate, Slatewing, SlatewingEffect);
        AddExecutor(ExecutorType.SpSummon, FalcryneForgewing, FalcryneForgewingSpSummon);
        AddExecutor(ExecutorType.Activate, FalcryneForgewing, FalcryneForgewingEffect);
        AddExecutor(ExecutorType.SpSummon, RadiantorMarshal, RadiantorMarshalSpSummon);
        AddExecutor(ExecutorType.Activate, RadiantorMarshal, RadiantorMarshalEffect);
        AddExecutor(ExecutorType.SpSummon, WyvernWhoCantAbideShowOffs, WyvernWhoCantAbideShowOffsSpSummon);
        AddExecutor(ExecutorType.Activate, WyvernWhoCantAbideShowOffs, WyvernWhoCantAbideShowOffsEffect);
        AddExecutor(ExecutorType.SpSummon, RadiantorOwl);
        AddExecutor(ExecutorType.Activate, RadiantorOwl, RadiantorOwlEffect);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);

        AddExecutor(ExecutorType.SpSummon, GargantarOfTheDrownedFell, GargantarOfTheDrownedFellSpSummon);
        AddExecutor(ExecutorType.SpSummon, GargantarOfTheHollowHill, GargantarOfTheHollowHillSpSummon);
        AddExecutor(ExecutorType.SpSummon, GargantarOfTheBurningLing, GargantarOfTheBurningLingSpSummon);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, WhoeverAnswersFirstEffect);

        AddExecutor(ExecutorType.Activate, MurkmawMatron, MurkmawMatronEffect);
        AddExecutor(ExecutorType.Activate, GloamrigBareFrame, GloamrigBareFrameEffect);
        AddExecutor(ExecutorType.Activate, GloamrigStrawBeast, GloamrigStrawBeastEffect);
        AddExecutor(ExecutorType.Activate, GloamrigPaperHawk, GloamrigPaperHawkEffect);
        AddExecutor(ExecutorType.Activate, GloamrigWickerDragon, GloamrigWickerDragonEffect);
        AddExecutor(ExecutorType.Activate, GloamrigBesomHedgehog, GloamrigBesomHedgehogEffect);
        AddExecutor(ExecutorType.Activate, GloamrigTinLizard, GloamrigTinLizardEffect);
        AddExecutor(ExecutorType.Activate, Glowworm);
        AddExecutor(ExecutorType.Activate, OldFriendsWhoDoNotSpeak, OldFriendsWhoDoNotSpeakEffect);
        AddExecutor(ExecutorType.Activate, GloamrigGuyOnTheBonfire, GloamrigGuyOnTheBonfireEffect);
        AddExecutor(ExecutorType.Activate, GloamrigHayWain, GloamrigHayWainEffect);
        AddExecutor(ExecutorType.Activate, GloamrigTurnstile);

        AddExecutor(ExecutorType.SpellSet, MowingToMatchNextDoor, SpellSet);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.SpellSet, TheWindGoesOutOfIt);
        AddExecutor(ExecutorType.SpellSet, GloamrigChangeOfScene);
        AddExecutor(ExecutorType.SpellSet, GloamrigBareFrame);
        AddExecutor(ExecutorType.SpellSet, AFingerOnTheLips, AFingerOnTheLipsSet);
        AddExecutor(ExecutorType.Activate, TheWindGoesOutOfIt, TheWindGoesOutOfItEffect);
        AddExecutor(ExecutorType.Activate, GloamrigChangeOfScene, GloamrigChangeOfSceneEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewPhase() => enemyAttackAtPhaseStart = GetTotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack()));

    public override void OnNewTurn()
    {
        usedTonic = usedVan = usedMatron = usedStrawBeast = usedPaperHawk =
            usedBesomHedgehog = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var removesAtOnce = (attacker.IsCode(OldFriendsWhoDoNotSpeak) && defender.IsSpecialSummoned && defender.IsFaceup())
            || (attacker.IsCode(HayKnifeWidow) && defender.IsDefense());
        if (removesAtOnce && !attacker.IsDisabled() && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower = 9999;
        return base.OnPreBattleBetween(attacker, defender);
    }

    private bool IsInMonsterZone => Card.Location == CardLocation.MonsterZone;

    private bool IsEnemyBattleStart => IsEnemyTurn && Duel.Phase == DuelPhase.BattleStart;

    private static int GetTotalAttack(IEnumerable<ClientCard?> cards) => CardQueries.TotalAttack(cards);

    /// <summary>The cards to discard, the most useless first.</summary>
    private static int[] UselessCards() =>
    [
        OnionThatCameUpAgain, MushroomFromLastYear, RadiantorReveille, MowingToMatchNextDoor, HighWindOnWashingDay, NurseWhoTucksEverybodyIn,
        Glowworm, RadiantorKnockerUp, MurkmawMatron, TheHillsChangePlaces, WhatThePeatKeeps,
    ];

    private bool HasInExtraZone(CardType types) => Bot.GetMonstersInExtraZone().Exists(card => card.HasType(types));

    /// <summary>Flips fighters and monsters that remove cards. The Old Friends and the Onion keep their position.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsFacedown() && Card.IsCode(HayKnifeWidow, OldFriendsWhoDoNotSpeak, GloamrigWickerDragon, GloamrigTinLizard)) return true;
        if ((Card.IsCode(OldFriendsWhoDoNotSpeak) && Card.IsAttack()) || (Card.IsCode(OnionThatCameUpAgain) && Card.IsDefense())) return false;
        return DefaultMonsterRepos();
    }
}
