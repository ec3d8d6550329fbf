using Corvane3.Rules;

namespace Auton.Game.AI;

/// <summary>The operators of the card filter that comes with a prompt to name a card.</summary>
public static class Opcodes
{
    public const int OPCODE_ADD = (int)FilterWord.Add;
    public const int OPCODE_SUB = (int)FilterWord.Subtract;
    public const int OPCODE_MUL = (int)FilterWord.Multiply;
    public const int OPCODE_DIV = (int)FilterWord.Divide;
    public const int OPCODE_AND = (int)FilterWord.And;
    public const int OPCODE_OR = (int)FilterWord.Or;
    public const int OPCODE_NEG = (int)FilterWord.Negate;
    public const int OPCODE_NOT = (int)FilterWord.Not;
    public const int OPCODE_ISCODE = (int)FilterWord.IsCode;
    public const int OPCODE_ISSETCARD = (int)FilterWord.IsSeries;
    public const int OPCODE_ISTYPE = (int)FilterWord.IsType;
    public const int OPCODE_ISRACE = (int)FilterWord.IsRace;
    public const int OPCODE_ISATTRIBUTE = (int)FilterWord.IsAttribute;
}
