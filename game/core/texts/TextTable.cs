using Corvane3.Loop;

namespace Corvane3;

/// <summary>The translations of one language, by source text. Texts it lacks are added to its file, for a translator to fill in.</summary>
internal sealed class TextTable(DataFolder folder, string path)
{
    public const string FileName = "translation.conf";
    public const string Arrow = "->";

    private readonly Lock gate = new();
    private readonly Dictionary<string, string> translations = [];
    private readonly Dictionary<string, string> originals = [];

    /// <summary>Empty as long as there is no file.</summary>
    public string Path => path;

    public static TextTable OfLanguage(DataFolder folder, string language)
    {
        var table = new TextTable(folder, folder.PathOf($"Data/locales/{language}/{FileName}"));
        table.Load();
        return table;
    }

    /// <summary>A copy, as other threads may add texts.</summary>
    public Dictionary<string, string> All()
    {
        lock (gate) return new Dictionary<string, string>(translations);
    }

    /// <summary>Null if the table lacks the text. It is not added then.</summary>
    public string? Find(string original)
    {
        lock (gate) return translations.GetValueOrDefault(original);
    }

    public string Translate(string original)
    {
        Exception? failure;
        lock (gate)
        {
            if (translations.TryGetValue(original, out var translation)) return translation;
            if (original.Length == 0 || path.Length == 0) return original;
            Log.Info($"Undefined translation {translations.Count}: {original}");
            Add(original, original);
            failure = AddToFile(original);
        }
        if (failure != null) folder.ReportNoAccess(path, failure);
        return original;
    }

    /// <summary>The first source text of a translation, or the text itself.</summary>
    public string OriginalOf(string translation)
    {
        lock (gate) return originals.GetValueOrDefault(translation, translation);
    }

    /// <summary>Adds the entries of a file's text. What the table has already stays.</summary>
    public void AddEntries(string text)
    {
        lock (gate)
        {
            foreach (var line in text.Replace("\r", "").Split('\n'))
                if (line.Split(Arrow) is [var original, var translation]) Add(original, translation);
        }
    }

    private void Add(string original, string translation)
    {
        if (translations.TryAdd(original, translation)) originals.TryAdd(translation, original);
    }

    private void Load()
    {
        try
        {
            if (File.Exists(path)) AddEntries(File.ReadAllText(path));
            else SafeFile.WriteText(path, "");
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            folder.ReportNoAccess(path, problem);
        }
    }

    /// <summary>A text that would not come back as one entry stays in memory.</summary>
    private Exception? AddToFile(string original)
    {
        if (original.Contains(Arrow) || original.AsSpan().ContainsAny('\r', '\n')) return null;
        try { SafeFile.AppendLine(path, original + Arrow + original); }
        catch (IOException problem) when (SafeFile.IsOpenElsewhere(problem)) { return null; } // the next start adds it
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return problem; }
        return null;
    }
}
