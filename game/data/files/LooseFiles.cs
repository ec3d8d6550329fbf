namespace Corvane3.Data;

/// <summary>The files that lay directly in the data folders when they were listed, by path.</summary>
internal sealed class LooseFiles
{
    public static readonly LooseFiles None = new([]);

    private readonly List<string> paths;
    private readonly Dictionary<string, string> realPaths = new(DataPath.Comparer);

    private LooseFiles(IEnumerable<string> found) =>
        paths = [.. found.Where(path => realPaths.TryAdd(path, path))];

    /// <summary>Lists folders below the data folder.</summary>
    public static LooseFiles In(DataFolder data, IEnumerable<string> folders) =>
        new(folders.SelectMany(
            folder => DataPath.FilesIn(data.PathOf(folder)).Select(file => DataPath.Normalize(Path.Combine(folder, Path.GetFileName(file))))));

    /// <summary>The path as the file system spells it, or none.</summary>
    public string? Find(string path) => realPaths.GetValueOrDefault(path);

    public IEnumerable<string> All => paths;

    public LooseFiles With(IEnumerable<string> more) => new(paths.Concat(more));
}
