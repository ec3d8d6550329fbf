using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and its hooks.
public sealed partial class EdgeauraExecutor
{
    private const int SetcodeQuellith = 158;
    private const int SetcodeGloamward = 219;
    private const int SetcodeDirgewright = 283;
    private const int SetcodeMorvast = 300;
    private const int SetcodeEdgeaura = 363;
    private const int SetcodeHarrowbill = 365;
    private const int hintReplaceDestroy = SystemText.ReplaceDestruction;

    // The Thaw's two effects, as they stand in activatedCardIdList.
    private const int ThawRemoval = QuellithThaw + 1;
    private const int ThawRevival = QuellithThaw + 2;

    private static readonly int[] normalCounterList = [WrenBehindTheChimney, DameOfTheGorseHunt, TackleDragon, ShepherdessOfHush, Card53262004];
    private static readonly int[] NeverNegated = [Card58699500];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [EdgeauraSteward, EdgeauraGrinder, EdgeauraWhetter, GirlWithTheOilstone, WrenBehindTheChimney, MothAtTheWindow, ShyListener,
            EdgeauraUnsheathing, AFingerOnTheLips]),
        (2, [MorvastNoonHaze, WellOfForgetting, StruckFromTheParishBook, EdgeauraSnapped]),
        (1, [StoneThatFellOnTheFair, MorvastHillFog, MorvastFirstBreath, EdgeauraGivenBack, WeHaveOneOfThoseAtHome]));

    // For one chain.
    private readonly List<ClientCard> currentNegateMonsterList = [];

    // For one turn.
    private readonly List<int> negatedColumns = [];
    private bool enemyUsedMothAtTheWindow;
    private bool enemyUsedWaspInTheJam;
    private bool summoned;
    private bool canOnlySummonWyrms;

    /// <summary>The level 10 monsters on offer, and then only the chosen one. Rebuilt each time the action table is asked.</summary>
    private List<int> level10Choice = [];

    /// <summary>The Dames on the field that have used their negation.</summary>
    private readonly List<ClientCard> usedDames = [];

    public override bool OnSelectHand() => true;

    /// <summary>Records the opponent's resolved effects. It does not call the base method, since this deck keeps its own records.</summary>
    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { ActivatePlayer: 1 } link || Duel.IsCurrentSolvingChainNegated()) return;
        enemyUsedMothAtTheWindow |= link.IsCode(MothAtTheWindow);
        enemyUsedWaspInTheJam |= link.IsCode(WaspInTheJam);
        if (link.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, link.RelatedCard, negatedColumns);
    }

    public override void OnChainEnd()
    {
        ForgetChain();
        usedDames.RemoveAll(card => card.IsFacedown() || card.Location != CardLocation.MonsterZone);
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        ForgetChain();
        enemyUsedMothAtTheWindow = enemyUsedWaspInTheJam = summoned = canOnlySummonWyrms = false;
        negatedColumns.Clear();
        base.OnNewTurn();
    }

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var mustShare = hint == HintMsg.Remove && Util.ChainContainPlayer(1) && Duel.GetCurrentSolvingChainCard()?.IsCode(FairSharesAtClosingTime) == true
            && IsBattlePhase && min == max && Bot.GetFieldCount() - Enemy.GetFieldCount() == min;
        if (!mustShare) return base.OnSelectCard(cards, min, max, hint, cancelable);
        Logger.DebugWriteLine("Banishing for Fair Shares at Closing Time.");
        var monsters = Bot.GetMonsters().FindAll(card => !card.HasType(CardType.Token));
        var order = monsters.Where(card => card.IsFacedown())
            .Union(WeakestFirst(monsters.Where(card => !IsSynchro(card))))
            .Union(ShuffleCardList(Bot.GetSpells()))
            .Union(WeakestFirst(monsters));
        return Util.CheckSelectCount(order.Where(cards.Contains), cards, min, min);
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        const int left = 0x20, right = 0x40;
        if (cardId != CalcurionProof || location != CardLocation.MonsterZone || (available & (left | right)) == 0)
            return base.OnSelectPlace(cardId, player, location, available);
        return (available & left) != 0 ? left : right;
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        if (NamedCard.Get(cardId) is not { } card) return base.OnSelectPosition(cardId, positions);
        if (cardId == DebtorWhoKeepsCount) return CardPosition.FaceUpAttack;
        var isSynchro = card.HasType(CardType.Synchro);
        if ((Util.IsTurn1OrMain2() || IsEnemyTurn) && (!isSynchro || card.Defense >= card.Attack)) return CardPosition.FaceUpDefence;
        if (IsEnemyTurn && Util.IsOneEnemyBetterThanValue(card.Attack, true)) return CardPosition.FaceUpDefence;
        if (IsOwnTurn && isSynchro) return CardPosition.FaceUpAttack;
        var isOutmatched = Util.IsAllEnemyBetterThanValue(Math.Max(Util.GetBestAttack(Bot), card.Attack), true);
        return isOutmatched ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);
    }

    protected override bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Place();

    private void ForgetChain()
    {
        currentNegateMonsterList.Clear();
        currentNegatingIdList.Clear();
    }

    /// <summary>Records that the monster with the opponent's last effect is about to be negated, so that it is not negated twice.</summary>
    private void NoteNegatedMonster()
    {
        if (Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone } last)
            currentNegateMonsterList.Add(last);
    }

    private void SelectSpellZone() => AI.SelectPlace(SpellZones.Choose(Duel, Card, true, negatedColumns));

    // The steps below agree when they have done their part, so that a condition reads "test && step && step".

    private bool Place()
    {
        SelectSpellZone();
        return true;
    }

    private bool PlaceUnlessSet() => Card.Location == CardLocation.SpellZone || Place();

    private bool InPosition(params CardPosition[] positions)
    {
        foreach (var position in positions) AI.SelectPosition(position);
        return true;
    }

    /// <summary>Pre-loads the codes. False if there are none.</summary>
    private bool Pick(params IEnumerable<int> codes)
    {
        int[] wanted = [.. codes];
        if (wanted.Length > 0) AI.SelectCard(wanted);
        return wanted.Length > 0;
    }

    private bool PickFirst(Func<int, bool> fits, params int[] codes) => Pick(codes.Where(fits).Take(1));

    private bool ThenPick(List<ClientCard> cards)
    {
        AI.SelectNextCard(cards);
        return true;
    }

    private bool ThenPick(int code)
    {
        AI.SelectNextCard(code);
        return true;
    }
}
