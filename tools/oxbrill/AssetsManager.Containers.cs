/*
 * Sorts each opened file by its type, registers serialized files, keeps resources by name and
 * unpacks containers, whose contents mostly come back through LoadFile. Whoever receives a reader
 * must either keep it or close it. Failures pass through Try, which logs them, so that a damaged
 * item does not stop its neighbours. The name sets prevent double loading within one load, and
 * files that others refer to are added to the running import queue.
 */
using System.IO.Compression;

namespace Oxbrill;

public sealed partial class AssetsManager
{
    /// <summary>
    /// Containers at depth 0 to 7 are unpacked; one at depth 8 is logged and closed.
    /// </summary>
    private const int MaxDepth = 8;

    private void LoadFile(string path) => Try(() => LoadFile(new FileReader(path)), "Error while reading " + path);

    /// <summary>Takes the reader over: it is kept with what was loaded, or closed.</summary>
    private void LoadFile(FileReader reader, string? originalPath = null)
    {
        var origin = originalPath == null ? "" : " from " + Path.GetFileName(originalPath);
        switch (reader.FileType)
        {
            // Without an original path the file's externals are looked up on disk; a file out of a
            // bundle or web file is loaded without that search.
            case FileType.AssetsFile when originalPath == null: LoadAssetsFile(reader); break;
            case FileType.AssetsFile: LoadAssetsFromMemory(reader, originalPath); break;
            case FileType.BundleFile: Unpack(reader, "bundle", origin, () => LoadBundleFile(reader, originalPath)); break;
            case FileType.WebFile: Unpack(reader, "web", "", () => LoadWebFile(reader)); break;
            case FileType.ZipFile: Unpack(reader, "zip", "", () => LoadZipFile(reader)); break;
            case FileType.GZipFile: Unpack(reader, "gzip", "", () => LoadFile(ImportHelper.DecompressGZip(reader))); break;
            case FileType.BrotliFile: Unpack(reader, "brotli", "", () => LoadFile(ImportHelper.DecompressBrotli(reader))); break;
            // A loose resource file is closed here, since OpenResource looks for it on disk when
            // an object needs it.
            case FileType.ResourceFile when reader.Depth > 0: KeepResource(reader); break;
            default: reader.Dispose(); break;
        }
    }

    /// <summary>
    /// The container is closed at the end, whether it was unpacked, failed or lay too deep.
    /// </summary>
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
        // A name already loaded skips the parsing and only closes the reader, as does a failure.
        // Externals are followed only after success, when file is set.
        if (!isNew || !Try(() => Add(file = new SerializedFile(reader, this)), "Error while reading assets file " + reader.FullPath)) reader.Dispose();
        else foreach (var external in file!.m_Externals) EnqueueExternal(reader.Folder, external.fileName);
    }

    /// <summary>
    /// LoadFiles reads the length of the queue anew at each step, so what is added here is still
    /// loaded in the same pass. Misses are remembered by full path, because the same name may exist
    /// beside another file.
    /// </summary>
    private void EnqueueExternal(string folder, string name)
    {
        var candidate = Path.Combine(folder, name);
        if (importFilesHash.Contains(name) || noexistFiles.Contains(candidate)) return;
        if (ImportHelper.Find(folder, name) is { } found) Enqueue(found);
        else noexistFiles.Add(candidate);
    }

    /// <summary>
    /// A file that cannot be read is not closed but kept as a resource, so it can still be opened
    /// by name.
    /// </summary>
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
            // This comes before Add, so that a version specified by the user still wins and the
            // check for a stripped version sees the bundle's.
            if (engineVersion != "" && file.header.m_Version < SerializedFileFormatVersion.Unknown_7) file.SetVersion(engineVersion);
            Add(file);
        }
    }

    private void Add(SerializedFile file)
    {
        // The check throws before any list is touched, so a refused file leaves no entry behind.
        CheckStrippedVersion(file);
        assetsFileList.Add(file);
        assetsFileListHash.Add(file.fileName);
        // The first file of a name keeps the lookup. The hash set above is emptied after each load
        // but this index is not, so a later load can list a namesake that FindFile does not
        // return.
        assetsFileIndexCache.TryAdd(file.fileName, file);
    }

    private void KeepResource(FileReader reader)
    {
        // A later resource of the same name replaces the earlier one, which is closed first.
        resourceFileReaders.GetValueOrDefault(reader.FileName)?.Dispose();
        resourceFileReaders[reader.FileName] = reader;
    }

    private void LoadBundleFile(FileReader reader, string? originalPath)
    {
        var bundle = new BundleFile(reader);
        foreach (var inner in bundle.fileList.Select(reader.Open))
        {
            // The outermost known path is passed on for messages. Anything else in a bundle, even
            // another container, is kept as a resource.
            if (inner.FileType == FileType.AssetsFile) LoadAssetsFromMemory(inner, originalPath ?? reader.FullPath, bundle.m_Header.unityRevision);
            else KeepResource(inner);
        }
    }

    private void LoadWebFile(FileReader reader)
    {
        foreach (var inner in new WebFile(reader).fileList.Select(reader.Open))
        {
            // Compressed files inside a web file are closed unread; the rest is sorted by type
            // again.
            if (inner.FileType is FileType.GZipFile or FileType.BrotliFile or FileType.ZipFile) inner.Dispose();
            else LoadFile(inner, reader.FullPath);
        }
    }

    private void LoadZipFile(FileReader reader)
    {
        using var archive = new ZipArchive(reader.BaseStream, ZipArchiveMode.Read);
        // Folders have an empty name and drop out. Parts such as "a.split0" and "a.split1" form
        // one group with the key "a".
        var files = archive.Entries.Where(entry => entry.Name != "").GroupBy(entry => ImportHelper.JoinedPath(entry.FullName) ?? entry.FullName).ToList();
        // All names are entered before the first file is loaded, so externals that lie in the
        // archive are not sought on disk.
        importFilesHash.UnionWith(files.Select(file => ImportHelper.PlainName(file.Key)));
        foreach (var file in files)
        {
            var isSplit = file.First().FullName != file.Key;
            // Parts are fetched by number, as the archive may list them in any order. With only
            // split0 and split2 the numbers asked for are 0 and 1, so the second is null and Join
            // throws.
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
            budget.Drain(decoder, joined);
        }
        return joined;
    }
}
