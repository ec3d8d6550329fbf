using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.Level8Executor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class Level8Executor
{
    /// <summary>A non-tuner waits on the field.</summary>
    private bool L4TunerSummonFirst() => Bot.HasInMonstersZone(L4NonTuners, faceUp: true);

    /// <summary>A non-tuner waits on the field.</summary>
    private bool OtherTunerSummonFirst() => L4TunerSummonFirst();

    /// <summary>A tuner waits on the field.</summary>
    private bool L4NonTunerSummonFirst() => Bot.HasInMonstersZone(L4Tuners, faceUp: true);

    /// <summary>The hand has a partner for the tuner that it brings.</summary>
    private bool Card911883First() => Bot.HasInHand([RagAndBoltMan, Wallflower, ClownWhoWillNotStayDown, CarterWhoGivesALift, GentlemanWhoCutsIn]);

    /// <summary>The hand has a partner for it.</summary>
    private bool Card65367484SummonFirst() => Bot.HasInHand(RagAndBoltMan) || Bot.HasInHand(L4Tuners);

    /// <summary>Always: for the warrior that completes a pair.</summary>
    private bool Card32807846Effect()
    {
        if (Bot.GetMonsterCount() == 0 && Card65367484SummonFirst() && !Bot.HasInHand(EarlyRiserOfTheWatch)) return ChooseIds(EarlyRiserOfTheWatch);
        if (Bot.HasInHand(L4Tuners) && !Bot.HasInHand(CarterWhoGivesALift)) return ChooseIds(CarterWhoGivesALift);
        return ChooseIds(CarterWhoGivesALift, RadiantorTrailblazer, EarlyRiserOfTheWatch);
    }

    /// <summary>Always: for a monster that will come back.</summary>
    private bool Card81439173Effect()
    {
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(RagAndBoltMan)) return ChooseIds(RagAndBoltMan);
        if (L4NonTunerSummonFirst() && Bot.GetRemainingCount(ClownWhoWillNotStayDown, 1) > 0) return ChooseIds(ClownWhoWillNotStayDown);
        return ChooseIds(RocketInAMilkChurn, KiteFlyersSpool, RagAndBoltKettle, EarlyRiserOfTheWatch);
    }

    /// <summary>All the pieces of his combination are still in the deck.</summary>
    private bool Card4334811SummonFirst() =>
        Bot.GetRemainingCount(RagAndBoltTerrier, 2) > 0 && Bot.GetRemainingCount(KiteFlyersSpool, 2) > 0 && Bot.GetRemainingCount(RocketInAMilkChurn, 2) > 0;

    /// <summary>Always: the Spool for its token, and after that the Rocket.</summary>
    private bool Card4334811Effect() => Bot.HasInMonstersZone(RagAndBoltTerrier) || Card72291078Used
        ? ChooseIds(RocketInAMilkChurn, KiteFlyersSpool)
        : ChooseIds(KiteFlyersSpool, RocketInAMilkChurn);

    /// <summary>The token always; anything else only before the token.</summary>
    private bool Card72291078Effect()
    {
        if (ActivateDescription != -1) return !Card72291078Used;
        Card72291078Used = true;
        return true;
    }

    /// <summary>There is a Man to fetch, and room.</summary>
    private bool Card82012319Summon() => Bot.GetMonsterCount() < 3 && Bot.HasInMonstersZoneOrInGraveyard(RagAndBoltMan);

    /// <summary>A main monster zone is free.</summary>
    private bool Card82012319Effect()
    {
        if (MainZoneCount == 5) return false;
        AI.SelectOption(0);
        return ChooseIds(RagAndBoltMan);
    }

    /// <summary>The Briar Dragon or two small monsters wait for one more level.</summary>
    private bool Card9742784Effect() =>
        (Bot.HasInMonstersZone(BriarDragonByMoonlight) || FaceupMonsters.Count(card => card.Level is >= 2 and <= 5) >= 2)
        && ChooseIds(HandCosts);

    /// <summary>He has a tuner to bring along.</summary>
    private bool Card25259669SummonFirst() => Bot.HasInHand(L4Tuners);

    /// <summary>Always: for a tuner.</summary>
    private bool Card25259669Effect() => ChooseIds(L4Tuners);

    /// <summary>A partner lies in the graveyard.</summary>
    private bool Card53573406SummonFirst() => Bot.HasInGraveyard([EarlyRiserOfTheWatch, Wallflower, CarterWhoGivesALift]);

    /// <summary>He has no partner yet.</summary>
    private bool Card53573406Effect()
    {
        if (FaceupNonTuners.Count > 0) return false;
        Card53573406Used = true;
        return ChooseIds(L4NonTuners);
    }

    /// <summary>The Drummer lies in the graveyard.</summary>
    private bool Card12213463SummonFirst() => Bot.HasInGraveyard(DrummerPaidInAdvance);

    /// <summary>From the graveyard only while the Wallflower is in the deck.</summary>
    private bool Card12213463Effect() =>
        Card.Location != CardLocation.Grave || (Bot.GetRemainingCount(Wallflower, 1) > 0 && ChooseIds(Wallflower));

    /// <summary>The damage can be survived.</summary>
    private bool Card67696066Effect()
    {
        if (Bot.LifePoints <= 1000) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>No other non-tuner of level 4 is there.</summary>
    private bool Card44928016Effect() => !Bot.HasInMonstersZone(L4NonTuners);
}
