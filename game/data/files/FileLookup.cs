using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// Finds a data file by its path. A loose file wins over every archive, so players can override anything.
/// Any thread may ask, also while <see cref="InitializeAsync"/> prepares the next state of the folders.
/// </summary>
public sealed class FileLookup(DataFolder data) : IDisposable
{
    private volatile LooseFiles loose = LooseFiles.None;
    private volatile ZipManager? archives;
    private volatile HashSet<string> folders = [];
    private string looseScripts = "";

    /// <summary>How often the files were listed: what was read from them before may have changed since.</summary>
    public int Loads { get; private set; }

    /// <summary>Lists the folders and opens the archives anew.</summary>
    public async Task InitializeAsync(IEnumerable<string> zips, IEnumerable<string> zipFolders, IEnumerable<string> folders,
        IReadOnlyList<string> zipExtensions, CancellationToken token = default)
    {
        var listed = folders.ToHashSet();
        var (found, opened) = await Task.Run(() => (LooseFiles.In(data, listed), ZipManager.Open(data, zips, zipFolders, listed, zipExtensions, token)), token);
        var before = archives;
        this.folders = listed;
        loose = found;
        archives = opened;
        Loads++;
        before?.Dispose();
    }

    /// <summary>
    /// Counts a load if scripts in the expansion folder were edited, renamed or replaced, which reloads nothing else. Whoever starts a duel calls this
    /// before, since a running one needs its scripts as they were.
    /// </summary>
    public void NoticeEditedScripts()
    {
        var now = ExpansionFiles.StateOf(DataPath.FilesIn(data.PathOf("Expansions/script")));
        if (now != looseScripts) Loads++;
        looseScripts = now;
    }

    public bool FileExists(string path)
    {
        path = DataPath.Normalize(path);
        return loose.Find(path) != null || archives?.FileExists(path) == true;
    }

    /// <summary>Returns the file's bytes. Null if there is none, or if it is a loose file that is longer or cannot be read.</summary>
    public byte[]? GetFile(string path, int maxLength = DataFile.MaxLength)
    {
        path = DataPath.Normalize(path);
        if (loose.Find(path) is not { } file) return FromArchives(path);
        try { return DataFile.ReadBytes(data.PathOf(file), maxLength); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{file} cannot be read: {failure.Message}");
            return null;
        }
    }

    /// <summary>Returns <see cref="GetFile"/> as text, in the encoding that its first bytes tell.</summary>
    public string? GetText(string path) => GetFile(path, DataFile.MaxTableLength) is { } bytes ? DataFile.TextOf(bytes) : null;

    /// <summary>Returns <see cref="GetFile"/> from the thread pool; but the task fails if a file cannot be read.</summary>
    public Task<byte[]?> GetFileAsync(string path, CancellationToken token = default)
    {
        path = DataPath.Normalize(path);
        var file = loose.Find(path);
        return Task.Run(() => file == null ? FromArchives(path) : DataFile.ReadBytes(data.PathOf(file)), token);
    }

    /// <summary>Files in archives first, then loose ones; a path that both have stands there twice.</summary>
    public List<string> GetFilesByExtensions(params IEnumerable<string> extensions) =>
        [.. GetFilesInZipByExtensions(extensions), .. GetFilesNotInZipByExtensions(extensions)];

    public List<string> GetFilesInZipByExtensions(params IEnumerable<string> extensions) =>
        [.. InArchives.Where(path => DataPath.EndsWithAny(path, extensions))];

    public List<string> GetFilesNotInZipByExtensions(params IEnumerable<string> extensions) =>
        [.. loose.All.Where(path => DataPath.EndsWithAny(path, extensions))];

    public List<string> GetFilesByPrefixesAndExtensions(IEnumerable<string> prefixes, IEnumerable<string> extensions) =>
        [.. GetFilesByExtensions(extensions).Where(path => DataPath.StartsWithAny(path, prefixes))];

    public List<string> GetFilesInZipByPrefixesAndExtensions(IEnumerable<string> prefixes, IEnumerable<string> extensions) =>
        [.. GetFilesInZipByExtensions(extensions).Where(path => DataPath.StartsWithAny(path, prefixes))];

    /// <summary>The archive that holds a file, whether or not a loose file hides it.</summary>
    public string? ArchiveOf(string path) => archives?.ArchiveOf(DataPath.Normalize(path));

    /// <summary>Whether an archive has scripts of cards, also such as are not used.</summary>
    public bool HasScripts(string archive) => archives?.HasScripts(archive) == true;

    /// <summary>How long a file in an archive is once it is unpacked.</summary>
    public long LengthInArchive(string path) => archives?.LengthOf(DataPath.Normalize(path)) ?? 0;

    /// <summary>The files that an archive serves.</summary>
    public IEnumerable<string> FilesOf(string archive) => InArchives.Where(path => DataPath.Comparer.Equals(ArchiveOf(path), archive));

    /// <summary>Why an archive, or a database in it, is not used.</summary>
    public IEnumerable<string> ProblemsOf(string archive) => archives?.ProblemsOf(archive) ?? [];

    /// <summary>Tells the log of a problem, and the player with the others of the archive.</summary>
    public void AddProblem(string archive, string problem)
    {
        Log.Warn($"{archive}: {problem}");
        archives?.AddProblem(archive, problem);
    }

    /// <summary>The loose file that serves a path, as the file system spells it.</summary>
    public string? LooseFileOf(string path) => loose.Find(DataPath.Normalize(path));

    /// <summary>Copies a file out of its archive. False when no archive has it; a damaged one throws.</summary>
    public bool TryExtractFileTo(string path, string target) => archives?.ExtractTo(DataPath.Normalize(path), data.PathOf(target)) == true;

    /// <summary>Copies files out of their archives, under their bare names. One that fails is named in the log and left out.</summary>
    public async Task ExtractToFolderAsync(IReadOnlyList<string> fileNames, string destinationFolder, CancellationToken token = default)
    {
        var written = await Task.Run(() => fileNames.Where(path => Extract(path, destinationFolder, token)).ToList(), token);
        if (folders.Contains(destinationFolder))
            loose = loose.With(written.Select(path => destinationFolder + Path.GetFileName(path)));
    }

    /// <summary>Closes the archives, so that their files can be deleted. Loose files are still found.</summary>
    public void Dispose()
    {
        var before = archives;
        archives = null;
        before?.Dispose();
    }

    private IEnumerable<string> InArchives => archives?.All ?? [];

    private bool Extract(string path, string folder, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        try { return TryExtractFileTo(path, folder + Path.GetFileName(path)); }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be taken out of {ArchiveOf(path)}", failure);
            return false;
        }
    }

    private byte[]? FromArchives(string path)
    {
        while (true)
        {
            var asked = archives;
            // None may also mean that the archives were exchanged meanwhile.
            if (asked?.Extract(path) is { } bytes) return bytes;
            if (asked == archives) return null;
        }
    }
}
