using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Pre-loads answers. The steps that return bool agree when they have done so: a condition reads "test && step && step".
public sealed partial class HexworkExecutor
{
    private void SelectSpellZone(bool avoidAFingerOnTheLips) => AI.SelectPlace(SpellZones.Choose(Duel, Card, avoidAFingerOnTheLips, negatedColumns));

    /// <summary>Pre-loads the spell to discard: first one that is more useful in the graveyard, then one that returns, and last one that is lost.</summary>
    private void SelectDiscardSpell()
    {
        var onField = Faceup(Bot.GetSpells());
        var ragbags = onField.FindAll(card => card.IsCode(HexworkRagbag));
        if (Bot.HasInHand(LoosePageOfCharms) && WardsInDeck > 0) DiscardFirst(LoosePageOfCharms);
        else if (Bot.HasInHand(BadPenny)) DiscardFirst(BadPenny);
        else if (IsUnused(HexworkPatternBook) && onField.Find(card => card.IsCode(HexworkPatternBook)) is { } book) SendFromField(book);
        else if (ragbags.Count >= 2 && IsUnused(HexworkRagbag)) SendFromField(ragbags[0]);
        else if (Bot.Hand.Exists(IsHexworkSpell)) DiscardHexworkSpell();
        else if (Bot.HasInHand(CurtainsDrawnEarly) && Bot.ExtraDeck.Count < 6) DiscardFirst(CurtainsDrawnEarly);
        else if (ragbags.Count > 0) SendFromField(ragbags[0]);
        else AI.SelectCard(MowingToMatchNextDoor, StormWithTwoMouths, CurtainsDrawnEarly, HorseshoeOverTheDoor, SaltAlongTheSill,
            WeHaveOneOfThoseAtHome, StruckFromTheParishBook);

        void SendFromField(ClientCard spell)
        {
            AI.SelectCard(spell);
            ActivatedCards.Add(spell.Id);
        }
    }

    private void DiscardHexworkSpell()
    {
        int[] last = IsEnemyTurn ? [HexworkSituationVacant, HexworkMorningBell] : [HexworkMorningBell, HexworkSituationVacant];
        if (!DiscardFirst([HexworkPatternBook, HexworkRagbag, HexworkOvertime, HexworkRushOrder, HexworkUnpicking, .. last]))
            AI.SelectCard(HexworkPatternBook, HexworkRagbag);
    }

    private bool DiscardFirst(params int[] ids) => Array.Find(ids, Bot.HasInHand) is > 0 and var id && Select(Bot.Hand.Where(card => card.IsCode(id)));

    /// <summary>Pre-loads the spell to discard and the targets. False if there are no targets.</summary>
    private bool DiscardFor(List<ClientCard> targets)
    {
        if (targets.Count == 0) return false;
        SelectDiscardSpell();
        AI.SelectNextCard(targets);
        return true;
    }

    private bool Select(IEnumerable<ClientCard> cards)
    {
        AI.SelectCard([.. cards]);
        return true;
    }

    private bool SelectFirst(int[] ids, Predicate<int> fits) => Array.Find(ids, fits) is > 0 and var id && ChooseIds(id);

    private bool Place()
    {
        SelectSpellZone(true);
        return true;
    }

    private bool Record()
    {
        ActivatedCards.Add(Card.Id);
        return true;
    }
}
