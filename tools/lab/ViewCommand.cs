/*
 * Builds the named views, puts them into one scene tree and photographs it at one or more times
 * into a single PNG. The loop is driven by hand, so the clock moves only when Run advances it, and
 * no display is needed. Flat views get a screen of their own, others hang directly under the root.
 * A view that cannot be built ends the command with its message and exit code 1, before any
 * picture is taken.
 */
using System.Globalization;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.Pages;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Draws one view into a picture, without a display.</summary>
public sealed class ViewCommand : ILabCommand
{
    public string Name => "view";

    public string Help =>
        "ADDRESS … --out FILE.png [--mobile] [--size 1920x1080] [--at 0.4 | --at 0.1,0.4,0.8] [--quality 0]  draws a view, flat or in space, or "
        + "several together, at a time, or at several side by side";

    public int Run(LabArguments arguments)
    {
        arguments.Word(0);
        var file = arguments.Option("out") ?? throw new LabUsageException("--out says where the picture goes");
        var size = LabSizes.Read(arguments.Option("size"));
        var times = ReadTimes(arguments.Option("at") ?? "1"); // by then, what appears by and by is there
        // Null means that no quality was asked for, which must stay different from quality 0.
        int? quality = arguments.Has("quality") ? arguments.Number("quality", 0) : null;
        using var data = LabData.Open(arguments);
        using var loop = FrameLoop.CreateManual();
        var views = LabViews.Open();
        using var tree = new SceneTree(loop) { ScreenSize = size, Views = views };
        tree.SetLayout(arguments.Has("mobile"), arguments.Has("mobile"));
        using var camera = new LabCamera(tree);
        var ground = views.Theme.Color("felt");
        try
        {
            // ToList builds all the views before the first is laid into the tree, so a wrong
            // address is found while the tree is still without them.
            foreach (var view in arguments.Words.Select(address => views.Make(address)).ToList())
            {
                if (view.GetInChildren<PageRenderer>(inactive: true).Any())
                    throw new LabUsageException($"{view.Name} is a page in JavaScript, which runs only in the game: see content/pages/README.md");
                // A view without a Rect is not flat and needs no canvas.
                if (view.Rect is null) view.SetParent(tree.Root);
                else Lay(tree, view, ground);
            }
        }
        catch (ViewException problem)
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
        LabStudio.Enter(tree, ground);
        var pictures = new List<Texture>();
        foreach (var time in times)
        {
            // Advance takes a step, not a moment, hence the difference. From a clock at 0, the
            // times 0.1, 0.4 and 0.8 give steps of 0.1, 0.3 and 0.4.
            loop.Advance(time - loop.Clock.RealTime);
            pictures.Add(camera.Take(quality));
        }
        SideBySide(pictures).SavePng(file);
        return 0;
    }

    private static void Lay(SceneTree tree, Node view, Rgba ground)
    {
        var screen = Node.Flat("Screen");
        screen.Add<Canvas>();
        // The ground colour fills the screen behind the view.
        screen.Add<Picture>().Tint = ground;
        view.SetParent(screen);
        screen.SetParent(tree.Root);
    }

    private static double[] ReadTimes(string text)
    {
        var words = text.Split(',');
        var times = new double[words.Length];
        // The invariant culture keeps the point as decimal sign on every machine, since the comma
        // already parts the times.
        for (var i = 0; i < words.Length; i++)
            if (!double.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out times[i]) || times[i] < 0)
                throw new LabUsageException("--at takes seconds, such as 0.4 or 0.1,0.4,0.8");
        // The clock is only moved forward, so the times must rise: "0.8,0.1" gives the picture at
        // 0.1 on the left and that at 0.8 on the right.
        return [.. times.Order()];
    }

    private static Texture SideBySide(List<Texture> pictures)
    {
        if (pictures is [var only]) return only;
        // Widths add up and the tallest picture sets the height: two of 1920x1080 make a strip of
        // 3840x1080.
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
