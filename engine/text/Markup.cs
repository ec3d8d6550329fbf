/*
 * Turns marked-up text into the characters to show plus spans that say how each stretch looks. The
 * static Read answers plain input at once; otherwise it makes one reader, whose scan hands the
 * text between marks to Append and the inside of each mark to Apply. Opening marks change stacks
 * and counters, closing marks undo them, and Span copies their current state into each new
 * stretch. Each kind of mark has its own state, so marks of different kinds may overlap.
 */
using System.Globalization;
using System.Text;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

/// <summary>
/// Takes text apart into what is seen and how it looks. Known marks: color, size, bold, italic, small caps, link, picture
/// and line break, in any letter case; everything else in angle brackets is shown as typed. "&lt;lt&gt;" shows a bracket that opens no mark.
/// </summary>
internal sealed class Markup
{
    /// <summary>
    /// LineBreaks counts this character as an ideograph, so a line may break beside a picture.
    /// </summary>
    private const char PictureCharacter = '\uFFFC';
    private const float SmallCapitals = 0.8f, MaxSize = 1000;

    private static readonly Dictionary<string, uint> Colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = 0xFF0000FF, ["green"] = 0x00FF00FF, ["blue"] = 0x0000FFFF, ["white"] = 0xFFFFFFFF, ["black"] = 0x000000FF,
        ["yellow"] = 0xFFEB04FF, ["orange"] = 0xFF8000FF, ["purple"] = 0xA020F0FF, ["grey"] = 0x808080FF, ["gray"] = 0x808080FF,
    };

    private readonly FontLibrary fonts;
    private readonly StringBuilder visible = new();
    private readonly List<TextSpan> spans = [];
    private readonly Stack<Rgba> colors = new();
    /// <summary>
    /// Each entry already includes what it takes over from the marks around it, so only the top one
    /// is read and a pop brings back the outer size.
    /// </summary>
    private readonly Stack<(float Scale, float? Size, float Added)> sizes = new();
    private readonly Stack<string> links = new();
    private int bold, italic, smallCaps;

    private Markup(FontLibrary fonts) => this.fonts = fonts;

    /// <summary>The visible text and its spans, which cover all of it in order.</summary>
    public static (string Text, List<TextSpan> Spans) Read(string text, bool plain, FontLibrary fonts)
    {
        text = text.Replace("\r", "");
        // This path gives one span even for empty text, while text made only of marks gives none.
        if (plain || !text.Contains('<')) return (text, [new(0, text.Length, 1, null, 0, false, false, null, null, null)]);
        var reader = new Markup(fonts);
        reader.Read(text);
        return (reader.visible.ToString(), reader.spans);
    }

    private void Read(string text)
    {
        var at = 0;
        while (at < text.Length)
        {
            var open = text.IndexOf('<', at);
            if (open < 0) open = text.Length;
            Append(text.AsSpan(at, open - at));
            if (open == text.Length) return;
            var close = text.IndexOf('>', open);
            // An unknown mark gives up only its bracket, and the scan goes on right behind it. In
            // "a < b <b>c" the first try reads " b <b" and fails, yet "<b>" is still found
            // afterwards.
            if (close > 0 && Apply(text[(open + 1)..close])) at = close + 1;
            else
            {
                Append("<");
                at = open + 1;
            }
        }
    }

    private bool Apply(string mark)
    {
        // A color can stand without a name, as in "<#...>"; it lands on the same stack, so
        // "</color>" ends it too.
        if (mark.StartsWith('#')) return Push(mark);
        var split = mark.IndexOf('=');
        var name = split < 0 ? mark : mark[..split];
        var value = split < 0 ? "" : mark[(split + 1)..].Trim().Trim('"');
        switch (name.Trim().ToLowerInvariant())
        {
            case "color": return Push(value);
            case "/color": colors.TryPop(out _); return true;
            case "size": return PushSize(value);
            case "/size": sizes.TryPop(out _); return true;
            case "b": bold++; return true;
            // Without the floor of zero, a stray closing mark would cancel the next opening one.
            case "/b": bold = Math.Max(0, bold - 1); return true;
            case "i": italic++; return true;
            case "/i": italic = Math.Max(0, italic - 1); return true;
            case "smallcaps": smallCaps++; return true;
            case "/smallcaps": smallCaps = Math.Max(0, smallCaps - 1); return true;
            case "link": links.Push(value); return true;
            case "/link": links.TryPop(out _); return true;
            case "br": Append("\n"); return true;
            case "lt": Append("<"); return true;
            case "sprite": return AppendPicture(value);
            default: return false;
        }
    }

    private bool Push(string color)
    {
        if (Colors.TryGetValue(color, out var bits)) colors.Push(Rgba.FromBits(bits));
        else if (color.StartsWith('#') && Rgba.TryParse(color, out var parsed)) colors.Push(parsed);
        else return false;
        return true;
    }

    private bool PushSize(string value)
    {
        var share = value.EndsWith('%');
        // NaN has to be refused here because Clamp would let it through; infinity is clamped to
        // the limit.
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || float.IsNaN(number)) return false;
        number = Math.Clamp(number, -MaxSize, MaxSize);
        var (scale, size, added) = sizes.TryPeek(out var outer) ? outer : (1, null, 0);
        // A share replaces the outer size, while a signed number adds to it: "+5" inside "+10"
        // inside "50%" gives scale 0.5 and 15 added. The percent sign is tested first, so "+50%"
        // is a share.
        if (share) sizes.Push((MathF.Max(number, 1) / 100, null, 0));
        else if (value.StartsWith('+') || value.StartsWith('-')) sizes.Push((scale, size, added + number));
        else sizes.Push((1, MathF.Max(number, 1), 0));
        return true;
    }

    private bool AppendPicture(string value)
    {
        if (!int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number)) return false;
        // A number without a picture shows nothing, but the mark still counts as known and is
        // hidden.
        if (fonts.Picture(number) is { } picture)
        {
            // The span must come before the character, since its start is the present length of
            // the visible text.
            spans.Add(Span(1) with { Picture = picture });
            visible.Append(PictureCharacter);
        }
        return true;
    }

    private void Append(ReadOnlySpan<char> text)
    {
        if (smallCaps == 0)
        {
            AppendSpan(text, 1);
            return;
        }
        for (var i = 0; i < text.Length;)
        {
            var small = char.IsLower(text[i]);
            var start = i;
            while (i < text.Length && char.IsLower(text[i]) == small) i++;
            // "Title" becomes "T" at full size and "ITLE" at 0.8; digits and blanks stay at full
            // size.
            AppendSpan(small ? text[start..i].ToString().ToUpperInvariant() : text[start..i], small ? SmallCapitals : 1);
        }
    }

    private void AppendSpan(ReadOnlySpan<char> text, float scale)
    {
        if (text.IsEmpty) return;
        var span = Span(text.Length);
        spans.Add(span with { Scale = span.Scale * scale });
        visible.Append(text);
    }

    private TextSpan Span(int length)
    {
        var (scale, size, added) = sizes.TryPeek(out var own) ? own : (1, null, 0);
        return new(visible.Length, length, scale, size, added, bold > 0, italic > 0,
            colors.TryPeek(out var color) ? color : null, links.TryPeek(out var link) ? link : null, null);
    }
}
