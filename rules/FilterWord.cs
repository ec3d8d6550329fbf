namespace Corvane3.Rules;

/// <summary>The operators of a <see cref="DeclarationFilter"/>. Any other word is a number.</summary>
public enum FilterWord
{
    Add = 0x40000000,
    Subtract = 0x40000001,
    Multiply = 0x40000002,
    Divide = 0x40000003,
    And = 0x40000004,
    Or = 0x40000005,
    Negate = 0x40000006,
    Not = 0x40000007,
    IsCode = 0x40000100,
    IsSeries = 0x40000101,
    IsType = 0x40000102,
    IsRace = 0x40000103,
    IsAttribute = 0x40000104,
}
