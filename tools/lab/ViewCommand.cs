using System.Globalization;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Draws one view into a picture, without a display.</summary>
public sealed class ViewCommand : ILabCommand
{
    public string Name => "view";

    public string Help => "ADDRESS --out FILE.png [--mobile] [--size 1920x1080] [--at 0.4 | --at 0.1,0.4,0.8]  draws a view at a time, or at several side by side";

    public int Run(LabArguments arguments)
    {
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var size = LabSizes.Read(arguments.Option("size"));
        var times = ReadTimes(arguments.Option("at") ?? "1"); // by then, what appears by and by is there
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
        var pictures = new List<Texture>();
        foreach (var time in times)
        {
            loop.Advance(time - loop.Clock.RealTime);
            pictures.Add(Snapshot.Take(top, top.Get<Canvas>()!.PixelsPerUnit));
        }
        SideBySide(pictures).SavePng(file);
        return 0;
    }

    private static double[] ReadTimes(string text)
    {
        var words = text.Split(',');
        var times = new double[words.Length];
        for (var i = 0; i < words.Length; i++)
            if (!double.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out times[i]) || times[i] < 0)
                throw new LabUsageException("--at takes seconds, such as 0.4 or 0.1,0.4,0.8");
        return [.. times.Order()];
    }

    private static Texture SideBySide(List<Texture> pictures)
    {
        if (pictures is [var only]) return only;
        return Texture.Paint("strip", pictures.Sum(picture => picture.Width), pictures.Max(picture => picture.Height), canvas =>
        {
            var left = 0;
            foreach (var picture in pictures)
            {
                canvas.DrawBitmap(picture.Pixels, left, 0, SKSamplingOptions.Default);
                left += picture.Width;
            }
        });
    }
}
