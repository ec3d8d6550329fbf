namespace Corvane3.Data;

/// <summary>Where files of one kind lie: in which folders (they end with "/") and archives, and how their names end.</summary>
public class FileGroup
{
    /// <summary>A remark for people who edit the file.</summary>
    public string Note { get; set; } = "";

    /// <summary>People may write them with "\".</summary>
    public string[] Paths { get; set => field = [.. value.Select(DataPath.Normalize)]; } = [];

    public string[] Extensions { get; set; } = [];

    internal IEnumerable<string> Folders => Paths.Where(path => path.EndsWith('/'));

    /// <summary>The path of the first file with this name, its folders tried in order.</summary>
    public string? Find(FileLookup files, string filename) =>
        Folders.SelectMany(folder => Extensions.Select(extension => folder + filename + extension)).FirstOrDefault(files.FileExists);
}
