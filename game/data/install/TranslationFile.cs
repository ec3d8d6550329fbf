namespace Corvane3.Data;

/// <summary>How updates treat "translation.conf", which the player may edit and to which the game appends untranslated texts.</summary>
internal static class TranslationFile
{
    public static bool Is(string path) => Path.GetFileName(path) == TextTable.FileName;

    /// <summary>The file's text without the lines that the game may have appended.</summary>
    public static string Translated(Stream content) => string.Join('\n', TranslatedLines(content));

    /// <summary>Adds a new edition's texts to an edited file. The player's translations stay.</summary>
    public static void Merge(string path, Stream newer)
    {
        var own = TranslatedLines(File.OpenRead(path));
        var known = own.Select(SourceOf).ToHashSet();
        var added = TranslatedLines(newer).Where(line => !known.Contains(SourceOf(line)));
        SafeFile.WriteText(path, string.Concat(own.Concat(added).Select(line => line + "\r\n")));
    }

    private static string SourceOf(string line) => line.Split(TextTable.Arrow)[0];

    private static List<string> TranslatedLines(Stream content)
    {
        using var reader = new StreamReader(content);
        var lines = reader.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        return [.. lines.Where(line => line.Split(TextTable.Arrow) is not [var source, var text] || source != text)];
    }
}
