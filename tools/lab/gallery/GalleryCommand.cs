using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Shows every element and control of the interface.</summary>
public sealed class GalleryCommand : ILabCommand
{
    public string Name => "gallery";

    public string Help => "[--out FILE.png] [--mobile]  every element and control of the interface, in a window or as a picture";

    public int Run(LabArguments arguments)
    {
        var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop);
        tree.SetLayout(arguments.Has("mobile"));
        if (arguments.Option("out") is { } file) Draw(tree, file);
        else Show(tree);
        return 0;
    }

    private static void Draw(SceneTree tree, string file)
    {
        var gallery = Gallery.Build(tree);
        tree.Loop.Advance(0.5);
        Snapshot.Take(gallery).SavePng(file);
    }

    private static void Show(SceneTree tree)
    {
        using var host = new GameHost(tree, "Gallery", new WindowSettings());
        Gallery.Build(tree);
        tree.Loop.Run();
    }
}
