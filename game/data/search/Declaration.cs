using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Evaluates the conditions that the rules engine puts on a card to be declared: numbers and operators, operands first.</summary>
internal static class Declaration
{
    private const int Add = 0x40000000;
    private const int Subtract = 0x40000001;
    private const int Multiply = 0x40000002;
    private const int Divide = 0x40000003;
    private const int And = 0x40000004;
    private const int Or = 0x40000005;
    private const int Negate = 0x40000006;
    private const int Not = 0x40000007;
    private const int IsCode = 0x40000100;
    private const int IsSet = 0x40000101;
    private const int IsType = 0x40000102;
    private const int IsRace = 0x40000103;
    private const int IsAttribute = 0x40000104;

    // Prints with names of their own, which may be declared although they count as other cards.
    private static readonly int[] OwnNames = [13857930, 78734254];

    public static bool Allows(Card card, IReadOnlyList<int> program)
    {
        var stack = new Stack<int>();
        foreach (var code in program) Run(code, card, stack);
        return stack.Count == 1 && stack.Pop() != 0 && (OwnNames.Contains(card.Id) || card.Alias == 0 && !IsToken(card));
    }

    private static bool IsToken(Card card) => card.HasAllTypes(CardType.Monster, CardType.Token);

    private static void Run(int code, Card card, Stack<int> stack)
    {
        switch (code)
        {
            case >= Add and <= Or:
                if (stack.Count < 2) return;
                var second = stack.Pop();
                stack.Push(Combine(code, stack.Pop(), second));
                break;
            case Negate or Not or (>= IsCode and <= IsAttribute):
                if (stack.Count > 0) stack.Push(Test(code, stack.Pop(), card));
                break;
            default:
                stack.Push(code);
                break;
        }
    }

    private static int Combine(int code, int a, int b) => unchecked(code switch
    {
        Add => a + b,
        Subtract => a - b,
        Multiply => a * b,
        // The lowest number has no opposite, and dividing it by -1 would throw.
        Divide => b switch { 0 => 0, -1 => -a, _ => a / b },
        And => Bit(a != 0 && b != 0),
        _ => Bit(a != 0 || b != 0),
    });

    private static int Test(int code, int a, Card card) => code switch
    {
        Negate => unchecked(-a),
        Not => Bit(a == 0),
        IsCode => Bit(a == card.Id),
        IsSet => Bit(CardsManager.IfSetCard(a, card.Setcode)),
        IsType => Bit((a & card.Type) != 0),
        IsRace => Bit((a & card.Race) != 0),
        _ => Bit((a & card.Attribute) != 0),
    };

    private static int Bit(bool value) => value ? 1 : 0;
}
