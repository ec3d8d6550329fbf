using System.Text;
using System.Text.RegularExpressions;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Writes files so that a crash or a full disk never leaves half of one.</summary>
public static partial class SafeFile
{
    private const string LineEnd = "\r\n";
    private const int MaxTries = 40;
    private const int AccessDenied = unchecked((int)0x80070005), SharingViolation = unchecked((int)0x80070020);

    private static readonly TimeSpan UnfinishedFor = TimeSpan.FromHours(1);

    /// <summary>Replaces the file in one step. Missing folders are made.</summary>
    /// <param name="waits">Waits for other programs that have the file open; see <see cref="OnceFree"/>.</param>
    public static void WriteText(string path, string text, bool waits = true) => WriteBytes(path, Encoding.UTF8.GetBytes(text), waits);

    /// <inheritdoc cref="WriteText"/>
    public static void WriteBytes(string path, ReadOnlyMemory<byte> bytes, bool waits = true) => Replace(BehindLink(path) ?? path, stream =>
    {
        stream.Write(bytes.Span);
        stream.Flush(flushToDisk: true); // or some file systems keep the new name with an empty file after a power cut
    }, waits);

    /// <summary>
    /// Lets the caller write the new content, then puts it in the file's place, or in that of a link. A failure leaves the old file as it was. For copies
    /// of what can be had again: they do not wait for the disk.
    /// </summary>
    public static void Write(string path, Action<Stream> write) => Replace(path, write);

    private static void Replace(string path, Action<FileStream> write, bool waits = true)
    {
        MakeFolderOf(path);
        var beside = NameBeside(path);
        try
        {
            using (var stream = File.Create(beside)) write(stream);
            if (waits) MoveOver(beside, path);
            else File.Move(beside, path, overwrite: true);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>
    /// Returns where the file is that people have linked, since they keep it elsewhere. Downloads that they unpack here can hold links, too: null for one to a
    /// file of another kind, such as a script that runs at each login, and none makes a new file there.
    /// </summary>
    private static string? BehindLink(string path)
    {
        var link = new FileInfo(path);
        if (link.LinkTarget is null) return path;
        if (link.ResolveLinkTarget(returnFinalTarget: true) is not { } file || file.Extension != link.Extension) return null;
        return file.Exists ? file.FullName : throw new FileNotFoundException($"{path} is a link to a missing file.");
    }

    /// <summary>
    /// A new name for what is to take the file's place once it is whole: another program may be writing the same file. <see cref="DeleteUnfinished"/> knows it.
    /// </summary>
    internal static string NameBeside(string path) => $"{path}.{Guid.NewGuid():N}"[..(path.Length + 9)] + ".tmp";

    /// <summary>Puts a finished file in the place of another, in one step.</summary>
    public static void MoveOver(string from, string path)
    {
        var replaced = new FileInfo(path);
        var isReplacing = !replaced.Exists || !replaced.IsReadOnly; // nobody ever frees one that is read-only
        OnceFree(() => File.Move(from, path, overwrite: true), isReplacing);
    }

    /// <summary>
    /// Adds a line, on a line of its own even when someone has left the file without a final line end. Does not wait for other programs: options and texts are
    /// added in the middle of a frame, when they are first asked for. Behind a link to a file of another kind nothing changes.
    /// </summary>
    public static void AppendLine(string path, string line)
    {
        if (BehindLink(path) is not { } file) return;
        MakeFolderOf(file);
        using var stream = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read);
        var lineIsOpen = false;
        if (stream.Length > 0)
        {
            stream.Seek(-1, SeekOrigin.End);
            lineIsOpen = stream.ReadByte() != '\n';
        }
        stream.Write(Encoding.UTF8.GetBytes((lineIsOpen ? LineEnd : "") + line + LineEnd));
    }

    /// <summary>
    /// Reads, renames or deletes files. While another program has one open, this tries again for half a second: on Windows virus scanners look into each new
    /// file, and a second copy of the game reads what this one writes.
    /// </summary>
    /// <param name="isReplacing">Then a denied access, too, may only mean that the file is open.</param>
    public static void OnceFree(Action change, bool isReplacing = false)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                change();
                return;
            }
            catch (Exception failure) when (tries < MaxTries && (isReplacing ? IsInUse(failure) : IsOpenElsewhere(failure))) { Thread.Sleep(10); }
        }
    }

    /// <summary>
    /// Windows replaces no file that another program has open, and renames no folder with such a file. It mostly calls that a denied access. Where the game has
    /// written before, that is the likely reason.
    /// </summary>
    internal static bool IsInUse(Exception failure) =>
        IsOpenElsewhere(failure) || (OperatingSystem.IsWindows() && failure is UnauthorizedAccessException);

    /// <summary>Windows denies access to a folder while a file in it is open. For folders, .NET throws that as an <see cref="IOException"/>.</summary>
    internal static bool IsOpenElsewhere(Exception failure) => failure is IOException { HResult: SharingViolation or AccessDenied };

    /// <summary>Deletes what programs that were killed have left behind in a folder. A file of the last hour may still be written.</summary>
    public static void DeleteUnfinished(string folder)
    {
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", everywhere))
        {
            if (!UnfinishedName().IsMatch(file.Name) || DateTime.UtcNow - FileTime.Of(file) < UnfinishedFor) continue;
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
