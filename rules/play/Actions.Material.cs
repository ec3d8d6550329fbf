using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <content>What becomes of the material of a summon.</content>
internal sealed partial class Actions
{
    /// <summary>
    /// Uses up cards for a summon: they lie under an xyz monster, and go to a pile for any other. Cards that were under a monster
    /// already only change their holder.
    /// </summary>
    public void UseAsMaterial(Card summoned, CardGroup materials, int player, MoveReason kind, CardLocation to = CardLocation.Grave)
    {
        var cause = new Cause(MoveReason.Material | kind, player, summoned);
        using var used = duel.Groups.Rent();
        foreach (var material in materials)
            if (material.Holder is null) used.Add(material);

        if (cause.Is(MoveReason.Xyz))
            foreach (var material in materials) MoveUnder(material, summoned, cause);
        else SendMaterial(used, to, cause);
        foreach (var material in used) summoned.MadeOf.Add(material);
        EventQueue.Raise(DuelEvent.UsedAsMaterial, used, cause);
    }

    /// <summary>Sends the material under a card to the graveyard, when the card leaves the field, or finds no room there.</summary>
    public void DropMaterials(Card card, int player)
    {
        var cause = new Cause(MoveReason.Rule | MoveReason.LostTarget, player);
        using var dropped = duel.Groups.Rent();
        for (var i = card.Materials.Count - 1; i >= 0; i--) dropped.Add(card.Materials[i]);
        SendAll(dropped, CardLocation.Grave, CardPosition.FaceUpAttack, cause, DuelEvent.SentToGrave);
    }

    /// <summary>Sends material away. Cards that are in the graveyard already are banished. A ritual tributes those from hand and field.</summary>
    private void SendMaterial(CardGroup materials, CardLocation to, in Cause cause)
    {
        using var banished = duel.Groups.Rent();
        using var released = duel.Groups.Rent();
        using var sent = duel.Groups.Rent();
        EventQueue.NextMoment();
        foreach (var card in materials)
        {
            if (to == CardLocation.Deck) sent.Add(card);
            else if (to == CardLocation.Removed || card.IsIn(CardLocation.Grave)) banished.Add(card);
            else (cause.Is(MoveReason.Ritual) && card.IsIn(CardLocation.Hand | CardLocation.MonsterZone) ? released : sent).Add(card);
        }
        SendAll(banished, CardLocation.Removed, CardPosition.FaceUpAttack, cause, DuelEvent.Banished);
        SendAll(released, CardLocation.Grave, CardPosition.FaceUpAttack, cause.With(MoveReason.Release), DuelEvent.SentToGrave);
        EventQueue.Raise(DuelEvent.Released, released, cause.With(MoveReason.Release));
        if (to == CardLocation.Deck) SendAll(sent, CardLocation.Deck, CardPosition.FaceDownDefence, cause, DuelEvent.SentToDeck);
        else SendAll(sent, CardLocation.Grave, CardPosition.FaceUpAttack, cause, DuelEvent.SentToGrave);
        ShuffleDecksOf(materials);
    }

    /// <summary>Shuffles each deck that one of the cards has just left or entered.</summary>
    private void ShuffleDecksOf(CardGroup cards)
    {
        var owners = 0;
        foreach (var card in cards)
            if (card.Location == CardLocation.Deck || card.Previous.Location == CardLocation.Deck) owners |= 1 << card.Owner;
        for (var player = 0; player < 2; player++)
            if ((owners >> player & 1) != 0) ShuffleDeck(player);
    }
}
