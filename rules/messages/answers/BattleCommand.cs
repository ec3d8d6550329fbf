namespace Corvane3.Rules.Messages;

/// <summary>What a player can do in the battle phase. Some players end the turn with the number of the main phase, 7.</summary>
public enum BattleCommand
{
    Activate = 0,
    Attack = 1,
    EnterMainPhase2 = 2,
    EndTurn = 3,
    EndTurnToo = 7,
}
