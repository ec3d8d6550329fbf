using System.Globalization;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Writes the notices of a data folder to its log. See <see cref="ToastLog"/>.</summary>
public sealed class NoticeLog(DataFolder folder)
{
    /// <summary>A longer file makes way for a new one: a duel server can have the game say something without end.</summary>
    public const long MaxBytes = 0xFFFFF;

    private readonly Lock gate = new();
    private bool headerWritten;
    private bool fileBroken;

    public bool ToConsole { get; set; } = true;

    public bool ToFile { get; set; } = true;

    /// <summary>Whether notices that are not shown are recorded too.</summary>
    public bool IncludeSuppressed { get; set; } = true;

    private string FilePath => folder.PathOf("Logs/toasts.log");

    public void Record(string source, string message, bool shown, ToastLevel level)
    {
        if (message.Length == 0 || (!shown && !IncludeSuppressed)) return;
        var text = message.Replace("\r\n", " ").Replace('\r', ' ').Replace('\n', ' ');
        if (ToConsole) Echo($"[toast:{source}{(shown ? "" : "|hidden")}] {text}", level);
        if (ToFile) Append(Line(DateTime.Now, source, text, shown, level));
    }

    /// <summary>Appends a line. The first failure turns the file off for the rest of the run.</summary>
    public void Append(string line)
    {
        lock (gate)
        {
            if (fileBroken) return;
            try
            {
                if (headerWritten) Rotate();
                else Begin();
                File.AppendAllText(FilePath, line + Environment.NewLine);
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                fileBroken = true;
                Log.Warn("[KSTR ToastLog] file sink disabled: " + problem.Message);
            }
        }
    }

    private static string Line(DateTime time, string source, string text, bool shown, ToastLevel level)
    {
        var word = level switch { ToastLevel.Problem => "WARN", ToastLevel.Warning => "warn", _ => "info" };
        return string.Format(CultureInfo.InvariantCulture, "{0:yyyy-MM-dd HH:mm:ss} {1,-5} {2,-8} {3} {4}", time,
            word, source, shown ? "      " : "hidden", text);
    }

    private static void Echo(string text, ToastLevel level)
    {
        if (level == ToastLevel.Problem) Log.Warn(text);
        else Log.Info(text);
    }

    private void Begin()
    {
        headerWritten = true;
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        LogFile.DeleteLink(FilePath);
        Rotate();
        var time = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        File.AppendAllText(FilePath, $"{Environment.NewLine}==== session started {time} ===={Environment.NewLine}");
    }

    private void Rotate()
    {
        if (new FileInfo(FilePath) is { Exists: true, Length: > MaxBytes }) File.Move(FilePath, FilePath + ".1", overwrite: true);
    }
}
