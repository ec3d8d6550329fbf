/*
 * Evaluates arithmetic by recursive descent, calculating while it reads. Read calls Sum, Sum calls
 * Product and Product calls Term, so the deeper method binds tighter; a bracket leads from Term
 * back to Sum. They all consume the shared rest from the front, so an instance serves one Read.
 */
using System.Globalization;

namespace Corvane3.Engine.Views;

/// <summary>Works out "n * 60 - 300" with the values of a view.</summary>
internal ref struct Formula(ReadOnlySpan<char> text, Func<string, string?> valueOf)
{
    private ReadOnlySpan<char> rest = text;

    /// <summary>Throws a <see cref="FormatException"/> where it is none.</summary>
    public double Read()
    {
        var result = Sum();
        return rest.Trim().Length == 0 ? result : throw new FormatException($"\"{rest}\" is too much");
    }

    /// <summary>
    /// Goes from left to right: 10 - 4 - 3 is 3.
    /// </summary>
    private double Sum()
    {
        var sum = Product();
        while (true)
        {
            if (Takes('+')) sum += Product();
            else if (Takes('-')) sum -= Product();
            else return sum;
        }
    }

    /// <summary>
    /// Works in doubles, so dividing by zero gives infinity or NaN and does not throw.
    /// </summary>
    private double Product()
    {
        var product = Term();
        while (true)
        {
            if (Takes('*')) product *= Term();
            else if (Takes('/')) product /= Term();
            else if (Takes('%')) product %= Term();
            else return product;
        }
    }

    private double Term()
    {
        if (Takes('-')) return -Term();
        if (Takes('('))
        {
            var inner = Sum();
            return Takes(')') ? inner : throw new FormatException("a bracket is not closed");
        }
        rest = rest.TrimStart();
        // The length stays 0 where an operand is missing, as after "2 *", and the empty word then
        // fails to parse.
        var length = 0;
        while (length < rest.Length && (char.IsLetterOrDigit(rest[length]) || rest[length] is '_' or '.')) length++;
        var word = rest[..length].ToString();
        rest = rest[length..];
        // A looked-up value is parsed like a literal, so it may be "-5" but not another formula.
        var number = word.Length > 0 && char.IsLetter(word[0]) ? valueOf(word) ?? throw new FormatException($"there is no {word}") : word;
        return double.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"\"{number}\" is no number");
    }

    private bool Takes(char sign)
    {
        rest = rest.TrimStart();
        if (rest.Length == 0 || rest[0] != sign) return false;
        rest = rest[1..];
        return true;
    }
}
