using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;

namespace Corvane3.Tools.Lab;

/// <summary>Takes pictures of what a scene shows, without a display.</summary>
internal static class LabPictures
{
    /// <summary>Flows run side by side, but the window system takes one thread at a time.</summary>
    private static readonly Lock WindowSystem = new();

    /// <summary>Flat scenes need no OpenGL. Those in space are drawn as a machine with a graphics card would, if nothing else is asked for.</summary>
    public static Texture Take(SceneTree tree, ScenePasses passes, int? quality = null)
    {
        var (width, height) = ((int)tree.ScreenSize.X, (int)tree.ScreenSize.Y);
        var time = (float)tree.Loop.Clock.Time;
        if (tree.Space.Cameras.Count > 0)
        {
            using var locked = WindowSystem.EnterScope();
            using var screen = new OffscreenRenderer(width, height)
            {
                Quality = DrawingQuality.Levels[Math.Clamp(quality ?? 3, 0, DrawingQuality.Levels.Count - 1)],
            };
            return screen.Draw(passes, time);
        }
        return Texture.Paint("scene", width, height, canvas =>
        {
            foreach (var pass in passes.Collect()) SkiaComposer.Compose(pass.Flat, pass.View, canvas, width, height, time);
        });
    }
}
