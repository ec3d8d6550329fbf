using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

/// <summary>The filter of a prompt to name a card: a small stack program that runs over each card's record.</summary>
public readonly ref struct CardFilter(ReadOnlySpan<int> program)
{
    private readonly ReadOnlySpan<int> program = program;

    /// <summary>Tokens and alternative pictures cannot be named.</summary>
    public bool Accepts(NamedCard card)
    {
        if (card.HasType(CardType.Token) || (card.Alias > 0 && card.Id - card.Alias < 10)) return false;
        var stack = new Stack<int>();
        foreach (var word in program) Run(word, stack, card);
        return stack.Count == 1 && stack.Peek() != 0;
    }

    /// <summary>An operator without enough operands does nothing.</summary>
    private static void Run(int word, Stack<int> stack, NamedCard card)
    {
        var operands = OperandsOf(word);
        if (stack.Count < operands) return;
        var right = operands > 0 ? stack.Pop() : 0;
        var left = operands > 1 ? stack.Pop() : 0;
        stack.Push(word switch
        {
            Opcodes.OPCODE_ADD => left + right,
            Opcodes.OPCODE_SUB => left - right,
            Opcodes.OPCODE_MUL => left * right,
            // As a long: the smallest number divided by -1 is no int.
            Opcodes.OPCODE_DIV => right == 0 ? 0 : (int)((long)left / right),
            Opcodes.OPCODE_AND => One(left != 0 && right != 0),
            Opcodes.OPCODE_OR => One(left != 0 || right != 0),
            Opcodes.OPCODE_NEG => -right,
            Opcodes.OPCODE_NOT => One(right == 0),
            Opcodes.OPCODE_ISCODE => One(right == card.Id),
            Opcodes.OPCODE_ISSETCARD => One(card.HasSetcode(right)),
            Opcodes.OPCODE_ISTYPE => One((right & (int)card.Type) > 0),
            Opcodes.OPCODE_ISRACE => One((right & (int)card.Race) > 0),
            Opcodes.OPCODE_ISATTRIBUTE => One((right & (int)card.Attribute) > 0),
            _ => word,
        });
    }

    private static int OperandsOf(int word) => word switch
    {
        >= Opcodes.OPCODE_ADD and <= Opcodes.OPCODE_OR => 2,
        Opcodes.OPCODE_NEG or Opcodes.OPCODE_NOT => 1,
        >= Opcodes.OPCODE_ISCODE and <= Opcodes.OPCODE_ISATTRIBUTE => 1,
        _ => 0,
    };

    private static int One(bool value) => value ? 1 : 0;
}
