using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Moves and summons.</content>
public sealed partial class DuelState
{
    private const CardType NeedsProperSummon = CardType.Fusion | CardType.Ritual | CardType.Synchro | CardType.Xyz | CardType.SpSummon | CardType.Link;

    /// <summary>The monsters of the last summon. Those of a pendulum summon are declared one by one and complete together.</summary>
    private readonly List<GameCard> summoned = [];

    /// <summary>The monsters destroyed since the last attack began, with the side that had them.</summary>
    private readonly List<(GameCard Card, int Side)> fallen = [];

    private bool isSummonComplete;

    private void Move(Move move)
    {
        var (from, to) = (Checked(move.From), Checked(move.To) with { reason = (MoveReason)move.Reason });
        var card = Cards.GCS_Get(from) is { IsTemporary: false } found ? found : Cards.GCS_Create(from);
        card.SetCode(move.Code);
        MoveCards([(card, to)]);
        if (!to.IsReason(MoveReason.Material) || to.location == from.location || from.IsOverlay) return;
        if (materialCards.Count == 0) MaterialReason = to.reason;
        materialCards.Remove(card);
        materialCards.Add(card);
    }

    private void ChangePosition(PosChange turn)
    {
        ES_hint = StringHelper.GetUnsafe(Moments.PositionChanged);
        if (Find(turn.Place) is not { } card) return;
        card.SetCode(turn.Code);
        MoveCards([(card, Setup.ToGps(turn.Place) with { position = turn.Position })]);
    }

    /// <summary>Swaps two cards. Each keeps its own battle position.</summary>
    private void Swap(Swap swap)
    {
        var (one, other) = (Setup.ToGps(swap.First), Setup.ToGps(swap.Second));
        if (one.controller != other.controller) ES_hint = StringHelper.GetUnsafe(Moments.ControlChanged);
        if (Find(swap.First) is not { } first || Find(swap.Second) is not { } second || first == second) return;
        first.SetCode(swap.FirstCode);
        second.SetCode(swap.SecondCode);
        MoveCards([(first, other with { position = one.position }), (second, one with { position = other.position })]);
    }

    private void DeclareSummon(Summoning summon)
    {
        if (BeginSummon(summon.Place, summon.Code, "“[?]” is Normal Summoned") is not { } card) return;
        Sides[card.p.controller].SummonCount++;
        card.AddStringTail(Loc.Text("Normal Summoned"));
    }

    private void DeclareSummon(SpSummoning summon)
    {
        if (BeginSummon(summon.Place, summon.Code, "“[?]” is Special Summoned") is not { } card) return;
        Sides[card.p.controller].SpSummonCount++;
        if (summoned.Count > 1) ES_hint = Loc.Text("[?] are Special Summoned", NamesOf(summoned));
    }

    private void DeclareSummon(FlipSummoning summon)
    {
        if (BeginSummon(summon.Place, summon.Code, "“[?]” is Flip Summoned") is not { } card) return;
        card.RefreshData();
        MoveCards([(card, card.p with { position = CardPosition.FaceUpAttack, reason = 0 })]);
    }

    private void CompleteSummon(int moment)
    {
        isSummonComplete = true;
        ES_hint = MomentText(moment);
    }

    /// <summary>A summon or a battle is told with the names of its monsters.</summary>
    private string MomentText(int moment)
    {
        var names = NamesOf(summoned);
        return (moment, summoned.Count) switch
        {
            (Moments.InDamageStep, _) when fallen is [var (card, side)] =>
                Loc.Text(side == 0 ? "Your “[?]” was destroyed" : "Your opponent's “[?]” was destroyed", card.data.Name ?? ""),
            (Moments.InDamageStep, _) when fallen.Count > 1 => Loc.Text("[?] were destroyed", NamesOf(fallen.Select(each => each.Card))),
            (Moments.Summoned, > 0) => Loc.Text("[?] has been summoned", names),
            (Moments.SpSummoned, 1) => Loc.Text("[?] has been Special Summoned", names),
            (Moments.SpSummoned, > 1) => Loc.Text("[?] have been Special Summoned", names),
            (Moments.FlipSummoned, > 0) => Loc.Text("[?] has been Flip Summoned", names),
            _ => StringHelper.Get(moment),
        };
    }

    /// <summary>Says each name once, with the number of its cards if there are several.</summary>
    private static string NamesOf(IEnumerable<GameCard> cards) => cards
        .GroupBy(card => card.data.Name ?? "", (name, same) => Loc.Text("“[?]”", name) + (same.Count() is > 1 and var count ? $" ×{count}" : ""))
        .DefaultIfEmpty("").Aggregate((one, other) => Loc.Text("{0}, {1}", one, other));

    private GameCard? BeginSummon(CardPlace place, int code, string moment)
    {
        if (Find(place) is not { } card) return null;
        card.SetCode(code);
        ES_hint = Loc.Text(moment, card.data.Name ?? "");
        if (isSummonComplete) summoned.Clear();
        isSummonComplete = false;
        if (!summoned.Contains(card)) summoned.Add(card);
        (change.Side, change.Materials) = (card.p.controller, [.. materialCards]);
        materialCards.Clear();
        return card;
    }

    /// <summary>Moves the cards at the same time, so they can take each other's places.</summary>
    private void MoveCards(IReadOnlyList<(GameCard Card, GPS To)> moves)
    {
        MoveCount++;
        var before = moves.Select(move => move.Card.data).ToList();
        Cards.Move(moves);
        foreach (var ((card, _), data) in moves.Zip(before))
        {
            Arrive(card);
            change.Moves.Add(new CardMove(card, card.cacheP, card.p, data, applying));
            lastMoveCard = card;
        }
    }

    private void Arrive(GameCard card)
    {
        var (from, to) = (card.cacheP, card.p);
        if (from.location == CardLocation.MonsterZone && to.location != from.location && to.IsReason(MoveReason.Destroy))
        {
            fallen.RemoveAll(other => other.Card == card);
            fallen.Add((card, from.controller));
        }
        if (!isSummonComplete && to.location != CardLocation.MonsterZone) summoned.Remove(card); // its summon was negated
        if (to.location != from.location || to.IsFaceDown) ForgetHistory(card);
        card.setTurn = card.IsFaceDownOnSpellZone() ? turns : 0;
        NoteSummon(card);
    }

    private void ForgetRemovedCards()
    {
        foreach (var cards in new[] { cardsBeTarget, materialCards, summoned }) cards.RemoveAll(static card => card.IsDisposed);
        fallen.RemoveAll(static each => each.Card.IsDisposed);
        foreach (var link in Chain) link.Targets.RemoveAll(static target => target.Card.IsDisposed);
    }

    /// <summary>Notes on a fallen monster that no effect can revive it. Its record may tell so only after the move.</summary>
    private static void NoteSummon(GameCard card)
    {
        var note = Loc.Text("Not properly summoned");
        card.RemoveStringTail(note, all: true);
        if (card.p.InLocation(CardLocation.Grave | CardLocation.Removed) && !card.SemiNomiSummoned
            && CardsManager.Find(card.data.Id) is { } printed && printed.HasAllTypes(CardType.Monster, NeedsProperSummon))
            card.AddStringTail(note);
    }

    private void ForgetHistory(GameCard card)
    {
        card.targets.Clear();
        card.equipedCard = null;
        card.Disabled = card.setOverTurn = card.wasPlayed = false;
        card.usedEffects.Clear();
        foreach (var other in Cards) other.targets.Remove(card);
        card.RefreshData();
    }

    /// <summary>A card must not end up on a side that does not exist.</summary>
    private GPS Checked(CardPlace place) =>
        place.Controller <= 1 ? Setup.ToGps(place)
        : place.IsNowhere ? default
        : throw new InvalidDataException($"There is no player {place.Controller}.");
}
