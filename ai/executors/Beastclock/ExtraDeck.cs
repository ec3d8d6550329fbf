using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class BeastclockExecutor
{
    private static readonly int[] DetachOrder =
    [
        CardId.BeastclockStagOfDusk, CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockPony, CardId.BeastclockStoat,
        CardId.BeastclockHare,
    ];

    /// <summary>Pre-loads the summon on top of the first of these monsters that is on the field. False without one.</summary>
    private bool StackOn(int[] bases, bool inDefense = true)
    {
        var index = Array.FindIndex(bases, code => Bot.HasInMonstersZone(code));
        if (index < 0) return false;
        AI.SelectYesNo(true);
        AI.SelectMaterials(bases[index]);
        if (inDefense) AI.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>Once a turn, on the stoat or the stag.</summary>
    private bool Card41375811Summon()
    {
        if (Card41375811Spsummoned) return false;
        return Card41375811Spsummoned = StackOn([CardId.BeastclockStoat, CardId.BeastclockStagOfDusk]);
    }

    /// <summary>Once a turn, on the cockerel or the stoat; on another beast only if the graveyard has a better one to attach.</summary>
    private bool Card11510448Summon()
    {
        if (Card11510448Spsummoned) return false;
        var hasStoat = Bot.HasInGraveyard(CardId.BeastclockStoat);
        return Card11510448Spsummoned = StackOn([CardId.BeastclockCockerelOfDawn, CardId.BeastclockStoat])
            || ((hasStoat || Bot.HasInGraveyard(CardId.BeastclockHare)) && StackOn([CardId.BeastclockPony], inDefense: false))
            || (hasStoat && StackOn([CardId.BeastclockHare], inDefense: false));
    }

    /// <summary>Once a turn, on the highest of the stack.</summary>
    private bool Card85115440Summon()
    {
        if (Card85115440Spsummoned) return false;
        return Card85115440Spsummoned = StackOn([CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockStoat, CardId.BeastclockPony]);
    }

    /// <summary>Always; the wolf ends the stack.</summary>
    private bool Card48905153Summon()
    {
        AI.SelectMaterials([CardId.BeastclockStagOfDusk, CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockPony]);
        return true;
    }

    /// <summary>Always; the stag of two monsters, in defense.</summary>
    private bool Card85115440XYZSummon()
    {
        AI.SelectYesNo(false);
        AI.SelectPosition(CardPosition.FaceUpDefence);
        AI.SelectMaterials([CardId.BeastclockStoat, CardId.EarlyRiserOfTheWatch, CardId.BeastclockHare, CardId.WinderOfTheMarketClock]);
        return true;
    }

    /// <summary>Waits for three monsters in the graveyard.</summary>
    private bool Card581014Summon()
    {
        AI.SelectMaterials([CardId.EarlyRiserOfTheWatch, CardId.WinderOfTheMarketClock]);
        return Bot.GetGraveyardMonsters().Count > 2;
    }

    /// <summary>Waits for the hare or the pony in the graveyard.</summary>
    private bool Card41375811Effect()
    {
        if (!Bot.HasInGraveyard([CardId.BeastclockHare, CardId.BeastclockPony])) return false;
        AI.SelectCard(DetachOrder);
        AI.SelectNextCard(CardId.BeastclockHare, CardId.BeastclockPony);
        return true;
    }

    /// <summary>Always; trades the cockerel under it for a beast of the graveyard.</summary>
    private bool Card11510448Effect()
    {
        AI.SelectCard(CardId.BeastclockCockerelOfDawn);
        AI.SelectNextCard(CardId.BeastclockOxOfNoon);
        AI.SelectThirdCard(CardId.BeastclockStoat, CardId.BeastclockHare, CardId.BeastclockPony);
        return true;
    }

    /// <summary>Always; fetches the hare, or the stoat to go with it.</summary>
    private bool Card85115440Effect()
    {
        AI.SelectCard(
            CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockWolfOfMidnight, CardId.WinderOfTheMarketClock,
            CardId.EarlyRiserOfTheWatch);
        var lacksStoat = Bot.HasInHand(CardId.BeastclockHare) && !Bot.HasInHand(CardId.BeastclockStoat);
        AI.SelectNextCard(lacksStoat ? CardId.BeastclockStoat : CardId.BeastclockHare);
        return true;
    }

    /// <summary>Waits for a face-up enemy card, and never answers the bot's own link.</summary>
    private bool Card48905153Effect()
    {
        if (Duel.LastChainPlayer == 0) return false;
        if ((Util.GetBestEnemyMonster(onlyFaceup: true) ?? Util.GetBestEnemySpell(onlyFaceup: true)) is not { } target) return false;
        AI.SelectCard(DetachOrder);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Always; puts a stoat back into the deck.</summary>
    private bool Card581014Effect()
    {
        AI.SelectCard(CardId.BeastclockStoat, CardId.WinderOfTheMarketClock, CardId.BeastclockHare);
        AI.SelectNextCard(CardId.BeastclockStoat, CardId.JackdawInTheClockwork);
        return true;
    }

    /// <summary>The effect that the stoat gives to its holder, whichever that is. The next stoat comes in defense.</summary>
    private bool Card78872731MaterialEffect()
    {
        if (ActivateDescription != AIUtil.GetStringId(CardId.BeastclockStoat, 1)) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }
}
