namespace Corvane3;

/// <summary>The log of all notices, "Logs/toasts.log", so that those not shown can still be read.</summary>
public static class ToastLog
{
    private static NoticeLog Notices => DataFolder.Current.Notices.Log;

    public static bool ToConsole { get => Notices.ToConsole; set => Notices.ToConsole = value; }

    public static bool ToFile { get => Notices.ToFile; set => Notices.ToFile = value; }

    public static bool IncludeSuppressed { get => Notices.IncludeSuppressed; set => Notices.IncludeSuppressed = value; }

    public static void Record(string source, string message, bool shown, ToastLevel level) => Notices.Record(source, message, shown, level);

    public static void Append(string line) => Notices.Append(line);
}
