using System.Buffers.Binary;

namespace Corvane3.Data;

/// <summary>Tells whole packs and databases from those that are still being copied. Locks alone can't: not every system has them.</summary>
internal static class ExpansionFiles
{
    private static readonly string[] Watched = [".zpk", ".cdb"];

    public static string WatchedNames => string.Join('/', Watched);

    public static bool IsWatched(string? path) =>
        !string.IsNullOrEmpty(path) && !DataPath.IsSyncConflict(path) && DataPath.EndsWithAny(path, Watched);

    /// <summary>The first watched file that cannot be read to its end, or none.</summary>
    public static FileInfo? FindUnfinished(string folder) =>
        DataPath.FilesIn(folder).Where(IsWatched).Where(path => !IsWhole(path)).Select(path => new FileInfo(path)).FirstOrDefault();

    /// <summary>
    /// Whether another program lets nobody read the file, as some systems do while they copy it: it may have its full length from the start then. An editor
    /// that has a database open shares it.
    /// </summary>
    public static bool IsHeld(FileInfo file)
    {
        try
        {
            if (DataFile.LengthOf(file.FullName) == 0) return false; // also a pipe, which would keep whoever opens it waiting
            using var content = new FileStream(file.FullName, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            return false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return failure is IOException and not FileNotFoundException;
        }
    }

    /// <summary>Names, lengths and times of the watched files, which are others after every change.</summary>
    public static string StateOf(string folder) => StateOf(DataPath.FilesIn(folder).Where(IsWatched));

    /// <summary>Names, lengths and times of files.</summary>
    public static string StateOf(IEnumerable<string> paths) => string.Join('\n',
        paths.Select(path => new FileInfo(path)).Where(file => file.Exists).Select(file => $"{file.Name}|{file.Length}|{FileTime.Of(file).Ticks}"));

    private static bool IsWhole(string path)
    {
        try
        {
            if (DataFile.LengthOf(path) == 0) return false;
            if (DataPath.EndsWithAny(path, [".cdb"])) return IsWholeDatabase(path);
            ArchiveFile.Open(path).Dispose(); // the list of its files stands at its end
            return true;
        }
        catch (FileNotFoundException) { return true; }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException) { return false; }
    }

    /// <summary>True if the database is complete: its head says how many pages it has, and how long one is.</summary>
    private static bool IsWholeDatabase(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read);
        Span<byte> head = stackalloc byte[100];
        if (file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || !head.StartsWith("SQLite format 3\0"u8)) return false;
        var pageSize = BinaryPrimitives.ReadUInt16BigEndian(head[16..]);
        return file.Length >= (long)BinaryPrimitives.ReadUInt32BigEndian(head[28..]) * (pageSize == 1 ? 65536 : pageSize);
    }
}
