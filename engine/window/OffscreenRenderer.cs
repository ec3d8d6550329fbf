using System.Runtime.InteropServices;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;

namespace Corvane3.Engine.Window;

/// <summary>Draws scenes with OpenGL into pictures where there is no display, or none is wanted.</summary>
public sealed class OffscreenRenderer : IDisposable
{
    private readonly GameWindow window;
    private readonly GlComposer composer;

    /// <summary>Makes the renderer. SDL unloads OpenGL with the last window, but a thread that has drawn calls it once more when it ends.</summary>
    static OffscreenRenderer()
    {
        if (OperatingSystem.IsLinux()) NativeLibrary.TryLoad("libEGL.so.1", out _);
    }

    public OffscreenRenderer(int width, int height)
    {
        window = new GameWindow("Pictures", new WindowSettings(width, height, WaitsForScreen: false, IsHidden: true), new InputCollector());
        composer = new GlComposer(window.Gl, ShaderLibrary.Shared);
    }

    public DrawingQuality Quality { get => composer.Quality; set => composer.Quality = value; }

    public (int Width, int Height) Size => (window.Width, window.Height);

    /// <summary>The scene as a window of this size would show it now.</summary>
    public Texture Draw(ScenePasses passes, float time)
    {
        DrawFrame(passes, time);
        DrawFrame(passes, time); // has the still things at their best
        return composer.Read();
    }

    /// <summary>Draws one frame without showing it, which throws if a scene cannot be drawn.</summary>
    public void DrawFrame(ScenePasses passes, float time)
    {
        composer.Forget();
        composer.Compose(passes.Collect(), window.Width, window.Height, time);
    }

    /// <summary>Draws what has changed since the last frame, as a window does.</summary>
    public void Update(ScenePasses passes, float time) => composer.Compose(passes.Collect(), window.Width, window.Height, time);

    /// <summary>The last frame.</summary>
    public Texture Read() => composer.Read();

    public void Dispose()
    {
        composer.Dispose();
        window.Dispose();
    }
}
