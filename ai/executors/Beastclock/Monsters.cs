using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class BeastclockExecutor
{
    private static readonly (CardAttribute Material, int Fusion)[] Fusions =
        [(CardAttribute.Light, CardId.ClockJackInGilt), (CardAttribute.Earth, CardId.ClockJackInGranite)];

    /// <summary>The enemy's cards come first, so that a fusion costs the opponent something.</summary>
    private IEnumerable<ClientCard> Graveyards => Enemy.Graveyard.Concat(Bot.Graveyard);

    /// <summary>Comes early only as the winder's partner.</summary>
    private bool Card65367484Summon() => Bot.HasInHand(CardId.WinderOfTheMarketClock) && !Bot.HasInHand([CardId.BeastclockStoat, CardId.BeastclockPony]);

    /// <summary>Always; the trap first.</summary>
    private bool Card78872731Effect() => ChooseIds(CardId.OneMoreTurnOfTheKey, CardId.BeastclockPony, CardId.QuarterChime);

    /// <summary>The hare attaches itself outside the main phases.</summary>
    private bool Card31755044Effect()
    {
        if (Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2 || IsNegated) return false;
        var hasSpentWolf = FaceupMonsters.Exists(card => card.IsCode(CardId.BeastclockWolfOfMidnight) && !card.HasXyzMaterial());
        if (!hasSpentWolf) AI.SelectCard(CardId.BeastclockWolfOfMidnight);
        return true;
    }

    /// <summary>From the hand it waits for a battle of the bot's turn, or for a stronger enemy.</summary>
    private bool Card86120751Effect()
    {
        if (Card.Location != CardLocation.Hand) return true;
        if (IsNegated) return false;
        return Duel.Phase is DuelPhase.BattleStart or DuelPhase.BattleStep or DuelPhase.Damage && (IsOwnTurn || Util.IsOneEnemyBetter());
    }

    /// <summary>Waits for a LIGHT or EARTH monster in a graveyard. Its own graveyard effect is always used.</summary>
    private bool Card74063034Effect()
    {
        if (Card.Location == CardLocation.Grave) return true;
        foreach (var (attribute, fusion) in Fusions)
        {
            if (Graveyards.FirstOrDefault(card => card.HasAttribute(attribute)) is not { } material) continue;
            List<ClientCard> materials = GetCard86120751InGrave() is { } winder ? [winder, material] : [material];
            AI.SelectCard(fusion);
            AI.SelectMaterials(materials);
            return SummonIn(CardPosition.FaceUpAttack);
        }
        return false;
    }

    private ClientCard? GetCard86120751InGrave() => Graveyards.FirstOrDefault(card => card.IsCode(CardId.WinderOfTheMarketClock));

    /// <summary>Always; fetches the stoat, or the hare when a stoat is in reach.</summary>
    private bool Card57103969Effect()
    {
        var reachesStoat = Bot.HasInHandOrInSpellZone(CardId.QuarterChime) || Bot.HasInHand(CardId.BeastclockStoat);
        AI.SelectCard(reachesStoat ? CardId.BeastclockHare : CardId.BeastclockStoat);
        AI.SelectYesNo(true);
        return true;
    }

    /// <summary>One chime at a time trades a spent spell for a beast in defense.</summary>
    private bool Card46060017Effect()
    {
        if (Bot.GetSpells().Exists(card => card != Card && card.IsCode(CardId.QuarterChime))) return false;
        AI.SelectCard(CardId.BeaconForTheBeastFolk, CardId.LoftBehindTheClockFace, CardId.QuarterChime);
        AI.SelectNextCard(CardId.BeastclockStoat, CardId.BeastclockHare, CardId.BeastclockPony);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Outside a chain; on the field it gives the wolf new material.</summary>
    private bool Card73881652Effect()
    {
        if (Duel.CurrentChain.Count > 0) return false;
        if (Card.Location == CardLocation.Grave) return true;
        AI.SelectCard(CardId.BeastclockWolfOfMidnight);
        AI.SelectNextCard(CardId.BeastclockHare, CardId.BeastclockStoat, CardId.BeastclockPony);
        return true;
    }

    /// <summary>Always; a beast to stack on comes before a large monster.</summary>
    private bool Card83764718Effect() => ChooseIds(
        CardId.BeastclockStoat, CardId.BeastclockHare, CardId.ClockJackInGilt, CardId.GargantarOfTheWhiteScar, CardId.ClockJackInGranite,
        CardId.BeastclockOxOfNoon, CardId.BeastclockCockerelOfDawn, CardId.BeastclockStagOfDusk);
}
