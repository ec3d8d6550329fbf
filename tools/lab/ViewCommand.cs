using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Draws one view into a picture, without a display.</summary>
public sealed class ViewCommand : ILabCommand
{
    public string Name => "view";

    public string Help => "ADDRESS --out FILE.png [--mobile] [--size 1920x1080]  draws a view";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var size = LabSizes.Read(arguments.Option("size"));
        using var loop = FrameLoop.ByHand();
        using var tree = new SceneTree(loop) { ScreenSize = size };
        tree.SetLayout(arguments.Has("mobile"), arguments.Has("mobile"));
        var top = Node.Flat("Screen");
        top.Add<Canvas>();
        var views = LabViews.Open();
        top.SetParent(tree.Root);
        top.Add<Picture>().Tint = views.Theme.Colour("felt");
        try
        {
            views.Make(arguments.Word(0), top);
        }
        catch (ViewException problem)
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
        loop.Advance(1); // what appears by and by is there
        Snapshot.Take(top, top.Get<Canvas>()!.PixelsPerUnit).SavePng(file);
        return 0;
    }
}
