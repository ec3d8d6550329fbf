using System.Globalization;

namespace Corvane3.Data;

/// <summary>
/// What an archive has brought, kept beside the data. When the program brings a newer one, files that the player has changed
/// or deleted since stay as he wants them.
/// </summary>
internal sealed class InstalledFiles(DataFolder folder, string archive)
{
    private readonly Dictionary<string, string> marks = [];

    private string ListPath => folder.PathOf($"Data/installed/{archive}.txt");

    /// <summary>Tells one edition of the archive from the next.</summary>
    public string Edition { get; private set; } = "";

    public InstalledFiles Read()
    {
        if (!File.Exists(ListPath)) return this;
        var lines = File.ReadAllLines(ListPath);
        Edition = lines.FirstOrDefault("");
        foreach (var line in lines.Skip(1))
            if (line.Split('\t') is [var mark, var path]) marks[path] = mark;
        return this;
    }

    /// <summary>What lies in "Data" belongs to the program, which writes there itself.</summary>
    public bool IsPlayers(string path) =>
        !DataPath.Normalize(path).StartsWith(DataPath.Normalize(folder.PathOf("Data/")), StringComparison.Ordinal) && HasChanged(path);

    private bool HasChanged(string path) => File.Exists(path) ? marks.GetValueOrDefault(path) != MarkOf(path) : marks.ContainsKey(path);

    public void Add(string path) => marks[path] = MarkOf(path);

    public void Save(string edition) =>
        SafeFile.WriteText(ListPath, string.Join('\n', marks.Select(file => $"{file.Value}\t{file.Key}").Prepend(edition)));

    public static string MarkOf(string path)
    {
        var file = new FileInfo(path);
        return string.Create(CultureInfo.InvariantCulture, $"{file.Length} {file.LastWriteTimeUtc.Ticks}");
    }
}
