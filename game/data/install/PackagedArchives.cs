using System.Diagnostics;
using System.IO.Compression;
using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// The data archives that the program brings along. Each is unpacked into the data folder once, and again when a newer program
/// brings a newer one: "data.zip" into the folder itself, "Picture_more.zip" into its folder "Picture".
/// </summary>
public sealed class PackagedArchives(DataFolder folder, string packaged)
{
    /// <summary>The archive with the game's data.</summary>
    internal const string Data = "data";

    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(1);

    public PackagedArchives(DataFolder folder) : this(folder, PackagedFiles.Folder)
    {
    }

    /// <summary>The names of those still to be installed, without their endings.</summary>
    public IReadOnlyList<string> Missing =>
        [.. Archives.Select(file => Path.GetFileNameWithoutExtension(file)).Where(IsMissing)];

    private IEnumerable<string> Archives => DataPath.FilesIn(packaged).Where(file => DataPath.EndsWithAny(file, [".zip"]));

    /// <summary>Installs an archive, and returns what went wrong. One that was not unpacked completely is tried again at the next start.</summary>
    public string? Install(string name, Action<int, int>? handled = null, CancellationToken token = default)
    {
        using var turn = TakeTurn(token, out var hasWaited);
        if (!hasWaited || !IsComplete(name)) return Unpack(name, handled, token);
        folder.Config.Set(Flag(name), true);
        return null;
    }

    private string? Unpack(string name, Action<int, int>? handled, CancellationToken token)
    {
        var installed = new InstalledFiles(folder, name);
        try
        {
            installed.Read();
            var (all, brought) = (new List<string>(), new List<string>());
            Unpacker.Unpack(FileOf(name), TargetOf(name), handled, IsWanted, token);
            foreach (var path in brought) installed.Add(path);
            installed.RemoveAllBut(all);
            installed.Save(InstalledFiles.EditionOf(FileOf(name)));

            bool IsWanted(string path, ZipArchiveEntry entry)
            {
                if (installed.IsDamaged(path)) PutAside(path);
                var isWanted = !installed.IsPlayers(path, entry);
                all.Add(path);
                if (isWanted) brought.Add(path);
                else if (TranslationFile.Is(path) && File.Exists(path)) TranslationFile.Merge(path, entry.Open());
                return isWanted;
            }
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            Log.Error($"{name}.zip cannot be installed", failure);
            return installed.Edition != "" && SafeFile.IsInUse(failure)
                ? Loc.Text("Another copy of the game is open. Close it, then start the game again.")
                : failure.Message;
        }
        folder.Config.Set(Flag(name), true);
        folder.Config.Set(GameOptions.DataVersion, ""); // what was fetched for this version is due again, on top of these files
        folder.Config.Save();
        return null;
    }

    /// <summary>Whether a file is byte for byte what one of the archives brings.</summary>
    public bool Bring(string path)
    {
        try
        {
            return Archives.Any(archive =>
            {
                using var zip = ZipFile.OpenRead(archive);
                return EntryFor(path, archive, zip) is { } entry && InstalledFiles.IsSame(path, entry);
            });
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            return false;
        }
    }

    /// <summary>Puts a damaged file aside, with the ending ".bad", and takes it from its archive again. False when none has it.</summary>
    public bool Restore(string path)
    {
        try
        {
            return Archives.Any(archive => RestoreFrom(archive, path));
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            Log.Error($"{path} cannot be restored", failure);
            return false;
        }
    }

    /// <summary>
    /// Waits while another copy of the game installs: who clicks again before there is a window starts two. Null where no file can be locked.
    /// </summary>
    private FileStream? TakeTurn(CancellationToken token, out bool hasWaited)
    {
        var path = folder.PathOf("Data/installing");
        var since = Stopwatch.StartNew();
        for (hasWaited = false; ; hasWaited = true)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            }
            catch (Exception failure) when (IsFileFailure(failure))
            {
                if (failure is UnauthorizedAccessException || !File.Exists(path) || since.Elapsed > LongestWait) return null;
            }
            token.WaitHandle.WaitOne(100);
            token.ThrowIfCancellationRequested();
        }
    }

    private bool RestoreFrom(string archive, string path)
    {
        using var zip = ZipFile.OpenRead(archive);
        if (EntryFor(path, archive, zip) is not { } entry) return false;
        if (File.Exists(path)) PutAside(path);
        Unpacker.Extract(entry, path);
        return true;
    }

    private ZipArchiveEntry? EntryFor(string path, string archive, ZipArchive zip)
    {
        var target = TargetOf(Path.GetFileNameWithoutExtension(archive));
        return zip.Entries.FirstOrDefault(entry => Unpacker.PathIn(target, entry.FullName) == path);
    }

    private void PutAside(string path)
    {
        File.Move(path, path + ".bad", overwrite: true);
        folder.Notices.Warn(Loc.Text("The file [?] was damaged and has been replaced.", Path.GetFileName(path)));
    }

    private bool IsMissing(string name) => !folder.Config.Get(Flag(name)) || !IsComplete(name);

    private bool IsComplete(string name)
    {
        try
        {
            var installed = new InstalledFiles(folder, name).Read();
            return installed.Edition == InstalledFiles.EditionOf(FileOf(name)) && !installed.LacksFiles;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            return false; // the installation reports it
        }
    }

    private static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException or InvalidDataException;

    private string TargetOf(string name) => folder.PathOf(name.Contains('_') ? name[..name.IndexOf('_')] : "");

    private string FileOf(string name) => Path.Combine(packaged, name + ".zip");

    private static Option<bool> Flag(string name) => new(name + "_install", false);
}
