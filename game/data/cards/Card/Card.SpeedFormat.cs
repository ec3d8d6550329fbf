using System.Globalization;

namespace Corvane3.Duel.ArcanSharp;

// Texts of the speed format begin with lines of data: the number of the print, in Chinese a further line before it,
// and for the middle card of a Maximum monster the attack of all three together.
public sealed partial class Card
{
    private static readonly char[] HastelMetadataSeparators = [' ', '\u3000', '\t'];
    private static readonly string[] SideMarkers = ["[L]", "[R]", "［L］", "［R］"];

    /// <summary>Whether this is a Maximum monster; for a card face, its middle card with the common attack.</summary>
    public bool IsMaximumCard(bool forRender)
    {
        if (!IsBlitzformCard() || !HasType(CardType.Maximum)) return false;
        return !forRender || !HasHastelMaximumSideMarker() && int.TryParse(GetMaximumAttackString(true), CultureInfo.InvariantCulture, out _);
    }

    public bool HasHastelMaximumSideMarker() => Name is { } name && SideMarkers.Any(name.Contains);

    public string GetMaximumAttackString(bool render)
    {
        GetHastelDescriptionBodyStartIndex(GetDescriptionLines(), GetHastelDescriptionLanguage(render), out var attack);
        return attack;
    }

    public string GetHastelDescriptionForDisplay() => DescriptionBody(GetHastelDescriptionLanguage(false));

    public string GetHastelDescriptionForRender() => DescriptionBody(GetHastelDescriptionLanguage(true));

    /// <summary>Takes the lines of data off another text of this card.</summary>
    public string GetHastelDescriptionForRender(string? description)
    {
        if (description == null || !IsBlitzformCard()) return description ?? "";
        var lines = description.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return Body(lines, GetHastelDescriptionLanguage(true));
    }

    /// <summary>The number printed on the card: that of the print, or else the code.</summary>
    public string GetBlitzformPasswordForRender()
    {
        var lines = GetDescriptionLines();
        var first = GetNextNonEmptyLineIndex(lines, 0);
        return IsBlitzformCard() && first < lines.Length && IsHastelPackIdLine(lines[first])
            ? lines[first].Trim()
            : Id.ToString("D8", CultureInfo.InvariantCulture);
    }

    internal string[] GetDescriptionLines()
    {
        if (string.IsNullOrEmpty(Desc)) return [];
        return descLines ??= Desc.Replace("\r", "").Split('\n');
    }

    private string GetHastelDescriptionLanguage(bool render) => render ? RenderLanguage : Language.GetConfig();

    private string DescriptionBody(string language) => IsBlitzformCard() ? Body(GetDescriptionLines(), language) : Desc ?? "";

    private string Body(string[] lines, string language) =>
        string.Join(LineEnd, lines.Skip(GetHastelDescriptionBodyStartIndex(lines, language, out _)));

    private int GetHastelDescriptionBodyStartIndex(string[] lines, string language, out string maximumAttack)
    {
        maximumAttack = "";
        var line = GetNextNonEmptyLineIndex(lines, 0);
        if (UsesLegacyHastelDescriptionStrip(language) && line < lines.Length) line = GetNextNonEmptyLineIndex(lines, line + 1);
        if (line < lines.Length && IsHastelPackIdLine(lines[line])) line = GetNextNonEmptyLineIndex(lines, line + 1);
        if (line < lines.Length && HasType(CardType.Maximum) && TryGetHastelMaximumAttackValue(lines[line], language, out maximumAttack))
            line = GetNextNonEmptyLineIndex(lines, line + 1);
        return line;
    }

    internal static int GetNextNonEmptyLineIndex(string[] lines, int startIndex)
    {
        var line = startIndex;
        while (line < lines.Length && string.IsNullOrWhiteSpace(lines[line])) line++;
        return line;
    }

    /// <summary>Whether a line is the number of a print, such as "AB/01-JP001".</summary>
    internal static bool IsHastelPackIdLine(string? line) =>
        line != null && line.Contains('-') && line.Contains('/') && line.Trim().All(sign => char.IsLetterOrDigit(sign) || sign is '-' or '/');

    internal static string GetTrailingDigits(string line)
    {
        var end = line.Length;
        while (end > 0 && !char.IsDigit(line[end - 1])) end--;
        var start = end;
        while (start > 0 && char.IsDigit(line[start - 1])) start--;
        return line[start..end];
    }

    internal static bool UsesLegacyHastelDescriptionStrip(string language) => language is Language.SimplifiedChinese or Language.TraditionalChinese;

    internal static bool TryGetHastelMaximumAttackValue(string? line, string language, out string maximumAttack)
    {
        maximumAttack = "";
        var text = line?.Trim() ?? "";
        var names = text.StartsWith("Maximum ATK", StringComparison.OrdinalIgnoreCase)
            || UsesLegacyHastelDescriptionStrip(language)
                && (text.StartsWith("极大攻击", StringComparison.Ordinal) || text.StartsWith("極大攻擊", StringComparison.Ordinal));
        if (!names || text.Split(HastelMetadataSeparators, StringSplitOptions.RemoveEmptyEntries).Length is < 2 or > 4) return false;
        maximumAttack = GetTrailingDigits(text);
        return maximumAttack != "";
    }
}
