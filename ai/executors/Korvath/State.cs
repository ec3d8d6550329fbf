using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers for a turn, a chain or one link, and the events that keep it current.
public sealed partial class KorvathExecutor
{
    private const int hintBattleStart = 8;

    // Until the turn ends.
    private bool summoned;
    private bool enemyActivateCard23434538;
    private bool enemyActivateCard94145021;
    private bool card1984618Activated;
    private bool fusionToGYFlag;
    private readonly List<int> card10045474List = [];
    private readonly List<ClientCard> sendToGYThisTurn = [];
    private readonly List<ClientCard> enemyPlaceThisTurn = [];

    /// <summary>The number of turns for which "Sexton on Strike" still banishes cards.</summary>
    private int card91800273Count;

    /// <summary>Above 0 for two chains after the Nurse was summoned. An effect without a text id is then her first one.</summary>
    private int card45883110SummonFlag;

    // Until the chain ends.
    private bool enemyActivateCard10045474FromHand;
    private bool card32731036Selecting;
    private bool card25451383Selecting;
    private bool spSummoningKorvath;
    private int card95515789SummonGoal;
    private readonly List<ClientCard> card95515789MaterialList = [];
    private readonly List<ClientCard> card82738008MaterialList = [];
    private readonly List<ClientCard> currentNegateCardList = [];
    private readonly List<ClientCard> currentDestroyCardList = [];

    // Until the link has resolved.
    private ClientCard? fusionTarget;
    private readonly List<ClientCard> selectedFusionMaterial = [];
    private int card38811586SelectPositionCount;

    public override void OnNewTurn()
    {
        card91800273Count = Duel.Turn < 2 ? 0 : Math.Max(card91800273Count - 1, 0);
        summoned = enemyActivateCard23434538 = enemyActivateCard94145021 = card1984618Activated = fusionToGYFlag = false;
        card38811586SelectPositionCount = card45883110SummonFlag = 0;
        card10045474List.Clear();
        sendToGYThisTurn.Clear();
        enemyPlaceThisTurn.Clear();
        ForgetChainPlans();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        Duel.LastChainTargets.Clear();
        if (player == 1 && card.IsCode(AFingerOnTheLips))
        {
            if (!enemyActivateCard10045474FromHand) SpellZones.RecordEnemyColumn(Duel, card, card10045474List);
            enemyActivateCard10045474FromHand = false;
        }
        base.OnChaining(player, card);
    }

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is { } link) NoteSolved(link);
        fusionTarget = null;
        selectedFusionMaterial.Clear();
        card38811586SelectPositionCount = 0;
        base.OnChainSolved(chainIndex);
    }

    public override void OnChainEnd()
    {
        ForgetChainPlans();
        card32731036Selecting = card25451383Selecting = false;
        enemyPlaceThisTurn.RemoveAll(card => !IsInZone(card));
        if (card45883110SummonFlag > 0) card45883110SummonFlag--;
        base.OnChainEnd();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (card != null && currentControler == 0) NoteOwnMove(card, previousLocation, currentLocation);
        if (card != null && currentControler == 1 && currentLocation is CardLocation.MonsterZone or CardLocation.SpellZone)
        {
            enemyPlaceThisTurn.Add(card);
            enemyActivateCard10045474FromHand |=
                card.IsCode(AFingerOnTheLips) && previousLocation == CardLocation.Hand && currentLocation == CardLocation.SpellZone;
        }
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    private void NoteOwnMove(ClientCard card, CardLocation from, CardLocation to)
    {
        if (from == CardLocation.Grave && to != CardLocation.Grave) sendToGYThisTurn.Remove(card);
        if (to == CardLocation.Grave)
        {
            sendToGYThisTurn.Add(card);
            fusionToGYFlag |= card.HasType(CardType.Fusion);
        }
        if (to == CardLocation.MonsterZone && card.IsCode(MurkcrownNurse)) card45883110SummonFlag = 2;
    }

    private void NoteSolved(ChainInfo link)
    {
        var isOwn = link.ActivatePlayer == 0;
        if (isOwn && link.IsCode(AlmsFromTheCrypt, OneMoreForSupper, ScorchveilWedding, ScorchveilEncore)) Use(link.ActivateId);
        if (Duel.IsCurrentSolvingChainNegated()) return;
        card1984618Activated |= isOwn && link.IsCode(AlmsFromTheCrypt);
        if (isOwn) return;
        enemyActivateCard23434538 |= link.IsCode(MothAtTheWindow);
        enemyActivateCard94145021 |= link.IsCode(_CardId.WaspInTheJam);
        if (link.IsCode(SextonOnStrike)) card91800273Count = 2;
    }

    private void ForgetChainPlans()
    {
        enemyActivateCard10045474FromHand = spSummoningKorvath = false;
        card95515789SummonGoal = 0;
        card95515789MaterialList.Clear();
        card82738008MaterialList.Clear();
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

    private bool SentThisTurn(int code) => sendToGYThisTurn.Exists(card => card.IsCode(code));
}
