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

    /// <summary>The frogs that the graveyard lacks most: a twin for those in the hand, or the missing half of a pair.</summary>
    private IEnumerable<int> WantedInGrave(int twinsInHand)
    {
        var (hasLucky, hasMother) = (Bot.HasInGraveyard(CardId.BogleapThirdTimeLucky), Bot.HasInGraveyard(CardId.BogleapMotherOfForty));
        if (CountInHand(CardId.BogleapTheOtherTwin) >= twinsInHand && !Bot.HasInGraveyard(CardId.BogleapTheOtherTwin))
            yield return CardId.BogleapTheOtherTwin;
        if (hasLucky && !hasMother) yield return CardId.BogleapMotherOfForty;
        if (hasMother && !hasLucky) yield return CardId.BogleapThirdTimeLucky;
    }

    /// <summary>Pre-loads the first wanted code, or the whole fallback list if there is none. Always returns true.</summary>
    private bool SelectToSend(IEnumerable<int> wanted, int[] fallback)
    {
        AI.SelectCard(wanted.Take(1).ToArray() is [_] first ? first : fallback);
        return true;
    }

    /// <summary>Activates What the Peat Keeps; sends the frog that the graveyard lacks most.</summary>
    private bool WhatThePeatKeepsEffect() => SelectToSend(WantedInGrave(twinsInHand: 1), SendOrder);

    /// <summary>Summons the Bogleap with a Suitcase; discards a twin only if another one stays in the hand.</summary>
    private bool BogleapWithASuitcaseSpSummon() => SelectToSend(WantedInGrave(twinsInHand: 2), DiscardOrder);

    /// <summary>Always uses the trigger to send a frog to the graveyard. Uses the search if Mother of Forty is in the hand.</summary>
    private bool BogleapWithASuitcaseEffect()
    {
        if (ActivateDescription == -1) return WhatThePeatKeepsEffect();
        if (IsNegated || !Bot.HasInHand(CardId.BogleapMotherOfForty)) return false;
        return ChooseIds(CardId.BogleapPlusOne, CardId.BogleapTheOtherTwin, CardId.BogleapWithASuitcase);
    }

    /// <summary>Summons the Twin if another one is in the graveyard.</summary>
    private bool BogleapTheOtherTwinSummon() => Bot.HasInGraveyard(CardId.BogleapTheOtherTwin);

    /// <summary>Activates the Twin; summons the other one in defense position and fetches another frog.</summary>
    private bool BogleapTheOtherTwinEffect()
    {
        AI.SelectCard(CardId.BogleapTheOtherTwin);
        AI.SelectNextCard(
            CardId.BogleapWithASuitcase, CardId.BogleapAlderman, CardId.BogleapMessenger, CardId.BogleapThirdTimeLucky, CardId.BogleapMotherOfForty,
            CardId.BogleapPlusOne, CardId.BogleapTheOtherTwin);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Summons Third Time Lucky from the graveyard in defense position, unless it is negated.</summary>
    private bool BogleapThirdTimeLuckyEffect() => !IsNegated && SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Summons the monster if the field has another level 2 monster.</summary>
    private bool NormalSummon() => Bot.GetMonsters().Exists(card => card.Level == 2);

    /// <summary>Summons the monster if the hand has a Plus-One to follow it.</summary>
    private bool SummonBeforePlusOne() => Bot.HasInHand(CardId.BogleapPlusOne);

    /// <summary>Summons Plus-One if the hand has a second copy to follow it.</summary>
    private bool BogleapPlusOneSummon() => CountInHand(CardId.BogleapPlusOne) >= 2;

    /// <summary>Activates the Quorum; searches for a monster that Plus-One can follow, or for Plus-One if the bot has one.</summary>
    private bool QuorumOfTheDitchEffect()
    {
        if (Bot.HasInHandOrHasInMonstersZone(SkaldrimPair)) AI.SelectCard(CardId.BogleapPlusOne);
        else AI.SelectCard(SkaldrimPair);
        return true;
    }

    /// <summary>Activates the card; summons the best monster from the graveyard.</summary>
    private bool RevivalEffect() => ChooseIds(RevivalOrder);

    /// <summary>Always activates Duckweed. In the graveyard it summons the best monster in defense position.</summary>
    private bool DuckweedWallToWallEffect() => Card.Location != CardLocation.Grave || (SummonIn(CardPosition.FaceUpDefence) && RevivalEffect());

    /// <summary>Activates Dredging Day; recovers the frogs that start a combo.</summary>
    private bool DredgingDayEffect() => ChooseIds(HandPool);
}
