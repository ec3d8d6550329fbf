namespace Corvane3.Rules.Messages;

/// <summary>The answer to a command prompt: what to do, and with which entry of the list that offered it.</summary>
public readonly record struct CommandAnswer(int Kind, int Index)
{
    public CommandAnswer(IdleCommand command, int index = 0) : this((int)command, index) { }

    public CommandAnswer(BattleCommand command, int index = 0) : this((int)command, index) { }

    public IdleCommand Idle => (IdleCommand)Kind;

    public BattleCommand Battle => (BattleCommand)Kind;

    public int Value => Index << 16 | Kind;

    public static CommandAnswer From(int value) => new(value & 0xFFFF, value >>> 16);
}
