using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the Inkpot and the Sandglass.
public sealed partial class QuirlishExecutor
{
    private const int InkpotTargets = 3;

    private static readonly int[] FirstToReturn =
        [QuirlishTouchMove, QuirlishFairSwap, QuirlishTakeBack, QuirlishBoard, QuirlishBeetle, QuirlishCandleEnd, QuirlishOddDie, QuirlishLatchkey];

    /// <summary>Banishes cards of the bot that will come back, then cards from the opponent's graveyard.</summary>
    private bool QuirlishQueenInkpotEffectToBanish()
    {
        if (!IsUsableFrom(CardLocation.MonsterZone)) return false;
        var own = (IsOwnTurn ? BanishOnOwnTurn() : BanishOnEnemyTurn()).OfType<ClientCard>().Distinct().Take(InkpotTargets).ToList();
        return Choose([.. own, .. PickEnemyGraveThreats(InkpotTargets - own.Count)]);
    }

    private IEnumerable<ClientCard?> BanishOnOwnTurn()
    {
        var hasPawns = Bot.Graveyard.Count(card => card.IsCode(Pawns)) >= 2;
        if (hasPawns && !beetleReturned) yield return InGrave(QuirlishBeetle);
        if (!summonedLandlord)
        {
            int[] pawns = hasPawns ? [QuirlishOddDie, QuirlishLatchkey, QuirlishCandleEnd] : [];
            foreach (var card in AbleToReturn([QuirlishQueenEggcup, QuirlishQueenSandglass, .. pawns]).Take(5 - CountMainMonsters())) yield return card;
        }
        if (hasPawns) yield return Bot.Graveyard.Find(card => card.IsCode(QuirlishCandleEnd, QuirlishLatchkey));
    }

    private IEnumerable<ClientCard?> BanishOnEnemyTurn()
    {
        var zones = 5 - CountMainMonsters();
        if (zones > 0 && !Bot.HasInSpellZone(QuirlishFairSwap) && !oddDieReturned && InGrave(QuirlishOddDie) is { } die)
        {
            zones--;
            yield return die;
        }
        if (!HoldsBeetle() && !beetleReturned) yield return InGrave(QuirlishBeetle);
        foreach (var queen in AbleToReturn([QuirlishQueenEggcup, QuirlishQueenSandglass]).Take(zones)) yield return queen;
    }

    private IEnumerable<ClientCard> AbleToReturn(int[] codes) => codes.Where(WouldReturn).Select(code => InGrave(code)).OfType<ClientCard>();

    private IEnumerable<ClientCard> PickEnemyGraveThreats(int need) => GetDangerousCardsInEnemyGrave().Union(Enumerable.Reverse(Enemy.Graveyard)).Take(need);

    private bool QuirlishQueenInkpotEffectToReturn() => ReturnQueen(ref inkpotReturned);

    private bool QuirlishQueenSandglassEffectToReturn() => ReturnQueen(ref sandglassReturned);

    private bool ReturnQueen(ref bool spent)
    {
        if (!QueenCanReturn) return false;
        AI.SelectYesNo(true);
        return spent = true;
    }

    /// <summary>Always sets a trap; <see cref="OnSelectCard"/> picks it.</summary>
    private bool QuirlishQueenInkpotEffectToSetTrap()
    {
        if (!IsUsableFrom(CardLocation.MonsterZone) || !IsEffect(1)) return false;
        SelectSafeSpellZone();
        return true;
    }

    private List<ClientCard> GetBanishedQuirlish() => Bot.Banished.FindAll(card => card.IsFaceup() && IsQuirlish(card));

    private static ClientCard? PickBanishedForSandglass(List<ClientCard> candidates) =>
        FirstOf(candidates, FirstToReturn) ?? candidates.Find(card => !card.IsCode(QuirlishQueenInkpot, QuirlishQueenEggcup));

    /// <summary>Banishes any card in the bot's own turn. In the opponent's, only a threat, or any card soon after the opponent has acted.</summary>
    private bool QuirlishQueenSandglassEffectToBanish()
    {
        if (!IsUsableFrom(CardLocation.MonsterZone) || !IsEffect(0) || WouldBeNegated()) return false;
        RefreshNoChainWindows();
        if (PickBanishedForSandglass(GetBanishedQuirlish()) is not { } banished) return false;
        var targets = GetProblematicEnemyCardList(CardType.Monster | CardType.Spell | CardType.Trap);
        if (targets.Count == 0)
        {
            if ((IsEnemyTurn && !IsPreferredRemovalTiming()) || GetBestEnemyCard() is not { } best) return false;
            targets.Add(best);
        }
        AI.SelectCard(banished);
        AI.SelectNextCard(targets);
        ConsumePreferredWindow();
        return NotAgainstOwnEffect();
    }

    public override bool OnSelectYesNo(int desc) =>
        desc == AIUtil.GetStringId(QuirlishQueenInkpot, 0) ? Bot.Graveyard.Count + Enemy.Graveyard.Count > 0 : base.OnSelectYesNo(desc);

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var choice = Duel.GetCurrentSolvingChainCard()?.Id switch
        {
            QuirlishQueenEggcup => CardQueries.FirstOffered(cards, (QuirlishBoard, ShouldSearchBoard), (QuirlishTouchMove, () => true)),
            QuirlishQueenInkpot when hint == HintMsg.Set => PickTrapForInkpot(cards),
            _ => null,
        };
        return choice != null ? [choice] : base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    private ClientCard? PickTrapForInkpot(IList<ClientCard> cards)
    {
        var trap = cards.Where(card => card.Id == QuirlishTakeBack).MinBy(card => card.Location != CardLocation.Deck)
            ?? cards.FirstOrDefault(card => card.Id == QuirlishFairSwap);
        if (trap != null) NoteTrapSet(trap.Id);
        return trap;
    }
}
