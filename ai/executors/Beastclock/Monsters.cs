using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class BeastclockExecutor
{
    private static readonly (CardAttribute Material, int Fusion)[] Fusions =
        [(CardAttribute.Light, CardId.ClockJackInGilt), (CardAttribute.Earth, CardId.ClockJackInGranite)];

    /// <summary>The cards of both graveyards. The enemy's come first, so that a fusion uses up the opponent's cards.</summary>
    private IEnumerable<ClientCard> Graveyards => Enemy.Graveyard.Concat(Bot.Graveyard);

    /// <summary>Summons the Early Riser early only if the hand has the Winder as a partner, but neither the Stoat nor the Pony.</summary>
    private bool EarlyRiserOfTheWatchSpSummon() =>
        Bot.HasInHand(CardId.WinderOfTheMarketClock) && !Bot.HasInHand([CardId.BeastclockStoat, CardId.BeastclockPony]);

    /// <summary>Activates the effect of the Stoat or the Pony; chooses the trap One More Turn of the Key first.</summary>
    private bool StoatOrPonyEffect() => ChooseIds(CardId.OneMoreTurnOfTheKey, CardId.BeastclockPony, CardId.QuarterChime);

    /// <summary>Activates the Hare outside the main phases to attach it to the Wolf.</summary>
    private bool BeastclockHareEffect()
    {
        if (Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2 || IsNegated) return false;
        var hasSpentWolf = FaceupMonsters.Exists(card => card.IsCode(CardId.BeastclockWolfOfMidnight) && !card.HasXyzMaterial());
        if (!hasSpentWolf) AI.SelectCard(CardId.BeastclockWolfOfMidnight);
        return true;
    }

    /// <summary>Activates the Winder; from the hand only in a battle, on the bot's turn or against a stronger monster.</summary>
    private bool WinderOfTheMarketClockEffect()
    {
        if (Card.Location != CardLocation.Hand) return true;
        if (IsNegated) return false;
        return Duel.Phase is DuelPhase.BattleStart or DuelPhase.BattleStep or DuelPhase.Damage && (IsOwnTurn || Util.IsOneEnemyBetter());
    }

    /// <summary>Activates Made from Spare Parts if a graveyard has a LIGHT or EARTH monster to fuse. Always uses its effect in the graveyard.</summary>
    private bool MadeFromSparePartsEffect()
    {
        if (Card.Location == CardLocation.Grave) return true;
        foreach (var (attribute, fusion) in Fusions)
        {
            if (Graveyards.FirstOrDefault(card => card.HasAttribute(attribute)) is not { } material) continue;
            List<ClientCard> materials = GetWinderInGrave() is { } winder ? [winder, material] : [material];
            AI.SelectCard(fusion);
            AI.SelectMaterials(materials);
            return SummonIn(CardPosition.FaceUpAttack);
        }
        return false;
    }

    private ClientCard? GetWinderInGrave() => Graveyards.FirstOrDefault(card => card.IsCode(CardId.WinderOfTheMarketClock));

    /// <summary>Activates the Beacon; searches for the Stoat, or for the Hare if the Stoat can be had already.</summary>
    private bool BeaconForTheBeastFolkEffect()
    {
        var reachesStoat = Bot.HasInHandOrInSpellZone(CardId.QuarterChime) || Bot.HasInHand(CardId.BeastclockStoat);
        AI.SelectCard(reachesStoat ? CardId.BeastclockHare : CardId.BeastclockStoat);
        AI.SelectYesNo(true);
        return true;
    }

    /// <summary>Activates one Quarter Chime at a time; replaces a used spell with a beast in defense position.</summary>
    private bool QuarterChimeEffect()
    {
        if (Bot.GetSpells().Exists(card => card != Card && card.IsCode(CardId.QuarterChime))) return false;
        AI.SelectCard(CardId.BeaconForTheBeastFolk, CardId.LoftBehindTheClockFace, CardId.QuarterChime);
        AI.SelectNextCard(CardId.BeastclockStoat, CardId.BeastclockHare, CardId.BeastclockPony);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates One More Turn of the Key outside of chains. On the field it gives the Wolf new material.</summary>
    private bool OneMoreTurnOfTheKeyEffect()
    {
        if (Duel.CurrentChain.Count > 0) return false;
        if (Card.Location == CardLocation.Grave) return true;
        AI.SelectCard(CardId.BeastclockWolfOfMidnight);
        AI.SelectNextCard(CardId.BeastclockHare, CardId.BeastclockStoat, CardId.BeastclockPony);
        return true;
    }

    /// <summary>Activates Whoever Answers First; prefers a beast to stack others on to a large monster.</summary>
    private bool WhoeverAnswersFirstEffect() => ChooseIds(
        CardId.BeastclockStoat, CardId.BeastclockHare, CardId.ClockJackInGilt, CardId.GargantarOfTheWhiteScar, CardId.ClockJackInGranite,
        CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockStagOfDusk);
}
