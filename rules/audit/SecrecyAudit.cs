using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Checks what one viewer receives against the true state of a duel of the managed engine. For tests and tools. It shares no
/// code with <see cref="Masking"/>, whose mistakes it has to find.
/// </summary>
public sealed class SecrecyAudit(IRulesDuel audited, int viewer)
{
    /// <summary>No effect looks deeper into a deck from its top; a prompt that names a card below that is a search.</summary>
    private const int MaxTopCards = 10;

    private readonly ManagedDuel duel = (ManagedDuel)audited;
    private readonly bool[] knowsDeckOrder = new bool[2];
    private string? leak;

    /// <summary>Takes every message as the viewer receives it, before the duel goes on. Returns what it gives away, or null.</summary>
    public string? FindLeak(ReadOnlySpan<byte> message)
    {
        leak = null;
        var id = (GameMessage)message[0];
        var body = new MessageReader(message[1..]);
        if (!id.IsPrompt()) CheckEvent(id, ref body);
        else if (GameMessages.AskedPlayer(message) == viewer) CheckPrompt(id, ref body);
        else leak = "another player's prompt";
        return leak is null ? null : $"{id} tells viewer {viewer} {leak}";
    }

    private void CheckEvent(GameMessage id, ref MessageReader body)
    {
        switch (id)
        {
            case GameMessage.UpdateData: Check(UpdateData.Read(ref body)); break;
            case GameMessage.Draw: Check(Draw.Read(ref body)); break;
            case GameMessage.ShuffleDeck: knowsDeckOrder[body.Byte()] = false; break;
            case GameMessage.ShuffleHand or GameMessage.ShuffleExtra: CheckPile(body.Byte(), body.List<int>()); break;
            case GameMessage.TagSwap: Check(TagSwap.Read(ref body)); break;
            case GameMessage.ShuffleSetCard: Check(ShuffleSetCard.Read(ref body)); break;
            case GameMessage.Set or GameMessage.Summoning or GameMessage.SpSummoning: CheckCode(body.Int(), body.Many<CardPlace>(1)[0]); break;
            case GameMessage.Move when Move.Read(ref body) is var move && !IsVisible(move.From): CheckCode(move.Code, move.To); break;
            case GameMessage.PosChange when PosChange.Read(ref body) is var turn && (turn.Position & CardPosition.FaceUp) == 0:
                CheckCode(turn.Code, turn.Place);
                break;
            case GameMessage.Swap when viewer == Viewer.Observer && Swap.Read(ref body) is var swap:
                CheckCode(swap.FirstCode, swap.First);
                CheckCode(swap.SecondCode, swap.Second);
                break;
            case GameMessage.ConfirmCards when ConfirmCards.Read(ref body) is var shown && shown.Player != viewer:
                foreach (var card in shown.Cards)
                    if (card.Place.Location == CardLocation.Deck) leak ??= $"card {card.Code} in a deck that another player looks at";
                break;
        }
    }

    private void CheckPrompt(GameMessage id, ref MessageReader body)
    {
        switch (id)
        {
            case GameMessage.SelectCard:
                foreach (var card in SelectCard.Read(ref body).Cards) CheckOffer(card.Code, card.Place);
                break;
            case GameMessage.SelectUnselect:
                var prompt = SelectUnselect.Read(ref body);
                foreach (var card in prompt.Cards) CheckOffer(card.Code, card.Place);
                foreach (var card in prompt.Chosen) CheckOffer(card.Code, card.Place);
                break;
            case GameMessage.SelectTribute:
                foreach (var card in SelectTribute.Read(ref body).Cards) CheckOffer(card.Code, card.Place);
                break;
            case GameMessage.SelectSum:
                foreach (var card in SelectSum.Read(ref body).Cards) CheckOffer(card.Code, card.Place);
                break;
            case GameMessage.SelectCounter:
                foreach (var card in SelectCounter.Read(ref body).Cards) CheckOffer(card.Code, card.Place);
                break;
            case GameMessage.SelectChain:
                foreach (var effect in SelectChain.Read(ref body).Effects) CheckOffer(effect.Code, effect.Place);
                break;
            case GameMessage.SelectEffectYn:
                var question = SelectEffectYn.Read(ref body);
                CheckOffer(question.Code, question.Place);
                break;
            case GameMessage.SortCard:
                foreach (var card in SortCard.Read(ref body).Cards)
                    if (card.Place.Location != CardLocation.Deck) CheckOffer(card.Code, card.Place); // whoever sorts a deck's cards sees them
                break;
        }
    }

    private void Check(UpdateData update)
    {
        var records = new MessageReader(update.Records);
        for (var i = 0; CardQuery.TryRead(ref records, out var record); i++)
        {
            if (record.Fields == 0 || duel.Table.At(update.Player, update.Location, i) is not { } card) continue;
            CheckCode(card.Code, card.Place);
            if (record.ReasonCard != 0) CheckCode(record.ReasonCard, card.ReasonCard!.Place);
        }
    }

    private void Check(Draw draw)
    {
        CheckPile(draw.Player, draw.Cards);
        if (knowsDeckOrder[draw.Player]) leak ??= "a card that he could foresee: the deck was searched and not shuffled";
    }

    private void Check(TagSwap swap)
    {
        CheckPile(swap.Player, swap.Hand);
        CheckPile(swap.Player, swap.Extra);
        if (swap.TopCard != 0) leak ??= "the top card of a deck";
    }

    private void Check(ShuffleSetCard shuffle)
    {
        foreach (var place in shuffle.After)
            if (!place.IsNowhere && place.Controller != viewer) leak ??= "where a card went";
    }

    private void CheckPile(int player, ReadOnlySpan<int> codes)
    {
        foreach (var code in codes)
            if (player != viewer && code > 0) leak ??= $"card {code} of player {player}";
    }

    /// <summary>A prompt ends its batch, so the table shows the card as the prompt means it.</summary>
    private void CheckOffer(int code, ShortPlace place)
    {
        if (code == 0 || place.Location == 0 || duel.Table.At(place.Controller, place.Location, place.Sequence) is not { } card) return;
        CheckCode(code, card.Place);
        if (place.Location == CardLocation.Deck && place.Sequence < duel.Table[place.Controller].Deck.Count - MaxTopCards)
            knowsDeckOrder[place.Controller] = true;
    }

    private void CheckCode(int code, CardPlace place)
    {
        if (code != 0 && !IsVisible(place)) leak ??= $"card {code} in {place.Location} of player {place.Controller}";
    }

    private bool IsVisible(CardPlace place) => place.Controller == viewer || place.IsOverlay || place.Location switch
    {
        0 or CardLocation.Grave => true,
        CardLocation.Deck or CardLocation.Hand => false,
        _ => (place.Position & CardPosition.FaceDown) == 0,
    };
}
