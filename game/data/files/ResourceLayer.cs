using System.Diagnostics;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>Finds the data files by their kind: card pictures, videos, texts, databases of expansions.</summary>
public sealed class ResourceLayer(DataFolder folder, FileLookup files)
{
    private const string TempFolder = "TempFolder/Auton/";
    private const string PrereleaseArchive = "zephyro-super-pre.zpk";

    /// <summary>In characters, for those of an archive together. All texts are read at every start, and most have a few thousand.</summary>
    private const int MaxTextLength = 2 << 20;

    /// <summary>
    /// What card videos may take of the disk that would be free without them. An archive whose file has a hole takes hardly any itself, but can unpack to any
    /// length.
    /// </summary>
    private const double MaxVideoShare = 0.5;

    private volatile FileGroupConfig fileGroups = new();
    private volatile HashSet<int> overFrames = [];
    private volatile HashSet<int> videos = [];
    private volatile List<string> iniTexts = [];
    private volatile List<CardDatabaseFile> archivedDatabases = [];

    /// <summary>How many bytes are free for the data folder.</summary>
    public Func<long> FreeSpace { get; set; } = () => Drive.FreeSpaceAt(folder.PathOf("."));

    /// <summary>Looks at the data folders and archives anew. What is damaged is named in the log and left out.</summary>
    public async Task InitializeAsync()
    {
        var watch = Stopwatch.StartNew();
        fileGroups = Json.LoadFromFile<FileGroupConfig>(folder.PathOf(FileGroupConfig.SavePath));

        await IndexFiles();
        Mark("FileManager");
        await UnzipAllCardVideos();
        Mark("UnzipAllCardVideos");
        iniTexts = await Task.Run(() => GetTextsByExtensions([".ini"]));
        Mark("CacheIniTexts");
        archivedDatabases = await Task.Run(CopyArchivedDatabases);
        Mark("CacheAllCdbInZip");
        await Task.Run(() =>
        {
            overFrames = [.. fileGroups.CardOverframe.Codes(files), .. fileGroups.CardOverframe2.Codes(files)];
            videos = [.. fileGroups.CardVideo.Codes(files)];
            HasCloseups = fileGroups.CardCloseup.Codes(files).Any();
        });
        Mark("OverFrame+VideoMap cache");

        void Mark(string step)
        {
            Log.Info($"[KSTR boot]   ResourceManager.{step}: +{watch.ElapsedMilliseconds}ms");
            watch.Restart();
        }
    }

    /// <summary>The texts of all files whose names end so, except those whose path holds one of the words.</summary>
    public List<string> GetTextsByExtensions(IEnumerable<string> endings, params IEnumerable<string> exclude)
    {
        var texts = new List<string>();
        var lengths = new Dictionary<string, long>();
        foreach (var path in files.GetFilesByExtensions(endings))
        {
            if (exclude.Any(word => path.Contains(word, StringComparison.OrdinalIgnoreCase))) continue;
            try
            {
                if (files.GetText(path) is not { } text) continue;
                var source = files.ArchiveOf(path) ?? path;
                var length = lengths.GetValueOrDefault(source) + text.Length;
                if (length > MaxTextLength)
                {
                    Log.Warn($"{path} is too long, and was left out.");
                    continue;
                }
                lengths[source] = length;
                texts.Add(text);
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException)
            {
                Log.Warn($"{path} cannot be read: {failure.Message}");
            }
        }
        return texts;
    }

    /// <summary>
    /// Card databases of expansions, the strongest last: those of each archive, then those that translate them, then loose ones, and of each first those for
    /// all languages. Empty if the player wants no expansions.
    /// </summary>
    /// <param name="language">Leaves out what is for another language; null for none.</param>
    public List<CardDatabaseFile> GetExpansionDatabases(string? language)
    {
        if (!folder.Config.Get(GameOptions.Expansions)) return [];
        var loose = files.GetFilesNotInZipByExtensions(".cdb");
        var unlisted = DataPath.FilesIn(folder.PathOf("Expansions")).Select(file => "Expansions/" + Path.GetFileName(file))
            .Where(file => DataPath.EndsWithAny(file, [".cdb"])).Except(loose, DataPath.Comparer);
        return
        [
            .. InLanguage(unlisted.Where(file => !DataPath.IsSyncConflict(file)).Select(file => new CardDatabaseFile(file, file))),
            .. archivedDatabases.GroupBy(database => database.Source).Reverse() // the first archive also serves scripts and pictures
                .OrderBy(archive => archive.First().IsTranslation).SelectMany(InLanguage),
            .. InLanguage(loose.Where(file => !DataPath.IsSyncConflict(file)).Select(file => new CardDatabaseFile(file, file))),
        ];

        IEnumerable<CardDatabaseFile> InLanguage(IEnumerable<CardDatabaseFile> databases) => databases
            .Where(database => language is null || !HasMark(database, Language.FileMarks.Except([Language.FileMark(language)])))
            .OrderBy(database => HasMark(database, Language.FileMarks));
    }

    /// <summary>Copies of the databases inside archives, for readers that need a file.</summary>
    public List<string> GetAllCdbInZipPaths() => [.. archivedDatabases.Select(database => database.Path)];

    public List<string> GetAllIniTexts() => iniTexts;

    public bool CardHasOverFrame(int code) => overFrames.Contains(code);

    /// <summary>Whether somebody has given the card a picture of its own.</summary>
    public bool CardHasPicture(int code) =>
        new[] { fileGroups.CardIllust2, fileGroups.CardIllust, fileGroups.CardPicture }.Any(group => group.GetCardPath(files, code) != null);

    /// <summary>The picture of a card whose name got an ending of its own before the one that the system hides; or null.</summary>
    public string? FindDoubledArt(int code) =>
        (from path in fileGroups.CardIllust.Paths
         from ending in fileGroups.CardIllust.Extensions
         from hidden in fileGroups.CardIllust.Extensions.Concat(fileGroups.CardIllust2.Extensions)
         select $"{path}{code}{ending}{hidden}").FirstOrDefault(files.FileExists);

    /// <summary>Whether anybody has brought figures that stand on cards.</summary>
    public bool HasCloseups { get; private set; }

    public bool HasVideos => videos.Count > 0;

    public bool CardHasVideo(int code) => videos.Contains(code);

    /// <summary>Forgets the videos, whose files were deleted, until the packs are loaded again.</summary>
    public void ClearCardVideos() => videos = [];

    public async Task<byte[]?> GetCardIllustAsync(int code, CancellationToken token = default) =>
        await GetCardFile(fileGroups.CardIllust2, code, token) ?? await GetCardFile(fileGroups.CardIllust, code, token);

    public Task<byte[]?> GetCardCloseupAsync(int code, CancellationToken token = default) => GetCardFile(fileGroups.CardCloseup, code, token);

    public Task<byte[]?> GetCardOverFrameAsync(int code, CancellationToken token = default) => GetCardFile(fileGroups.CardOverframe, code, token);

    public Task<byte[]?> GetCardOverFrame2Async(int code, CancellationToken token = default) => GetCardFile(fileGroups.CardOverframe2, code, token);

    public Task<byte[]?> GetCardImageAsync(int code, CancellationToken token = default) => GetCardFile(fileGroups.CardPicture, code, token);

    private Task<byte[]?> GetCardFile(CardFileGroup group, int code, CancellationToken token) =>
        group.GetCardPath(files, code) is { } path ? files.GetFileAsync(path, token) : Task.FromResult<byte[]?>(null);

    private Task IndexFiles()
    {
        var folders = new List<string>();
        var archives = new List<string>();
        var archiveFolders = new List<string>();
        foreach (var group in fileGroups.GetList(folder.Config.Get(GameOptions.Expansions)))
        {
            folders.AddRange(group.Folders);
            archives.AddRange(group.Paths.Except(group.Folders).Where(fileGroups.IsZipFile));
            if (group.Extensions.Any(fileGroups.IsZipFile)) archiveFolders.AddRange(group.Folders);
        }
        return files.InitializeAsync(archives.Distinct(), archiveFolders.Distinct(), folders.Distinct(), fileGroups.zipExtensions);
    }

    /// <summary>
    /// Takes out only what ends as a video does. The file groups say where to, and in a data folder from somebody else they could name a place for programs.
    /// A name such as "COM1.mp4" is a device on Windows, which might never take all that is written.
    /// </summary>
    private async Task UnzipAllCardVideos()
    {
        var group = fileGroups.CardVideo;
        if (group.Folders.FirstOrDefault() is not { } destination) return;
        var known = files.GetFilesInZipByPrefixesAndExtensions(group.Folders, group.Extensions)
            .Where(path => DataPath.EndsWithAny(path, ArchiveFile.VideoEndings) && SafeName.IsSafe(Path.GetFileName(path)))
            .ToLookup(path => File.Exists(TargetOf(path)));
        if (!known[false].Any()) return;
        var taken = known[true].Sum(path => new FileInfo(TargetOf(path)).Length);
        var left = (long)(MaxVideoShare * (FreeSpace() + taken)) - taken;
        var fitting = new List<string>();
        foreach (var path in known[false])
        {
            var length = files.LengthInArchive(path);
            if (length > left) continue;
            left -= length;
            fitting.Add(path);
        }
        foreach (var archive in known[false].Except(fitting).Select(files.ArchiveOf).OfType<string>().Distinct())
            files.AddProblem(archive, Loc.Text("Some of its videos stay packed, since they would take more than half of the free disk space."));
        if (fitting.Count > 0) await files.ExtractToFolderAsync(fitting, destination);

        string TargetOf(string path) => folder.PathOf(destination + Path.GetFileName(path));
    }

    private List<CardDatabaseFile> CopyArchivedDatabases()
    {
        var copies = new List<CardDatabaseFile>();
        var taken = new HashSet<string>(DataPath.Comparer);
        foreach (var path in files.GetFilesInZipByExtensions(".cdb").Where(path => !DataPath.IsSyncConflict(path)))
        {
            var name = SafeName.Clean(Path.GetFileName(path));
            var copy = TempFolder + (taken.Add(name) ? name : $"{taken.Count}-{name}");
            taken.Add(Path.GetFileName(copy));
            try
            {
                if (!TryCopy(path, copy)) continue;
                var isPrerelease = PrereleaseArchive.Equals(Path.GetFileName(files.ArchiveOf(path)), StringComparison.OrdinalIgnoreCase)
                    && name.StartsWith("test-release", StringComparison.OrdinalIgnoreCase);
                copies.Add(new CardDatabaseFile(copy, files.ArchiveOf(path)!, isPrerelease));
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error($"{path} cannot be taken out of {files.ArchiveOf(path)}", failure);
            }
        }
        return [.. copies.GroupBy(copy => copy.Source).SelectMany(archive => archive.Select(copy => copy with { IsTranslation = OnlyTranslates(archive) }))];
    }

    /// <summary>An archive with scripts brings cards of its own, also when another serves those scripts.</summary>
    private bool OnlyTranslates(IGrouping<string, CardDatabaseFile> archive) =>
        !files.HasScripts(archive.Key) && archive.All(database => HasMark(database, Language.FileMarks));

    private static bool HasMark(CardDatabaseFile database, IEnumerable<string> marks) =>
        marks.Any(mark => database.Path.Contains(mark, StringComparison.OrdinalIgnoreCase));

    /// <summary>Copies a file out of its archive. When the copy cannot be replaced, say because another program reads it, the old one serves.</summary>
    private bool TryCopy(string path, string copy)
    {
        try
        {
            return files.TryExtractFileTo(path, copy);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException && File.Exists(folder.PathOf(copy)))
        {
            Log.Warn($"{copy} stays as it is: {failure.Message}");
            return true;
        }
    }
}
