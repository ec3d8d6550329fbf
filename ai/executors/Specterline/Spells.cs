using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class SpecterlineExecutor
{
    /// <summary>Searches for the Pike, unless the Larder would only discard it.</summary>
    private bool DredgingTheDeepEndEffect() => !DefaultSpellWillBeNegated() && !(usedLarder && summoned);

    /// <summary>Searches for the Pond, unless the Larder would only discard a second one.</summary>
    private bool AskTheWayToTheFairEffect() => !DefaultSpellWillBeNegated() && !(usedLarder && HasPond);

    /// <summary>Always activates: takes what the Pond and the Line lack, then cards that draw.</summary>
    private bool ThePedlarsTrayEffect()
    {
        var hasLine = Bot.HasInHandOrInSpellZone(CardId.SpecterlinePulledTaut);
        var reachesPond = Bot.HasInHandOrInSpellZone(PondOrFloat);
        int[] line = !hasLine && (reachesPond || Bot.HasInGraveyard(CardId.SpecterlinePond)) ? [CardId.SpecterlinePulledTaut] : [];
        int[] others = reachesPond
            ? [CardId.EverythingOutOfTheLarder, CardId.WellOfForgetting, CardId.ARowOfScarecrows]
            : [CardId.SpecterlinePond, CardId.AskTheWayToTheFair, CardId.AFloatThatBobsByItself, CardId.EverythingOutOfTheLarder, CardId.ARowOfScarecrows];
        AI.SelectCard(line.Concat(others).ToList());
        return true;
    }

    /// <summary>Activates the Well if the deck has at least 18 cards.</summary>
    private bool WellOfForgettingEffect() => Bot.Deck.Count > 17;

    /// <summary>Activates one Pond at a time. Its effect is not used while the Line could still protect one of the two.</summary>
    private bool SpecterlinePondEffect()
    {
        if (DefaultSpellWillBeNegated()) return false;
        if (Card.Location == CardLocation.Hand) return !HasPond;
        var line = Card.IsFaceup() ? Bot.GetSpells().Find(card => card.IsCode(CardId.SpecterlinePulledTaut)) : null;
        if (line != null && !usedLine && (Util.IsChainTarget(Card) || Util.IsChainTarget(line))
            && Bot.GetMonsters().Exists(card => card.HasAttribute(CardAttribute.Water))) return false;
        AI.SelectPlace(Zones.z1 | Zones.z3);
        return ChooseIds(CardId.SpecterlineGaff);
    }

    /// <summary>Activates the Larder with at most one card in the hand, and a free zone beside its own.</summary>
    private bool EverythingOutOfTheLarderEffect()
    {
        if (DefaultSpellWillBeNegated()) return false;
        AI.SelectPlace(Zones.z2);
        if (Bot.Hand.Count > 1 || Bot.GetSpellCountWithoutField() > (Card.Location == CardLocation.Hand ? 3 : 4)) return false;
        usedLarder = true;
        return true;
    }
}
