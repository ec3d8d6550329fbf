using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;

namespace Corvane3.Tests.Engine.Views;

/// <summary>View files of a test's own in a living scene.</summary>
internal sealed class TestViews : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("views-");

    public TestViews(params ReadOnlySpan<(string Address, string Text)> files)
    {
        foreach (var (address, text) in files) Write(address, text);
        var theme = Path.Combine(folder.FullName, "theme.xml");
        File.WriteAllText(theme, """<theme><color name="brass" is="#D8B26A"/><size name="gap" is="12"/></theme>""");
        Library = new ViewLibrary(folder.FullName, new Theme(theme), new ClassRegistry(typeof(TestViews).Assembly)) { NoticesChanges = true };
    }

    public TestScene Scene { get; } = new();

    public ViewLibrary Library { get; }

    public void Write(string address, string text)
    {
        var path = PathOf(address);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public string PathOf(string address) => Path.Combine(folder.FullName, address + ".xml");

    public Node Make(string address) => Library.Make(address, Scene.Top);

    public void Dispose()
    {
        Scene.Dispose();
        folder.Delete(recursive: true);
    }
}
