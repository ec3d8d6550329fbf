using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Composes the passes of a frame with OpenGL 3.3. It belongs to the thread that owns the context.</summary>
public sealed class GlComposer : IDisposable
{
    private readonly GL gl;
    private readonly GlPictures pictures;
    private readonly GlPrograms programs;
    private readonly GlMaterials materials;
    private readonly GlFlat flat;
    private readonly List<(DrawList List, int Version, Matrix4x4 View)> shown = [];
    private int shownChanges, width, height;
    private bool isAnimated;

    public GlComposer(GL gl, ShaderLibrary shaders) : this(gl, shaders, new GlPictures(gl)) { }

    internal GlComposer(GL gl, ShaderLibrary shaders, GlPictures pictures)
    {
        this.gl = gl;
        this.pictures = pictures;
        programs = new GlPrograms(gl, shaders);
        materials = new GlMaterials(gl, pictures, programs);
        flat = new GlFlat(gl, pictures, materials);
        gl.Disable(EnableCap.Dither);
    }

    /// <summary>Draw calls of the last composed frame.</summary>
    public int DrawCalls => flat.DrawCalls;

    /// <summary>Draws the frame. False when it would look like the last one: then nothing is drawn, and the window keeps what it shows.</summary>
    public bool Compose(IReadOnlyList<DrawPass> passes, int screenWidth, int screenHeight, float time)
    {
        if (!IsDifferent(passes, screenWidth, screenHeight)) return false;
        (width, height) = (screenWidth, screenHeight);
        shownChanges = LookChanges.Count; // before anything is read, since other threads may go on painting
        pictures.NextFrame();
        materials.Begin(time);
        flat.Begin();
        gl.Viewport(0, 0, (uint)width, (uint)height);
        foreach (var pass in passes)
        {
            if (pass.Background is { } colour)
            {
                gl.ClearColor(colour.R, colour.G, colour.B, colour.A);
                gl.Clear(ClearBufferMask.ColorBufferBit);
            }
            flat.Draw(pass.Flat, pass.View, width, height);
        }
        Remember(passes);
        return true;
    }

    /// <summary>The next frame is drawn in any case: the window lost what it showed.</summary>
    public void Forget() => shown.Clear();

    /// <summary>The frame as composed last. To be asked before the window shows it.</summary>
    public unsafe Texture Read()
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        var rows = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        fixed (byte* first = rows) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Bgra, PixelType.UnsignedByte, first);
        for (var row = 0; row < height; row++)
            rows.AsSpan((height - 1 - row) * width * 4, width * 4).CopyTo(new Span<byte>((byte*)bitmap.GetPixels() + row * bitmap.RowBytes, width * 4));
        return Texture.FromBitmap("screen", bitmap);
    }

    public void Dispose()
    {
        flat.Dispose();
        materials.Dispose();
        programs.Dispose();
        pictures.Dispose();
    }

    private bool IsDifferent(IReadOnlyList<DrawPass> passes, int screenWidth, int screenHeight)
    {
        if (isAnimated || (width, height) != (screenWidth, screenHeight)) return true;
        if (shownChanges != LookChanges.Count || shown.Count != passes.Count) return true;
        for (var i = 0; i < shown.Count; i++)
            if (shown[i] != (passes[i].Flat, passes[i].Flat.Version, passes[i].View)) return true;
        return false;
    }

    private void Remember(IReadOnlyList<DrawPass> passes)
    {
        shown.Clear();
        foreach (var pass in passes) shown.Add((pass.Flat, pass.Flat.Version, pass.View));
        isAnimated = materials.IsAnimated;
    }
}
