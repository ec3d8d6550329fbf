using Corvane3.Tools.Copiers;
using Corvane3.Tools.Lab;
using Oxbrill;

namespace Corvane3.Tests.Tools.Assets;

public sealed class SourceFolderTests : IDisposable
{
    private readonly DirectoryInfo root = Directory.CreateTempSubdirectory("glyphmoor-");

    [Theory]
    [InlineData("source", true)]
    [InlineData("source/..x", true)]
    [InlineData("link/new", true)]
    [InlineData("source/../beside", false)]
    [InlineData("source2", false)]
    public void A_destination_in_the_source_is_recognized_however_it_is_spelled(string destination, bool inside)
    {
        var source = root.CreateSubdirectory("source").FullName;
        Directory.CreateSymbolicLink(Path.Combine(root.FullName, "link"), source);
        var store = new BundleStore([source], new ConsoleReport(LoggerEvent.Error));
        Assert.Equal(inside, store.Contains(Path.Combine(root.FullName, destination)));
    }

    [Fact]
    public void Links_that_lead_upwards_are_not_followed()
    {
        var inner = root.CreateSubdirectory("a/b").FullName;
        File.WriteAllText(Path.Combine(inner, "file"), "");
        foreach (var name in (string[])["up", "top"]) Directory.CreateSymbolicLink(Path.Combine(inner, name), root.FullName);
        Assert.Equal([Path.Combine(inner, "file")], AssetsManager.FilesBelow(root.FullName));
    }

    public void Dispose() => root.Delete(recursive: true);
}
