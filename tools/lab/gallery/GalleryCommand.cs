using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Shows every element and control of the interface.</summary>
public sealed class GalleryCommand : ILabCommand
{
    public string Name => "gallery";

    public string Help => "--out FILE.png [--mobile]  draws every element and control of the interface";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop) { ScreenSize = new Vector2(1920, 1080) };
        tree.SetLayout(arguments.Has("mobile"));
        var gallery = Gallery.Build(tree);
        loop.Advance(0.5);
        Snapshot.Take(gallery).SavePng(file);
        return 0;
    }
}
