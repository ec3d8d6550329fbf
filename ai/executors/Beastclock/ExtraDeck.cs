using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class BeastclockExecutor
{
    private static readonly int[] DetachOrder =
    [
        CardId.BeastclockStagOfDusk, CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockPony, CardId.BeastclockStoat,
        CardId.BeastclockHare,
    ];

    /// <summary>Pre-loads an Xyz summon on top of the first of these monsters that is on the field. False if none is.</summary>
    private bool StackOn(int[] bases, bool inDefense = true)
    {
        var index = Array.FindIndex(bases, code => Bot.HasInMonstersZone(code));
        if (index < 0) return false;
        AI.SelectYesNo(true);
        AI.SelectMaterials(bases[index]);
        if (inDefense) AI.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>Summons the Cockerel once a turn on top of the Stoat or the Stag.</summary>
    private bool BeastclockCockerelOfDawnSpSummon()
    {
        if (summonedCockerel) return false;
        return summonedCockerel = StackOn([CardId.BeastclockStoat, CardId.BeastclockStagOfDusk]);
    }

    /// <summary>Summons the Ox once a turn on top of the Cockerel or the Stoat; on another beast only if the graveyard has a better one to attach.</summary>
    private bool BeastclockOxOfNoonSpSummon()
    {
        if (summonedOx) return false;
        var hasStoat = Bot.HasInGraveyard(CardId.BeastclockStoat);
        return summonedOx = StackOn([CardId.BeastclockCockerelOfDawn, CardId.BeastclockStoat])
            || ((hasStoat || Bot.HasInGraveyard(CardId.BeastclockHare)) && StackOn([CardId.BeastclockPony], inDefense: false))
            || (hasStoat && StackOn([CardId.BeastclockHare], inDefense: false));
    }

    /// <summary>Summons the Stag once a turn on top of the first of the Ox, the Cockerel, the Stoat and the Pony that is there.</summary>
    private bool BeastclockStagOfDuskSpSummon()
    {
        if (summonedStag) return false;
        return summonedStag = StackOn([CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockStoat,
            CardId.BeastclockPony]);
    }

    /// <summary>Always summons the Wolf, which is the last monster on the stack.</summary>
    private bool BeastclockWolfOfMidnightSpSummon()
    {
        AI.SelectMaterials([CardId.BeastclockStagOfDusk, CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockPony]);
        return true;
    }

    /// <summary>Summons the Stag in defense position with two monsters, not on top of another Xyz monster.</summary>
    private bool BeastclockStagOfDuskSpSummonWithTwo()
    {
        AI.SelectYesNo(false);
        AI.SelectPosition(CardPosition.FaceUpDefence);
        AI.SelectMaterials([CardId.BeastclockStoat, CardId.EarlyRiserOfTheWatch, CardId.BeastclockHare, CardId.WinderOfTheMarketClock]);
        return true;
    }

    /// <summary>Summons the Jackdaw if the graveyard has at least three monsters.</summary>
    private bool JackdawInTheClockworkSpSummon()
    {
        AI.SelectMaterials([CardId.EarlyRiserOfTheWatch, CardId.WinderOfTheMarketClock]);
        return Bot.GetGraveyardMonsters().Count > 2;
    }

    /// <summary>Activates the Cockerel if the Hare or the Pony is in the graveyard.</summary>
    private bool BeastclockCockerelOfDawnEffect()
    {
        if (!Bot.HasInGraveyard([CardId.BeastclockHare, CardId.BeastclockPony])) return false;
        AI.SelectCard(DetachOrder);
        AI.SelectNextCard(CardId.BeastclockHare, CardId.BeastclockPony);
        return true;
    }

    /// <summary>Activates the Ox; replaces the Cockerel among its materials with a beast from the graveyard.</summary>
    private bool BeastclockOxOfNoonEffect()
    {
        AI.SelectCard(CardId.BeastclockCockerelOfDawn);
        AI.SelectNextCard(CardId.BeastclockOxOfNoon);
        AI.SelectThirdCard(CardId.BeastclockStoat, CardId.BeastclockHare, CardId.BeastclockPony);
        return true;
    }

    /// <summary>Activates the Stag; searches for the Hare, or for the Stoat if the hand has only the Hare.</summary>
    private bool BeastclockStagOfDuskEffect()
    {
        AI.SelectCard(
            CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockWolfOfMidnight, CardId.WinderOfTheMarketClock,
            CardId.EarlyRiserOfTheWatch);
        var lacksStoat = Bot.HasInHand(CardId.BeastclockHare) && !Bot.HasInHand(CardId.BeastclockStoat);
        AI.SelectNextCard(lacksStoat ? CardId.BeastclockStoat : CardId.BeastclockHare);
        return true;
    }

    /// <summary>Activates the Wolf if there is a face-up enemy card to target and the last chain link is not the bot's own.</summary>
    private bool BeastclockWolfOfMidnightEffect()
    {
        if (Duel.LastChainPlayer == 0) return false;
        if ((Util.GetBestEnemyMonster(onlyFaceup: true) ?? Util.GetBestEnemySpell(onlyFaceup: true)) is not { } target) return false;
        AI.SelectCard(DetachOrder);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Activates the Jackdaw; returns a Stoat to the deck.</summary>
    private bool JackdawInTheClockworkEffect()
    {
        AI.SelectCard(CardId.BeastclockStoat, CardId.WinderOfTheMarketClock, CardId.BeastclockHare);
        AI.SelectNextCard(CardId.BeastclockStoat, CardId.JackdawInTheClockwork);
        return true;
    }

    /// <summary>Activates the effect that an Xyz monster has from the Stoat among its materials. It summons the next Stoat in defense position.</summary>
    private bool EffectFromStoatMaterial()
    {
        if (ActivateDescription != AIUtil.GetStringId(CardId.BeastclockStoat, 1)) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }
}
