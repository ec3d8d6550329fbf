using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class CroakmireExecutor
{
    private static readonly int[] RevivalOrder =
    [
        CardId.CroakmireLordMayor, CardId.CrierWithACrackedBell, CardId.BogleapWithASuitcase, CardId.BogleapMessenger, CardId.BogleapAlderman,
        CardId.BogleapMotherOfForty, CardId.BogleapThirdTimeLucky, CardId.BogleapTheOtherTwin,
    ];

    private static readonly int[] SendOrder =
    [
        CardId.BogleapTheOtherTwin, CardId.BogleapThirdTimeLucky, CardId.BogleapMotherOfForty, CardId.BogleapAlderman, CardId.BogleapMessenger,
        CardId.BogleapPlusOne, CardId.BogleapWithASuitcase,
    ];

    private static readonly int[] DiscardOrder =
    [
        CardId.BogleapThirdTimeLucky, CardId.BogleapMotherOfForty, CardId.BogleapAlderman, CardId.BogleapMessenger, CardId.BogleapPlusOne,
        CardId.BogleapTheOtherTwin, CardId.BogleapWithASuitcase,
    ];

    private static readonly int[] HandPool = [CardId.BogleapWithASuitcase, CardId.BogleapPlusOne, CardId.BogleapTheOtherTwin];
    private static readonly int[] SkaldrimPair = [CardId.BogleapAlderman, CardId.BogleapMessenger];

    private int CountInHand(int code) => Bot.GetCountCardInZone(Bot.Hand, code);

    /// <summary>The frog that the graveyard lacks most: a twin for those in the hand, or the missing half of a pair.</summary>
    private IEnumerable<int> WantedInGrave(int twinsInHand)
    {
        var (hasLucky, hasMother) = (Bot.HasInGraveyard(CardId.BogleapThirdTimeLucky), Bot.HasInGraveyard(CardId.BogleapMotherOfForty));
        if (CountInHand(CardId.BogleapTheOtherTwin) >= twinsInHand && !Bot.HasInGraveyard(CardId.BogleapTheOtherTwin))
            yield return CardId.BogleapTheOtherTwin;
        if (hasLucky && !hasMother) yield return CardId.BogleapMotherOfForty;
        if (hasMother && !hasLucky) yield return CardId.BogleapThirdTimeLucky;
    }

    /// <summary>Pre-loads the first wanted code alone, or else the whole fallback list.</summary>
    private bool SelectToSend(IEnumerable<int> wanted, int[] fallback)
    {
        AI.SelectCard(wanted.Take(1).ToArray() is [_] first ? first : fallback);
        return true;
    }

    /// <summary>Always; sends what the graveyard lacks.</summary>
    private bool Card81439173Effect() => SelectToSend(WantedInGrave(twinsInHand: 1), SendOrder);

    /// <summary>Always; discards a twin only if another stays in the hand.</summary>
    private bool Card9126351Spsummon() => SelectToSend(WantedInGrave(twinsInHand: 2), DiscardOrder);

    /// <summary>Its trigger always sends a frog; its search waits for the mother in the hand.</summary>
    private bool Card9126351Effect()
    {
        if (ActivateDescription == -1) return Card81439173Effect();
        if (IsNegated || !Bot.HasInHand(CardId.BogleapMotherOfForty)) return false;
        return ChooseIds(CardId.BogleapPlusOne, CardId.BogleapTheOtherTwin, CardId.BogleapWithASuitcase);
    }

    /// <summary>Waits for its twin in the graveyard.</summary>
    private bool Card80250319Summon() => Bot.HasInGraveyard(CardId.BogleapTheOtherTwin);

    /// <summary>Always; revives the twin in defense and fetches another frog.</summary>
    private bool Card80250319Effect()
    {
        AI.SelectCard(CardId.BogleapTheOtherTwin);
        AI.SelectNextCard(
            CardId.BogleapWithASuitcase, CardId.BogleapAlderman, CardId.BogleapMessenger, CardId.BogleapThirdTimeLucky, CardId.BogleapMotherOfForty,
            CardId.BogleapPlusOne, CardId.BogleapTheOtherTwin);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Comes back in defense, unless negated.</summary>
    private bool Card1357146Effect() => !IsNegated && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Waits for a partner of level 2.</summary>
    private bool NormalSummon() => Bot.GetMonsters().Exists(card => card.Level == 2);

    /// <summary>Waits for a plus-one in the hand to follow it.</summary>
    private bool SkaldrimSummon() => Bot.HasInHand(CardId.BogleapPlusOne);

    /// <summary>Waits for a second copy to follow it.</summary>
    private bool Card50088247Summon() => CountInHand(CardId.BogleapPlusOne) >= 2;

    /// <summary>Always; fetches a host first, then the plus-one.</summary>
    private bool Card84206435Effect()
    {
        if (Bot.HasInHandOrHasInMonstersZone(SkaldrimPair)) AI.SelectCard(CardId.BogleapPlusOne);
        else AI.SelectCard(SkaldrimPair);
        return true;
    }

    /// <summary>Always; revives the best monster.</summary>
    private bool Card33057951Effect() => ChooseIds(RevivalOrder);

    /// <summary>Always; from the graveyard it revives in defense.</summary>
    private bool Card29047353Effect() => Card.Location != CardLocation.Grave || (SummonIn(CardPosition.FaceUpDefence) && Card33057951Effect());

    /// <summary>Always; recovers the frogs that start a play.</summary>
    private bool Card96947648Effect() => ChooseIds(HandPool);
}
