using System.IO.Compression;

namespace Corvane3.Data;

/// <summary>Unpacks zip archives over a folder. Every file is replaced in one step, so that a killed process leaves no partial ones.</summary>
public static class Unpacker
{
    /// <summary>
    /// Tells after each entry how many are done, and of how many. Entries that lead out of the folder are left out, and those
    /// whose path is not wanted. Fails when the archive is damaged or a file cannot be written; what was unpacked until then stays.
    /// </summary>
    public static void Unpack(
        string archive, string folder, Action<int, int>? handled = null, Func<string, ZipArchiveEntry, bool>? isWanted = null,
        CancellationToken token = default)
    {
        using var zip = ZipFile.OpenRead(archive);
        var done = 0;
        foreach (var entry in zip.Entries)
        {
            token.ThrowIfCancellationRequested();
            if (PathIn(folder, entry.FullName) is { } path && isWanted?.Invoke(path, entry) != false) Extract(entry, path);
            handled?.Invoke(++done, zip.Entries.Count);
        }
    }

    /// <summary>Returns where an entry belongs; null for folders, and for names that would lead out of the folder on any system.</summary>
    public static string? PathIn(string folder, string entry)
    {
        var name = DataPath.Normalize(entry);
        var isFolder = name.Length == 0 || name.EndsWith('/');
        var leadsOut = name.StartsWith('/') || name.Contains(':') || name.Split('/').Contains("..");
        return isFolder || leadsOut ? null : Path.Combine(folder, name);
    }

    public static void Extract(ZipArchiveEntry entry, string path) => SafeFile.Write(path, file =>
    {
        using var content = entry.Open();
        content.CopyTo(file);
    });
}
