using System.Text.RegularExpressions;

namespace Kestrel.Duel.Recipe;

/// <summary>A Lua text as tokens, and where its terms begin and end. Operators can become calls in place, which then are terms as well.</summary>
internal sealed partial class LuaTokens
{
    private const string Openers = "([{", Closers = ")]}";

    private static readonly HashSet<string> Keywords =
        [.. "and break do else elseif end false for function goto if in local nil not or repeat return then true until while".Split(' ')];

    private static readonly (TokKind Kind, string Group)[] Kinds = [.. Enum.GetValues<TokKind>().Select(kind => (kind, $"{kind}"))];

    private readonly List<Token> tokens = [];

    /// <summary>What stands behind the last token.</summary>
    private readonly string rest;

    /// <summary>The other bracket of a pair; the first token of a call that was an operator, by its last; the last by the first.</summary>
    private readonly Dictionary<int, int> partners = [], callStarts = [], callEnds = [];

    /// <exception cref="FormatException">The text is no Lua.</exception>
    public LuaTokens(string text)
    {
        var end = 0;
        for (var at = 0; at < text.Length;)
        {
            var match = Pattern().Match(text, at);
            if (!match.Success) throw new FormatException(text[at] is '"' or '\'' ? "unterminated string" : $"unexpected character '{text[at]}'");
            if (match.Groups["open"].Success) throw new FormatException($"unterminated long {(text[at] == '-' ? "comment" : "string")}");
            var next = at + match.Length;
            foreach (var (kind, group) in Kinds)
            {
                if (!match.Groups[group].Success) continue;
                tokens.Add(new(kind == TokKind.Name && Keywords.Contains(match.Value) ? TokKind.Keyword : kind, text[end..at], match.Value));
                end = next;
            }
            at = next;
        }
        rest = text[end..];
        PairBrackets();
    }

    private enum TokKind { Name, Number, String, Op, Keyword }

    public int Count => tokens.Count;

    /// <summary>Returns the operator at a token; empty if there is none.</summary>
    public string Op(int i) => KindAt(i) == TokKind.Op ? tokens[i].Text : "";

    /// <summary>Turns an operator and its terms into a call. One that stands before its only term is the first token.</summary>
    public void MakeCall(string function, int first, int at, int last)
    {
        if (tokens[first].Gap == "" && KindAt(first - 1) == TokKind.Keyword) tokens[first].Gap = " "; // "return~x" needed none
        tokens[first].Head = $"{function}({tokens[first].Head}";
        tokens[last].Tail += ")";
        tokens[at].Text = at == first ? "" : ",";
        if (at != first) tokens[at].Gap = "";
        tokens[at + 1].Gap = "";
        (callStarts[last], callEnds[first]) = (first, last);
    }

    public override string ToString() => string.Concat(tokens.Select(token => token.Gap + token.Head + token.Text + token.Tail)) + rest;

    public bool IsUnaryPosition(int i) => !(IsLiteral(i - 1) || KindAt(i - 1) == TokKind.Name || Keyword(i - 1) == "end" || Op(i - 1) is ")" or "]" or "}");

    /// <summary>The last token of the term that begins here.</summary>
    public int? RightTerm(int i)
    {
        while (Op(i) is "-" or "#") i++;
        if (Keyword(i) == "not") i++;
        var isCall = callEnds.TryGetValue(i, out var end);
        if (IsLiteral(i) && !isCall) return i;
        var last = isCall ? end : KindAt(i) == TokKind.Name ? i : Op(i) is "(" or "{" ? Partner(i) : null;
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
        while (true)
        {
            if (callStarts.TryGetValue(i, out var start)) return start;
            int before;
            if (IsLiteral(i)) before = KindAt(i) == TokKind.String ? i - 1 : -1;
            else if (Op(i) is ")" or "]" or "}")
            {
                if (Partner(i) is not { } open) return null;
                (i, before) = (open, open - 1);
            }
            else if (KindAt(i) != TokKind.Name) return null;
            else before = Op(i - 1) is "." or ":" ? i - 2 : -1;
            if (!IsCallable(before)) return i;
            i = before;
        }
    }

    private TokKind? KindAt(int i) => i >= 0 && i < tokens.Count ? tokens[i].Kind : null;

    private string Keyword(int i) => KindAt(i) == TokKind.Keyword ? tokens[i].Text : "";

    private bool IsLiteral(int i) => KindAt(i) is TokKind.Number or TokKind.String || Keyword(i) is "true" or "false" or "nil";

    private bool IsCallable(int i) => KindAt(i) == TokKind.Name || Op(i) is ")" or "]";

    private int? Partner(int i) => partners.TryGetValue(i, out var partner) ? partner : null;

    private void PairBrackets()
    {
        Stack<int>[] open = [new(), new(), new()];
        for (var i = 0; i < tokens.Count; i++)
        {
            if (Op(i) is not [var sign]) continue;
            if (Openers.IndexOf(sign) is >= 0 and var opener) open[opener].Push(i);
            else if (Closers.IndexOf(sign) is >= 0 and var closer && open[closer].TryPop(out var start)) (partners[start], partners[i]) = (i, start);
        }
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
    private static partial Regex Pattern();

    /// <param name="gap">Blanks and comments before it.</param>
    private sealed class Token(TokKind kind, string gap, string text)
    {
        public TokKind Kind => kind;

        public string Gap { get; set; } = gap;

        public string Text { get; set; } = text;

        /// <summary>What calls add before the token.</summary>
        public string Head { get; set; } = "";

        /// <summary>What calls add behind the token.</summary>
        public string Tail { get; set; } = "";
    }
}
