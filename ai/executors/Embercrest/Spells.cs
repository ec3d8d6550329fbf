using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The deck's own spells: revival, recycling and searches.
public sealed partial class EmbercrestExecutor
{
    private const int MinDeckForWell = 15;

    private static readonly int[] RecycleOrder = [Rekindling, Warden, GreatBeacon, AshRaker, Lookout, Kindler, TinderGirl];

    private bool IsOwnIdlePrompt => IsOwnTurn && CurrentTiming == -1;
    private bool IsEnemyEndPhase => !IsOwnTurn && Duel.Phase == DuelPhase.End;
    private bool IsFaceupSpell => Card.Location == CardLocation.SpellZone && Card.IsFaceup();
    private bool IsChainNegation => ActivateDescription == AIUtil.GetStringId(ChainOfFires, 3);
    private bool CanRecycle => !WouldBeNegated() && IsFaceupSpell && !IsChainNegation;
    private bool LacksLookout => !Bot.HasInHand(Lookout) && !SummonedItself(Lookout);
    private bool CouldStartWithKindler => summonCount > 0 && IsUsable(Kindler);

    private ClientCard? Revivable(int id) => Fallen.Find(card => card.IsCode(id) && card.IsCanRevive());
    private ClientCard? RevivableXyz() => Revivable(GreatBeacon) ?? Revivable(Warden);
    private ClientCard? FreshKeeper() => InOrder(Fallen, Keepers).Find(card => !Used(card.GetOriginCode()));
    private ClientCard? AnyKeeper() => FreshKeeper() ?? InOrder(Fallen, Keepers).FirstOrDefault();

    /// <summary>Activates Rekindling early to summon the Ash Raker if there is a good card to pay for her effect.</summary>
    private bool RekindlingEffectFirst() =>
        !WouldBeNegated() && IsOwnIdlePrompt && IsUsable(AshRaker) && GetCostFromHandAndField(Card, false).Count > 0
        && Choose(Find(Fallen, AshRaker)) && Play();

    /// <summary>Activates Rekindling to complete a pair, to summon the Beacon, to give the Chain of Fires material, or before it would be lost.</summary>
    private bool RekindlingEffect() =>
        !WouldBeNegated() && Choose(RevivalForPair() ?? RevivalOfBeacon() ?? RevivalForNegation() ?? RevivalAtLastChance()) && Play();

    private ClientCard? RevivalForPair()
    {
        if (!IsOwnIdlePrompt) return null;
        var count = GetLevel4CountOnField();
        return count == 1 || (count == 0 && GetLevel4FinalCountOnField(true) > 1 && !HasFinalMonster()) ? AnyKeeper() : null;
    }

    private ClientCard? RevivalOfBeacon()
    {
        var isLit = Bot.HasInMonstersZone(GreatBeacon, notDisabled: true, hasXyzMaterial: true, faceUp: true);
        var mustWait = Util.ChainContainsCard(TwoHandedBellows) || Util.ChainContainPlayer(0) || DefaultCheckWhetherCardIdIsNegated(GreatBeacon);
        return isLit || mustWait ? null : Revivable(GreatBeacon);
    }

    /// <summary>The monster to summon so that the Chain of Fires has material to negate the opponent's effect; null if that is not needed.</summary>
    private ClientCard? RevivalForNegation()
    {
        if (!HasWorkingChain || Used(ChainNegates) || CheckRemainInDeck(Keepers) == 0) return null;
        if (!ShouldNegateLastLink() || Util.GetLastChainCard()?.IsMonster() != true) return null;
        if (HasChained(0, Warden) && Used(WardenSearches)) return CountMaterials(Bot.GetMonsters()) > 2 ? Revivable(GreatBeacon) ?? AnyKeeper() : null;
        var own = FaceupMonsters.FindAll(IsEmbercrest);
        if (CountMaterials(own) > 0) return null;
        return own.Exists(IsXyz) ? Revivable(GreatBeacon) ?? AnyKeeper() : RevivableXyz();
    }

    private ClientCard? RevivalAtLastChance()
    {
        if (!IsEnemyEndPhase && !(Card.Location == CardLocation.SpellZone && DefaultOnBecomeTarget())) return null;
        if (HasChained(1, FairSharesAtClosingTime) && beaconToDestroy != null) return null;
        return RevivableXyz() ?? (IsEnemyEndPhase ? FreshKeeper() : AnyKeeper());
    }

    private bool HasChained(int player, int id) => Duel.CurrentChain.Exists(card => card.Controller == player && card.IsCode(id));

    /// <summary>Activates the Chain of Fires if there is or will be material for it. Negates any monster effect worth it.</summary>
    private bool ChainOfFiresEffectToNegate()
    {
        if (IsChainNegation)
        {
            if (Duel.GetCurrentSolvingChainInfo() is not { } link || Duel.IsCurrentSolvingChainNegated() || !ShouldNegate(link)) return false;
            botSolvingChainOfFires = true;
            return Use(ChainNegates);
        }
        if (WouldBeNegated() || IsFaceupSpell) return false;
        var canSetMaterial = HoldsRekindling && CheckRemainInDeck(Keepers) > 0
            && Fallen.Exists(card => IsEmbercrest(card) && (card.IsCanRevive() || !IsXyz(card)));
        var hasMaterial = FaceupMonsters.Exists(card => IsXyz(card) && IsEmbercrest(card) && (card.HasXyzMaterial() || canSetMaterial));
        return (hasMaterial || ShouldSummonWardenFirst()) && Play();
    }

    private int CopiesLeft(int id) => CheckRemainInDeck(id) + Bot.ExtraDeck.GetCardCount(id);

    private List<ClientCard> OneOfEachInGrave(IEnumerable<int> ids) => [.. ids.Select(id => Find(Bot.Graveyard, id)).OfType<ClientCard>()];

    /// <summary>Early in the turn, returns only last copies with the Chain of Fires, and no Xyz monster that the Ash Raker needs in the graveyard.</summary>
    private bool ChainOfFiresEffectToRecycleFirst()
    {
        var last = OneOfEachInGrave(RecycleOrder.Where(id => CopiesLeft(id) == 0 && !Bot.HasInHand(id)));
        return CanRecycle && ChooseAll([.. last.Where(card => !IsXyz(card) || GetLevel4CountOnField() != 1).Take(2)], 2) && Use(ChainRecycles);
    }

    /// <summary>Returns any two cards to the deck with the Chain of Fires later in the turn, those with the fewest copies left first.</summary>
    private bool ChainOfFiresEffectToRecycle() => CanRecycle && ChooseAll(OneOfEachInGrave(RecycleOrder.OrderBy(CopiesLeft)), 2) && Use(ChainRecycles);

    /// <summary>Activates the Signal to search for the Lookout, unless the Kindler can start the turn.</summary>
    private bool SignalFromTheNextHillEffect() =>
        !WouldBeNegated(CardType.Spell) && LacksLookout && !(CouldStartWithKindler && Bot.HasInHand(Kindler)) && Play();

    /// <summary>Activates the Gorse to search for the missing starter.</summary>
    private bool ArmfulOfDryGorseEffectToSearch() =>
        !WouldBeNegated(CardType.Spell) && (LacksLookout || (CouldStartWithKindler && !Bot.HasInHand(Kindler))) && Play();

    /// <summary>Activates the Gorse to take a monster out of the deck before the Reckoner draws.</summary>
    private bool ArmfulOfDryGorseEffectBeforeReckoner() =>
        !WouldBeNegated() && !Used(ReckonerOfTheNightWatch)
        && Find(Bot.GetMonsters().Where(IsWorking), ReckonerOfTheNightWatch)?.HasXyzMaterial(2) == true && Play();

    /// <summary>Activates Three Ways to Read Smoke if one of its effects is worth it.</summary>
    private bool ThreeWaysToReadSmokeEffect() => !WouldBeNegated() && WantedSmokeEffects().Any() && Play();

    /// <summary>Activates Well of Forgetting early if no more summons are possible.</summary>
    private bool WellOfForgettingEffectFirst() => !CanContinueSummoning() && CheckRemainInDeck(Kindler, TinderGirl, Lookout) > 0 && WellOfForgettingEffect();

    /// <summary>Activates Well of Forgetting if the deck is large enough.</summary>
    private bool WellOfForgettingEffect() => !WouldBeNegated() && Bot.Deck.Count >= MinDeckForWell && Play();
}
