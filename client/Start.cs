using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Client;

/// <summary>Where the process begins. --frames N ends the game after so many frames; --picture FILE keeps the newest picture in a file.</summary>
internal static class Start
{
    private static void Main(string[] args)
    {
        string? Option(string name) => args.SkipWhile(word => word != name).Skip(1).FirstOrDefault();

        var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, "Glyphmoor", new WindowSettings());
        if (Option("--picture") is { } file) host.Drawn += new PictureKeeper(file, host.ReadPicture).Keep;
        if (int.TryParse(Option("--frames"), out var frames)) loop.On(FramePhase.Destruction, () => { if (--frames <= 0) loop.Stop(); });
        Greeting.Show(tree);
        loop.Run();
        tree.Quit();
    }
}
