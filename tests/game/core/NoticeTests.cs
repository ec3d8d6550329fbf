using System.Text.RegularExpressions;

namespace Corvane3.Tests.Game;

public sealed class NoticeTests : IDisposable
{
    private const string LogFile = "Logs/toasts.log";
    private readonly TestFolder folder = new();
    private readonly List<(string, int)> shown = [];

    public NoticeTests() => folder.Data.Notices.Shown += (text, level) => shown.Add((text, level));

    public void Dispose() => folder.Dispose();

    [Fact]
    public void All_notices_are_logged_and_some_are_shown()
    {
        Notify.Say("said");
        Notify.Warn("two\r\nlines");
        Notify.Problem("bad");
        Toasts.RouteChat("hello");
        Notify.Say("");
        Assert.Equal([("two\r\nlines", 1), ("bad", 2)], shown);
        var time = new Regex(@"\d{4}-\d\d-\d\d \d\d:\d\d:\d\d");
        Assert.Equal(
            ["", "==== session started T ====", "T info  fork     hidden said", "T warn  fork            two lines",
                "T WARN  fork            bad", "T info  chat     hidden hello", ""],
            time.Replace(folder.Read(LogFile), "T").Split(Environment.NewLine));
    }

    [Fact]
    public void A_long_log_makes_way_when_the_program_starts_and_while_it_runs()
    {
        folder.Write(LogFile, new string('x', (int)NoticeLog.MaxBytes + 1));
        folder.Write(LogFile + ".1", "older");
        Notify.Say("new");
        Assert.StartsWith("xxx", folder.Read(LogFile + ".1"));
        Assert.StartsWith(Environment.NewLine + "==== session", folder.Read(LogFile));

        folder.Data.Notices.Log.Append(new string('y', (int)NoticeLog.MaxBytes));
        folder.Data.Notices.Log.Append("newest");
        Assert.EndsWith("yyy" + Environment.NewLine, folder.Read(LogFile + ".1"));
        Assert.Equal("newest" + Environment.NewLine, folder.Read(LogFile));
    }

    [Fact]
    public void A_log_that_cannot_be_written_stops_nothing()
    {
        folder.Write("Logs", "in the way");
        Notify.Problem("bad");
        Notify.Problem("worse");
        Assert.Equal(2, shown.Count);
    }
}
