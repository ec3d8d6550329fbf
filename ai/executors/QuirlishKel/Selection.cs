using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;
using Rule = System.Func<Auton.Game.ClientCard, bool>;

namespace Auton.Game.AI.Decks;

// Card prompts. Each asking card has a list of rules; the first one that matches an offered card picks all that it matches.
public sealed partial class QuirlishKelExecutor
{
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (AI.HaveSelectedCards()) return null;
        var asking = (Duel.GetCurrentSolvingChainCard() ?? Card)?.Id ?? 0;
        if (asking == QuirlishQueenInkpot && hint == HintMsg.Remove) return SelectForInkpot(cards, min, max);
        if (asking == LandlordCallingTime && hint == HintMsg.SpSummon) (min, cancelable) = (max, false);

        var picked = RulesOf(asking, hint, cards).Select(rule => cards.Where(rule).ToList()).FirstOrDefault(matches => matches.Count > 0)
            ?? (LastResortOf(asking, hint) is { } lastResort ? cards.Where(lastResort).ToList() : null);
        if (picked == null) return base.OnSelectCard(cards, min, max, hint, cancelable);
        return Util.CheckSelectCount(picked, cards, asking == LandlordCallingTime ? max : min, max);
    }

    private static Rule Is(int code, bool applies = true) => card => applies && card.IsCode(code);
    private static bool IsEnemyCard(ClientCard card) => card.Controller == 1;
    private static bool IsInGrave(ClientCard card) => card.Location == CardLocation.Grave;
    private static bool IsInDeck(ClientCard card) => card.Location == CardLocation.Deck;

    private IEnumerable<Rule> Unused(params int[] codes) => codes.Select(code => Is(code, IsFree(code)));
    private IEnumerable<Rule> Returning(params int[] codes) => codes.Select(code => Is(code, IsBanishFree(code)));

    private IEnumerable<Rule> RulesOf(int asking, int hint, IList<ClientCard> cards) => (asking, hint) switch
    {
        (OnlookerWhoKnowsBetter, _) => [IsQuirlish],
        (BettorByTheFender or BellForThePotboy or HandDownTheCushions, _) => SmallLinkRules(hint),
        (MagistrateOfSmallHours, _) => [card => IsEnemyCard(card) && Count.CheckActivateOppo(card.Id)],
        (UmpireFromOverTheHill, _) => [Is(MagistrateOfSmallHours, IsEnemyTurn && HasFaceupEnemyTarget), Is(RulebookWithPagesMissing)],
        (LandlordCallingTime, HintMsg.Release) => [card => card.LinkCount < 4],
        (LandlordCallingTime, HintMsg.SpSummon) => [card => !card.IsCode(QuirlishQueenInkpot)],
        (PotboyKeepingScore, HintMsg.Discard) => PotboyDiscardRules(cards),
        (PotboyKeepingScore, HintMsg.AddToHand) => PotboySearchRules(),

        (QuirlishLatchkey, _) => PawnsToCall(QuirlishOddDie, QuirlishCandleEnd, QuirlishBeetle),
        (QuirlishOddDie, _) => Unused(QuirlishSparePiece, QuirlishTakeBack, QuirlishFairSwap),
        (QuirlishCandleEnd, _) => CandleEndRules(),
        (QuirlishBeetle, HintMsg.Remove) => BeetleBanishRules(),
        (QuirlishBeetle, HintMsg.AddToHand) => [.. Unused(QuirlishBeetle), card => !IsLink(card) && IsFree(card), card => !IsLink(card)],
        (QuirlishQueenEggcup, HintMsg.Remove) => EggcupBanishRules(),
        (QuirlishQueenEggcup, HintMsg.AddToHand) => [Is(QuirlishTouchMove, CanBanishTouchMove())],
        (QuirlishQueenInkpot, HintMsg.Set) => [Is(QuirlishTakeBack)],
        (QuirlishQueenSandglass, HintMsg.Remove) => [IsEnemyCard],

        (PutByInTheTeaCaddy, _) => PawnsToCall([.. FieldPawns, QuirlishBeetle]),
        (QuirlishBoard, _) => BoardRules(cards),
        (QuirlishTakeBack, HintMsg.Remove) => [IsBanishFree],
        (QuirlishTakeBack, HintMsg.SpSummon) =>
            [card => IsInGrave(card) && card.IsCode(QuirlishQueenInkpot), card => IsInGrave(card) && IsLink(card) && !IsBanishFree(card)],
        (QuirlishSparePiece, HintMsg.Remove) => TrapCostRules(cards),
        (QuirlishSparePiece, HintMsg.SpSummon) =>
            [.. IsBanishWindowOpen ? Returning(QuirlishLatchkey, QuirlishOddDie, QuirlishBeetle).Append(WouldReturn) : [], .. Unused(FieldPawns)],
        (QuirlishFairSwap, HintMsg.Remove) => [IsEnemyCard, .. TrapCostRules(cards)],
        (QuirlishFairSwap, HintMsg.AddToHand) =>
            [Is(QuirlishBeetle, IsEnemyTurn && IsFree(QuirlishBeetle) && IsBeetleUseful(CardLocation.Hand)), .. Unused(FieldPawns)],
        (QuirlishTouchMove, HintMsg.Disable) => [card => card == Util.GetLastChainCard()],
        (QuirlishTouchMove, HintMsg.AddToHand) => [Is(QuirlishTakeBack)],
        (QuirlishTouchMove, HintMsg.Remove) => TouchMoveBanishRules(cards),
        _ => [],
    };

    /// <summary>The rule that applies if no other matches, even if it picks nothing itself; null for the default.</summary>
    private Rule? LastResortOf(int asking, int hint) => (asking, hint) switch
    {
        (MagistrateOfSmallHours, _) => IsEnemyCard,
        (UmpireFromOverTheHill or QuirlishBoard, _) => IsInDeck,
        (QuirlishQueenEggcup, HintMsg.AddToHand) => Is(IsBanishWindowOpen ? QuirlishTouchMove : QuirlishBoard),
        _ => null,
    };

    private Rule[] SmallLinkRules(int hint) => hint switch
    {
        HintMsg.Target => [Is(BettorByTheFender)],
        HintMsg.SpSummon => [IsQuirlish],
        HintMsg.Remove => [card => IsInGrave(card) && WouldReturn(card) && IsFree(card), IsInGrave],
        _ => [],
    };

    /// <summary>True if a pawn in the hand can still be Normal Summoned, so that no other card need summon it.</summary>
    private bool WaitsInHand(int pawn) => pawn != QuirlishBeetle && Count.CheckSummon() && Bot.HasInHand(pawn);

    private bool IsWorthBanishing(int pawn) => IsBanishFree(pawn) && IsWorthUsing(pawn);

    private IEnumerable<Rule> PawnsToCall(params int[] pawns) => pawns.Select(pawn => Is(pawn, !WaitsInHand(pawn) && IsWorthBanishing(pawn)));

    private IEnumerable<Rule> BoardRules(IList<ClientCard> cards)
    {
        return
        [
            Call(QuirlishLatchkey, IsWorthBanishing(QuirlishLatchkey)),
            Call(QuirlishOddDie, IsWorthBanishing(QuirlishOddDie)),
            Call(QuirlishBeetle, IsWorthBanishing(QuirlishBeetle) && IsFree(QuirlishBeetle)),
            Call(QuirlishCandleEnd, IsBanishFree(QuirlishCandleEnd)),
        ];

        // The deck must offer a copy. For the Beetle, or after the Normal Summon, any copy is then taken.
        Rule Call(int pawn, bool isWanted) => card =>
            card.Id == pawn && isWanted && !WaitsInHand(pawn) && cards.Any(copy => copy.Id == pawn && IsInDeck(copy))
            && (IsInDeck(card) || pawn == QuirlishBeetle || !Count.CheckSummon());
    }

    private IEnumerable<Rule> CandleEndRules()
    {
        if (IsBanishWindowOpen)
        {
            yield return Is(QuirlishBeetle, !Bot.Graveyard.Exists(IsQuirlish) && !Bot.Hand.GetMonsters().Exists(WouldReturn));
            yield return card => card.IsMonster() && IsBeetleFuel(card) && IsFree(card);
            yield return card => card.IsMonster() && IsBeetleFuel(card);
            yield return card => card.IsMonster() && WouldReturn(card);
        }
        yield return Is(QuirlishTouchMove, IsBanishFree(QuirlishTouchMove) && IsTouchMoveUseful(CardLocation.Grave));
        yield return IsBanishFree;
    }

    private bool IsBeetleFuel(ClientCard card) => WouldReturn(card) && !card.IsCode(QuirlishBeetle);

    private IEnumerable<Rule> BeetleBanishRules()
    {
        if (IsEnemyTurn && MainZoneCount > 3)
        {
            yield return card => IsInGrave(card) && card.IsSpell();
            yield return card => IsInGrave(card) && !IsLink(card);
        }
        else if (IsEnemyTurn)
        {
            yield return card => IsInGrave(card) && IsLink(card) && IsBanishFree(card);
        }
        yield return card => IsInGrave(card) && !card.IsTrap() && IsBanishFree(card);
        yield return card => IsInGrave(card) && !card.IsTrap();
        yield return card => !card.IsTrap() && IsBanishFree(card);
    }

    private IEnumerable<Rule> PotboyDiscardRules(IList<ClientCard> cards)
    {
        if (Bot.HasInHand(QuirlishBeetle) && !Bot.Graveyard.Exists(IsQuirlish))
        {
            yield return card => IsBeetleFuel(card) && IsFree(card);
            yield return IsBeetleFuel;
            yield return card => IsQuirlish(card) && !card.IsCode(QuirlishBeetle);
            yield return Is(QuirlishBeetle, cards.GetCardCount(QuirlishBeetle) >= 2);
        }
        yield return card => IsUseless(card.Id, CardLocation.Hand);
        yield return card => !card.IsMonster();
        yield return card => !IsCyberse(card);
    }

    private Rule[] PotboySearchRules()
    {
        Rule[] pawns = Bot.HasInHand(QuirlishBeetle) ? [card => IsBeetleFuel(card) && IsFree(card), IsBeetleFuel] : [Is(QuirlishBeetle)];
        return [Is(OnlookerWhoKnowsBetter, Bot.Hand.Count > 0 && OnlookerWillHaveTarget()), .. pawns, IsQuirlish];
    }

    private bool OnlookerWillHaveTarget() =>
        Bot.Graveyard.Exists(IsCyberse)
        || (Bot.HasInExtra(CatUnderTheSettle) && Monsters.Exists(card => IsCyberse(card) && card.Level <= 4) && IsFree(SextonOnStrike))
        || (Bot.HasInExtra(BettorByTheFender) && IsBanishWindowOpen && DistinctLowMonsters.Count >= 2);

    private IEnumerable<Rule> EggcupBanishRules() =>
    [
        .. IsBanishWindowOpen ? Returning(QuirlishCandleEnd).Append(WouldReturn) : [],
        .. FieldPawns.Prepend(QuirlishBeetle).Select(pawn => Is(pawn, IsWorthBanishing(pawn))),
    ];

    /// <summary>True if the Candle-End or the Beetle can banish Touch-Move from the hand, and its search is useful.</summary>
    private bool CanBanishTouchMove()
    {
        if (!IsTouchMoveUseful(CardLocation.Removed) || !IsFree(QuirlishTouchMove)) return false;
        if (!Bot.Graveyard.Concat(Bot.GetSpells()).Concat(Bot.Hand).Any(card => card.IsTrap())) return false;
        return ((WaitsInHand(QuirlishCandleEnd) || Controls(QuirlishCandleEnd)) && IsFree(QuirlishCandleEnd)) || HoldsUnused(QuirlishBeetle);
    }

    private Rule[] TrapCostRules(IList<ClientCard> cards) =>
    [
        card => IsLink(card) && IsBanishFree(card) && cards.Any(queen => IsLink(queen) && WouldReturn(queen)),
        card => IsBanishFree(card) && cards.Any(WouldReturn),
    ];

    private Rule[] TouchMoveBanishRules(IList<ClientCard> cards)
    {
        if (!cards.All(IsInGrave)) return [.. Returning(QuirlishQueenEggcup), card => IsLink(card) && WouldReturn(card), WouldReturn];
        var hasSeenTakeBack = Bot.HasInHandOrInSpellZoneOrInGraveyard(QuirlishTakeBack) || Bot.HasInBanished(QuirlishTakeBack);
        return [card => card.IsTrap() && !hasSeenTakeBack];
    }

    /// <summary>Picks the bot's cards that come back, the opponent's cards, then spent ones. Others are taken only if too few of these are on offer.</summary>
    private IList<ClientCard>? SelectForInkpot(IList<ClientCard> cards, int min, int max)
    {
        var canReturn = MainZoneCount < 5 && IsFree(LandlordCallingTime);
        bool Returns(ClientCard card) => canReturn && !IsEnemyCard(card) && WouldReturn(card);
        Rule[] groups =
        [
            card => Returns(card) && IsLink(card),
            card => Returns(card) && IsEnemyTurn && card.IsCode(QuirlishOddDie),
            card => Returns(card) && card.IsMonster(),
            card => Returns(card) && card.IsSpell(),
            IsEnemyCard,
            card => IsUseless(card.Id, CardLocation.Grave),
            card => !IsQuirlish(card) && !card.IsTrap(),
            card => !IsQuirlish(card) && card.IsTrap(),
        ];
        var picked = groups.SelectMany(cards.Where).Distinct().Take(max).ToList();
        var count = Math.Max(min, picked.Count);
        return Util.CheckSelectCount(picked, cards, count, count);
    }
}
