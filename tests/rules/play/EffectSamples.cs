using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>One card for every way an effect can come about, for duels that nobody plans.</summary>
internal static class EffectSamples
{
    private static CardData Monster(int level, CardType more = 0) =>
        new() { Type = CardType.Monster | CardType.Effect | more, Level = level, Attack = level * 400, Defense = 1000 };

    public static int[] AddTo(TestCards cards) =>
    [
        // Destroys whatever its player chooses.
        cards.Add(Spells.Normal, [_ => new Effect
        {
            Kind = EffectKind.Activation,
            Possible = use => Monsters(use, 1 - use.Player).Count > 0,
            Target = async use => await use.Duel.Ask.Cards(use.Player, Monsters(use, 1 - use.Player), 1, 1, SelectFor.Destroy, use.Targets),
            Operation = async use => await use.Duel.Do.Destroy(use.Targets, use.Cause),
        }]),

        // Draws, for a discard.
        cards.Add(Spells.QuickPlay, [_ => new Effect
        {
            Kind = EffectKind.Activation,
            Speed = 2,
            Possible = use => use.Duel.Table[use.Player].Hand.Count > 1,
            Cost = async use =>
            {
                using var hand = use.Duel.Groups.Rent();
                using var chosen = use.Duel.Groups.Rent();
                foreach (var card in use.Duel.Table[use.Player].Hand) hand.Add(card);
                await use.Duel.Ask.Cards(use.Player, hand, 1, 1, SelectFor.Discard, chosen);
                use.Duel.Do.Discard(chosen, use.CostCause);
            },
            Operation = use => Spells.Run(_ => use.Duel.Do.Draw(use.Player, 1, use.Cause), use),
        }]),

        // Stops an attack.
        cards.Add(Spells.Trap, [_ => Spells.Activate(use => use.Duel.AttackIsNegated = true, speed: 2, inAnswerTo: DuelEvent.AttackDeclared)]),

        // Negates anything.
        cards.Add(Spells.CounterTrap,
            [_ => Spells.Activate(use => use.Duel.Chain.Links[use.Link - 2].IsNegated = true, speed: 3, inAnswerTo: DuelEvent.Chaining)]),

        // Comes back from the graveyard when it is destroyed.
        cards.Add(Monster(3), [_ => new Effect
        {
            Kind = EffectKind.Trigger,
            Event = DuelEvent.Destroyed,
            OnlyOwnCard = true,
            Range = CardLocation.Grave,
            UsesPerTurn = 1,
            Possible = use => use.Duel.Summons.HasRoomFor(use.Card, use.Player),
            Operation = async use => await (use.Card.IsIn(CardLocation.Grave)
                ? use.Duel.Summons.Special(use.Card, use.Player, CardPosition.FaceUp, use.Cause)
                : new Step<bool>(false)),
        }]),

        // Burns when it is turned face-up.
        cards.Add(Monster(2, CardType.Flip), [_ => new Effect
        {
            Kind = EffectKind.Trigger,
            Event = DuelEvent.Flipped,
            OnlyOwnCard = true,
            IsMandatory = true,
            Operation = use => Spells.Run(_ => use.Duel.Do.Damage(1 - use.Player, 500, use.Cause), use),
        }]),

        // Grows with every chain, and gives its player's other monsters strength.
        cards.Add(Monster(4),
        [
            _ => new Effect { Kind = EffectKind.Watcher, Event = DuelEvent.Chaining,
                Operation = use => Spells.Run(_ => use.Duel.Do.AddCounters(use.Card, 1, 1, use.Cause), use) },
            card => new Effect { Kind = EffectKind.Continuous, Changes = Change.AddAttack,
                AppliesTo = other => other.Controller == card.Controller, Value = _ => 100 * card.CountersOf(1) },
        ]),

        // Summons itself from the extra deck with two monsters as material.
        cards.Add(Monster(7, CardType.Synchro), [_ => new Effect
        {
            Kind = EffectKind.SummonProcedure,
            Range = CardLocation.Extra,
            CostMakesRoom = true,
            Value = _ => (int)MoveReason.Synchro,
            Possible = use => Monsters(use, use.Player).Count > 1,
            Cost = async use =>
            {
                using var chosen = use.Duel.Groups.Rent();
                await use.Duel.Ask.Cards(use.Player, Monsters(use, use.Player), 2, 2, SelectFor.SynchroMaterial, chosen);
                use.Duel.Do.SendToGrave(chosen, new Cause(MoveReason.Material | MoveReason.Synchro, use.Player, use.Card));
            },
        }]),

        // Takes a monster from the other player once a turn.
        cards.Add(Monster(5), [_ => new Effect
        {
            Kind = EffectKind.Ignition,
            UsesPerTurn = 1,
            Possible = use => Monsters(use, 1 - use.Player).Count > 0,
            Operation = async use =>
            {
                using var chosen = use.Duel.Groups.Rent();
                var offered = Monsters(use, 1 - use.Player);
                if (offered.Count == 0) return;
                await use.Duel.Ask.Cards(use.Player, offered, 1, 1, SelectFor.Control, chosen);
                await use.Duel.Do.TakeControl(chosen[0], use.Player, use.Cause);
            },
        }]),
    ];

    private static CardGroup Monsters(Activation use, int player)
    {
        var group = use.Duel.Groups.Rent();
        foreach (var card in use.Duel.Table[player].Monsters)
            if (card is not null) group.Add(card);
        return group;
    }
}
