using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;

namespace Kestrel.Duel.Recipe;

/// <summary>Checks recipes against the local player's side of a duel.</summary>
public static class RecipeBoardSnapshot
{
    /// <summary>Scales and other monsters among the spells are no material.</summary>
    private static readonly (CardLocation Location, RecipeZone Zone)[] Zones =
    [
        (CardLocation.Hand, RecipeZone.Hand), (CardLocation.MonsterZone, RecipeZone.Field), (CardLocation.Grave, RecipeZone.Grave),
        (CardLocation.Removed, RecipeZone.Banished), (CardLocation.Extra, RecipeZone.Extra),
    ];

    public static BoardSnapshot FromLocalPlayer(DuelSession session)
    {
        var board = new BoardSnapshot();
        foreach (var (location, zone) in Zones)
            foreach (var card in session.Cards.GCS_GetLocationCards(0, location).Where(card => zone != RecipeZone.Field || !card.p.IsFaceDown))
                board.Add(card.data, zone, card);
        return board;
    }

    /// <summary>An open main-phase prompt knows best what can be summoned, by itself or by the effect of another card.</summary>
    public static RecipeStatus Evaluate(Recipe recipe, DuelSession session)
    {
        var status = RecipeEngine.Evaluate(recipe, FromLocalPlayer(session));
        if (!session.IsPromptOpen || session.currentMessage != GameMessage.SelectIdleCmd) return status;
        var isBySpell = status.completeWithHand && recipe.kind is RecipeKind.Fusion or RecipeKind.Ritual;
        var prompt = (session.Dispatcher.Retried ?? session.Current.Package).Read<SelectIdleCmd>();
        status.summonableNow = false;
        foreach (var offer in prompt.SpecialSummons) status.summonableNow |= offer.Code == recipe.cardId;
        foreach (var offer in prompt.Effects) status.summonableNow |= isBySpell && Summons(CardsManager.Get(offer.Code), recipe.kind);
        return status;
    }

    /// <summary>Whether an effect of the card may bring a monster of this kind.</summary>
    private static bool Summons(Card card, RecipeKind kind) =>
        kind == RecipeKind.Fusion ? (card.Category & CardDeeds.Fuses) != 0 : card.HasType(CardType.Ritual) && !card.HasType(CardType.Monster);

    /// <summary>Prepares the recipes of the submitted deck.</summary>
    public static void WarmForDuel()
    {
        if (RecipeHints.Enabled && TcpHelper.deck is { } deck)
            RecipeEngine.Current.Warm(deck.Extra.Concat(deck.Main.Where(id => RecipeDataSource.GetCard(id)?.Is(CardType.Ritual) == true)));
    }
}
