using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Whether there is material for a fusion monster, and which of it goes first.
public sealed partial class WeepwaterExecutor
{
    /// <summary>The fusion monsters: the Mere, In Full Spate, the Widower, the Sundew and the Turnstile.</summary>
    [Flags]
    private enum Flag { BrimmingMere = 1, InFullSpate = 2, WidowerOfTheWeir = 4, Sundew = 8, Turnstile = 16, All = 31 }

    private List<ClientCard> MaterialPool() => [.. FaceupMonsters, .. GetZoneCards(CardLocation.Hand | CardLocation.Grave, Bot)];

    private bool HasMaterialFor(Flag flag) => ShouldSummonFusion(withFuser: false, all: false, flag);

    /// <summary>
    /// True if the material for one of these monsters is there. <paramref name="withFuser"/> counts one more Aqua monster of the set, which is about to reach
    /// the graveyard; only <paramref name="all"/> considers the Turnstile.
    /// </summary>
    private bool ShouldSummonFusion(bool withFuser, bool all = false, Flag flag = Flag.All)
    {
        var pool = MaterialPool();
        var spare = pool.FindAll(card => !(card is { Id: InFullSpate, Location: CardLocation.MonsterZone } && !card.IsDisabled()));
        var extra = withFuser ? 1 : 0;
        return (Asks(Flag.BrimmingMere, BrimmingMere) && CanMakeMere(spare, extra))
            || (Asks(Flag.InFullSpate, InFullSpate) && HasPartner(pool, BrimmingMere, IsWeepwaterMonster))
            || (Asks(Flag.WidowerOfTheWeir, WidowerOfTheWeir) && HasPartner(spare, ChiefMourner, IsAqua))
            || (Asks(Flag.Sundew, Sundew)
                && spare.Exists(card => card.HasType(CardType.Fusion) && (MainZoneCount < 5 || card.Location == CardLocation.MonsterZone)))
            || (all && Asks(Flag.Turnstile, Turnstile) && pool.Exists(card => card.HasSetcode(GloamrigSet))
                && (withFuser || pool.Exists(card => Fusers.Contains(card.Id) && card.HasAttribute(CardAttribute.Dark))));

        bool Asks(Flag bit, int monster) => flag.HasFlag(bit) && Bot.HasInExtra(monster);

        bool HasPartner(List<ClientCard> cards, int code, Func<ClientCard, bool> fits) =>
            cards.Find(card => card.Id == code) is { } named && (withFuser || cards.Exists(card => card != named && fits(card)));
    }

    /// <summary>True if there are a monster of the set and an Aqua monster, which are two different cards.</summary>
    private static bool CanMakeMere(List<ClientCard> cards, int extra) =>
        cards.Count(IsWeepwaterMonster) + extra > 0 && cards.Count(IsAqua) + extra > 0 && cards.Count(IsWeepwaterOrAqua) + extra >= 2;

    /// <summary>Lists the candidates in the order in which they are given up, after the unused fusers that are not among them.</summary>
    private List<ClientCard> GetDefaultMaterial(IList<ClientCard> cards)
    {
        var first = unusedFusers.FindAll(card => !cards.Contains(card));
        var late = Duel.CurrentChain.Where(card => Fusers.Contains(card.Id) && cards.Contains(card)).DistinctBy(card => card.Id).ToList();
        List<ClientCard> makesRoom = [], grave = [], hand = [], others = [], fusions = [];
        foreach (var card in cards.Except(late).ToList())
        {
            var isOnField = card.Location == CardLocation.MonsterZone;
            if (card.Id == Turnstile && IsFaceupMonster(card) && !card.IsDisabled()) first.Add(card);
            else if (isOnField && card.Id != InFullSpate && makesRoom.Count == 0 && MainZoneCount >= 5) makesRoom.Add(card);
            else if (card.Location == CardLocation.Grave) (WaitsForOwnEffect(card, late) ? late : grave).Add(card);
            else if (card is { Location: CardLocation.Hand, Id: ChiefMourner }) hand.Insert(0, card);
            else if (card.Location == CardLocation.Hand) (card.Id == SuddenShower && IsEnemyTurn && !showerMilled ? late : hand).Add(card);
            else if (isOnField && IsMere(card) && card.IsDisabled()) late.Add(card);
            else if (isOnField && IsMere(card)) fusions.Insert(0, card);
            else if (isOnField && (card.Id is WidowerOfTheWeir or Sundew or InFullSpate || (card.Id == Turnstile && IsEnemyTurn))) fusions.Add(card);
            else others.Add(card);
        }
        return [.. first, .. makesRoom, .. grave, .. hand, .. others, .. late, .. fusions];
    }

    /// <summary>True for a graveyard card that may still use its effect, unless another copy is already kept for that.</summary>
    private bool WaitsForOwnEffect(ClientCard card, List<ClientCard> kept)
    {
        if (card == cardSentForItself) return true;
        if (HasInList(kept, card.Id)) return false;
        var offered = chainableCards.FindAll(other => other.Id == card.Id);
        return (Fusers.Contains(card.Id) && !HasFused(card.Id) && offered.Count > 0)
            || (offered is [var only] && only == card && HasInList(Duel.CurrentChain, card.Id));
    }

    /// <summary>Selects fusion material. Each prompt uses up one entry of the highest slot that has any.</summary>
    public override IList<ClientCard>? OnSelectFusionMaterial(IList<ClientCard> cards, int min, int max)
    {
        if (AI.HaveSelectedCards()) return null;
        for (var slot = Slots - 1; slot >= 0; slot--)
        {
            var prefersMourner = UseUp(slot, freeFusers, freeFirstMaterials, freeSecondMaterials) || UseUp(slot, plannedFusers);
            if (!prefersMourner && !UseUp(slot, firstMaterials, secondMaterials)) continue;
            var mourners = cards.Where(card => prefersMourner && card.Id == ChiefMourner && card.Location != CardLocation.MonsterZone).ToList();
            var choice = mourners.Count > 0 ? mourners : GetDefaultMaterial(WeakestFirst(cards)).Where(cards.Contains);
            return Util.CheckSelectCount(choice, cards, min, max);
        }
        return base.OnSelectFusionMaterial(cards, min, max);
    }

    /// <summary>Clears the slot in the first of these lists in which it is set. False if it is set in none.</summary>
    private static bool UseUp<T>(int slot, params T?[][] lists)
    {
        var list = lists.FirstOrDefault(entries => !Equals(entries[slot], default(T)));
        if (list != null) list[slot] = default;
        return list != null;
    }

    private static bool IsAqua(ClientCard card) => card.HasRace(CardRace.Aqua);

    private static bool IsWeepwaterOrAqua(ClientCard card) => IsAqua(card) || IsWeepwaterMonster(card);

    private static bool IsGloamrig(ClientCard card) => card.IsMonster() && card.HasSetcode(GloamrigSet);

    private static bool IsMere(ClientCard card) => card.Id == BrimmingMere;

    private static bool IsSpareFusion(ClientCard card) => card.HasType(CardType.Fusion) && (card.Id != InFullSpate || card.IsDisabled());
}
