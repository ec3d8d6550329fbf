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

    private static readonly int[] SetcodeForCard9272381 = [SetcodeGloamrig, SetcodeCindervox, SetcodeWeepwater];
    private static readonly int[] CloisteriaSpellTrapList = [CloisteriaBellForMatins, CloisteriaFinalVows, CloisteriaTwoByTwo, CloisteriaLastOffices];
    private static readonly int[] Sisters = [CloisteriaNovice, CloisteriaPortress, CloisteriaCellaress, CloisteriaAlmoner, CloisteriaSchoolmistress];

    /// <summary>Codes of the cards that affect a graveyard without targeting.</summary>
    private static readonly int[] affectGraveCardIdList =
    [
        71344451, 40975243, 87746184, 70534340, 45906428, 71490127, 3659803, 12071500, 6077601,
        11827244, 95238394, 81223446, 40003819, 72490637, 21011044, 59419719, 14735698, 45410988,
    ];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [CloisteriaNovice, CloisteriaPortress, CloisteriaSchoolmistress, PilgrimWithTheMap, PilgrimWithTheSandwiches, MothAtTheWindow,
            WrenBehindTheChimney, CloisteriaBellForMatins, CloisteriaTwoByTwo]),
        (2, [CloisteriaCellaress, CloisteriaAlmoner, PawningTheBestSpoons, StruckFromTheParishBook, CloisteriaLastOffices, AFingerOnTheLips]),
        (1, [CloisteriaFinalVows]));

    private static readonly Dictionary<int, int> CloisteriaMentionTable = new()
    {
        [CloisteriaNovice] = CloisteriaPortress,
        [CloisteriaPortress] = CloisteriaNovice,
        [CloisteriaCellaress] = CloisteriaAlmoner,
        [CloisteriaAlmoner] = CloisteriaCellaress,
        [CloisteriaSchoolmistress] = CloisteriaNovice,
    };

    // For one turn.
    private readonly List<ClientCard> removeChosenList = [];
    private readonly List<int> card10045474List = [];
    private readonly List<int> cloisteriaTransformEffectList = [];
    private readonly List<int> oncePerTurnEffectActivatedList = [];
    private readonly List<ClientCard> activatedCard59242457List = [];
    private readonly List<ClientCard> spSummonThisTurn = [];
    private bool enemyActivateCard23434538;
    private bool enemyActivateCard94145021;
    private bool summoned;
    private bool card16474916Effect1Activated;
    private bool card43863925Effect1Activated;
    private bool card79858629Effect1Activated;
    private bool card5352328Effect1Activated;
    private bool card37343995Effect1Activated;
    private bool card42741437Effect1Activated;
    private bool card42741437Effect3Activated;
    private bool card78135071Effect1Activated;
    private bool card78135071Effect3Activated;
    private bool card5530780Effect1Activated;
    private bool card41524885Effect1Activated;
    private bool card67972302Effect1Activated;

    // For one chain.
    private readonly List<ClientCard> targetedCard59242457List = [];
    private bool enemyMoveGrave;
    private bool card77913594CallToField;
    private bool potActivate;

    /// <summary>The Xyz monsters that effects in this chain will summon.</summary>
    private readonly List<int> transformDestList = [];

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        enemyActivateCard23434538 = enemyActivateCard94145021 = summoned = false;
        card16474916Effect1Activated = card43863925Effect1Activated = card79858629Effect1Activated = card5352328Effect1Activated = false;
        card37343995Effect1Activated = card67972302Effect1Activated = card5530780Effect1Activated = card41524885Effect1Activated = false;
        card42741437Effect1Activated = card42741437Effect3Activated = card78135071Effect1Activated = card78135071Effect3Activated = false;
        removeChosenList.Clear();
        card10045474List.Clear();
        cloisteriaTransformEffectList.Clear();
        oncePerTurnEffectActivatedList.Clear();
        activatedCard59242457List.Clear();
        spSummonThisTurn.Clear();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard? card)
    {
        if (card == null) return;
        if (player == 1)
        {
            enemyActivateCard23434538 |= card.IsCode(MothAtTheWindow) && !CheckCard24224830(MothAtTheWindow);
            enemyActivateCard94145021 |= card.IsCode(WaspInTheJam) && !CheckCard24224830(WaspInTheJam);
            if (card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, card10045474List);
            enemyMoveGrave |= IsChainedFromGrave(card);
        }
        base.OnChaining(player, card);
    }

    public override void OnSelectChain(IList<ClientCard> cards)
    {
        enemyMoveGrave |= EnemyChainedLast && LastLinkTargetsGrave;
        base.OnSelectChain(cards);
    }

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { ActivatePlayer: 1 } link || Duel.IsCurrentSolvingChainNegated()) return;
        enemyActivateCard23434538 |= link.IsCode(MothAtTheWindow);
        enemyActivateCard94145021 |= link.IsCode(WaspInTheJam);
        if (link.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, link.RelatedCard, card10045474List);
    }

    public override void OnChainEnd()
    {
        enemyMoveGrave = card77913594CallToField = potActivate = false;
        transformDestList.Clear();
        targetedCard59242457List.Clear();
        activatedCard59242457List.RemoveAll(IsGone);
        spSummonThisTurn.RemoveAll(IsGone);
        base.OnChainEnd();

        static bool IsGone(ClientCard card) => card.IsFacedown() || card.Location != CardLocation.MonsterZone;
    }

    private void CheckEnemyMoveGrave()
    {
        if (!EnemyChainedLast || Util.GetLastChainCard() is not { } last) return;
        enemyMoveGrave |= IsChainedFromGrave(last) || affectGraveCardIdList.Contains(last.Id) || LastLinkTargetsGrave;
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
