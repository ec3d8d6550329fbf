using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What a card is: its printed values, and what effects make of them.</summary>
internal static class CardFacts
{
    public static readonly HostFunction[] All =
    [
        Query("Card.GetCode", (_, card) => card.NameCode).AsFixed(),
        Query("Card.GetPrint", (_, card) => card.Code).AsFixed(),
        HostFunction.Query("Card.IsOriginalCode", call => call.Return(IsPrintedCode(call))),
        HostFunction.Query("Card.IsCode", IsCode, isChangeable: true),
        Query("Card.GetSetCard", (_, card) => (int)(card.Printed.Setcode & 0xFFFF)),
        HostFunction.Query("Card.IsSetCard", IsSetCard),

        Query("Card.GetOriginalType", (_, card) => (int)card.Printed.Type),
        Query("Card.GetType", (duel, card) => (int)duel.Values.Type(card), isChangeable: true),
        Masks("Card.IsOriginalType", (_, card) => (int)card.Printed.Type).AsFixed(),
        Masks("Card.IsType", (duel, card) => (int)duel.Values.Type(card), isChangeable: true),

        Query("Card.GetOriginalRace", (_, card) => (int)card.Printed.Race),
        Query("Card.GetRace", (duel, card) => (int)duel.Values.Race(card), isChangeable: true),
        Masks("Card.IsOriginalRace", (_, card) => (int)card.Printed.Race),
        Masks("Card.IsRace", (duel, card) => (int)duel.Values.Race(card), isChangeable: true),

        Query("Card.GetOriginalAttribute", (_, card) => (int)card.Printed.Attribute),
        Query("Card.GetAttribute", (duel, card) => (int)duel.Values.Attribute(card), isChangeable: true),
        Masks("Card.IsOriginalAttribute", (_, card) => (int)card.Printed.Attribute),
        Masks("Card.IsAttribute", (duel, card) => (int)duel.Values.Attribute(card), isChangeable: true),

        Query("Card.GetOriginalLevel", (_, card) => OriginalLevel(card)),
        Equals("Card.IsOriginalLevel", (_, card) => OriginalLevel(card)),
        .. Ranked("Level", (duel, card) => duel.Values.Level(card), isChangeable: true),
        .. Ranked("Rank", (_, card) => card.Printed.Is(CardType.Xyz) ? card.Printed.Level : 0),
        .. Ranked("Link", (_, card) => card.Printed.Is(CardType.Link) ? card.Printed.Level : 0).Select(function => function.AsFixed()),
        Query("Card.GetLinkMarker", (_, card) => (int)card.Printed.LinkMarker),
        Masks("Card.IsLinkMarker", (_, card) => (int)card.Printed.LinkMarker),
        Query("Card.GetLeftScale", (duel, card) => duel.Values.LeftScale(card), isChangeable: true),
        Query("Card.GetRightScale", (duel, card) => duel.Values.RightScale(card), isChangeable: true),

        Query("Card.GetTextAttack", (_, card) => card.Printed.Attack),
        Query("Card.GetBaseAttack", (duel, card) => duel.Values.BaseAttack(card), isChangeable: true),
        .. Ranked("Attack", (duel, card) => duel.Values.Attack(card), isChangeable: true),
        Query("Card.GetTextDefense", (_, card) => card.Printed.Defense),
        Query("Card.GetBaseDefense", (duel, card) => duel.Values.BaseDefence(card), isChangeable: true),
        HostFunction.Query("Card.NoteAdditions", NoteAdditions, isChangeable: true),
        .. Ranked("Defense", (duel, card) => card.Printed.Is(CardType.Link) ? -1 : duel.Values.Defence(card), isChangeable: true),
    ];

    /// <summary>Takes the kind of additions to a value that the effect which is registered next will set.</summary>
    private static int NoteAdditions(ScriptCall call)
    {
        call.Additions = call.Duel.Values.AdditionsTo((Change)call.Int(2), call.Card(1));
        return call.Return(true);
    }

    private static int OriginalLevel(Card card) => card.IsMonster && !card.Printed.Is(CardType.Xyz | CardType.Link) ? card.Printed.Level : 0;

    private static HostFunction Query(string name, Func<ManagedDuel, Card, int> value, bool isChangeable = false) =>
        HostFunction.Query(name, call => call.Return(value(call.Duel, call.Card(1))), isChangeable);

    private static HostFunction Masks(string name, Func<ManagedDuel, Card, int> value, bool isChangeable = false) =>
        HostFunction.Query(name, call => call.Return((value(call.Duel, call.Card(1)) & call.Int(2)) != 0), isChangeable);

    private static HostFunction Equals(string name, Func<ManagedDuel, Card, int> value) =>
        HostFunction.Query(name, call => call.Return(IsOneOf(call, value(call.Duel, call.Card(1)))));

    /// <summary>A number that a card may lack: then it is neither above nor below anything.</summary>
    private static HostFunction[] Ranked(string what, Func<ManagedDuel, Card, int> value, bool isChangeable = false)
    {
        var least = what is "Attack" or "Defense" ? 0 : 1;
        return
        [
            HostFunction.Query("Card.Get" + what, call => call.Return(Math.Max(0, value(call.Duel, call.Card(1)))), isChangeable),
            HostFunction.Query("Card.Is" + what, call => call.Return(value(call.Duel, call.Card(1)) is var own && own >= least && IsOneOf(call, own)),
                isChangeable),
            HostFunction.Query($"Card.Is{what}Above", call => call.Return(value(call.Duel, call.Card(1)) is var own && own >= least && own >= call.Int(2)),
                isChangeable),
            HostFunction.Query($"Card.Is{what}Below", call => call.Return(value(call.Duel, call.Card(1)) is var own && own >= least && own <= call.Int(2)),
                isChangeable),
        ];
    }

    private static bool IsOneOf(ScriptCall call, int value)
    {
        for (var i = call.Count; i > 1; i--)
            if (!call.IsNone(i) && call.Int(i) == value) return true;
        return false;
    }

    private static bool IsPrintedCode(ScriptCall call)
    {
        var card = call.Card(1);
        return IsOneOf(call, card.Code) || (card.Printed.Alias != 0 && IsOneOf(call, card.Printed.Alias));
    }

    private static int IsCode(ScriptCall call) =>
        call.Return(IsPrintedCode(call) || (call.Duel.Values.Alias(call.Card(1)) is not 0 and var alias && IsOneOf(call, alias)));

    private static int IsSetCard(ScriptCall call)
    {
        var card = call.Card(1);
        for (var i = call.Count; i > 1; i--)
            if (card.Printed.BelongsTo(call.Int(i))) return call.Return(true);
        return call.Return(false);
    }
}
