namespace Auton.Game.AI;

/// <summary>The operators of the card filter that comes with a prompt to name a card.</summary>
public static class Opcodes
{
    public const int OPCODE_ADD = 0x40000000;
    public const int OPCODE_SUB = 0x40000001;
    public const int OPCODE_MUL = 0x40000002;
    public const int OPCODE_DIV = 0x40000003;
    public const int OPCODE_AND = 0x40000004;
    public const int OPCODE_OR = 0x40000005;
    public const int OPCODE_NEG = 0x40000006;
    public const int OPCODE_NOT = 0x40000007;
    public const int OPCODE_ISCODE = 0x40000100;
    public const int OPCODE_ISSETCARD = 0x40000101;
    public const int OPCODE_ISTYPE = 0x40000102;
    public const int OPCODE_ISRACE = 0x40000103;
    public const int OPCODE_ISATTRIBUTE = 0x40000104;
}
