using Corvane3.Duel.ArcanSharp;

namespace Corvane3;

public abstract partial class CardBuilder
{
    /// <summary>
    /// The text as it is set on the card: lines that were only broken for a narrow box are joined again. Players break theirs where a new one begins.
    /// </summary>
    public static string TextForRender(string? text, Card card)
    {
        if (string.IsNullOrEmpty(text)) return "";
        if (card.IsBlitzformCard()) text = card.GetHastelDescriptionForRender(text);
        var language = card.isPre ? Language.GetPrereleaseConfig() : Language.GetCardConfig();
        text = text.Replace("\r", "");
        if (!card.IsBlitzformCard() && !card.IsMadeByPlayer)
        {
            text = text.Replace("\t\n", "\f\f").Replace("\n●", "●●●").Replace("\n", "")
                .Replace("\f\f", "\r\n").Replace("●●●", "\r\n●");
        }
        return text.Replace("/", Language.UseLatin(language) ? " / " : "／").Replace("\r\n\r\n", "\r\n");
    }

    /// <summary>Parts a text of a player's own card from the line that names its author.</summary>
    public static (string Text, string Author) GetAuthorFromDescription(string text, string lineBreak = "")
    {
        if (Settings.Data.DiySymbol is not { Length: > 0 } symbol) return (text, "");
        var lines = text.Replace("\r", "").Split('\n');
        var author = Array.FindIndex(lines, line => line.StartsWith(symbol, StringComparison.Ordinal));
        return author < 0 ? (text, "") : (string.Join(lineBreak, lines.Take(author)), lines[author]);
    }

    /// <summary>Signs stand apart from words where words stand apart from each other.</summary>
    protected static string TypeLineOf(string text) => text.Contains(']') ? text.Trim().Replace("<Sprite", " <Sprite") : text;

    protected void SetBody(string text, Card card)
    {
        var (body, author) = GetAuthorFromDescription(text, card.IsMadeByPlayer ? "\n" : "");
        tmpAuther.Text = author;
        tmpDescription.Text = TextForRender(body, card);
    }
}
