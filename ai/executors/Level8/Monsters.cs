using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.Level8Executor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class Level8Executor
{
    /// <summary>Summons a level 4 tuner if a non-tuner is on the field.</summary>
    private bool Level4TunerSummonFirst() => Bot.HasInMonstersZone(Level4NonTuners, faceUp: true);

    /// <summary>Summons a card that pairs with a non-tuner, if one is on the field.</summary>
    private bool OtherPartnerSummonFirst() => Level4TunerSummonFirst();

    /// <summary>Summons a level 4 non-tuner if a tuner is on the field.</summary>
    private bool Level4NonTunerSummonFirst() => Bot.HasInMonstersZone(Level4Tuners, faceUp: true);

    /// <summary>Activates the spell first if the hand has a partner for the tuner that it brings.</summary>
    private bool SomebodyAtTheDoorEffectFirst() => Bot.HasInHand([RagAndBoltMan, Wallflower, ClownWhoWillNotStayDown, CarterWhoGivesALift, GentlemanWhoCutsIn]);

    /// <summary>Summons the Early Riser first if the hand has a partner for him.</summary>
    private bool EarlyRiserOfTheWatchSpSummonFirst() => Bot.HasInHand(RagAndBoltMan) || Bot.HasInHand(Level4Tuners);

    /// <summary>Always activates: the spell searches for the warrior that completes a pair.</summary>
    private bool KnockingAtEveryDoorEffect()
    {
        if (Bot.GetMonsterCount() == 0 && EarlyRiserOfTheWatchSpSummonFirst() && !Bot.HasInHand(EarlyRiserOfTheWatch)) return ChooseIds(EarlyRiserOfTheWatch);
        if (Bot.HasInHand(Level4Tuners) && !Bot.HasInHand(CarterWhoGivesALift)) return ChooseIds(CarterWhoGivesALift);
        return ChooseIds(CarterWhoGivesALift, RadiantorTrailblazer, EarlyRiserOfTheWatch);
    }

    /// <summary>Always activates: the spell sends a monster to the graveyard that will come back.</summary>
    private bool WhatThePeatKeepsEffect()
    {
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(RagAndBoltMan)) return ChooseIds(RagAndBoltMan);
        if (Level4NonTunerSummonFirst() && Bot.GetRemainingCount(ClownWhoWillNotStayDown, 1) > 0) return ChooseIds(ClownWhoWillNotStayDown);
        return ChooseIds(RocketInAMilkChurn, KiteFlyersSpool, RagAndBoltKettle, EarlyRiserOfTheWatch);
    }

    /// <summary>Summons the Man first if all the cards of his combination are still in the deck.</summary>
    private bool RagAndBoltManSummonFirst() =>
        Bot.GetRemainingCount(RagAndBoltTerrier, 2) > 0 && Bot.GetRemainingCount(KiteFlyersSpool, 2) > 0 && Bot.GetRemainingCount(RocketInAMilkChurn, 2) > 0;

    /// <summary>Always activates: the Man sends the Spool to the graveyard for its token, and after that the Rocket.</summary>
    private bool RagAndBoltManEffect() => Bot.HasInMonstersZone(RagAndBoltTerrier) || usedSpool
        ? ChooseIds(RocketInAMilkChurn, KiteFlyersSpool)
        : ChooseIds(KiteFlyersSpool, RocketInAMilkChurn);

    /// <summary>Always makes the token; uses the other effect only before the token.</summary>
    private bool KiteFlyersSpoolEffect()
    {
        if (ActivateDescription != -1) return !usedSpool;
        usedSpool = true;
        return true;
    }

    /// <summary>Summons the Terrier if there is a Man to fetch, and room for him.</summary>
    private bool RagAndBoltTerrierSummon() => Bot.GetMonsterCount() < 3 && Bot.HasInMonstersZoneOrInGraveyard(RagAndBoltMan);

    /// <summary>Activates the Terrier if a main monster zone is free.</summary>
    private bool RagAndBoltTerrierEffect()
    {
        if (MainZoneCount == 5) return false;
        AI.SelectOption(0);
        return ChooseIds(RagAndBoltMan);
    }

    /// <summary>Activates the Rocket if the Briar Dragon or two small monsters can use one more level.</summary>
    private bool RocketInAMilkChurnEffect() =>
        (Bot.HasInMonstersZone(BriarDragonByMoonlight) || FaceupMonsters.Count(card => card.Level is >= 2 and <= 5) >= 2)
        && ChooseIds(HandCosts);

    /// <summary>Summons the Carter first if the hand has a tuner for him to bring along.</summary>
    private bool CarterWhoGivesALiftSummonFirst() => Bot.HasInHand(Level4Tuners);

    /// <summary>Always activates: the Carter summons a tuner.</summary>
    private bool CarterWhoGivesALiftEffect() => ChooseIds(Level4Tuners);

    /// <summary>Summons the Fiddler first if a partner lies in the graveyard.</summary>
    private bool FiddlerInAFalseNoseSummonFirst() => Bot.HasInGraveyard([EarlyRiserOfTheWatch, Wallflower, CarterWhoGivesALift]);

    /// <summary>Activates the Fiddler if no non-tuner is on the field.</summary>
    private bool FiddlerInAFalseNoseEffect()
    {
        if (FaceupNonTuners.Count > 0) return false;
        usedFiddler = true;
        return ChooseIds(Level4NonTuners);
    }

    /// <summary>Summons the Gentleman first if the Drummer lies in the graveyard.</summary>
    private bool GentlemanWhoCutsInSummonFirst() => Bot.HasInGraveyard(DrummerPaidInAdvance);

    /// <summary>Activates the Gentleman. In the graveyard he needs the Wallflower in the deck.</summary>
    private bool GentlemanWhoCutsInEffect() => Card.Location != CardLocation.Grave || (Bot.GetRemainingCount(Wallflower, 1) > 0 && ChooseIds(Wallflower));

    /// <summary>Activates the Clown if the bot survives the damage.</summary>
    private bool ClownWhoWillNotStayDownEffect()
    {
        if (Bot.LifePoints <= 1000) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates the Wallflower if no other level 4 non-tuner is on the field.</summary>
    private bool WallflowerEffect() => !Bot.HasInMonstersZone(Level4NonTuners);
}
