using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// How many Level 4 monsters can still come, and which cards can be spared as a cost.
public sealed partial class EmbercrestExecutor
{
    /// <summary>Codes of the monsters that the opponent puts on the bot's field to hinder it.</summary>
    private static readonly int[] CardsForKindlerToClear = [80978111, 87170768];

    private static readonly int[] UnimportantCards = [ToadCountingRisers, CricketCountingCallers, OwletCountingVisitors, SignalFromTheNextHill];

    private static readonly int[] LastResortCosts =
        [WeHaveOneOfThoseAtHome, StruckFromTheParishBook, AFingerOnTheLips, WillOTheDitch, WaspInTheJam, WrenBehindTheChimney, MothAtTheWindow];

    private static readonly int[] HandTraps = [MothAtTheWindow, WrenBehindTheChimney, ShyListener, WillOTheDitch, WaspInTheJam];

    private IEnumerable<ClientCard> FieldAndGrave => FaceupMonsters.Concat(Bot.Graveyard);

    /// <summary>The cards that Rekindling can summon, banished ones first.</summary>
    private List<ClientCard> Fallen => [.. Bot.Banished.Where(card => card.IsFaceup()), .. Bot.Graveyard];

    private bool CanSummonItself(int id) => Bot.HasInHand(id) && !SummonedItself(id);

    private int GetLevel4CountOnField() => GetLevel4OnField().Count;

    private List<ClientCard> GetLevel4OnField() =>
        LowestPowerFirst(FaceupMonsters.Where(card => card.Level == 4 && !card.HasType(CardType.Xyz | CardType.Link)));

    /// <summary>True if another level 4 monster can be summoned this turn.</summary>
    private bool CanContinueSummoning(bool skipWarden = false)
    {
        if (summonCount > 0 && Bot.HasInHand(Kindler) && IsUsable(Kindler)) return true;
        if (CanSummonItself(TinderGirl) && IsUsable(TinderGirl) && FieldAndGrave.Any(IsEmbercrest)) return true;
        if (CanSummonItself(Lookout) && IsUsable(Lookout) && !WouldBeBanished()) return true;
        return !skipWarden && Bot.HasInExtra(Warden) && CanWardenSearch()
            && summonCount > 0 && Bot.Hand.Exists(card => card.Level == 4) && GetLevel4CountOnField() == 1;
    }

    private bool CanWardenSearch() =>
        !Used(WardenSearches) && !DefaultCheckWhetherCardIdIsNegated(Warden) && !WouldBeNegated(CardType.Monster) && !WaspInTheJamSolved;

    private int GetLevel4FinalCountOnField(bool checkSupport) => GetLevel4FinalCountOnField(checkSupport, out _);

    /// <summary>The number of level 4 monsters possible this turn. Without <paramref name="checkSupport"/>, only those worth summoning now.</summary>
    private int GetLevel4FinalCountOnField(bool checkSupport, out bool hasAshRaker)
    {
        var count = GetLevel4CountOnField();
        var keepsGrave = !WouldBeBanished();
        var isAllLevel4 = FaceupMonsters.TrueForAll(card => card.Level == 4 && !card.HasType(CardType.Link));
        if (CanSummonItself(Lookout) && keepsGrave && (checkSupport || (!Used(Lookout) && isAllLevel4))) count++;
        if (CanSummonItself(TinderGirl) && FieldAndGrave.Any(IsEmbercrest) && (checkSupport || !Used(TinderGirl))) count++;

        var rakerComes = CanSummonItself(AshRaker) && FieldAndGrave.Any(IsXyz);
        if (rakerComes) count++;
        var revivable = checkSupport && Bot.HasInHand(Rekindling) && !WouldBeNegated(CardType.Spell) ? Fallen.FindAll(IsKeeper) : [];
        if (revivable.Count > 0) count++;

        hasAshRaker = (rakerComes || HasActive(AshRaker) || revivable.ContainsCardWithId(AshRaker))
            && keepsGrave && IsUsable(AshRaker) && Bot.Graveyard.Exists(card => IsKeeper(card) && !card.IsCode(AshRaker));
        if (hasAshRaker && (checkSupport || GetCostFromHandAndField(null, false).Count > 0)) count++;
        if (!checkSupport) return count;

        var hasNormalSummon = summonCount > 0 && Bot.Hand.Exists(card => card.Level == 4 && !card.IsCode(Lookout, TinderGirl, AshRaker));
        if (hasNormalSummon) count++;
        return Bot.Hand.Count >= (hasNormalSummon ? 3 : 2) && CanSummonItself(Kindler) && keepsGrave ? count + 1 : count;
    }

    private List<ClientCard> GetCostFromHandAndFieldFirst(ClientCard? exceptCard) => Bot.GetMonsters().FindAll(card =>
        !card.IsDisabled() && card.IsCode(CardsForKindlerToClear) && card != exceptCard && !card.HasType(CardType.Token));

    /// <summary>Cards to pay with: those that are better in the graveyard, and with <paramref name="sendNotNecessary"/> also those to spare.</summary>
    private List<ClientCard> GetCostFromHandAndField(ClientCard? exceptCard, bool sendNotNecessary)
    {
        var costs = GetCostFromHandAndFieldFirst(exceptCard)
            .Union(XyzWorthSending())
            .Union(Bot.GetSpells().Where(card => card.Data is { } data && data.HasType(CardType.Monster) && !data.HasType(CardType.Pendulum | CardType.Token)))
            .Union(Bot.GetMonsters().Where(card => card.Owner == 1))
            .ToList();
        if (!sendNotNecessary) return costs;

        var others = Bot.Hand.FindAll(card => card != exceptCard);
        int[] spent = [.. new[] { Kindler, TinderGirl, Lookout }.Where(id => summonCount == 0 && SummonedItself(id))];
        costs =
        [
            .. costs.Union(LowestPowerFirst(Bot.GetMonsters().Where(card => IsXyz(card) && card.GetDefensePower() < 2500 && !card.HasXyzMaterial())))
                .Union(Bot.Hand.Where(card => card.IsCode(UnimportantCards)))
                .Union(InOrder(others, spent)),
        ];
        AddDuplicates(costs, Bot.Hand);
        return costs.Count > 0 ? costs : InOrder(others, LastResortCosts);
    }

    /// <summary>Xyz monsters that are better in the graveyard: the Bellows for their effect there, others so that the Chain of Fires can return them.</summary>
    private IEnumerable<ClientCard> XyzWorthSending()
    {
        List<ClientCard> field = [.. Bot.GetMonsters(), .. Bot.GetSpells()];
        if (!Used(BellowsRevive) && Find(field, TwoHandedBellows) is { } bellows)
        {
            var under = bellows.Overlays.Count(id => NamedCard.Get(id)?.HasType(CardType.Xyz) == true);
            var buried = Bot.Graveyard.FindAll(IsXyz);
            if (under + buried.Count >= 2 && (under > 0 || buried.Exists(card => card.IsCanRevive()))) yield return bellows;
        }
        if (!HasWorkingChain) yield break;
        if (Bot.HasInExtra(Warden) && !Used(WardenSearches) && !WaspInTheJamSolved && Find(field, Warden) is { } warden
            && (warden.Location != CardLocation.MonsterZone || CountMaterials(Bot.GetMonsters()) < 2)) yield return warden;
        if (Bot.HasInExtra(GreatBeacon) && Bot.GetMonsters().Find(card => card.IsCode(GreatBeacon) && !card.HasXyzMaterial()) is { } beacon)
            yield return beacon;
    }

    private static int CountMaterials(IEnumerable<ClientCard> monsters) => monsters.Sum(card => card.Overlays.Count);

    private static List<ClientCard> InOrder(IList<ClientCard> cards, int[] ids) => [.. ids.SelectMany(id => cards.Where(card => card.IsCode(id)))];

    /// <summary>Adds the cards of which there is more than one copy, except the last copy of each.</summary>
    private static void AddDuplicates(List<ClientCard> chosen, IList<ClientCard> cards)
    {
        foreach (var card in cards)
            if (!chosen.Contains(card) && cards.Except(chosen).Count(other => other.IsCode(card.Id)) >= 2) chosen.Add(card);
    }

    private bool CanStillAttack(ClientCard card) => card.HasPosition(CardPosition.FaceUpAttack) || !summonThisTurn.Contains(card);

    private int GetBotCurrentTotalAttack() =>
        Util.IsTurn1OrMain2() || resolvedCards.Contains(HollowVigilBailiff) ? 0 : CardQueries.TotalAttack(Bot.GetMonsters().Where(CanStillAttack));

    private int GetNegateEffectCount() =>
        HandTraps.Count(id => Bot.HasInHand(id) && GetCard24224830IdCount(id) <= 1)
        + Bot.GetSpells().Count(card => card.IsFacedown() && card.IsCode(AFingerOnTheLips))
        + Math.Clamp(4 - Bot.GetSpellCountWithoutField(), 0, Bot.Hand.GetCardCount(AFingerOnTheLips));
}
