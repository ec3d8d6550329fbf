using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The four Level 4 monsters: their summons and effects.
public sealed partial class EmbercrestExecutor
{
    private static readonly int[] ExtraDeckCosts =
    [
        MagistrateOfSmallHours, TwoHandedBellows, TowerOnTheNextHill, WindbreakOfOldDoors, DustDevilOnTheDrove, EelThatGuardsTheDrowned,
        HollowVigilBailiff, DrummerWhoWakesTheValley, ReckonerOfTheNightWatch, Warden, GreatBeacon,
    ];

    private bool HasXyzOrPair => HasXyz || GetLevel4CountOnField() > 1;

    /// <summary>True if special summons let the opponent draw, and the bot already has an Xyz monster or a pair for one.</summary>
    private bool HasEnough(bool countNormalSummon = false) =>
        ShouldStopSummoning(CardLocation.Deck | CardLocation.Hand | CardLocation.Extra)
        && (HasXyzOrPair || (countNormalSummon && GetLevel4CountOnField() == 1 && summonCount > 0));

    /// <summary>Special summons the Kindler at the cost of a monster that the opponent has put on the bot's field.</summary>
    private bool KindlerSpSummonFirst() => !HasEnough() && ChooseAll(GetCostFromHandAndFieldFirst(Card));

    /// <summary>Special summons the Kindler to complete a pair. The cost may be a good card only while the board is unfinished.</summary>
    private bool KindlerSpSummon()
    {
        if (HasEnough() || Card.Level != 4 || summonCount > 0 || GetLevel4CountOnField() != 1) return false;
        return ChooseAll(GetCostFromHandAndField(Card, false))
            || ((EnemyHasFloodgate || !HasFinalMonster()) && ChooseAll(GetCostFromHandAndField(Card, true)));
    }

    /// <summary>Normal summons the Kindler if his effect will not be negated.</summary>
    private bool KindlerSummon() => !WouldBeNegated(CardType.Monster) && !HasEnough() && SpendSummon();

    /// <summary>Activates the Kindler to summon a monster from the deck, unless that only lets the opponent draw.</summary>
    private bool KindlerEffect() => !WouldBeNegated() && !(ShouldStopSummoning(CardLocation.Deck) && GetLevel4CountOnField() > 1) && Use(Kindler);

    /// <summary>Special summons the Tinder Girl to complete a pair, to search, or to start a pair that can be completed.</summary>
    private bool TinderGirlSpSummon()
    {
        if (HasEnough(countNormalSummon: true)) return false;
        var count = GetLevel4CountOnField();
        var searches = !WouldBeNegated(CardType.Monster) && CheckRemainInDeck(Kindler, Lookout) > 0 && !Used(TinderGirl) && !WaspInTheJamSolved;
        return count == 1 || searches || (count == 0 && GetLevel4FinalCountOnField(true) >= 2 && !HasFinalMonster());
    }

    /// <summary>Normal summons the Tinder Girl for her search, or as the second monster of the only pair.</summary>
    private bool TinderGirlSummon()
    {
        if (ShouldStopSummoning(CardLocation.Extra))
        {
            if (GetLevel4CountOnField() == 1 && !Used(TinderGirl) && (!Bot.HasInHand(Lookout) || Used(Lookout))) return SpendSummon();
            if (HasXyzOrPair) return false;
        }
        return !WouldBeNegated() && SpendSummon();
    }

    /// <summary>Activates the Tinder Girl's search, unless it is negated.</summary>
    private bool TinderGirlEffect() => !WouldBeNegated() && Use(TinderGirl);

    /// <summary>Special summons the Ash Raker early if there is a good card to pay for her effect.</summary>
    private bool AshRakerSpSummonFirst() => !HasEnough(countNormalSummon: true) && !Used(AshRaker) && GetCostFromHandAndField(Card, false).Count > 0;

    /// <summary>Special summons the Ash Raker to complete a pair, or if the graveyard has a monster for her effect.</summary>
    private bool AshRakerSpSummon() =>
        !HasEnough(countNormalSummon: true) && (GetLevel4CountOnField() == 1 || (!WouldBeNegated(CardType.Monster) && Bot.Graveyard.Exists(IsKeeper)));

    private bool AshRakerEffectFirst() => ReviveWithAshRaker(false);
    private bool AshRakerEffect() => ReviveWithAshRaker(true);

    /// <summary>Summons two monsters from the graveyard with the Ash Raker. The cost may be a good card only if she is the only level 4 monster.</summary>
    private bool ReviveWithAshRaker(bool sendNotNessary)
    {
        if (WouldBeNegated() || (ShouldStopSummoning(CardLocation.Grave | CardLocation.Extra) && HasXyz)) return false;
        var buried = Bot.Graveyard.Where(IsKeeper).OrderByDescending(card => card.GetDefensePower()).ToList();
        if (buried.Find(card => !card.HasAttribute(LightAndDark)) is not { } first || buried.Find(card => card != first) is not { } second) return false;
        var isPaid = ChooseAll(GetCostFromHandAndField(Card, false))
            || (sendNotNessary && GetLevel4CountOnField() == 1 && ChooseAll(GetCostFromHandAndField(Card, true)));
        if (!isPaid) return false;
        AI.SelectNextCard([first, second]);
        return Use(AshRaker);
    }

    /// <summary>Normal summons the Lookout only to complete the last pair without another special summon.</summary>
    private bool LookoutSummon() =>
        ShouldStopSummoning(CardLocation.Extra) && GetLevel4CountOnField() == 1 && !Used(Lookout)
        && (!Bot.HasInHand(TinderGirl) || Used(TinderGirl)) && SpendSummon();

    /// <summary>Special summons the Lookout whenever possible. On turn 1 he sends an Embercrest monster to the graveyard, which later cards need.</summary>
    private bool LookoutSpSummon()
    {
        var completesPair = GetLevel4CountOnField() == 1;
        if (ShouldStopSummoning(CardLocation.Hand | CardLocation.Extra))
            return !HasFinalMonster() && completesPair && LookoutDiscardExtra();
        var searches = IsUsable(Lookout) && !WaspInTheJamSolved && !Bot.HasInMonstersZone(BadgerSleepingItOff);
        if (Duel.Turn != 1 || !(searches || (!HasXyz && completesPair))) return LookoutDiscardExtra();
        return ChooseIds(GreatBeacon, Warden);
    }

    private bool LookoutDiscardExtra()
    {
        var id = ExtraDeckCosts.Where(IsGoodExtraCost).Concat(ExtraDeckCosts).FirstOrDefault(Bot.HasInExtra);
        if (id != 0) AI.SelectCard(id);
        return id != 0;
    }

    private bool IsGoodExtraCost(int id) => id switch
    {
        TowerOnTheNextHill => CheckRemainInDeck(SignalFromTheNextHill) == 0,
        DustDevilOnTheDrove => Enemy.GetSpellCount() == 0,
        MagistrateOfSmallHours => Enemy.GetMonsters().Exists(CanBeSilenced) || !Enemy.GetSpells().Exists(CanBeSilenced),
        TwoHandedBellows => Bot.Graveyard.FindAll(IsXyz) is { Count: >= 2 } buried && buried.Exists(card => card.IsCanRevive()),
        _ => true,
    };

    private static bool CanBeSilenced(ClientCard card) => IsWorking(card) && !card.IsShouldNotBeMonsterTarget();

    /// <summary>Activates the Lookout's search. If the opponent's Badger negates it, only if the Magistrate can negate the Badger in response.</summary>
    private bool LookoutEffect() => (!WouldBeNegated() || (EnemyBadgers.Count == 1 && Find(offeredEffects, MagistrateOfSmallHours) != null)) && Use(Lookout);

    /// <summary>Summons the weakest level 4 monster in the hand to complete a pair.</summary>
    private bool Level4Summon() =>
        !ShouldStopSummoning(CardLocation.Hand | CardLocation.Extra) && GetLevel4CountOnField() == 1
        && WeakestLevel4(Bot.Hand) == Card && WeakestLevel4(Duel.MainPhase.SummonableCards) == Card && SpendSummon();

    private static ClientCard? WeakestLevel4(List<ClientCard> cards) => cards.Where(card => card.Level == 4).MinBy(card => card.Attack);
}
