using System.Globalization;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Reads the text of ban-list files.</summary>
internal static class BanlistReader
{
    /// <summary>The lists of one text. What stands before the first list's name belongs to none.</summary>
    public static List<Banlist> Read(string text)
    {
        var lists = new List<Banlist>();
        foreach (var raw in Lines(text))
        {
            var line = raw.Trim();
            if (line[0] == '#') continue;
            if (line[0] == '!') lists.Add(new Banlist { Name = line[1..].Trim() });
            else if (line[0] == '$') ReadDirective(lists[^1], line[1..].Trim());
            else ReadCard(lists[^1], line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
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

    private static void ReadDirective(Banlist list, string directive)
    {
        if (directive.StartsWith("whitelist", StringComparison.OrdinalIgnoreCase)) list.EnableWhitelistMode();
        else if (directive.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var key, var number, ..]
            && uint.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var limit)) list.AddCreditLimit(key, limit);
    }

    private static void ReadCard(Banlist list, string[] parts)
    {
        if (parts.Length < 2 || !Number(parts[0], out var code)) return;
        var credit = Array.FindIndex(parts, part => part[0] == '$');
        if (credit < 0)
        {
            if (Number(parts[1], out var quantity)) list.Add(code, quantity);
        }
        else if (credit + 1 < parts.Length && Number(parts[credit + 1], out var value)) list.AddCardCredit(code, parts[credit][1..], value);
    }

    private static bool Number(string text, out int number) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}
