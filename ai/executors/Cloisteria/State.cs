using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the events that keep it up to date.
public sealed partial class CloisteriaExecutor
{
    private const int SetcodeGloamrig = 157;
    private const int SetcodeCindervox = 187;
    private const int SetcodeDirgewright = 283;
    private const int SetcodeCloisteria = 370;
    private const int SetcodeWeepwater = 385;

    private static readonly int[] GraveyardDecks = [SetcodeGloamrig, SetcodeCindervox, SetcodeWeepwater];
    private static readonly int[] CloisteriaSpellsAndTraps = [CloisteriaBellForMatins, CloisteriaFinalVows, CloisteriaTwoByTwo, CloisteriaLastOffices];
    private static readonly int[] Sisters = [CloisteriaNovice, CloisteriaPortress, CloisteriaCellaress, CloisteriaAlmoner, CloisteriaSchoolmistress];

    /// <summary>Codes of the cards that affect a graveyard without targeting.</summary>
    private static readonly int[] GraveyardThreats =
    [
        71344451, 40975243, 87746184, 70534340, 45906428, 71490127, 3659803, 12071500, 6077601,
        11827244, 95238394, 81223446, 40003819, 72490637, 21011044, 59419719, 14735698, 45410988,
    ];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [CloisteriaNovice, CloisteriaPortress, CloisteriaSchoolmistress, PilgrimWithTheMap, PilgrimWithTheSandwiches, MothAtTheWindow,
            WrenBehindTheChimney, CloisteriaBellForMatins, CloisteriaTwoByTwo]),
        (2, [CloisteriaCellaress, CloisteriaAlmoner, PawningTheBestSpoons, StruckFromTheParishBook, CloisteriaLastOffices, AFingerOnTheLips]),
        (1, [CloisteriaFinalVows]));

    private static readonly Dictionary<int, int> MentionedCards = new()
    {
        [CloisteriaNovice] = CloisteriaPortress,
        [CloisteriaPortress] = CloisteriaNovice,
        [CloisteriaCellaress] = CloisteriaAlmoner,
        [CloisteriaAlmoner] = CloisteriaCellaress,
        [CloisteriaSchoolmistress] = CloisteriaNovice,
    };

    // For one turn.
    private readonly List<ClientCard> chosenForRemoval = [];
    private readonly List<int> negatedColumns = [];
    private readonly List<int> transformedSisters = [];
    private readonly List<int> usedOncePerTurn = [];
    private readonly List<ClientCard> usedChoirs = [];
    private readonly List<ClientCard> specialSummonedThisTurn = [];
    private bool enemyUsedMothAtTheWindow;
    private bool enemyUsedWaspInTheJam;
    private bool summoned;
    private bool usedNovice;
    private bool usedPortress;
    private bool usedCellaress;
    private bool usedAlmoner;
    private bool usedSchoolmistress;
    private bool abbessBanished;
    private bool abbessSearched;
    private bool prioressLocked;
    private bool prioressSearched;
    private bool usedLibrarian;
    private bool sacristanLocked;
    private bool usedSandwiches;

    // For one chain.
    private readonly List<ClientCard> targetedChoirs = [];
    private bool hasGraveyardChanged;
    private bool bellCallsToField;
    private bool usedPawning;

    /// <summary>The Xyz monsters that effects in this chain will summon.</summary>
    private readonly List<int> plannedTransforms = [];

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        enemyUsedMothAtTheWindow = enemyUsedWaspInTheJam = summoned = false;
        usedNovice = usedPortress = usedCellaress = usedAlmoner = false;
        usedSchoolmistress = usedSandwiches = usedLibrarian =
            sacristanLocked = false;
        abbessBanished = abbessSearched = prioressLocked = prioressSearched = false;
        chosenForRemoval.Clear();
        negatedColumns.Clear();
        transformedSisters.Clear();
        usedOncePerTurn.Clear();
        usedChoirs.Clear();
        specialSummonedThisTurn.Clear();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard? card)
    {
        if (card == null) return;
        if (player == 1)
        {
            enemyUsedMothAtTheWindow |= card.IsCode(MothAtTheWindow) && !CheckCard24224830(MothAtTheWindow);
            enemyUsedWaspInTheJam |= card.IsCode(WaspInTheJam) && !CheckCard24224830(WaspInTheJam);
            if (card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
            hasGraveyardChanged |= IsChainedFromGrave(card);
        }
        base.OnChaining(player, card);
    }

    public override void OnSelectChain(IList<ClientCard> cards)
    {
        hasGraveyardChanged |= EnemyChainedLast && LastLinkTargetsGrave;
        base.OnSelectChain(cards);
    }

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { ActivatePlayer: 1 } link || Duel.IsCurrentSolvingChainNegated()) return;
        enemyUsedMothAtTheWindow |= link.IsCode(MothAtTheWindow);
        enemyUsedWaspInTheJam |= link.IsCode(WaspInTheJam);
        if (link.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, link.RelatedCard, negatedColumns);
    }

    public override void OnChainEnd()
    {
        hasGraveyardChanged = bellCallsToField = usedPawning = false;
        plannedTransforms.Clear();
        targetedChoirs.Clear();
        usedChoirs.RemoveAll(IsGone);
        specialSummonedThisTurn.RemoveAll(IsGone);
        base.OnChainEnd();

        static bool IsGone(ClientCard card) => card.IsFacedown() || card.Location != CardLocation.MonsterZone;
    }

    private void NoteGraveyardChange()
    {
        if (!EnemyChainedLast || Util.GetLastChainCard() is not { } last) return;
        hasGraveyardChanged |= IsChainedFromGrave(last) || GraveyardThreats.Contains(last.Id) || LastLinkTargetsGrave;
    }

    private bool LastLinkTargetsGrave => Duel.LastChainTargets.Exists(card => card.Location == CardLocation.Grave);

    private bool IsChainedFromGrave(ClientCard card) => Duel.LastChainLocation == CardLocation.Grave && card.Location == CardLocation.Grave;

    /// <summary>Sets the flag if the condition is true, and returns the condition.</summary>
    private static bool Mark(ref bool flag, bool agrees = true)
    {
        flag |= agrees;
        return agrees;
    }
}
