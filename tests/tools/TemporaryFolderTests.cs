using System.Diagnostics;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public class TemporaryFolderTests
{
    [Fact]
    public void An_interrupted_command_leaves_no_folder_behind()
    {
        using var folder = new TestFolder();
        folder.Write("flow.txt", "start gallery\nwait \"what never comes\" for 1000");
        var temporary = Directory.CreateDirectory(folder.PathOf("tmp"));
        var start = new ProcessStartInfo(Path.ChangeExtension(typeof(ILabCommand).Assembly.Location, null), ["flow", folder.PathOf("flow.txt")]);
        start.Environment["TMPDIR"] = temporary.FullName;
        using var lab = Process.Start(start)!;
        WaitUntil(() => temporary.EnumerateDirectories("glyphmoor-flow-*", SearchOption.AllDirectories).Any());
        using (var ending = Process.Start("kill", ["-TERM", $"{lab.Id}"])) ending.WaitForExit();
        lab.WaitForExit();
        Assert.Empty(temporary.EnumerateDirectories());
    }
}
