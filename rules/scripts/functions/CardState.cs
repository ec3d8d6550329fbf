using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Where a card is, how it came there, and what has been done to it.</summary>
internal static class CardState
{
    public static readonly HostFunction[] All =
    [
        Query("Card.GetNumber", card => card.Number),
        Query("Card.GetLocation", card => (int)card.Location),
        Query("Card.GetControler", card => card.Controller),
        Query("Card.GetOwner", card => card.Owner),
        Query("Card.GetSequence", card => card.Sequence),
        Query("Card.GetPosition", card => (int)card.Position),
        Query("Card.GetTurnID", card => card.ArrivedInTurn),
        Query("Card.GetMoveCount", card => card.Moves),
        Query("Card.GetExitCount", card => card.Exits),
        Query("Card.GetLifeCount", card => card.Lives),
        Moved("Card.GetReason", move => (int)move.Cause.Reason),
        Moved("Card.GetReasonPlayer", move => move.Cause.Player),
        Moved("Card.GetPreviousLocation", move => (int)move.From.Location),
        Moved("Card.GetPreviousControler", move => move.From.Controller),
        Moved("Card.GetPreviousPosition", move => (int)move.From.Position),
        Query("Card.GetOverlayCount", card => card.Materials.Count),
        HostFunction.Query("Card.GetColumn", call => call.Return(Zones.ColumnOf(call.Card(1), call.PlayerOf(2)))),
        HostFunction.Query("Card.GetCounter", call => call.Return(call.Card(1).CountersOf(call.Int(2)))),
        HostFunction.Query("Card.GetReasonCard", call => call.Return(call.MoveOf(call.Card(1)).Cause.Card)),
        HostFunction.Query("Card.GetEquipTarget", call => call.Return(call.Card(1).EquippedTo)),
        HostFunction.Query("Card.GetHolder", call => call.Return(call.Card(1).Holder)),
        Groups("Card.GetOverlayGroup", card => card.Materials),
        Groups("Card.GetEquipGroup", card => card.Equipment),
        Groups("Card.GetCardTarget", card => card.LastingTargets),
        Groups("Card.GetMaterial", card => card.MadeOf),

        Is("Card.IsLocation", (card, bits) => card.IsIn((CardLocation)bits)),
        Is("Card.IsControler", (card, player) => card.Controller == player),
        Is("Card.IsPosition", (card, bits) => ((int)card.Position & bits) != 0),
        WasMoved("Card.IsReason", (move, bits) => ((int)move.Cause.Reason & bits) != 0),
        WasMoved("Card.IsPreviousLocation", (move, bits) => ((int)move.From.Location & bits) != 0),
        WasMoved("Card.IsPreviousControler", (move, player) => move.From.Controller == player),
        WasMoved("Card.IsPreviousPosition", (move, bits) => ((int)move.From.Position & bits) != 0),
        Is("Card.IsSummonType", (card, bits) => ((int)card.SummonedBy & bits) != 0),
        HostFunction.Query("Card.IsPointedAtBy", call => call.Return(IsPointedAt(call.Card(1), call.Card(2)))),
        Is("Card.IsFaceup", (card, _) => card.IsFaceUp),
        Is("Card.IsFacedown", (card, _) => card.IsFaceDown),
        Is("Card.IsAttackPos", (card, _) => card.IsInAttackPosition),
        Is("Card.IsDefensePos", (card, _) => card.IsInDefencePosition),
        Is("Card.IsOnField", (card, _) => card.IsOnField),
        Is("Card.IsSpecialSummoned", (card, _) => card.Has(CardStatus.SpecialSummoned)),
        Is("Card.IsNormalSummoned", (card, _) => card.Has(CardStatus.NormalSummoned)),
        Is("Card.IsProperlySummoned", (card, _) => card.Has(CardStatus.ProperlySummoned)),
        Is("Card.WasNegated", (card, _) => card.WasNegated),
        Is("Card.HasAttacked", (card, _) => card.AttacksThisTurn > 0),
    ];

    public static bool IsPointedAt(Card card, Card link) =>
        card.IsIn(CardLocation.MonsterZone) && link.IsIn(CardLocation.MonsterZone)
        && (Zones.PointedAt(link) & Zones.BitOf(link.Controller, new ShortPlace(card.Controller, card.Location, card.Sequence))) != 0;

    private static HostFunction Query(string name, Func<Card, int> value) => HostFunction.Query(name, call => call.Return(value(call.Card(1))));

    private static HostFunction Is(string name, Func<Card, int, bool> holds) =>
        HostFunction.Query(name, call => call.Return(holds(call.Card(1), call.Int(2))));

    private static HostFunction Moved(string name, Func<CardMove, int> value) =>
        HostFunction.Query(name, call => call.Return(value(call.MoveOf(call.Card(1)))));

    private static HostFunction WasMoved(string name, Func<CardMove, int, bool> holds) =>
        HostFunction.Query(name, call => call.Return(holds(call.MoveOf(call.Card(1)), call.Int(2))));

    private static HostFunction Groups(string name, Func<Card, List<Card>> cards) => HostFunction.Query(name, call =>
    {
        using var group = call.Duel.Groups.Rent();
        foreach (var card in cards(call.Card(1))) group.Add(card);
        return call.Return(group);
    }).AsGroup();
}
