namespace Corvane3;

/// <summary>The log of all notices, "Logs/toasts.log", so that those not shown can still be read.</summary>
public static class ToastLog
{
    private static NoticeLog Notices => DataFolder.Current.Notices.Log;

    [Contract] public static bool ToConsole { get => Notices.ToConsole; set => Notices.ToConsole = value; }

    [Contract] public static bool ToFile { get => Notices.ToFile; set => Notices.ToFile = value; }

    [Contract] public static bool IncludeSuppressed { get => Notices.IncludeSuppressed; set => Notices.IncludeSuppressed = value; }

    [Contract] public static void Record(string source, string message, bool shown, ToastLevel level) => Notices.Record(source, message, shown, level);

    [Contract] public static void Append(string line) => Notices.Append(line);
}
