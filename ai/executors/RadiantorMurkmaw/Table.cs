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
    private int Card18940556_ss;

    /// <summary>The total attack of the opponent's monsters in attack position when the phase began.</summary>
    private int Enemy_atk;

    // What has happened this turn.
    private bool Card38179121used;
    private bool Card50588353eff_used;
    private bool Card41782653eff_used;
    private bool Card3717252_used;
    private bool Card37445295_used;
    private bool Card4939890_used;

    public RadiantorMurkmaw(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, WillOTheDitch, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, Hand_act_eff);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, Card23434538);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, AFingerOnTheLips, DefaultCard78474168);

        AddExecutor(ExecutorType.Activate, MowingToMatchNextDoor);
        AddExecutor(ExecutorType.Summon, MurkmawEggThief);
        AddExecutor(ExecutorType.Activate, MurkmawEggThief, Card44335251eff);
        AddExecutor(ExecutorType.Activate, BargainAfterDusk, DefaultCard1475311);
        AddExecutor(ExecutorType.Activate, TurningTheHeap, Card67169062eff);
        AddExecutor(ExecutorType.Activate, RadiantorReveille, Card94886282Effect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, Card81439173Effect);
        AddExecutor(ExecutorType.Activate, TheHillsChangePlaces, Card99330325eff);
        AddExecutor(ExecutorType.Activate, GloamrigBalingTwine, Card44394295eff);

        AddExecutor(ExecutorType.Summon, RadiantorTrailblazer);
        AddExecutor(ExecutorType.Activate, RadiantorTrailblazer);
        AddExecutor(ExecutorType.Summon, RadiantorPedlar);
        AddExecutor(ExecutorType.Activate, RadiantorPedlar, Card48048590eff);
        AddExecutor(ExecutorType.MonsterSet, GloamrigTinLizard);
        AddExecutor(ExecutorType.MonsterSet, OnionThatCameUpAgain);
        AddExecutor(ExecutorType.Summon, RadiantorKnockerUp, Card95503687summon);
        AddExecutor(ExecutorType.MonsterSet, GloamrigBesomHedgehog);
        AddExecutor(ExecutorType.MonsterSet, GloamrigWickerDragon);
        AddExecutor(ExecutorType.Summon, NurseWhoTucksEverybodyIn, Card55623480summon);
        AddExecutor(ExecutorType.Activate, NurseWhoTucksEverybodyIn, Card55623480eff);
        AddExecutor(ExecutorType.Activate, RadiantorKnockerUp, Card95503687eff);

        AddExecutor(ExecutorType.Activate, OnionThatCameUpAgain, Card67441435eff);
        AddExecutor(ExecutorType.Activate, ConjurorAtTheBackDoor, Card98558751eff);
        AddExecutor(ExecutorType.Activate, WeirDragon, Card42566602eff);
        AddExecutor(ExecutorType.Activate, WyvernWhoCantAbideShowOffs, Card76547525eff);
        AddExecutor(ExecutorType.Activate, Slatewing, Card50954680eff);
        AddExecutor(ExecutorType.Activate, BriarDragonByMoonlight, Card33698022eff);
        AddExecutor(ExecutorType.Activate, FourRoadsWyvern, Card74997493eff);
        AddExecutor(ExecutorType.Activate, RadiantorMarshal, Card4779823eff);
        AddExecutor(ExecutorType.Activate, FalcryneForgewing, Card80666118eff);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, Card50588353eff);

        AddExecutor(ExecutorType.SpSummon, HayKnifeWidow, Card18940556sp);
        AddExecutor(ExecutorType.Activate, HayKnifeWidow, Card18940556eff);
        AddExecutor(ExecutorType.Activate, MurkmawGrowingTonic, Card38179121eff);
        AddExecutor(ExecutorType.SpSummon, Slatewing);
        AddExecutor(ExecutorType.Activate, Slatewing, Card50954680eff);
        AddExecutor(ExecutorType.SpSummon, FalcryneForgewing, Card80666118sp);
        AddExecutor(ExecutorType.Activate, FalcryneForgewing, Card80666118eff);
        AddExecutor(ExecutorType.SpSummon, RadiantorMarshal, Card4779823sp);
        AddExecutor(ExecutorType.Activate, RadiantorMarshal, Card4779823eff);
        AddExecutor(ExecutorType.SpSummon, WyvernWhoCantAbideShowOffs, Card76547525sp);
        AddExecutor(ExecutorType.Activate, WyvernWhoCantAbideShowOffs, Card76547525eff);
        AddExecutor(ExecutorType.SpSummon, RadiantorOwl);
        AddExecutor(ExecutorType.Activate, RadiantorOwl, Card30100551Effect);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353sp);

        AddExecutor(ExecutorType.SpSummon, GargantarOfTheDrownedFell, Card55063751sp);
        AddExecutor(ExecutorType.SpSummon, GargantarOfTheHollowHill, Card28674152sp);
        AddExecutor(ExecutorType.SpSummon, GargantarOfTheBurningLing, Card93332803sp);
        AddExecutor(ExecutorType.Activate, WhoeverAnswersFirst, Card83764718eff);

        AddExecutor(ExecutorType.Activate, MurkmawMatron, Card41782653eff);
        AddExecutor(ExecutorType.Activate, GloamrigBareFrame, Card4904633eff);
        AddExecutor(ExecutorType.Activate, GloamrigStrawBeast, Card3717252eff);
        AddExecutor(ExecutorType.Activate, GloamrigPaperHawk, Card37445295eff);
        AddExecutor(ExecutorType.Activate, GloamrigWickerDragon, Card77723643eff);
        AddExecutor(ExecutorType.Activate, GloamrigBesomHedgehog, Card4939890eff);
        AddExecutor(ExecutorType.Activate, GloamrigTinLizard, Card30328508eff);
        AddExecutor(ExecutorType.Activate, Glowworm);
        AddExecutor(ExecutorType.Activate, OldFriendsWhoDoNotSpeak, Card20366274eff);
        AddExecutor(ExecutorType.Activate, GloamrigGuyOnTheBonfire, Card48424886eff);
        AddExecutor(ExecutorType.Activate, GloamrigHayWain, Card74822425eff);
        AddExecutor(ExecutorType.Activate, GloamrigTurnstile);

        AddExecutor(ExecutorType.SpellSet, MowingToMatchNextDoor, SpellSetZone);
        AddExecutor(ExecutorType.SpellSet, SpellSetZone);
        AddExecutor(ExecutorType.SpellSet, TheWindGoesOutOfIt);
        AddExecutor(ExecutorType.SpellSet, GloamrigChangeOfScene);
        AddExecutor(ExecutorType.SpellSet, GloamrigBareFrame);
        AddExecutor(ExecutorType.SpellSet, AFingerOnTheLips, SetIsFieldEmpty);
        AddExecutor(ExecutorType.Activate, TheWindGoesOutOfIt, Card74003290eff);
        AddExecutor(ExecutorType.Activate, GloamrigChangeOfScene, Card77505534eff);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewPhase() => Enemy_atk = GetTotalATK(Enemy.GetMonsters().Where(card => card.IsAttack()));

    public override void OnNewTurn()
    {
        Card38179121used = Card50588353eff_used = Card41782653eff_used = Card3717252_used = Card37445295_used = Card4939890_used = false;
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

    private static int GetTotalATK(IEnumerable<ClientCard?> cards) => CardQueries.TotalAttack(cards);

    /// <summary>The cards to discard, the most useless first.</summary>
    private static int[] Useless_List() =>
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
