using System.Globalization;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Reads the text of ban-list files.</summary>
internal static class BanlistReader
{
    /// <summary>A pack of a few kilobytes can name millions of lists, and all are in memory. Who keeps every list that ever was has a few hundred.</summary>
    public const int MaxLists = 1000;

    /// <summary>The most points of a card, so that those of any deck can be added up.</summary>
    private const int MaxCredit = 100_000;

    /// <summary>How many lines of a text are reported.</summary>
    private const int MaxMistakes = 20;

    /// <summary>The lists of one text. What stands before the first list's name belongs to none.</summary>
    /// <param name="report">Hears of lines that say nothing, in words for their author.</param>
    public static List<Banlist> Read(string text, Action<string>? report = null)
    {
        var lists = new List<Banlist>();
        var mistakes = 0;
        if (FirstUnnamed(text) is { } unnamed) report?.Invoke(Loc.Text("“[?]” belongs to no list: a line such as “!My List” is missing above it.", unnamed));
        foreach (var raw in Lines(text))
        {
            var line = raw.Trim();
            if (line[0] == '#') continue;
            if (line[0] == '!' && lists.Count == MaxLists) break;
            if (line[0] == '!') lists.Add(new Banlist { Name = line[1..].Trim() });
            else if (line[0] == '$') ReadDirective(lists[^1], line[1..].Trim());
            else if (!ReadCard(lists[^1], line.Split(' ', StringSplitOptions.RemoveEmptyEntries)) && ++mistakes <= MaxMistakes)
                report?.Invoke(Loc.Text("“[?]” is skipped: a line begins with a card's code and the number of copies, 0 to 3.", line));
        }
        return lists;
    }

    /// <summary>All lines that say something, as they stand. Of those before the first list's name only comments do.</summary>
    public static IEnumerable<string> Lines(string text)
    {
        var named = false;
        foreach (var line in text.TrimStart('\uFEFF').Replace("\r", "").Split('\n'))
        {
            var first = line.AsSpan().TrimStart() is [var sign, ..] ? sign : ' ';
            named |= first == '!';
            if (first == '#' || named && first != ' ') yield return line;
        }
    }

    /// <summary>The first line that says something, if that is no list's name.</summary>
    private static string? FirstUnnamed(string text)
    {
        var first = text.TrimStart('\uFEFF').Split('\n').Select(line => line.Trim()).FirstOrDefault(line => line is [not '#', ..]);
        return first is [not '!', ..] ? first : null;
    }

    private static void ReadDirective(Banlist list, string directive)
    {
        if (directive.StartsWith("whitelist", StringComparison.OrdinalIgnoreCase)) list.EnableWhitelistMode();
        else if (directive.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var key, var number, ..]
            && uint.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var limit)) list.AddCreditLimit(key, limit);
    }

    /// <summary>Returns false if the line says nothing.</summary>
    private static bool ReadCard(Banlist list, string[] parts)
    {
        if (parts.Length < 2 || !Number(parts[0], out var code)) return false;
        var credit = Array.FindIndex(parts, part => part[0] == '$');
        if (!Number(parts.ElementAtOrDefault(credit < 0 ? 1 : credit + 1) ?? "", out var number)) return false;
        if (credit < 0) list.Add(code, number);
        else list.AddCardCredit(code, parts[credit][1..], Math.Clamp(number, -MaxCredit, MaxCredit));
        return credit >= 0 || number is >= 0 and <= 3;
    }

    private static bool Number(string text, out int number) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}
