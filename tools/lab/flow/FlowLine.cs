using System.Globalization;

namespace Corvane3.Tools.Lab;

/// <summary>One line of a flow: words, and texts in quotes. What stands behind "#" is a comment.</summary>
internal sealed class FlowLine
{
    private readonly List<(string Text, bool IsQuoted)> words = [];
    private int next;

    public FlowLine(string text)
    {
        for (var at = 0; at < text.Length && text[at] != '#';)
        {
            if (char.IsWhiteSpace(text[at]))
            {
                at++;
                continue;
            }
            var isQuoted = text[at] == '"';
            var start = isQuoted ? at + 1 : at;
            var end = isQuoted ? text.IndexOf('"', start) : text.AsSpan(start).IndexOfAny(' ', '\t') is var length and >= 0 ? start + length : text.Length;
            if (end < 0) throw new FlowException("a quote is not closed");
            words.Add((isQuoted ? InLanguage(text[start..end]) : text[start..end], isQuoted));
            at = isQuoted ? end + 1 : end;
        }
    }

    public bool IsEmpty => words.Count == 0;

    public bool IsDone => next >= words.Count;

    public string Word(string what) => IsDone ? throw new FlowException($"{what} is missing") : words[next++].Text;

    public List<string> Rest()
    {
        var rest = words[next..].ConvertAll(word => word.Text);
        next = words.Count;
        return rest;
    }

    /// <summary>Goes on behind this word if it comes next. In quotes it would be a text.</summary>
    public bool Takes(string word)
    {
        if (IsDone || words[next] != (word, false)) return false;
        next++;
        return true;
    }

    /// <summary>Goes on behind a number if one comes next. In quotes it would be a text.</summary>
    public bool TakesAmount(out float amount)
    {
        amount = 0;
        if (IsDone || words[next].IsQuoted || !TryAmount(words[next].Text, out amount)) return false;
        next++;
        return true;
    }

    public string Peek => IsDone ? "" : words[next].Text;

    public float Amount(string what) => TryAmount(Word(what), out var amount) ? amount : throw new FlowException($"{what} is no number");

    /// <summary>One of the names of a key or button.</summary>
    public static T Choice<T>(string word) where T : struct, Enum =>
        Enum.TryParse<T>(word, ignoreCase: true, out var choice) && !char.IsAsciiDigit(word[0])
            ? choice
            : throw new FlowException($"there is no {typeof(T).Name} {word}");

    private static bool TryAmount(string word, out float amount) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out amount);

    /// <summary>Returns the half of "Back | 返回" that is in the language of the interface.</summary>
    private static string InLanguage(string text) => text.Split(" | ") is [var english, var chinese] ? Language.UseChinese() ? chinese : english : text;
}
