using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Takes pictures of what a scene shows, without a display.</summary>
internal static class LabPictures
{
    /// <summary>Writes square pictures side by side into a PNG file.</summary>
    public static void SaveSheet(IReadOnlyList<Texture> pictures, int columns, int side, string file)
    {
        using var sheet = new SKBitmap(Math.Min(columns, pictures.Count) * side, (pictures.Count + columns - 1) / columns * side);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x0F, 0x1A, 0x35));
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        foreach (var (i, picture) in pictures.Index())
            canvas.DrawBitmap(picture.Pixels, SKRect.Create(i % columns * side + 4, i / columns * side + 4, side - 8, side - 8), sampling);
        using var encoded = sheet.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(file, encoded.SaveTo);
    }

    /// <summary>Flows run side by side, but the window system takes one thread at a time.</summary>
    public static Lock WindowSystem { get; } = new();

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
