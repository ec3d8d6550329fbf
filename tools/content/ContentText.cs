using System.Text;

namespace Corvane3.Tools.Content;

/// <summary>Splits a content file into blocks between blank lines. Indented lines go on with the line above; "#" begins a comment.</summary>
internal static class ContentText
{
    private const char NewLineSign = '●';

    public static IEnumerable<List<(SourceLine Source, string Text)>> Blocks(string file, string text)
    {
        var block = new List<(SourceLine Source, string Text)>();
        var number = 0;
        foreach (var line in text.TrimStart('\uFEFF').ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            if (line.StartsWith('#')) continue;
            if (line.Trim() == "")
            {
                if (block.Count > 0) yield return block;
                block = [];
            }
            else if (char.IsWhiteSpace(line[0]) && block.Count > 0) block[^1] = (block[^1].Source, Join(block[^1].Text, line.Trim()));
            else block.Add((new SourceLine(file, number), line.TrimEnd()));
        }
        if (block.Count > 0) yield return block;
    }

    /// <summary>A point of a list stands on a line of its own. Chinese text has no blank between its lines.</summary>
    private static string Join(string text, string more)
    {
        if (more[0] == NewLineSign) return $"{text}\r\n{more}";
        return IsWide(text[^1]) || IsWide(more[0]) ? text + more : $"{text} {more}";
    }

    private static bool IsWide(char sign) => Rune.TryCreate(sign, out var rune) && rune.Value >= 0x2E80;
}
