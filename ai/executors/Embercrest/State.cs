using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the events that keep it up to date.
public sealed partial class EmbercrestExecutor
{
    private const int Setcode119 = 119;
    private const int Setcode187 = 187;
    private const int Setcode208 = 208;
    private const int SetcodeAerolance = 277;
    private const int SetcodeDirgewright = 283;
    private const int Setcode349 = 349;
    private const int Setcode365 = 365;
    private const int SetcodeMazegild = 382;
    private const int SetcodeWeepwater = 385;
    private const int SetcodeFalcryne = 413;
    private const int Setcode425 = 425;
    private const int Setcode426 = 426;
    private const int SetcodeEmbercrest = 446;
    private const int Setcode4315 = 4315;
    private const CardAttribute LightAndDark = CardAttribute.Light | CardAttribute.Dark;

    // Entries of activatedCardIdList: a card's code stands for its main effect, these for the others.
    private const int ChainRecycles = ChainOfFires + 1;
    private const int ChainNegates = ChainOfFires + 2;
    private const int WardenSearches = Warden + 1;
    private const int BellowsRevive = TwoHandedBellows + 1;
    private const int MagistrateNegates = MagistrateOfSmallHours + 2;
    private const int BeaconSurvives = GreatBeacon + 2;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [Kindler, TinderGirl, Lookout, WrenBehindTheChimney, ShyListener, SignalFromTheNextHill, AFingerOnTheLips]),
        (2, [OwletCountingVisitors, WillOTheDitch, MothAtTheWindow, WellOfForgetting, StruckFromTheParishBook]),
        (1, [AshRaker, CricketCountingCallers, ToadCountingRisers, WaspInTheJam, ThreeWaysToReadSmoke, ArmfulOfDryGorse, Rekindling,
            WeHaveOneOfThoseAtHome, ChainOfFires]));

    /// <summary>The four level 4 Embercrest monsters, the best to summon from the graveyard first.</summary>
    private static readonly int[] Keepers = [AshRaker, Lookout, TinderGirl, Kindler];

    /// <summary>Hand traps that draw a card for each special summon from certain places.</summary>
    private static readonly int[] Glimmerkin = [CricketCountingCallers, OwletCountingVisitors, ToadCountingRisers];

    private static readonly int[] KorvathFusions = [1906812, 38811586, 41373230, 44146295, 51409648, 87746184];
    private static readonly int[] ResolvedCardsToRecord = [MothAtTheWindow, .. Glimmerkin, EelThatGuardsTheDrowned, HollowVigilBailiff, Rekindling];

    private static readonly int[] KnownDeckTypes =
    [
        Setcode4315, SetcodeDirgewright, Setcode119, SetcodeEmbercrest, Setcode426, Setcode425, Setcode187, SetcodeAerolance, SetcodeMazegild,
        SetcodeWeepwater,
    ];

    /// <summary>The sets of the cards that the opponent has shown in this duel.</summary>
    private readonly HashSet<int> seenDeckTypes = [];

    /// <summary>The number of turns in which cards are still banished instead of sent to the graveyard.</summary>
    private int SextonOnStrikeCount;

    // For one turn.
    private const int maxSummonCount = 1;
    private readonly List<int> negatedColumns = [];
    private readonly List<int> specialSummonedCodes = [];
    private readonly List<int> resolvedCards = [];
    private readonly List<ClientCard> enemyPlaceThisTurn = [];
    private readonly List<ClientCard> summonThisTurn = [];
    private int summonCount = maxSummonCount;
    private bool enemyUsedMothAtTheWindow;
    private bool enemyUsedCricketCountingCallers;
    private bool enemyUsedOwletCountingVisitors;
    private bool enemyUsedToadCountingRisers;
    private bool WaspInTheJamSolved;
    private bool usedGlimmerkin;

    // For one chain.
    private readonly List<ClientCard> offeredEffects = [];
    private readonly List<ClientCard> currentNegateCardList = [];
    private readonly List<ClientCard> currentDestroyCardList = [];
    private bool botSolvingChainOfFires;
    private ClientCard? beaconToDestroy;

    public override void OnNewTurn()
    {
        SextonOnStrikeCount = Duel.Turn <= 1 ? 0 : Math.Max(0, SextonOnStrikeCount - 1);
        summonCount = maxSummonCount;
        enemyUsedMothAtTheWindow = enemyUsedCricketCountingCallers = enemyUsedOwletCountingVisitors = enemyUsedToadCountingRisers = false;
        WaspInTheJamSolved = usedGlimmerkin = false;
        negatedColumns.Clear();
        specialSummonedCodes.Clear();
        resolvedCards.Clear();
        enemyPlaceThisTurn.Clear();
        summonThisTurn.Clear();
        ForgetChain();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        Duel.LastChainTargets.Clear();
        if (player == 0 && card.IsCode(Glimmerkin)) usedGlimmerkin = true;
        if (player == 1 && card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        if (player == 1 && card.HasSetcode(Setcode365)) seenDeckTypes.Add(Setcode365);
        base.OnChaining(player, card);
    }

    public override void OnChainSolved(int chainIndex)
    {
        botSolvingChainOfFires = false;
        if (Duel.GetCurrentSolvingChainInfo() is { } link && !Duel.IsCurrentSolvingChainNegated()) NoteResolved(link);
        base.OnChainSolved(chainIndex);
    }

    private void NoteResolved(ChainInfo link)
    {
        WaspInTheJamSolved |= link.IsCode(WaspInTheJam);
        if (link.IsCode(SextonOnStrike)) SextonOnStrikeCount = 2;
        if (link.ActivatePlayer == 0)
        {
            resolvedCards.AddRange(ResolvedCardsToRecord.Where(id => link.IsCode(id)));
            return;
        }
        enemyUsedMothAtTheWindow |= link.IsCode(MothAtTheWindow);
        enemyUsedCricketCountingCallers |= link.IsCode(CricketCountingCallers);
        enemyUsedOwletCountingVisitors |= link.IsCode(OwletCountingVisitors);
        enemyUsedToadCountingRisers |= link.IsCode(ToadCountingRisers);
    }

    public override void OnChainEnd()
    {
        ForgetChain();
        enemyPlaceThisTurn.RemoveAll(card => !card.IsOnField());
        base.OnChainEnd();
    }

    private void ForgetChain()
    {
        currentNegateCardList.Clear();
        currentDestroyCardList.Clear();
        offeredEffects.Clear();
        botSolvingChainOfFires = false;
        beaconToDestroy = null;
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (card != null) NoteMove(card, previousControler, previousLocation, currentControler, currentLocation);
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    private void NoteMove(ClientCard card, int fromPlayer, CardLocation from, int toPlayer, CardLocation to)
    {
        if (card.Owner == 1) NoteSets(card);
        if (card.Owner == 1 && card.IsCode(KorvathFusions)) seenDeckTypes.Add(Setcode349);
        if (toPlayer == 1 && to is CardLocation.SpellZone or CardLocation.MonsterZone) enemyPlaceThisTurn.Add(card);
        if (fromPlayer == 0 && from == CardLocation.MonsterZone && to != from) summonThisTurn.Remove(card);
        if (toPlayer == 0 && to == CardLocation.MonsterZone) summonThisTurn.Add(card);
    }

    private void NoteSets(ClientCard card) => seenDeckTypes.UnionWith(KnownDeckTypes.Where(card.HasSetcode));

    /// <summary>Records the monsters that were summoned by their own procedure. Summons by effects are ignored.</summary>
    public override void OnSpSummoned()
    {
        if (Duel.GetCurrentSolvingChainCard() != null) return;
        specialSummonedCodes.AddRange(Duel.LastSummonedCards.Where(card => card.Controller == 0 && card.IsCode(Keepers)).Select(card => card.GetOriginCode()));
    }

    public override void OnSelectChain(IList<ClientCard> cards)
    {
        if (cards.Count > 0)
        {
            offeredEffects.Clear();
            offeredEffects.AddRange(cards);
        }
        base.OnSelectChain(cards);
    }

    private bool Used(int id) => activatedCardIdList.Contains(id);

    private bool SummonedItself(int id) => specialSummonedCodes.Contains(id);

    /// <summary>Records an effect as used. Always returns true.</summary>
    private bool Use(int id)
    {
        activatedCardIdList.Add(id);
        return true;
    }

    /// <summary>Records that the normal summon of the turn is used. Always returns true.</summary>
    private bool SpendSummon()
    {
        summonCount--;
        return true;
    }

    /// <summary>Pre-loads the cards for the next prompt. False if there are fewer than <paramref name="min"/>.</summary>
    private bool ChooseAll(List<ClientCard> cards, int min = 1)
    {
        if (cards.Count < min) return false;
        AI.SelectCard(cards);
        return true;
    }

    /// <summary>Pre-loads the first two monsters as material. False if there are fewer.</summary>
    private bool ChoosePair(List<ClientCard> materials)
    {
        if (materials.Count < 2) return false;
        AI.SelectMaterials(materials[..2]);
        return true;
    }
}
