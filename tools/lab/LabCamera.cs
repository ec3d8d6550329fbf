using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;

namespace Corvane3.Tools.Lab;

/// <summary>Takes pictures of what a scene shows, without a display. It stays with the thread of its first picture.</summary>
internal sealed class LabCamera(SceneTree tree) : IDisposable
{
    private const int BestQuality = 3;
    private readonly ScenePasses passes = new(tree);
    private OffscreenRenderer? screen;

    /// <summary>Flows run side by side, but the window system takes one thread at a time.</summary>
    public static Lock WindowSystem { get; } = new();

    private float Time => (float)tree.Loop.Clock.Time;

    /// <summary>Flat scenes need no OpenGL. Those in space are drawn as a machine with a graphics card would, if nothing else is asked for.</summary>
    public Texture Take(int? quality = null) => tree.Space.Cameras.Count > 0 ? Open(quality ?? BestQuality).Draw(passes, Time) : PaintFlat();

    /// <summary>Draws the scene as plainly as it goes, and keeps nothing: it only shows whether the scene can be drawn.</summary>
    public void Try()
    {
        if (tree.Space.Cameras.Count > 0) Open(quality: 0).DrawFrame(passes, Time);
        else PaintFlat();
    }

    public void Dispose() => Close();

    private OffscreenRenderer Open(int quality)
    {
        var size = ((int)tree.ScreenSize.X, (int)tree.ScreenSize.Y);
        if (screen is null || screen.Size != size)
        {
            Close();
            lock (WindowSystem) screen = new OffscreenRenderer(size.Item1, size.Item2);
        }
        screen.Quality = DrawingQuality.Levels[Math.Clamp(quality, 0, DrawingQuality.Levels.Count - 1)];
        return screen;
    }

    private void Close()
    {
        if (screen is null) return;
        lock (WindowSystem) screen.Dispose();
        screen = null;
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
