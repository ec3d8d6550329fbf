using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What can be done to a card right now.</summary>
internal static class CardChecks
{
    public static readonly HostFunction[] All =
    [
        Is("Card.IsDisabled", (duel, card) => duel.Values.IsNegated(card), isChangeable: true),
        Is("Card.IsReleasable", IsReleasable, isChangeable: true),
        Is("Card.IsDiscardable", (_, card) => card.IsIn(CardLocation.Hand)),
        HostFunction.Query("Card.IsDestructable", IsDestructable, isChangeable: true),
        IsAble("Card.IsAbleToHand", (call, card) => CanLieInHand(card) && MayAddToHand(call, card)),
        Is("Card.IsAbleToDeck", (_, card) => !card.IsIn(CardLocation.Deck) && !IsGone(card)),
        Is("Card.IsAbleToGrave", (_, card) => !card.IsIn(CardLocation.Grave) && !IsGone(card)),
        Is("Card.IsAbleToGraveAsCost", (duel, card) => !card.IsIn(CardLocation.Grave) && !IsGone(card) && duel.Do.CanPayToGrave(card), isChangeable: true),
        IsAble("Card.IsAbleToRemove", (call, card) => !card.IsIn(CardLocation.Removed) && MayBanish(call, card)),
        Is("Card.IsAbleToExtra", (_, card) => !card.IsIn(CardLocation.Extra) && (card.Printed.IsExtraCard || card.Printed.Is(CardType.Pendulum))),
        Is("Card.IsCanTurnSet",
            (_, card) => card.IsIn(CardLocation.MonsterZone) && card.IsFaceUp && !card.Printed.Is(CardType.Link | CardType.Token | CardType.TrapMonster)),
        Is("Card.IsCanBeMaterial", (duel, card) => card.IsMonster && !duel.Values.Is(Change.CannotBeMaterial, card), isChangeable: true),
        Is("Card.IsSummonableCard", (_, card) => Summons.IsForNormalSummon(card)),
        Is("Card.IsSSetable", (duel, card) => duel.Summons.CanSetSpell(card)),
        HostFunction.Query("Card.IsCanBeEffectTarget", CanBeTarget, isChangeable: true),
        HostFunction.Query("Card.IsUnaffected",
            call => call.Return(call.Duel.Values.IsUnaffected(call.Card(1), call.Use?.Effect.Source, call.Player)), isChangeable: true),
        HostFunction.Query("Duel.IsTokenForbidden", IsTokenForbidden, isChangeable: true),
        HostFunction.Query("Card.IsCanBeSpecialSummoned", CanBeSpecialSummoned, isChangeable: true),
        HostFunction.Query("Card.IsSummonForbidden", IsSummonForbidden, isChangeable: true),
        HostFunction.Query("Card.CheckRemoveOverlayCard", call => call.Return(call.Card(1).Materials.Count >= call.Int(2, 1))),
    ];

    public static bool MayBanish(ScriptCall call, Card card) => !call.Duel.Values.Forbids(Change.CannotBanish, call.Player, card);

    public static bool MayAddToHand(ScriptCall call, Card card) =>
        !card.IsIn(CardLocation.Deck) || !call.Duel.Values.Forbids(Change.CannotSearch, card.Controller, card);

    private static bool CanLieInHand(Card card) => !card.IsIn(CardLocation.Hand) && !card.Printed.IsExtraCard && !card.Printed.Is(CardType.Token);

    private static HostFunction IsAble(string name, Func<ScriptCall, Card, bool> holds) =>
        HostFunction.Query(name, call => call.Return(!IsGone(call.Card(1)) && holds(call, call.Card(1))), isChangeable: true);

    private static bool IsReleasable(ManagedDuel duel, Card card) =>
        card.IsMonster && card.IsIn(CardLocation.MonsterZone | CardLocation.Hand) && !duel.Values.Is(Change.CannotBeReleased, card);

    /// <summary>Whether the effect that asks could destroy the card.</summary>
    private static int IsDestructable(ScriptCall call) => call.Return(!call.Card(1).Has(CardStatus.Doomed)
        && !call.Duel.Values.IsSafe(Change.CannotBeDestroyedByEffect, call.Card(1), call.Use?.Effect.Source, call.Player));

    private static int CanBeTarget(ScriptCall call) =>
        call.Return(!call.Duel.Values.IsSafe(Change.CannotBeTarget, call.Card(1), call.Use?.Card, call.Player));

    private static bool IsGone(Card card) => card.Location == 0;

    /// <summary>Takes the player who would summon the token, and its code.</summary>
    private static int IsTokenForbidden(ScriptCall call) => call.Return(
        call.Duel.Effects.ThatChange(Change.CannotSpecialSummon) is { Count: > 0 }
        && call.Scripts.SampleOf(call.Int(2)) is { } token && call.Duel.Values.Forbids(Change.CannotSpecialSummon, call.PlayerOf(1), token));

    /// <summary>Takes the monster, and cards that will have left the field by then.</summary>
    private static int IsSummonForbidden(ScriptCall call)
    {
        using var leaving = call.Cards(2);
        return call.Return(call.Duel.Values.Forbids(Change.CannotSpecialSummon, call.Player, call.Card(1), leaving));
    }

    /// <summary>Takes the monster, the player, whether its own conditions do not count, and cards that will have left the field by then.</summary>
    private static int CanBeSpecialSummoned(ScriptCall call)
    {
        using var leaving = call.Cards(4);
        var player = call.IsNone(2) ? call.Player : call.PlayerOf(2);
        return call.Return(call.Duel.Summons.CanSpecialSummon(call.Card(1), player, call.Bool(3), leaving));
    }

    private static HostFunction Is(string name, Func<ManagedDuel, Card, bool> holds, bool isChangeable = false) =>
        HostFunction.Query(name, call => call.Return(holds(call.Duel, call.Card(1))), isChangeable);
}
