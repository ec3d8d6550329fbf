using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and its hooks.
public sealed partial class HexworkExecutor
{
    private const int SetcodeHexwork = 296;
    private const int SetcodeDirgewright = 283;
    private const int Setcode286 = 286;

    private static readonly int[] ImportantHexworks = [HexworkForewoman, HexworkOldMistress];
    private static readonly int[] Seniors = [HexworkForewoman, HexworkOldMistress, HexworkInspector];
    private static readonly int[] SeniorsMistressFirst = [HexworkOldMistress, HexworkForewoman, HexworkInspector];
    private static readonly int[] Apprentices = [HexworkTinsmith, HexworkDarner, HexworkErrandGirl, HexworkCrockmender];
    private static readonly int[] SpellsBackToHand = [HexworkMorningBell, HexworkSituationVacant, HexworkUnpicking, HexworkRushOrder, HexworkOvertime];

    private static readonly int[] SpellsByWorth =
        [HexworkRagbag, HexworkMorningBell, HexworkSituationVacant, HexworkUnpicking, HexworkPatternBook, HexworkRushOrder, HexworkOvertime];

    private static readonly Dictionary<int, int> HexworkLevels = new()
    {
        [HexworkInspector] = 8, [HexworkOldMistress] = 7, [HexworkForewoman] = 7,
        [HexworkTinsmith] = 4, [HexworkDarner] = 3, [HexworkCrockmender] = 2, [HexworkErrandGirl] = 1,
    };

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [AFingerOnTheLips, HexworkTinsmith, StruckFromTheParishBook, LampBoyOnCall, CurtainsDrawnEarly, HexworkSituationVacant,
            DiggingTillSomethingMoves, HexworkRagbag, HexworkMorningBell, HexworkDarner]),
        (2, [MowingToMatchNextDoor, StormWithTwoMouths, LoosePageOfCharms, NotAnotherWord, HexworkErrandGirl, WeHaveOneOfThoseAtHome,
            HexworkForewoman, HexworkStandingOrder]),
        (1, [HexworkOvertime, HorseshoeOverTheDoor, WrenBehindTheChimney, HexworkPatternBook, HexworkOldMistress, MothAtTheWindow, SleepingPartner,
            HexworkPrenticePiece, HexworkUnpicking, HexworkCrockmender, HexworkRushOrder, HexworkInspector, BadPenny, SaltAlongTheSill]));

    // All for one turn, except currentNegatingIdList, which ends with the chain.
    private readonly List<int> negatedColumns = [];
    private readonly List<int> offeredApprentices = [];
    private readonly List<int> replacedApprentices = [];
    private readonly List<int> ActivatedCards = [];
    private bool oldMistressRaisedAttack;
    private bool summoned;
    private bool enemyUsedMothAtTheWindow;
    private bool enemyUsedSextonOnStrike;
    private bool HorseshoeOverTheDoorUsed;
    private bool SaltAlongTheSillUsed;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        HorseshoeOverTheDoorUsed = SaltAlongTheSillUsed = oldMistressRaisedAttack = summoned = enemyUsedMothAtTheWindow = enemyUsedSextonOnStrike =
            false;
        foreach (var list in new[] { negatedColumns, offeredApprentices, replacedApprentices, ActivatedCards, currentNegatingIdList }) list.Clear();
        base.OnNewTurn();
    }

    public override void OnChainEnd()
    {
        currentNegatingIdList.Clear();
        base.OnChainEnd();
    }

    /// <summary>Records the opponent's resolved effects. It does not call the base method, since this deck keeps its own records.</summary>
    public override void OnChainSolved(int chainIndex)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { ActivatePlayer: 1 } link) return;
        if (Duel.IsCurrentSolvingChainNegated())
        {
            NoteWardsSpent(link.RelatedCard);
            return;
        }
        enemyUsedMothAtTheWindow |= link.IsCode(MothAtTheWindow);
        enemyUsedSextonOnStrike |= link.IsCode(SextonOnStrike);
        if (link.IsCode(AFingerOnTheLips)) SpellZones.RecordEnemyColumn(Duel, link.RelatedCard, negatedColumns);
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!defender.IsMonsterHasPreventActivationEffectInBattle() && IsHexwork(attacker)) attacker.RealPower += PendingAttackGain;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        if (NamedCard.Get(cardId) is not { } card) return base.OnSelectPosition(cardId, positions);
        var defends = IsEnemyTurn && !Enemy.HasInMonstersZone(PallidrakeApex)
            ? cardId == HexworkOldMistress || IsBeaten(card.Attack + 1)
            : cardId == HexworkOldMistress && Util.IsTurn1OrMain2();
        return defends || cardId is WrenBehindTheChimney or MothAtTheWindow ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);
    }

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (hint == HintMsg.AddToHand && cards.All(card => IsHexworkSpell(card) && card.Location == CardLocation.Removed))
        {
            Logger.DebugWriteLine("** HexworkStandingOrder recycle.");
            return TakeFromEnd(cards, max);
        }
        if (hint == HintMsg.Confirm)
        {
            Logger.DebugWriteLine($"** min-max: {min} / {max}");
            LogNames(cards);
            return TakeFromEnd(cards, max);
        }
        if (hint == HintMsg.SpSummon && enemyUsedMothAtTheWindow && SeniorUnderMoth(cards) is { } senior) return [senior];
        return base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    private static List<ClientCard> TakeFromEnd(IList<ClientCard> cards, int count)
    {
        var chosen = cards.Reverse().Take(count).ToList();
        foreach (var card in chosen) Logger.DebugWriteLine("** Select " + card.Name);
        return chosen;
    }

    private static void LogNames(IEnumerable<ClientCard> cards)
    {
        foreach (var card in cards) Logger.DebugWriteLine(card.Name ?? "???");
    }

    /// <summary>Chooses a senior for a summon from the deck while the opponent draws for each special summon, so that the apprentices are skipped.</summary>
    private ClientCard? SeniorUnderMoth(IList<ClientCard> cards)
    {
        if (!cards.All(card => card is { Location: CardLocation.Deck, Controller: 0 } && IsHexwork(card))) return null;
        if (cards.DistinctBy(card => card.Data!.Level).Count() < 2) return null;
        Logger.DebugWriteLine("SS with MothAtTheWindow.");
        var needsMistress = GetProblematicCard() != null && !Bot.HasInMonstersZone(HexworkOldMistress)
            && !Util.IsAllEnemyBetterThanValue(GetOldMistressBonus(true, true, true) + Util.GetBestAttack(Bot), true);
        return (needsMistress ? SeniorsMistressFirst : Seniors).Select(id => cards.LastOrDefault(card => card.IsCode(id))).FirstOrDefault(card => card != null);
    }

    private void NoteWardsSpent(ClientCard negated)
    {
        if (SaltStops(negated))
        {
            Logger.DebugWriteLine("SaltAlongTheSill negate: " + negated.Name);
            SaltAlongTheSillUsed = true;
        }
        if (HorseshoeStops(negated))
        {
            Logger.DebugWriteLine("HorseshoeOverTheDoor negate: " + negated.Name);
            HorseshoeOverTheDoorUsed = true;
        }
    }
}
