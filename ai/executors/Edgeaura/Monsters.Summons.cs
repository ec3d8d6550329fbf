using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons from the hand.
public sealed partial class EdgeauraExecutor
{
    private bool IsMorvastSummon => Array.Exists(Morvasts, id => ActivateDescription == AIUtil.GetStringId(id, 0));

    private bool TakeNormalSummon() => summoned = true;

    /// <summary>Summons the Grinder if it can make a token or has a tuner as partner.</summary>
    private bool EdgeauraGrinderSummon() =>
        ((Bot.HasInGraveyard(EdgeauraSnapped) && !WasUsed(EdgeauraGrinder) && !WasUsed(EdgeauraSnapped))
            || LacksLevel4ForSynchro()
            || (!WouldBeNegated() && CanGrinderBanish() && !WasUsed(EdgeauraGrinder)))
        && TakeNormalSummon();

    /// <summary>Summons the Whetter if it can make a token or has a tuner as partner.</summary>
    private bool EdgeauraWhetterSummon() =>
        (LacksLevel4ForSynchro() || (!WouldBeNegated() && CanWhetterReveal() && !WasUsed(EdgeauraWhetter))) && TakeNormalSummon();

    /// <summary>Summons the Girl with the Oilstone if the Whetter or the Grinder, which she can bring, is worth summoning.</summary>
    private bool GirlWithTheOilstoneSummon() =>
        !WouldBeNegated() && ((EdgeauraWhetterSummon() && IsInDeck(EdgeauraWhetter)) || (EdgeauraGrinderSummon() && IsInDeck(EdgeauraGrinder)));

    /// <summary>Special summons the Girl with the Oilstone, unless that lets the opponent draw too much.</summary>
    private bool GirlWithTheOilstoneSpSummon() => !WouldBeNegated() && !ShouldStopSummoning;

    /// <summary>Summons a small tuner that completes a synchro summon with a monster on the field.</summary>
    private bool TunerSummonForSynchro()
    {
        if (!Card.IsCode(SmallTuners) || FaceupMonsters.Exists(card => card.IsTuner())) return false;
        if (Bot.HasInExtra(MorvastHermit) && Bot.HasInHand(EdgeauraGrinder) && IsReady(EdgeauraGrinder)) return false;
        var partners = FaceupMonsters;
        var withMorvast = partners.Exists(card => card.Id is MorvastHillFog or MorvastNoonHaze)
            && Bot.ExtraDeck.Exists(card => IsSynchro(card) && card.Level == Card.Level + 7 && (!canOnlySummonWyrms || IsWyrm(card)));
        return (withMorvast
                || (Bot.HasInExtra(QuellithBlackIce) && GetProblematicEnemyCardList(true, true).Count > 0
                    && partners.Exists(card => card.Level + Card.Level == 7))
                || (Bot.HasInExtra(DebtorWhoKeepsCount) && partners.Exists(card => IsExpendable(card) && card.Level + Card.Level == 11)))
            && TakeNormalSummon();
    }

    /// <summary>Summons a Wyrm if the trap Snapped at the Hilt needs one to destroy.</summary>
    private bool WyrmSummonForSnapped() => Card.Level <= 4 && IsWyrm(Card) && SnappedLacksWyrm && TakeNormalSummon();

    /// <summary>True if the bot has only tuners that need a level 4 partner for a synchro summon.</summary>
    private bool LacksLevel4ForSynchro()
    {
        var monsters = FaceupMonsters.FindAll(HasLevel);
        return monsters.TrueForAll(card => card.IsTuner())
            && monsters.Exists(tuner => Bot.ExtraDeck.Exists(card => IsSynchro(card) && card.Level == tuner.Level + 4));
    }

    /// <summary>True if a Morvast monster should be summoned and used as link material, so that the graveyard has a card for the Grinder.</summary>
    private bool ShouldSummonMorvastForGrinder() =>
        IsReady(EdgeauraGrinder) && ((!summoned && Bot.HasInHand(EdgeauraGrinder)) || Bot.HasInMonstersZone(EdgeauraGrinder))
        && !Bot.Graveyard.Exists(IsFuel) && Bot.HasInExtra(MorvastHermit) && (WasUsed(EdgeauraSteward) || !Bot.HasInHand(EdgeauraSteward));

    /// <summary>True if a level 7 Morvast monster could be used with a small tuner or a token.</summary>
    private bool ShouldSummonLevel7Morvast() =>
        (!summoned && !Bot.HasInHand([EdgeauraWhetter, EdgeauraGrinder, GirlWithTheOilstone]) && Bot.HasInHand(SmallTuners))
        || (Bot.HasInExtra(DebtorWhoKeepsCount) && Bot.HasInMonstersZone(EdgeauraGlint) && !canOnlySummonWyrms);

    /// <summary>Summons a Morvast monster as the missing material for the Weatherwife, who then summons the Grinder.</summary>
    private bool MorvastEffectForWeatherwife() =>
        IsMorvastSummon && !summoned && Bot.HasInExtra(MorvastWeatherwife) && !IsAheadUnderMoth
        && Bot.Hand.Find(card => card.IsCode(EdgeauraWhetter)) is { } whetter && CanWhetterReveal([Card, whetter])
        && !WasUsed(EdgeauraWhetter) && !WasUsed(EdgeauraGrinder) && Bot.HasInHandOrInGraveyard(EdgeauraGrinder);

    /// <summary>Summons a Morvast monster if the trap Snapped at the Hilt needs a Wyrm to destroy.</summary>
    private bool MorvastEffectForSnapped() => IsMorvastSummon && !IsAheadUnderMoth && SnappedLacksWyrm;
}
