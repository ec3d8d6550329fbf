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
            var tokens = new LuaTokens(source);
            RewriteAll(tokens, "unary ~", at => RewriteUnaryNot(tokens, at));
            foreach (var tier in Tiers) RewriteAll(tokens, "tier", at => RewriteTier(tokens, tier, at));
            result = tokens.ToString();
            return true;
        }
        catch (FormatException refusal)
        {
            reason = refusal.Message;
            return false;
        }
    }

    /// <summary>Goes through the tokens once: a script of full length may have hundreds of operators.</summary>
    private static void RewriteAll(LuaTokens tokens, string what, Func<int, bool> rewrite)
    {
        var count = 0;
        for (var at = 0; at < tokens.Count; at++)
            if (rewrite(at) && ++count > MostReplacements) throw new FormatException($"{what} rewrite did not converge");
    }

    private static bool RewriteUnaryNot(LuaTokens tokens, int at)
    {
        if (tokens.Op(at) != "~" || !tokens.IsUnaryPosition(at)) return false;
        var last = tokens.RightTerm(at + 1) ?? throw new FormatException("unary ~ with a non-term operand");
        if (tokens.Op(last + 1) == "^") throw new FormatException("'~' mixed with tighter operator '^'");
        tokens.MakeCall("__kstr_bnot", at, at, last);
        return true;
    }

    private static bool RewriteTier(LuaTokens tokens, Tier tier, int at)
    {
        var op = tokens.Op(at);
        if (!tier.Functions.TryGetValue(op, out var function)) return false;
        var first = tokens.LeftTerm(at - 1) ?? throw new FormatException($"'{op}' with a non-term left operand");
        var last = tokens.RightTerm(at + 1) ?? throw new FormatException($"'{op}' with a non-term right operand");
        var (left, right) = (tokens.Op(first - 1), tokens.Op(last + 1));
        var isLeftTighter = tier.TighterOnTheLeft.Contains(left) || (left == "-" && tokens.IsUnaryPosition(first - 1));
        if (isLeftTighter || tier.TighterOnTheRight.Contains(right))
            throw new FormatException($"'{op}' mixed with tighter operator '{(isLeftTighter ? left : right)}'");
        tokens.MakeCall($"__kstr_{function}", first, at, last);
        return true;
    }

    [GeneratedRegex("[&|~]|<<|>>|//")]
    private static partial Regex AnyOperator();

    private sealed record Tier(Dictionary<string, string> Functions, string[] TighterOnTheLeft, string[] TighterOnTheRight);
}
