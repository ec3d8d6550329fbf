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
    private bool summoned;
    private bool summonedOrgan;
    private bool usedScytheTail;

    /// <summary>The card that the Pace Setter has targeted in the open chain.</summary>
    private ClientCard? paceSetterTarget;

    public DirgewrightExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, AerolanceAboveTheWeather, AerolanceAboveTheWeatherEffect);
        AddExecutor(ExecutorType.Activate, DirgewrightLastChord, DirgewrightLastChordEffect);
        AddExecutor(ExecutorType.Activate, MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, MournerAtTheGate, DefaultCard73642296);
        AddExecutor(ExecutorType.Activate, StruckFromTheParishBook, DefaultCard24224830);

        AddExecutor(ExecutorType.Activate, AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, KnockingAtEveryDoor, KnockingAtEveryDoorEffect);
        AddExecutor(ExecutorType.Activate, WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, JapelingFootlights, JapelingFootlightsEffect);
        AddExecutor(ExecutorType.Activate, AerolanceScramble, AerolanceScrambleEffect);
        AddExecutor(ExecutorType.Activate, AerolanceDecoy, AerolanceDecoyEffectFirst);

        AddExecutor(ExecutorType.SpSummon, AerolanceKindling);
        AddExecutor(ExecutorType.Activate, AerolanceKindling);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfTheWell, BadDreamOfTheWellSpSummon);
        AddExecutor(ExecutorType.Activate, BadDreamOfTheWell, BadDreamOfTheWellEffect);
        AddExecutor(ExecutorType.SpSummon, JapelingUnderstudy, JapelingUnderstudySpSummon);
        AddExecutor(ExecutorType.Activate, JapelingUnderstudy);
        AddExecutor(ExecutorType.SpellSet, CoatThatStoodUp);

        AddExecutor(ExecutorType.Summon, KnightWhoDigsAhead, KnightWhoDigsAheadSummon);
        AddExecutor(ExecutorType.Activate, KnightWhoDigsAhead, KnightWhoDigsAheadEffect);
        AddExecutor(ExecutorType.Summon, RagAndBoltMan, RagAndBoltManSummon);
        AddExecutor(ExecutorType.Activate, RagAndBoltMan, RagAndBoltManEffect);
        AddExecutor(ExecutorType.Activate, AerolanceDecoy, AerolanceDecoyEffect);
        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn, RocketInAMilkChurnSummon);
        AddExecutor(ExecutorType.Activate, BogDragonThatTakesHalf, BogDragonThatTakesHalfEffect);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummonFirst);
        AddExecutor(ExecutorType.Activate, PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.Activate, CometThatShedsItsTail, CometThatShedsItsTailEffect);
        AddExecutor(ExecutorType.Summon, JapelingBarker, JapelingBarkerSummon);
        AddExecutor(ExecutorType.Activate, JapelingBarker, JapelingBarkerEffect);

        AddExecutor(ExecutorType.Summon, RocketInAMilkChurn, OneCardComboSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInACloak, OneCardComboSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInShoes, OneCardComboSummon);
        AddExecutor(ExecutorType.SpSummon, HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.Activate, CoatThatStoodUp, CoatThatStoodUpEffectFirst);
        AddExecutor(ExecutorType.SpSummon, BadDreamOfThatch, BadDreamOfThatchSpSummon);
        AddExecutor(ExecutorType.Activate, BadDreamOfThatch, BadDreamOfThatchEffect);
        AddExecutor(ExecutorType.SpSummon, DirgewrightChiefMourner, DirgewrightChiefMournerSpSummonFirst);

        AddExecutor(ExecutorType.Activate, RocketInAMilkChurn, RocketInAMilkChurnEffect);
        AddExecutor(ExecutorType.Activate, DirgewrightSleepwalker, DirgewrightSleepwalkerEffect);
        AddExecutor(ExecutorType.Activate, DirgewrightHarper, DirgewrightHarperEffect);
        AddExecutor(ExecutorType.Activate, DirgewrightLongHorn, DirgewrightLongHornEffect);
        AddExecutor(ExecutorType.Activate, PallbearerInACloak, PallbearerInACloakEffect);
        AddExecutor(ExecutorType.SpSummon, PallbearerWhoSetsThePace, PallbearerWhoSetsThePaceSpSummon);
        AddExecutor(ExecutorType.Activate, PallbearerWhoSetsThePace, PallbearerWhoSetsThePaceEffect);
        AddExecutor(ExecutorType.Activate, DirgewrightDrummerBoy, DirgewrightDrummerBoyEffect);
        AddExecutor(ExecutorType.Activate, DirgewrightChiefMourner, DirgewrightChiefMournerEffect);
        AddExecutor(ExecutorType.SpSummon, DirgewrightGreatOrgan, DirgewrightGreatOrganSpSummon);
        AddExecutor(ExecutorType.Activate, DirgewrightGreatOrgan, DirgewrightGreatOrganEffect);

        AddExecutor(ExecutorType.SpSummon, PallbearerInShoes, PallbearerInShoesSpSummon);
        AddExecutor(ExecutorType.Activate, CoatThatStoodUp, CoatThatStoodUpEffect);
        AddExecutor(ExecutorType.SpSummon, TackleDragon);
        AddExecutor(ExecutorType.Activate, TackleDragon, TackleDragonEffect);
        AddExecutor(ExecutorType.SpSummon, DirgewrightChiefMourner, DirgewrightChiefMournerSpSummon);
        AddExecutor(ExecutorType.Activate, PallbearerInShoes, PallbearerInShoesEffect);

        AddExecutor(ExecutorType.Summon, MournerAtTheGate, TunerSummon);
        AddExecutor(ExecutorType.Summon, WrenBehindTheChimney, TunerSummon);
        AddExecutor(ExecutorType.Summon, DirgewrightDrummerBoy, RecordedSummon);
        AddExecutor(ExecutorType.Summon, DirgewrightHarper, RecordedSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInACloak, LinkMaterialSummon);
        AddExecutor(ExecutorType.Summon, MothAtTheWindow, LinkMaterialSummon);
        AddExecutor(ExecutorType.Summon, PallbearerInShoes, LinkMaterialSummon);
        AddExecutor(ExecutorType.SpSummon, PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.SpSummon, ScytheTail, ScytheTailSpSummon);
        AddExecutor(ExecutorType.Activate, ScytheTail, ScytheTailEffect);

        AddExecutor(ExecutorType.SpellSet, PallbearersHush);
        AddExecutor(ExecutorType.Activate, PallbearersHush, PallbearersHushEffect);
        AddExecutor(ExecutorType.SpellSet, DirgewrightLastChord);
        AddExecutor(ExecutorType.Activate, DirgewrightChapelOfRest, DirgewrightChapelOfRestEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnChainEnd()
    {
        paceSetterTarget = null;
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        paceSetterTarget = null;
        summoned = summonedOrgan = usedScytheTail = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (defender.IsMonsterHasPreventActivationEffectInBattle()) return base.OnPreBattleBetween(attacker, defender);
        if (attacker.IsCode(JapelingBarker) && Bot.HasInHand(JapelingUnderstudy)) attacker.RealPower += 1800;
        if (attacker.IsCode(ScytheTail) && !attacker.IsDisabled() && !usedScytheTail)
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
