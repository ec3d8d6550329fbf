using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers for a turn, a chain or one link, and the events that keep it current.
public sealed partial class KorvathExecutor
{
    private const int hintBattleStart = 8;

    // Until the turn ends.
    private bool summoned;
    private bool enemyUsedMothAtTheWindow;
    private bool enemyUsedWaspInTheJam;
    private bool usedAlms;
    private bool isFusionSentToGrave;
    private readonly List<int> negatedColumns = [];
    private readonly List<ClientCard> sentToGraveThisTurn = [];
    private readonly List<ClientCard> enemyPlaceThisTurn = [];

    /// <summary>The number of turns for which "Sexton on Strike" still banishes cards.</summary>
    private int sextonOnStrikeCount;

    /// <summary>Above 0 for two chains after the Nurse was summoned. An effect without a text id is then her first one.</summary>
    private int nurseChainsLeft;

    // Until the chain ends.
    private bool isElderSelecting;
    private bool isShadowSelecting;
    private bool isSummoningKorvath;
    private int wantedFiddlerFusion;
    private readonly List<ClientCard> requiredFiddlerMaterials = [];
    private readonly List<ClientCard> encoreMaterials = [];
    private readonly List<ClientCard> currentNegateCardList = [];
    private readonly List<ClientCard> currentDestroyCardList = [];

    // Until the link has resolved.
    private ClientCard? fusionTarget;
    private readonly List<ClientCard> selectedFusionMaterial = [];
    private int whitePositionPrompts;

    public override void OnNewTurn()
    {
        sextonOnStrikeCount = Duel.Turn < 2 ? 0 : Math.Max(sextonOnStrikeCount - 1, 0);
        summoned = enemyUsedMothAtTheWindow = enemyUsedWaspInTheJam = usedAlms = isFusionSentToGrave = false;
        whitePositionPrompts = nurseChainsLeft = 0;
        negatedColumns.Clear();
        sentToGraveThisTurn.Clear();
        enemyPlaceThisTurn.Clear();
        ForgetChainPlans();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        Duel.LastChainTargets.Clear();
        if (player == 1 && card.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, card, negatedColumns);
        base.OnChaining(player, card);
    }

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is { } link) NoteSolved(link);
        fusionTarget = null;
        selectedFusionMaterial.Clear();
        whitePositionPrompts = 0;
        base.OnChainSolved(chainIndex);
    }

    public override void OnChainEnd()
    {
        ForgetChainPlans();
        isElderSelecting = isShadowSelecting = false;
        enemyPlaceThisTurn.RemoveAll(card => !IsInZone(card));
        if (nurseChainsLeft > 0) nurseChainsLeft--;
        base.OnChainEnd();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (card != null && currentControler == 0) NoteOwnMove(card, previousLocation, currentLocation);
        if (card != null && currentControler == 1 && currentLocation is CardLocation.MonsterZone or CardLocation.SpellZone) enemyPlaceThisTurn.Add(card);
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    private void NoteOwnMove(ClientCard card, CardLocation from, CardLocation to)
    {
        if (from == CardLocation.Grave && to != CardLocation.Grave) sentToGraveThisTurn.Remove(card);
        if (to == CardLocation.Grave)
        {
            sentToGraveThisTurn.Add(card);
            isFusionSentToGrave |= card.HasType(CardType.Fusion);
        }
        if (to == CardLocation.MonsterZone && card.IsCode(MurkcrownNurse)) nurseChainsLeft = 2;
    }

    private void NoteSolved(ChainInfo link)
    {
        var isOwn = link.ActivatePlayer == 0;
        if (isOwn && link.IsCode(AlmsFromTheCrypt, OneMoreForSupper, ScorchveilWedding, ScorchveilEncore)) Use(link.ActivateId);
        if (Duel.IsCurrentSolvingChainNegated()) return;
        usedAlms |= isOwn && link.IsCode(AlmsFromTheCrypt);
        if (isOwn) return;
        enemyUsedMothAtTheWindow |= link.IsCode(MothAtTheWindow);
        enemyUsedWaspInTheJam |= link.IsCode(_CardId.WaspInTheJam);
        if (link.IsCode(SextonOnStrike)) sextonOnStrikeCount = 2;
    }

    private void ForgetChainPlans()
    {
        isSummoningKorvath = false;
        wantedFiddlerFusion = 0;
        requiredFiddlerMaterials.Clear();
        encoreMaterials.Clear();
        currentNegateCardList.Clear();
        currentDestroyCardList.Clear();
    }

    /// <summary>The code that marks a card's second effect as used.</summary>
    private static int Second(int code) => code + 1;

    private bool Used(int mark) => activatedCardIdList.Contains(mark);

    /// <summary>Marks an effect as used. Always returns true.</summary>
    private bool Use(int mark)
    {
        activatedCardIdList.Add(mark);
        return true;
    }

    /// <summary>Marks the normal summon as used. Always returns true.</summary>
    private bool UseSummon() => summoned = true;

    private bool SentThisTurn(int code) => sentToGraveThisTurn.Exists(card => card.IsCode(code));
}
