using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Corvane3.Data;

/// <summary>The hashes of the files that an archive has installed. They tell a later edition which files the player has changed.</summary>
internal sealed class InstalledFiles(DataFolder folder, string archive)
{
    private static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    private readonly Dictionary<string, string> hashes = [];

    /// <summary>Whoever deletes the whole folder wants to begin anew, and needs decks for that. Single ones that he has deleted stay away.</summary>
    private readonly bool hasDecks = Path.Exists(folder.PathOf("Deck"));

    private string ListPath => folder.PathOf($"Data/installed/{archive}.sha256");

    /// <summary>A file that the game needs is gone or damaged.</summary>
    public bool LacksFiles => hashes.Keys.Any(key => IsRequired(key) && folder.PathOf(key) is var path && (!IsThere(path) || IsDamaged(path)));

    /// <summary>The installed edition, as <see cref="EditionOf"/> gave it.</summary>
    public string Edition { get; private set; } = "";

    /// <summary>A hash of the names and checksums of an archive's entries. File times and compression do not count.</summary>
    public static string EditionOf(string archivePath)
    {
        using var zip = ZipFile.OpenRead(archivePath);
        var entries = zip.Entries.Select(entry => $"{entry.FullName} {entry.Length} {entry.Crc32}").Order(StringComparer.Ordinal);
        return Hash(string.Join('\n', entries));
    }

    /// <summary>Takes note of files that the game has fetched. They are not the player's, so that a later edition replaces them.</summary>
    public static void Renew(DataFolder folder, IReadOnlyCollection<string> paths)
    {
        foreach (var list in DataPath.FilesIn(folder.PathOf("Data/installed")))
        {
            var installed = new InstalledFiles(folder, Path.GetFileNameWithoutExtension(list)).Read();
            foreach (var path in paths.Where(path => installed.hashes.ContainsKey(installed.KeyOf(path)))) installed.Add(path);
            installed.Save(installed.Edition);
        }
    }

    /// <summary>Passes over files outside of the data folder: no edition has installed them, and they would be deleted as what the next one lacks.</summary>
    public InstalledFiles Read()
    {
        if (!File.Exists(ListPath)) return this;
        var lines = File.ReadAllLines(ListPath);
        Edition = lines.FirstOrDefault("");
        foreach (var line in lines.Skip(1))
            if (line.Split('\t') is [var hash, var path] && Unpacker.PathIn(folder.Root, path) is not null) hashes[path] = hash;
        return this;
    }

    /// <summary>
    /// Whether the player has changed, deleted or made the file, so that the entry must not replace it. The game needs the files
    /// of "Data/": there a deleted one comes back, and one that no edition has installed is replaced.
    /// </summary>
    public bool IsPlayers(string path, ZipArchiveEntry entry)
    {
        var key = KeyOf(path);
        var installed = hashes.GetValueOrDefault(key);
        if (!IsThere(path)) return installed is not null && !IsRequired(key);
        if (installed is null && IsRequired(key)) return false;
        var present = Hash(path, File.OpenRead(path));
        return present != installed && present != Hash(path, entry.Open()); // an interrupted update may have written it already
    }

    /// <summary>
    /// Whether nothing can read a file that the game needs: it was emptied, as by a power cut, or is no longer of its kind.
    /// Card databases are not opened here; who reads them finds out.
    /// </summary>
    public bool IsDamaged(string path)
    {
        var key = KeyOf(path);
        if (!IsRequired(key) || !IsThere(path)) return false;
        using var content = File.OpenRead(path);
        if (content.Length == 0) return hashes.TryGetValue(key, out var installed) && installed != Hash("");
        try
        {
            if (DataPath.EndsWithAny(path, [".json"])) JsonDocument.Parse(content, Lenient).Dispose();
            else if (DataPath.EndsWithAny(path, [".zip"])) new ZipArchive(content).Dispose();
            else if (DataPath.EndsWithAny(path, [".conf", ".txt"])) return !IsText(content);
            return false;
        }
        catch (Exception failure) when (failure is JsonException or InvalidDataException)
        {
            return true;
        }
    }

    public static bool IsSame(string path, ZipArchiveEntry entry) =>
        IsThere(path) && new FileInfo(path).Length == entry.Length && Hash(path, File.OpenRead(path)) == Hash(path, entry.Open());

    /// <summary>Whether this was a file's whole text when it was installed.</summary>
    public bool HadText(string path, string text) => hashes.GetValueOrDefault(KeyOf(path)) == Hash(text);

    public void Add(string path) => hashes[KeyOf(path)] = Hash(path, File.OpenRead(path));

    /// <summary>Deletes what the edition no longer brings, unless the player has changed it.</summary>
    public void RemoveAllBut(IEnumerable<string> paths)
    {
        foreach (var key in hashes.Keys.Except(paths.Select(KeyOf)).ToList())
        {
            var path = folder.PathOf(key);
            if (IsThere(path) && Hash(path, File.OpenRead(path)) == hashes[key])
            {
                File.Delete(path);
                var parent = Path.GetDirectoryName(path)!;
                if (!Directory.EnumerateFileSystemEntries(parent).Any()) Directory.Delete(parent);
            }
            hashes.Remove(key);
        }
    }

    public void Save(string edition) =>
        SafeFile.WriteText(ListPath, string.Join('\n', hashes.Select(file => $"{file.Value}\t{file.Key}").Prepend(edition)));

    /// <summary>True if the content is text. Only text of two bytes a character, which begins with a mark, may contain zeros.</summary>
    private static bool IsText(Stream content)
    {
        using var copy = new MemoryStream();
        content.CopyTo(copy);
        return copy.GetBuffer().AsSpan(0, (int)copy.Length) is var bytes && (bytes is [0xFF, 0xFE, ..] or [0xFE, 0xFF, ..] || !bytes.Contains((byte)0));
    }

    /// <summary>A link to a drive that is not there counts as a file for the system, but nobody can read it.</summary>
    private static bool IsThere(string path)
    {
        try { return File.Exists(path) && File.ResolveLinkTarget(path, returnFinalTarget: true)?.Exists != false; }
        catch (IOException) { return false; } // it leads to itself
    }

    private bool IsRequired(string key) =>
        key.StartsWith("Data/", StringComparison.Ordinal) || (!hasDecks && key.StartsWith("Deck/", StringComparison.Ordinal));

    private string KeyOf(string path) => DataPath.Normalize(Path.GetRelativePath(folder.PathOf("."), path));

    private static string Hash(string path, Stream content)
    {
        using (content)
            return TranslationFile.Is(path) ? Hash(TranslationFile.Translated(content)) : Convert.ToHexString(SHA256.HashData(content));
    }

    private static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
