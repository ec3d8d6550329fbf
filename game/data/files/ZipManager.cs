using System.Collections.Concurrent;
using System.IO.Compression;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// The files inside the data archives, by path. The first archive that holds a path serves it.
/// Any thread may ask; one archive serves one reader at a time.
/// </summary>
internal sealed class ZipManager : IDisposable
{
    /// <summary>What a Mac puts beside the files that it packs: a copy of each name, without the content.</summary>
    private const string MacExtras = "__MACOSX/";

    /// <summary>How many folders somebody may have packed around the files. A path can name thousands, and each costs a look at all files.</summary>
    private const int MaxOuterFolders = 10;

    private readonly List<OpenArchive> archives = [];
    private readonly List<string> paths = [];
    private readonly ConcurrentQueue<(string Archive, string Text)> problems = [];
    private readonly IReadOnlyList<string> dataFolders;
    private readonly Dictionary<string, (OpenArchive Archive, ZipArchiveEntry Entry)> entries = new(DataPath.Comparer);

    private ZipManager(IReadOnlyList<string> dataFolders) => this.dataFolders = dataFolders;

    /// <summary>All paths, in the order of the archives and of the entries in each.</summary>
    public IEnumerable<string> All => paths;

    /// <summary>Opens the archives named, then those that lie in the folders. A damaged one is left out.</summary>
    /// <param name="dataFolders">Where the game looks for files, such as "script/".</param>
    public static ZipManager Open(DataFolder data, IEnumerable<string> zipPaths, IEnumerable<string> zipFolders, IEnumerable<string> dataFolders,
        IReadOnlyList<string> zipExtensions, CancellationToken token = default)
    {
        var index = new ZipManager([.. dataFolders.Except(zipFolders)]);
        try
        {
            foreach (var path in zipPaths.Concat(zipFolders.SelectMany(folder => ArchivesIn(data, folder, zipExtensions))).Distinct())
            {
                token.ThrowIfCancellationRequested();
                index.AddZip(data, path);
            }
            return index;
        }
        catch
        {
            index.Dispose();
            throw;
        }
    }

    public bool FileExists(string path) => entries.ContainsKey(path);

    /// <summary>Why an archive, or a database in it, is not used.</summary>
    public IEnumerable<string> ProblemsOf(string archive) =>
        problems.Where(problem => DataPath.Comparer.Equals(problem.Archive, archive)).Select(problem => problem.Text);

    public void AddProblem(string archive, string text) => problems.Enqueue((archive, text));

    /// <summary>The path of the archive that serves the file.</summary>
    public string? ArchiveOf(string path) => entries.TryGetValue(path, out var found) ? found.Archive.Path : null;

    public bool HasScripts(string archive) => archives.Exists(open => open.Path == archive && open.HasScripts);

    public long? LengthOf(string path) => entries.TryGetValue(path, out var found) ? found.Entry.Length : null;

    /// <summary>Returns the file's bytes; null if no archive has it or the archives were closed.</summary>
    public byte[]? Extract(string path)
    {
        if (entries.TryGetValue(path, out var found) && found.Entry.Length > DataFile.MaxLength) throw new InvalidDataException($"{path} is too large.");
        byte[]? bytes = null;
        return Read(path, content =>
        {
            using var memory = new MemoryStream();
            content.CopyTo(memory);
            bytes = memory.ToArray();
        }) ? bytes : null;
    }

    /// <summary>Writes the file to another place. False if no archive has it or the archives were closed.</summary>
    public bool ExtractTo(string path, string target) =>
        Read(path, content => SafeFile.Write(target, content.CopyTo));

    public void Dispose()
    {
        foreach (var archive in archives) archive.Dispose();
    }

    private bool Read(string path, Action<Stream> read)
    {
        if (!entries.TryGetValue(path, out var found)) return false;
        lock (found.Archive)
        {
            if (found.Archive.IsClosed) return false;
            using var content = found.Entry.Open();
            read(content);
            return true;
        }
    }

    private void AddZip(DataFolder data, string path)
    {
        var place = data.PathOf(path);
        if (!File.Exists(place)) return;
        try
        {
            var archive = new OpenArchive(path, ArchiveFile.Open(place));
            archives.Add(archive);
            var files = archive.Zip.Entries.Select(entry => (Path: DataPath.Normalize(entry.FullName), Entry: entry))
                .Where(file => !file.Path.EndsWith('/') && !DataPath.StartsWithAny(file.Path, [MacExtras])).ToList();
            var outer = OuterFolder([.. files.Select(file => file.Path)]);
            foreach (var file in files)
            {
                var key = file.Path[outer.Length..];
                if (entries.TryAdd(key, (archive, file.Entry))) paths.Add(key);
                else if (DataPath.EndsWithAny(key, [".cdb"]))
                    problems.Enqueue((path, Loc.Text("{0} is not used, since {1} has a file of that name.", key, System.IO.Path.GetFileName(ArchiveOf(key)))));
            }
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException or NotSupportedException)
        {
            Log.Error(Loc.Text("ZipManager: cannot read archive [{0}]: {1}", path, failure));
            problems.Enqueue((path, Loc.Text("The archive can't be opened: [?]", failure.Message)));
        }
    }

    /// <summary>
    /// The folder that holds all files of an archive, as when somebody has packed a folder and not what is in it. Empty if the files lie where the game looks
    /// for them, or if that would not bring them there.
    /// </summary>
    private string OuterFolder(IReadOnlyList<string> files)
    {
        var outer = "";
        for (var depth = 0; !files.Any(file => DataPath.StartsWithAny(file[outer.Length..], dataFolders)); depth++)
        {
            var end = files.Count == 0 ? 0 : files[0].IndexOf('/', outer.Length) + 1;
            if (end == 0 || depth == MaxOuterFolders || !files.All(file => file.StartsWith(files[0][..end], StringComparison.Ordinal))) return "";
            outer = files[0][..end];
        }
        return outer;
    }

    private static IEnumerable<string> ArchivesIn(DataFolder data, string folder, IEnumerable<string> extensions)
    {
        var files = DataPath.FilesIn(data.PathOf(folder)).Where(file => !DataPath.IsSyncConflict(file)).ToList();
        return extensions
            .SelectMany(extension => files.Where(file => file.EndsWith(extension, StringComparison.OrdinalIgnoreCase)))
            .Select(file => DataPath.Normalize(Path.Combine(folder, Path.GetFileName(file))));
    }

    private sealed class OpenArchive(string path, ZipArchive zip) : IDisposable
    {
        public string Path => path;

        public ZipArchive Zip => zip;

        public bool HasScripts { get; } = zip.Entries.Any(entry => DataPath.EndsWithAny(entry.Name, [".lua"]));

        public bool IsClosed { get; private set; }

        public void Dispose()
        {
            lock (this)
            {
                IsClosed = true;
                zip.Dispose();
            }
        }
    }
}
