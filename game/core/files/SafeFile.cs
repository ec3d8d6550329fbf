using System.Text;
using System.Text.RegularExpressions;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Writes files so that a crash or a full disk never leaves half of one.</summary>
public static partial class SafeFile
{
    private const string LineEnd = "\r\n";
    private const int MaxTries = 40;
    private const int SharingViolation = unchecked((int)0x80070020);

    private static readonly TimeSpan UnfinishedFor = TimeSpan.FromHours(1);

    /// <summary>Replaces the file in one step. Missing folders are made.</summary>
    public static void WriteText(string path, string text) => WriteBytes(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Replaces the file in one step. Missing folders are made.</summary>
    public static void WriteBytes(string path, ReadOnlyMemory<byte> bytes) => Replace(path, stream =>
    {
        stream.Write(bytes.Span);
        stream.Flush(flushToDisk: true); // or some file systems keep the new name with an empty file after a power cut
    });

    /// <summary>
    /// Lets the caller write the new content, then puts it in the file's place. A failure leaves the old file as it was. For copies
    /// of what can be had again: they do not wait for the disk.
    /// </summary>
    public static void Write(string path, Action<Stream> write) => Replace(path, write);

    private static void Replace(string path, Action<FileStream> write)
    {
        var file = new FileInfo(path);
        if (file.LinkTarget != null) path = file.ResolveLinkTarget(returnFinalTarget: true)!.FullName; // the link stays
        MakeFolderOf(path);
        var beside = $"{path}.{Guid.NewGuid():N}"[..(path.Length + 9)] + ".tmp"; // another program may be writing the same file
        try
        {
            using (var stream = File.Create(beside)) write(stream);
            OnceFree(() =>
            {
                File.Move(beside, path, overwrite: true);
                return true;
            }, isReplacing: !file.Exists || !file.IsReadOnly); // nobody ever frees one that is read-only
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>Adds a line, on a line of its own even when someone has left the file without a final line end.</summary>
    public static void AppendLine(string path, string line)
    {
        MakeFolderOf(path);
        using var stream = OnceFree(() => new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read));
        var lineIsOpen = false;
        if (stream.Length > 0)
        {
            stream.Seek(-1, SeekOrigin.End);
            lineIsOpen = stream.ReadByte() != '\n';
        }
        stream.Write(Encoding.UTF8.GetBytes((lineIsOpen ? LineEnd : "") + line + LineEnd));
    }

    /// <summary>Renames or deletes files that another program may be looking into just now.</summary>
    public static void OnceFree(Action change) => OnceFree(() =>
    {
        change();
        return true;
    });

    /// <summary>
    /// Tries again for half a second while another program has the file open. On Windows virus scanners look into each new one, and a second copy of the game
    /// reads what this one writes.
    /// </summary>
    /// <param name="isReplacing">Windows then mostly says that the access is denied. Otherwise that is the last word.</param>
    internal static T OnceFree<T>(Func<T> access, bool isReplacing = false)
    {
        for (var tries = 1; ; tries++)
        {
            try { return access(); }
            catch (Exception failure) when (tries < MaxTries && IsInUse(failure) && (isReplacing || failure is IOException)) { Thread.Sleep(10); }
        }
    }

    /// <summary>
    /// Windows replaces no file that another program has open, and mostly calls that a denied access. Where the game has written before, that is the likely
    /// reason.
    /// </summary>
    internal static bool IsInUse(Exception failure) =>
        OperatingSystem.IsWindows() && failure is UnauthorizedAccessException or IOException { HResult: SharingViolation };

    /// <summary>Deletes what programs that were killed have left behind in a folder. A file of the last hour may still be written.</summary>
    public static void DeleteUnfinished(string folder)
    {
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", everywhere))
        {
            if (!UnfinishedName().IsMatch(file.Name) || DateTime.UtcNow - file.LastWriteTimeUtc < UnfinishedFor) continue;
            try { file.Delete(); }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { Log.Warn($"{file} stays: {failure.Message}"); }
        }
    }

    /// <summary>Our own, and those of downloads.</summary>
    [GeneratedRegex(@".\.([0-9a-f]{8}\.tmp|[0-9a-f]{32}\.part)$")]
    private static partial Regex UnfinishedName();

    private static void MakeFolderOf(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
    }
}
