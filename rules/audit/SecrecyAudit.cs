using System.Collections.Frozen;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Checks what one viewer receives against the true state of a duel of the managed engine. For tests and tools. It shares no
/// code with <see cref="Masking"/>, whose mistakes it has to find. A kind of message that it does not know counts as a leak.
/// </summary>
public sealed class SecrecyAudit(IRulesDuel audited, int viewer)
{
    /// <summary>No effect looks deeper into a deck from its top; a prompt that names a card below that is a search in any case.</summary>
    private const int MaxTopCards = 10;

    /// <summary>Messages that name no card, or only one that the rules show to everybody at that moment.</summary>
    private static readonly FrozenSet<GameMessage> Harmless =
    [
        GameMessage.Start, GameMessage.Win, GameMessage.Retry, GameMessage.Waiting, GameMessage.NewTurn, GameMessage.NewPhase, GameMessage.MatchKill,
        GameMessage.ConfirmDecktop, GameMessage.DeckTop, GameMessage.ReverseDeck, GameMessage.RefreshDeck, GameMessage.SwapGraveDeck,
        GameMessage.Summoned, GameMessage.SpSummoned, GameMessage.FlipSummoning, GameMessage.FlipSummoned, GameMessage.FieldDisabled,
        GameMessage.Chained, GameMessage.ChainSolving, GameMessage.ChainSolved, GameMessage.ChainEnd, GameMessage.ChainNegated,
        GameMessage.ChainDisabled, GameMessage.RandomSelected, GameMessage.BecomeTarget, GameMessage.CardTarget, GameMessage.CancelTarget,
        GameMessage.Equip, GameMessage.Unequip, GameMessage.AddCounter, GameMessage.RemoveCounter, GameMessage.CardHint, GameMessage.PlayerHint,
        GameMessage.Damage, GameMessage.Recover, GameMessage.LpUpdate, GameMessage.PayLpCost, GameMessage.TossCoin, GameMessage.TossDice,
        GameMessage.Attack, GameMessage.Battle, GameMessage.AttackDisabled, GameMessage.DamageStepStart, GameMessage.DamageStepEnd,
        GameMessage.SelectYesNo, GameMessage.SelectOption, GameMessage.SelectPlace, GameMessage.SelectDisfield,
        GameMessage.AnnounceRace, GameMessage.AnnounceAttrib, GameMessage.AnnounceCard, GameMessage.AnnounceNumber,
    ];

    private readonly ManagedDuel duel = (ManagedDuel)audited;
    private readonly bool[] knowsDeckOrder = new bool[2];
    private readonly KnownHand[] hands = [new(), new()];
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
            case GameMessage.ShuffleHand: Check(ShuffleHand.Read(ref body)); break;
            case GameMessage.ShuffleExtra: CheckPile(body.Byte(), body.List<int>()); break;
            case GameMessage.TagSwap: Check(TagSwap.Read(ref body)); break;
            case GameMessage.ShuffleSetCard: Check(ShuffleSetCard.Read(ref body)); break;
            case GameMessage.Set or GameMessage.Summoning or GameMessage.SpSummoning: CheckCode(body.Int(), body.Many<CardPlace>(1)[0]); break;
            case GameMessage.Move: Check(Move.Read(ref body)); break;
            case GameMessage.PosChange: Check(PosChange.Read(ref body)); break;
            case GameMessage.Swap: Check(Swap.Read(ref body)); break;
            case GameMessage.ConfirmCards: Check(ConfirmCards.Read(ref body)); break;
            case GameMessage.Hint: Check(Hint.Read(ref body)); break;
            case GameMessage.Chaining: Check(Chaining.Read(ref body)); break;
            default: CheckHarmless(id); break;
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
            case GameMessage.SortChain:
                foreach (var card in SortChain.Read(ref body).Cards) CheckOffer(card.Code, card.Place);
                break;
            case GameMessage.SelectIdleCmd: Check(SelectIdleCmd.Read(ref body)); break;
            case GameMessage.SelectBattleCmd: Check(SelectBattleCmd.Read(ref body)); break;
            case GameMessage.SelectPosition: CheckCodeWithoutPlace(SelectPosition.Read(ref body).Code); break;
            default: CheckHarmless(id); break;
        }
    }

    private void CheckHarmless(GameMessage id)
    {
        if (!Harmless.Contains(id)) leak ??= "something that the audit cannot read";
    }

    private void Check(SelectIdleCmd prompt)
    {
        ListedCard[] cards = [.. prompt.Summons, .. prompt.SpecialSummons, .. prompt.PositionChanges, .. prompt.MonsterSets, .. prompt.SpellSets];
        foreach (var card in cards) CheckOffer(card.Code, card.Place);
        foreach (var effect in prompt.Effects) CheckOffer(effect.Code, effect.Place);
    }

    private void Check(SelectBattleCmd prompt)
    {
        foreach (var attacker in prompt.Attackers) CheckOffer(attacker.Code, attacker.Place);
        foreach (var effect in prompt.Effects) CheckOffer(effect.Code, effect.Place);
    }

    private void Check(Move move)
    {
        if (!IsVisible(move.From)) CheckCode(move.Code, move.To);
        if (move.From.Location == CardLocation.Hand && hands[move.From.Controller].Leave(move.From.Sequence) && !IsVisible(move.To))
            leak ??= $"which card left the hand of player {move.From.Controller} for {move.To.Location}: the viewer had seen some of them";
        if (move.To.Location == CardLocation.Hand) hands[move.To.Controller].Enter(move.To.Sequence, IsVisible(move.From));
    }

    private void Check(ShuffleHand shuffle)
    {
        CheckPile(shuffle.Player, shuffle.Cards);
        hands[shuffle.Player].Forget(shuffle.Cards.Length);
    }

    /// <summary>Checks a new chain link. Everybody sees whose effect it is.</summary>
    private void Check(Chaining link)
    {
        if (link.Place.Location == CardLocation.Hand) hands[link.Place.Controller].See(link.Place.Sequence);
    }

    private void Check(PosChange turn)
    {
        if ((turn.Position & CardPosition.FaceUp) == 0) CheckCode(turn.Code, turn.Place);
    }

    /// <summary>Checks a swap. Each player gives one card and gets the other, and so knows both.</summary>
    private void Check(Swap swap)
    {
        if (viewer != Viewer.Observer) return;
        CheckCode(swap.FirstCode, swap.First);
        CheckCode(swap.SecondCode, swap.Second);
    }

    private void Check(ConfirmCards shown)
    {
        foreach (var card in shown.Cards)
            if (card.Place.Location == CardLocation.Hand) hands[card.Place.Controller].See(card.Place.Sequence);
            else if (shown.Player != viewer && card.Place.Location == CardLocation.Deck) leak ??= $"card {card.Code} in a deck that another player looks at";
    }

    private void Check(Hint hint)
    {
        if (hint.Type != HintKind.Select) return;
        if (hint.Player != viewer) leak ??= "what another player is about to choose";
        CheckCodeWithoutPlace(hint.Data);
    }

    private void Check(UpdateData update)
    {
        if (update.Location == CardLocation.Deck) leak ??= "the order of a deck";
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
        foreach (var code in draw.Cards) hands[draw.Player].Draw(isSeen: code != 0);
        if (knowsDeckOrder[draw.Player]) leak ??= "a card that the viewer could foresee: the deck was searched and not shuffled";
    }

    private void Check(TagSwap swap)
    {
        CheckPile(swap.Player, swap.Hand);
        CheckPile(swap.Player, swap.Extra);
        hands[swap.Player].Forget(swap.Hand.Length);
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

    /// <summary>Checks the code of an offered card. A prompt ends its batch, so the table shows the card as the prompt means it.</summary>
    private void CheckOffer(int code, ShortPlace place)
    {
        if (code == 0 || place.Location == 0 || duel.Table.At(place.Controller, place.Location, place.Sequence) is not { } card) return;
        CheckCode(code, card.Place);
        if (place.Location != CardLocation.Deck) return;
        var isNearTop = place.Sequence >= duel.Table[place.Controller].Deck.Count - MaxTopCards;
        if (!isNearTop || !duel.DeckSecrecy.IsTakenFromTop(card)) knowsDeckOrder[place.Controller] = true;
    }

    /// <summary>Notes a leak if the code can only mean a face-down card on the other player's field.</summary>
    private void CheckCodeWithoutPlace(int code)
    {
        var meant = duel.AllCards.Where(card => card.Code == code).ToList();
        if (meant.Exists(card => card.IsOnField) && !meant.Exists(card => IsVisible(card.Place))) leak ??= $"card {code}, which lies face-down";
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
