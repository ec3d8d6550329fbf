using System.Text.RegularExpressions;

namespace Kestrel.Duel.Recipe;

/// <summary>
/// Rewrites the integer operators of Lua 5.3 to calls. It works on tokens: it takes the single term on each side of an operator, and
/// refuses where that would change the meaning.
/// </summary>
public static partial class LuaCompat
{
    private const int MostReplacements = 511;
    private static readonly string[] TighterThanShift = ["^", "*", "/", "%", "+", "-", "..", "#"];

    /// <summary>
    /// The operators to rewrite, from the one that binds tightest. Division is left-associative with its equals, so those on its left refuse as well.
    /// </summary>
    private static readonly Tier[] Tiers =
    [
        new(new() { ["//"] = "idiv" }, ["^", "*", "/", "%", "#"], ["^"]),
        new(new() { ["<<"] = "shl", [">>"] = "shr" }, TighterThanShift, TighterThanShift),
        new(new() { ["&"] = "band" }, TighterThanShift, TighterThanShift),
        new(new() { ["~"] = "bxor" }, TighterThanShift, TighterThanShift),
        new(new() { ["|"] = "bor" }, TighterThanShift, TighterThanShift),
    ];

    /// <summary>Rewrites a script for the embedded Lua. When it refuses, the result is the source.</summary>
    public static bool TryRewrite(string source, out string result, out string reason)
    {
        (result, reason) = (source, "");
        if (!AnyOperator().IsMatch(source)) return true;
        try
        {
            var text = Repeat(source, "unary ~", RewriteUnaryNot);
            result = Tiers.Aggregate(text, (sofar, tier) => Repeat(sofar, "tier", tokens => RewriteTier(tokens, tier)));
            return true;
        }
        catch (FormatException refusal)
        {
            reason = refusal.Message;
            return false;
        }
    }

    private static string Repeat(string text, string what, Func<LuaTokens, string?> replaceFirst)
    {
        for (var count = 0; replaceFirst(new LuaTokens(text)) is { } next; count++)
            text = count < MostReplacements ? next : throw new FormatException($"{what} rewrite did not converge");
        return text;
    }

    private static string? RewriteUnaryNot(LuaTokens tokens)
    {
        if (tokens.First(i => tokens.Op(i) == "~" && tokens.IsUnaryPosition(i)) is not { } at) return null;
        var last = tokens.RightTerm(at + 1) ?? throw new FormatException("unary ~ with a non-term operand");
        if (tokens.Op(last + 1) == "^") throw new FormatException("'~' mixed with tighter operator '^'");
        return tokens.Replace(at, last, $"__kstr_bnot({tokens.Source(at + 1, last)})");
    }

    private static string? RewriteTier(LuaTokens tokens, Tier tier)
    {
        if (tokens.First(i => tier.Functions.ContainsKey(tokens.Op(i))) is not { } at) return null;
        var op = tokens.Op(at);
        var first = tokens.LeftTerm(at - 1) ?? throw new FormatException($"'{op}' with a non-term left operand");
        var last = tokens.RightTerm(at + 1) ?? throw new FormatException($"'{op}' with a non-term right operand");
        var (left, right) = (tokens.Op(first - 1), tokens.Op(last + 1));
        var isLeftTighter = tier.TighterOnTheLeft.Contains(left) || (left == "-" && tokens.IsUnaryPosition(first - 1));
        if (isLeftTighter || tier.TighterOnTheRight.Contains(right))
            throw new FormatException($"'{op}' mixed with tighter operator '{(isLeftTighter ? left : right)}'");
        return tokens.Replace(first, last, $"__kstr_{tier.Functions[op]}({tokens.Source(first, at - 1)},{tokens.Source(at + 1, last)})");
    }

    [GeneratedRegex("[&|~]|<<|>>|//")]
    private static partial Regex AnyOperator();

    private sealed record Tier(Dictionary<string, string> Functions, string[] TighterOnTheLeft, string[] TighterOnTheRight);
}
