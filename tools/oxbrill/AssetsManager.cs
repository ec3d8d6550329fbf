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
        ImportHelper.ProcessingSplitFiles([.. ImportHelper.Below(folder, isFolder: false).Order(StringComparer.Ordinal)]);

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

    /// <summary>Loads a file in memory like <see cref="LoadFiles"/>. It takes over the stream.</summary>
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

    /// <summary>Reads one item. Damaged data can fail in any way in the decoders, so every failure costs only that item.</summary>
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
