using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>Something that a player could do now.</summary>
/// <param name="Effect">The text id of the effect to activate; -1 for any effect, and for other moves.</param>
/// <param name="IsChained">The activation would answer something.</param>
internal sealed record Move(MoveKind Kind, ClientCard Card, int Effect = -1, bool IsChained = false)
{
    /// <summary>What the card does.</summary>
    public CardText Text { get; } = CardTexts.Current.Of(Card.Data);

    /// <summary>The place of the effect among those of its card, from 0; negative for any effect.</summary>
    public int EffectNumber => Effect - (Card.Id << 4);

    /// <summary>What the effect does; null if nobody has written that down.</summary>
    public EffectModel? Model { get; init; }

    /// <summary>The simulated outcome of the effect; null without a model.</summary>
    public EffectPlan? Plan { get; set; }

    /// <summary>An equip spell comes to a monster. One that lies there already, and most in the graveyard, have only effects of their own.</summary>
    public bool IsEquipping => Card.IsSpell() && Card.Is(CardType.Equip) && !(Card.InSpellZone() && Card.IsFaceup())
        && (Card.Location != CardLocation.Grave || Text.EndsUpOnField);

    /// <summary>The monster to attack; null for a direct attack, and for other moves.</summary>
    public ClientCard? Target { get; init; }

    /// <summary>The predicted outcome of an attack.</summary>
    public AttackPlan? Attack { get; init; }
}
