using System.Collections.Concurrent;
using System.Text;
using Oxbrill;

namespace Corvane3.Tools.Copiers;

/// <summary>The bundles of an installation: each lies in a folder named after the first two characters of its name.</summary>
public sealed class BundleStore(IReadOnlyList<string> folders, ILogger log)
{
    private const int NameLength = 8;

    private readonly ConcurrentDictionary<string, Lazy<List<string>>> references = new();

    /// <summary>The engine that wrote the files, for those that do not say it.</summary>
    public string EngineVersion { get; init; } = "";

    /// <summary>All files, with each name once: the first folder wins.</summary>
    public IEnumerable<string> Files => folders.SelectMany(AssetsManager.FilesBelow).DistinctBy(Path.GetFileName);

    /// <summary>Whether a path lies in the store, which is only ever read.</summary>
    public bool Contains(string path) => folders.Select(folder => Path.GetRelativePath(RealPath(folder), RealPath(path)))
        .Any(way => way.Split(Path.DirectorySeparatorChar)[0] != ".." && !Path.IsPathRooted(way));

    /// <summary>Null if no folder has the bundle.</summary>
    public string? GetFullPath(string name)
    {
        if (name.Length < 3) log.Info("Too short: " + name);
        if (name.Length < 3 || ImportHelper.PlainName(name) != name || name.StartsWith("..")) return null;
        return folders.Select(folder => Path.Combine(folder, name[..2], name)).FirstOrDefault(ImportHelper.Exists);
    }

    /// <summary>The container path of a bundle's first asset: empty if it has none, null if the file is no readable bundle.</summary>
    public string? ReadContainerPath(string file)
    {
        var errors = new ErrorsOnly(log);
        using var manager = new AssetsManager(errors) { SpecifyUnityVersion = EngineVersion };
        return manager.LoadContents(file)?.Where(bundle => bundle.m_Container.Length > 0).Select(bundle => bundle.m_Container[0].Key)
            .LastOrDefault(errors.Any ? null : "");
    }

    /// <summary>The direct dependencies as often as the bundle names them, then the indirect ones, each once. Thread-safe.</summary>
    public List<string> GetDependencies(string name)
    {
        List<string> all = [.. References(name).Where(other => other != name)];
        HashSet<string> known = [name, .. all];
        for (var i = 0; i < all.Count; i++) all.AddRange(References(all[i]).Where(known.Add).ToList());
        return all;
    }

    /// <summary>The files of a bundle, unpacked, back to back.</summary>
    public static (byte[] Bytes, string FirstName) Decompress(string file)
    {
        using var reader = new FileReader(file);
        var files = new BundleFile(reader).fileList;
        using var bytes = new MemoryStream();
        foreach (var inner in files)
            using (inner.stream) inner.stream.CopyTo(bytes);
        return (bytes.ToArray(), files.FirstOrDefault()?.fileName ?? "");
    }

    private sealed class ErrorsOnly(ILogger log) : ILogger
    {
        public bool Any { get; private set; }

        public void Log(LoggerEvent level, string message)
        {
            if (level != LoggerEvent.Error) return;
            Any = true;
            log.Error(message);
        }
    }

    private List<string> References(string name) => references.GetOrAdd(name, _ => new(() => ReadReferences(name))).Value;

    private List<string> ReadReferences(string name)
    {
        if (GetFullPath(name) is { } file) return FindReferences(Decompress(file).Bytes);
        log.Info("Not Find: " + name);
        return [];
    }

    /// <summary>A reference is the stored path of a bundle, such as "ab/ab12cd34", and a zero byte.</summary>
    private static List<string> FindReferences(ReadOnlySpan<byte> bytes)
    {
        var names = new List<string>();
        for (var i = 2; i + NameLength + 1 < bytes.Length; i++)
        {
            if (bytes[i] != '/' || bytes[i + NameLength + 1] != 0 || !bytes.Slice(i - 2, 2).SequenceEqual(bytes.Slice(i + 1, 2))) continue;
            var name = Encoding.Latin1.GetString(bytes.Slice(i + 1, NameLength));
            if (name.All(char.IsAsciiLetterOrDigit)) names.Add(name);
        }
        return names;
    }

    /// <summary>The path with every symbolic link in it followed. It need not exist.</summary>
    private static string RealPath(string path)
    {
        var folder = new DirectoryInfo(Path.TrimEndingDirectorySeparator(path));
        if (folder.Parent is not { } parent) return folder.FullName;
        folder = new DirectoryInfo(Path.Combine(RealPath(parent.FullName), folder.Name));
        return folder.LinkTarget is null ? folder.FullName : RealPath(folder.ResolveLinkTarget(returnFinalTarget: true)!.FullName);
    }
}
