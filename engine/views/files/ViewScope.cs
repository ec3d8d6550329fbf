using System.Globalization;
using System.Text;

namespace Corvane3.Engine.Views;

/// <summary>What holds in one file, or in one part of it: values in braces, the theme, and the labels that were given.</summary>
internal sealed class ViewScope(ViewFile file, Theme theme, int depth)
{
    public ViewFile File { get; } = file;

    /// <summary>How many files stand around this one.</summary>
    public int Depth { get; } = depth;

    public Dictionary<string, string> Values { get; private init; } = new(file.Values, StringComparer.Ordinal);

    public List<NodeTemplate> Labeled { get; private init; } = [];

    /// <summary>Where the children go that others give to this piece.</summary>
    public NodeTemplate? Slot { get; set; }

    /// <summary>The same with one more value, for one round of a repeat.</summary>
    public ViewScope With(string name, string value) =>
        new(File, theme, Depth) { Values = new(Values, StringComparer.Ordinal) { [name] = value }, Labeled = Labeled };

    /// <summary>The same with labels of its own.</summary>
    public ViewScope WithOwnLabels() => new(File, theme, Depth) { Values = Values };

    /// <summary>Puts in what stands for "{name}", "{n:00}", "{n * 60}" and "$brass". Throws a <see cref="FormatException"/> for what there is not.</summary>
    public string Fill(string text)
    {
        if (text.AsSpan().IndexOfAny('{', '$') < 0) return text;
        var filled = new StringBuilder();
        for (var at = 0; at < text.Length;)
        {
            if (text[at] == '{' && text.IndexOf('}', at) is var end and > 0 && end > at + 1 && !char.IsDigit(text[at + 1])) // {0} is for code
            {
                filled.Append(Braced(text[(at + 1)..end]));
                at = end + 1;
            }
            else if (text[at] == '$' && at + 1 < text.Length && char.IsLetter(text[at + 1]))
            {
                var start = ++at;
                while (at < text.Length && char.IsLetterOrDigit(text[at])) at++;
                var name = text[start..at];
                filled.Append(theme.Has(name) ? theme.Text(name) : throw new FormatException($"the theme has no {name}"));
            }
            else
            {
                filled.Append(text[at++]);
            }
        }
        return filled.ToString();
    }

    private string Braced(string inside)
    {
        if (Values.TryGetValue(inside, out var plain)) return plain;
        var colon = inside.IndexOf(':');
        var formula = colon < 0 ? inside : inside[..colon];
        var number = new Formula(formula, Values.GetValueOrDefault).Read();
        return number.ToString(colon < 0 ? "0.####" : inside[(colon + 1)..], CultureInfo.InvariantCulture);
    }
}
