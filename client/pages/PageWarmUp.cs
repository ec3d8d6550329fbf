using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3.Pages;

/// <summary>
/// Gets everything that pages need ready on another thread: the first page of a process would else take more than a second.
/// To be begun with the program's first line, and not to be waited for.
/// </summary>
public static class PageWarmUp
{
    private const int Frames = 6;

    /// <summary>Prepares pages on another thread, and reads the scripts of those that the program shows first.</summary>
    public static Task Begin(params string[] firstPages) => Task.Run(() =>
    {
        foreach (var page in firstPages) PageFiles.Own.Read(page);
        ShowNobody();
    });

    private static void ShowNobody()
    {
        using var loop = FrameLoop.CreateManual();
        using var tree = new SceneTree(loop) { ScreenSize = new Vector2(1920, 1080) };
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(tree.Root);
        var page = new Node("Page", canvas);
        page.Rect!.Stretch();
        page.Add(new PageRenderer { Page = "warm-up" });
        for (var i = 0; i < Frames; i++) loop.Step();
        new ScenePasses(tree).Collect(); // as a window does before it draws
    }
}
