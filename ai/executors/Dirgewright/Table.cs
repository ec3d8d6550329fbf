using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Starts with one small monster, makes a series of link monsters that lead to the Great Organ, and continues from the graveyard.</summary>
[Deck("Dirgewright", "AI_Dirgewright")]
public sealed partial class DirgewrightExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int DirgewrightDrummerBoy = 21441617;
        public const int DirgewrightSleepwalker = 4055337;
        public const int BogDragonThatTakesHalf = 5560911;
        public const int DirgewrightLongHorn = 93920420;
        public const int DirgewrightHarper = 57835716;
        public const int PallbearerInACloak = 90432163;
        public const int PallbearerInShoes = 36426778;
        public const int RocketInAMilkChurn = 9742784;
        public const int JapelingFootlights = 35371948;
        public const int AerolanceScramble = 63166095;
        public const int AskTheWayToTheFair = 73628505;
        public const int KnockingAtEveryDoor = 32807846;
        public const int MothAtTheWindow = 23434538;
        public const int MournerAtTheGate = 73642296;
        public const int AerolanceAboveTheWeather = 25733157;
        public const int DirgewrightLastChord = 703897;
        public const int WrenBehindTheChimney = 14558127;
        public const int StruckFromTheParishBook = 24224830;
        public const int WhatThePeatKeeps = 81439173;
        public const int AerolanceDecoy = 52340444;
        public const int AerolanceKindling = 63288573;
        public const int BadDreamOfTheWell = 3679218;
        public const int JapelingUnderstudy = 98169343;
        public const int CoatThatStoodUp = 98827725;
        public const int KnightWhoDigsAhead = 28985331;
        public const int RagAndBoltMan = 4334811;
        public const int PianoTunersVan = 50588353;
        public const int CometThatShedsItsTail = 68431965;
        public const int JapelingBarker = 61283655;
        public const int HareInTheHearth = 60303245;
        public const int BadDreamOfThatch = 2857636;
        public const int DirgewrightChiefMourner = 30741503;
        public const int PallbearerWhoSetsThePace = 26692769;
        public const int DirgewrightGreatOrgan = 93854893;
        public const int TackleDragon = 27548199;
        public const int ScytheTail = 85289965;
        public const int PallbearersHush = 25542642;
        public const int DirgewrightChapelOfRest = 90351981;
        public const int Card76145142 = 76145142;
        public const int AerolanceToken = 52340445;
    }

    private static readonly int[] HandCosts =
    [
        DirgewrightDrummerBoy, DirgewrightSleepwalker, BogDragonThatTakesHalf, DirgewrightLongHorn, DirgewrightHarper, PallbearerInACloak,
        PallbearerInShoes, RocketInAMilkChurn, JapelingFootlights, AerolanceScramble, AskTheWayToTheFair, KnockingAtEveryDoor, MothAtTheWindow,
        MournerAtTheGate,
    ];

    // What has happened this turn.
    private bool NormalSummoned;
    private bool Card93854893Summoned;
    private bool Card85289965Used;

    /// <summary>The card that the Pace Setter has targeted in the open chain.</summary>
    private ClientCard? Card26692769Target;

    public DirgewrightExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, AerolanceAboveTheWeather, Card25733157Effect);
        AddExecutor(ExecutorType.Activate, DirgewrightLastChord, Card703897Effect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, MournerAtTheGate, DefaultCard73642296);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, Card73628505Effect);
        AddExecutor(ExecutorType.Activate, KnockingAtEveryDoor, Card32807846Effect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, Card81439173Effect);
        AddExecutor(ExecutorType.Activate, JapelingFootlights, Card35371948Effect);
        AddExecutor(ExecutorType.Activate, AerolanceScramble, Card63166095Effect);
        AddExecutor(ExecutorType.Activate, AerolanceDecoy, Card52340444EffectFirst);

        AddExecutor(ExecutorType.SpSummon, AerolanceKindling);
        AddExecutor(ExecutorType.Activate, AerolanceKindling);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfTheWell, Card3679218Summon);
        AddExecutor(ExecutorType.Activate, BadDreamOfTheWell, Card3679218Effect);
        AddExecutor(ExecutorType.SpSummon, JapelingUnderstudy, Card98169343Summon);
        AddExecutor(ExecutorType.Activate, JapelingUnderstudy);
        AddExecutor(ExecutorType.SpellSet, CoatThatStoodUp);

        AddExecutor(ExecutorType.Summon, KnightWhoDigsAhead, Card28985331Summon);
        AddExecutor(ExecutorType.Activate, KnightWhoDigsAhead, Card28985331Effect);
        AddExecutor(ExecutorType.Summon, RagAndBoltMan, Card4334811Summon);
        AddExecutor(ExecutorType.Activate, RagAndBoltMan, Card4334811Effect);
        AddExecutor(ExecutorType.Activate, AerolanceDecoy, Card52340444Effect);
        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn, Card9742784Summon);
        AddExecutor(ExecutorType.Activate, BogDragonThatTakesHalf, Card5560911Summon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353SummonFirst);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, Card50588353Effect);
        AddExecutor(ExecutorType.Activate, CometThatShedsItsTail, Card68431965Effect);
        AddExecutor(ExecutorType.Summon, JapelingBarker, Card61283655Summon);
        AddExecutor(ExecutorType.Activate, JapelingBarker, Card61283655Effect);

        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn, OneCardComboSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInACloak, OneCardComboSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInShoes, OneCardComboSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, Card60303245Summon);
        AddExecutor(ExecutorType.Activate, CoatThatStoodUp, Card98827725SummonFirst);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfThatch, Card2857636Summon);
        AddExecutor(ExecutorType.Activate, BadDreamOfThatch, Card2857636Effect);
        AddExecutor(ExecutorType.SpSummon, DirgewrightChiefMourner, Card30741503SummonFirst);

        AddExecutor(ExecutorType.Activate, RocketInAMilkChurn, Card9742784Effect);
        AddExecutor(ExecutorType.Activate, DirgewrightSleepwalker, Card4055337Effect);
        AddExecutor(ExecutorType.Activate, DirgewrightHarper, Card57835716Effect);
        AddExecutor(ExecutorType.Activate, DirgewrightLongHorn, Card93920420Effect);
        AddExecutor(ExecutorType.Activate, PallbearerInACloak, Card90432163Effect);
        AddExecutor(ExecutorType.SpSummon, PallbearerWhoSetsThePace, Card26692769Summon);
        AddExecutor(ExecutorType.Activate, PallbearerWhoSetsThePace, Card26692769Effect);
        AddExecutor(ExecutorType.Activate, DirgewrightDrummerBoy, Card21441617Effect);
        AddExecutor(ExecutorType.Activate, DirgewrightChiefMourner, Card30741503Effect);
        AddExecutor(ExecutorType.SpSummon, DirgewrightGreatOrgan, Card93854893Summon);
        AddExecutor(ExecutorType.Activate, DirgewrightGreatOrgan, Card93854893Effect);

        AddExecutor(ExecutorType.SpSummon, PallbearerInShoes, Card36426778Summon);
        AddExecutor(ExecutorType.Activate, CoatThatStoodUp, Card98827725SummonSecond);
        AddExecutor(ExecutorType.SpSummon, TackleDragon);
        AddExecutor(ExecutorType.Activate, TackleDragon, Card27548199Effect);
        AddExecutor(ExecutorType.SpSummon, DirgewrightChiefMourner, Card30741503SummonSecond);
        AddExecutor(ExecutorType.Activate, PallbearerInShoes, Card36426778Effect);

        AddExecutor(ExecutorType.Summon, MournerAtTheGate, TunerSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, TunerSummon);
        AddExecutor(ExecutorType.Summon, DirgewrightDrummerBoy, OtherSummon);
        AddExecutor(ExecutorType.Summon, DirgewrightHarper, OtherSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInACloak, LinkMaterialSummon);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, LinkMaterialSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInShoes, LinkMaterialSummon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, Card50588353SummonSecond);
        AddExecutor(ExecutorType.SpSummon, ScytheTail, Card85289965Summon);
        AddExecutor(ExecutorType.Activate, ScytheTail, Card85289965Effect);

        AddExecutor(ExecutorType.SpellSet, PallbearersHush);
        AddExecutor(ExecutorType.Activate, PallbearersHush, Card25542642Effect);
        AddExecutor(ExecutorType.SpellSet, DirgewrightLastChord);
        AddExecutor(ExecutorType.Activate, DirgewrightChapelOfRest, Card90351981Effect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnChainEnd()
    {
        Card26692769Target = null;
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        Card26692769Target = null;
        NormalSummoned = Card93854893Summoned = Card85289965Used = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (defender.IsMonsterHasPreventActivationEffectInBattle()) return base.OnPreBattleBetween(attacker, defender);
        if (attacker.IsCode(JapelingBarker) && Bot.HasInHand(JapelingUnderstudy)) attacker.RealPower += 1800;
        if (attacker.IsCode(ScytheTail) && !attacker.IsDisabled() && !Card85289965Used)
        {
            var half = defender.GetDefensePower() / 2;
            attacker.RealPower += half;
            defender.RealPower -= half;
        }
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available) => location switch
    {
        CardLocation.MonsterZone => ZoneOrder.First(available, [.. FavoredZones(cardId), 6, 5, 1, 3, 0, 4, 2]),
        CardLocation.SpellZone when cardId is PianoTunersVan or BadDreamOfThatch =>
            ZoneOrder.First(available, ZoneOrder.ColumnOf(Bot, TackleDragon), 0, 1, 2, 3, 4),
        CardLocation.SpellZone => ZoneOrder.First(available, 0, 1, 2, 3, 4),
        _ => 0,
    };

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        CardQueries.IsWeak(cardId) ? CardPosition.FaceUpDefence : 0;

    /// <summary>The linked monster zones that a card prefers, in order.</summary>
    private IEnumerable<int> FavoredZones(int cardId) => cardId switch
    {
        BadDreamOfThatch => Among((EnemyPointsUp(5) ? Zones.z3 : 0) | (EnemyPointsUp(6) ? Zones.z1 : 0), 3, 1),
        DirgewrightChiefMourner => Among(Bot.GetLinkedZones(), 0, 2, 1, 3, 4),
        DirgewrightGreatOrgan => Among(Bot.GetMonsters().Find(card => card.IsCode(PallbearerWhoSetsThePace))?.GetLinkedZones() ?? 0, 4, 3, 2, 1, 0),
        _ => [],
    };

    private static IEnumerable<int> Among(int mask, params int[] zones) => zones.Where(zone => (mask & 1 << zone) != 0);

    private bool EnemyPointsUp(int zone) => Enemy.MonsterZone[zone]?.HasLinkMarker(CardLinkMarker.Top) == true;

    /// <summary>True if the prompt is about this effect of the current card, or does not name an effect.</summary>
    private bool MayBeEffect(int index) => ActivateDescription == -1 || ActivateDescription == AIUtil.GetStringId(Card.Id, index);

    /// <summary>Flips every face-down monster. Others follow the standard rule.</summary>
    private bool MonsterRepos() => Card.IsFacedown() || DefaultMonsterRepos();
}
