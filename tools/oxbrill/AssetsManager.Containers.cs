using System.IO.Compression;

namespace Oxbrill;

/// <summary>Opens asset files of every kind and keeps the serialized files in them. What cannot be read is logged, and the rest goes on.</summary>
public sealed partial class AssetsManager(ILogger log) : IDisposable
{
    private static readonly StringComparer Names = StringComparer.OrdinalIgnoreCase;

    private readonly Dictionary<string, SerializedFile> assetsFileIndexCache = new(Names);
    private readonly Dictionary<string, EndianBinaryReader> resourceFileReaders = new(Names);
    private readonly List<string> importFiles = [];
    private readonly HashSet<string> importFilesHash = new(Names), noexistFiles = new(Names), assetsFileListHash = new(Names);

    public readonly List<SerializedFile> assetsFileList = [];

    public ILogger Log => log;

    public Progress Progress { get; } = new();

    /// <summary>An engine version that replaces that of every file.</summary>
    public string SpecifyUnityVersion { get; set; } = "";

    /// <summary>The names of what was found in containers and is no serialized file.</summary>
    public IEnumerable<string> ResourceNames => resourceFileReaders.Keys;

    /// <summary>Every file below a folder, with numbered parts counted as one.</summary>
    public static string[] FilesBelow(string folder) =>
        ImportHelper.ProcessingSplitFiles([.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)]);

    public void LoadFolder(string path) => LoadFiles(FilesBelow(path));

    /// <summary>Loads the files and those they refer to, reads all their objects and links them.</summary>
    public void LoadFiles(params string[] files)
    {
        foreach (var path in ImportHelper.ProcessingSplitFiles(files)) Enqueue(path);
        Load(() =>
        {
            Progress.Reset();
            for (var done = 0; done < importFiles.Count; Progress.Report(++done, importFiles.Count)) LoadFile(importFiles[done]);
        });
    }

    /// <summary>Like <see cref="LoadFiles"/>, for a file in memory. It takes the stream over.</summary>
    public void LoadStream(string path, Stream stream) => Load(() => LoadFile(new FileReader(path, stream)));

    /// <summary>Loads one file by itself, and reads nothing but its tables of contents. Null if it has no serialized file.</summary>
    public List<AssetBundle>? LoadContents(string path)
    {
        var first = assetsFileList.Count;
        LoadFile(path);
        EndLoad();
        var files = assetsFileList[first..];
        ReadAssets(files, info => info.classID == (int)ClassIDType.AssetBundle);
        return files.Count == 0 ? null : [.. files.SelectMany(file => file.Objects).OfType<AssetBundle>()];
    }

    /// <summary>Closes everything that is loaded.</summary>
    public void Clear()
    {
        foreach (var file in assetsFileList) file.reader.Dispose();
        foreach (var reader in resourceFileReaders.Values) reader.Dispose();
        assetsFileList.Clear();
        resourceFileReaders.Clear();
        assetsFileIndexCache.Clear();
    }

    public void Dispose() => Clear();

    public void CheckStrippedVersion(SerializedFile file)
    {
        if (SpecifyUnityVersion != "") file.SetVersion(SpecifyUnityVersion);
        else if (file.IsVersionStripped) throw new InvalidDataException("The Unity version has been stripped, please set the version in the options");
    }

    internal SerializedFile? FindFile(string name) => assetsFileIndexCache.GetValueOrDefault(name);

    /// <summary>A resource file out of a loaded container, or on disk near the serialized file. It stays open for later readers.</summary>
    internal EndianBinaryReader OpenResource(string path, SerializedFile user)
    {
        var name = ImportHelper.PlainName(path);
        if (resourceFileReaders.TryGetValue(name, out var open)) return open;
        var found = ImportHelper.Find(user.reader.Folder, name) ?? throw new FileNotFoundException("Can't find the resource file " + name);
        return resourceFileReaders[name] = new EndianBinaryReader(ImportHelper.Open(found), EndianType.LittleEndian);
    }

    private void Load(Action loadFiles)
    {
        var first = assetsFileList.Count;
        loadFiles();
        EndLoad();
        log.Info("Read assets...");
        ReadAssets(assetsFileList[first..], _ => true);
        log.Info("Process Assets...");
        ProcessAssets();
    }

    private void Enqueue(string path)
    {
        importFiles.Add(path);
        importFilesHash.Add(Path.GetFileName(path));
    }

    private void EndLoad()
    {
        importFiles.Clear();
        importFilesHash.Clear();
        noexistFiles.Clear();
        assetsFileListHash.Clear();
    }

    private void ReadAssets(List<SerializedFile> files, Func<ObjectInfo, bool> wanted)
    {
        var readers = files.SelectMany(file => file.m_Objects.Where(wanted).Select(info => new ObjectReader(file, info))).ToList();
        Progress.Reset();
        foreach (var (index, reader) in readers.Index())
        {
            var file = reader.assetsFile;
            Try(() => file.AddObject(Object.Read(reader)),
                $"Unable to load object\nAssets {file.fileName}\nPath {file.originalPath}\nType {reader.type}\nPathID {reader.m_PathID}");
            Progress.Report(index + 1, readers.Count);
        }
    }

    private void ProcessAssets()
    {
        foreach (var read in assetsFileList.SelectMany(file => file.Objects))
        {
            (read as Scenenode)?.LinkComponents();
            (read as SpriteAtlas)?.LinkSprites();
        }
    }

    /// <summary>Damaged data can fail in any way in the decoders, so every failure costs only the one item.</summary>
    private bool Try(Action read, string message)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception failure)
        {
            log.Error(message, failure);
            return false;
        }
    }
}

public sealed partial class AssetsManager
{
    private const int MaxDepth = 8;

    private void LoadFile(string path) => Try(() => LoadFile(new FileReader(path)), "Error while reading " + path);

    /// <summary>Takes the reader over: it is kept with what was loaded, or closed.</summary>
    private void LoadFile(FileReader reader, string? originalPath = null)
    {
        var origin = originalPath == null ? "" : " from " + Path.GetFileName(originalPath);
        switch (reader.FileType)
        {
            case FileType.AssetsFile when originalPath == null: LoadAssetsFile(reader); break;
            case FileType.AssetsFile: LoadAssetsFromMemory(reader, originalPath); break;
            case FileType.BundleFile: Unpack(reader, "bundle", origin, () => LoadBundleFile(reader, originalPath)); break;
            case FileType.WebFile: Unpack(reader, "web", "", () => LoadWebFile(reader)); break;
            case FileType.ZipFile: Unpack(reader, "zip", "", () => LoadZipFile(reader)); break;
            case FileType.GZipFile: Unpack(reader, "gzip", "", () => LoadFile(ImportHelper.DecompressGZip(reader))); break;
            case FileType.BrotliFile: Unpack(reader, "brotli", "", () => LoadFile(ImportHelper.DecompressBrotli(reader))); break;
            case FileType.ResourceFile when reader.Depth > 0: KeepResource(reader); break;
            default: reader.Dispose(); break;
        }
    }

    private void Unpack(FileReader reader, string kind, string origin, Action unpack)
    {
        log.Info("Loading " + reader.FullPath);
        var message = $"Error while reading {kind} file {reader.FullPath}{origin}";
        if (reader.Depth < MaxDepth) Try(unpack, message);
        else log.Error(message + "\nContainers are nested too deeply.");
        reader.Dispose();
    }

    private void LoadAssetsFile(FileReader reader)
    {
        var isNew = !assetsFileListHash.Contains(reader.FileName);
        log.Info((isNew ? "Loading " : "Skipping ") + reader.FullPath);
        SerializedFile? file = null;
        if (!isNew || !Try(() => Add(file = new SerializedFile(reader, this)), "Error while reading assets file " + reader.FullPath)) reader.Dispose();
        else foreach (var external in file!.m_Externals) EnqueueExternal(reader.Folder, external.fileName);
    }

    private void EnqueueExternal(string folder, string name)
    {
        var candidate = Path.Combine(folder, name);
        if (importFilesHash.Contains(name) || noexistFiles.Contains(candidate)) return;
        if (ImportHelper.Find(folder, name) is { } found) Enqueue(found);
        else noexistFiles.Add(candidate);
    }

    private void LoadAssetsFromMemory(FileReader reader, string originalPath, string engineVersion = "")
    {
        if (assetsFileListHash.Contains(reader.FileName))
        {
            log.Info($"Skipping {originalPath} ({reader.FileName})");
            reader.Dispose();
        }
        else if (!Try(Read, $"Error while reading assets file {reader.FullPath} from {Path.GetFileName(originalPath)}")) KeepResource(reader);

        void Read()
        {
            var file = new SerializedFile(reader, this) { originalPath = originalPath };
            if (engineVersion != "" && file.header.m_Version < SerializedFileFormatVersion.Unknown_7) file.SetVersion(engineVersion);
            Add(file);
        }
    }

    private void Add(SerializedFile file)
    {
        CheckStrippedVersion(file);
        assetsFileList.Add(file);
        assetsFileListHash.Add(file.fileName);
        assetsFileIndexCache.TryAdd(file.fileName, file);
    }

    private void KeepResource(FileReader reader)
    {
        resourceFileReaders.GetValueOrDefault(reader.FileName)?.Dispose();
        resourceFileReaders[reader.FileName] = reader;
    }

    private void LoadBundleFile(FileReader reader, string? originalPath)
    {
        var bundle = new BundleFile(reader);
        foreach (var inner in bundle.fileList.Select(reader.Open))
        {
            if (inner.FileType == FileType.AssetsFile) LoadAssetsFromMemory(inner, originalPath ?? reader.FullPath, bundle.m_Header.unityRevision);
            else KeepResource(inner);
        }
    }

    private void LoadWebFile(FileReader reader)
    {
        foreach (var inner in new WebFile(reader).fileList.Select(reader.Open))
        {
            if (inner.FileType is FileType.GZipFile or FileType.BrotliFile or FileType.ZipFile) inner.Dispose();
            else LoadFile(inner, reader.FullPath);
        }
    }

    private void LoadZipFile(FileReader reader)
    {
        using var archive = new ZipArchive(reader.BaseStream, ZipArchiveMode.Read);
        var files = archive.Entries.Where(entry => entry.Name != "").GroupBy(entry => ImportHelper.JoinedPath(entry.FullName) ?? entry.FullName).ToList();
        importFilesHash.UnionWith(files.Select(file => ImportHelper.PlainName(file.Key)));
        foreach (var file in files)
        {
            var isSplit = file.First().FullName != file.Key;
            var parts = isSplit ? file.Select((_, number) => archive.GetEntry($"{file.Key}.split{number}")) : file.Take(1);
            var path = Path.Combine(reader.FullPath, ImportHelper.PlainName(file.Key));
            Try(() => LoadFile(new FileReader(path, Join(parts, reader.Budget), reader)),
                $"Error while reading zip {(isSplit ? "split file" : "entry")} {file.Key}");
        }
    }

    private static MemoryStream Join(IEnumerable<ZipArchiveEntry?> parts, DecodeBudget budget)
    {
        var joined = new MemoryStream();
        foreach (var part in parts)
        {
            using var decoder = part?.Open() ?? throw new InvalidDataException("A numbered part is missing.");
            budget.Drain(decoder).CopyTo(joined);
        }
        return joined;
    }
}
