/*
 * Opens a window on the scene named by the first word and runs it until the loop ends. The loop
 * comes first, since the tree is built on it and the host on the tree; they are disposed in the
 * opposite order.
 */
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Shows one lab scene in a window.</summary>
public sealed class SceneCommand : ILabCommand
{
    public string Name => "scene";

    public string Help => $"NAME [--mobile] [--size 1280x720]  opens a scene in a window: {LabScenes.Names}";

    public int Run(LabArguments arguments)
    {
        var scene = LabScenes.Find(arguments.Word(0)) ?? throw new LabUsageException($"there is no scene {arguments.Word(0)}");
        // Read before anything opens, so a bad name or size leaves no window behind.
        var size = LabSizes.Read(arguments.Option("size") ?? "1280x720");
        using var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, scene.Name, new WindowSettings((int)size.X, (int)size.Y));
        tree.SetLayout(arguments.Has("mobile"), arguments.Has("mobile"));
        scene.Start(new LabStage(tree, host.Input, host.Desktop));
        loop.Run();
        return 0;
    }
}
