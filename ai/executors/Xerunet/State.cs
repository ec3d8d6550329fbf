using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// What the executor remembers of the turn and of the current chain.
public sealed partial class XerunetExecutor
{
    private const int HintToHand = 0x200000;
    private const int maxSummonCount = 1;
    private const int SextonOnStrike = 91800273;

    private int summonCount = maxSummonCount;
    private bool enemyUsedMonsterOffField;
    private bool isShaftSummoning;
    private bool hasShaftSummoned;
    private bool usedObjectionFromHand;

    // Turns left of effects that last until the end of the next turn.
    private int sextonOnStrikeCount;
    private int objectionTurns;

    // For actions with two card prompts: which of them comes next, or 0.
    private int colossusCostStep;
    private int porterTargetStep;

    /// <summary>How many trap monsters in the current chain still need a zone.</summary>
    private int currentSummoningCount;

    /// <summary>Cards that an effect of the current chain already handles, so that later ones choose others.</summary>
    private readonly List<ClientCard> currentNegateCardList = [];

    private readonly List<ClientCard> enemyPlaceThisTurn = [];
    private readonly List<ClientCard> summonThisTurn = [];
    private readonly List<ClientCard> placedThisTurn = [];
    private readonly List<ClientCard> bearsThatSetTrap = [];
    private readonly List<ClientCard> bearsThatDestroyed = [];

    public override void OnNewTurn()
    {
        if (Duel.Turn < 2) sextonOnStrikeCount = objectionTurns = 0;
        summonCount = maxSummonCount;
        enemyUsedMonsterOffField = hasShaftSummoned = false;
        colossusCostStep = porterTargetStep = 0;
        if (sextonOnStrikeCount > 0) sextonOnStrikeCount--;
        if (objectionTurns > 0) objectionTurns--;
        enemyPlaceThisTurn.Clear();
        summonThisTurn.Clear();
        placedThisTurn.Clear();
        bearsThatSetTrap.Clear();
        bearsThatDestroyed.Clear();
        ForgetChain();
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (player == 1 && card.IsMonster() && card.Location is CardLocation.Grave or CardLocation.Hand) enemyUsedMonsterOffField = true;
        base.OnChaining(player, card);
    }

    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is { } link)
        {
            if (link.ActivateController == 0 && IsRecordedWhenSolved(link)) activatedCardIdList.Add(link.ActivateId);
            if (!Duel.IsCurrentSolvingChainNegated()) NoteLastingEffects(link);
        }
        base.OnChainSolved(chainIndex);
    }

    public override void OnChainEnd()
    {
        ForgetChain();
        enemyPlaceThisTurn.RemoveAll(card => !card.IsOnField());
        base.OnChainEnd();
    }

    public override void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation)
    {
        if (card != null)
        {
            if (currentControler == 1 && currentLocation is CardLocation.SpellZone or CardLocation.MonsterZone) enemyPlaceThisTurn.Add(card);
            if (previousControler == 0 && previousLocation == CardLocation.MonsterZone && currentLocation != CardLocation.MonsterZone) ForgetMonster(card);
            if (currentControler == 0) NoteOwnMove(card, previousLocation, currentLocation);
        }
        base.OnMove(card, previousControler, previousLocation, currentControler, currentLocation);
    }

    private static bool IsRecordedWhenSolved(ChainInfo link) => link.ActivateId switch
    {
        CardId.VorraneEviction or CardId.NotInThisParish or CardId.VorraneInjunction or CardId.VorraneObjection => true,
        CardId.XerunetStatueWalk => link.ActivateDescription != AIUtil.GetStringId(CardId.XerunetStatueWalk, 0),
        _ => false,
    };

    private void NoteLastingEffects(ChainInfo link)
    {
        if (IsResolvingOwn(CardId.VorraneObjection) && usedObjectionFromHand) objectionTurns = 2;
        if (IsResolvingOwn(CardId.DeepseamShaft) && isShaftSummoning) hasShaftSummoned = true;
        if (link.IsActivateCode(SextonOnStrike)) sextonOnStrikeCount = 2;
    }

    private void NoteOwnMove(ClientCard card, CardLocation from, CardLocation to)
    {
        if (to == CardLocation.MonsterZone) summonThisTurn.Add(card);
        if (from == CardLocation.SpellZone && to != CardLocation.SpellZone) placedThisTurn.Remove(card);
        if (to != CardLocation.SpellZone) return;

        // A Cat that the Hound sets can be activated at once.
        if (IsResolvingOwn(CardId.XerunetStoneHound) && card.IsCode(CardId.XerunetStoneCat)) placedThisTurn.Remove(card);
        else placedThisTurn.Add(card);
    }

    private void ForgetMonster(ClientCard card)
    {
        summonThisTurn.Remove(card);
        bearsThatSetTrap.Remove(card);
        bearsThatDestroyed.Remove(card);
    }

    private void ForgetChain()
    {
        currentSummoningCount = 0;
        currentNegateCardList.Clear();
        isShaftSummoning = usedObjectionFromHand = false;
    }

    private bool IsResolvingOwn(int id) => Duel.GetCurrentSolvingChainInfo() is { ActivateController: 0 } link && link.ActivateId == id;
}
