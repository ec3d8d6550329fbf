namespace Auton.Game;

/// <summary>The answer to a main phase prompt.</summary>
public sealed class MainPhaseAction(MainPhaseAction.MainAction action, int index)
{
    /// <summary>An action of the main phase. Its value is also the index of its list in <see cref="ClientCard.ActionIndex"/>.</summary>
    public enum MainAction
    {
        Summon = 0,
        SpSummon = 1,
        Repos = 2,
        SetMonster = 3,
        SetSpell = 4,
        Activate = 5,
        ToBattlePhase = 6,
        ToEndPhase = 7,
    }

    public MainPhaseAction(MainAction action) : this(action, 0) { }

    /// <summary>Creates an action from the <see cref="ClientCard.ActionIndex"/> of the card to act with.</summary>
    public MainPhaseAction(MainAction action, int[] indexes) : this(action, indexes[(int)action]) { }

    public MainPhaseAction(MainAction action, ClientCard card) : this(action, card.ActionIndex) => Card = card;

    public MainAction Action { get; } = action;
    public int Index { get; } = index;

    /// <summary>The card to act with; null for a change of phase.</summary>
    public ClientCard? Card { get; init; }

    public int ToValue() => (int)Action + Index * 0x10000;
}
