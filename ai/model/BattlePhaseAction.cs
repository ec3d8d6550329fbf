namespace Auton.Game;

/// <summary>The answer to a battle phase prompt.</summary>
public sealed class BattlePhaseAction(BattlePhaseAction.BattleAction action, int index)
{
    /// <summary>An action of the battle phase. Its value is also the index of its list in <see cref="ClientCard.ActionIndex"/>.</summary>
    public enum BattleAction
    {
        Activate = 0,
        Attack = 1,
        ToMainPhaseTwo = 2,
        ToEndPhase = 3,
    }

    public BattlePhaseAction(BattleAction action) : this(action, 0) { }

    /// <summary>Creates an action from the <see cref="ClientCard.ActionIndex"/> of the card to act with.</summary>
    public BattlePhaseAction(BattleAction action, int[] indexes) : this(action, indexes[(int)action]) { }

    public BattleAction Action { get; } = action;
    public int Index { get; } = index;

    public int ToValue() => (int)Action + Index * 0x10000;
}
