using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>
/// Says which cards may be declared: a small stack program that runs over a card's record. The card passes when exactly
/// one value is left, and that is not 0.
/// </summary>
public readonly ref struct DeclarationFilter(ReadOnlySpan<int> program)
{
    private readonly ReadOnlySpan<int> program = program;

    /// <summary>Tokens and alternative pictures cannot be declared.</summary>
    public bool Accepts(in CardData card)
    {
        if (card.Is(CardType.Token) || (card.Alias > 0 && card.Code - card.Alias < CardData.MaxPrints)) return false;
        Span<int> stack = stackalloc int[program.Length];
        var height = 0;
        foreach (var word in program)
        {
            var operands = OperandsOf((FilterWord)word);
            if (height < operands) continue; // an operator without enough operands does nothing
            height -= operands;
            stack[height] = operands switch
            {
                0 => word,
                1 => Apply((FilterWord)word, stack[height], card),
                _ => Apply((FilterWord)word, stack[height], stack[height + 1]),
            };
            height++;
        }
        return height == 1 && stack[0] != 0;
    }

    private static int OperandsOf(FilterWord word) => word switch
    {
        >= FilterWord.Add and <= FilterWord.Or => 2,
        FilterWord.Negate or FilterWord.Not or (>= FilterWord.IsCode and <= FilterWord.IsAttribute) => 1,
        _ => 0,
    };

    private static int Apply(FilterWord word, int left, int right) => word switch
    {
        FilterWord.Add => left + right,
        FilterWord.Subtract => left - right,
        FilterWord.Multiply => left * right,
        FilterWord.Divide => right == 0 ? 0 : (int)((long)left / right), // as a long: the smallest number divided by -1 is no int
        FilterWord.And => One(left != 0 && right != 0),
        _ => One(left != 0 || right != 0),
    };

    private static int Apply(FilterWord word, int value, in CardData card) => word switch
    {
        FilterWord.Negate => -value,
        FilterWord.Not => One(value == 0),
        FilterWord.IsCode => One(value == card.Code),
        FilterWord.IsSeries => One(card.BelongsTo(value)),
        FilterWord.IsType => One((value & (int)card.Type) > 0),
        FilterWord.IsRace => One((value & (int)card.Race) > 0),
        _ => One((value & (int)card.Attribute) > 0),
    };

    private static int One(bool value) => value ? 1 : 0;
}
