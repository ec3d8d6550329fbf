using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

/// <summary>Spells and traps for tests, and their simplest effect.</summary>
internal static class Spells
{
    public static CardData Normal => new() { Type = CardType.Spell };

    public static CardData QuickPlay => new() { Type = CardType.Spell | CardType.QuickPlay };

    public static CardData Continuous => new() { Type = CardType.Spell | CardType.Continuous };

    public static CardData Field => new() { Type = CardType.Spell | CardType.Field };

    public static CardData Trap => new() { Type = CardType.Trap };

    public static CardData CounterTrap => new() { Type = CardType.Trap | CardType.Counter };

    /// <summary>The card's own activation, which does this when it resolves.</summary>
    public static Effect Activate(Action<Activation> does, int speed = 1, DuelEvent inAnswerTo = DuelEvent.None, bool stays = false) => new()
    {
        Kind = EffectKind.Activation,
        Speed = speed,
        Event = inAnswerTo,
        CardStays = stays,
        Operation = use => Run(does, use),
    };

    public static async Step Run(Action<Activation> does, Activation use)
    {
        does(use);
        await default(Step);
    }
}
