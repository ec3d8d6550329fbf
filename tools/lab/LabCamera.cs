using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;

namespace Corvane3.Tools.Lab;

/// <summary>Takes pictures of what a scene shows, without a display. All are taken by one thread.</summary>
internal sealed class LabCamera(SceneTree tree) : IDisposable
{
    private const int BestQuality = 3, VisibleDifference = 8;
    private readonly ScenePasses passes = new(tree);
    private OffscreenRenderer? screen;

    /// <summary>Flows run side by side, but the window system takes one thread at a time, and so does drawing in software.</summary>
    public static Lock WindowSystem { get; } = new();

    private float Time => (float)tree.Loop.Clock.Time;

    /// <summary>Takes a picture. Flat scenes need no OpenGL. Those in space are drawn as with a graphics card, unless another quality is given.</summary>
    public Texture Take(int? quality = null)
    {
        if (tree.Space.Cameras.Count == 0) return PaintFlat();
        lock (WindowSystem) return Open(quality ?? BestQuality).Draw(passes, Time);
    }

    /// <summary>Draws the scene as plainly as it goes, and keeps nothing: it only shows whether the scene can be drawn.</summary>
    public void Try()
    {
        if (tree.Space.Cameras.Count == 0) PaintFlat();
        else lock (WindowSystem) Open(quality: 0).DrawFrame(passes, Time);
    }

    /// <summary>Draws what has changed since the last frame, without showing it.</summary>
    public void Follow()
    {
        if (tree.Space.Cameras.Count == 0) return;
        lock (WindowSystem) Open(quality: 0).Update(passes, Time);
    }

    /// <summary>How many of a thousand color values differ between the frame that was followed and the same scene drawn afresh.</summary>
    public float CompareWithFresh()
    {
        Follow();
        lock (WindowSystem)
        {
            var followed = screen!.Read().Pixels.Bytes;
            screen.DrawFrame(passes, Time);
            return 1000f * followed.Zip(screen.Read().Pixels.Bytes).Count(pair => Math.Abs(pair.First - pair.Second) > VisibleDifference) / followed.Length;
        }
    }

    public void Dispose()
    {
        lock (WindowSystem) screen?.Dispose();
    }

    private OffscreenRenderer Open(int quality)
    {
        var size = ((int)tree.ScreenSize.X, (int)tree.ScreenSize.Y);
        if (screen is null || screen.Size != size)
        {
            screen?.Dispose();
            screen = new OffscreenRenderer(size.Item1, size.Item2);
        }
        screen.Quality = DrawingQuality.Levels[Math.Clamp(quality, 0, DrawingQuality.Levels.Count - 1)];
        return screen;
    }

    private Texture PaintFlat()
    {
        var (width, height) = ((int)tree.ScreenSize.X, (int)tree.ScreenSize.Y);
        return Texture.Paint("scene", width, height, canvas =>
        {
            foreach (var pass in passes.Collect()) SkiaComposer.Compose(pass.Flat, pass.View, canvas, width, height, Time);
        });
    }
}
