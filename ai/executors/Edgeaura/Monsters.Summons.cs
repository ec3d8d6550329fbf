using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons from the hand.
public sealed partial class EdgeauraExecutor
{
    private bool IsMorvastSummon => Array.Exists(Morvasts, id => ActivateDescription == AIUtil.GetStringId(id, 0));

    private bool TakeNormalSummon() => summoned = true;

    /// <summary>It can make a token, or meets a tuner.</summary>
    private bool Card56495147Summon() =>
        ((Bot.HasInGraveyard(EdgeauraSnapped) && !WasUsed(EdgeauraGrinder) && !WasUsed(EdgeauraSnapped))
            || SummonLevel4ForSynchro()
            || (!CheckWhetherNegated() && Card56495147EffectCheck() && !WasUsed(EdgeauraGrinder)))
        && TakeNormalSummon();

    /// <summary>It can make a token, or meets a tuner.</summary>
    private bool Card20001443Summon() =>
        (SummonLevel4ForSynchro() || (!CheckWhetherNegated() && Card20001443EffectCheck() && !WasUsed(EdgeauraWhetter))) && TakeNormalSummon();

    /// <summary>One of the two that she can call would be worth summoning.</summary>
    private bool Card55273560Summon() =>
        !CheckWhetherNegated() && ((Card20001443Summon() && IsInDeck(EdgeauraWhetter)) || (Card56495147Summon() && IsInDeck(EdgeauraGrinder)));

    /// <summary>Whenever summoning is safe.</summary>
    private bool Card55273560SpSummon() => !CheckWhetherNegated() && !ShouldStopSummoning;

    /// <summary>A small tuner completes a synchro summon with a monster on the field.</summary>
    private bool TunerForSynchroSummon()
    {
        if (!Card.IsCode(SmallTuners) || FaceupMonsters.Exists(card => card.IsTuner())) return false;
        if (Bot.HasInExtra(MorvastHermit) && Bot.HasInHand(EdgeauraGrinder) && IsReady(EdgeauraGrinder)) return false;
        var partners = FaceupMonsters;
        var withMorvast = partners.Exists(card => card.Id is MorvastHillFog or MorvastNoonHaze)
            && Bot.ExtraDeck.Exists(card => IsSynchro(card) && card.Level == Card.Level + 7 && (!onlyWyrmSpSummon || IsWyrm(card)));
        return (withMorvast
                || (Bot.HasInExtra(QuellithBlackIce) && GetProblematicEnemyCardList(true, true).Count > 0
                    && partners.Exists(card => card.Level + Card.Level == 7))
                || (Bot.HasInExtra(DebtorWhoKeepsCount) && partners.Exists(card => IsExpendable(card) && card.Level + Card.Level == 11)))
            && TakeNormalSummon();
    }

    /// <summary>The trap needs a Wyrm to destroy.</summary>
    private bool WyrmForCard14821890Summon() => Card.Level <= 4 && IsWyrm(Card) && SnappedLacksWyrm && TakeNormalSummon();

    /// <summary>A lone tuner waits for a level 4 partner.</summary>
    private bool SummonLevel4ForSynchro()
    {
        var monsters = FaceupMonsters.FindAll(HasLevel);
        return monsters.TrueForAll(card => card.IsTuner())
            && monsters.Exists(tuner => Bot.ExtraDeck.Exists(card => IsSynchro(card) && card.Level == tuner.Level + 4));
    }

    /// <summary>Linked away, a Morvast would be the first thing in the graveyard for the Grinder.</summary>
    private bool MorvastSpSummonForCard56495147Check() =>
        IsReady(EdgeauraGrinder) && ((!summoned && Bot.HasInHand(EdgeauraGrinder)) || Bot.HasInMonstersZone(EdgeauraGrinder))
        && !Bot.Graveyard.Exists(IsFuel) && Bot.HasInExtra(MorvastHermit) && (WasUsed(EdgeauraSteward) || !Bot.HasInHand(EdgeauraSteward));

    /// <summary>A level 7 Morvast would meet a small tuner, or a token.</summary>
    private bool Level7MorvastSpSummonCheck() =>
        (!summoned && !Bot.HasInHand([EdgeauraWhetter, EdgeauraGrinder, GirlWithTheOilstone]) && Bot.HasInHand(SmallTuners))
        || (Bot.HasInExtra(DebtorWhoKeepsCount) && Bot.HasInMonstersZone(EdgeauraGlint) && !onlyWyrmSpSummon);

    /// <summary>A Morvast is the extra material for the Weatherwife, who then brings the Grinder.</summary>
    private bool MorvastForCard78917791SpSummon() =>
        IsMorvastSummon && !summoned && Bot.HasInExtra(MorvastWeatherwife) && !IsAheadUnderMoth
        && Bot.Hand.Find(card => card.IsCode(EdgeauraWhetter)) is { } whetter && Card20001443EffectCheck([Card, whetter])
        && !WasUsed(EdgeauraWhetter) && !WasUsed(EdgeauraGrinder) && Bot.HasInHandOrInGraveyard(EdgeauraGrinder);

    /// <summary>The trap needs a Wyrm to destroy.</summary>
    private bool MorvastForCard14821890SpSummon() => IsMorvastSummon && !IsAheadUnderMoth && SnappedLacksWyrm;
}
