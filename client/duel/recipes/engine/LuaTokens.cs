using System.Text.RegularExpressions;

namespace Kestrel.Duel.Recipe;

/// <summary>A Lua text as tokens, and where its terms begin and end.</summary>
internal sealed partial class LuaTokens
{
    private const string Openers = "([{", Closers = ")]}";

    private static readonly HashSet<string> Keywords =
        [.. "and break do else elseif end false for function goto if in local nil not or repeat return then true until while".Split(' ')];

    private readonly string text;
    private readonly List<(TokKind Kind, string Text, int Start)> tokens = [];

    /// <exception cref="FormatException">The text is no Lua.</exception>
    public LuaTokens(string text)
    {
        this.text = text;
        for (var at = 0; at < text.Length;)
        {
            var match = Token().Match(text, at);
            if (!match.Success) throw new FormatException(text[at] is '"' or '\'' ? "unterminated string" : $"unexpected character '{text[at]}'");
            if (match.Groups["open"].Success) throw new FormatException($"unterminated long {(text[at] == '-' ? "comment" : "string")}");
            foreach (var kind in Enum.GetValues<TokKind>().Where(kind => match.Groups[$"{kind}"].Success))
                tokens.Add((kind == TokKind.Name && Keywords.Contains(match.Value) ? TokKind.Keyword : kind, match.Value, at));
            at += match.Length;
        }
    }

    private enum TokKind { Name, Number, String, Op, Keyword }

    /// <summary>Returns the operator at a token; empty if there is none.</summary>
    public string Op(int i) => KindAt(i) == TokKind.Op ? tokens[i].Text : "";

    public int? First(Func<int, bool> test) => Enumerable.Range(0, tokens.Count).Where(test).Cast<int?>().FirstOrDefault();

    public string Source(int first, int last) => text[tokens[first].Start..EndOf(last)];

    public string Replace(int first, int last, string replacement) => text[..tokens[first].Start] + replacement + text[EndOf(last)..];

    public bool IsUnaryPosition(int i) => !(IsLiteral(i - 1) || KindAt(i - 1) == TokKind.Name || Keyword(i - 1) == "end" || Op(i - 1) is ")" or "]" or "}");

    /// <summary>The last token of the term that begins here.</summary>
    public int? RightTerm(int i)
    {
        while (Op(i) is "-" or "#") i++;
        if (Keyword(i) == "not") i++;
        if (IsLiteral(i)) return i;
        var last = KindAt(i) == TokKind.Name ? i : Op(i) is "(" or "{" ? Partner(i) : null;
        while (last + 1 is { } next)
        {
            if (KindAt(next) == TokKind.String) last = next;
            else if (Op(next) is "." or ":" && KindAt(next + 1) == TokKind.Name) last = next + 1;
            else if (Op(next) is "(" or "[" or "{") last = Partner(next);
            else break;
        }
        return last;
    }

    /// <summary>The first token of the term that ends here.</summary>
    public int? LeftTerm(int i)
    {
        if (IsLiteral(i)) return KindAt(i) == TokKind.String && IsCallable(i - 1) ? LeftTerm(i - 1) : i;
        if (Op(i) is ")" or "]" or "}") return Partner(i) is not { } open ? null : IsCallable(open - 1) ? LeftTerm(open - 1) : open;
        if (KindAt(i) != TokKind.Name) return null;
        return Op(i - 1) is "." or ":" && IsCallable(i - 2) ? LeftTerm(i - 2) : i;
    }

    private TokKind? KindAt(int i) => i >= 0 && i < tokens.Count ? tokens[i].Kind : null;

    private string Keyword(int i) => KindAt(i) == TokKind.Keyword ? tokens[i].Text : "";

    private int EndOf(int i) => tokens[i].Start + tokens[i].Text.Length;

    private bool IsLiteral(int i) => KindAt(i) is TokKind.Number or TokKind.String || Keyword(i) is "true" or "false" or "nil";

    private bool IsCallable(int i) => KindAt(i) == TokKind.Name || Op(i) is ")" or "]";

    private int? Partner(int i)
    {
        var bracket = Op(i);
        var opener = Openers.IndexOf(bracket, StringComparison.Ordinal);
        var (other, step) = opener >= 0 ? (Closers[opener], 1) : (Openers[Closers.IndexOf(bracket, StringComparison.Ordinal)], -1);
        for (var depth = 0; KindAt(i) is not null; i += step)
        {
            depth += Op(i) == bracket ? 1 : Op(i) == $"{other}" ? -1 : 0;
            if (depth == 0) return i;
        }
        return null;
    }

    [GeneratedRegex("""
        \G(?: [ \t\r\n]+
          | --\[(?<level>=*)\[ (?s:.*?) \]\k<level>\]
          | (?<String> \[(?<level>=*)\[ (?s:.*?) \]\k<level>\] )
          | (?<open> (?:--)?\[=*\[ )
          | --[^\n]*
          | (?<String> "(?:[^"\\\n]|\\(?s:.))*(?:"|\z) | '(?:[^'\\\n]|\\(?s:.))*(?:'|\z) )
          | (?<Number> 0[xX](?:[pP][+-]|[\p{L}\d.])* | \.?\d(?:[eE][+-]|[\p{L}\d.])* )
          | (?<Name> [\p{L}_][\p{L}\d_]* )
          | (?<Op> \.\.\.? | [=~<>]= | << | >> | // | :: | [-+*/%^\#&~|<>=(){}\[\];:,.] ) )
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Token();
}
