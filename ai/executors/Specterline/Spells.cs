using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class SpecterlineExecutor
{
    /// <summary>Searches for the Pike, unless the Larder would only discard it.</summary>
    private bool Card47325505eff() => !DefaultSpellWillBeNegated() && !(Card59750328eff_used && summon_used);

    /// <summary>Searches for the Pond, unless the Larder would only discard a second one.</summary>
    private bool Card73628505eff() => !DefaultSpellWillBeNegated() && !(Card59750328eff_used && HasPond);

    /// <summary>Always activates: takes what the Pond and the Line lack, then cards that draw.</summary>
    private bool Card98645731eff()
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
    private bool Card35261759eff() => Bot.Deck.Count > 17;

    /// <summary>Activates one Pond at a time. Its effect is not used while the Line could still protect one of the two.</summary>
    private bool Card2819435eff()
    {
        if (DefaultSpellWillBeNegated()) return false;
        if (Card.Location == CardLocation.Hand) return !HasPond;
        var line = Card.IsFaceup() ? Bot.GetSpells().Find(card => card.IsCode(CardId.SpecterlinePulledTaut)) : null;
        if (line != null && !Card19089195eff_used && (Util.IsChainTarget(Card) || Util.IsChainTarget(line))
            && Bot.GetMonsters().Exists(card => card.HasAttribute(CardAttribute.Water))) return false;
        AI.SelectPlace(Zones.z1 | Zones.z3);
        return ChooseIds(CardId.SpecterlineGaff);
    }

    /// <summary>Activates the Larder with at most one card in the hand, and a free zone beside its own.</summary>
    private bool Card59750328eff()
    {
        if (DefaultSpellWillBeNegated()) return false;
        AI.SelectPlace(Zones.z2);
        if (Bot.Hand.Count > 1 || Bot.GetSpellCountWithoutField() > (Card.Location == CardLocation.Hand ? 3 : 4)) return false;
        Card59750328eff_used = true;
        return true;
    }
}
