using System.Globalization;

namespace Corvane3.Loop;

/// <summary>
/// Keeps the warnings and errors of the running program in a file, and those of the run before beside it, under the same name with ".1".
/// </summary>
public sealed class LogFile : IDisposable
{
    private const int MostCopies = 9;

    /// <summary>The usual limit: what comes from outside can fail without end, and is not to fill the disk.</summary>
    private const long MaxBytes = 16 << 20;

    private readonly long maxBytes;
    private readonly StreamWriter writer;
    private readonly IDisposable listener;

    private LogFile(FileStream file, string heading, long maxBytes)
    {
        this.maxBytes = maxBytes;
        KeepLastRun(file);
        writer = new StreamWriter(file) { AutoFlush = true };
        Write(heading);
        listener = Log.ListenToAll(line =>
        {
            if (line.Level != LogLevel.Info) Write(line.Time, $"{line.Level}: {line.Text}");
        });
    }

    private bool IsFull => writer.BaseStream.Position >= maxBytes;

    /// <summary>
    /// Begins the file with a heading. While another copy of the program writes "game.log", this one takes "game-2.log".
    /// Without a place for it the program goes on: the result is null, and the log says why.
    /// </summary>
    public static LogFile? Open(string path, string heading, long maxBytes = MaxBytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            return new LogFile(TakeFree(path), heading, maxBytes);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Errors are not kept in {path}: {failure.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        listener.Dispose();
        writer.Dispose();
    }

    /// <summary>A download that was unpacked here can hold a link, which would lead a stranger's words into a file that the system runs.</summary>
    public static void DeleteLink(string path)
    {
        if (new FileInfo(path).LinkTarget is not null) File.Delete(path);
    }

    private static FileStream TakeFree(string path)
    {
        for (var copy = 1; ; copy++)
        {
            var name = copy == 1 ? path : Path.ChangeExtension(path, null) + $"-{copy}{Path.GetExtension(path)}";
            try
            {
                DeleteLink(name);
                // Windows keeps out whatever else opens the file, so there others may read. Elsewhere only such programs as this one look.
                return new FileStream(name, FileMode.OpenOrCreate, FileAccess.ReadWrite, OperatingSystem.IsWindows() ? FileShare.Read : FileShare.None);
            }
            catch (IOException) when (copy < MostCopies)
            {
                continue; // in use
            }
        }
    }

    /// <summary>The file itself stays where it is, since it is what other copies of the program find taken.</summary>
    private static void KeepLastRun(FileStream file)
    {
        if (file.Length == 0) return;
        DeleteLink(file.Name + ".1");
        using (var before = File.Create(file.Name + ".1")) file.CopyTo(before);
        file.SetLength(0);
    }

    private void Write(string text) => Write(DateTime.Now, text);

    private void Write(DateTime time, string text)
    {
        if (IsFull) return;
        writer.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time:yyyy-MM-dd HH:mm:ss} {text}"));
        if (IsFull) writer.WriteLine("This file is full. What has failed since is not in it.");
    }
}
