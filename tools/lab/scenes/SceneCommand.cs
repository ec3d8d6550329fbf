using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.Pages;

namespace Corvane3.Tools.Lab;

/// <summary>Shows one lab scene in a window, and starts it anew whenever a view or page of it is saved.</summary>
public sealed class SceneCommand : ILabCommand
{
    public string Name => "scene";

    public string Help => $"NAME [KEY=VALUE...] [--mobile] [--size 1280x720]  opens a scene in a window: {LabScenes.Names}";

    private static bool HasDisplay =>
        !OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") != "";

    public int Run(LabArguments arguments)
    {
        var scene = LabScenes.Find(arguments.Word(0)) ?? throw new LabUsageException($"there is no scene {arguments.Word(0)}");
        if (!HasDisplay) throw new LabUsageException("there is no display for its window; \"lab flow\" plays scenes without one");
        var size = LabSizes.Read(arguments.Option("size") ?? "1280x720");
        using var data = new DataFolder(Places.LabData).Enter();
        using var loop = new FrameLoop();
        Frame.Main = loop;
        using var tree = new SceneTree(loop);
        using var host = new GameHost(tree, scene.Name, new WindowSettings((int)size.X, (int)size.Y));
        tree.SetLayout(arguments.Has("mobile"), arguments.Has("mobile"));
        var stage = new LabStage(tree, host.Input, host.Desktop) { Options = [.. arguments.Words.Skip(1)], HasPlayer = true };
        using (loop.Enter()) scene.Start(stage); // so that what it waits for goes on in the frames
        loop.Post(() => FollowFiles(scene, stage).Forget());
        loop.Run();
        return 0;
    }

    private static async Task FollowFiles(ILabScene scene, LabStage stage)
    {
        for (var shown = DateTime.UtcNow; ; await Frame.DelayReal(0.5))
        {
            if (LastChange(stage) is var last && last <= shown) continue; // also when a view was read that is newer than the others
            shown = last;
            var before = stage.Tree.Root.Children.ToList();
            try
            {
                scene.Start(stage);
                foreach (var node in before) node.Destroy();
            }
            catch (ViewException problem)
            {
                Log.Error(problem.Message); // what was there stays until the file is sound again
            }
        }
    }

    private static DateTime LastChange(LabStage stage) =>
        stage.Views.LastChange > PageRenderer.LastChange ? stage.Views.LastChange : PageRenderer.LastChange;
}
