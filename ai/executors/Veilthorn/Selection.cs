using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Answers to card prompts, by their hint.
public sealed partial class VeilthornExecutor
{
    private static readonly int[] WorthBanishing =
    [
        KiteLoftOnTheWing, VoltwyrmThunderhead, 63288573, 70369116, 83152482, 72329844, 24094258, 86066372, 74997493, 85289965, CrossroadsConstable,
        11738489, 98127546, 50588353, ThistleGoneToSeed, BadgerSleepingItOff, TackleDragon,
    ];

    private static readonly int[] PawnOrder =
    [
        BadgerSleepingItOff, TackleDragon, LionOnTheWeathervane, RummagerInTheCartShed, CourierBetweenTwoFields, KiteLoftOnTheWing, CrossroadsConstable,
        VoltwyrmThunderhead,
    ];

    /// <summary>Returns the second copy of each card that occurs more than once.</summary>
    private static List<ClientCard> GetSecondCopies(IList<ClientCard> cards) =>
        [.. cards.Where((card, index) => cards.Take(index).Count(earlier => earlier.Id == card.Id) == 1)];

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var count = min == max ? min : 0;
        switch (hint)
        {
            case HintMsg.Remove when count == 1 && Offers(CardLocation.Extra):
                return [cards[Program.Rand.Next(cards.Count)]];
            case HintMsg.Remove when count is 1 or 3 && Offers(CardLocation.Grave, controller: 1):
                if (!isStriking) return Util.CheckSelectCount(FromEnemyGrave(cards), cards, min, max);
                isStriking = false;
                return null;
            case HintMsg.Remove when count == 3 && Offers(CardLocation.Extra, controller: 0):
                return Answer(ToPawn(cards));
            case HintMsg.Remove when count == 1 && Offers(CardLocation.Grave | CardLocation.Hand, controller: 0):
                if (summonCosts.Count > 0) return Util.CheckSelectCount(summonCosts.Where(cards.Contains), cards, min, max);
                return Answer([.. cards.Where(card => card.Location == CardLocation.Grave)]);
            case HintMsg.XyzMaterial when count == 1 && Offers(CardLocation.Removed):
                return Answer(ToAttach(cards));
            case HintMsg.Release when Offers(CardLocation.MonsterZone):
                return Answer(ToTribute(cards));
            case HintMsg.Destroy when count == 1 && Offers(CardLocation.MonsterZone | CardLocation.SpellZone, controller: 1):
                var best = Util.GetBestEnemyCard();
                return Answer(best != null && cards.Contains(best) ? [best] : StrongestFirst(cards.Where(card => card.Controller == 1)));
        }
        if (!isMistSearching) return base.OnSelectCard(cards, min, max, hint, cancelable);
        isMistSearching = false;
        return Answer(CardsIdToClientCards(WantedByMist(), cards, true));

        bool Offers(CardLocation places, int? controller = null) =>
            cards.Any(card => (card.Location & places) != 0 && (controller == null || card.Controller == controller));

        IList<ClientCard>? Answer(List<ClientCard> chosen) => chosen.Count == 0 ? null : Util.CheckSelectCount(chosen, cards, min, max);
    }

    private static List<ClientCard> FromEnemyGrave(IList<ClientCard> cards) =>
        cards.Where(card => card.IsCode(WorthBanishing)).ToList() is { Count: > 0 } preferred ? preferred : StrongestFirst(GetSecondCopies(cards));

    private List<ClientCard> ToPawn(IList<ClientCard> cards)
    {
        var (spare, listed) = (GetSecondCopies(cards), CardsIdToClientCards(PawnOrder, cards, true));
        return banishOrder switch
        {
            0 => [.. spare, .. listed],
            1 => spare.Count > 2 ? spare : [.. listed, .. spare],
            _ => listed,
        };
    }

    /// <summary>Lists the cards to attach. Of the bot's cards, only those that have an effect when they are banished again.</summary>
    private static List<ClientCard> ToAttach(IList<ClientCard> cards) =>
    [
        .. StrongestFirst(cards.Where(card => card.Controller == 1 && card.IsFaceup())),
        .. CardsIdToClientCards([VeilthornHeadCount, VeilthornMuster], [.. cards.Where(card => card.Controller == 0)], false),
        .. cards.Where(card => card.Controller == 1 && !card.IsFaceup()),
    ];

    private static bool IsExpendable(ClientCard card) => card.IsFaceup() && (!card.IsExtraCard() || card.IsCode(CartThatCallsOnQuarterDay));

    /// <summary>Lists the monsters to tribute: tokens first, unless they are needed as material for the tuner.</summary>
    private List<ClientCard> ToTribute(IList<ClientCard> cards)
    {
        var tokens = cards.Where(card => IsExpendable(card) && card.Id is PaperKiteToken or ThistledownToken).ToList();
        var others = cards.Where(IsExpendable).Except(tokens);
        return canSummonTuner ? [.. others, .. CardsIdToClientCards([ThistledownToken, PaperKiteToken], tokens, false)] : [.. tokens, .. others];
    }

    private List<int> WantedByMist()
    {
        List<int> ids = [VeilthornOutrider, VeilthornWolfhound, VeilthornGatepost, VeilthornEelWife];
        ids.RemoveAll(id => !IsWantedFromDeck(id));
        var boyIsSpent = usedBoyInHand && usedBoyOnField;
        if (!Bot.HasInHand(VeilthornBoyOnStilts) && !boyIsSpent && IsInDeck(VeilthornBoyOnStilts)) ids.Add(VeilthornBoyOnStilts);
        return ids;
    }

    /// <summary>Pre-loads a target worth the effect. With <paramref name="isXyz"/> twice, since the detach prompt takes the first answer.</summary>
    private bool SelectEnemyCard(bool faceUp, bool isXyz)
    {
        var targets = EnemyCardsWorthRemoving(faceUp);
        if (targets.Count == 0) return false;
        AI.SelectCard(targets);
        if (isXyz) AI.SelectNextCard(targets);
        return true;
    }

    private List<ClientCard> EnemyCardsWorthRemoving(bool faceUp)
    {
        if (Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone or CardLocation.SpellZone } last && last.IsFaceup()
            && last.HasType(CardType.Monster | CardType.Continuous | CardType.Equip | CardType.Field) && !last.IsShouldNotBeTarget()) return [last];
        var targets = GetEnemyOnFields().FindAll(card => !card.IsShouldNotBeTarget() && (!faceUp || card.IsFaceup()));
        if (targets.TrueForAll(card => card.HasType(CardType.Token))) return [];
        if (GetEnemyOnFields().GetDangerousMonster(true) is { } dangerous) return [dangerous];
        return Duel.Phase < DuelPhase.BattleStart && Util.GetBestAttack(Enemy) < Util.GetBestAttack(Bot) ? [] : StrongestFirst(targets);
    }
}
