/*
 * Lets events happen on a prepared table and looks whether the tested card is offered an answer.
 * Each question gets a new Stage from Begin with the same seed, so that two answers differ only by
 * the events. FaultsOf compares one event with two in either order, and then checks that the offer
 * is gone after something unrelated.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>Whoever can answer an event can do so whatever else of the kind happened before or after it, but only once.</summary>
internal sealed class EventTrial(TrialCards cards, Board board) : ITrial
{
    private const uint Seed = 1;

    /// <summary>
    /// Each entry makes one event happen to the given player. The board must give both players a
    /// normal monster on the field and in the grave, an equip card among the spells and a card in
    /// hand, or the entry fails.
    /// </summary>
    private static readonly (string Name, Func<ManagedDuel, int, Step> Happens)[] Events =
    [
        ("special summon", async (duel, player) =>
            await duel.Summons.Special(duel.Table[player].Grave.Find(IsPlain)!, player, CardPosition.FaceUpAttack, By(player))),
        ("destroyed monster", async (duel, player) => await duel.Do.Destroy(One(duel, MonsterOf(duel, player)), By(player))),
        ("destroyed spell", async (duel, player) => await duel.Do.Destroy(One(duel, duel.Table[player].Spells.First(IsBoots)!), By(player))),
        ("monster returned", (duel, player) => Now(() => duel.Do.SendToHand(One(duel, MonsterOf(duel, player)), By(player)))),
        ("monster banished", (duel, player) => Now(() => duel.Do.Banish(One(duel, MonsterOf(duel, player)), By(player)))),
        ("card discarded", (duel, player) => Now(() => duel.Do.Discard(One(duel, duel.Table[player].Hand[^1]), By(player)))),
        ("card drawn", (duel, player) => Now(() => duel.Do.Draw(player, 1, By(player)))),
        ("damage", (duel, player) => Now(() => duel.Do.Damage(player, 500, By(player)))),
    ];

    public IEnumerable<Fault> FaultsOf(int card)
    {
        foreach (var (name, happens) in Events)
        {
            // One event alone shows whether the card answers that player's events at all.
            var (mine, theirs) = (IsOffered(card, happens, 0), IsOffered(card, happens, 1));
            // Both events in one step, in either order.
            var (first, last) = (IsOffered(card, happens, 0, 1), IsOffered(card, happens, 1, 0));
            // If a card answers only to mine, mine is true and theirs false, so both orders must
            // offer it. Offered in one order only, it depends on which event came first; the
            // second check finds a card that is offered after two events but after neither alone,
            // or the reverse.
            if (first != last) yield return new Fault($"{name}: offered only if {(first ? "mine" : "theirs")} comes first");
            else if (first != (mine || theirs)) yield return new Fault($"{name}: {(first ? "only" : "not")} offered after two");
            if (IsOfferedLater(card, happens)) yield return new Fault($"{name}: offered once more when something else happens");
        }
    }

    private bool IsOffered(int card, Func<ManagedDuel, int, Step> happens, params int[] players)
    {
        using var stage = Begin(card);
        stage.Do(async duel =>
        {
            // All events happen within one Do, so the card is not asked between them.
            foreach (var player in players) await happens(duel, player);
        });
        return IsOffered(stage);
    }

    private bool IsOfferedLater(int card, Func<ManagedDuel, int, Step> happens)
    {
        // A card that is already offered after the mere recovery would be offered in the second
        // step anyway, and proves nothing about the event.
        using var usual = Begin(card);
        usual.Do(Nothing);
        if (IsOffered(usual)) return false;
        using var stage = Begin(card);
        stage.Do(duel => happens(duel, 1));
        // A step of its own, so that the chance to answer the event has passed.
        stage.Do(Nothing);
        return IsOffered(stage);
    }

    /// <summary>Whether the tested card could answer with an effect that waits for an event, and does not miss its timing.</summary>
    private static bool IsOffered(Stage stage)
    {
        // Relies on Lay putting the tested card first among all cards.
        var tested = stage.Duel.AllCards[0];
        // Offers are known by code and description. Effects without an event, those that answer a
        // chain and those that can miss their timing are left out, since the rule tested here does
        // not hold for them.
        return tested.Effects.Exists(effect => effect is { Event: not (DuelEvent.None or DuelEvent.Chaining), CanMissItsTiming: false }
            && stage.Offered.Contains((tested.Code, effect.Description)));
    }

    private Stage Begin(int card)
    {
        var onField = cards[card].Is(CardType.Monster | CardType.Continuous | CardType.Field) ? CardLocation.Onfield : CardLocation.SpellZone;
        return new Stage(cards, cards.Lay(board, Seed, card, onField, CardLocation.Hand, CardLocation.Grave), Seed);
    }

    private static Step Nothing(ManagedDuel duel) => Now(() => duel.Do.Recover(0, 100, By(0)));

    /// <summary>
    /// Wraps a deed that is finished at once, so that it fits beside the asynchronous events.
    /// </summary>
    private static Step Now(Action deed)
    {
        deed();
        return default;
    }

    /// <summary>
    /// The cause is the effect of the other player: what happens to player 0 is done by player 1.
    /// </summary>
    private static Cause By(int player) => new(MoveReason.Effect, 1 - player);

    private static CardGroup One(ManagedDuel duel, Card card) => duel.Groups.Rent(card);

    /// <summary>
    /// Last throws if the player has no such monster.
    /// </summary>
    private static Card MonsterOf(ManagedDuel duel, int player) =>
        duel.Table[player].Monsters.Last(card => card is not null && IsPlain(card))!;

    private static bool IsPlain(Card card) => card.Printed.Is(CardType.Normal);

    /// <summary>
    /// Any equip card will do; an empty zone is none.
    /// </summary>
    private static bool IsBoots(Card? card) => card?.Printed.Is(CardType.Equip) == true;
}
